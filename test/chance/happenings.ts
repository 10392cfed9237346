import { countWork } from '../../server/game/areas/progression/tasks';
import { members } from '../../server/game/guild/guild';
import { guildOf } from '../../server/game/guild/membership';
import { privileges } from '../../server/game/privileges';
import { FixedItemId, ItemKind, ProfileType, TaskType } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { controllers } from '../../src/core/session/controller/controllers';
import { activityOf, taskLists } from '../../src/core/session/events/taskLists';
import { Mgr } from '../../src/core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../src/core/session/records/kinds';
import { Edispatch } from '../../src/core/ui/notify/edispatch';
import { MainCmd } from '../../src/core/ui/notify/names';
import { purchase } from '../../src/game/commerce/purchases';
import type { Play } from '../harness';
import type { ChancePlayer } from './chancePlayer';

const HOUR = 3_600_000;
const SECOND = 1000;
const GIFTS: readonly number[] = [ItemKind.Currency, ItemKind.Item, ItemKind.PlantItem, ItemKind.Flower];
/** Water also comes by itself. */
const isGift = ({ itemId, type }: Cfg<'Item'>) => GIFTS.includes(type) && itemId !== FixedItemId.Water;

/** His rights as a VIP and the doubled income last so long (ms). */
function enjoy({ game, now }: Play, ms: number): void {
  const { User } = Mgr.data;
  const end = now + ms;
  const rights = { vip: end, freeVideo: end, videoBonus: end };
  game.act(GlobalConfig.userId, (player) => {
    player.bag.refill();
    Object.assign(privileges(player), rights);
  });
  for (const kind of [ProfileType.USER_INFO_TYPE_VIDEO_FREE, ProfileType.USER_INFO_TYPE_VIDEO_BUFF])
    User.setProfile(kind, String(end));
  User.vipTime = end;
  User.updateVIP();
  for (const news of [MainCmd.VIP_UPDATE, MainCmd.VIDEO_UPDATE]) Edispatch.me.dispatch(news);
}

/** All others of his guild give something. */
function donate({ game }: Play): void {
  const guild = guildOf(game.player(GlobalConfig.userId)!);
  for (const { userId } of guild ? members(guild) : []) {
    if (userId === GlobalConfig.userId) continue;
    game.act(userId, (player) => {
      player.bag.give({ [FixedItemId.Gold]: 300, [FixedItemId.Diamond]: 20 });
      try {
        game.handlers.get('C_GUILD_DONATE')!(player, { indexId: 1 }, game);
      } catch {}
    });
  }
}

/** He pays for something, and earns something of everything. */
function earn(play: Play, chance: number): void {
  const goods = Mgr.cfg.rows('PaymentGood');
  const { goodId, rechargeId } = goods[chance % goods.length];
  purchase({ id: goodId, kind: RechargeEnum.pay_goods, page: RechargePage.GIFTBAG, priceId: rechargeId });
  const count = 1 + (chance % 99);
  play.game.act(GlobalConfig.userId, (player) => {
    const gifts = Mgr.cfg.rows('Item').filter((row) => isGift(row) && !play.game.specials[row.itemId]);
    for (const { itemId } of gifts) player.bag.add(itemId, count);
  });
}

/** Does what tasks ask for. */
function work(play: Play, chance: number): void {
  const count = 1 + (chance % 9);
  for (const counter of Object.values(TaskType).filter((one) => one > 0)) {
    Mgr.task.addTaskValue(counter, count);
    play.game.act(GlobalConfig.userId, (player) => countWork(player, counter, count));
  }
  // Where only the server counts, a page asks as it opens, and nobody works while he looks at it.
  for (const { functionId, tasks } of taskLists()) {
    const activityId = tasks.isTold && activityOf(functionId);
    if (activityId) controllers.main.getTaskInfo(activityId);
  }
}

/** Much time goes by at once. Nothing is on its way meanwhile: both ends would think that it took so long. */
async function leap(play: Play, ms: number): Promise<void> {
  const { lag } = play;
  play.lag = 0;
  await play.pass(10 * SECOND, 500);
  await play.pass(ms - 10 * SECOND, 6 * HOUR);
  play.lag = lag;
}

/** What can happen in the next seconds, whatever he does. Chance is a number below 1000. */
export const happenings: Readonly<Record<string, (me: ChancePlayer, chance: number) => unknown>> = {
  // All that changes for him: goods, points and, a little later, his rights.
  news({ play, rules }, chance) {
    // Without a good line both ends would count it at different times.
    if (rules.isLineGood && chance % 3 === 0) work(play, chance);
    earn(play, chance);
    donate(play);
    enjoy(play, 8 * SECOND);
  },
  // Tomorrow begins, or the next week, or what takes place ends.
  async day({ play }, chance) {
    const ends = Mgr.cfg.rows('Activity').map(({ endTime }) => Math.floor((endTime * 1000 - play.now) / (24 * HOUR)));
    const nextEnd = Math.min(...ends.filter((days) => days >= 0));
    const monday = (7 - new Date(play.now).getDay()) % 7;
    const days = [0, monday, nextEnd < 14 ? nextEnd : 0][chance % 3];
    await leap(play, new Date(play.now).setHours(23 + 24 * days, 59, 57, 0) - play.now);
  },
  hours: ({ play }) => leap(play, 6 * HOUR),
  // He begins the game anew on the same day.
  async login(me) {
    const { lag } = me.play;
    await me.rest();
    me.play.lag = lag;
    await me.enter();
  },
  async line({ play, rules }) {
    rules.isLineGood = false;
    play.isOnline = false;
    play.cut();
    await play.pass(3 * SECOND, 100);
    play.isOnline = true;
  },
};
