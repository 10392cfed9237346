import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EngineCustomSpriteSheet } from '../../../src/core/framework/assets/engineCustomSpriteSheet';
import { Picture } from '../../../src/engine/display/picture';
import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { TextField } from '../../../src/engine/display/text';
import { createTexture } from '../../../src/engine/display/texture';
import { Touch } from '../../../src/engine/display/touch';
import { netLink } from '../../framework/services/netLink';
import { PanelManager } from '../panels/panelManager';
import { SYSTEM_UI_NAME } from '../system/defaultSystemPanels';
import { SystemPanels } from '../system/systemPanels';
import { arrive, clearScreen, run, startScreen } from '../testScreen';
import { AppButton } from './appButton';
import type { AppMovieClip } from './appMovieClip';
import { UILibManager } from './uiLibManager';

const frame = (x: number) => ({ x, y: 0, w: 40, h: 20 });
const sheet = () =>
  new EngineCustomSpriteSheet(
    { file: 'sheet.png', frames: { up: frame(0), down: frame(40), box_scale9: frame(80) } },
    createTexture({ width: 120, height: 20 }),
  );

const clip = (symbol: string, count: number) => ({
  symbol,
  name: symbol,
  type: 'movieclip',
  frameRate: 10,
  frames: Array.from({ length: count }, (_, i) => ({ texture: i % 2 ? 'down' : 'up' })),
});
const text = (name: string) => ({ type: 'text', name, width: 300, height: 40, text: '', fontSize: 24 });
const prompt = (symbol: string) => ({
  symbol,
  type: 'sprite',
  children: [
    { type: 'image', name: 'back', texture: 'box_scale9', width: 300, height: 200 },
    text('txt_pmt'),
    { type: 'symbol', path: 'button', name: 'btn_confirm', x: 100, y: 100 },
  ],
});

const description = {
  items: [
    clip('button', 2),
    clip('icon', 5),
    { ...text('title_bold'), symbol: 'title' },
    { symbol: 'photo', type: 'image', texture: '@resource@item@1.png', width: 10, height: 10 },
    { symbol: 'turned', type: 'symbol', path: 'icon', name: 'me', a: 0, b: 2, c: -2, d: 0, x: 5.4, y: 6 },
    { symbol: 'odd', type: 'sound' },
    ...['successpanel', 'confirmpanel'].map(prompt),
    { symbol: 'loadingpanel', type: 'sprite', children: [clip('sp_rotate', 2)] },
  ],
};

const files = (name: string) => ({
  [`${name}_desc.json`]: new TextEncoder().encode(`\uFEFF${JSON.stringify(description)}`),
  [`${name}.json`]: sheet(),
});

const log: string[] = [];
const say = (word: string) => (name?: string) => void log.push(`${word} ${name ?? ''}`.trim());

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  log.length = 0;
  startScreen({ ...files('lib'), ...files(SYSTEM_UI_NAME), 'half.json': sheet() });
});
afterEach(() => {
  SystemPanels.clear();
  clearScreen();
  vi.restoreAllMocks();
});

it('loads a library once for all who ask, and lets it go some time after the last has left', async () => {
  const libraries = UILibManager.instance;
  const first = say('first');
  libraries.loadUILib('lib', first);
  libraries.loadUILib('lib', first);
  libraries.loadUILib('lib', say('second'));
  libraries.loadUILib('half', say('half'), null, say('failed'));
  await arrive();
  expect(log.splice(0).sort()).toEqual(['failed half', 'first lib', 'second lib']);
  libraries.loadUILib('lib', say('again'));
  expect(log).toEqual([]);
  run(64);
  expect(log).toEqual(['again lib']);
  libraries.getUiLib('lib');
  const library = libraries.getUiLib('lib')!;
  library.dispose();
  run(9000);
  expect(libraries.isUILibLoaded('lib')).toBe(true);
  library.dispose();
  run(4000);
  expect(libraries.isUILibLoaded('lib')).toBe(true);
  run(4000);
  expect(libraries.isUILibLoaded('lib')).toBe(false);
});

it('builds the items by their descriptions', async () => {
  UILibManager.instance.loadUILib('lib', () => {});
  await arrive();
  const library = UILibManager.instance.getUiLib('lib')!;
  const item = <Node extends Sprite>(name: string) => library.getItem(name) as Node;
  expect([item('icon') instanceof AppButton, item('missing'), item('odd')]).toEqual([false, null, null]);
  expect(item<TextField>('title').bold).toBe(true);
  expect(item<any>('photo').source).toBe('resource/item/1.png');
  const turned = item('turned');
  expect([turned.name, turned.x, turned.scaleX, turned.rotation]).toEqual(['me', 5, 2, 90]);
  const [back, words, button] = item('confirmpanel').children;
  expect([back instanceof Picture && back.scale9Grid, back.width]).toEqual(['19,9,2,2', 300]);
  expect([words instanceof TextField, button instanceof AppButton]).toEqual([true, true]);
});

it('plays clips by the time that has passed, and buttons by the finger', async () => {
  UILibManager.instance.loadUILib('lib', () => {});
  await arrive();
  const library = UILibManager.instance.getUiLib('lib')!;
  const movie = library.getItem('icon') as AppMovieClip;
  stage.addChild(movie);
  movie.play(4);
  movie.onEnterFrame(250);
  expect(movie.currentFrame).toBe(1);
  movie.onEnterFrame(50);
  expect(movie.currentFrame).toBe(2);
  movie.playWithCallBack(3, false, say('done'));
  movie.onEnterFrame(200);
  expect([movie.currentFrame, log]).toEqual([5, ['done']]);
  movie.currentFrame = 7;
  expect(movie.currentFrame).toBe(5);

  const button = (library.getItem('confirmpanel') as Sprite).getChildByName('btn_confirm') as AppButton;
  button.event(Touch.DOWN);
  expect(button.currentFrame).toBe(2);
  button.event(Touch.OUT);
  expect(button.currentFrame).toBe(1);
  button.selected = true;
  button.event(Touch.OUT);
  expect(button.currentFrame).toBe(2);
  button.enabled = false;
  button.selected = false;
  button.event(Touch.DOWN);
  expect([button.currentFrame, button.grayed]).toEqual([1, true]);
});

it('prompts the player, and shows one sign while anybody waits', async () => {
  expect(SystemPanels.showSuccessPanel('too early')).toBeNull();
  UILibManager.instance.loadUILib(SYSTEM_UI_NAME, () => {});
  await arrive();
  const panels = PanelManager.instance;
  const asked = SystemPanels.showConfirmPanel('Sure?', say('yes'), say('no'))!;
  asked.setCloseFilter(() => false);
  stage.tap(120, 110);
  expect([log.splice(0), panels.getTopPanel()]).toEqual([['yes'], asked]);
  asked.setCloseFilter(null);
  run(32);
  stage.tap(700, 1300);
  expect([log.splice(0), asked.hasDisposed()]).toEqual([['no'], true]);

  vi.spyOn(netLink(), 'close').mockImplementation(say('closed'));
  SystemPanels.showLoading('a', 5);
  SystemPanels.showLoading('b', 0);
  SystemPanels.closeLoading('b');
  SystemPanels.closeLoading('b');
  expect([SystemPanels.isLoading(), panels.hasShowingPanel()]).toEqual([true, true]);
  run(5100);
  expect(log).toEqual(['closed']);
  SystemPanels.closeLoading('a');
  expect([SystemPanels.isLoading(), panels.hasShowingPanel()]).toEqual([false, false]);
});
