import type { guildBuyItem } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import type { Cfg } from '../../../../core/config/tables';
import type { CfgItem } from '../../../../core/config/tables/cells';
import { HtmlUtil, TextColor } from '../../../../core/framework/text/htmlUtil';
import type { CELL } from '../../../../core/net/messages';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showReward } from '../../../../widgets/rewards';
import { portionsOf } from '../../rules/buying';

export type CellRow = Cfg<'GuildAcquiringCell'>;

export const isFull = ({ num, shelfCount }: CELL): boolean => num >= shelfCount;
export const collected = ({ num, shelfCount }: CELL): string => HtmlUtil.getNumText(num, shelfCount);
/** How often the player may still give flowers today. */
export const givesLeft = (): number => Config.guildOtherCfg.acquiringNum - Mgr.data.Guild.buying.myCommitCount;

/** What asking for a flower costs and brings, a portion at a time. */
export const termsOf = (flowerId: number): Cfg<'FlowerQuality'> | undefined =>
  Mgr.cfg.row('FlowerQuality', Mgr.cfg.row('Flower', flowerId)?.quality ?? 0);
export const portions = (flowers: number): number => portionsOf(flowers, Config.guildOtherCfg);

/** "30 coins" with the amount in red: the first thing of a price or a reward, for so many flowers. */
export function worthOf([first]: readonly CfgItem[] = [], flowers: number): string {
  if (!first) return '';
  const amount = HtmlUtil.getColorText(Number(first.value) * portions(flowers), TextColor.Red);
  return amount + Mgr.cfg.getItemName(Number(first.entityID));
}

const gain = (count: number) => `+${count}`;
type Thanks = Pick<Bound<typeof guildBuyItem>, 'rewardIcon' | 'rewardLab'>;
/** What a member gets for a portion. */
export const showThanks = (screen: BaseRender, { rewardIcon, rewardLab }: Thanks, flowerId: number): void =>
  showReward(screen, { rewardIcon, rewardLab }, termsOf(flowerId)?.guildCommitReward[0], { count: gain });
