import { expect, it } from 'vitest';
import { challenge } from '../../../../server/game/areas/orders/challenge';
import { dayStart } from '../../../../server/game/days';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Rpc } from '../../../core/net/rpc';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { AppFacade } from '../../../core/ui/mvc/appFacade';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { stage } from '../../../engine/display/stage';
import { Shoot, shootPlan } from './plan';
import { Height, LONG_PRESS, type Shooting } from './shooting';

const { open, tap, count, player, change, play, breakLine, loseAnswer, view, told } = inGarden({
  level: 12,
  scenario: 'one:SHOOT',
});
const { AlertModule, CAlertModule, HalloweenShootModule, HalloweenShootResultModule } = ModuleId;
const FRAME = 16;
const data = () => Mgr.data.Activity.Shoot;
const tickets = () => [count(Shoot.ticket), player().bag.count(Shoot.ticket)];
const question = () => view(AlertModule) ?? view(CAlertModule);
const result = () => view(HalloweenShootResultModule);

async function begin(): Promise<any> {
  const ui = await open(HalloweenShootModule);
  await play.pass(300);
  await tap(ui.btn_start);
  return ui;
}
/** The round that the open screen plays. */
const round = (): Shooting => (AppFacade.me.retrieveMediator(String(HalloweenShootModule)) as any).round;
/** Presses one lantern and lets go over another. Long frames tell of a tap too late, and of a whole drag at once. */
async function aim(from: any, to = from): Promise<void> {
  const [a, b] = [from, to].map((one) => one.localToGlobal(one.width / 2, one.height / 2));
  const [took, heard] = from === to ? [FRAME, LONG_PRESS + 50] : [LONG_PRESS + 50, FRAME];
  const end = play.now + took;
  stage.touch('down', a.x, a.y, play.now);
  await play.pass(heard, FRAME);
  stage.touch('move', b.x, b.y, end);
  stage.touch('up', b.x, b.y, end);
}
const ghost = (lane: number, color: number, y = 500) => ({ lane, color, y, shield: 0, speed: 0, score: 40 });
async function lose(): Promise<void> {
  round().ghosts.add(ghost(1, 1, Height.lanterns));
  await play.pass(700, FRAME);
}

it('catches ghosts by taps and by lanterns that are dragged, and counts a round that was left', async () => {
  const ui = await begin();
  expect([tickets(), ui.status.selectedIndex]).toEqual([[2, 2], 1]);
  await play.pass(2000, FRAME);
  expect(ui.itemView.numChildren).toBeGreaterThan(0);
  round().clear();
  round().ghosts.add(ghost(2, 2)).add(ghost(1, 6));
  await aim(ui.gun2);
  await aim(ui.gun3, ui.gun1);
  await play.pass(800, FRAME);
  expect([round().score, ui.valueLab.text, ui.gun3.visible]).toEqual([80, '得分:80', true]);

  await tap(ui.closeBtn);
  await tap(question().btn_canel);
  await tap(ui.closeBtn);
  // More than that can't have come in this time.
  await play.pass(9000, 100);
  await tap(question().btn_sure);
  expect([result().valueLab.text, result().img_new.visible, result().rank0.visible]).toEqual(['80', true, true]);
  expect([data().maxValue, data().gameKey, ui.status.selectedIndex]).toEqual([80, '', 0]);
  await play.pass(9000, 100);
  expect(result()).toBeUndefined();
});

it('lights the lanterns again once a round, for whoever can pay', async () => {
  const ui = await begin();
  change(({ bag }) => bag.take(FixedItemId.Diamond, bag.count(FixedItemId.Diamond)));
  await play.pass(500);
  await lose();
  await tap(question().btn_sure);
  await play.pass(2000);
  expect([question(), ui.status.selectedIndex]).toEqual([undefined, 1]);
  // Whoever stays is asked again.
  await tap(ui.closeBtn);
  await tap(question().btn_canel);
  change(({ bag }) => bag.add(FixedItemId.Diamond, 25));
  await play.pass(500);
  // The answer is lost: it isn't paid for again.
  await loseAnswer('C_HALLOWEEN_GAME_COST', () => tap(question().btn_sure));
  expect([player().bag.count(FixedItemId.Diamond), data().gameSecond]).toEqual([15, true]);
  await lose();
  await play.pass(700);
  expect([question(), result().desLab4.visible, ui.status.selectedIndex]).toEqual([undefined, true, 0]);
});

it('goes on with lanterns that were paid for without a line', async () => {
  change(({ bag }) => bag.give({ [FixedItemId.Diamond]: 10, [Shoot.ticket]: 1 }));
  await begin();
  await lose();
  await breakLine(() => tap(question().btn_sure));
  expect([data().gameSecond, count(FixedItemId.Diamond)]).toEqual([true, player().bag.count(FixedItemId.Diamond)]);
  await tap(view(HalloweenShootModule).closeBtn);
  await tap(question().btn_sure);
});

