import { expect, it } from 'vitest';
import { ItemKind } from '../src/core/config/ids';
import { Mgr } from '../src/core/session/locator/mgr';
import { AppFacade } from '../src/core/ui/mvc/appFacade';
import { Edispatch } from '../src/core/ui/notify/edispatch';
import { CommonActivityCmd, MainCmd } from '../src/core/ui/notify/names';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { isChoice } from '../src/game/commerce/luck/wheel';
import { CardItem } from '../src/game/events/cards/plan';
import { CartonMgr } from '../src/game/scene/story/cartonMgr';
import { Settled } from '../src/game/social/farmFight/farmFightingData';
import { inGarden } from './inGarden';

const M = ModuleId;
const { play, open, tap, view, breakLine } = inGarden({
  level: 20,
  scenario: 'all',
  prepare: ({ bag }) => bag.add(CardItem.ticket, 10),
});
const wait = () => play.pass(8000);

/** What leads to a screen that nobody taps for, and what happens while the line is away. */
type Way = readonly [begin: () => unknown, meanwhile: () => unknown, screen: number];
const ways: Record<string, Way> = {
  'the cards are shuffled': [async () => tap((await open(M.CardModule, 1)).btn_2, 300), wait, M.CardShowAlertModule],
  'a new flower was drawn': [
    async () => {
      const isFlower = (id: unknown) => Mgr.cfg.row('Item', Number(id))?.type === ItemKind.FlowerCard;
      const card = Mgr.cfg.rows('LotteryItem').find(({ rewardItems: [{ entityID }] }) => isFlower(entityID))!;
      await open(M.CardAlertModule, [{ lotteryId: card.id, isReplace: false }]);
      await play.pass(2000);
    },
    () => tap(view(M.CardAlertModule).btn_ok),
    M.FlowerAlertModule,
  ],
  'the wheel turns': [
    async () => {
      await open(M.LuckTurnModule);
      const { id } = Mgr.cfg.turnCfgs.find(isChoice)!;
      Object.assign(Mgr.data.CommonActivity.LuckTurn, { id, time: play.now, state: 0 });
      Edispatch.me.dispatch(CommonActivityCmd.LUCK_TURN_UPDATE);
    },
    wait,
    M.LuckTurnGiftModule,
  ],
  'the tiles have no room': [
    () => open(M.ActGameDeleteModule, Mgr.cfg.rows('ActivityGame')[0].gameId),
    () => (AppFacade.me.retrieveMediator(String(M.ActGameDeleteModule)) as any).lose(),
    M.ActGameResultModule,
  ],
  'two carts were lost': [
    async () => {
      await open(M.FarmFightModule);
      const { FarmFighting } = Mgr.data.CommonActivity;
      for (const cart of ['1', '2']) {
        FarmFighting.parseWaiting(cart, Settled.lost, '', new Map());
        Edispatch.me.dispatch(CommonActivityCmd.FARM_FIGHT_INFO);
        await play.pass(700);
      }
    },
    () => tap(view(M.AlertModule).btn_sure),
    M.CAlertModule,
  ],
  'a challenge ends': [
    () => Object.assign(Mgr.data.Main.Order.challenge, { state: 'running', endTime: play.now + 2000 }),
    wait,
    M.SuperOrderTipModule,
  ],
  'a film ends': [
    () => Mgr.scene.runStory(Mgr.cfg.rows('CartonHistory')[0].group),
    () => CartonMgr.me.onSkipClick(),
    M.CartonReModule,
  ],
  "a beginner's last reward was shown": [
    () => open(M.NewPlayerModule),
    () => {
      Mgr.task.isComplete = true;
      Edispatch.me.dispatch(MainCmd.REWARD_ALERT_CLOSE);
    },
    M.TipModule,
  ],
};

it.each(Object.entries(ways))(
  'shows what comes next when the line is back: %s',
  async (_, [begin, meanwhile, screen]) => {
    await begin();
    await breakLine(meanwhile);
    expect(Mgr.module.isOpen(screen)).toBe(true);
  },
);
