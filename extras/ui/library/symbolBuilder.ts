import { Loggers } from '../../../src/core/framework/log/loggers';
import { InputField } from '../../../src/engine/display/inputField';
import { Picture } from '../../../src/engine/display/picture';
import { Sprite } from '../../../src/engine/display/sprite';
import type { TextField } from '../../../src/engine/display/text';
import { ItemPicture } from '../../../src/engine/toolkit/itemPicture';
import { RichTextField } from '../../../src/engine/toolkit/richText';
import { AppButton } from './appButton';
import { AppMovieClip, type SpriteSheet } from './appMovieClip';
import { AppUiImageInfo, AppUiSymbolInfo, AppUiTextFieldInfo, type ItemInfo, MovieClipFrameInfo } from './appUiInfo';
import { placeBy, scale9Of } from './transform';

/** Where symbols and pictures are looked up, and how texts look. */
export interface SymbolSource extends SpriteSheet {
  descriptionOf(symbol: string): ItemInfo | undefined;
  readonly useDefaultFont: boolean;
  readonly useBoldFont: boolean;
}

type Build = (item: ItemInfo, source: SymbolSource, name: string) => Sprite | null;

const builders: Record<string, Build> = {
  symbol(item, source) {
    const info = new AppUiSymbolInfo().parse(item);
    const description = source.descriptionOf(info.path);
    const built = description ? buildSymbol(description, source, info.name) : null;
    if (!built) return null;
    built.name = info.name;
    built.touchEnabled = true;
    placeBy(built, info.transform);
    return built;
  },

  sprite(item, source) {
    const group = new Sprite();
    for (const child of item.children ?? []) {
      const built = buildSymbol(child, source);
      if (built) group.addChild(built);
    }
    return group;
  },

  movieclip(item, source, name) {
    const { frameInfo, frameRate } = new MovieClipFrameInfo().parse(item);
    const isButton = name.startsWith('btn') && frameInfo.length >= 2 && frameInfo.length <= 4;
    return new (isButton ? AppButton : AppMovieClip)(frameInfo, source, frameRate);
  },

  image(item, source) {
    const { name, texture, transform, width, height } = new AppUiImageInfo().parse(item);
    const picture = texture.startsWith('@') ? pictureOfFile(texture) : new Picture(source.getTexture(texture) ?? null);
    picture.name = name;
    placeBy(picture, transform);
    picture.scale9Grid = scale9Of(texture, picture.width, picture.height);
    // What stretches does so by its size, so that its corners keep their shape.
    if (picture.scale9Grid) picture.scaleTo(1).size(width, height);
    return picture;
  },

  text(item, source, name) {
    const info = new AppUiTextFieldInfo().parse(item);
    const field: TextField = info.textType === 'input' ? new InputField() : new RichTextField();
    const { align, bold, italic, fontSize, text, width, height } = info;
    placeBy(field, info.transform);
    field.size(width, height);
    Object.assign(field, { name: info.name, align, valign: 'middle', color: info.fillColor, italic, fontSize, text });
    const saysBold = name.length > '_bold'.length && name.endsWith('_bold');
    field.bold = bold || source.useBoldFont || saysBold;
    if (info.face && !source.useDefaultFont) field.font = info.face;
    // A glow is drawn as the line around the letters, unless the text has one of its own.
    const [glow] = info.filterList;
    if (info.stroke && info.strokeColor) Object.assign(field, { stroke: info.stroke, strokeColor: info.strokeColor });
    else if (glow) Object.assign(field, { stroke: glow.blur, strokeColor: glow.color });
    return field;
  },
};

/** Builds a display object from its description; the name is the one that it will carry. */
export function buildSymbol(item: ItemInfo, source: SymbolSource, name: string = item.name ?? ''): Sprite | null {
  const build = Object.hasOwn(builders, item.type) ? builders[item.type] : null;
  if (build) return build(item, source, name);
  Loggers.error(`cannot find ui type!${item.type}`);
  return null;
}

/** "@folder@file" is the file in that folder. */
function pictureOfFile(texture: string): Picture {
  const picture = new ItemPicture();
  picture.source = texture.slice(1).replaceAll('@', '/');
  return picture;
}
