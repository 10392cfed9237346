import { ProfileType } from '../../../../src/core/config/ids';
import { StringUtil } from '../../../../src/core/framework/text/stringUtil';
import { identificationReg } from '../../../../src/core/platform/service/identityRules';
import { isOwnPicture } from '../../../../src/core/session/records/names';
import { LONGEST_ID, OWN_NAME } from '../../../login/accounts';
import { area, type Game, profileRecord } from '../../area';
import type { Player } from '../../player';
import { privileges } from '../../privileges';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import { isName } from '../../words';

const DAY = 86_400_000;
const LOGIN_KINDS = ['wx', 'ios'];
const LONGEST_ADDRESS = 500;
const FIRST_HEAD = '1';
/** A head frame of this type is everybody's. */
const FREE_FRAME = 1;

const Edit = { name: 1, frame: 2, head: 3 } as const;
const Bind = { bound: 1, rewarded: 2 } as const;

export const identity = statePart('identity', (player) => ({
  name: `园丁${player.id % 10_000}`,
  sex: 0,
  head: FIRST_HEAD,
  frame: 0,
  registered: player.game.now,
  /** When he was there last: while he plays, the town notes it every minute or so. */
  lastLogin: player.game.now,
  isRenamed: false,
}));

function mayWear(player: Player, frame: number): boolean {
  const row = player.game.tables.row('HeadFrame', frame);
  return !!row && (row.headFrameType === FREE_FRAME || player.bag.count(frame) > 0);
}
/** The frame around a player's head, as long as it is his. */
function frameOf(player: Player): number {
  const { frame } = identity(player);
  return mayWear(player, frame) ? frame : 0;
}

/** How others see a player. */
export function userOf(player: Player) {
  const { name, head, lastLogin } = identity(player);
  const vipValidity = privileges(player).vip;
  const time = player.connection?.isOpen ? player.game.now : lastLogin;
  return {
    userId: player.id,
    level: player.bag.level,
    name,
    headImg: head,
    headFrame: frameOf(player),
    time,
    vipValidity,
  };
}

/** Those of them who still play, each once. */
export function usersOf(game: Game, those: Iterable<number | { readonly userId: number }>) {
  const ids = new Set(Array.from(those, (one) => (typeof one === 'number' ? one : one.userId)));
  return [...ids].flatMap((id) => game.player(id) ?? []).map(userOf);
}

const account = statePart('account', () => ({
  /** Login kind to bind state. */
  binds: {} as Record<string, number>,
  /** The name that the bound account goes by. */
  boundName: '',
  /** When name and head may be taken from the bound account again. */
  nextSync: 0,
}));

/** Where a name of the host is no good here, the old one stays. */
function takeHostProfile(player: Player, text: string, head: string): void {
  const { game } = player;
  const me = identity(player);
  const name = text.trim();
  if (isName(game, name, 'NameLength')) me.name = name;
  if (isOwnPicture(head, game.tables.setting('PictureHosts')) && head.length <= LONGEST_ADDRESS) me.head = head;
}

function edit(player: Player, type: number, value: string, game: Game): void {
  const me = identity(player);
  if (type === Edit.name) {
    const name = value.trim();
    need(isName(game, name, 'NameLength'), Code.name);
    need(name !== me.name, Code.sameName);
    if (me.isRenamed) player.bag.pay(game.tables.setting('RenamePrice'));
    me.isRenamed = true;
    me.name = name;
  } else if (type === Edit.frame) {
    const frame = Number(value);
    need(mayWear(player, frame), Code.locked);
    me.frame = frame;
  } else {
    const head = game.tables.row('Head', value);
    need(type === Edit.head && head);
    need(!head.flowerId || player.bag.flower(head.flowerId)?.status, Code.locked);
    me.head = value;
  }
}

/** Who the player is, and the account behind it. */
export const accountArea = area({
  handlers: {
    C_USER_EDIT: (player, { type, value }, game) => {
      edit(player, type, value, game);
      return { type, value: value.trim() };
    },
    C_USER_UPDATE: (player, { name, headImg, sex }) => {
      takeHostProfile(player, name, headImg);
      identity(player).sex = sex;
      return { status: true };
    },
    C_UPDATE_WECHAT_DATA: (player, _, game) => {
      const state = account(player);
      need(state.binds.wx, Code.locked);
      need(state.nextSync <= game.soon, Code.early);
      takeHostProfile(player, state.boundName, '');
      state.nextSync = game.now + DAY;
      const { name, head } = identity(player);
      return { name, headImg: head, endTime: state.nextSync };
    },
    C_GAME_BIND: (player, { type, platformId, info }, game) => {
      const state = account(player);
      need(LOGIN_KINDS.includes(type) && platformId && platformId.length <= LONGEST_ID);
      // Whoever comes by a name of his own proves it with a password.
      need(!platformId.startsWith(OWN_NAME));
      // Whoever shows his account once more wants its name.
      const isMine = !!state.binds[type] && game.accounts.find(platformId)?.userId === player.id;
      need(isMine || Object.keys(state.binds).length === 0, Code.taken);
      state.boundName = String(StringUtil.$jsonToObj(info)?.uname ?? '').slice(0, 100);
      state.binds[type] ??= Bind.bound;
      // Not taken back with the request: nothing may be refused after it.
      need(game.accounts.bind(player.id, platformId, game.now), Code.bound);
      return { type };
    },
    C_GAME_BIND_REWARD: (player, { type }, game) => {
      const { binds } = account(player);
      need(LOGIN_KINDS.includes(type) && binds[type], Code.locked);
      need(binds[type] === Bind.bound, Code.taken);
      binds[type] = Bind.rewarded;
      player.bag.give(game.tables.setting('BindReward'));
      return { type };
    },
    C_CANCEL_ACCOUNT: (player, { name, idCard }, game) => {
      need(name.trim() && identificationReg.test(idCard));
      game.forget(player);
      return { status: true };
    },
  },

  login(player, game) {
    identity(player).lastLogin = game.now;
  },

  snapshot(player) {
    const me = identity(player);
    return {
      userInfo: {
        userId: player.id,
        level: player.bag.level,
        exp: player.bag.exp,
        name: me.name,
        sex: me.sex,
        headImg: me.head,
        headFrame: frameOf(player),
        registerTime: me.registered,
        lastLoginTime: me.lastLogin,
        vipValidity: privileges(player).vip,
      },
    };
  },

  profile(player) {
    const { binds, nextSync } = account(player);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_BIND_STATUS, binds),
      profileRecord(ProfileType.USER_INFO_TYPE_USER_WECHAT_CD, nextSync),
      ...(identity(player).isRenamed ? [profileRecord(ProfileType.USER_INFO_TYPE_EDIT_NAME, '1')] : []),
    ];
  },
});
