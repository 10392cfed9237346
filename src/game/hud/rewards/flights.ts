import { FixedItemId, ItemKind } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { Ease } from '../../../engine/display/ease';
import { Point } from '../../../engine/display/geometry';
import type { GObject } from '../../../engine/toolkit/object';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { FlyingPieces } from './flyingPieces';

/** The places where rewards are counted. The screen that shows one tells where it stands. */
export const PosType = {
  EXP: 1,
  WATER: 2,
  GOLD: 3,
  DIAMOND: 4,
  BAG: 5,
  VASEBOOK: 6,
  ACTIVITY_COIN: 7,
  BMC: 8,
  H_P_1: 9,
  H_P_2: 10,
  H_P_3: 11,
  H_P_4: 12,
} as const;

const targets: Record<number, number | undefined> = {
  [FixedItemId.Exp]: PosType.EXP,
  [FixedItemId.Gold]: PosType.GOLD,
  [FixedItemId.Diamond]: PosType.DIAMOND,
  [FixedItemId.Water]: PosType.WATER,
  [FixedItemId.GoalsPoint]: PosType.ACTIVITY_COIN,
  [FixedItemId.MonthCardPoint]: PosType.BMC,
  20030042: PosType.H_P_1,
  20030043: PosType.H_P_2,
  20030044: PosType.H_P_3,
  20030045: PosType.H_P_4,
};

/** Rights and the like have no place where they are counted. */
const hidden: readonly number[] = [FixedItemId.VipDays, FixedItemId.FreeVideo, 60010005, 60010007];

const ICON_SIZE = 0.7;
const LANDED_SIZE = 0.5;

interface Place {
  readonly x: number;
  readonly y: number;
}

/** How a thing flies, if not at once from the middle of what the player sees to where it is counted. */
export interface Flight {
  /** In ms. */
  delay?: number;
  /** A point of the stage. */
  from?: Place;
  /** A point of the layer over the screens. */
  to?: Place;
  landed?(): void;
}

/** Lets what the player gains fly to where it is counted, and pictures and words rise. */
export class Flights {
  private readonly places = new Map<number, Place>();
  private readonly pieces = new FlyingPieces();

  /** A game begins. Its screens tell where they count. */
  startup(): void {
    this.places.clear();
  }

  /** Takes a point of the layer over the screens. */
  setPosition(target: number, x: number, y: number): void {
    this.places.set(target, { x, y });
  }

  showItemGet(itemId: number, count: number, { delay = 0, from, to, landed }: Flight = {}): void {
    if (itemId === FixedItemId.GuildMoney) return;
    const piece = this.itemPiece(itemId, count);
    if (!piece) return;
    const { x, y } = from ? onLayer(from.x, from.y) : middleFor(piece);
    piece.setXY(x, y);
    const kind = this.targetOf(itemId);
    const end = to ?? this.places.get(kind);
    const isBag = !to && kind === PosType.BAG;
    if (isBag) Mgr.startModule.mainMediator?.showBag();
    const arrive = () => {
      this.pieces.give('showItem', piece);
      if (isBag) Mgr.startModule.mainMediator?.hideBag();
      landSound(itemId);
      landed?.();
      if (itemId === FixedItemId.Diamond) this.updateDiamond();
    };
    const fly = () => {
      piece.visible = true;
      TweenUtil.get(piece)
        .to({ x: x + scatter(200), y: y - 100 }, 200)
        .to({ y: y + 100 + scatter(100) }, 1000, Ease.bounceOut)
        .to({ ...end, scaleX: LANDED_SIZE, scaleY: LANDED_SIZE }, 1000)
        .call(arrive);
    };
    piece.visible = delay <= 0;
    if (delay > 0) TimeMgr.me.setTimeOut(fly, this, delay);
    else fly();
  }

  /** From one point of the layer straight to another. */
  showItemTo(itemId: number, count: number, from: Place, to: Place): void {
    const piece = this.itemPiece(itemId, count);
    if (!piece) return;
    piece.setXY(from.x, from.y);
    TweenUtil.get(piece)
      .to({ x: to.x, y: to.y, scaleX: LANDED_SIZE, scaleY: LANDED_SIZE }, 1000)
      .call(() => {
        this.pieces.give('showItem', piece);
        landSound(itemId);
      });
  }

