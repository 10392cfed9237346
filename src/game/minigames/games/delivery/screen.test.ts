/*
 * Plays a whole round through the real screen, from the level list to the result. It first checks
 * that the clock and task texts don't change while the question about leaving is open. Then it
 * sends the flowers cars ask for, opening and cancelling that question on each turn, until the
 * round is won.
 */
import { expect, it } from 'vitest';
import { inGarden } from '../../../../../test/inGarden';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import { GameId } from '../../park/games';
import { PARK_COIN } from '../../park/rules';

const { HappyGameLevelModule, HappyGameSendModule, HappyGameResultModule, AlertModule } = ModuleId;
const READY = 4500;
const { play, view, open, tap, change } = inGarden({ level: 12 });

it('stands still while a player thinks of leaving, and is won by whoever sends what cars want', async () => {
  change(({ bag }) => bag.add(PARK_COIN, 1));
  await play.pass(1500);
  const levels = await open(HappyGameLevelModule, Mgr.cfg.row('HappyParadiseV2', GameId.SEND));
  await tap(levels.btn_start, READY);
  const ui = view(HappyGameSendModule);
  await tap(ui.btn_exit, 4000);
  const seen = [ui.timeLab.text, ui.taskLab.text];
  await play.pass(5000);
  expect([ui.timeLab.text, ui.taskLab.text]).toEqual(seen);
  await tap(view(AlertModule).btn_canel, 500);

  // The picture of the next bed reaches over its middle.
  for (let i = 0; i < 5; i++) await tap(ui.list1.item2, 100);
  await play.pass(600);
  // The taps filled field 1's stock and left field 2 empty, so they reached the right bed.
  expect([ui.flower11.visible, ui.flower21.visible]).toEqual([true, false]);
  const beds: any[] = [0, 1, 2, 3, 4].map((i) => ui[`list${i}`]).filter(({ visible }) => visible);
  while (!Mgr.module.isOpen(HappyGameResultModule)) {
    const { show, iconLoader } = ui.car0;
    // Bed and car use the same picture for a flower, so equal urls mean a match.
    const bed = show.selectedIndex === 1 && beds.find(({ item0 }) => item0.flowerLoader.url === iconLoader.url);
    if (bed) await tap(bed.item0, 700);
    // What is under way arrives while the player thinks of leaving.
    await tap(ui.btn_exit, 3000);
    // The last flower can win the round while the question is open, and then there is nothing to
    // cancel.
    if (!Mgr.module.isOpen(HappyGameResultModule)) await tap(view(AlertModule).btn_canel, 300);
  }
  expect([view(HappyGameResultModule).status.selectedIndex, Mgr.module.isOpen(AlertModule)]).toEqual([1, false]);
});
