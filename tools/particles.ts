import { PARTICLES } from '../content/particles';
import { RESOURCES, write } from './files';

export function writeParticles(): void {
  for (const [name, settings] of Object.entries(PARTICLES)) {
    write(`${RESOURCES}particles/${name}.part`, JSON.stringify(settings));
  }
}
