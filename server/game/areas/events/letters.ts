import { nameOf } from '../../../../content/tables/letters';
import { TaskType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import type { CfgItem } from '../../../../src/core/config/tables/cells';
import type { EventPlan } from '../../../../src/core/session/events/plan';
import { flowerGodPlan } from '../../../../src/game/events/flowerGod/plan';
import { isNext } from '../../../../src/game/events/pages/album';
import { Fill } from '../../../../src/game/social/mail/fill';
import { firstRow, firstTurn } from '../../../scenario';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { allProgress, isLasting, isOver, type Progress } from '../../events';
import { sendLetter } from '../../letters';
import type { Player } from '../../player';
import { placeOf, rankedIn } from '../../ranks';
import { rewardFor } from '../../rewards';
import { firstIn, minuteOf } from '../../seldom';
import { COMMON, SENIOR } from '../commerce/monthCard';
import { giftsByEnd } from './flowerGod';
import { fullBoxes } from './surpriseFind';

const FROM = 'mail_from';

type EventTable =
  | 'RankActivity'
  | 'RankActivityReward'
  | 'ActivityProgressReward'
  | 'TaskProgressReward'
  | 'Task'
  | 'Collect'
  | 'ContractReward'
  | 'Cumulative'
  | 'DailyRecharge'
  | 'Treasure';

/** The rows of an event that is over. When they are gone with it, those of its next turn say the same. */
function rowsOf<N extends EventTable | 'Activity'>(game: Game, table: N, activityId: number): Cfg<N>[] {
  const rows = game.tables.rows(table).filter((row) => firstTurn(row.activityId) === firstTurn(activityId));
  const turn = rows.some((row) => row.activityId === activityId) ? activityId : rows[0]?.activityId;
  return rows.filter((row) => row.activityId === turn);
}

/** What a player has earned in an event that is over, and has never taken. */
class Forgotten {
  constructor(
    private readonly player: Player,
    private readonly activityId: number,
    private readonly plan: EventPlan,
    private readonly progress: Progress,
  ) {}

  /** One after the other, without what is worth nothing any more. */
  get rewards(): (readonly CfgItem[])[] {
    const { player, plan } = this;
    // What begins anew each day is lost each day.
    const hasTasks = plan.tasks && !plan.tasks.isDaily && !plan.tasks.isGiven;
    return [
      ...this.rungs(),
      ...this.cardTiers(),
      ...this.spendingSteps(),
      ...this.paidDays(),
      ...this.albumSets(),
      ...this.giftsForAll(),
      ...this.rows('Treasure').flatMap((row) => fullBoxes(player, this.activityId, row)),
      ...(hasTasks ? [...this.taskBoxes(), ...this.tasks()] : []),
    ]
      .map((items) => items.filter((item) => isLasting(player, item)))
      .filter((items) => items.length > 0);
  }

  private rows<N extends EventTable>(table: N): Cfg<N>[] {
    return rowsOf(this.player.game, table, this.activityId);
  }

  private isOpen(table: string, id: number): boolean {
    return !this.progress.taken[table]?.some((taken) => firstRow(taken) === firstRow(id));
  }

  private rungs() {
    const { gained } = this.progress;
    return this.rows('ActivityProgressReward')
      .filter(({ itemId, num }) => (gained[itemId || (this.plan.points ?? 0)] ?? 0) >= num)
      .filter(({ indexId }) => this.isOpen('ActivityProgressReward', indexId))
      .map(({ rewardItems, replaceRewards }) => rewardFor(this.player, rewardItems, replaceRewards));
  }

  /** Each tier has a reward for everybody, and one for those who have bought the card. */
  private cardTiers() {
    const { items, hasCard } = this.progress;
    return this.rows('ContractReward')
      .filter(({ target }) => (items[this.plan.points ?? 0] ?? 0) >= target)
      .flatMap(({ id, commonReward, seniorReward, replaceRewards }) => [
        this.isOpen(COMMON, id) ? commonReward : [],
        hasCard && this.isOpen(SENIOR, id) ? rewardFor(this.player, seniorReward, replaceRewards) : [],
      ]);
  }

  private spendingSteps() {
    return this.rows('Cumulative')
      .filter(({ id, num }) => this.progress.money >= num && this.isOpen('Cumulative', id))
      .map(({ rewardItems }) => rewardItems);
  }

  private paidDays() {
    const { paidDays } = this.progress;
    return this.rows('DailyRecharge')
      .filter(({ id, day }) => paidDays.length >= day && this.isOpen('DailyRecharge', id))
      .map(({ rewardItems, replaceRewards }) => rewardFor(this.player, rewardItems, replaceRewards));
  }

  private albumSets() {
    const sets = this.rows('Collect');
    const full = sets.filter(({ unlockItems }) => this.player.bag.meets(unlockItems));
    const ids = full.map(({ index }) => index);
    return full
      .filter((set) => isNext(sets, set, ids) && this.isOpen('Collect', set.index))
      .map(({ rewardItems, replaceItems }) => rewardFor(this.player, rewardItems, replaceItems));
  }

  private giftsForAll() {
    const { player, plan, activityId } = this;
    if (plan !== flowerGodPlan) return [];
    const [activity] = rowsOf(player.game, 'Activity', activityId);
    return giftsByEnd(player.game, { ...activity, activityId })
      .filter(({ indexId }) => this.isOpen('FlowerGodGift', indexId))
      .map(({ rewardItems }) => rewardItems);
  }

  private taskBoxes() {
    const { items } = this.progress;
    return this.rows('TaskProgressReward')
      .filter(({ itemId, target }) => (items[itemId] ?? 0) >= target)
      .filter(({ indexId }) => this.isOpen('TaskProgressReward', indexId))
      .map(({ rewardItems }) => rewardItems);
  }

  private tasks() {
    const rows = this.rows('Task');
    const states = Object.entries(this.progress.tasks);
    const stateOf = ({ taskId }: Cfg<'Task'>) => states.find(([id]) => firstRow(Number(id)) === firstRow(taskId))?.[1];
    const isDone = (row: Cfg<'Task'>) => (stateOf(row)?.done ?? 0) >= Math.max(1, row.need);
    const isForOthers = ({ taskType }: Cfg<'Task'>) => taskType === TaskType.others;
    const areOthersDone = rows.every((row) => isForOthers(row) || isDone(row));
    return rows
      .filter((row) => !stateOf(row)?.taken && (isForOthers(row) ? areOthersDone : isDone(row)))
      .map(({ rewardItems, replaceItems }) => rewardFor(this.player, rewardItems, replaceItems));
  }
}

/** Sends everybody who took part what an event still owes him. */
function close(game: Game, activityId: number): void {
  const funId = rowsOf(game, 'Activity', activityId)[0]?.funId ?? 0;
  const plan = game.events.get(funId);
  const places = rankedIn(game, activityId, rowsOf(game, 'RankActivity', activityId)[0]);
  const prizes = rowsOf(game, 'RankActivityReward', activityId);
  const name = game.tables.row('ClientCn', game.tables.row('FunOpen', funId)?.funName ?? '')?.value ?? '';
  for (const id of game.playerIds) {
    if (!allProgress(game.player(id)!)[activityId]) continue;
    game.act(id, (player) => {
      const progress = allProgress(player)[activityId]!;
      progress.closed = game.now;
      if (!plan) return;
      const rank = placeOf(places, player);
      const prize = prizes.find(({ min, max }) => min <= rank && rank <= max);
      const values = { activityId: nameOf(funId), rank, score: places[rank - 1]?.score ?? 0 };
      if (prize) {
        const letter = { title: 'mail_rank', from: FROM, text: 'mail_rank_text', items: prize.rewardItems };
        sendLetter(player, { ...letter, fill: [Fill.rank, values] });
      } else if (rank > 0) {
        sendLetter(player, { title: 'mail_score', from: FROM, text: 'mail_score_text', fill: [Fill.score, values] });
      }
      const left = new Forgotten(player, activityId, plan, progress).rewards;
      if (left.length === 0) return;
      const items = [...readAmounts(left.flat())].map(([entityID, value]) => ({ entityID, value }));
      const letter = { title: 'mail_left', from: FROM, text: 'mail_left_text', items };
      sendLetter(player, { ...letter, fill: [Fill.list, [name, left.length]] });
    });
  }
}

const isNewMinute = firstIn(minuteOf);

/** What events still owe when they are over comes by mail: the prizes of their ranks, and rewards that were forgotten. */
export const eventLettersArea = area({
  tick(game) {
    if (!isNewMinute(game)) return;
    const open = new Set(
      [...game.everybody].flatMap((player) =>
        Object.entries(allProgress(player)).flatMap(([id, progress]) => (progress?.closed ? [] : Number(id))),
      ),
    );
    for (const activityId of open) if (isOver(game, activityId)) close(game, activityId);
  },
});
