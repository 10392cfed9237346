import { AnimationMgr } from '../../extras/avatar/animationMgr';
import { AnimationUtil } from '../../extras/avatar/animationUtil';
import { AvatarHost, type AvatarType } from '../../extras/avatar/avatarHost';
import { SpineAnimation } from '../../extras/avatar/steeredPlayers';
import { CheckServerCmdPanel } from '../../extras/platform/checkServerCmdPanel';
import { AStar } from '../../extras/scene/aStar';
import { MapCameraStrategy } from '../../extras/scene/mapCameraStrategy';
import { MapTileGrid } from '../../extras/scene/mapTileGrid';
import { MapTweener } from '../../extras/scene/mapTweener';
import { showGrid } from '../../extras/scene/showGrid';
import { AssetManager } from '../../src/core/framework/assets/assetManager';
import type { AssetType } from '../../src/core/framework/assets/assetTypes';
import { EngineCustomSpriteSheet, type PictureSheet } from '../../src/core/framework/assets/engineCustomSpriteSheet';
import { AStar2DMap } from '../../src/core/framework/map/aStar2DMap';
import { tileToPixel } from '../../src/core/framework/map/convertTile';
import { MapEvent } from '../../src/core/framework/map/mapConstants';
import { AStarNode } from '../../src/core/framework/map/pathFindingUtil';
import { PlatformConfig } from '../../src/core/platform/platformConfig';
import { Edispatch } from '../../src/core/ui/notify/edispatch';
import { Point } from '../../src/engine/display/geometry';
import { Sprite } from '../../src/engine/display/sprite';
import { TextField } from '../../src/engine/display/text';
import { createTexture, subTexture, type Texture } from '../../src/engine/display/texture';
import { Touch, type TouchEvent } from '../../src/engine/display/touch';
import { readAtlas } from '../../src/engine/skeletal/atlas';
import type { SkeletonFile } from '../../src/engine/skeletal/skeletonFile';
import { consoleLibrary } from '../messageConsole';

const DOLL = 'resource/skel/model/npc_01';
const HALF = 375;

function button(words: string, act: () => unknown): void {
  const made = document.createElement('button');
  made.textContent = words;
  made.onclick = act;
  document.querySelector('nav')?.append(made);
}

function words(text: string, x: number, y: number, layer: Sprite): TextField {
  const field = new TextField(text);
  field.size(300, 40);
  Object.assign(field, { fontSize: 26, color: '#6e5140', align: 'center' });
  layer.addChild(field.pos(x - 150, y));
  return field;
}

function load<T>(url: string, type: AssetType): Promise<T> {
  const assets = AssetManager.instance;
  return new Promise((done) => assets.loadAsset(url, () => done(assets.getAssetWrapper<T>(url)!.data), null, type));
}

/** Files that are made here lie in the cache like all others. */
function keep(url: string, type: AssetType, content: unknown): void {
  AssetManager.instance.cache.cache(url, type, content);
  AssetManager.instance.getAssetWrapper(url);
}

function paper(): Texture {
  const canvas = Object.assign(document.createElement('canvas'), { width: 8, height: 8 });
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#fffaee';
  context.fillRect(0, 0, 8, 8);
  return createTexture(canvas);
}

