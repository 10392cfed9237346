import { SystemPanels } from '../../extras/ui/system/systemPanels';
import { AssetManager } from '../../src/core/framework/assets/assetManager';
import { EngineCustomSpriteSheet } from '../../src/core/framework/assets/engineCustomSpriteSheet';
import { Sprite } from '../../src/engine/display/sprite';
import { TextField } from '../../src/engine/display/text';
import { drawToTexture } from '../../src/engine/display/texture';

// A library of display items whose pictures are drawn here.

const CREAM = '#fffaee';
const BROWN = '#8a6a4a';
const GREEN = '#6abf69';
const DARK_GREEN = '#4f9a52';

type Draw = (node: Sprite) => void;

const button =
  (fill: string, edge: string): Draw =>
  ({ graphics }) =>
    graphics.drawRoundRect(0, 0, 160, 64, 28, edge).drawRoundRect(0, 0, 160, 58, 28, fill);

/** A flower of five petals, the lit one first. */
const flower =
  (lit: number): Draw =>
  ({ graphics }) => {
    for (let i = 0; i < 5; i++) {
      const angle = (i * 2 * Math.PI) / 5;
      const color = i === lit ? '#f08cae' : '#f7c9d8';
      graphics.drawEllipse(40 + 22 * Math.sin(angle), 40 - 22 * Math.cos(angle), 16, 16, color);
    }
    graphics.drawEllipse(40, 40, 10, 10, '#f5c542');
  };

const digit =
  (value: number): Draw =>
  (node) => {
    const text = node.addChild(new TextField(String(value)));
    Object.assign(text, { fontSize: 56, bold: true, color: '#f5c542', stroke: 8, strokeColor: BROWN });
    text.pos(12, 2);
  };

const pictures: Record<string, [width: number, height: number, Draw]> = {
  panel_scale9: [
    80,
    80,
    ({ graphics }) => graphics.drawRoundRect(0, 0, 80, 80, 26, BROWN).drawRoundRect(4, 4, 72, 72, 22, CREAM),
  ],
  up: [160, 64, button(GREEN, DARK_GREEN)],
  down: [160, 64, button(DARK_GREEN, DARK_GREEN)],
  ...Object.fromEntries([0, 1, 2, 3, 4].map((i) => [`flower${i}`, [80, 80, flower(i)]])),
  ...Object.fromEntries(Array.from({ length: 10 }, (_, i) => [`${i}.png`, [56, 72, digit(i)]])),
};

function drawSheet(): EngineCustomSpriteSheet {
  const sheet = new Sprite();
  let x = 0;
  const frames = Object.entries(pictures).map(([name, [w, h, draw]]) => {
    const node = sheet.addChild(new Sprite().pos(x, 0));
    draw(node);
    x += w + 2;
    return [name, { x: node.x, y: 0, w, h }];
  });
  return new EngineCustomSpriteSheet({ file: '', frames: Object.fromEntries(frames) }, drawToTexture(sheet, x, 80));
}

const label = (name: string, text: string, x: number, y: number, more = {}) => ({
  type: 'text',
  name,
  text,
  x,
  y,
  width: 420,
  height: 60,
  fontSize: 28,
  color: BROWN,
  align: 'center',
  ...more,
});
const at = (path: string, name: string, x: number, y: number) => ({ type: 'symbol', path, name, x, y });

const prompt = (symbol: string, ...buttons: object[]) => ({
  symbol,
  type: 'sprite',
  children: [
    { type: 'image', name: 'back', texture: 'panel_scale9', x: 125, y: 500, width: 500, height: 300 },
    label('txt_pmt', '', 165, 560),
    ...buttons,
  ],
});

/** A button with its word on it. */
const choice = (name: string, word: string, x: number) => [
  at('button', name, x, 680),
  label('word', word, x, 680, { width: 160, color: '#ffffff', bold: true }),
];

const flowers = Array.from({ length: 5 }, (_, i) => ({ texture: `flower${i}` }));
const items = [
  { symbol: 'button', type: 'movieclip', frames: [{ texture: 'up' }, { texture: 'down' }] },
  { symbol: 'bloom', type: 'movieclip', frameRate: 8, frames: flowers },
  { symbol: 'panel', type: 'image', texture: 'panel_scale9', width: 300, height: 200 },
  { symbol: 'title', ...label('name_bold', 'Symbol 符号', 0, 0, { filters: [{ color: '#ffe9a8', blur: 8 }] }) },
  { symbol: 'field', ...label('input', '', 0, 0, { textType: 'input', text: 'Type here' }) },
  prompt('successpanel', ...choice('btn_confirm', '确定', 295)),
  prompt('failpanel', ...choice('btn_confirm', '确定', 295)),
  prompt('confirmpanel', ...choice('btn_confirm', '确定', 395), ...choice('btn_cancel', '取消', 195)),
  { symbol: 'loadingpanel', type: 'sprite', children: [at('bloom', 'bloom', 335, 620)] },
];

export const SHEET = 'samples/digits.json';

/** Puts the library where the loaders look for it, under the name of the system's own. */
export function addSampleLibrary(): string {
  const { cache } = AssetManager.instance;
  const name = SystemPanels.SYSTEM_UI_NAME;
  cache.cache(`${name}.json`, 'atlas', drawSheet());
  cache.cache(`${name}_desc.json`, 'binary', new TextEncoder().encode(JSON.stringify({ items })));
  cache.cache(SHEET, 'atlas', drawSheet());
  return name;
}
