import { TaskType } from '../../../core/config/ids';
import { Words } from '../../../core/framework/text/words';
import type { S_GUILD_EDIT_V2 } from '../../../core/net/messages';
import { Msg } from '../../../core/platform/prompt/msg';
import { reportEvent } from '../../../core/platform/reports';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { filled } from '../../../core/session/records/filled';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import type { Replies } from '../../../core/session/replies/replies';
import { GuildCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GuildController } from '../area';
import { checkGuildUp } from '../growth/redPoints';
import { GuildInfo } from '../guildInfo';
import { forgetGuild, parseInfo } from '../known';
import { marked } from '../model/titles';
import { Answer, Edit } from '../rules/membership';
import { GuildMemberType } from '../rules/positions';

const JOINED = 1;

/** Whether somebody waits to be admitted whom the player may admit. */
function tellApplicants(controller: GuildController): void {
  const { Guild, Main } = Mgr.data;
  const isDue = Guild.members.applyList.length > 0 && Guild.may('application');
  controller.dispatch(GuildCmd.GUILD_APPLY_LIST_UPDATE);
  Main.RedPoint.setRedPoint(RedPointType.GUILD_APPLY, isDue);
  controller.dispatch(MainCmd.REDPOINT_GUILD);
}

/** Where one looks for a guild. */
const outside: readonly number[] = [ModuleId.GuildModule, ModuleId.GuildListModule, ModuleId.GuildSearchModule];
const packages = ['guild', 'guildmatch'];

/** Screens that show a guild from inside. */
const inside = (): number[] =>
  Mgr.module.all().flatMap(({ id, package: name }) => (packages.includes(name) && !outside.includes(id) ? id : []));

function close(screens: readonly number[]): void {
  for (const id of screens) if (Mgr.module.isOpen(id)) Mgr.module.closeModule(id);
}

function leftGuild(controller: GuildController): void {
  const { User } = Mgr.data;
  const { isJoinGuild } = User;
  User.guildId = 0;
  forgetGuild();
  // Whoever had none may be founding one.
  if (isJoinGuild) close([...inside(), ModuleId.ChatModule, ModuleId.GuildExchangeModule]);
  controller.dispatch(GuildCmd.GUILD_UPDATE);
  controller.dispatch(MainCmd.UPDATE_USER_INFO);
}

type Change = (this: GuildController, value: string) => void;
const changes: Readonly<Record<number, Change | undefined>> = {
  [Edit.name](name) {
    Mgr.data.Guild.info.name = name;
    this.dispatch(GuildCmd.GUILD_NAME_UPDATE);
  },
  [Edit.notice](notice) {
    Mgr.data.Guild.info.notice = notice;
    this.dispatch(GuildCmd.GUILD_NOTICE_UPDATE);
  },
  [Edit.joinApprove](value) {
    Mgr.data.Guild.info.isCheck = Number(value) === 1;
    this.dispatch(GuildCmd.GUILD_APPLY_LIST_UPDATE);
  },
  [Edit.condition](condition) {
    Mgr.data.Guild.info.condition = condition;
    this.dispatch(GuildCmd.GUILD_CONDITION_UPDATE);
  },
  [Edit.language](type) {
    Mgr.data.Guild.info.langType = GuildInfo.guildLangTypeToLanguageCode(Number(type));
    this.dispatch(GuildCmd.GUILD_LANGUAGE_UPDATE);
  },
};

const joining: Replies<GuildController> = {
  /** It also comes unasked, whenever something has changed for the player; without a guild he has none. */
  S_GUILD(reply) {
    const { Guild, User } = Mgr.data;
    const { myLevel } = Guild;
    const isOther = parseInfo(reply);
    if (!reply.guildInfo) {
      leftGuild(this);
      this.dispatch(GuildCmd.GUILD_MATCH_TASK_UPDATE);
      return;
    }
    if (User.guildId !== Guild.info.id) User.guildId = Guild.info.id;
    // Somebody else leads by now, or has taken his position: the open pages still offer what it allowed.
    if (!isOther && Guild.myLevel > myLevel) close(inside());
    if (Guild.chat.hasMissedChats) {
      Guild.chat.hasMissedChats = false;
      this.getChats();
    }
    // Somebody has joined or left. The open list also shows who has got another position.
    const hasOthers = isOther || Guild.info.count !== Guild.members.memberList.length;
    if (hasOthers || Mgr.module.isOpen(ModuleId.GuildMemberModule)) this.getMemberList();
    this.dispatch(GuildCmd.GUILD_UPDATE);
    this.dispatch(MainCmd.UPDATE_USER_INFO);
    if (!Guild.may('application')) Mgr.data.Main.RedPoint.setRedPoint(RedPointType.GUILD_APPLY, false);
    checkGuildUp(this);
  },
  S_GUILD_CREATE({ guildId }) {
    if (!guildId) return;
    Mgr.data.User.guildId = guildId;
    this.dispatch(GuildCmd.GUILD_UPDATE);
    reportEvent('club', { club_create: guildId });
    Mgr.module.closeModule(ModuleId.GuildCreateAndRenameModule);
    Mgr.module.openModule(ModuleId.GuildModule);
  },
  S_GUILD_LIST_V2(reply) {
    const { joining, info } = Mgr.data.Guild;
    joining.parseGuildList(reply);
    if (reply.myGuildInfo) info.setData(reply.myGuildInfo, false);
    this.dispatch(GuildCmd.GUILD_LIST_UPDATE);
  },
  S_GUILD_LIST_V3(reply) {
    Mgr.data.Guild.joining.parseGuildList(reply);
    this.dispatch(GuildCmd.GUILD_LIST_UPDATE);
  },
  S_GUILD_SEARCH({ guildInfo }) {
    if (guildInfo?.guildId) Mgr.module.openModule(ModuleId.GuildSearchModule, filled(GuildInfo, guildInfo, true));
  },
  /** Without a guild's id it was refused. */
  S_GUILD_APPLY(reply) {
    const { guildId, isJoin } = reply;
    if (!guildId) return;
    Mgr.data.Guild.joining.parseGuildApply(reply);
    if (isJoin === JOINED) {
      this.getInfo();
      reportEvent('club', { club_enter: guildId });
      Mgr.module.closeModule(ModuleId.GuildListModule);
      // From the ranking it lies open below.
      if (!Mgr.module.isOpen(ModuleId.GuildModule)) Mgr.module.openModule(ModuleId.GuildModule);
    } else {
      Msg.promptText(Words.guildApplicationSent);
      this.dispatch(GuildCmd.GUILD_LIST_UPDATE);
    }
    Mgr.task.addTaskValue(TaskType.guildAsked, 1);
  },
  S_WS_DATA_JOIN_GUILD({ guildId }) {
    Mgr.data.User.guildId = guildId;
    reportEvent('club', { club_enter: guildId });
    this.getInfo();
    // Whoever still looks for one, or founds his own, sees that he has it.
    const looking = [ModuleId.GuildListModule, ModuleId.GuildSearchModule, ModuleId.GuildCreateAndRenameModule];
    const open = looking.filter((id) => Mgr.module.isOpen(id));
    for (const id of open) Mgr.module.closeModule(id);
    if (open.length > 0) Mgr.module.openModule(ModuleId.GuildModule);
  },
  S_WS_DATA_JOIN_GUILD_MEMBER({ userInfo }) {
    if (userInfo) cachePlayer(userInfo);
  },
};

