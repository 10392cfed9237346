import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import type { lottery, S_LOTTERY } from '../../../core/net/messages';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { openStep } from '../../../core/session/player/popupStep';
import type { Replies } from '../../../core/session/replies/replies';
import { question, request } from '../../../core/session/requests/request';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import type { GameController } from '../../../core/ui/mvc/gameController';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { CardItem } from './plan';

export const cardRequests = {
  getCardInfo: question('C_LOTTERY_INFO', (activityId: number) => ({ activityId })),
  getCard: request('C_LOTTERY', (activityId: number, num: number) => ({ activityId, num }), { oneAtATime: true }),
  getCardLog: question('C_LOTTERY_LOG', (activityId: number) => ({ activityId })),
  getCardStoryReward: request('C_LOTTERY_REWARD', (activityId: number) => ({ activityId })),
  getCardCall: question('C_LOTTERY_RECALL_LIST'),
  cardCall: request('C_LOTTERY_RECALL', (activityId: number) => ({ activityId })),
};

/** What a drawn card gives; something else when that was there already. */
export function gainOf({ lotteryId, isReplace }: lottery.LOTTERY): readonly CfgItem[] {
  const card = Mgr.cfg.row('LotteryItem', lotteryId);
  return (isReplace ? card?.replaceItems : card?.rewardItems) ?? [];
}

const PLAIN = 1;

/** The cards are there already; now the player gets to see them. */
function reveal(controller: GameController, { activityId, list, num }: S_LOTTERY, pool?: Cfg<'Lottery'>): void {
  const { CardDraws } = Mgr.data.Main;
  CardDraws.isDrawing = false;
  CardDraws.setCurrentLuck(activityId, num);
  controller.dispatch(ActivityCmd.CARD_UPDATE);
  controller.dispatch(ActivityCmd.CARD_DRAW_END);
  // Turning over is for one card or for ten.
  const turnsOver = pool?.cardType !== PLAIN && (list.length === 1 || list.length === 10);
  const id = turnsOver ? ModuleId.CardShowAlertModule : ModuleId.CardAlertModule;
  // Whoever has left for a story sees them after it.
  if (Mgr.scene.isStoryShowing) openStep(id, list, () => {});
  else Mgr.module.openNext(id, list);
  if (!turnsOver) Mgr.guide.show();
}

export const cardReplies: Replies<GameController> = {
  S_LOTTERY_INFO(reply) {
    Mgr.data.Main.CardDraws.parseCardInfo(reply);
    this.dispatch(ActivityCmd.CARD_UPDATE);
    const guide = reply.state && Mgr.cfg.row('Lottery', reply.activityId)?.firstGuide;
    if (guide) Mgr.data.guide.startupWeak(guide);
  },
  S_LOTTERY(reply) {
    const { activityId, list } = reply;
    const pool = Mgr.cfg.row('Lottery', activityId);
    const { CardDraws } = Mgr.data.Main;
    CardDraws.isDrawing = true;
    // At once: a page that opens during the effect asks for the total, and that has them already.
    CardDraws.setMaxLuck(activityId, CardDraws.getMaxLuck(activityId) + list.length);
    this.dispatch(ActivityCmd.CARD_DRAW_START);
    settle({ costs: pool?.costItems, rewards: pool?.rewardItems, times: list.length, show: 'nothing' });
    settle({ rewards: list.flatMap(gainOf), show: 'nothing' });
    if (pool?.aniName) {
      const [x, y] = [StageUtil.stageWidth / 2 + pool.aniPosX, StageUtil.stageHeight / 2 + pool.aniPosY];
      TopEffectPlay.me.play(pool.aniName, pool.aniShow, undefined, 'top', x, y);
    }
    TimeMgr.me.setTimeOut(() => reveal(this, reply, pool), this, pool?.aniTime ?? 0);
  },
  S_LOTTERY_LOG(reply) {
    Mgr.data.Main.CardDraws.parseCardLog(reply);
    this.dispatch(ActivityCmd.CARD_UPDATE);
  },
  S_LOTTERY_REWARD({ activityId }) {
    if (!activityId) return;
    Mgr.data.Activity.addStoryId(activityId);
    settle({ rewards: Mgr.cfg.row('Lottery', activityId)?.storyReward, show: 'fly' });
    this.dispatch(ActivityCmd.CARD_STORY_UPDATE);
    this.dispatch(MainCmd.REDPOINT_CARD);
  },
  S_LOTTERY_RECALL_LIST(reply) {
    Mgr.data.Main.CardDraws.parseCall(reply);
    this.dispatch(ActivityCmd.CARD_CALL_UPDATE);
  },
  S_LOTTERY_RECALL({ activityId, endTime }) {
    if (activityId && endTime) {
      Mgr.data.Main.CardDraws.addCall(activityId, endTime);
      settle({ costs: [{ entityID: CardItem.recall, value: 1 }] });
    }
    this.dispatch(ActivityCmd.CARD_CALL_UPDATE);
  },
};
