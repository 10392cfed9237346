/*
 * Gives rewards for a player's first offers on set days after their purchase, and for tiers of
 * everything paid so far. beginOffer notes when an offer was bought; from then on takeDay hands
 * out its days, each once, while takeTier compares the player's points with the tier. Both write
 * what was taken into the state, from which the answers, the profile records and the red dot are
 * worked out.
 */
import { FixedGood, ProfileType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import { rounded } from '../../../../src/game/commerce/allPurchases/rules';
import { dayOpens, FIRST_OFFERS, OFFER_DAYS } from '../../../../src/game/commerce/firstRecharge/rules';
import { FlowerAbout } from '../../../../src/game/commerce/offers/flowerAbout';
import { grants } from '../../../../src/game/commerce/offers/grants';
import { area, profileRecord } from '../../area';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { rewardFor } from '../../rewards';
import { spending } from '../../spending';
import { statePart } from '../../state';

const RED_DOT = 5;

const state = statePart('firstOffers', () => ({
  /** When each offer was bought, and the days of it whose reward was taken. */
  bought: {} as Record<number, number>,
  taken: {} as Record<number, number[]>,
  /** When the reward of each tier of all purchases was taken. */
  tiers: {} as Record<number, number>,
}));

/** An offer was paid for: its days begin. */
export function beginOffer(player: Player, goodId: number): void {
  // A second payment for the same offer keeps the first time, so its days don't start over.
  state(player).bought[goodId] ??= player.game.now;
}

function canTake(player: Player, goodId: number, day: number): boolean {
  const { bought, taken } = state(player);
  // The purchase is checked first, as dayOpens needs its time. The red dot and takeDay share this
  // rule.
  return goodId in bought && !taken[goodId]?.includes(day) && dayOpens(bought[goodId], day) <= player.game.soon;
}

function takeDay(player: Player, row: Cfg<'TargetRecharge'> | undefined): void {
  need(row);
  const { goodId, day } = row;
  const { bought, taken } = state(player);
  need(goodId in bought, Code.locked);
  const days = (taken[goodId] ??= []);
  need(!days.includes(day), Code.taken);
  // canTake repeats the two checks above; they come first to give their own codes, so what fails
  // here is a day that hasn't opened.
  need(canTake(player, goodId, day), Code.early);
  days.push(day);
  const seniorRewards = rewardFor(player, row.seniorRewards, row.replaceRewards);
  // seniorRewards stands after the spread, so it replaces the one of the row.
  player.bag.give(grants.firstOffer.rewards({ ...row, seniorRewards }));
}

function takeTier(player: Player, id: number): void {
  const row = player.game.tables.row('PaymentCumulative', id);
  need(row);
  const { tiers } = state(player);
  need(!(id in tiers), Code.taken);
  need(rounded(spending(player).points) >= row.num, Code.early);
  // The client is told this time as JSON; for taking the tier, the key alone matters.
  tiers[id] = player.game.now;
  const seniorRewards = rewardFor(player, row.seniorRewards, row.replaceRewards);
  player.bag.give(grants.allPurchases.rewards({ ...row, seniorRewards }));
}

/** How a player stands in an offer; nothing before its purchase. */
function stateOf(player: Player, goodId: number) {
  const { bought, taken } = state(player);
  // With the first two days taken this gives 1, 1, 0; an offer without a list gives 0 three times.
  const [status1, status2, status3] = OFFER_DAYS.map((day) => Number(taken[goodId]?.includes(day) ?? false));
  return { status1, status2, status3, completionTime: bought[goodId] ?? 0 };
}

/** What a player gets for his first payments, day by day, and for all of them together. */
export const firstOffersArea = area({
  handlers: {
    C_FLOWER_ABOUT: (player, { type }) => {
      const money = spending(player).points;
      if (type === FlowerAbout.allPurchases) {
        return { type, paymentCumulative: { money, info: JSON.stringify(state(player).tiers) } };
      }
      return { type, targetRecharge: { money, ...stateOf(player, FixedGood.FirstRecharge) } };
    },
    C_FLOWER_ABOUT_REWARD: (player, { type, indexId }, game) => {
      // The type decides what indexId means: a tier for allPurchases, and a row of TargetRecharge
      // for whatever else is sent.
      if (type === FlowerAbout.allPurchases) takeTier(player, indexId);
      else takeDay(player, game.tables.row('TargetRecharge', indexId));
      return { type, indexId };
    },
    C_SURPRISE_PACKAGE: (player, { goodId }) => {
      need(FIRST_OFFERS.includes(goodId));
      return { goodId, ...stateOf(player, goodId) };
    },
    C_SURPRISE_PACKAGE_REWARD: (player, { indexId }, game) => {
      takeDay(player, game.tables.row('SurprisePackage', indexId));
      return { indexId };
    },
  },

  snapshot: (player) => ({ otherParams: { cumulativeMoney: spending(player).points } }),

  /** The offers of which every day was taken. */
  profile(player) {
    const { taken } = state(player);
    // takeDay refuses the same day twice, so the length alone tells that every day was taken.
    const over = FIRST_OFFERS.filter((goodId) => taken[goodId]?.length === OFFER_DAYS.length);
    const isFirstOver = over.includes(FixedGood.FirstRecharge);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_FRIST_PAY_CLOSE, Number(isFirstOver)),
      profileRecord(
        ProfileType.USER_INFO_TYPE_SURPRISE_PACKAGE_CLOSE,
        over.filter((goodId) => goodId !== FixedGood.FirstRecharge),
      ),
    ];
  },

  redDots: (player) =>
    FIRST_OFFERS.some((goodId) => OFFER_DAYS.some((day) => canTake(player, goodId, day))) ? [RED_DOT] : [],
});
