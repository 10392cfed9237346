import type { guildElectionItem, guildMemberItem } from '../../../../interface/guild';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { renderImgOrLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { openProfile } from '../../social/profile/openProfile';
import type { MemberInfo } from '../model/memberInfo';
import { positionTitle } from '../model/titles';

const GAP = 10;
const Status = { own: 0, other: 1 };

type Row = Bound<typeof guildMemberItem> | Bound<typeof guildElectionItem>;

/** A member with his position and what he has given, and when he was here last. */
export function drawMember(screen: BaseRender, row: Row, member: MemberInfo, colon = ':'): void {
  const user = Mgr.data.Main.getPlayer(member.id);
  const isMine = member.id === Mgr.data.User.userId;
  showHead(screen, row.head, user);
  renderLoader(screen.textureMgr, row.iconImg, FixedItemId.GuildMoney);
  row.nameLab.text = user?.name ?? '';
  row.desLab.text = clientText(Words.memberPosition) + colon;
  row.levelLab.text = positionTitle(member.level);
  row.desLab2.text = clientText(Words.memberContribution);
  row.countLab.text = String(member.money);
  renderImgOrLab([row.desLab, row.levelLab], [GAP]);
  renderImgOrLab([row.desLab2, row.iconImg, row.countLab], [GAP, GAP]);
  row.status.selectedIndex = isMine ? Status.own : Status.other;
  row.timeLab.text = isMine || !user ? '' : TimeUtil.ago(user.time);
  screen.addClickEvent(row.head, () => {
    if (!isMine) openProfile(user);
  });
}

/** What can be done with a member is over when he has gone or got another position, not when others come and go. */
export function closeWith(screen: BaseRender, { id, level }: MemberInfo): void {
  const isSame = () => Mgr.data.Guild.members.memberList.some((one) => one.id === id && one.level === level);
  screen.listen(GuildCmd.GUILD_MEMBER_UPDATE, () => isSame() || screen.closeMe());
}
