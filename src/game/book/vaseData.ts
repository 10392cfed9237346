import type { Cfg } from '../../core/config/tables';
import type { CfgItem } from '../../core/config/tables/cells';
import type { FlowerStar } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { FlowerStarInfo } from './flowerStarInfo';
import { levelPrice } from './levelRules';
import { collectionId } from './rewardRules';
import { starRefreshCosts } from './starRules';

/** Announced when the pages of a flower have closed. */
export const CLOSE_FLOWER_SHOW = 'CLOSE_FLOWER_SHOW';

/** The pages of a gift in the book. */
export const GiftStateEnum = { FRAME_0: 0, FRAME_1: 1, FRAME_2: 2, FRAME_3: 3 } as const;

/** The values of a flower that grow with its level, as the book numbers them. */
export const growing = [
  'frequency',
  'interval',
  'seedProp',
  'cropCount',
  'baodi',
] as const satisfies (keyof Cfg<'FlowerQuality'>)[];

/** The levels at which a value changes. */
export const stepsOf = (values: readonly number[]): number[] =>
  values.flatMap((value, i) => (i > 0 && value !== values[i - 1] ? [i + 1] : []));

/** The book of flowers and vases: the rewards that were taken from it, and the stars of the flowers. */
export class VaseData {
  /** Ids of flowers and vases, and of complete vases. Nothing waits before the server has told them. */
  rewards: number[] | null = null;
  /** Those of the garden that is visited, while one is. */
  private readonly flowerStars = new Map<number, FlowerStarInfo>();
  private readonly flowerUpgradeDetail = new Map<string, number[]>();

  isReward(id: number): boolean {
    return !!this.rewards?.includes(id);
  }

  addReward(id: number): void {
    if (!this.isReward(id)) this.rewards?.push(id);
  }

  /** How many flowers of a vase the player has grown. */
  getRewardCount(vaseId: number): number {
    return flowersOf(vaseId).filter(isGrown).length;
  }

  /** The rewards that wait. Whether the vase itself is there is for the caller to know. */
  getLeftCount(vaseId: number): number {
    if (!this.rewards || !Mgr.cfg.row('FlowerVase', vaseId)) return 0;
    const flowers = flowersOf(vaseId).filter((id) => isGrown(id) && !this.isReward(id)).length;
    const isCollectionLeft = this.isOwnAll(vaseId) && !this.isReward(collectionId(vaseId));
    return flowers + Number(isCollectionLeft) + Number(!this.isReward(vaseId));
  }

  isOwnAll(vaseId: number): boolean {
    return Mgr.data.Main.Bag.isVaseUnlocked(vaseId) && flowersOf(vaseId).every(isGrown);
  }

  isRewardAll(vaseId: number): boolean {
    const rewards = [...flowersOf(vaseId), collectionId(vaseId), vaseId];
    return Mgr.data.Main.Bag.isVaseUnlocked(vaseId) && rewards.every((id) => this.isReward(id));
  }

  /** The levels at which a flower of the quality gets better in one of its values, which are numbered from 1. */
  getFlowerUpgradeDetail(quality: number, kind: number): number[] {
    const key = `${quality} ${kind}`;
    let levels = this.flowerUpgradeDetail.get(key);
    if (!levels) {
      const column = growing[kind - 1];
      levels = column ? stepsOf(Mgr.cfg.row('FlowerQuality', quality)?.[column] ?? []) : [];
      this.flowerUpgradeDetail.set(key, levels);
    }
    return levels;
  }

  /** What the next level of the player's flower takes; nothing at the highest. */
  nextLevel({ flowerId, quality }: Cfg<'Flower'>): ReturnType<typeof levelPrice> {
    const row = Mgr.cfg.row('FlowerQuality', quality);
    return row && levelPrice(row, Mgr.data.Main.Bag.getFlower(flowerId)?.level ?? 1);
  }

  /** The flower is grown, and the player has the seeds for its next level. */
  canRise(row: Cfg<'Flower'>): boolean {
    const next = this.nextLevel(row);
    return !!next && isGrown(row.flowerId) && Mgr.data.getItemCount(row.seedId) >= next.seeds;
  }

  parseStarInfo(stars: readonly FlowerStar[]): void {
    this.flowerStars.clear();
    for (const star of stars) this.setStarInfo(star);
  }

  setStarInfo(star: FlowerStar | undefined): void {
    if (!star) return;
    const info = this.flowerStars.get(star.itemId) ?? new FlowerStarInfo();
    info.setPB(star);
    this.flowerStars.set(info.id, info);
  }

  getFlowerStar(flowerId: number): FlowerStarInfo | undefined {
    return this.flowerStars.get(whole(flowerId));
  }

  getFlowerStarCount(flowerId: number): number {
    return this.getFlowerStar(flowerId)?.starCount ?? 0;
  }

  /** What another bonus for a star costs, by its place from 1. */
  starCosts(flowerId: number, pos: number): CfgItem[] {
    const flower = Mgr.cfg.row('Flower', flowerId);
    const quality = Mgr.cfg.row('FlowerQuality', flower?.quality ?? 0);
    const row = Mgr.cfg.row('FlowerStarRefresh', pos);
    return flower && quality && row ? starRefreshCosts(flower, quality, row) : [];
  }
}

const flowersOf = (vaseId: number): number[] => (Mgr.cfg.row('FlowerVase', vaseId)?.flowerIds ?? []).map(whole);
const isGrown = (flowerId: number): boolean => Mgr.data.Main.Bag.isCultivated(flowerId);
