import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TestSession } from '../../../test/testSession';
import { MapSprite } from '../../core/avatar/mapSprite';
import { TextureHolder } from '../../core/framework/assets/textureHolder';
import { LogUtil } from '../../core/framework/log/logUtil';
import { MapEvent } from '../../core/framework/map/mapConstants';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import { Mgr } from '../../core/session/locator/mgr';
import { LayerManager, layerNames } from '../../core/ui/layers/layerManager';
import { IDMgr } from '../../core/ui/mvc/idMgr';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { setTransport } from '../../engine/display/loader';
import { enginePass } from '../../engine/display/loop';
import { Sprite } from '../../engine/display/sprite';
import { resizeStage, stage } from '../../engine/display/stage';
import { setPictureSource } from '../../engine/display/texture';
import { DirectUtil } from './actors/directUtil';
import { createScene, scene } from './feature';
import { type TapRoute, tapRoutes } from './input/tapRoutes';
import type { MapToftConfig } from './map/mapToftConfig';

const item = (id: string | undefined, rid: number, x: number, y: number, more: object = {}) => ({
  id,
  name: '1',
  rid: String(rid),
  x,
  y,
  ...more,
});
const layer = (type: string, index: number, ...items: object[]) => ({
  type,
  index: String(index),
  resources: [{ id: 7, items }],
});

const layout = {
  data: {
    map: {
      version: 1,
      backgroundcolor: '0xffffff',
      id: 101,
      name: '101',
      width: 130,
      height: 130,
      tilewidth: 64,
      tileheight: 32,
      keylayertype: '',
      minix: 0,
      miniy: 0,
      miniscale: 1,
      layers: [
        layer('background', 0, item('1', 1, 57, 72), item('2', 1, 100, 10)),
        layer('floor', 1, item('2', 2, 15, 15), item('1', 2, 10, 20), item('3', 2, 12, 12)),
        layer('unit', 2, item(undefined, 2, 60, 70, { ox: '5' }), item('9', 99, 60, 70), item(undefined, 2, 61, 70)),
      ],
    },
  },
};
const pack = {
  data: {
    resources: {
      id: '7',
      items: [
        { rid: '1', name: 'ground', url: 'map/ground.jpg' },
        { rid: '2', name: 'house', url: 'map/house.png', resOffsetX: -20, clip: [0, 0, -1, 0] },
      ],
    },
  },
};

const folder = 'resource/map/resources/';
let files: Record<string, unknown>;
let session: TestSession;
let container: Sprite;
let taps: string[];

const settle = () => new Promise(setImmediate);

async function pass(ms: number): Promise<void> {
  for (const end = session.now + ms; session.now < end; ) {
    session.now = Math.min(end, session.now + 20);
    TimeMgr.me.onEnterFrame();
    enginePass();
    await settle();
  }
}

const ownRoutes = [...tapRoutes];

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  files = {
    [`${folder}map/101.json`]: layout,
    [`${folder}map/server/101.json`]: { block: '54,99,55,99,3', mask: '0,0' },
    [`${folder}res/7.json`]: pack,
  };
  setTransport({
    bytes: async (url) => (url in files ? new TextEncoder().encode(JSON.stringify(files[url])) : null),
  });
  setPictureSource(TextureHolder);
  // The map comes when there are layers for it.
  session = new TestSession({}, {}, { ...scene.services, scene: undefined });
  TimeMgr.me.startup();
  resizeStage(750, 1334);
  LayerManager.instance.initLayerManager(layerNames, 1.775, 2.3);
  container = LayerManager.instance.get2dLayerByType('map')!;
  const ground = new Sprite().pos(-5000, -5000).size(9999, 9999);
  ground.touchThrough = false;
  container.addChild(ground);
  Mgr.scene = createScene();
  taps = [];
  const route: TapRoute = ({ tileX, tileY }) => !!taps.push(`${tileX},${tileY}`);
  tapRoutes.splice(0, tapRoutes.length, route);
});
afterEach(() => {
  tapRoutes.splice(0, tapRoutes.length, ...ownRoutes);
  stage.removeChildren();
  stage.offAll();
  vi.restoreAllMocks();
});