  showImageUp(url: string, ms: number, rise: number, x?: number, y?: number): void {
    const piece = this.pieces.take('showIcon');
    Mgr.startModule.textureMgr.addGLoader(piece.iconImg, url);
    this.rise(piece, ms, rise, x, y, () => this.pieces.give('showIcon', piece));
  }

  showLabelUp(text: string, size: number, color: string, ms: number, rise: number, x?: number, y?: number): void {
    const piece = this.pieces.take('showLabel');
    const { desLab } = piece;
    Object.assign(desLab, { fontSize: size, color, text });
    piece.setSize(desLab.width, desLab.height);
    this.rise(piece, ms, rise, x, y, () => this.pieces.give('showLabel', piece));
  }

  /** One flower hops out of a technology plot. Takes a point of the stage. */
  playTechFlowerEffect(itemId: number, _count: number, stageX: number, stageY: number): void {
    const icon = Mgr.cfg.row('Item', itemId)?.icon;
    if (!icon) return;
    const piece = this.pieces.take('showFlowerAni');
    Mgr.startModule.textureMgr.addGLoader(piece.iconImg, Paths.getFarmFlower(`${icon}_3`));
    piece.countLab.text = '';
    piece.iconImg.setScale(1.5);
    const spread = Math.random();
    const side = spread > 0.5 ? spread : -spread;
    const middle = onLayer(stageX, stageY);
    const [x, y] = [middle.x + 100 * side, middle.y + 20 * side];
    const height = 100 + 200 * Math.random();
    const endX = x - (100 + 300 * (Math.random() - 0.5));
    piece.setXY(x, y);
    TweenUtil.get(piece)
      .to({ x: (x + endX) / 2, y: y - height, scaleX: 2.5, scaleY: 2.5 }, 300)
      .to({ x: endX, y, scaleX: 1, scaleY: 1 }, 500, Ease.bounceOut)
      .call(() => this.pieces.give('showFlowerAni', piece));
  }

  /** Diamonds have landed. */
  updateDiamond(): void {}

  private itemPiece(itemId: number, count: number) {
    if (hidden.includes(itemId) || !Mgr.cfg.row('Item', itemId)) return null;
    const piece = this.pieces.take('showItem');
    renderLoader(Mgr.startModule.textureMgr, piece.iconImg, itemId, false);
    piece.iconImg.setScale(ICON_SIZE);
    piece.countLab.text = count ? `x${count}` : '';
    return piece;
  }

  /** What has no place of its own on the screen goes to the bag. */
  private targetOf(itemId: number): number {
    const isSeed = Mgr.cfg.row('Item', itemId)?.type === ItemKind.Seed;
    const target = targets[itemId] ?? (isSeed ? PosType.VASEBOOK : PosType.BAG);
    return this.places.has(target) ? target : PosType.BAG;
  }

  private rise(piece: GObject, ms: number, height: number, x?: number, y?: number, done?: () => void): void {
    const middle = middleFor(piece);
    piece.setXY(x ?? middle.x, y ?? middle.y);
    TweenUtil.get(piece)
      .to({ y: piece.y - height }, ms)
      .call(() => done?.());
  }
}

/** Up to half of a width to either side. */
const scatter = (width: number): number => (Math.random() - 0.5) * width;

const landSound = (itemId: number) => itemId === FixedItemId.Gold && SoundMgr.me.playEffect('Sound_Coins_01');

const middleFor = ({ width, height }: GObject) => ({
  x: (StageUtil.stageWidth - width) / 2,
  y: (StageUtil.stageHeight - height) / 2,
});

function onLayer(stageX: number, stageY: number): { x: number; y: number } {
  const point = new Point(stageX, stageY);
  return LayerManager.instance.get2dLayerByType('effect')?.globalToLocal(point) ?? point;
}