it('waits for whoever is asked whether he leaves when his new lanterns come', async () => {
  change(({ bag }) => bag.give({ [FixedItemId.Diamond]: 10, [Shoot.ticket]: 1 }));
  const ui = await begin();
  await lose();
  play.lag = 1500;
  await tap(question().btn_sure, 400);
  await tap(ui.closeBtn, 2000);
  play.lag = 0;
  await lose();
  expect([data().gameSecond, result()]).toEqual([true, undefined]);
  await tap(question().btn_sure);
});

it.each([
  ['comes late', () => play.pass(3000)],
  ['is lost', () => breakLine()],
])('asks nobody twice for the price of lanterns whose answer %s', async (_what, wait) => {
  change(({ bag }) => bag.give({ [FixedItemId.Diamond]: 10, [Shoot.ticket]: 1 }));
  const ui = await begin();
  await lose();
  play.lag = 9000;
  await tap(question().btn_sure, 400);
  play.lag = 0;
  await tap(ui.closeBtn);
  await wait();
  await tap(question().btn_canel, 3000);
  expect([data().gameSecond, question()]).toEqual([true, undefined]);
  await tap(ui.closeBtn);
  await tap(question().btn_sure);
});

it('sends nobody on while the wait for the line covers the lanterns', async () => {
  change(({ bag }) => bag.add(Shoot.ticket, 1));
  await begin();
  round().ghosts.add({ ...ghost(1, 1), speed: 1 });
  await breakLine(() => {
    Rpc.me.sendHeartCmd();
    return play.pass(8000, FRAME);
  });
  expect(question()).toBeUndefined();
  await tap(view(HalloweenShootModule).closeBtn);
  await tap(question().btn_sure);
});

it('shows what a challenge has brought when the round that it ended in is over', async () => {
  const end = play.now + 3000;
  change((player) => {
    player.bag.add(Shoot.ticket, 1);
    const order = { flowerId: 0, quantity: 1, asked: 1, isSecond: true, end, day: dayStart(end) };
    challenge(player).run = { ...order, deliveries: 1, gold: 40, exp: 0, isRewarded: false };
  });
  const order = Mgr.data.Main.Order.challenge;
  order.parseOrderCStart({ isAgain: 1, endTime: end } as any);
  order.count = 1;
  const ui = await begin();
  await play.pass(4000);
  expect([order.state, Mgr.module.getOpenModules()]).toEqual(['ended', [HalloweenShootModule]]);
  await tap(ui.closeBtn);
  await tap(question().btn_sure);
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(2000);
  await tap(view(ModuleId.SuperOrderRewardModule).closeBtn);
  expect(order.state).toBe('none');
});

it('keeps the result until the server has it, and counts it once', async () => {
  change(({ bag }) => bag.add(Shoot.ticket, 1));
  const ui = await begin();
  await play.pass(20_000, 1000);
  round().clear();
  round().score = 130;
  const mails = () => player().part('mail', () => ({ mails: [] as unknown[] })).mails.length;
  const before = mails();
  await lose();
  await loseAnswer('C_HALLOWEEN_GAME_END', () => tap(question().btn_canel));
  expect([result().valueLab.text, data().ending, data().maxValue, ui.status.selectedIndex]).toEqual([
    '130',
    null,
    130,
    0,
  ]);
  expect(mails() - before).toBe(1);
});

it('begins the round of a lost answer', async () => {
  const ui = await open(HalloweenShootModule);
  const [had] = tickets();
  await loseAnswer('C_HALLOWEEN_GAME_START', () => tap(ui.btn_start));
  expect([tickets(), ui.status.selectedIndex]).toEqual([[had - 1, had - 1], 1]);
  // Its result counts, also when the page has asked for something before.
  await tap(ui.closeBtn);
  play.lag = 1000;
  controllers.events.getHalloweenGameInfo(Mgr.way.firstActivity(shootPlan.functionId)!.activityId);
  await tap(question().btn_sure, 2500);
  play.lag = 0;
  expect([result() !== undefined, data().ending]).toEqual([true, null]);
});

it('sells more tickets', async () => {
  const ui = await open(HalloweenShootModule);
  const had = tickets();
  change(({ bag }) => bag.add(FixedItemId.Diamond, 20));
  await play.pass(500);
  await tap(ui.btn_add);
  const shop = view(ModuleId.CardExchangeModule);
  await tap(shop.btn_max);
  await tap(shop.btn_cost);
  const bought = Number(shop.buyLab.text);
  expect([tickets(), data().buyCount, ui.countLab.text]).toEqual([
    [had[0] + bought, had[1] + bought],
    bought,
    String(had[0] + bought),
  ]);
  // The page outlasts the event, but its tickets don't.
  Object.assign(Mgr.way.firstActivity(shootPlan.functionId)!, { endTime: 0 });
  Mgr.way.updateActivity();
  await tap(ui.btn_start);
  expect([ui.countLab.text, told.at(-1)]).toEqual(['0', clientText(Words.eventIsOver)]);
});
