import { expect, it, vi } from 'vitest';
import { mailsOf } from '../../../../server/game/letters';
import { differences } from '../../../../test/agreement';
import { inGarden } from '../../../../test/inGarden';
import { PlatMgr } from '../../../core/platform/platMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { device } from '../../../engine/display/device';
import { resizeStage, stage } from '../../../engine/display/stage';
import { GameId } from './games';
import { PARK_COIN, PARK_TICKET } from './rules';

const { HappyGameModule, HappyGameRankModule, HappyGameFindModule, HappyGameResultModule, AlertModule } = ModuleId;
const READY = 4500;
const { play, view, open, tap, count, loseAnswer, told, player, change, enter } = inGarden({ level: 12 });

/** Starts a game of the hub's list. */
async function start(index: number, screen: number): Promise<any> {
  const { list } = await open(HappyGameModule, '0');
  list.scrollToView(index);
  await play.pass(300);
  await tap(list.getChildAt(list.itemIndexToChildIndex(index)).btn_start, READY + 700);
  return view(screen);
}
const find = () => start(0, HappyGameFindModule);
const cells = (ui: any): any[] => Array.from({ length: ui.list.numItems }, (_, i) => ui.list.getChildAt(i));
const wanted = (ui: any): Map<string, number> =>
  new Map(
    Array.from({ length: 3 }, (_, i) => ui.targetList.getChildAt(i)).map((target: any) => [
      target.iconLoader.url,
      Number(target.countLab.text.split('/')[1]),
    ]),
  );
/** Taps all that is to be found. */
async function solve(ui: any): Promise<void> {
  for (const [url, need] of wanted(ui)) {
    for (const cell of cells(ui)
      .filter(({ iconLoader }) => iconLoader.url === url)
      .slice(0, need)) {
      await tap(cell, 50);
    }
  }
}

it('pays for a round at its end, and counts it once, also when the line breaks then', async () => {
  const ui = await find();
  const before = [count(PARK_COIN), count(PARK_TICKET)];
  await loseAnswer('C_HAPPY_PARADISE_GAME_END_V2', () => solve(ui));
  expect(Mgr.module.isOpen(HappyGameResultModule)).toBe(true);
  expect(told).not.toContain('已经领取过了');
  await tap(view(HappyGameResultModule).btn_again);
  expect([HappyGameFindModule, HappyGameResultModule].some((id) => Mgr.module.isOpen(id))).toBe(false);
  const { HappyGame } = Mgr.data.Main;
  expect([count(PARK_COIN), count(PARK_TICKET)]).toEqual([before[0] - 1, before[1] + 20]);
  expect([HappyGame.getMaxTimes(GameId.FIND), HappyGame.getSuccessTimes(GameId.FIND)]).toEqual([1, 1]);
  expect(differences(play)).toEqual([]);
});

it('keeps the result while there is no line', async () => {
  const ui = await find();
  const tickets = count(PARK_TICKET);
  play.isOnline = false;
  play.cut();
  await play.pass(500);
  await tap(ui.btn_exit);
  await tap(view(AlertModule).btn_canel);
  await solve(ui);
  expect(Mgr.module.isOpen(HappyGameResultModule)).toBe(false);
  play.isOnline = true;
  await play.until('the result', () => Mgr.module.isOpen(HappyGameResultModule));
  await play.pass(1500);
  expect(count(PARK_TICKET)).toBe(tickets + 20);
});

it('leads out of a round that the server doesn’t know any more', async () => {
  const ui = await find();
  Mgr.data.Main.HappyGame.gameKey = 'of another device';
  await solve(ui);
  await play.pass(1000);
  expect([told.at(-1), Mgr.module.isOpen(HappyGameFindModule)]).toEqual(['这一局已经结束了', false]);
});

it('lets a player leave, and marks what was wrong for a while', async () => {
  const ui = await find();
  const url = [...wanted(ui).keys()];
  const other = cells(ui).find(({ iconLoader }) => !url.includes(iconLoader.url));
  await tap(other, 100);
  expect([other.show.selectedIndex, told.at(-1)]).toEqual([2, '不是这一朵，再找找看']);
  await play.pass(1600);
  expect(other.show.selectedIndex).toBe(0);
  await tap(ui.btn_exit);
  await tap(view(AlertModule).btn_sure, 1500);
  expect(view(HappyGameResultModule).rewardLab.text).toBe('欢乐券+5');
});

