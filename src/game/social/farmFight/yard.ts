import type { farmFightInfoView, ff_info_item } from '../../../../interface/farmfight';
import { Config } from '../../../core/config/constants';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showHead } from '../../../widgets/heads';
import { renderImgOrLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { hasAll } from './farmFightingData';
import type { FarmFightBoxInfo } from './records';
import { askPlayer } from './tip';
import { fieldName, goToField } from './visits';

type UI = Bound<typeof farmFightInfoView>;
type Row = Bound<typeof ff_info_item>;
/** Pages of the shop. */
const Goods = { planks: 1, cakes: 2 } as const;
const GAP = 20;
const BACK_MARGIN = 50;

const amountOf = ({ entityID, value }: CfgItem): string =>
  HtmlUtil.getColorText(value, TextColor.Red) + Mgr.cfg.getItemName(Number(entityID));

/** The player's own yard: its level, its workers, their power, and the carts that they push now. */
export class FarmFightInfoMediator extends BaseRender<UI> {
  private rows!: ItemListRender<FarmFightBoxInfo, Row>;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { upCostId, recruitCostId, powerId } = Config.farmFightOtherCfg;
    textureMgr.addPanelBg(ui.bgLoader, 'ff_info_bg.png');
    textureMgr.addPanelBg(ui.bgLoader2, 'ff_info_bg2.png');
    ui.titleLab.text = clientText(Words.ownCartTeam);
    ui.infoBox1.btn_cost.desLab.text = clientText(Words.upgradeTeam);
    ui.infoBox2.btn_cost.desLab.text = clientText(Words.hireWorkers);
    ui.boLab.text = clientText(Words.cartsBeingPushed);
    ui.infoBox1.status.selectedIndex = 0;
    ui.infoBox2.status.selectedIndex = 1;
    for (const [box, id, add] of [
      [ui.resBox1, upCostId, () => this.openShop(Goods.planks, '暂未开放')],
      [ui.resBox2, recruitCostId, () => this.openShop(Goods.cakes, '暂未开放')],
      [ui.resBox3, powerId, this.buyPower],
    ] as const) {
      renderLoader(textureMgr, box.iconLoader, id);
      this.addClickEvent(box.btn_add, add);
    }
    this.addClickEvent(ui.infoBox1.btn_cost, this.upgrade);
    this.addClickEvent(ui.infoBox2.btn_cost, this.recruit);
    this.rows = this.list(ui.catList, (row: Row, cart: FarmFightBoxInfo) => this.drawRow(row, cart));
    for (const news of [
      CommonActivityCmd.FARM_FIGHT_INFO_UPDATE,
      CommonActivityCmd.FARM_FIGHT_BOX_UPDATE,
      CommonActivityCmd.FARM_FIGHT_INFO,
      MainCmd.AMOUNT_UPDATE,
    ]) {
      this.listen(news, this.show);
    }
    this.show();
  }

  private get data() {
    return Mgr.data.CommonActivity.FarmFighting;
  }

  private show(): void {
    const { ui, data } = this;
    const { upCostId, recruitCostId } = Config.farmFightOtherCfg;
    ui.resBox1.countLab.text = String(Mgr.data.getItemCount(upCostId));
    ui.resBox2.countLab.text = String(Mgr.data.getItemCount(recruitCostId));
    ui.resBox3.countLab.text = String(data.power);
    ui.infoBox1.desLab.text = `Lv.${data.level}`;
    ui.infoBox2.desLab.text = `${data.count}/${data.recruitLimit}`;
    this.showPrice(ui.infoBox1.btn_cost, data.nextLevel?.costItems);
    this.showPrice(ui.infoBox2.btn_cost, data.nextWorker?.costItems);
    ui.restLab.text = clientText(Words.idleWorkers, data.count - data.usedCount);
    ui.allLab.text = clientText(Words.totalWorkers, data.count);
    const parts = [ui.img_cat, ui.restLab, ui.allLab];
    ui.img_cat.x = (ui.width - parts.reduce((sum, { width }) => sum + width, 0) - 2 * GAP) / 2;
    renderImgOrLab(parts, [GAP, GAP]);
    const isBusy = data.myWorkingBoxs.length > 0;
    ui.catList.visible = isBusy;
    ui.noBox.visible = !isBusy;
    if (isBusy) this.rows.render([...data.myWorkingBoxs]);
  }

  /** After the last step there is nothing to pay for. */
  private showPrice(button: UI['infoBox1']['btn_cost'], costs: readonly CfgItem[] | undefined): void {
    button.visible = costs !== undefined;
    if (!costs?.[0]) return;
    renderLoader(this.textureMgr, button.iconLoader, Number(costs[0].entityID));
    button.countLab.text = String(costs[0].value);
  }

  // ---- the yard grows
  private openShop(page: number, refusal: string): void {
    if (Mgr.plat.isOpenPay()) {
      this.closeMe();
      Mgr.module.openModule(ModuleId.FarmFightShopModule, page);
    } else Msg.prompt(refusal);
  }

  /** What is short can be bought. */
  private checkCosts(costs: readonly CfgItem[], page: number): boolean {
    if (hasAll(costs)) return true;
    this.openShop(page, '材料不足');
    return false;
  }

  private upgrade(): void {
    const { nextLevel } = this.data;
    if (nextLevel && this.checkCosts(nextLevel.costItems, Goods.planks)) controllers.offers.upgradeFarmFight();
  }

  private recruit(): void {
    const { nextWorker, hasRoom } = this.data;
    if (!hasRoom) Msg.promptText(Words.allWorkersHired);
    else if (nextWorker && this.checkCosts(nextWorker.costItems, Goods.cakes)) controllers.offers.recruitFarmFight();
  }

  private buyPower(): void {
    // What is on its way has raised the price already.
    const times = this.data.buyTimes + Busy.sent('C_FLOWER_WAR_BUY').length;
    const row = Mgr.cfg.row('FlowerWarPhysical', times + 1);
    if (!row) {
      Msg.promptText(Words.noPurchasesLeftToday);
      return;
    }
    askPlayer(clientText(Words.askTrade, amountOf(row.costItems[0]), amountOf(row.rewardItems[0])), () => {
      if (canPay(row.costItems, 1, true)) controllers.offers.buyFarmFightPower();
    });
  }

  // ---- carts
  private drawRow(row: Row, cart: FarmFightBoxInfo): void {
    const { Main } = Mgr.data;
    row.nameLab.text = cart.isMine
      ? clientText(Words.cartInOwnYard)
      : clientText(Words.playersCartYard, fieldName(cart.masterId));
    row.btn_go.visible = !cart.isMine;
    const { kind } = cart;
    if (kind) this.textureMgr.addGLoader(row.carLoader, Paths.getFlowerWar(kind.icon));
    row.levelLab.text = `Lv.${kind?.level ?? 0}`;
    row.btn_back.desLab.text = clientText(Words.callWorkersBack);
    row.btn_back.width = row.btn_back.desLab.textWidth + BACK_MARGIN;
    row.desLab1.text = row.desLab2.text = clientText(Words.nobody);
    row.masterState.selectedIndex = cart.isMaster ? 1 : 0;
    row.otherState.selectedIndex = cart.isOther ? 1 : 0;
    row.direction.selectedIndex = cart.isMasterDirection ? 0 : 1;
    row.myLab.text = String(cart.masterCount);
    row.otherLab.text = String(cart.otherCount);
    if (cart.isMaster) showHead(this, row.myHead, Main.getPlayer(cart.masterId));
    if (cart.isOther) showHead(this, row.otherHead, Main.getPlayer(cart.otherId));
    row.timeBox.visible = cart.isMove;
    if (cart.EndTime > serverTime())
      countDown(this, row.timeLab, cart.EndTime, TimeUtil.secondsToHMS, () => this.onArrival(row));
    else {
      stopCountDown(this, row.timeLab);
      row.timeLab.text = '';
    }
    this.addClickEvent(row.btn_back, () => this.callBack(cart), false);
    this.addClickEvent(row.btn_go, () => goToField(this, cart.masterId, this.moduleId), false);
  }

  private onArrival({ timeLab }: Row): void {
    timeLab.text = '';
    controllers.offers.getFarmFightInfo();
  }

  private callBack(cart: FarmFightBoxInfo): void {
    const { masterId, indexId, myCount, myPower } = cart;
    askPlayer(clientText(Words.askCallWorkersBack), () =>
      controllers.offers.farmFight(masterId, indexId, myCount, myPower, false),
    );
  }
}