const applicants: Replies<GuildController> = {
  S_GUILD_APPLY_LIST(reply) {
    Mgr.data.Guild.members.parseApplyList(reply);
    tellApplicants(this);
  },
  S_GUILD_DEAL({ uIds, type, addNum, hasGuild }) {
    const { info, members } = Mgr.data.Guild;
    // None is added for a second tap, nor for somebody who has joined another guild.
    if (type === Answer.admit && addNum > 0) {
      info.count += addNum;
      for (const id of uIds) if (!hasGuild.includes(id)) members.addNewMember(id);
    }
    members.applyList = members.applyList.filter((id) => !uIds.includes(id));
    tellApplicants(this);
    for (const id of hasGuild) {
      const player = Mgr.data.Main.getPlayer(id);
      if (player) Msg.promptText(Words.joinedAnotherGuild, marked(player.name));
    }
  },
};

const ruling: Replies<GuildController> = {
  S_GUILD_EDIT_V2({ params }: S_GUILD_EDIT_V2) {
    for (const [key, value] of [...params].sort(([a], [b]) => a - b)) changes[key]?.call(this, value);
  },
  S_GUILD_EDIT_POSITION_NAME({ position, name }) {
    if (position && name) Mgr.data.Guild.members.levelName.set(position, name);
    this.dispatch(GuildCmd.GUILD_LEVEL_NAME_UPDATE, position);
  },
  S_GUILD_CHANGE_PROMOTION({ position, targetId }) {
    if (!position || !targetId) return;
    const { members } = Mgr.data.Guild;
    for (const member of members.memberList.filter(({ id }) => id === targetId)) {
      members.countMembers(member.level, -1);
      members.countMembers(position, 1);
      member.level = position;
    }
    this.dispatch(GuildCmd.GUILD_MEMBER_UPDATE);
  },
  S_GUILD_TRANSFER_LEADER({ targetId }) {
    const { Guild, User } = Mgr.data;
    const find = (id: number) => Guild.members.memberList.find((one) => one.id === id);
    const [next, own] = [find(targetId), find(User.userId)];
    if (next) {
      next.level = GuildMemberType.Leader;
      Guild.myLevel = GuildMemberType.Member;
    }
    if (targetId && own) own.level = GuildMemberType.Member;
    this.dispatch(GuildCmd.GUILD_MEMBER_UPDATE);
    this.dispatch(GuildCmd.GUILD_UPDATE);
  },
  S_WS_DATA_GUILD_LEADER_ID({ leaderId }) {
    if (leaderId !== Mgr.data.User.userId) return;
    Mgr.data.Guild.myLevel = GuildMemberType.Leader;
    this.getInfo();
  },
};

const members: Replies<GuildController> = {
  S_GUILD_MEMBER(reply) {
    Mgr.data.Guild.members.parseMemberList(reply);
    this.dispatch(GuildCmd.GUILD_MEMBER_UPDATE);
  },
  S_GUILD_BAN({ targetId }) {
    const { members, info } = Mgr.data.Guild;
    const member = members.memberList.find(({ id }) => id === targetId);
    if (!targetId) return;
    if (member) {
      members.countMembers(member.level, -1);
      info.count--;
      members.memberList = members.memberList.filter((one) => one !== member);
    }
    this.dispatch(GuildCmd.GUILD_MEMBER_UPDATE);
    this.dispatch(GuildCmd.GUILD_UPDATE);
  },
  S_GUILD_QUIT({ status }) {
    if (!status) return;
    leftGuild(this);
    this.dispatch(GuildCmd.GUILD_MATCH_TASK_UPDATE);
  },
  S_GUILD_DISSOLVE({ status }) {
    if (status) leftGuild(this);
  },
  S_GUILD_LOG(reply) {
    Mgr.data.Guild.members.parseMemberLog(reply);
    this.dispatch(GuildCmd.GUILD_MEMBER_LOG_UPDATE);
  },
};

export const membershipReplies: Replies<GuildController> = { ...joining, ...applicants, ...ruling, ...members };
