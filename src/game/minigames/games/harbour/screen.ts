import type {
  happyGameShipView,
  hg_ship_boat,
  hg_ship_boat_item,
  hg_ship_farm,
} from '../../../../../interface/happygame';
import { BaseAnimation } from '../../../../core/avatar/baseAnimation';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../../core/framework/tween/tweenUtil';
import { Msg } from '../../../../core/platform/prompt/msg';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GComponent } from '../../../../engine/toolkit/component';
import { renderPbAndSlider } from '../../../../widgets/render/fit';
import { getIconUrl, renderLoader } from '../../../../widgets/render/itemIcons';
import { partOf } from '../../../../widgets/rewards';
import { GameId } from '../../park/games';
import { effectAt, fly, newPicture } from '../../run/flying';
import { GameScreen } from '../../run/gameScreen';
import { parkScreen } from '../../run/parkScreen';
import { newPiece } from '../../run/pieces';
import { roll } from '../../run/random';
import { type Boat, type Farm, Harbour, type HarbourLevel, type Load, type Plot } from './rules';

type BoatView = Bound<typeof hg_ship_boat>;
type FarmView = Bound<typeof hg_ship_farm>;
type PlotView = FarmView['item0'];
const Status = { locked: 1, open: 2 } as const;
const FARMS = 8;
/** The farms stand in two rows of four in the middle of the quay. Few of them are larger. */
const QUAY = { x: 375, y: 1050, width: 736, height: 500 };
const FARM = { width: 184, height: 250, columns: 4, largest: 1.7 };
const FLIGHT = 500;
/** From the last flower to the new house (ms). */
const BUILDING = 600;

const pictureOf = (name: string): string => Paths.getHappyGame(name);
const plotsOf = (view: FarmView): PlotView[] => [view.item0, view.item1, view.item2, view.item3];

/** Flowers from the quay's farms are loaded onto boats, whose coins open more plots. */
export class HappyGameShipMediator extends GameScreen<Bound<typeof happyGameShipView>> {
  protected readonly rules = { gameId: GameId.SHIP, background: 'hg_ship.jpg', canRevive: true, waitsOnLeave: true };
  private layout!: HarbourLevel;
  private harbour!: Harbour;
  private readonly boats = new Map<Boat, BoatView>();
  /** Boats come and go from the first moment of play on, but not while the time is up. */
  private isMoving = false;

  protected begin(): void {
    const { ui } = this;
    const layout = Mgr.cfg.row('HGShipLevel', this.level);
    if (!layout) {
      this.end(false);
      return;
    }
    this.layout = layout;
    this.harbour = new Harbour(layout, roll);
    this.boats.clear();
    this.isMoving = false;
    ui.levelLab.text = clientText(Words.gameStage, this.level);
    ui.countBox.visible = true;
    for (const [loader, name] of [
      [ui.riverLoader, 'ship_river'],
      [ui.buildLoader, 'ship_old'],
      [ui.roleLoader, 'ship_role'],
      [ui.boatSign, 'ship_boat'],
    ] as const) {
      this.textureMgr.addGLoader(loader, pictureOf(name));
    }
    // At hand when it is built, so that the place never stands empty.
    const newHouse = newPicture(ui, pictureOf('ship_new'), ui.buildLoader.width);
    newHouse.visible = false;
    this.onRelease(() => newHouse.dispose());
    this.sparkle(ui.aniShow2, 'tx_xiaoyouxi_05');
    for (let place = 0; place < FARMS; place++) this.farmView(place).visible = false;
    for (const farm of this.harbour.farms) this.showFarm(farm);
    this.placeFarms();
    this.drawCounts();
    TimeMgr.me.addFrame(this.move, this);
    this.onRelease(() => {
      TimeMgr.me.removeFrame(this.move, this);
      TweenUtil.clearTarget(ui.buildLoader);
    });
    this.start(layout.time);
  }

  protected override play(seconds?: number): void {
    super.play(seconds);
    this.isMoving = true;
    if (this.harbour.boats.length === 0) this.harbour.start(serverTime());
  }

  protected override onTimeUp(): void {
    this.isMoving = false;
    super.onTimeUp();
  }

  /** An effect that goes on as long as its place is there. */
  private sparkle(place: GComponent, name: string): void {
    const effect = place.addSprite(BaseAnimation.create('skel'), 0, 0);
    effect.play('animation', 0);
    effect.load(name, 'effect');
  }

  // ---- each frame

  private move(): void {
    if (!this.isMoving || this.isOver) return;
    const now = serverTime();
    this.harbour.update(now);
    for (const farm of this.harbour.farms) this.drawFarm(farm, now);
    const boats = new Set(this.harbour.boats);
    for (const [boat, view] of this.boats) {
      if (boats.has(boat)) continue;
      this.boats.delete(boat);
      view.dispose();
    }
    for (const boat of boats) this.drawBoat(boat, now);
  }

  private drawBoat(boat: Boat, now: number): void {
    const view = this.boats.get(boat) ?? this.newBoat(boat);
    const { x, y } = boat.at(now);
    view.setXY(x + view.width / 2, y + view.height / 2);
    const isDocked = boat.isDocked(now);
    view.list.visible = view.pb.visible = isDocked;
    if (isDocked) renderPbAndSlider(view.pb, boat.patience(now) * 100, true);
  }

