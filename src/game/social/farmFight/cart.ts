import type { farmFightBoxInfoView } from '../../../../interface/farmfight';
import { Config } from '../../../core/config/constants';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { coverWindow, renderCheckBox, renderImgOrLab, renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { showReward } from '../../../widgets/rewards';
import type { FarmFightBoxInfo } from './records';
import { isMoving, isOwnersWay, travelTime } from './rules';
import { tellPlayer } from './tip';

const NAME_WIDTH = 90;
const MARGIN = 30;
const GAP = 5;
const NO_TIME = '??:??:??';
/** What may bring other carts to the player's own places: he has chosen among those before. */
const renewing = ['C_FLOWER_WAR_REFRESH', 'C_VIDEO_REWARD', 'C_FLOWER_WAR_V2'] as const;

/** What the player can do about a cart; the words say why he can't. */
interface Choice {
  readonly words?: string;
  /** He pushes it already. */
  readonly isThere: boolean;
  readonly count: number;
  readonly hasPower: boolean;
}

/** Lets the player choose how many workers push a cart, with power or without, and tells when it would arrive. */
export class FarmFightBoxMediator extends BaseRender<Bound<typeof farmFightBoxInfoView>, FarmFightBoxInfo> {
  private cart!: FarmFightBoxInfo;
  private choice!: Choice;
  private count = 0;
  private usePower = false;
  /** The cart, the workers on both sides, and whether there are any to choose from, when the screen was laid out. */
  private shown = '';
  private isGone = false;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.cart = this.openData;
    this.isGone = false;
    coverWindow(ui.rect, ui);
    this.explain(false);
    this.showPower();
    this.addClickEvent(ui.btn_add, () => this.choose(Math.min(this.max, this.count + 1)));
    this.addClickEvent(ui.btn_sub, () => this.choose(Math.max(0, this.count - 1)));
    this.addClickEvent(ui.btn_sure, this.confirm);
    this.addClickEvent(ui.btn_info, () => this.explain(true));
    this.addClickEvent(ui.rect, () => this.explain(false), false);
    if (!Config.OpenPower) this.addClickEvent(ui.checkBox, this.switchPower);
    this.listen(CommonActivityCmd.FARM_FIGHT_BOX_UPDATE, this.onUpdate);
    // Others may have been there while the line was away.
    this.listen(CommonActivityCmd.FARM_FIGHT_INFO, this.onUpdate);
    this.layOut();
    this.every(1000, () => this.isGone || this.choice.words || this.estimate());
  }

  private get data() {
    return Mgr.data.CommonActivity.FarmFighting;
  }

  /** Those who are free, and those on the cart. */
  private get max(): number {
    const { count, usedCount } = this.data;
    return count - usedCount + this.cart.myCount;
  }

  private explain(isShown: boolean): void {
    this.ui.rect.visible = this.ui.desBox.visible = isShown;
  }

  /** One point a push: box, sign and words stand in the middle. */
  private showPower(): void {
    const { checkBox, powerLoader, powerLab, width } = this.ui;
    const { powerId } = Config.farmFightOtherCfg;
    renderLoader(this.textureMgr, powerLoader, powerId);
    const left = clientText(Words.workersLeft, HtmlUtil.getColorText(this.data.power, TextColor.Red));
    powerLab.text = `x1 ${Mgr.cfg.getItemName(powerId)}${left}`;
    checkBox.x = (width - checkBox.width - powerLoader.width - powerLab.width - 2 * GAP) / 2;
    renderImgOrLab([checkBox, powerLoader, powerLab], [GAP, GAP]);
  }

  // ---- what can be done
  private decide(): Choice {
    const { cart, data } = this;
    const refuse = (words: string): Choice => ({ words, isThere: false, count: 0, hasPower: false });
    if (cart.myCount > 0) return { isThere: true, count: cart.myCount, hasPower: cart.myPower };
    if (!cart.isMine && cart.isOther) return refuse(Words.cartAlreadyContested);
    if (!cart.isMine && data.isRobing(cart.masterId) >= 0) return refuse(Words.alreadyContestingHere);
    if (this.max === 0) return refuse(Words.allWorkersBusy);
    return { isThere: false, count: 1, hasPower: Config.OpenPower || data.power > 0 };
  }

  private layOut(): void {
    const { ui, cart } = this;
    this.choice = this.decide();
    const { words, isThere, count, hasPower } = this.choice;
    this.shown = this.look;
    this.usePower = hasPower;
    ui.canDo.selectedIndex = words ? 0 : 1;
    ui.desLab.text = words ? clientText(words) : '';
    ui.btn_sure.text = clientText(words ? Words.okay : Words.setOut);
    ui.checkBox.grayed = isThere || Config.OpenPower;
    this.showSides();
    const { kind } = cart;
    if (!kind) return;
    this.textureMgr.addGLoader(ui.carLoader, Paths.getFlowerWar(kind.icon));
    ui.levelLab.text = `Lv.${kind.level}`;
    ui.maxLab.text = clientText(Words.mostWorkersPushing, kind.growerMax);
    const { rewardIcon, rewardLab } = ui;
    showReward(this, { rewardIcon, rewardLab }, kind.rewardItems[0]);
    if (!words) this.choose(count);
  }

  private showSides(): void {
    const { ui, cart } = this;
    const { Main, User } = Mgr.data;
    ui.direction.selectedIndex = cart.isMasterDirection ? 0 : 1;
    for (const [side, id, count] of [
      ['master', cart.masterId, cart.masterCount],
      ['other', cart.otherId, cart.otherCount],
    ] as const) {
      ui[`${side}Status`].selectedIndex = count > 0 ? 1 : 0;
      if (count === 0) continue;
      const player = Main.getPlayer(id);
      ui[`${side}Lab`].text = String(count);
      showHead(this, ui[`${side}Head`], player);
      const name = ui[`${side}NameLab`];
      if (id === User.userId) name.text = clientText(Words.myself);
      else renderSaveLab(name, player?.name ?? '', NAME_WIDTH);
    }
  }

  // ---- the choice
  private choose(count: number): void {
    this.count = count;
    this.estimate();
  }

  private switchPower(): void {
    if (this.choice.isThere || (!this.usePower && this.data.power <= 0)) return;
    this.usePower = !this.usePower;
    this.estimate();
  }

  private estimate(): void {
    const { ui } = this;
    ui.status.selectedIndex = this.usePower ? 1 : 0;
    renderCheckBox(ui.checkBox, this.usePower);
    ui.countLab.text = `${this.count}/${this.max}`;
    ui.timeLab.text = this.arrival;
    ui.color1.width = ui.color2.width = ui.timeLab.textWidth + MARGIN;
  }

  /** How long the cart would take from where it is, if it came to the player at all. */
  private get arrival(): string {
    const { cart, count, usePower } = this;
    const crew = cart.isMine
      ? { ...sidesOf(cart), masterCount: count, masterPower: usePower }
      : { ...sidesOf(cart), otherCount: count, otherPower: usePower };
    if (!isMoving(crew)) return NO_TIME;
    if (isOwnersWay(crew) !== cart.isMine || !cart.kind) return clientText(Words.notEnoughWorkers);
    return TimeUtil.secondsToHMS(travelTime(cart.realPos(), crew, cart.kind, Config.farmFightOtherCfg) / 1000);
  }

  private confirm(): void {
    const { cart, choice, count, data, usePower } = this;
    const isBlocked = choice.words !== undefined && choice.words !== Words.allWorkersBusy;
    if (!isBlocked && !choice.isThere && Config.OpenPower && data.power <= 0) {
      Msg.promptText(Words.notEnoughOfItem, Mgr.cfg.getItemName(Config.farmFightOtherCfg.powerId), 1);
      return;
    }
    if (!choice.words && cart.isMine && !cart.isMove && renewing.some(Busy.isWorking)) {
      Msg.promptText(Words.stillWorking);
      return;
    }
    const more = count - cart.myCount;
    if (!choice.words && more !== 0) {
      controllers.offers.farmFight(cart.masterId, cart.indexId, Math.abs(more), usePower, more > 0);
    }
    this.closeMe();
  }

  // ---- others
  private get look(): string {
    const { boxId, masterCount, otherCount } = this.cart;
    return `${boxId} ${masterCount} ${otherCount} ${this.max > 0}`;
  }

  private onUpdate(): void {
    if (this.isGone) return;
    const { masterId, indexId } = this.openData;
    const cart = this.data.getBox(masterId, indexId);
    if (!cart) {
      this.isGone = true;
      tellPlayer(clientText(Words.cartGone), () => this.closeMe());
      return;
    }
    this.cart = cart;
    if (this.look !== this.shown) this.layOut();
    // Workers come back from other carts.
    else if (!this.choice.words) this.choose(Math.min(this.count, this.max));
  }
}

const sidesOf = ({ masterCount, masterPower, otherCount, otherPower }: FarmFightBoxInfo) => ({
  masterCount,
  masterPower,
  otherCount,
  otherPower,
});
