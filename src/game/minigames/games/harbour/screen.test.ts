import { expect, it } from 'vitest';
import { inGarden } from '../../../../../test/inGarden';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import { GameId } from '../../park/games';
import { PARK_COIN } from '../../park/rules';

const { HappyGameLevelModule, HappyGameShipModule, HappyGameResultModule, AlertModule } = ModuleId;
const READY = 4500;
const { play, view, open, tap, told, change } = inGarden({ level: 12 });

const childrenOf = (list: any): any[] => Array.from({ length: list.numChildren }, (_, i) => list.getChildAt(i));
const plotsOf = (ui: any): any[] =>
  Array.from({ length: 8 }, (_, i) => ui[`farm${i}`])
    .filter(({ visible }) => visible)
    .flatMap((farm) => [farm.item0, farm.item1, farm.item2, farm.item3]);

async function start(): Promise<any> {
  change(({ bag }) => bag.add(PARK_COIN, 1));
  await play.pass(1500);
  const levels = await open(HappyGameLevelModule, Mgr.cfg.row('HappyParadiseV2', GameId.SHIP));
  await tap(levels.btn_start, READY);
  return view(HappyGameShipModule);
}

it('is won by whoever gives the boats what they want', async () => {
  const ui = await start();
  const before = ui.buildLoader.url;
  const locked = plotsOf(ui).find(({ status }) => status.selectedIndex === 1);
  await tap(locked.rect, 1500);
  expect([locked.status.selectedIndex, told.length]).toEqual([1, 1]);
  while (!Mgr.module.isOpen(HappyGameResultModule)) {
    const wishes = childrenOf(ui.itemView)
      .filter(({ list }) => list.visible)
      .flatMap(({ list }) => childrenOf(list))
      .filter(({ show }) => show.selectedIndex === 0);
    const ripe = plotsOf(ui).find(
      ({ status, showIcon: { iconLoader } }) =>
        status.selectedIndex === 2 &&
        iconLoader.visible &&
        wishes.some((wish) => wish.iconLoader.url === iconLoader.url),
    );
    if (ripe) await tap(ripe.showIcon, 600);
    else await play.pass(200);
  }
  expect([view(HappyGameResultModule).status.selectedIndex, ui.buildLoader.url === before]).toEqual([1, false]);
  await tap(view(HappyGameResultModule).btn_exit);
});

it('goes on after its time for a video, and is lost after that', async () => {
  const ui = await start();
  const { videoTime } = Mgr.cfg.row('HappyParadiseV2', GameId.SHIP)!;
  await play.until('the offer', () => Mgr.module.isOpen(AlertModule), 100_000);
  await play.pass(700);
  await tap(view(AlertModule).btn_sure, 4000);
  // Those that waited too long have left, and others have come.
  expect(childrenOf(ui.itemView).length).toBeGreaterThan(0);
  await play.pass(videoTime * 1000);
  expect(view(HappyGameResultModule).status.selectedIndex).toBe(0);
});
