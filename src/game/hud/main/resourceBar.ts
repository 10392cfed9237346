import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { GObject } from '../../../engine/toolkit/object';
import { payWatch } from '../payWatch';
import type { UI_main } from './ui';

/** A counter tells its exact amount below this difference, and rolls towards it above. */
const SMALL_STEP = 5;
const ROLL = 1500;
const EDGE = 12;
/** The player's number is only needed by those who are new and ask for help. */
const ID_LEVEL = 15;

/** Level, water, gold and diamonds, and the bubble that tells about each. */
export class ResourceBar {
  private readonly diamonds = { value: 0 };
  private tip: keyof typeof tips | null = null;
  private payTimer = 0;

  constructor(private readonly ui: UI_main) {}

  updateExp(): void {
    const { User } = Mgr.data;
    const { top, buttom } = this.ui;
    top.txt_level.text = String(User.level);
    top.txt_exp.text = String(expInLevel());
    buttom.idLab.visible = User.level < ID_LEVEL;
    this.refreshTip('exp');
  }

  /** While a payment is on its way, the old amounts stay until its goods have flown in or don't come any more. */
  updateAssets(): void {
    TimeMgr.me.clearTimeOut(this.payTimer);
    const wait = payWatch.paymentEndTime - serverTime();
    if (wait > 0) {
      this.payTimer = TimeMgr.me.setTimeOut(this.updateAssets, this, wait);
      return;
    }
    this.rollDiamonds(Mgr.data.User.diamond);
    this.ui.top.txt_coin.text = StringUtil.formatCount(Mgr.data.User.gold, 0);
    this.refreshTip('diamond');
    this.refreshTip('gold');
  }

  updateWater(): void {
    const { User } = Mgr.data;
    const { top } = this.ui;
    top.txt_water.text = `${User.water}/${User.waterMax}`;
    const isFilling = User.water < User.waterMax;
    top.waterGroup.visible = isFilling;
    if (isFilling) top.txt_water_time.text = TimeUtil.secondsToMS((User.waterTime - serverTime()) / 1000);
    this.refreshTip('water');
  }

  showTip(kind: keyof typeof tips): void {
    const { top, tipRect } = this.ui;
    const area: GObject = top[`${kind}_tip`];
    this.tip = kind;
    tipRect.visible = true;
    top.res_tip.visible = true;
    this.refreshTip(kind);
    // Below its counter, and never over the edge.
    top.res_tip.setXY(Math.min(area.x, top.width - top.res_tip.width - EDGE), area.y + area.height);
  }

  hideTip(): void {
    this.ui.tipRect.visible = false;
    this.ui.top.res_tip.visible = false;
  }

  dispose(): void {
    this.stopRoll();
    TimeMgr.me.clearTimeOut(this.payTimer);
  }

  /** A bubble that was put away keeps its text up to date. */
  private refreshTip(kind: keyof typeof tips): void {
    if (this.tip !== kind) return;
    const { res_tip } = this.ui.top;
    res_tip.txt_tip.text = tips[kind]();
    res_tip.setSize(res_tip.txt_tip.width + 60, res_tip.txt_tip.height + 40);
  }

  private rollDiamonds(target: number): void {
    const roll = this.diamonds;
    const label = this.ui.top.txt_diamond;
    const write = () => {
      label.text = String(Math.round(roll.value));
      if (Math.abs(Math.round(roll.value) - target) <= 1) end();
    };
    const end = () => {
      TimeMgr.me.removeFrame(write, this);
      TweenUtil.clearTarget(roll);
      roll.value = target;
      label.text = String(target);
    };
    this.stopRoll();
    if (Math.abs(roll.value - target) <= SMALL_STEP) {
      end();
      return;
    }
    this.stopRoll = () => {
      TimeMgr.me.removeFrame(write, this);
      TweenUtil.clearTarget(roll);
    };
    TimeMgr.me.addFrame(write, this);
    TweenUtil.get(roll).to({ value: target }, ROLL).call(end);
  }

  private stopRoll: () => void = () => {};
}

/** Experience since the last level. */
const expInLevel = () => Mgr.data.User.exp - (Mgr.cfg.row('UserLevel', Mgr.data.User.level)?.exp ?? 0);

const amount = (item: number, count: number) => clientText(Words.itemAmount, Mgr.cfg.getItemName(item), count);

const tips = {
  diamond: () => amount(FixedItemId.Diamond, Mgr.data.User.diamond),
  water: () => amount(FixedItemId.Water, Mgr.data.User.water),
  gold: () => amount(FixedItemId.Gold, Mgr.data.User.gold),
  exp(): string {
    const { level } = Mgr.data.User;
    const now = Mgr.cfg.row('UserLevel', level);
    const next = level < Config.MaxLevel ? Mgr.cfg.row('UserLevel', level + 1) : undefined;
    const first = amount(FixedItemId.Exp, expInLevel());
    if (!now || !next) return first;
    return `${first}\n${clientText(Words.experienceToNextLevel, Mgr.cfg.getItemName(FixedItemId.Exp), next.exp - now.exp)}`;
  },
};
