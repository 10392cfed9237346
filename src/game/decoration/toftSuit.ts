import type { suitItem2, toftSuitView } from '../../../interface/shopdress';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import type { Bound } from '../../engine/toolkit/bound';
import { renderPbAndSlider } from '../../widgets/render/fit';
import { renderLoader } from '../../widgets/render/itemIcons';
import { canPay } from '../../widgets/render/prices';
import { collected, From, SLOTS } from './rules';
import { isOwned, type Toft } from './suits';

const STEPS = [0, 1, 2, 3] as const;
const Step = { open: 0, due: 1, taken: 2 } as const;
const TIP_WIDTH = 10;

/** One suit: its pieces, and what collecting them brings. */
export class ToftSuitMediator extends BaseRender<Bound<typeof toftSuitView>, Cfg<'ToftGroup'>> {
  private steps: Cfg<'ToftGroupReward'>[] = [];
  private pieces!: ItemListRender<Toft>;

  override awake(): void {
    super.awake();
    const { ui, openData: suit } = this;
    ui.txt_des.text = clientText(suit.decs);
    ui.titleLab.text = clientText(suit.name);
    this.textureMgr.addGLoader(ui.loader_img, Paths.getToftSuitIcon(suit.icon));
    for (const k of STEPS) this.addClickEvent(ui[`rew_${k}`], () => this.claim(k));
    this.addClickEvent(ui.btn_show, this.preview);
    this.steps = Mgr.cfg.rows('ToftGroupReward').filter(({ groupId }) => groupId === suit.groupId);
    ui.rewards.selectedIndex = this.steps.length ? 1 : 0;
    this.pieces = this.list(ui.toftList, this.drawPiece);
    this.pieces.render(Mgr.cfg.rowsBy('Toft', 'groupId', suit.groupId));
    this.updateSteps();
    this.listen(MainCmd.SUIT_UPDATE, this.updateSteps);
    this.listen(MainCmd.DRESS_UPDATE, () => {
      this.pieces.fresh();
      this.updateSteps();
    });
  }

  private get count(): number {
    const { groupId } = this.openData;
    const owned = Mgr.data.getTofts().filter(({ id }) => Mgr.cfg.row('Toft', id)?.groupId === groupId);
    return collected(groupId, owned.length);
  }

  private isTaken(step: Cfg<'ToftGroupReward'>): boolean {
    return Mgr.data.User.dressRewards.includes(step.indexId);
  }

  private updateSteps(): void {
    const { ui, count } = this;
    const { proBar, progressTip } = ui;
    const along = (pieces: number) => proBar.x + ((proBar.width - TIP_WIDTH) * pieces) / SLOTS;
    for (const k of STEPS) {
      const step = this.steps[k];
      const place = ui[`rew_${k}`];
      place.visible = ui[`step_${k}`].visible = step !== undefined;
      if (!step) continue;
      const [reward] = step.rewardItems;
      ui[`step_${k}`].text = String(step.target);
      for (const part of [place, ui[`step_${k}`]]) part.x = along(step.target) - part.width / 2;
      place.txt_price.text = String(reward?.value ?? '');
      renderLoader(this.textureMgr, place.iconImg, whole(reward?.entityID));
      place.status.selectedIndex = this.isTaken(step) ? Step.taken : count >= step.target ? Step.due : Step.open;
    }
    renderPbAndSlider(proBar, Math.floor((count / SLOTS) * 100), true);
    progressTip.x = along(count);
    progressTip.txt_pro_tip.text = clientText(Words.suitProgress, count, SLOTS);
  }

  private claim(k: number): void {
    const step = this.steps[k];
    if (step && !this.isTaken(step) && step.target <= this.count) controllers.main.dressReward(step.indexId);
  }

  private drawPiece(cell: Bound<typeof suitItem2>, piece: Toft): void {
    const { textureMgr } = this;
    renderLoader(textureMgr, cell.tileImg, piece.id);
    cell.txt_name.text = Mgr.cfg.getItemName(piece.id);
    cell.txt_value.text = `+${piece.bonanza}`;
    cell.status.selectedIndex = isOwned(piece) ? 0 : 1;
    const { txt_des, iconLoader } = cell.uistate;
    const isPriced = piece.from === From.shop;
    const [cost] = piece.costItems;
    iconLoader.visible = isPriced;
    if (isPriced) renderLoader(textureMgr, iconLoader, whole(cost?.entityID));
    txt_des.text = isPriced ? String(cost?.value ?? '') : clientText(piece.fromDes);
    this.addClickEvent(cell, () => this.take(piece));
  }

  private take(piece: Toft): void {
    if (isOwned(piece)) return;
    if (piece.from !== From.shop) Msg.promptText(piece.fromDes);
    else if (canPay(piece.costItems)) {
      Mgr.module.openModule(ModuleId.ToftBuyModule, piece);
    }
  }

  private preview(): void {
    const suit = this.openData;
    Mgr.module.closeModule(ModuleId.DressModule);
    this.closeMe();
    Mgr.module.openModule(ModuleId.SuitPreviewModule, suit);
  }
}
