import type { farmFightView } from '../../../../interface/farmfight';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { Config } from '../../../core/config/constants';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { isNewToday, isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { TodayOpenType } from '../../../core/session/settings/names';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GComponent } from '../../../engine/toolkit/component';
import { showHead } from '../../../widgets/heads';
import { renderSaveLab } from '../../../widgets/render/fit';
import { renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { FarmFightNews } from './news';
import type { FarmFightBoxInfo } from './records';
import { Track } from './rules';
import { fieldName } from './visits';

const PACKAGE = 'farmfight';
const WORKER = '290101';
/** Half a cart: it arrives when it touches the line. */
const CART = 58;
const NAME_WIDTH = 480;
const FRAME = 33;
const [NOBODY, SOMEBODY] = [0, 1];
/** Where the foot of the screen lies in a window of the usual height. */
const FOOT = { countBox: 1115, downBox: 1185, btn_home: 1149 } as const;
const BUTTONS = [1, 2, 3, 4, 5] as const;
const PLACES = [1, 2, 3, 4, 5, 6] as const;

type UI = Bound<typeof farmFightView>;
type Car = UI['car1'];

/** Carts on a track between two ends. The player's own workers walk down, those of robbers up. */
export class FarmFightMediator extends BaseRender<UI> {
  private news!: FarmFightNews;
  /** The carts on the field, with their place on the screen. */
  private carts: [car: Car, cart: FarmFightBoxInfo][] = [];
  /** The workers at the carts, by their holders. */
  private readonly workers = new Map<GComponent, BaseAnimation>();

  override awake(): void {
    super.awake();
    const { ui, data } = this;
    data.isInFarm = true;
    data.visitId = Mgr.data.User.userId;
    this.news = new FarmFightNews();
    this.carts = [];
    this.fitWindow(() => {
      const below = (StageUtil.stageHeight - ui.height) / 2;
      for (const [name, y] of Object.entries(FOOT)) ui[name as keyof typeof FOOT].y = y + below;
    });
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_farmfight.jpg');
    for (const car of this.cars) car.visible = false;
    this.showButtons();
    for (const box of [ui.titleBox, ui.titleBox2]) {
      this.addClickEvent(box.btn_close, this.closeMe);
      this.addClickEvent(box.btn_help, this.showHelp);
    }
    this.listen(CommonActivityCmd.FARM_FIGHT_INFO, this.onInfo);
    this.listen(CommonActivityCmd.FARM_FIGHT_INFO_UPDATE, this.showHeader);
    for (const news of [
      CommonActivityCmd.FARM_FIGHT_BOX_UPDATE,
      CommonActivityCmd.FARM_FIGHT_VISIT_UPDATE,
      CommonActivityCmd.FARM_FIGHT_HOME_UPDATE,
    ]) {
      this.listen(news, this.show);
    }
    for (const news of [MainCmd.REDPOINT_FF, MainCmd.UPDATE_ACTIVITY]) this.listen(news, this.showDots);
    this.every(FRAME, this.move);
    this.every(1000, this.showTimes);
    Mgr.local.addTodayOpen(TodayOpenType.FARM_FIGHT);
    this.dispatch(MainCmd.REDPOINT_FF);
    controllers.offers.getFarmFightInfo();
  }

  override sleep(): void {
    const { data } = this;
    data.isInFarm = false;
    for (const worker of this.workers.values()) worker.recover();
    this.workers.clear();
    this.carts = [];
    super.sleep();
    if (!data.isInHome) controllers.offers.leaveFarmFight(data.visitId);
  }

  private get data() {
    return Mgr.data.CommonActivity.FarmFighting;
  }
  private get cars(): Car[] {
    return PLACES.map((place) => this.ui[`car${place}`]);
  }

  // ---- buttons
  private showButtons(): void {
    const { ui, data } = this;
    const open = (id: number) => () => Mgr.module.openModule(id);
    // What things cost there depends on what the player has, which comes with the first answer.
    const isKnown = () => data.level > 0;
    const clicks = {
      1: () => isKnown() && Mgr.module.openModule(ModuleId.FarmFightInfoModule),
      2: open(ModuleId.FarmFightLogModule),
      3: () => (Mgr.plat.isOpenPay() ? Mgr.module.openModule(ModuleId.FarmFightShopModule) : Msg.prompt('暂未开放')),
      4: open(ModuleId.FarmFightListModule),
      5: () => isKnown() && data.isInHome && Mgr.module.openModule(ModuleId.FarmFightFreshModule),
    };
    for (const number of BUTTONS) {
      const button = ui[`btn_${number}`];
      const name = `ff_icon_${number}`;
      renderLoaderByAtlas(button.iconLoader, PACKAGE, name);
      renderLoaderByAtlas(button.titleLoader, TITLES, name);
      button.showCount.selectedIndex = number === 1 ? 1 : 0;
      this.addClickEvent(button, clicks[number]);
    }
    renderLoaderByAtlas(ui.btn_home.titleLoader, TITLES, 'ff_icon_6');
    this.addClickEvent(ui.btn_home, () => !data.isInHome && controllers.offers.leaveFarmFight(data.visitId));
  }

  private showDots(): void {
    const { ui } = this;
    const dots = {
      1: isRed(RedPointType.FF_UPGRADE) || isRed(RedPointType.FF_RECRUIT),
      2: isRed(RedPointType.FF_LOG),
      3: false,
      4: isNewToday(TodayOpenType.FARM_FIGHT_LIST),
      5: false,
    };
    for (const number of BUTTONS) ui[`btn_${number}`].redPoint.visible = dots[number];
  }

  // ---- the field
  private onInfo(): void {
    this.show();
    this.news.tell();
  }

  private show(): void {
    this.showHeader();
    this.showCarts();
  }

  private showHeader(): void {
    const { ui, data } = this;
    const { isInHome, count, usedCount, level } = data;
    ui.isHome.selectedIndex = isInHome ? 0 : 1;
    ui.titleBox.nameLab.text = clientText(Words.ownCartYard);
    if (!isInHome) {
      renderSaveLab(ui.titleBox2.nameLab, clientText(Words.playersCartYard, fieldName(data.visitId)), NAME_WIDTH);
    }
    ui.countBox.visible = isInHome;
    ui.countBox.topLab.text = clientText(Words.idleWorkers, count - usedCount);
    ui.countBox.downLab.text = clientText(Words.totalWorkers, count);
    ui.btn_1.countLab.text = clientText(Words.levelNumber, level);
  }

  private showCarts(): void {
    const { data } = this;
    this.carts = [];
    for (const [i, car] of this.cars.entries()) {
      const place = i + 1;
      const cart = place <= Config.farmFightOtherCfg.boxMax ? data.getBox(data.visitId, place) : undefined;
      car.visible = !!cart?.kind;
      if (!cart?.kind) continue;
      this.carts.push([car, cart]);
      this.showCart(car, cart, cart.kind);
    }
    this.move();
    this.showTimes();
  }

  private showCart(car: Car, cart: FarmFightBoxInfo, { level, icon }: { level: number; icon: string }): void {
    const { Main } = Mgr.data;
    car.levelLab.text = `Lv.${level}`;
    this.textureMgr.addGLoader(car.carLoader, Paths.getFlowerWar(icon));
    car.masterStatus.selectedIndex = cart.isMaster ? SOMEBODY : NOBODY;
    car.otherStatus.selectedIndex = cart.isOther ? SOMEBODY : NOBODY;
    car.direction.selectedIndex = cart.isMasterDirection ? 0 : 1;
    car.timeBox.visible = cart.isMove;
    if (cart.isMaster) {
      car.myLab.text = String(cart.masterCount);
      showHead(this, car.myHead, Main.getPlayer(cart.masterId));
      this.addWorker(car.myDB, 'walk', 45);
    }
    if (cart.isOther) {
      car.otherLab.text = String(cart.otherCount);
      showHead(this, car.otherHead, Main.getPlayer(cart.otherId));
      this.addWorker(car.otherDB, 'walk2', 60);
    }
    this.addClickEvent(car.clickRect, () => Mgr.module.openModule(ModuleId.FarmFightBoxModule, cart), false);
  }

  /** Once there, he stays until the screen closes: his side shows or hides him. */
  private addWorker(holder: GComponent, action: string, y: number): void {
    if (this.workers.has(holder)) return;
    const worker = holder.addSprite(BaseAnimation.create('skel'));
    worker.pos(8, y);
    worker.play(action, -1);
    worker.load(WORKER, 'effect');
    this.workers.set(holder, worker);
  }

  /** Carts are always where the server has them, also after a while in the background. */
  private move(): void {
    const { line_other, line_my } = this.ui;
    const top = line_other.y + CART;
    const foot = line_my.y - CART;
    for (const [car, cart] of this.carts) {
      const place = Math.max(Track.owner, Math.min(Track.robber, cart.realPos()));
      car.y = (top + foot) / 2 - ((place / Track.robber) * (foot - top)) / 2;
    }
  }

  private showTimes(): void {
    const now = serverTime();
    for (const [{ timeBox }, { isMove, EndTime }] of this.carts) {
      timeBox.visible = isMove && EndTime > now;
      if (timeBox.visible) timeBox.timeLab.text = TimeUtil.secondsToHMS((EndTime - now) / 1000);
    }
  }
}
