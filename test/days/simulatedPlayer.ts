import { stars } from '../../server/game/areas/book/stars';
import { breeding } from '../../server/game/areas/breeding/breeding';
import { shop } from '../../server/game/areas/breeding/shop';
import { beds } from '../../server/game/areas/farm/beds';
import { plots } from '../../server/game/areas/farm/plots';
import { market } from '../../server/game/areas/orders/flowerMarket';
import { orders } from '../../server/game/areas/orders/orders';
import { treeOf } from '../../server/game/areas/progression/trees';
import { FlowerStatus } from '../../server/game/bag';
import { grownFlowers } from '../../server/game/growing';
import { training } from '../../server/game/training';
import { ActAndFunType, FixedItemId, TaskType, VideoEnum } from '../../src/core/config/ids';
import { FIELD_PLOTS } from '../../src/core/config/mapIds';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { StarBonus } from '../../src/game/book/flowerStarInfo';
import { starRefreshCosts } from '../../src/game/book/starRules';
import { canClear, canReap, canSow, canWater } from '../../src/game/farm/rules';
import { GameType, Outcome } from '../../src/game/minigames/park/rules';
import { SimulatedClient } from './simulatedClient';
import type { SimulatedGame } from './simulatedGame';

const { Gold } = FixedItemId;
const {
  Cultivate,
  Shop_Show,
  VaseBook,
  Order_NPC,
  Order_Shop,
  Flower_Made_Sell,
  Tree,
  Happy_Game,
  Collect_Actor,
  Flower_Star,
} = ActAndFunType;

const PAUSE = 5000;
const HOUR = 3_600_000;
/** How often he does the same before he looks round again. */
const IN_A_ROW = 4;
const TRAINING = 1110001;
/** The stars that he cares for, what they shall bring, and the most that it can be (percent). Each has a kind of its own. */
const STARS = [1, 2];
const BONUSES: readonly number[] = [StarBonus.price, StarBonus.exp];
const BEST_BONUS = 20;
/** Rounds that he plays in the park when he comes. */
const PARK_ROUNDS = 3;
/** Plots that a finger passes over in one stroke. */
const STROKE = 6;
/** So long before he leaves, he thinks of coming back. */
const FAREWELL = 120_000;
/** With so many bunches a flower bed is worth filling. */
const BUNCHES = 3;

export interface Temper {
  /** The hours at which he comes, and how long he stays (minutes). Without any he is asked while he plays on. */
  hours: readonly number[];
  minutes: number;
  /** Buys nothing that no task asks for. */
  isSaver?: boolean;
}

/** Plays by the messages that a client would send, with the wits of somebody who reads the task card. */
export class SimulatedPlayer extends SimulatedClient {
  /** The stories that he has seen. */
  readonly stories: string[] = [];
  private rounds = 0;
  private end = 0;

  constructor(
    game: SimulatedGame,
    private readonly temper: Temper,
  ) {
    super(game);
  }

  /** The main task; none after the last one. */
  get task(): Cfg<'Training'> | undefined {
    return this.game.server.tables.row('Training', training(this.player).taskId);
  }

  visit(): void {
    const { game, temper } = this;
    const end = game.now + temper.minutes * 60_000;
    this.end = end;
    this.enter();
    this.rounds = 0;
    this.look();
    this.ask('C_VIDEO_REWARD', { videoId: VideoEnum.moreGold }, 20);
    while (game.now < end) {
      let isBusy = false;
      for (const deed of this.deeds) for (let i = 0; i < IN_A_ROW && game.now < end && deed(); i++) isBusy = true;
      // Nothing to do: he waits for a flower, or for water.
      if (!isBusy) game.pass(PAUSE);
    }
    this.look();
    this.leave();
  }

  /** Buys all that there is, before he does anything else. */
  buyAhead(): void {
    this.enter();
    for (let lasts = 0; lasts < HOUR * 12; lasts += HOUR) {
      while (this.build() || this.breed()) lasts = 0;
      this.game.now += HOUR;
    }
  }

  /** In the order in which the game points at them. Each answers whether anything came of it. */
  private readonly deeds = [
    () => this.takeTask(),
    () => this.build(),
    () => this.breed(),
    () => this.upgrade(),
    () => this.polish(),
    () => this.harvest() || this.water() || this.sow(),
    () => this.sell(),
    () => this.serve(),
    () => this.load(),
    () => this.deliver(),
    () => this.feedTree(),
    () => this.playInPark(),
  ];

  private wants = (...types: number[]) => types.includes(this.task?.taskType ?? 0);

