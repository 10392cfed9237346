import { subTexture, type Texture } from '../../../engine/display/texture';

interface Frame {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Only for a frame without its empty edges: where it lies in its box, and the size of that. */
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
}

/** A picture file and the frames on it. */
export interface PictureSheet {
  file: string;
  frames: Record<string, Frame>;
  /** Every garden shows it. */
  isFirst?: boolean;
  meta?: undefined;
}

/** The two forms in which a sprite sheet is described. */
export type SheetData =
  | PictureSheet
  | {
      meta: { image: string };
      frames: Record<
        string,
        {
          frame: { x: number; y: number; w: number; h: number };
          spriteSourceSize: { x: number; y: number };
          sourceSize: { w: number; h: number };
        }
      >;
    };

/** File name of the picture that the sheet cuts up. */
export const sheetImage = (data: SheetData): string => data.meta?.image ?? (data as { file: string }).file;

/** A picture cut into named frames. */
export class EngineCustomSpriteSheet {
  /** The frames by name, in the order of the file. */
  readonly textureMap = new Map<string, Texture>();

  constructor(
    data: SheetData,
    readonly texture: Texture,
  ) {
    for (const [name, { x, y, w, h, offX, offY, sourceW, sourceH }] of Object.entries(framesOf(data))) {
      this.textureMap.set(name, subTexture(texture, x, y, w, h, offX, offY, sourceW, sourceH));
    }
  }

  get textureKeys(): string[] {
    return [...this.textureMap.keys()];
  }

  getTexture(name: string): Texture | undefined {
    return this.textureMap.get(name);
  }

  /** Drops the frames; the picture belongs to whoever loaded it. */
  dispose(): void {
    for (const frame of this.textureMap.values()) frame.destroy(false);
    this.textureMap.clear();
  }
}

function framesOf(data: SheetData): Record<string, Frame> {
  if (!data.meta) return data.frames;
  const frames = Object.entries(data.frames).map(([name, { frame, spriteSourceSize, sourceSize }]) => {
    const { x: offX, y: offY } = spriteSourceSize;
    return [name, { ...frame, offX, offY, sourceW: sourceSize.w, sourceH: sourceSize.h }];
  });
  return Object.fromEntries(frames);
}
