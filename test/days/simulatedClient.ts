import type { ReplyTo, RequestName } from '../../server/game/area';
import { activitiesOf, tasksOf } from '../../server/game/events';
import { isReached } from '../../server/game/growing';
import { mailsOf } from '../../server/game/letters';
import type { Player } from '../../server/game/player';
import type { Cfg, TableName } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import type { Draft, Messages } from '../../src/core/net/messages';
import { BareClient } from '../bareClient';
import type { SimulatedGame } from './simulatedGame';

/** A finger looks, decides and taps. */
const TAP = 1500;

/** A client whose requests take the time of the taps that lead to them. It keeps account of what they bring. */
export class SimulatedClient {
  readonly id = 5001;
  /** What each source gave and took: by item, then by request. */
  flow: Record<number, Record<string, number>> = {};
  private client!: BareClient;

  constructor(protected readonly game: SimulatedGame) {}

  get player(): Player {
    return this.game.server.player(this.id)!;
  }

  newDay(): void {
    this.flow = {};
  }

  protected enter(): void {
    this.client = new BareClient(this.game, this.id);
    this.client.ask('C_GAME_INFO');
  }

  protected leave(): void {
    this.game.server.leave(this.client.connection);
  }

  protected get bag() {
    return this.player.bag;
  }

  protected rows = <N extends TableName>(name: N): readonly Cfg<N>[] => this.game.server.tables.rows(name);
  protected row = <N extends TableName>(name: N, key: number): Cfg<N> => this.game.server.tables.row(name, key)!;
  protected opened = (functionId: number) => isReached(this.player, functionId);

  /** Whether he can pay, and still has so many times the price. */
  protected affords(price: readonly CfgItem[], spare = 1): boolean {
    return price.every(({ entityID, value }) => this.bag.count(Number(entityID)) >= value * spare);
  }

  /** Asks for something that may be refused, and notes what came of it. */
  protected ask<N extends RequestName>(name: N, request: Draft<Messages[N]>, taps = 0): Messages[ReplyTo<N>] | null {
    const { client, bag } = this;
    const before = { ...bag.state.items };
    client.heard.length = 0;
    const reply = client.answer(name, request);
    if (!reply) return null;
    for (const [key, count] of Object.entries(bag.state.items)) {
      const gained = count - (before[Number(key)] ?? 0);
      if (!gained) continue;
      const sources = (this.flow[Number(key)] ??= {});
      sources[name] = (sources[name] ?? 0) + gained;
    }
    this.game.pass(taps * TAP);
    return reply;
  }

  /** Goes through all that may hold a present. What isn't due is refused. */
  protected look(): void {
    const { player } = this;
    this.ask('C_DAILY_SIGN_IN', {}, 2);
    for (const { indexId } of this.rows('DailySignInReward')) this.ask('C_DAILY_SIGN_REWARD', { indexId }, 1);
    this.ask('C_SEVEN_DAY_LOGIN_REWARD', {}, 2);
    this.ask('C_DAILY_WATER_REWARD', {}, 2);
    this.ask('C_HOT_AIR_BALLOON', {});
    this.ask('C_HOT_AIR_BALLOON_REWARD', {}, 2);
    this.ask('C_MONSTER_REWARD', {}, 1);
    this.ask('C_LIMIT_TASK', {});
    this.ask('C_LIMIT_TASK_REWARD', {}, 2);
    const mailIds = mailsOf(player)
      .filter(({ isRead, letter }) => !isRead && !letter.link)
      .map(({ id }) => id);
    if (mailIds.length > 0) this.ask('C_MAIL_REWARD', { mailIds }, 3);
    for (const activity of activitiesOf(player)) {
      const { activityId } = activity;
      const own = (row: { activityId: number }) => row.activityId === activityId;
      for (const { taskId } of tasksOf(player, activity)) this.ask('C_TASK_REWARD', { activityId, taskId, type: 1 }, 1);
      for (const { indexId } of this.rows('TaskProgressReward').filter(own))
        this.ask('C_TASK_PROGRESS_REWARD', { indexId, type: 1 }, 1);
      for (const { indexId } of this.rows('ActivityProgressReward').filter(own))
        this.ask('C_ACTIVITY_PROGRESS_REWARD', { activityId, indexId }, 1);
    }
    for (const { flowerId: itemId } of this.rows('Flower'))
      this.ask('C_VASE_FLOWER_SPECTRUM_REWARD', { itemId, type: 2 }, 1);
    for (const { vaseId } of this.rows('FlowerVase')) {
      this.ask('C_VASE_FLOWER_SPECTRUM_REWARD', { itemId: vaseId, type: 1 }, 1);
      this.ask('C_VASE_FLOWER_SPECTRUM_REWARD', { itemId: vaseId * 10 + 1, type: 3 }, 1);
    }
    for (const { indexId } of this.rows('FlowerTreasureGuide'))
      this.ask('C_FLOWER_TREASURE_REWARD', { type: 1, indexId }, 1);
  }
}