it('goes on for a video when the time is up, once', async () => {
  const ui = await find();
  const { limitTime, videoTime } = Mgr.cfg.row('HappyParadiseV2', GameId.FIND)!;
  await play.pass(limitTime * 1000 + 1500);
  expect([ui.list.touchable, Mgr.module.isOpen(AlertModule)]).toEqual([false, true]);
  await tap(view(AlertModule).btn_sure, 1500);
  expect([ui.list.touchable, Mgr.module.isOpen(AlertModule)]).toEqual([true, false]);
  await play.pass(videoTime * 1000 + 1500);
  expect([view(HappyGameResultModule).status.selectedIndex, Mgr.module.isOpen(AlertModule)]).toEqual([0, false]);
});

it('carries the time of the cards on from level to level', async () => {
  const ui = await start(2, ModuleId.HappyGameCardModule);
  const shown = (): any[] =>
    Array.from({ length: ui.itemPanel.numChildren }, (_, i) => ui.itemPanel.getChildAt(i)).filter(
      (card) => card.visible,
    );
  const seconds = () => Number(ui.timeLab.text.split(':').reduce((sum: number, part: string) => sum * 60 + +part, 0));
  while (!Mgr.module.isOpen(HappyGameResultModule)) {
    const cards = shown();
    const before = seconds();
    for (const card of cards) {
      const other = cards.find((one) => one !== card && one.visible && one.iconLoader.url === card.iconLoader.url);
      if (!card.visible || !other) continue;
      await tap(card, 250);
      await tap(other, 800);
    }
    expect(shown().filter((card) => cards.includes(card) && card.status.selectedIndex === 1)).toEqual([]);
    await play.pass(3500);
    expect(seconds()).toBeGreaterThan(before - 60);
  }
  expect(view(HappyGameResultModule).status.selectedIndex).toBe(1);
});

it('takes a flower only into a vase that asks for it', async () => {
  const ui = await start(4, ModuleId.HappyGameFlowerModule);
  const middle = (part: any) => part.localToGlobal(part.width / 2, part.height / 2);
  const bunches = Array.from({ length: 28 }, (_, i) => ui[`flower${i + 1}`]);
  const idOf = (url: string) => /\d+/.exec(url)![0];
  while (!Mgr.module.isOpen(HappyGameResultModule)) {
    const vase = Array.from({ length: 8 }, (_, i) => ui.itemView.getChildAt(i)).find(
      ({ status, y }) => status.selectedIndex === 0 && y > 120 && y < 900,
    );
    const bunch = vase && bunches.find((one) => one.visible && idOf(one.loader1.url) === idOf(vase.loader.url));
    if (bunch) {
      const [from, to] = [middle(bunch), middle(vase)];
      stage.touch('down', from.x, from.y);
      stage.touch('move', to.x, to.y);
      stage.touch('up', to.x, to.y);
    }
    await play.pass(300);
  }
  expect([ui.countLab.text, view(HappyGameResultModule).status.selectedIndex]).toEqual(['8/8', 1]);
});

/** With two kinds and two free cups, each kind gets a free one. Answers the cups, also when there is a bouquet to stop at. */
async function sortCups(stopsAtBouquet = false): Promise<any[]> {
  const { itemView } = view(ModuleId.HappyGameComposeLevelModule);
  const cups: any[] = Array.from({ length: itemView.numChildren }, (_, i) => itemView.getChildAt(i));
  const flowers = (cup: any): string[] =>
    [1, 2, 3, 4, 5, 6, 7].flatMap((i) => (cup[`flower${i}`].visible ? cup[`flower${i}`].url : []));
  const [first, second, ...free] = cups;
  const kinds = [...new Set([...flowers(first), ...flowers(second)])];
  for (const from of [first, second]) {
    while (flowers(from).length > 0) {
      await tap(from, 100);
      await tap(free[kinds.indexOf(flowers(from).at(-1)!)], 0);
      for (let ms = 0; ms < 1500; ms += 100) {
        await play.pass(100);
        if (stopsAtBouquet && free.some(({ flower }) => flower.visible)) return cups;
      }
    }
  }
  return cups;
}

