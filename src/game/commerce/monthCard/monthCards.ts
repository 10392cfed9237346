import { ActAndFunType, ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { reportEvent } from '../../../core/platform/reports';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { RechargePage } from '../../../core/session/records/kinds';
import { whole } from '../../../core/session/records/numbers';
import type { Replies } from '../../../core/session/replies/replies';
import { question, request } from '../../../core/session/requests/request';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { givenBy } from '../../../widgets/rewards';
import { purchaseFixed } from '../purchases';
import { Track } from './tracks';

export type Tier = Cfg<'ContractReward'>;

/** The tiers of a card, the lowest first. */
export const tiersOf = (activityId: number): Tier[] =>
  Mgr.cfg.rows('ContractReward').filter((tier) => tier.activityId === activityId);

export const isTaken = ({ activityId, id }: Tier, track: number): boolean =>
  Mgr.data.CommonActivity.BigMonthCard.isRewardTaken(activityId, track, id);

/** What a tier gives now to the owner of the card. */
export const seniorReward = (tier: Tier) =>
  givenBy({ rewardItems: tier.seniorReward, replaceRewards: tier.replaceRewards }, isTaken(tier, Track.senior));

/** Those that give a new flower to the owner of the card, the highest first. */
export const flowerTiers = (activityId: number): Tier[] =>
  tiersOf(activityId)
    .filter(({ seniorReward: [first] }) => {
      const id = whole(first?.entityID);
      return Mgr.cfg.row('Item', id)?.type === ItemKind.FlowerCard && !Mgr.data.isOwned(id);
    })
    .reverse();

/** A tier that was reached has a reward that the player can take. */
function hasCardReward(activityId: number): boolean {
  const card = Mgr.data.CommonActivity.BigMonthCard;
  const isOwned = card.getState(activityId);
  return tiersOf(activityId).some(
    (tier) =>
      card.getPoint(activityId) >= tier.target &&
      ((tier.commonReward.length > 0 && !isTaken(tier, Track.common)) ||
        (isOwned && tier.seniorReward.length > 0 && !isTaken(tier, Track.senior))),
  );
}

/** When the card of a function is over (ms). */
export const endOfCard = (functionId: number): number => (Mgr.way.firstActivity(functionId)?.endTime ?? 0) * 1000;

/** Only the card of the garden has a red point of its own. */
function isGardenCard(activityId: number): boolean {
  const { Big_MonthCard } = ActAndFunType;
  return Mgr.way.checkOpen(Big_MonthCard) && Mgr.way.firstActivity(Big_MonthCard)?.activityId === activityId;
}

export const cardRequests = {
  getBMCInfo: question('C_CONTRACT', (activityId: number) => ({ activityId })),
  getBMCReward: request('C_CONTRACT_REWARD', (activityId: number, type: number, pos: number) => ({
    activityId,
    type,
    pos,
  })),
};

export const buyCard = (goodId: number): void => purchaseFixed(goodId, RechargePage.BIGMONTHCARD);
export const buyCardPoints = (goodId: number): void => purchaseFixed(goodId, RechargePage.BIGMONTHCARDPOINT);

function updateDot(activityId: number): void {
  Mgr.data.Main.RedPoint.setRedPoint(RedPointType.BMC_REWARD, hasCardReward(activityId));
}

export const cardReplies: Replies = {
  S_CONTRACT(reply) {
    Mgr.data.CommonActivity.BigMonthCard.parseData(reply);
    this.dispatch(CommonActivityCmd.BIG_MONTH_CARD_UPDATE);
    if (!isGardenCard(reply.activityId)) return;
    updateDot(reply.activityId);
    this.dispatch(MainCmd.REDPOINT_BMC);
  },
  S_CONTRACT_REWARD({ activityId, type, pos }) {
    const tier = Mgr.cfg.row('ContractReward', pos);
    if (tier) {
      const isFree = type === Track.common;
      const rewards = isFree ? tier.commonReward : seniorReward(tier);
      settle({ rewards, show: !isFree && tier.isRate ? 'dialog' : 'fly' });
      Mgr.data.CommonActivity.BigMonthCard.addRewardTaken(activityId, type, pos);
    }
    if (isGardenCard(activityId)) {
      reportEvent('Activity', { daily_activity_rewarded: ActAndFunType.Big_MonthCard });
      updateDot(activityId);
      this.dispatch(MainCmd.REDPOINT_BMC);
    }
    this.dispatch(CommonActivityCmd.BIG_MONTH_CARD_UPDATE);
  },
};
