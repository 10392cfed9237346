import type { Align, VerticalAlign } from '../display/align';
import { colorText } from '../display/color';
import { Sprite } from '../display/sprite';
import { TextField } from '../display/text';
import { measureText } from '../display/textLayout';
import { Touch, type TouchEvent } from '../display/touch';
import { type Block, layOutRuns } from './richTextLayout';
import { parseHTML, type RichStyle } from './richTextReader';

/** Told to the owner with what the link says (its `href`) and the owner itself. */
export const LINK = 'link';

const measure = (text: string, style: RichStyle) => measureText(text, style).width;

/** Draws marked-up text: a coloured name in a sentence, an amount in red, a link. */
export class HTMLText extends Sprite {
  textWidth = 0;
  textHeight = 0;
  private readonly words: TextField[] = [];
  private links: Block[] = [];
  private linkOwner: Sprite | null = null;

  /** Who tells of a tapped link. */
  setLinkOwner(owner: Sprite | null): void {
    this.linkOwner = owner;
  }

  /** Width 0 = as wide as the text; height 0 = as high as it. */
  updateText(
    text: string,
    width: number,
    height: number,
    wordWrap: boolean,
    align: Align,
    valign: VerticalAlign,
    base: RichStyle,
  ): void {
    const runs = parseHTML(text, base);
    const box = { width: width || Number.POSITIVE_INFINITY, height, wordWrap, align, valign };
    let layout = layOutRuns(runs, width ? box : { ...box, align: 'left' }, measure);
    if (!width && align !== 'left') layout = layOutRuns(runs, { ...box, width: layout.textWidth }, measure);
    this.textWidth = Math.ceil(layout.textWidth);
    this.textHeight = Math.ceil(layout.textHeight);
    this.size(width || this.textWidth, height || this.textHeight);
    this.draw(layout.blocks);
    this.links = layout.blocks.filter((block) => block.style.linkData !== undefined);
    this.off(Touch.CLICK, this.tapped, this);
    const tells = this.links.length > 0 && !!this.linkOwner;
    if (tells) this.on(Touch.CLICK, this.tapped, this);
    this.touchEnabled = tells;
    this.touchThrough = !tells;
  }

  private draw(blocks: Block[]): void {
    if (this.context) this.graphics.clear();
    blocks.forEach((block, index) => {
      const { style } = block;
      const word = (this.words[index] ??= this.addChild(new TextField()));
      const { font, fontSize, color, bold, italic, stroke, strokeColor } = style;
      Object.assign(word, { text: block.text, font, fontSize, color, bold, italic, stroke, strokeColor });
      word.pos(block.x, block.y + (block.height - word.textHeight) / 2);
      if (!style.underline) return;
      const bottom = block.y + block.height;
      this.graphics.drawRect(block.x, bottom - 1, block.width, 1, style.underlineColor ?? color);
    });
    for (const word of this.words.splice(blocks.length)) word.destroy();
  }

  private tapped(event: TouchEvent): void {
    const { x, y } = this.toLocal({ x: event.stageX, y: event.stageY });
    const link = this.links.find(
      (block) => x >= block.x && y >= block.y && x <= block.x + block.width && y <= block.y + block.height,
    );
    if (link) this.linkOwner?.event(LINK, link.style.linkData, this.linkOwner);
  }
}

/** A text field that also shows marked-up text. */
export class RichTextField extends TextField {
  private html = '';
  private rich: HTMLText | null = null;

  get htmlText(): string {
    return this.html;
  }
  /** Takes the place of the plain text, until that is written again. */
  set htmlText(value: string | null | undefined) {
    this.html = '';
    this.text = '';
    this.html = String(value ?? '');
    this.changed();
  }

  override get textWidth(): number {
    return this.html ? this.rich!.textWidth : super.textWidth;
  }

  override get textHeight(): number {
    return this.html ? this.rich!.textHeight : super.textHeight;
  }

  override get fittedSize(): number {
    return this.html ? this.fontSize * this.rich!.scaleX : super.fittedSize;
  }

  /** Plain text, or a change of the style that the marked-up text starts from. */
  override changed(): void {
    if (this.destroyed) return;
    if (this.text) this.html = '';
    if (this.html) this.showHtml();
    else if (this.rich) this.rich.visible = false;
    super.changed();
  }

  private showHtml(): void {
    if (!this.rich) {
      this.rich = this.addChild(new HTMLText());
      this.rich.setLinkOwner(this);
    }
    const { rich } = this;
    rich.visible = true;
    const { layoutWidth: width, layoutHeight: height } = this;
    if (this.overflow !== 'shrink') {
      this.layOutHtml(width, height);
      rich.scaleTo(1);
      return;
    }
    this.layOutHtml(0, 0);
    const fit = Math.min(1, width ? width / rich.textWidth : 1, height ? height / rich.textHeight : 1);
    this.layOutHtml(width / fit, height / fit);
    rich.scaleTo(fit);
  }

  private layOutHtml(width: number, height: number): void {
    const { font, fontSize, bold, italic, underline, stroke, leading } = this;
    const color = colorText(this.color);
    const strokeColor = colorText(this.strokeColor);
    const base = { font, fontSize, color, bold, italic, underline, stroke, strokeColor, leading };
    this.rich!.updateText(this.html, width, height, this.wordWrap, this.align, this.valign, base);
  }
}