  /** A task asks for it, or he likes to spend. */
  private buys(price: readonly CfgItem[], type: number, spare: number): boolean {
    return this.wants(type) ? this.affords(price) : !this.temper.isSaver && this.affords(price, spare);
  }

  // ---- deeds

  private takeTask(): unknown {
    const { task } = this;
    if (!task || training(this.player).progress < task.progress) return false;
    if (task.taskType === TaskType.story) this.stories.push(task.nameId);
    return this.ask('C_TRAINING_REWARD', { activityId: TRAINING, taskId: task.taskId }, 3);
  }

  /** Opens what his level allows, and buys what he likes. */
  private build(): unknown {
    const { player } = this;
    const { level } = this.bag;
    for (const { indexId, unlockLevel } of this.rows('Buildding'))
      if (unlockLevel <= level) this.ask('C_BUILDDING_UNLOCK', { indexId }, 2);
    const plot = this.rows('FarmUnlock').find(
      ({ indexId, unlockLv, costItems }) =>
        !plots(player).byId[indexId] && unlockLv <= level && this.affords(costItems),
    );
    if (plot) return this.ask('C_PLANT_UNLOCK', { decorId: plot.indexId }, 2);
    if (!this.opened(Shop_Show)) return false;
    const bed = this.rows('Flowerbed').find(
      ({ id, costItems }) => !beds(player).byId[id] && this.buys(costItems, TaskType.bedUnlocked, 1.3),
    );
    if (bed) return this.ask('C_FLOWERBED_UNLOCK', { indexId: bed.id }, 2);
    const piece = this.rows('Toft').find(
      ({ id, unlockLv, costItems }) =>
        costItems.length > 0 &&
        unlockLv <= level &&
        this.bag.count(id) === 0 &&
        this.buys(costItems, TaskType.decorated, 2),
    );
    return !!piece && this.ask('C_TOFT_BUY', { itemIds: [piece.id] }, 4);
  }

  /** Breeds the simplest flower that he has a card of. Materials that are short are bought. */
  private breed(): unknown {
    const { player, bag } = this;
    if (!this.opened(Cultivate)) return false;
    if (breeding(player).flowerId) return this.ask('C_CULTIVATE_HARVEST', {}, 3);
    const next = this.rows('Flower')
      .filter(({ flowerId }) => bag.flower(flowerId)?.status === FlowerStatus.unlocked)
      .sort((a, b) => a.quality - b.quality)[0];
    if (!next) return this.collect();
    for (const { entityID, value } of next.costItems) {
      const itemId = Number(entityID);
      if (!this.fetch(itemId, value)) this.ask('C_CULTIVATE_REPAIR', { flowerId: next.flowerId, itemId }, 1);
    }
    return this.ask('C_CULTIVATE_PLANT', { itemId: next.flowerId }, 5);
  }

  /** Buys of a material what the shop has for gold, until there is enough. */
  private fetch(itemId: number, count: number): boolean {
    const { player, bag } = this;
    if (bag.count(itemId) < count) this.ask('C_CULTIVATE_SHOP', {});
    for (const [i, { goods, currency }] of shop(player).slots.entries())
      if (goods === itemId && currency === Gold && bag.count(itemId) < count)
        this.ask('C_CULTIVATE_SHOP_BUY', { pos: i + 1 }, 2);
    return bag.count(itemId) >= count;
  }

  /** Looks what the collector has that grows nowhere else. */
  private collect(): unknown {
    if (!this.opened(Collect_Actor) || this.temper.isSaver) return false;
    const offer = this.rows('Exchange').find(({ costItems, rewardItems }) => {
      const card = Number(rewardItems[0].entityID);
      const isFlower = this.rows('Flower').some(({ cardId, unlockLv }) => cardId === card && unlockLv < 0);
      return isFlower && this.bag.count(card) === 0 && this.affords(costItems);
    });
    return !!offer && this.ask('C_COLLECTION_EXCHANGE', { indexId: offer.indexId }, 6);
  }

  private upgrade(): unknown {
    const { bag } = this;
    if (!this.opened(VaseBook)) return false;
    const spare = this.wants(TaskType.upgraded) ? 1 : 1.5;
    const ready = grownFlowers(this.player).find(({ flowerId, quality }) => {
      const { level, seeds } = bag.flower(flowerId)!;
      const { upgrade, coin } = this.row('FlowerQuality', quality);
      return level < upgrade.length && seeds >= upgrade[level - 1] && bag.count(Gold) >= coin[level - 1] * spare;
    });
    return !!ready && this.ask('C_FLOWER_UPGRADE', { itemId: ready.flowerId }, 4);
  }

