import { type Align, roomBefore, type VerticalAlign } from '../display/align';
import { Picture } from '../display/picture';
import { Sprite } from '../display/sprite';
import type { Texture } from '../display/texture';
import { HeldTexture } from './heldTexture';
import type { FontItem } from './packageData';
import type { PackageItem } from './packageItem';

/** A text whose letters are pictures of a package's font. */
export class PictureText extends Sprite {
  textWidth = 0;
  textHeight = 0;
  private font: PackageItem | null = null;
  private atlas: Texture | null = null;
  private draw: () => void = () => {};
  private readonly held = new HeldTexture((texture) => {
    this.atlas = texture;
    if (!this.destroyed) this.draw();
  });

  override onAddToStage(): void {
    super.onAddToStage();
    this.held.join();
  }

  override onRemoveFromStage(): void {
    super.onRemoveFromStage();
    this.held.leave();
  }

  setFont(font: PackageItem | null): void {
    if (font === this.font) return;
    this.font = font;
    this.held.ask(font?.atlasUrl ?? '');
  }

  /** Lays the text out in a box, where 0 = as large as the text. `fontSize` 0 keeps the pictures' own size. */
  updateText(
    text: string,
    width: number,
    height: number,
    fontSize: number,
    letterSpacing: number,
    align: Align,
    valign: VerticalAlign,
  ): void {
    const font = this.font?.data as FontItem | undefined;
    const scale = font && fontSize ? fontSize / font.size : 1;
    const glyphs = new Map(font?.glyphs.map((glyph) => [glyph.char, glyph]));
    const lines = text.split('\n').map((line) => [...line].flatMap((char) => glyphs.get(char) ?? []));
    const widths = lines.map((line) => line.reduce((sum, glyph) => sum + glyph.advance * scale + letterSpacing, 0));
    const step = (font?.lineHeight ?? 0) * scale;
    this.textWidth = Math.ceil(Math.max(0, ...widths));
    this.textHeight = Math.ceil(step * lines.length);
    const top = height ? (height - this.textHeight) * roomBefore[valign] : 0;
    this.draw = () => {
      for (const letter of this.removeChildren()) letter.destroy();
      if (!this.atlas) return;
      lines.forEach((line, row) => {
        let x = ((width || this.textWidth) - widths[row]) * roomBefore[align];
        for (const { sprite, advance, offsetX = 0, offsetY = 0 } of line) {
          if (sprite) {
            const letter = new Picture(this.font!.cut(this.atlas!, sprite, sprite.width, sprite.height));
            letter.pos(x + offsetX * scale, top + row * step + offsetY * scale).scaleTo(scale);
            this.addChild(letter);
          }
          x += advance * scale + letterSpacing;
        }
      });
    };
    this.draw();
  }
}
