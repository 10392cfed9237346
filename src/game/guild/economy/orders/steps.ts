import type { guildOrderView } from '../../../../../interface/guild';
import { FixedItemId } from '../../../../core/config/ids';
import type { CfgItem } from '../../../../core/config/tables/cells';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { rewardId, showReward } from '../../../../widgets/rewards';

type View = Bound<typeof guildOrderView>;
type Slot = View['reward11'];

const OF_GUILD: readonly number[] = [FixedItemId.GuildFunds, FixedItemId.GuildExp];

/** One thing stands in the middle of its two places, which are told by the middle between them. */
function showPair(screen: BaseRender, slots: readonly [Slot, Slot], rewards: readonly CfgItem[]): void {
  const [first, second] = slots;
  const isOne = rewards.length === 1;
  const isShown = isOne || rewards.length === 2;
  const start = second.x - SPACE;
  first.x = isOne ? start + SPACE / 2 : start;
  showReward(screen, first, isShown ? rewards[0] : undefined);
  showReward(screen, second, isShown ? rewards[1] : undefined);
}
const SPACE = 144;

/** What the player gets stands above what all of them do. His own contribution isn't told. */
function showRewards(screen: BaseRender, slots: readonly [Slot, Slot, Slot, Slot], rewards: readonly CfgItem[]): void {
  const listed = rewards.filter((reward) => rewardId(reward) !== FixedItemId.GuildMoney);
  const isOfGuild = (reward: CfgItem) => OF_GUILD.includes(rewardId(reward));
  showPair(
    screen,
    [slots[0], slots[1]],
    listed.filter((reward) => !isOfGuild(reward)),
  );
  showPair(screen, [slots[2], slots[3]], listed.filter(isOfGuild));
}

/** The reward that the guild has reached, and the next one. */
export function showSteps(screen: BaseRender, ui: View): void {
  const { reached, next } = Mgr.data.Guild.orders.orderSteps;
  const { reward11, reward12, reward13, reward14, reward21, reward22, reward23, reward24 } = ui;
  showRewards(screen, [reward11, reward12, reward13, reward14], reached?.rewardItems ?? []);
  ui.rewardLab1.visible = !reached;
  if (!reached && next) {
    ui.rewardLab1.text = clientText(
      Words.nextProgressReward,
      HtmlUtil.getColorText(`${next.progress}%`, TextColor.Green),
    );
  }
  showRewards(screen, [reward21, reward22, reward23, reward24], next?.rewardItems ?? []);
  ui.titleLab2.text = clientText(Words.rewardAtProgress, next ? `${next.progress}%` : '');
  ui.rewardLab2.visible = !next;
  ui.rewardLab2.text = clientText(Words.allRewardsReached);
}