  /** Draws other bonuses for the stars of his flowers until they are the best. */
  private polish(): unknown {
    const { player, temper } = this;
    if (!this.opened(Flower_Star) || temper.isSaver) return false;
    const worth = ({ additionType, value }: { additionType: number; value: number }) =>
      BONUSES.includes(additionType) ? value : 0;
    for (const flower of grownFlowers(player)) {
      const itemId = flower.flowerId;
      for (const pos of STARS) {
        const star = stars(player).open[itemId]?.[pos];
        if (!star && this.ask('C_FLOWER_STAR_ACTIVATION', { itemId, pos }, 3)) return true;
        if (!star || worth(star) === BEST_BONUS) continue;
        const quality = this.row('FlowerQuality', flower.quality);
        const [gold, material] = starRefreshCosts(flower, quality, this.row('FlowerStarRefresh', pos));
        if (!this.affords([gold], 3) || !this.fetch(Number(material.entityID), material.value)) continue;
        const drawn = this.ask('C_FLOWER_STAR_REFRESH', { itemId, pos }, 1);
        if (drawn && worth(drawn) > worth(star)) this.ask('C_FLOWER_STAR_REPLACE', { itemId, pos }, 1);
        return drawn;
      }
    }
    return false;
  }

  private plotsThat = (holds: (plot: ReturnType<typeof plots>['byId'][number]) => boolean) =>
    Object.entries(plots(this.player).byId).flatMap(([id, plot]) =>
      Number(id) <= FIELD_PLOTS && holds(plot) ? Number(id) : [],
    );

  private harvest(): unknown {
    const decorIds = this.plotsThat((plot) => canReap(plot, this.game.now));
    return decorIds.length > 0 && this.ask('C_PLANT_HARVEST_V2', { decorIds }, 2);
  }

  private water(): unknown {
    const decorIds = this.plotsThat(canWater).slice(0, this.bag.water.amount);
    return decorIds.length > 0 && this.ask('C_PLANT_WATER', { decorIds }, 1 + decorIds.length / STROKE);
  }

  /**
   * Sows what the order, the customers and the train wait for; otherwise what there is least of. Those that take their time
   * to bloom again get half of the garden while he stays, and the rest of it when he leaves.
   */
  private sow(): boolean {
    const { player, bag, game } = this;
    const free = this.plotsThat(canSow).slice(0, bag.water.amount);
    const grown = grownFlowers(player);
    const wanted: [flower: number, count: number][] = Object.entries(orders(player).current.target).map(([id, n]) => [
      Number(id),
      n,
    ]);
    if (this.opened(Order_NPC))
      for (const { recipe, count } of Object.values(orders(player).wishes))
        for (const { entityID } of this.row('Ikebana', recipe).flowerCombinationId)
          wanted.push([Number(entityID), count]);
    if (this.opened(Order_Shop) && market(player).status === 0)
      for (const [id, n] of Object.entries(market(player).goods.target)) wanted.push([Number(id), n]);
    const isLeaving = this.temper.hours.length > 0 && this.end - game.now < FAREWELL;
    const [simple, slow] = [true, false].map((isQuick) => grown.filter(({ quality }) => (quality === 1) === isQuick));
    const suited = isLeaving && slow.length > 0 ? slow : simple;
    const open = this.plotsThat(() => true);
    let room = isLeaving ? open.length : open.length / 2 - this.plotsThat((plot) => canClear(plot, game.now)).length;
    const coming: Record<number, number> = {};
    const stock = (id: number) => bag.count(id) + (coming[id] ?? 0);
    const sown = new Map<number, number[]>();
    for (const plot of free) {
      const able = room > 0 ? grown : simple;
      const [id] =
        wanted.find(([id, count]) => able.some(({ flowerId }) => flowerId === id) && stock(id) < count) ??
        suited.map(({ flowerId }) => flowerId).sort((a, b) => stock(a) - stock(b));
      if (slow.some(({ flowerId }) => flowerId === id)) room--;
      const { cropCount } = this.row('FlowerQuality', this.row('Flower', id).quality);
      coming[id] = (coming[id] ?? 0) + cropCount[bag.flower(id)!.level - 1];
      sown.set(id, [...(sown.get(id) ?? []), plot]);
    }
    return [...sown].filter(([itemId, decorIds]) => this.ask('C_PLANT', { itemId, decorIds }, 2)).length > 0;
  }

