import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { TextField } from '../../../src/engine/display/text';
import { clearScreen, run, startScreen } from '../testScreen';
import { AlertViewMgr } from './alertViewMgr';
import { FloatTipsManager } from './floatTipsManager';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  startScreen();
});
afterEach(() => {
  FloatTipsManager.MAX_TIPS_LENGTH = 1;
  clearScreen();
  vi.restoreAllMocks();
});

it('lets a tip rise, stay and fade; a new one takes the place of the oldest', () => {
  const tips = FloatTipsManager.instance;
  const shown = () => tips.showingTips.map((tip) => (tip.children[0] as TextField).text);
  tips.addCustomTips('no look yet');
  tips.addFloatTips('a');
  tips.addFloatTips('b');
  expect(shown()).toEqual(['b']);
  run(300);
  const [tip] = tips.showingTips;
  expect([tip.x, tip.y, tip.alpha]).toEqual([375, 444, 1]);
  run(1600);
  expect([shown(), tip.parent]).toEqual([[], null]);

  tips.setTipsCount(2);
  tips.setCustomTipsCfg(0xffffff, 0, 24, 2, '#000000');
  tips.itemNotEnough('');
  for (const text of ['c', 'd']) tips.addCustomTips(text);
  run(5000);
  expect(shown()).toEqual(['c', 'd']);
});

it('keeps the alerts that wait', () => {
  const alerts = AlertViewMgr.me;
  const gift = { type: 'gift' };
  expect(alerts.getTipIsPush('gift')).toBe(false);
  alerts.alertTip(gift);
  alerts.removeTip({ type: 'gift' });
  expect(alerts.getTipIsPush('gift')).toBe(true);
  alerts.removeTip(gift);
  expect(alerts.getTipIsPush('gift')).toBe(false);
});
