import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { GComponent } from '../../../engine/toolkit/component';
import { PosType } from '../rewards/flights';
import { MainIcon } from './mainIcon';
import type { UI_iconColumn, UI_main } from './ui';

const { MULTI_TIP, SECOND_DAY_REWARD, WATER_GIFT_LIMIT, Video_Income, VIP_Right } = ActAndFunType;
const { Personal_Goal1, Personal_Goal2, Personal_Goal3, Hundred_Flower } = ActAndFunType;
const goals: readonly number[] = [Personal_Goal1, Personal_Goal2, Personal_Goal3, Hundred_Flower];

const ICON_HEIGHT = 100;
/** An icon takes this much more with a countdown below it. */
const TIME_HEIGHT = 20;
/** How much of a column is seen: the left one ends over the guild's board, the right one over the flower that is bred. */
const Seen = { left: 690, right: 562 };
/** So much is seen of an icon that tells of more: its picture, without the name. A mere rim would look like dirt on the garden. */
const PICTURE = 62;

/** Where the icons of one stack stand, and how high the stack gets. */
export function stackPlaces(timed: readonly boolean[]): { places: number[]; height: number } {
  let height = 0;
  const places = timed.map((isTimed) => {
    const y = height;
    height += ICON_HEIGHT + (isTimed ? TIME_HEIGHT : 0);
    return y;
  });
  return { places, height };
}

/** How much of a stack is seen in so much room: all of it, or whole icons and the picture of the next one. */
export function seenOf({ places, height }: { places: number[]; height: number }, room: number): number {
  return height <= room ? height : (places.findLast((y) => y + PICTURE <= room) ?? 0) + PICTURE;
}

interface Column {
  room: number;
  ui: UI_iconColumn;
  icons: Map<number, MainIcon>;
  rows: () => readonly Cfg<'FunBtn'>[];
  /** Functions that stand beside the column, in a stack of their own. */
  beside: readonly number[];
  /** Functions whose time stands inside the icon. */
  inside: readonly number[];
}

/** The functions and activities that are open now, in a column on each side. */
export class IconColumns {
  private readonly left: Column;
  private readonly right: Column;

  constructor(
    private readonly ui: UI_main,
    private readonly bind: (icon: MainIcon) => void,
  ) {
    this.left = {
      room: Seen.left,
      ui: ui.leftIcons,
      icons: new Map(),
      rows: () => Mgr.way.getLeftFuns(),
      beside: [MULTI_TIP, SECOND_DAY_REWARD],
      inside: [],
    };
    this.right = {
      room: Seen.right,
      ui: ui.rightIcons,
      icons: new Map(),
      rows: () => Mgr.way.getRightFuns(),
      beside: [WATER_GIFT_LIMIT],
      inside: [Video_Income, VIP_Right],
    };
    for (const column of [this.left, this.right]) {
      column.ui.icons.scrollPane!.onScroll(() => this.fadeEnds(column), this);
    }
  }

  /** By the id of its row. */
  getMainIcon(id: number): MainIcon | undefined {
    return this.left.icons.get(id) ?? this.right.icons.get(id);
  }

  iconOf(functionId: number): MainIcon | undefined {
    return [...this.left.icons.values(), ...this.right.icons.values()].find(({ cfg }) => cfg.funId === functionId);
  }

  rebuild(): void {
    this.rebuildColumn(this.left);
    this.rebuildColumn(this.right);
    this.updateTimes();
  }

  /** A column tells that one of its icons has something. */
  checkRed(): void {
    for (const { icons, ui, beside } of [this.left, this.right]) {
      ui.redPoint.visible = [...icons.values()].some(
        (icon) => !beside.includes(icon.cfg.funId) && icon.ui.visible && icon.ui.redPoint.visible,
      );
    }
  }

  /** Inside two icons stands how long their rights still last. */
  updateTimes(): void {
    const { isVideoFree, videoRewardTime, vipTime } = Mgr.data.User;
    const { secondsToWordDHM, secondsToWordHMS } = TimeUtil;
    this.showTime(Video_Income, videoRewardTime, isVideoFree ? secondsToWordDHM : secondsToWordHMS);
    this.showTime(VIP_Right, vipTime, secondsToWordDHM);
  }

  private showTime(functionId: number, end: number, words: (seconds: number) => string): void {
    const left = end - serverTime();
    this.iconOf(functionId)?.showTimeInside(left > 0 ? words(left / 1000) : null);
  }

  private rebuildColumn(column: Column): void {
    const { icons, icons2, fold } = column.ui;
    for (const icon of column.icons.values()) icon.ui.visible = false;
    const rows = column.rows();
    const aside = rows.filter(({ funId }) => column.beside.includes(funId));
    const inColumn = rows.filter((row) => !aside.includes(row));
    const stack = this.fill(icons.itemView, column, inColumn);
    icons.itemView.height = stack.height;
    icons.height = seenOf(stack, column.room);
    // Alone it would stand in the middle of the garden.
    fold.visible = inColumn.length > 0;
    this.fill(icons2, column, aside);
    this.fadeEnds(column);
  }

  /** Puts icons one below the other. */
  private fill(stack: GComponent, column: Column, rows: readonly Cfg<'FunBtn'>[]): ReturnType<typeof stackPlaces> {
    const timed = rows.map(({ needTime, funId }) => needTime === 1 && !column.inside.includes(funId));
    const stacked = stackPlaces(timed);
    for (const [i, row] of rows.entries()) {
      const icon = this.iconIn(column, row);
      icon.ui.visible = true;
      icon.updateIcon();
      icon.ui.setXY(10, stacked.places[i]);
      stack.addChild(icon.ui);
      if (goals.includes(row.funId)) this.aimCoins(icon, column);
    }
    return stacked;
  }

  /** What is partly outside fades: it tells that there is more, and isn't cut over the open garden. */
  private fadeEnds({ ui, icons, beside }: Column): void {
    const { posY: top, viewHeight } = ui.icons.scrollPane!;
    for (const { cfg, ui: icon } of icons.values()) {
      if (beside.includes(cfg.funId)) continue;
      const end = icon.y + ICON_HEIGHT + (icon.timeBox.visible ? TIME_HEIGHT : 0);
      const out = Math.max(0, top - icon.y, end - top - viewHeight);
      icon.alpha = Math.max(0, 1 - out / ICON_HEIGHT);
      icon.touchable = icon.alpha > 0;
    }
  }

  private iconIn(column: Column, row: Cfg<'FunBtn'>): MainIcon {
    let icon = column.icons.get(row.id);
    if (!icon) {
      icon = new MainIcon(row, () => this.checkRed());
      column.icons.set(row.id, icon);
      this.bind(icon);
    }
    return icon;
  }

  /** The event's coins fly to its icon. */
  private aimCoins({ ui }: MainIcon, column: Column): void {
    if (column !== this.right) return;
    Mgr.ani.setPosition(PosType.ACTIVITY_COIN, ui.x + 620 + ui.width / 2, ui.y + this.ui.rightIcons.y + ui.height / 2);
  }
}