/** The gardener and a head frame in the four forms in which avatars come. */
async function avatars(layer: Sprite): Promise<void> {
  const page = await load<Texture>(`${DOLL}.png`, 'image');
  const atlas = [...readAtlas(await load<string>(`${DOLL}.atlas`, 'text'))];
  const frames = Object.fromEntries(atlas.map(([name, { x, y, width: w, height: h }]) => [name, { x, y, w, h }]));
  const sheet: PictureSheet = { file: 'doll.png', frames };
  const clip = atlas.map(([texName]) => ({ texName, a: 2, d: 2 }));
  keep('sample/doll.json', 'json', sheet);
  keep('sample/doll.png', 'image', page);
  keep('sample/clip.json', 'atlas', new EngineCustomSpriteSheet(sheet, page));
  keep('sample/mc.json', 'json', {
    fileType: 'movieClipAvatarConfig',
    data: { anims: { go: { atlasPath: 'sample/clip.json', frames: clip, frameRate: 4, anchorMiddle: true } } },
  });
  keep('sample/sk.json', 'json', {
    fileType: 'engineSkAvatarConfig',
    data: {
      anims: [{ animName: 'go', realAnimName: 'animation', duration: 1000 }],
      skeletonPath: 'resource/sk/item/70010004.sk',
    },
  });
  keep('sample/db.json', 'json', {
    fileType: 'dragonBoneAvatarConfig',
    data: {
      activeArmature: 'doll',
      armatures: { doll: [{ animName: 'go', armatureAnimName: 'walk', duration: 1000 }] },
      skeletonPath: `${DOLL}_skel.json`,
      texturePath: 'sample/doll.json',
    },
  });
  const kinds: [type: AvatarType, path: string, anim: string][] = [
    ['spn', `${DOLL}.json`, 'walk'],
    ['db', 'sample/db.json', 'go'],
    ['sk', 'sample/sk.json', 'go'],
    ['mc', 'sample/mc.json', 'go'],
  ];
  for (const [i, [type, path, anim]] of kinds.entries()) {
    const host = new AvatarHost();
    const [x, y] = [190 + HALF * (i % 2), 500 + 500 * Math.floor(i / 2)];
    layer.addChild(host.pos(x, y));
    host.setAnimAvatar(type, path, anim);
    host.setAvatarScale(2);
    words(type, x, y + 60, layer);
  }
}

/** What somebody else shows in a slot, cut from his page. */
async function partOf(name: string, slot: string): Promise<Texture> {
  const path = `resource/skel/model/${name}`;
  const { skins } = await load<SkeletonFile>(`${path}_skel.json`, 'json');
  const [[part, { region = part }]] = Object.entries(skins.default[slot]);
  const { x, y, width, height } = readAtlas(await load<string>(`${path}.atlas`, 'text')).get(region)!;
  return subTexture(await load<Texture>(`${path}.png`, 'image'), x, y, width, height);
}

async function steer(layer: Sprite): Promise<void> {
  const player = SpineAnimation.create();
  player.play('walk');
  player.load('npc_01', 'model');
  layer.addChild(player.pos(HALF, 800).scaleTo(4));
  const state = words('', HALF, 900, layer);
  const animator = () => player.animator!;
  const show = () => {
    const { currentFrame, totalFrame, multipleSpeed } = player;
    const corners = player.animator?.getCurAnimVertexCount();
    state.text = `${currentFrame}/${totalFrame} ×${multipleSpeed} ${corners}`;
  };
  setInterval(show, 100);
  for (const action of ['idle', 'walk', 'walk2']) button(action, () => player.setAction(action));
  for (const speed of [0.25, 1, 3, -1]) button(`speed ${speed}`, () => (player.multipleSpeed = speed));
  button('pause', () => player.paused());
  button('resume', () => player.resume());
  button('frame 10', () => player.gotoAndStop(null, 10));
  for (const on of [false, true]) {
    button(`hair ${on ? 'on' : 'off'}`, () => {
      for (const slot of ['front_hair', 'back_hair']) animator().setSlotVisible(slot, on);
    });
  }
  button('grey', () => (player.grayed = !player.grayed));
  const other = await partOf('npc_02', 'front_head');
  button('another head', () => animator().replaceSlotTexture('front_head', other));
  button('own head', () => animator().replaceSlotTexture('front_head', null));
  for (const color of [0x80ff0000, 0xc04060ff, 0]) {
    button(`colour ${color.toString(16)}`, () => animator().setMixedColor(color));
  }
  Object.assign(globalThis, { player });
}

function motions(layer: Sprite): void {
  const moves: Record<string, (node: Sprite) => void> = {
    upDown: (node) => AnimationUtil.upDownAnimation(node, node.y - 40, node.y),
    leftRight: (node) => AnimationUtil.leftRightAnimation(node, node.x - 40, node.x + 40),
    rotation: (node) => AnimationUtil.rotationAnimation(node, 30),
    clock: (node) => AnimationUtil.clockAnimation(node, 90),
    flicker: (node) => AnimationUtil.flickerAnimation(node),
    flicker2: (node) => AnimationUtil.flickerAnimation2(node, 0, 2),
    waves: (node) => AnimationUtil.loopSinAnimationY(node, node.y),
    free: (node) => AnimationUtil.freeAnimation(node, node, { x: node.x + 50, y: node.y - 50 }, 600, true),
    shake: (node) => AnimationMgr.me.addShakeAni(node),
    nudge: (node) => {
      const nudge = () => new MapTweener(node, 40, 10, -0.8).start();
      setInterval(nudge, 2000);
    },
  };
  for (const [i, [name, move]] of Object.entries(moves).entries()) {
    const node = new Sprite().pos(130 + 245 * (i % 3), 300 + 220 * Math.floor(i / 3));
    node.graphics.drawRoundRect(-40, -40, 80, 80, 20, '#e58aa0');
    layer.addChild(node);
    words(name, node.x, node.y + 70, layer);
    move(node);
  }
}

