import { hasPage } from './headless';
import { CanvasSource, ImageSource, PixiRectangle, PixiTexture, TextureSource } from './pixi';
import type { Sprite } from './sprite';
import { emptySource, uploadOnce } from './uploadOnce';

/** A picture, or a part of an atlas. `source` is the identity of its bitmap. */
export type Texture = PixiTexture;

/** Uploaded as RGBA with premultiplied alpha, clamped, without smaller copies. */
const UPLOAD = { alphaMode: 'premultiply-alpha-on-upload', addressMode: 'clamp-to-edge' } as const;

/** A picture out of a file; null when it can't be read. */
export async function decodedTexture(decode: () => Promise<ImageBitmap | null>): Promise<Texture | null> {
  const bitmap = await decode();
  return bitmap && new PixiTexture({ source: uploadOnce(bitmap, decode) });
}

/** Without a bitmap behind it (a plain size) the texture has its measures and draws nothing. */
export function createTexture(
  image: HTMLImageElement | HTMLCanvasElement | { width: number; height: number },
): Texture {
  const { width, height } = image;
  let source: TextureSource;
  if (hasPage && image instanceof HTMLCanvasElement) source = new CanvasSource({ resource: image, ...UPLOAD });
  else if (hasPage && image instanceof HTMLImageElement)
    source = new ImageSource({ resource: image, width, height, ...UPLOAD });
  else source = new TextureSource({ width, height });
  return new PixiTexture({ source });
}

/** A trimmed frame keeps the box that it was cut from. */
export function subTexture(
  atlas: Texture,
  x: number,
  y: number,
  width: number,
  height: number,
  offsetX = 0,
  offsetY = 0,
  sourceWidth = width,
  sourceHeight = height,
): Texture {
  const trimmed = offsetX !== 0 || offsetY !== 0 || sourceWidth !== width || sourceHeight !== height;
  return new PixiTexture({
    source: atlas.source,
    frame: new PixiRectangle(atlas.frame.x + x, atlas.frame.y + y, width, height),
    orig: new PixiRectangle(0, 0, sourceWidth, sourceHeight),
    trim: trimmed ? new PixiRectangle(offsetX, offsetY, width, height) : undefined,
  });
}

/** What the whole bitmap takes on the graphics card. */
export function textureBytes(texture: Texture): number {
  return texture.source ? texture.source.pixelWidth * texture.source.pixelHeight * 4 : 0;
}

/** Destroys the texture with its bitmap. What still shows it, or a part cut from it, shows nothing from now on. */
export function destroyTexture(texture: Texture): void {
  if (texture.destroyed) return;
  emptySource(texture.source);
  texture.destroy();
}

type TextureDrawer = (node: Sprite, width: number, height: number, onto?: Texture) => Texture;

let drawer: TextureDrawer = (_node, width, height) => createTexture({ width, height });

/** The stage hands in how to draw, once it can. */
export function setTextureDrawer(next: TextureDrawer): void {
  drawer = next;
}

/** A picture of a node and its children as they look now: a new one, or in place of one that was drawn before. */
export function drawToTexture(node: Sprite, width: number, height: number, onto?: Texture): Texture {
  return drawer(node, width, height, onto);
}

/** A counted hold on a picture file: dispose of it exactly once. */
export interface PictureFile {
  texture: Texture;
  dispose(): void;
}

/** Where display nodes get their pictures from. */
export interface PictureSource {
  /** The picture if it is there already. */
  get(url: string): PictureFile | null;
  /** `done` is given nothing when the picture is lost for good. What nobody wants any more isn't asked for again. */
  load(url: string, done: (file: PictureFile | null) => void, isWanted: () => boolean): void;
}

let pictures: PictureSource = { get: () => null, load: (_url, done) => done(null) };

export function setPictureSource(source: PictureSource): void {
  pictures = source;
}

export function pictureSource(): PictureSource {
  return pictures;
}
