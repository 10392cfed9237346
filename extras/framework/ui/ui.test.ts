/*
 * Checks the number row, the display helpers and the lookup of pictures and skins on small
 * hand-made nodes. The expected numbers follow from the chosen positions and scales, so a changed
 * position in the set-up needs new expectations too.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Sprite } from '../../../src/engine/display/sprite';
import { TextField } from '../../../src/engine/display/text';
import { matrixFilter } from '../../display/colourMatrix';
import { TweenGroup } from '../tween/tweenGroup';
import { ArtNumComponent } from './artNumComponent';
import { EngineUIResHelper } from './engineUIResHelper';
import { UIUtils } from './uiUtils';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

const digits = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    x: 20 * i,
    y: 5,
    width: 18,
    visible: true,
    frame: 0,
    gotoAndStop(frame: number) {
      this.frame = frame;
    },
  }));

const { NORMAL, NORMAL_WITH_ZERO, LEFT_ALIGN, CENTER, CENTER_WITH_BLANK } = ArtNumComponent;

// Each row holds the way, the number, the expected text with a space for each hidden picture, and
// the x of the first visible digit. 123 aligned to the right starts at the third picture, at 40.
it.each([
  [NORMAL, 123, '  123', 40],
  [NORMAL, 0, '    0', 80],
  [NORMAL, -7, '    0', 80],
  [NORMAL, 654321, '54321', 0],
  [NORMAL_WITH_ZERO, 123.9, '00123', 0],
  [LEFT_ALIGN, 123, '123  ', 0],
  [CENTER, 123, '  123', 19],
  [CENTER_WITH_BLANK, 12, '   12', 20],
])('shows a number in digits: way %i of %f', (type, number, text, x) => {
  const images = digits(5);
  const row = new ArtNumComponent(images, type);
  row.setNum(number);
  // Frame 1 shows the digit 0, hence the subtraction.
  expect(images.map(({ visible, frame }) => (visible ? frame - 1 : ' ')).join('')).toBe(text);
  expect(row.x).toBe(x);
});

it('shows what was set while it was hidden', () => {
  const images = digits(2);
  const row = new ArtNumComponent(images);
  row.visible = false;
  row.setNum(4);
  expect(images.some(({ visible }) => visible)).toBe(false);
  row.visible = true;
  // Only the second picture shows the 4, so the row is as wide as that picture.
  expect([images[0].visible, images[1].frame, row.width]).toEqual([false, 5, 18]);
});

it('mixes colours of 0 to 255, as filters of parts from 0 to 1', () => {
  // At a strength of 0.5 each colour keeps half of itself and gains half of the mask: 255 * 0.5 *
  // 1 = 127.5 for red and 255 * 0.5 * 0.2 = 25.5 for green. The filter takes these offsets divided
  // by 255, as 0.5 and 0.1.
  const half = UIUtils.getColorMaskFilterArray(1, 0.2, 0, 0.5);
  expect(half).toEqual([0.5, 0, 0, 0, 127.5, 0, 0.5, 0, 0, 25.5, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0]);
  const { matrix } = matrixFilter(half) as unknown as { matrix: number[] };
  expect([4, 9, 14, 19].map((i) => matrix[i])).toEqual([0.5, 0.1, 0, 0]);
});

function named(name: string, node: Sprite = new Sprite()): Sprite {
  node.name = name;
  return node;
}

it('binds the children of a view by their names', () => {
  const view = Object.assign(new Sprite(), { show: new TweenGroup() });
  const label = new TextField();
  const inner = named('box');
  inner.addChild(named('btn_deep'));
  view.addChild(named('btn_ok'), named('title'), named('_x'), named('lab_name_bold', label), inner);
  const flat: any = {};
  UIUtils.fillUIView(view, flat);
  // The name _x is left out because a leading underscore doesn't count, and btn_deep because the
  // search stays on the first level.
  expect(Object.keys(flat).sort()).toEqual(['btn_ok', 'lab_name', 'lab_name_bold', 'show']);
  expect(label.bold).toBe(true);
  // A member that is null is enough for title to be bound, since only the presence of the key
  // matters. btn_ok stays out because underscore names are switched off.
  const deep: any = { title: null };
  UIUtils.fillUIView(view, deep, false, true);
  expect([deep.title.name, deep.btn_ok]).toEqual(['title', undefined]);
});

it('keeps place and size on the screen when a node moves to another parent', () => {
  const [root, a, b, node] = [new Sprite(), new Sprite(), new Sprite(), new Sprite()];
  root.addChild(a.pos(10, 20).scaleTo(2), b.pos(5, 5).scaleTo(0.5));
  a.addChild(node.pos(3, 4));
  UIUtils.moveLayer(node, b);
  // The node lies at 10 + 2 * 3 = 16 and 20 + 2 * 4 = 28 in the root. Seen from b that is (16 - 5)
  // / 0.5 = 22 and (28 - 5) / 0.5 = 46, and the scale is 2 / 0.5 = 4.
  expect([node.parent, node.x, node.y, node.scaleX, node.scaleY]).toEqual([b, 22, 46, 4, 4]);
});

it('knows whether a point lies in a triangle', () => {
  const [a, b, c] = [
    { x: 0, y: 0 },
    { x: 10, y: 0 },
    { x: 0, y: 10 },
  ];
  const inside = (x: number, y: number) => UIUtils.testPointInTriangle(a, b, c, { x, y });
  // The point 5, 5 lies on the long edge and 0, 0 on a corner; both count as inside.
  expect([inside(1, 1), inside(5, 5), inside(0, 0), inside(6, 5), inside(-1, 1)]).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
});

it('finds pictures by short names and skins with their nodes', () => {
  const helper = new EngineUIResHelper();
  helper.parseResourceInfo({ resources: [{ name: 'icons', url: 'ui/icons' }] });
  const sources = ['resource/ui/bg.png', 'icons', 'icons.star', 'icons.b.c', 'none.star'];
  expect(sources.map((source) => helper.parseImageSourceInfo(source))).toEqual([
    { imageUrl: 'resource/ui/bg.png', subKey: null },
    { imageUrl: 'resource/ui/icons', subKey: null },
    { imageUrl: 'resource/ui/icons', subKey: 'star' },
    { imageUrl: 'resource/ui/icons', subKey: 'b.c' },
    null,
  ]);
  helper.regEuiSkin({ skin: 'shop', children: [{ gId: 1, children: [{ gId: 2, id: 'inner' }] }] });
  // Node 2 lies inside node 1, yet it is found directly by its id.
  expect(helper.getEuiSkinCfg('shop')!.gId2ChildNode![2].id).toBe('inner');
});
