import type { technolog } from '../../../interface/technolog';
import { FixedItemId } from '../../core/config/ids';
import { clientText } from '../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import { TweenUtil } from '../../core/framework/tween/tweenUtil';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { settingText } from '../../core/session/records/setting';
import { Busy } from '../../core/session/requests/busy';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { Ease } from '../../engine/display/ease';
import type { Bound } from '../../engine/toolkit/bound';
import { renderPbAndSlider } from '../../widgets/render/fit';
import { renderLoader } from '../../widgets/render/itemIcons';
import { fitPlate } from './namePlate';
import { researchSpeedPrice } from './rules';

const ONLY_ROW = 1;
const Page = { researching: 0, ready: 1 } as const;
const SLOTS = [0, 1, 2, 3] as const;
const DESK = { x: [166, 305, 447, 583], y: 710 };
/** What may bring another target: what lies on the plates isn't meant for that. */
const renewing = ['C_CULTIVATE_RESEARCH_INFO', 'C_CULTIVATE_RESEARCH_CLEAR_CD'] as const;
const FLIGHT = 300;
const PLATE = { smallest: 134, margin: 30 };

/** The laboratory: flowers go in on four plates, and others come out on its plots. */
export class TechnologMediator extends BaseRender<Bound<typeof technolog>> {
  /** What lies on each plate. */
  private filled = [0, 0, 0, 0];
  /** The target that lies there. */
  private target = 0;
  /** How much of the target a plate holds. */
  private portion = 1;
  /** What the player waits for, and how it is told. */
  private end = 0;
  private timeText = '';

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.txt_rname.text = '?';
    ui.txt_rcount.text = '0';
    this.textureMgr.addPanelBg(ui.loader_desk, 'technolog.png');
    ui.pro_bar.min = 0;
    ui.pro_bar.max = this.fullLuck;
    this.clearSlots();
    this.portion = 1;
    this.end = 0;
    this.addClickEvent(ui.sureBtn, this.research);
    this.addClickEvent(ui.btn_start, this.speedUp);
    for (const i of SLOTS) {
      this.addClickEvent(ui[`btn_add${i}`], () => this.fillSlot(i));
      this.addClickEvent(ui[`btn_remove${i}`], () => this.emptySlot(i));
    }
    this.listen(MainCmd.TECHNOLOGY_UPDATE, this.update);
    this.listen(MainCmd.AMOUNT_UPDATE, this.updateNum);
    this.every(1000, this.tick);
    // What is known shows until the server's answer: otherwise the researcher would seem to be at work.
    if (this.data.targetId) this.update();
    controllers.main.technologyGetInfo();
  }

  override sleep(): void {
    this.clearSlots();
    this.end = 0;
    super.sleep();
  }

  private get data() {
    return Mgr.data.Main.Technology;
  }

  private get total(): number {
    return this.filled.reduce((sum, count) => sum + count, 0);
  }

  private get fullLuck(): number {
    return Mgr.cfg.row('CultivateResearch', ONLY_ROW)?.luckyValue ?? 0;
  }

  private get speedPrice(): number {
    return researchSpeedPrice(this.end - serverTime(), settingText('ResearchSpeed'));
  }

  private get owned(): number {
    return Mgr.data.getItemCount(this.data.targetId);
  }

  private update(): void {
    if (this.data.status) {
      this.closeMe();
      return;
    }
    if (this.data.targetId !== this.target) this.clearSlots();
    this.updateResearch();
    this.updateNum();
  }

  private updateResearch(): void {
    const { ui, textureMgr } = this;
    const { targetId, luck, time, freshTime } = this.data;
    renderPbAndSlider(ui.pro_bar, luck, true);
    ui.txt_value.text = `${luck}/${this.fullLuck}`;
    ui.txt_itemname.text = targetId ? Mgr.cfg.getItemName(targetId) : 'error';
    fitPlate(ui.di_txtName, ui.txt_itemname, Math.max(PLATE.smallest, ui.txt_itemname.width + PLATE.margin));
    if (targetId) {
      const shown = [ui.loader_item, ui.loader_00, ui.loader_11, ui.loader_22, ui.loader_33];
      for (const loader of shown) renderLoader(textureMgr, loader, targetId, false);
      this.portion = Mgr.cfg.row('CultivateResearchCost', Mgr.cfg.row('Item', targetId)?.quality ?? 0)?.num ?? 1;
    }
    const isRunning = time > serverTime();
    ui.status.selectedIndex = isRunning ? Page.researching : Page.ready;
    this.end = isRunning ? time : freshTime;
    this.timeText = isRunning ? Words.researchTimeLeft : Words.flowersChangeIn;
    if (this.end <= serverTime()) this.end = 0;
    ui.txt_time.text = '';
    this.tick();
  }

  /** When the wait is over, the server is asked what came of it. */
  private tick(): void {
    if (!this.end) return;
    const { txt_time, desLab, btn_start } = this.ui;
    const left = this.end - serverTime();
    if (left <= 0) {
      this.end = 0;
      controllers.main.technologyGetInfo();
      return;
    }
    txt_time.text = clientText(this.timeText, TimeUtil.secondsToHMS(left / 1000));
    const { speedPrice } = this;
    const { icon_dia, txt_diomand } = btn_start;
    txt_diomand.text = `x${speedPrice}`;
    icon_dia.x = (btn_start.width - icon_dia.width - txt_diomand.width) / 2;
    txt_diomand.x = icon_dia.x + icon_dia.width;
    desLab.text = clientText(Words.finishNowFor, speedPrice + Mgr.cfg.getItemName(FixedItemId.Diamond));
  }

  private updateNum(): void {
    const { ui, filled, total, portion } = this;
    const { targetId } = this.data;
    for (const i of SLOTS) {
      const isFilled = filled[i] > 0;
      ui[`btn_add${i}`].grayed = this.owned === 0;
      ui[`btn_add${i}`].visible = !isFilled;
      ui[`btn_remove${i}`].visible = isFilled;
      ui[`img_light${i}`].visible = isFilled;
      ui[`countLab${i}`].text = HtmlUtil.getNumText(filled[i], portion);
    }
    ui.sureBtn.visible = targetId > 0;
    ui.sureBtn.enabled = total > 0;
    const quality = Mgr.cfg.row('Item', targetId)?.quality ?? 0;
    ui.txt_rcount.text =
      (total > 0 && Mgr.cfg.lastRow('CultivateResearchQuantity', { quality, num: total })?.quantity.join('-')) || '0';
    ui.txt_count.text = String(this.owned - total);
  }

  /** Where the target lies, for what flies from there and back. */
  private get home() {
    const { x, y, width, height } = this.ui.loader_item;
    return { x: x + width / 2, y: y + height / 2 };
  }

  private fillSlot(i: (typeof SLOTS)[number]): void {
    const { ui, portion } = this;
    const { targetId } = this.data;
    if (!targetId || this.filled[i] > 0) return;
    if (!Mgr.data.isEnough({ entityID: targetId, value: this.total + portion }, false, true)) return;
    const [button, piece] = [ui[`btn_add${i}`], ui[`loader_${i}`]];
    button.touchable = false;
    this.filled[i] = portion;
    renderLoader(this.textureMgr, piece, targetId, false);
    TweenUtil.clearTarget(piece);
    Object.assign(piece, this.home);
    TweenUtil.get(piece)
      .to({ x: DESK.x[i], y: DESK.y }, FLIGHT, Ease.circOut)
      .call(() => {
        button.touchable = true;
        this.updateNum();
      });
  }

  /** What was laid down for another target doesn't count. */
  private clearSlots(): void {
    this.target = this.data.targetId;
    this.filled = [0, 0, 0, 0];
    for (const i of SLOTS) {
      const piece = this.ui[`loader_${i}`];
      TweenUtil.clearTarget(piece);
      this.textureMgr.removeGLoader(piece);
      this.ui[`btn_add${i}`].touchable = true;
    }
  }

  private emptySlot(i: (typeof SLOTS)[number]): void {
    const piece = this.ui[`loader_${i}`];
    this.filled[i] = 0;
    this.updateNum();
    TweenUtil.clearTarget(piece);
    // It may still have been on its way there.
    this.ui[`btn_add${i}`].touchable = true;
    TweenUtil.get(piece)
      .to(this.home, FLIGHT, Ease.circOut)
      .call(() => this.textureMgr.removeGLoader(piece));
  }

  private research(): void {
    const { total } = this;
    if (!this.data.targetId) Msg.promptText(Words.noResearchYet);
    else if (total === 0) Msg.promptText(Words.putFlowersOnPlate);
    else if (renewing.some(Busy.isWorking)) Msg.promptText(Words.stillWorking);
    else {
      controllers.main.technologyResearch(total);
      this.end = 0;
      this.closeMe();
    }
  }

  private speedUp(): void {
    if (!this.data.targetId) Msg.promptText(Words.noResearchYet);
    else if (this.end > serverTime()) {
      const price = { entityID: FixedItemId.Diamond, value: this.speedPrice };
      if (Mgr.data.isEnough(price, false, true)) controllers.main.technologyClearCD();
    }
  }
}