it('lets whoever pours out a bouquet at once see the flowers again', async () => {
  await open(ModuleId.HappyGameComposeLevelModule, 1);
  await play.pass(READY);
  const cups = await sortCups(true);
  const [empty] = cups;
  const bouquet = cups.find(({ flower }) => flower.visible);
  await tap(bouquet, 0);
  await tap(empty, 3000);
  expect([bouquet, empty].map(({ flower }) => flower.visible)).toEqual([false, true]);
});

it('opens the next level for whoever has won, and tells it again at the next login', async () => {
  const game = Mgr.cfg.row('HappyParadiseV2', GameId.COMPOSE_LEVEL)!;
  const levels = await open(ModuleId.HappyGameLevelModule, game);
  const status = () => [0, 1, 2].map((i) => levels.list.getChildAt(i).status.selectedIndex);
  expect(status()).toEqual([1, 0, 0]);
  await tap(levels.btn_start, READY);
  await sortCups();
  await play.pass(2500);
  expect(view(HappyGameResultModule).list.numItems).toBe(1);
  await tap(view(HappyGameResultModule).btn_exit);
  expect([status(), Mgr.module.isOpen(ModuleId.HappyGameComposeLevelModule)]).toEqual([[2, 1, 0], false]);
  expect(differences(play)).toEqual([]);
  await enter();
  expect(Mgr.data.Main.HappyGame.isFinish(GameId.COMPOSE_LEVEL, 1)).toBe(true);
});

it('lets a video harvest what a player can’t find, while the clock stands still', async () => {
  const game = Mgr.cfg.row('HappyParadiseV2', GameId.FARM)!;
  await tap((await open(ModuleId.HappyGameLevelModule, game)).btn_start, READY + 700);
  const ui = view(ModuleId.HappyGameFarmModule);
  const pieces = (): any[] => Array.from({ length: ui.itemView.numChildren }, (_, i) => ui.itemView.getChildAt(i));
  const flowers = () => pieces().filter(({ iconLoader }) => iconLoader?.visible).length;
  expect(flowers()).toBe(9);
  await tap(ui.btn_compose);
  const left = ui.timeLab.text;
  await play.pass(5000);
  expect(ui.timeLab.text).toBe(left);
  await tap(view(AlertModule).btn_sure, 2500);
  expect([flowers(), ui.timeLab.text < left]).toEqual([6, true]);
  await tap(ui.btn_exit);
  await tap(view(AlertModule).btn_sure, 1500);
  expect(view(HappyGameResultModule).status.selectedIndex).toBe(0);
});

it('stands still until a video has come and gone, however often it is asked for', async () => {
  const ui = await open(ModuleId.HappyGameComposeLevelModule, 1);
  await play.pass(READY);
  const film = vi.spyOn(PlatMgr.me, 'playAd').mockReturnValue();
  await tap(ui.btn_video, 200);
  const left = ui.timeLab.text;
  await tap(ui.btn_video, 5000);
  expect(ui.timeLab.text).toBe(left);
  // Nor does it go on for a player who is asked whether he leaves.
  await tap(ui.btn_exit);
  await tap(view(AlertModule).btn_canel, 5000);
  expect(ui.timeLab.text).toBe(left);
  film.mockRestore();
  controllers.main.getAdPlayFaild();
});

it('loses no flower when a tool comes while others bloom', async () => {
  const ui = await open(ModuleId.HappyGameThreeModule, 1);
  await play.pass(READY);
  const children = (part: any): any[] => Array.from({ length: part.numChildren }, (_, i) => part.getChildAt(i));
  const baskets = children(ui.itemView).filter(({ itemView1 }) => itemView1);
  const flowers = (basket: any) => children(basket.itemView1).filter(({ visible }) => visible);
  const drag = async (flower: any, basket: any) => {
    const [from, to] = [flower, basket].map((part) => part.localToGlobal(part.width / 2, part.height / 2));
    stage.touch('down', from.x, from.y);
    stage.touch('up', to.x, to.y);
    await play.pass(100);
  };
  const film = vi.spyOn(PlatMgr.me, 'playAd').mockReturnValue();
  await tap(ui.btn2);
  await tap(view(AlertModule).btn_sure);
  const left = ui.timeLab.text;
  // Nobody waits for a film that takes its time, and the clock waits, also for who asks again and thinks better of it.
  await tap(ui.btn2);
  await tap(view(AlertModule).btn_canel);
  const [first, ...others] = baskets;
  const [{ iconLoader }] = flowers(first);
  const { url } = iconLoader;
  const isLike = (flower: any) => flower.iconLoader.url === url;
  for (const flower of flowers(first).filter((one) => !isLike(one))) {
    await drag(
      flower,
      others.find((basket) => flowers(basket).length < 3),
    );
  }
  for (const basket of others) {
    for (let like = flowers(basket).find(isLike); like; like = flowers(basket).find(isLike)) await drag(like, first);
  }
  expect(ui.timeLab.text).toBe(left);
  film.mockRestore();
  controllers.main.getAdRewardRequest();
  await play.pass(6000);
  expect(baskets.flatMap(flowers)).toHaveLength(3);
});

