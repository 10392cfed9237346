import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { stage } from '../../../engine/display/stage';
import { EternalItem } from './plan';

const {
  EternalFlowerModule,
  EternalFlowerDrawModule,
  EternalFlowerGiftModule,
  CardAlertModule,
  FlowerAlertModule,
  ItemSourceModule,
} = ModuleId;
const { brush, bloom } = EternalItem;
const { ETERNAL_FLOWER } = ActAndFunType;
/** The flower has opened, and what it brings is there. */
const OPENED = 3500;

const { play, count, player, change, open, tap, view, loseAnswer } = inGarden({ level: 12, scenario: 'next' });

/** Where a point of the paper lies on the stage: shares of its size. */
function onPaper(x: number, y: number): [number, number] {
  const { drawRect } = view(EternalFlowerDrawModule);
  const { x: stageX, y: stageY } = drawRect.localToGlobal(drawRect.width * x, drawRect.height * y);
  return [stageX, stageY];
}
const touch = (kind: 'down' | 'move' | 'up', x: number, y: number) => stage.touch(kind, ...onPaper(x, y));
const isPaperThere = () => view(EternalFlowerDrawModule) !== undefined;
async function take(): Promise<void> {
  await tap(view(CardAlertModule).btn_ok);
  // A new flower shows itself.
  if (view(FlowerAlertModule)) await tap(view(FlowerAlertModule).btn_go);
}

it('paints with a stroke that begins on the paper, wherever it ends', async () => {
  change(({ bag }) => bag.add(brush, 20));
  await play.pass(1500);
  const hall = await open(EternalFlowerModule);
  await tap(hall.btn_1);
  touch('down', -0.05, 0.5);
  touch('up', 0.5, 0.5);
  await play.pass(OPENED);
  expect([isPaperThere(), count(brush)]).toEqual([true, 20]);

  touch('down', 0.2, 0.5);
  touch('move', 0.6, 0.4);
  touch('move', 1.2, 0.4);
  expect(count(brush)).toBe(20);
  touch('up', 1.2, 0.4);
  await play.pass(600);
  // The flower still opens.
  expect([count(brush), hall.rect.visible, hall.res_2.countLab.text]).toEqual([19, true, '20']);
  await play.pass(OPENED);
  expect([isPaperThere(), count(brush), hall.luckLab.text]).toEqual([false, 19, '1']);
  await take();

  await tap(hall.btn_2);
  await tap(view(EternalFlowerDrawModule).btn_skip, OPENED);
  await take();
  expect([count(brush), player().bag.count(brush), hall.res_2.countLab.text]).toEqual([9, 9, '9']);
  expect(count(bloom)).toBe(player().bag.count(bloom));
  await tap(hall.btn_2);
  expect([isPaperThere(), view(ItemSourceModule) !== undefined]).toEqual([false, true]);
});

it('paints once when the answer is lost, and another can be painted after it', async () => {
  change(({ bag }) => bag.add(brush, 11));
  await play.pass(1500);
  const hall = await open(EternalFlowerModule);
  const before = player().bag.count(brush);
  await tap(hall.btn_1);
  // A dot is a stroke too, also where the brush still shows how it goes.
  await play.pass(1500);
  await loseAnswer('C_LOTTERY', () => {
    touch('down', 0.5, 0.5);
    touch('up', 0.5, 0.5);
    return play.pass(700);
  });
  await play.pass(OPENED);
  if (view(CardAlertModule)) await take();
  expect([count(brush), player().bag.count(brush)]).toEqual([before - 1, before - 1]);
  await tap(hall.btn_1);
  expect(isPaperThere()).toBe(true);

  // Who wonders where his flower stays gets no other paper: there would be no way back from it.
  play.lag = 1500;
  await tap(view(EternalFlowerDrawModule).btn_skip, 900);
  await tap(hall.btn_1, play.lag + OPENED);
  play.lag = 0;
  expect(isPaperThere()).toBe(false);
  await take();
});

it('puts out the dot of the gift packs, and begins anew with the next one', async () => {
  const hall = await open(EternalFlowerModule);
  expect(hall.btn_gift.redPoint.visible).toBe(true);
  await tap(hall.btn_gift);
  expect([hall.btn_gift.redPoint.visible, view(EternalFlowerGiftModule) !== undefined]).toEqual([false, true]);
  await tap(view(EternalFlowerGiftModule).btn_close);
  const { activityId } = Mgr.way.firstActivity(ETERNAL_FLOWER)!;
  await play.pass(130_000, 1000);
  expect(view(EternalFlowerModule)).toBeUndefined();
  expect(Mgr.way.firstActivity(ETERNAL_FLOWER)!.activityId).not.toBe(activityId);
  expect([count(brush), player().bag.count(brush)]).toEqual([0, 0]);
});
