import { expect, test } from 'vitest';
import { loader, setTransport } from '../../../engine/display/loader';
import { MiniFsSystem } from '../../framework/assets/miniFsSystem';
import { simulatedFiles } from './files';

test('sounds of the local game are heard', async () => {
  setTransport({ bytes: async () => Uint8Array.of(7) });
  MiniFsSystem.enableMiniFsSystem(simulatedFiles());
  const sound = await new Promise((done) => loader.load('resource/sound/bell.ogg', 'sound', done));
  MiniFsSystem.enableMiniFsSystem(null);
  expect(sound).toEqual(Uint8Array.of(7));
});