it('lets the next flowers come down after two harvests, and others can be moved meanwhile', async () => {
  const ui = await open(ModuleId.HappyGameFarmModule, 2);
  await play.pass(READY);
  const slots: any[] = Array.from({ length: ui.itemView.numChildren }, (_, i) => ui.itemView.getChildAt(i)).filter(
    ({ iconLoader }) => iconLoader,
  );
  const shown = () => slots.filter(({ iconLoader }) => iconLoader.visible);
  const all = shown().length;
  const harvest = async () => {
    await tap(ui.btn_compose, 700);
    await tap(view(AlertModule).btn_sure, 0);
  };
  await harvest();
  await play.pass(2500);
  await harvest();
  await play.until('the harvest', () => shown().length < all - 3);
  const canTake = (slot: any) => {
    const { x, y } = slot.localToGlobal(slot.width / 2, slot.height / 2);
    stage.touch('down', x, y);
    const isHeld = !slot.iconLoader.visible;
    stage.touch('up', x, y);
    return isHeld;
  };
  await play.until('a move', () => shown().some(canTake));
  expect(shown()).toHaveLength(all - 6);
  await play.pass(3000);
  expect(shown()).toHaveLength(all);
});

it('keeps to the window when the device is turned', async () => {
  const { width, height } = device;
  resizeStage(height, width);
  const { topLoader } = await open(ModuleId.HappyGameCardModule, 1);
  const { itemView } = await open(ModuleId.HappyGameFarmModule, 2);
  resizeStage(width, height);
  // It may still be coming in.
  expect(topLoader.localToGlobal(0, 0).x).toBeCloseTo(0, 0);
  const plots: any[] = Array.from({ length: itemView.numChildren }, (_, i) => itemView.getChildAt(i));
  expect(Math.min(...plots.map((plot) => plot.localToGlobal(0, 0).x))).toBeGreaterThan(0);
});

it('rewards the best of the day by mail, and begins anew', async () => {
  const { HappyGame } = Mgr.data.Main;
  await open(HappyGameModule, '0');
  expect(HappyGame.getValue(GameId.FIND)).toBeGreaterThan(0);
  const games = [GameId.CARD, GameId.FIND].map((id) => Mgr.cfg.row('HappyParadiseV2', id)!);
  const ranks = await open(HappyGameRankModule, games);
  await tap(ranks.tabList.getChildAt(1));
  await play.midnight();
  expect(ranks.countLab.text).toBe('得分：0');
  for (const id of [HappyGameRankModule, HappyGameModule]) Mgr.module.closeModule(id);
  const letters = () => mailsOf(player()).filter(({ letter }) => letter.title === 'mail_park');
  // One for each game that was played.
  expect(letters().map(({ letter }) => letter.items?.length)).toEqual([2, 2, 2]);
  await open(HappyGameModule, '0');
  expect([HappyGame.getValue(GameId.FIND), HappyGame.getRank(GameId.FIND)]).toEqual([0, -1]);
  await play.pass(60_000, 1000);
  expect(letters()).toHaveLength(3);
});

it('sells for tickets, so many a week', async () => {
  change(({ bag }) => bag.add(PARK_TICKET, 1000));
  await play.pass(1500);
  const ui = await open(ModuleId.HappyGameShopModule);
  const first = ui.list.getChildAt(0);
  for (let i = 0; i < 4; i++) await tap(first.btn_buy, 1500);
  expect([first.sold.selectedIndex, Number(ui.countLab.text)]).toEqual([1, count(PARK_TICKET)]);
  // Levels are won again and again, so what has a limit here can't be won there.
  const won = Mgr.cfg.rows('HappyParadiseLevel').flatMap(({ successItems }) => successItems);
  expect(won.filter(({ entityID }) => entityID !== PARK_TICKET)).toEqual([]);
  expect(differences(play)).toEqual([]);
});
