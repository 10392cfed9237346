import type { Texture } from '../../../engine/display/texture';
import { SingletonUtil } from '../pools/singleton';
import { EngineCustomSpriteSheet, type PictureSheet } from './engineCustomSpriteSheet';

/**
 * Pictures that lie together on a few large ones. They are asked for by their own addresses as if each were a file, and
 * cost one request, and one texture to the graphics card, for all of a page.
 */
export class PicturePages {
  static get me(): PicturePages {
    return SingletonUtil.getSingleton(PicturePages);
  }

  private readonly pages = new Map<string, PictureSheet>();
  private readonly sheets = new WeakMap<Texture, EngineCustomSpriteSheet>();

  /** Frames are named by the addresses of the pictures. */
  add(pages: readonly PictureSheet[]): void {
    for (const page of pages) for (const picture of Object.keys(page.frames)) this.pages.set(picture, page);
  }

  /** The file that has the picture. */
  fileOf(picture: string): string {
    return this.pages.get(picture)?.file ?? picture;
  }

  /** The picture out of its loaded file. */
  pictureOf(picture: string, file: Texture): Texture {
    const page = this.pages.get(picture);
    if (!page) return file;
    let sheet = this.sheets.get(file);
    if (!sheet) this.sheets.set(file, (sheet = new EngineCustomSpriteSheet(page, file)));
    return sheet.getTexture(picture)!;
  }
}
