import { ExtensionType, extensions, glUploadImageResource, ImageSource, type TextureSource } from './pixi';

type Decode = () => Promise<ImageBitmap | null>;

/** How to get the bitmaps anew, should the graphics card lose its copies. */
const decoders = new WeakMap<TextureSource, Decode>();

/** Stands in for bitmaps that are gone. */
let nothing: HTMLCanvasElement | undefined;

const METHOD = 'once';

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: METHOD },
  id: METHOD,
  upload(source: TextureSource, ...target: unknown[]) {
    (glUploadImageResource.upload as (...all: unknown[]) => void)(source, ...target);
    if (source.resource instanceof ImageBitmap) giveBack(source);
    else void refill(source);
  },
});

function giveBack(source: TextureSource): void {
  const { resource } = source;
  source.resource = nothing ??= Object.assign(document.createElement('canvas'), { width: 1, height: 1 });
  if (resource instanceof ImageBitmap) resource.close();
}

async function refill(source: TextureSource): Promise<void> {
  const bitmap = await decoders.get(source)?.();
  if (!bitmap) return;
  // It may have been let go meanwhile.
  if (!decoders.has(source)) return bitmap.close();
  source.resource = bitmap;
  source.update();
}

/** Holds a bitmap until it is drawn for the first time: from then on the graphics card has its own copy. */
export function uploadOnce(bitmap: ImageBitmap, decode: Decode): ImageSource {
  const source = new ImageSource({
    resource: bitmap,
    alphaMode: 'premultiplied-alpha',
    addressMode: 'clamp-to-edge',
  });
  source.uploadMethodId = METHOD;
  // Whoever has loaded it decides how long it stays.
  source.autoGarbageCollect = false;
  decoders.set(source, decode);
  return source;
}

/** Frees the bitmap on both sides. What still shows it shows nothing from now on. */
export function emptySource(source: TextureSource): void {
  decoders.delete(source);
  source.unload();
  if (!source.resource) return;
  giveBack(source);
  source.resize(1, 1);
}
