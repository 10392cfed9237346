import { DressAttType, FixedItemId } from '../../core/config/ids';
import { Mgr } from '../../core/session/locator/mgr';
import { setting } from '../../core/session/records/setting';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import { follow } from '../../widgets/follow';
import { type Boosts, boostOf, customerBoost } from './rules';

const vipFactor = () => (Mgr.data.User.isVip ? 1 + setting('VipExp') / 100 : 1);

/** What the player's privileges add now. */
export const boosts = (): Boosts => ({
  vip: vipFactor(),
  video: Mgr.data.User.isVideoReward ? setting('VideoGold') : 1,
});

/** Draws what the privileges raise, and again when one of them has begun or ended. */
export const followBoosts = (screen: BaseRender, draw: () => void): void =>
  follow(screen, () => `${Mgr.data.User.isVip} ${Mgr.data.User.isVideoReward}`, draw);

/** The factor on a reward of the order building or the market. */
export const orderFactor = (itemId: number): number => boostOf(itemId, boosts());

/** The factor on a reward of a customer. */
export function customerFactor(itemId: number): number {
  const { User } = Mgr.data;
  if (itemId === FixedItemId.Exp) return customerBoost(vipFactor(), User.getDressAttUp(DressAttType.Exp_Rate));
  if (itemId !== FixedItemId.Gold) return 1;
  const video = User.isVideoReward ? setting('VideoFlower') : 1;
  return customerBoost(video, User.getDressAttUp(DressAttType.FlowerMade_Price));
}
