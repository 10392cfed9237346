import type { vaseStarFreshCostItem, vaseStarFreshView } from '../../../interface/vasebook';
import type { CfgItem } from '../../core/config/tables/cells';
import { clientText } from '../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import type { S_FLOWER_STAR_REFRESH } from '../../core/net/messages';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { Busy } from '../../core/session/requests/busy';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { CoreFunction } from '../../core/ui/screen/coreFunction';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader } from '../../widgets/render/itemIcons';
import { canPay } from '../../widgets/render/prices';
import { starText } from './starText';

type Candidate = Pick<S_FLOWER_STAR_REFRESH, 'additionType' | 'value'>;

/** Draws another bonus for an open star, which the player takes or leaves. */
export class VaseStarInfoMediator extends BaseRender<
  Bound<typeof vaseStarFreshView>,
  [flowerId: number, slot: number]
> {
  private nowTemp: Candidate | null = null;
  /** The player has taken the new bonus; the answer is on its way. */
  private isTaken = false;
  private costList!: ItemListRender<CfgItem>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.nowTemp = null;
    this.isTaken = false;
    ui.info1.desLab.text = clientText(Words.currentEffect);
    ui.info2.desLab.text = clientText(Words.newEffect);
    this.costList = this.list(ui.costList, this.drawCost);
    this.addClickEvent(ui.btn_left, this.closeMe);
    this.addClickEvent(ui.btn_right, this.onGoClick);
    this.listen(MainCmd.FLOWER_STAR_REFRESH, this.onRefresh);
    this.listen(MainCmd.FLOWER_STAR_REPLACE, this.onReplace);
    this.listen(MainCmd.AMOUNT_UPDATE, this.draw);
    this.draw();
  }

  private get costs(): CfgItem[] {
    const [flowerId, slot] = this.openData;
    return Mgr.data.Main.Vase.starCosts(flowerId, slot + 1);
  }

  private draw(): void {
    const { ui, nowTemp } = this;
    const [flowerId, slot] = this.openData;
    const star = Mgr.data.Main.Vase.getFlowerStar(flowerId)?.getInfo(slot);
    ui.status.selectedIndex = nowTemp ? 1 : 0;
    ui.info1.infoLab.text = star ? starText(star) : '';
    ui.info2.infoLab.text = nowTemp ? starText(nowTemp) : '';
    ui.btn_right.text = clientText(nowTemp ? Words.okay : Words.rerollStar);
    if (!nowTemp) this.costList.render(this.costs);
  }

  private drawCost(cell: Bound<typeof vaseStarFreshCostItem>, { entityID, value }: CfgItem): void {
    const id = whole(entityID);
    renderLoader(this.textureMgr, cell.iconImg, id);
    cell.countLab.text = HtmlUtil.getNumText(Mgr.data.getItemCount(id), Number(value));
    this.addHint(cell, Mgr.cfg.getItemName(id));
  }

  private onRefresh(reply: S_FLOWER_STAR_REFRESH): void {
    const [flowerId, slot] = this.openData;
    // A late answer may be about the star that was open before.
    if (reply.itemId !== flowerId || reply.pos !== slot + 1) return;
    this.nowTemp = reply;
    this.draw();
  }

  /** When nothing was taken here, the answer is about the star that was open before. */
  private onReplace(): void {
    if (this.isTaken) super.closeMe();
    else this.draw();
  }

  private onGoClick(): void {
    const [flowerId, slot] = this.openData;
    if (this.nowTemp) {
      this.isTaken = true;
      controllers.main.changeFlowerStar(flowerId, slot + 1);
    } else if (canPay(this.costs, 1, true)) controllers.main.freshFlowerStar(flowerId, slot + 1);
  }

  /** A new bonus is paid for: nobody loses it unasked, nor before he has seen it. */
  override closeMe(): void {
    if (Busy.isWorking('C_FLOWER_STAR_REFRESH')) Msg.promptText(Words.stillWorking);
    else if (!this.nowTemp || Busy.isWorking('C_FLOWER_STAR_REPLACE')) super.closeMe();
    else
      CoreFunction.alert({
        type: 0,
        title: '',
        content: clientText(Words.askDropNewEffect),
        okFunc: () => super.closeMe(),
      });
  }
}