  private newBoat(boat: Boat): BoatView {
    const view = newPiece<BoatView>(this, 'hg_ship_boat', this.ui.itemView);
    this.boats.set(boat, view);
    this.textureMgr.addGLoader(view.shipLoader, pictureOf('ship_boat'));
    this.sparkle(view.aniShow, 'tx_xiaoyouxi_07');
    view.list.itemRenderer = (i: number, item: Bound<typeof hg_ship_boat_item>) => {
      const { flower, left } = boat.orders[i];
      item.show.selectedIndex = left > 0 ? 0 : 1;
      item.countLab.text = String(left);
      renderLoader(this.textureMgr, item.iconLoader, flower, false);
    };
    view.list.numItems = boat.orders.length;
    return view;
  }

  // ---- farms

  private farmView(place: number): FarmView {
    return partOf<FarmView>(this.ui, `farm${place}`)!;
  }

  private placeFarms(): void {
    const spots = this.harbour.farms.map(({ place }) => ({
      view: this.farmView(place),
      column: place % FARM.columns,
      row: Math.floor(place / FARM.columns),
    }));
    const [columns, rows] = [spots.map(({ column }) => column), spots.map(({ row }) => row)];
    const [left, top] = [Math.min(...columns), Math.min(...rows)];
    const width = FARM.width * (Math.max(...columns) + 1 - left);
    const height = FARM.height * (Math.max(...rows) + 1 - top);
    const scale = Math.min(FARM.largest, QUAY.width / width, QUAY.height / height);
    for (const { view, column, row } of spots) {
      view.setScale(scale);
      view.setXY(
        QUAY.x + scale * (FARM.width * (column - left) - width / 2),
        QUAY.y + scale * (FARM.height * (row - top) - height / 2),
      );
    }
  }

  private showFarm(farm: Farm): void {
    const view = this.farmView(farm.place);
    view.visible = true;
    for (const [i, item] of plotsOf(view).entries()) {
      const plot = farm.plots[i];
      item.status.selectedIndex = plot.isOpen ? Status.open : Status.locked;
      item.costLab.text = String(plot.price);
      this.textureMgr.addGLoader(item.iconLoader, Paths.getFarmFlower(`${farm.flower}_2`));
      renderLoader(this.textureMgr, item.showIcon.iconLoader, farm.flower, false);
      this.addClickEvent(item.rect, () => this.unlock(plot, item), false);
      this.addClickEvent(item.showIcon, () => this.pick(farm, plot, item), false);
    }
    this.drawFarm(farm, serverTime());
  }

  /** A plot that rests grows its next flower. */
  private drawFarm({ place, plots, rest, refusedUntil }: Farm, now: number): void {
    for (const [i, { iconLoader, showIcon }] of plotsOf(this.farmView(place)).entries()) {
      const grown = Math.min(1, 1 - (plots[i].ready - now) / rest);
      const isReady = grown === 1;
      showIcon.iconLoader.visible = isReady;
      showIcon.cdImg.visible = !isReady;
      showIcon.cdImg.fillAmount = grown;
      showIcon.img_no.visible = !isReady && now < refusedUntil;
      iconLoader.setScale(0.3 + 0.7 * grown);
    }
  }

  private unlock(plot: Plot, item: PlotView): void {
    if (!this.isOpen || plot.isOpen) return;
    if (!this.harbour.unlock(plot)) {
      Msg.promptText(Words.notEnoughCoins);
      return;
    }
    this.playSoundEffect('Sound_Common_05');
    item.status.selectedIndex = Status.open;
    this.drawCounts();
  }

  private pick(farm: Farm, plot: Plot, item: PlotView): void {
    const now = serverTime();
    if (!this.isOpen || !this.harbour.canPick(plot, now)) return;
    const load = this.harbour.pick(farm, plot, now);
    if (!load) {
      this.playSoundEffect('Sound_Wrong_01');
      return;
    }
    this.playSoundEffect('Sound_Harvest_01');
    const url = getIconUrl(farm.flower, false);
    fly(this, url, item, this.boats.get(load.boat)!, { ms: FLIGHT, done: () => this.land(load) });
  }

  // ---- boats

  private land(load: Load): void {
    const { harbour, ui } = this;
    if (this.isOver || harbour.isWon) return;
    const isLoaded = harbour.land(load, serverTime());
    const view = this.boats.get(load.boat);
    if (view) view.list.numItems = load.boat.orders.length;
    if (!isLoaded) return;
    this.playSoundEffect('Sound_Right_01');
    this.drawCounts();
    if (!harbour.isWon) return;
    this.holdWin();
    ui.countBox.visible = false;
    TweenUtil.get(ui.buildLoader)
      .wait(BUILDING)
      .then(() => {
        this.textureMgr.addGLoader(ui.buildLoader, pictureOf('ship_new'));
        effectAt(this, ui.aniShow, ui.aniShow, { x: 0, y: 0 }, 'tx_xiaoyouxi_06', 'animation', () => this.end(true));
      });
  }

  private drawCounts(): void {
    const { ui, harbour, layout } = this;
    ui.countLab1.text = HtmlUtil.getNumText(harbour.coins, layout.needCoin);
    ui.countLab2.text = HtmlUtil.getNumText(harbour.loaded, layout.needOrder);
  }
}

export const screens = [parkScreen(ModuleId.HappyGameShipModule, 'happyGameShipView', HappyGameShipMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
