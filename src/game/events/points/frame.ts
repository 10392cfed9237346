import type { goalView, hunddadAdurorView } from '../../../../interface/activity/points';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showCost } from '../../../widgets/goods';
import { renderImgOrLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { timeLeft } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';

type View = Bound<typeof goalView> | Bound<typeof hunddadAdurorView>;
type Pack = Cfg<'Goals'> | Cfg<'FlowersBlooming'>;
const GAP = 3;

/** Points that are spent here, the ladder of all that were ever gained, and a pack that can be bought now and then. */
export abstract class PointPage<UI extends View> extends EventPage<UI> {
  protected pack!: Pack;
  /** The picture on top. */
  protected abstract readonly banner: string;

  protected abstract rowOf(activityId: number): Pack | undefined;
  /** When the pack can be bought again (ms). */
  protected abstract readonly packTime: number;
  protected abstract readonly told: string;
  protected abstract ask(): void;
  protected abstract buyPack(): void;
  protected abstract clearPack(): void;
  /** Shows what the points are spent on. */
  protected abstract drawList(): void;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const pack = this.rowOf(activityId);
    if (!pack) {
      this.end();
      return;
    }
    this.pack = pack;
    textureMgr.addPanelBg(ui.bgLoader, this.banner);
    textureMgr.addGLoader(ui.zkLoader, Paths.getWordImg('5zhe'));
    renderLoader(textureMgr, ui.iconImg, pack.pointId, false);
    ui.desLab3.text = `${clientText(Words.alreadyOwned)}:`;
    const [first, second] = pack.giftPackRewardItems;
    showReward(this, { iconImg: ui.rewardIcon1, countLab: ui.countLab1 }, first);
    showReward(this, { iconImg: ui.rewardIcon2, countLab: ui.countLab2, cell: ui.cell2 }, second);
    showCost(this, ui.btn_buy, pack.giftPackCostItems[0]);
    showCost(this, ui.btn_fresh, pack.cdGiftPackCostItems[0]);
    this.addClickEvent(ui.btn_left, () => void Mgr.module.openModule(ModuleId.NewFlowerGetModule, activityId));
    this.addClickEvent(ui.btn_buy, this.orderPack);
    this.addClickEvent(ui.btn_fresh, () => canPay(this.pack.cdGiftPackCostItems, 1, true) && this.clearPack());
    this.showTime(ui.lastLab, timeLeft);
    if (this.points === 0) this.showWith(this.told, ui.countLab, ui.list, ui.btn_buy);
    this.listen(this.told, this.draw);
    this.listen(MainCmd.AMOUNT_UPDATE, this.draw);
    this.draw();
    this.ask();
    this.welcome();
  }

  protected get points(): number {
    return Mgr.data.Activity.pointNow(this.activityId);
  }

  private draw(): void {
    const { ui } = this;
    ui.countLab.text = String(this.points);
    renderImgOrLab([ui.desLab3, ui.iconImg, ui.countLab], [GAP, GAP]);
    this.drawList();
    const isWaiting = serverTime() < this.packTime;
    ui.btn_buy.grayed = isWaiting;
    for (const part of [ui.timeBox, ui.timeLab, ui.btn_fresh]) part.visible = isWaiting;
    if (isWaiting) countDown(this, ui.timeLab, this.packTime, TimeUtil.secondsToMS, () => this.draw());
    else stopCountDown(this, ui.timeLab);
  }

  private orderPack(): void {
    if (serverTime() < this.packTime) {
      Msg.promptText(Words.packNotReady);
      return;
    }
    const { giftPackCostItems } = this.pack;
    if (!canPay(giftPackCostItems, 1, true)) return;
    const price = giftPackCostItems.map(
      ({ entityID, value }) =>
        HtmlUtil.getColorText(String(value), TextColor.Red) + Mgr.cfg.getItemName(Number(entityID)),
    );
    CoreFunction.alert({ content: clientText(Words.askBuyGift, price.join(',')), okFunc: () => this.buyPack() });
  }
}
