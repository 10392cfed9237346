import { BRIGHTNESS, GREYED } from './filters';
import { hasPage } from './headless';
import { createTexture, subTexture, type Texture } from './texture';

const greys = new WeakMap<Texture, Texture>();

function paint({ source, frame }: Texture): HTMLCanvasElement {
  const { x, y, width, height } = frame;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.drawImage(source.resource, x, y, width, height, 0, 0, width, height);
  const image = context.getImageData(0, 0, width, height);
  const { data } = image;
  const [red, green, blue] = BRIGHTNESS;
  for (let i = 0; i < data.length; i += 4) {
    const brightness = data[i] * red + data[i + 1] * green + data[i + 2] * blue;
    for (let j = 0; j < 3; j++) data[i + j] = brightness * GREYED[j];
  }
  context.putImageData(image, 0, 0);
  return canvas;
}

/** The same picture without its colours. A filter would draw it by a detour in every frame. */
export function greyTexture(texture: Texture): Texture {
  if (!hasPage || !texture.source.resource) return texture;
  let grey = greys.get(texture);
  if (!grey) {
    const { orig, trim, frame } = texture;
    const { width, height } = frame;
    grey = subTexture(createTexture(paint(texture)), 0, 0, width, height, trim?.x, trim?.y, orig.width, orig.height);
    greys.set(texture, grey);
  }
  return grey;
}