  private deliver(): unknown {
    return this.ask('C_FLOWER_ORDER_COMMIT', {}, 3);
  }

  private load(): unknown {
    if (!this.opened(Order_Shop)) return false;
    this.ask('C_FLOWER_MARKET_INFO', {});
    return this.ask('C_FLOWER_MARKET_COMMIT', {}, 3);
  }

  /** Makes what a customer wants. */
  private serve(): unknown {
    const { player, bag, game } = this;
    if (!this.opened(Order_NPC)) return false;
    const place = Object.entries(orders(player).wishes).find(([, { recipe, count, comes }]) => {
      const { vaseId, flowerCombinationId } = this.row('Ikebana', recipe);
      return comes <= game.now && bag.count(vaseId) > 0 && this.affords(flowerCombinationId, count);
    });
    if (!place) return false;
    const [indexId, { recipe: ikebanaId, count }] = place;
    return (
      this.ask('C_IKEBANA_MAKE', { ikebanaId, count }, 3) &&
      this.ask('C_CUSTOMER_ORDER_DEAL', { indexId: Number(indexId), type: 1 }, 2)
    );
  }

  /** Takes what the flower beds have earned, and fills them with the dearest bunches that the flowers allow. */
  private sell(): unknown {
    const { player, bag, game } = this;
    if (!this.opened(Flower_Made_Sell)) return false;
    const all = Object.entries(beds(player).byId);
    const sold = all.find(([, { itemId, harvestTime }]) => itemId && harvestTime <= game.now);
    if (sold) return this.ask('C_FLOWERBED_REWARD', { indexId: Number(sold[0]) }, 1);
    const free = all.find(([, { itemId }]) => !itemId);
    if (!free) return false;
    const indexId = Number(free[0]);
    const spare = (id: number) => bag.count(id) - (orders(player).current.target[id] ?? 0);
    const { maxNum } = this.row('Flowerbed', indexId);
    const [best] = this.rows('Ikebana')
      .filter(({ vaseId }) => bag.count(vaseId) > 0)
      .map(({ id, flowerCombinationId }) => {
        const flowers = flowerCombinationId.map(({ entityID }) => Number(entityID));
        const count = Math.min(maxNum, ...flowers.map(spare));
        return { id, count, worth: count * flowers.reduce((sum, one) => sum + this.row('Flower', one).gold, 0) };
      })
      .sort((a, b) => b.worth - a.worth);
    const least = this.wants(TaskType.vases, TaskType.displayed) ? 1 : BUNCHES;
    if (!best || best.count < least) return false;
    return (
      this.ask('C_IKEBANA_MAKE', { ikebanaId: best.id, count: best.count }, 4) &&
      this.ask('C_FLOWERBED_ON_SHELF', { indexId, itemId: best.id, num: best.count }, 4)
    );
  }

  /** Gives the wish tree whatever makes it bear. */
  private feedTree(): unknown {
    if (!this.opened(Tree)) return false;
    const { status, fruits } = treeOf(this.player);
    if (this.ask('C_TREE_COMPLETE_V2', { groupId: status + 1 }, 3)) return true;
    if (this.ask('C_TREE_HARVEST_V2', { indexId: fruits.map(({ indexId }) => indexId) }, 2)) return true;
    if (fruits.length > 0) return false;
    this.ask('C_TREE_UPGRADE_V2', {}, 2);
    const { itemId } = this.rows('ItemQuality')[0];
    const [recipe] = this.rows('ItemCompose').filter((row) => row.itemId === itemId);
    if (this.bag.count(itemId) === 0)
      this.ask('C_ITEM_COMPOSE', { itemId, composeId: recipe.composeIds[0], num: 1 }, 3);
    return this.ask('C_TREE_SPREAD_MANURE_V2', { itemId }, 2);
  }

  /** Wins a few rounds of each game, for its rank. */
  private playInPark(): boolean {
    const { game } = this;
    if (!this.opened(Happy_Game) || this.rounds >= PARK_ROUNDS) return false;
    const games = this.rows('HappyParadiseV2').filter(({ gameType }) => gameType === GameType.score);
    const { gameId } = games[(new Date(game.now).getHours() + this.rounds++) % games.length];
    this.ask('C_HAPPY_PARADISE_V2', {});
    const round = this.ask('C_HAPPY_PARADISE_GAME_START_V2', { gameId, level: 0 }, 20);
    if (!round) return false;
    const { gameKey } = round;
    return !!this.ask('C_HAPPY_PARADISE_GAME_END_V2', { gameId, type: Outcome.won, gameKey, num: 0 }, 2);
  }
}