/** A small map and the view on it, a tenth of their size. A tap moves the view. */
function camera(layer: Sprite): void {
  const map = new Sprite().pos(200, 300);
  map.graphics.drawRect(0, 0, 310, 236, '#9cc46a');
  map.touchEnabled = true;
  const view = new Sprite();
  layer.addChild(map);
  map.addChild(view);
  const strategy = new MapCameraStrategy();
  strategy.setParams({ registerTileX: 1, registerTileY: 55, maxWidth: 3072, maxHeight: 2299 });
  strategy.initCamera();
  Edispatch.me.on(MapEvent.MOVE, ({ x, y, width, height }) => {
    view.graphics.clear().drawRect(x / 10, y / 10, width / 10, height / 10, '#fffaee', 0.7);
  });
  strategy.setScreenSize(750, 1334);
  strategy.setFocus(1500, 1100);
  map.on(Touch.DOWN, ({ stageX, stageY }: TouchEvent) => {
    const { x, y } = map.globalToLocal(new Point(stageX, stageY));
    strategy.setFocus(10 * x, 10 * y);
  });
}

/** A drag selects tiles; the way leads over the free ones from the top to where the drag ended. */
function grid(layer: Sprite): void {
  const SIZE = 10;
  const map = new Sprite().pos(HALF, 400);
  layer.addChild(map);
  const tiles = new MapTileGrid();
  tiles.setTileSize(64, 32);
  tiles.setGrid(0, 0, SIZE, SIZE);
  tiles.lineColor = '#6e5140';
  tiles.show();
  tiles.addListener();
  map.addChild(tiles);
  const roads = new AStar2DMap();
  roads.setBound(SIZE, SIZE, 1);
  const walls = [0, 1, 2, 3, 4, 5, 6].map((x) => [x, 5] as const);
  for (const [x, y] of walls) roads.setPosition(x, y, 0);
  const marked = new Sprite();
  marked.touchEnabled = false;
  map.addChild(marked);
  const mark = (x: number, y: number, fillColor: string) => {
    const one = new MapTileGrid();
    Object.assign(one, { fillColor, lineColor: '#6e5140' });
    const corner = tileToPixel.convert(x, y);
    one.drawTile(corner.x, corner.y, 64, 32);
    marked.addChild(one);
  };
  const state = words('', HALF, 800, layer);
  const draw = (selected: Point[]) => {
    marked.removeChildren();
    for (const [x, y] of walls) mark(x, y, '#8a6a4a');
    for (const { x, y } of selected) mark(x, y, '#e58aa0');
    const end = selected.at(-1);
    const way = end && new AStar(roads).getPath(AStarNode.create(0, 0), AStarNode.create(end.x, end.y));
    for (const { startX, startY } of way ?? []) mark(startX, startY, '#f7d774');
  };
  draw([new Point(1, 8)]);
  Edispatch.me.on(MapEvent.SELECT_TILES, (...selected) => draw(selected));
  Edispatch.me.on(MapEvent.TIP_TILE_SHOW, ({ x, y }) => (state.text = `${x}, ${y}`));
  Edispatch.me.on(MapEvent.TIP_TILE_HIDE, () => (state.text = ''));
}

/** The grid that lies over the garden's map, with some tiles that can be walked on. */
function mapGrid(layer: Sprite): void {
  const map = new Sprite().pos(HALF, 100);
  map.addChild(new Sprite());
  layer.addChild(map);
  showGrid(
    map,
    Array.from({ length: 12 }, (_, i) => [10 + i, 14]),
  );
}

function messages(): void {
  const files = Object.entries(consoleLibrary(paper()));
  for (const [url, content] of files) keep(url, url.includes('_desc') ? 'binary' : 'atlas', content);
  PlatformConfig.isOpenGM = true;
  CheckServerCmdPanel.open();
}

export const samples = { avatars, steer, motions, camera, grid, mapGrid, messages };