describe('the map files', () => {
  it('are read one after the other, and the near ground is handed out first', async () => {
    const heard: string[] = [];
    const batches: string[][] = [];
    for (const name of Object.values(MapEvent)) Edispatch.me.on(name, () => heard.push(name));
    Edispatch.me.on(MapEvent.ADD_TILES_RENDER, (batch: MapToftConfig[]) => batches.push(batch.map(({ key }) => key)));
    const missing = vi.spyOn(LogUtil.me, 'error').mockReturnValue();
    const firstId = IDMgr.MapUnitId;
    Mgr.scene.initMap();
    Mgr.scene.load(101);
    expect(() => Mgr.scene.load(101)).toThrow('地图文件不能重复初始化');
    await pass(2000);
    expect(heard).toEqual([
      'LOAD_MAP_COMPLETE',
      'LOAD_BLOCK_COMPLETE',
      'LOAD_RESOURCE_COMPLETE',
      'ADD_TILES_RENDER',
      'ADD_TILES_RENDER',
      'LOAD_RES_COMPLETE',
    ]);
    const house = `unit_${firstId}`;
    const other = `unit_${firstId + 1}`;
    expect(batches).toEqual([['background_1'], [other, house, 'floor_3', 'floor_1', 'floor_2', 'background_2']]);
    // Its pack has no picture 99.
    expect(missing).toHaveBeenCalledTimes(1);
    expect(() => Mgr.scene.initMap()).toThrow('地图数据不能重复初始化');
    // By depth, and at one depth by id.
    Mgr.scene.sortFloor();
    const ids = (index: number) =>
      Mgr.scene.getMapLayerContainer(index)!.children.map((unit) => (unit as MapSprite).getUnitId());
    expect(ids(1)).toEqual(['3', '1', '2']);
    expect(Mgr.scene.getAStarPaths(54, 99, 55, 99)?.length).toBe(2);

    // Somebody walks in front of the houses, behind them, and away.
    const walker = new MapSprite();
    walker.setUnitId(5);
    walker.setMapLayer('unit');
    walker.setMapX(62);
    walker.setMapY(70);
    Mgr.scene.addElement(walker);
    expect([walker.alpha, ids(2).length]).toEqual([1, 2]);
    enginePass();
    expect(ids(2).indexOf(5)).toBe(2);
    walker.setMapX(40);
    Mgr.scene.sort();
    Mgr.scene.sort();
    expect(ids(2).indexOf(5)).toBe(0);
    Mgr.scene.removeElement('unit', 5);
    expect(ids(2)).not.toContain(5);
  });

  it('are missed: the player is told', async () => {
    const open = vi.spyOn(Mgr.module, 'openLoginModule').mockReturnValue(true);
    delete files[`${folder}res/7.json`];
    Mgr.scene.load(101);
    await pass(21_000);
    expect(open.mock.calls).toEqual([[1, '网络加载错误，请重新启动']]);
  });
});

describe('a finger', () => {
  const place = () => [container.x, container.y];

  beforeEach(() => {
    Mgr.scene.setMapPosition(57, 72);
    Mgr.scene.start();
  });

  it('begins at the middle of the garden', () => expect(place()).toEqual([855, -1397]));

  it('drags the map, which glides on after a swipe', async () => {
    const swipe = async (x: number, ms: number, isLost = false) => {
      stage.touch('down', 500, 600);
      // The way to the first move isn't counted.
      stage.touch('move', 500, 600);
      await pass(ms / 2);
      stage.touch('move', 500 + x, 600);
      await pass(ms / 2);
      if (isLost) stage.touch('up', -1, -1);
      else stage.touch('up', 500 + x, 600);
    };
    await swipe(-300, 200);
    expect([place(), taps]).toEqual([[555, -1397], []]);
    await pass(260);
    expect(place()).toEqual([555 - 187.5, -1397]);
    await swipe(100, 220);
    await pass(500);
    expect(place()).toEqual([555 - 87.5, -1397]);
    // It stays where it is when the device takes the finger away.
    await swipe(-100, 220, true);
    await pass(500);
    expect(place()).toEqual([555 - 187.5, -1397]);

    // The next finger holds it, and it ends at its edge.
    await swipe(-300, 200);
    await pass(30);
    stage.touch('down', 500, 600);
    const [x] = place();
    await pass(300);
    expect(place()).toEqual([x, -1397]);
    stage.touch('move', 500, 600);
    stage.touch('move', 500, 3000);
    expect(place()).toEqual([x, -896]);
    stage.touch('up', 500, 3000);
  });

  it('taps when it is short and stays where it is', async () => {
    const tap = async (ms: number, way: number) => {
      stage.touch('down', 375, 667);
      await pass(ms);
      stage.touch('up', 375 + way, 667);
    };
    await tap(280, 49);
    await tap(300, 0);
    await tap(100, 50);
    expect(taps).toEqual(['57,71']);
    Mgr.scene.move2MapPos(70, 72);
    await tap(100, 0);
    expect(taps.length).toBe(1);
    await pass(500);
    expect(container.x).toBe(375 + 64);
    await tap(100, 0);
    expect(taps.length).toBe(2);
  });

  it('is let go over a screen that has come under it: it taps nothing behind that, and drags nothing any more', async () => {
    stage.touch('down', 375, 667);
    await pass(50);
    const screen = new Sprite().size(750, 1334);
    screen.touchEnabled = true;
    screen.touchThrough = false;
    stage.addChild(screen);
    stage.touch('up', 375, 667);
    screen.removeSelf();
    const before = place();
    stage.touch('move', 500, 600);
    stage.touch('move', 300, 600);
    expect([place(), taps]).toEqual([before, []]);
  });

  it('sees the place that the map goes to, also when the device is turned on the way', async () => {
    Mgr.scene.move2MapPos(70, 72);
    await pass(100);
    resizeStage(1334, 750);
    await pass(1000);
    const there = place();
    Mgr.scene.setMapPosition(70, 72);
    expect(there).toEqual(place());
  });
});

it('names the way from one tile to the next', () => {
  expect([DirectUtil.getDirect(5, 5, 6, 4), DirectUtil.getDirect(5, 5, 5, 5)]).toEqual([2, -1]);
});
