import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { Sprite } from '../../../src/engine/display/sprite';
import { resizeStage, stage } from '../../../src/engine/display/stage';
import { createTexture } from '../../../src/engine/display/texture';
import { files } from '../../../test/testStage';
import { EngineUIResHelper } from '../../framework/ui/engineUIResHelper';
import { arrive, clearScreen, run, startScreen } from '../testScreen';
import { BaseEuiComponent, type InternalEuiComponent } from './baseEuiComponent';
import { EuiUIMovieClip } from './euiUIMovieClip';
import { skinClasses } from './skinClasses';
import { StaticAsyncEuiPanel } from './staticAsyncEuiPanel';
import { UIBgAdapterUtil } from './uiBgAdapterUtil';

class Badge extends Sprite {
  constructor(readonly skinName?: string) {
    super();
  }
}

const shop = () => ({
  skin: 'shop',
  width: 400,
  height: 300,
  states: ['open', 'closed'],
  state2GIds: [1, 4],
  children: [
    {
      gId: 1,
      class: 'Label',
      props: { id: 'title', width: 200, stroke: 2, x: 10, right: 20 },
      state2Prop: { open: { alpha: 0.5, text: 'Open' }, closed: { x: 50 } },
    },
    { gId: 2, class: 'Group', props: { name: 'group' }, children: [{ gId: 3, class: 'Rect', props: { id: 'deep' } }] },
    {
      gId: 4,
      class: 'Rect',
      props: { id: 'btn_buy', name: 'btn_buy', width: 100, height: 40, horizontalCenter: 0, alpha: 0.5 },
      state2Prop: { closed: { bottom: 0, visible: false } },
    },
    { gId: 5, class: 'Badge', props: { id: 'badge', skinName: 'inner' } },
    { gId: 7, class: 'Image', props: { id: 'sign', source: 'ui/sign.png', right: 0 } },
    { gId: 6, class: 'Object', props: { id: 'bad' } },
  ],
  tweens: [
    {
      id: 'drop',
      props: {},
      items: [
        {
          target: 'deep',
          nodes: [
            { type: 'Wait', selfProps: { duration: '100' } },
            { type: 'To', selfProps: { duration: '100', ease: 'quadOut' }, targetProps: { y: 80 } },
          ],
        },
        { target: 'nobody', nodes: [] },
      ],
    },
  ],
});

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  startScreen();
  skinClasses.set('Badge', Badge);
  EngineUIResHelper.instance.regEuiSkin(shop());
});
afterEach(() => {
  clearScreen();
  vi.restoreAllMocks();
});

it('builds a skin with its states and animations, from registered classes only', () => {
  const made = new BaseEuiComponent('shop') as any;
  expect([made.title.name, made.title.color, made.title.wordWrap, made.title.stroke]).toEqual([
    'title',
    '#FFFFFF',
    true,
    4,
  ]);
  expect([made.badge.skinName, made.bad, made.getChildByName('group').children[0]]).toEqual([
    'inner',
    undefined,
    made.deep,
  ]);
  expect([made.title.x, made.title.alpha]).toEqual([180, 1]);
  // A button gives way about its middle, and stays in its place.
  const left = () => made.btn_buy.x - made.btn_buy.anchorOffsetX;
  expect([left(), made.btn_buy.alpha]).toEqual([150, 0.5]);
  made.currentState = 'open';
  expect([made.title.alpha, made.title.text, left()]).toEqual([0.5, 'Open', 150]);
  made.currentState = 'closed';
  const top = made.btn_buy.y - made.btn_buy.anchorOffsetY;
  expect([made.title.alpha, made.title.text, top, made.btn_buy.visible]).toEqual([1, '', 260, false]);
  made.currentState = 'unknown';
  expect([made.currentState, made.btn_buy.visible]).toEqual([null, true]);
  stage.addChild(made);
  files.cache.set('ui/sign.png', createTexture({ width: 60, height: 30 }));
  files.arrive();
  expect(made.sign.x).toBe(340);
  made.drop.play();
  run(300);
  expect(made.deep.y).toBe(80);
  expect(() => new BaseEuiComponent('none')).toThrow('none');
});

it('shows the same view in the next panel of its kind', async () => {
  const built: InternalEuiComponent[] = [];
  class ShopPanel extends StaticAsyncEuiPanel {
    declare title: Sprite;
    protected initStaticPanelView(view: InternalEuiComponent): void {
      built.push(view);
    }
  }
  for (let i = 0; i < 2; i++) {
    const panel = new ShopPanel('shop');
    panel.showWithCallback();
    await arrive();
    expect([panel.getContent(), panel.title.name]).toEqual([built[0], 'title']);
    panel.closeMe();
  }
  expect(built).toHaveLength(1);
});

it('covers the screen with a background, whatever its size', () => {
  const layer = LayerManager.instance.get2dLayerByType('popup')!;
  const image = layer.addChild(new Sprite().size(750, 1334));
  const sizes: number[][] = [];
  UIBgAdapterUtil.addBg(image, ({ x, y, scaleX }) => sizes.push([x, y, scaleX]));
  resizeStage(750, 1667.5);
  expect(sizes).toEqual([
    [0, 0, 1],
    [-94, -166, 1667 / 1334],
  ]);
});

it('shows one node at a time, by their names', () => {
  const box = new Sprite();
  const nodes = ['b2', 'b1', 'other'].map((name) => Object.assign(box.addChild(new Sprite()), { name }));
  const clip = EuiUIMovieClip.buildFromDisplayObject(box, 'b');
  clip.gotoAndStop(0);
  expect(nodes.map(({ visible }) => visible)).toEqual([false, true, true]);
});
