import type { orderNpcView, orderRewardItem } from '../../../../interface/order';
import { FixedItemId } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import type { CustomerOrder } from '../../../core/net/messages';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showArrangement } from '../../../widgets/render/arrangement';
import { renderAdaptiveLabel, renderLabelCenter } from '../../../widgets/render/fit';
import { BunchFor } from '../../arranging/flowerMakerData';
import { customerFactor, followBoosts } from '../boosts';
import { drawReward } from '../rewardCell';
import { arrangementReward } from '../rules';

const Answer = { refuse: 0, handOver: 1 } as const;
const TITLE_SIZE = 26;
const TITLE_WIDTH = 522;

type Reward = { id: number; count: number };
export type CustomerData = [order: CustomerOrder, avatarId: string];

/** What a customer of the garden would like to have. */
export class OrderNPCMediator extends BaseRender<Bound<typeof orderNpcView>, CustomerData> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [, avatarId] = this.openData;
    renderAdaptiveLabel(ui.desLab, TITLE_SIZE, TITLE_WIDTH, clientText(Words.customerWantsBunch));
    renderLabelCenter(ui.desLab, ui);
    this.showWish(avatarId);
    const rewards = this.list(ui.rewardList, this.drawReward);
    followBoosts(this, () => rewards.render(this.rewards, true, false));
    this.addClickEvent(ui.sureBtn, this.onSureClick);
    this.addClickEvent(ui.cancelBtn, () => controllers.main.npcOrderDeal(this.order.indexId, Answer.refuse));
    this.addClickEvent(ui.btn_goto, () =>
      Mgr.module.openModule(ModuleId.FlowerMakerModule, [BunchFor.customer, ...this.openData]),
    );
    this.listen(MainCmd.ORDER_NPC_DEAL, (place) => place === this.order.indexId && this.closeMe());
    // On a slow line, bunches are made or sold after the player has come.
    this.listen(MainCmd.AMOUNT_UPDATE, this.showMade);
    this.showMade();
  }

  private get order(): CustomerOrder {
    return this.openData[0];
  }

  private get made(): number {
    return Mgr.data.Main.Bag.getFlowerMade(this.order.taskId)?.count ?? 0;
  }

  private showMade(): void {
    const { ui, made, order } = this;
    ui.countLab.text = HtmlUtil.getNumText(made, order.num);
    ui.sureBtn.grayed = made < order.num;
  }

  private showWish(avatarId: string): void {
    const { ui, textureMgr } = this;
    const recipe = Mgr.cfg.row('Ikebana', this.order.taskId);
    textureMgr.addGLoader(ui.btn_goto.iconLoader, Paths.getWordImg('btn_fm'));
    textureMgr.addGLoader(ui.img_light, Paths.getBgPath('lighting1', 'png'));
    textureMgr.addGLoader(ui.roleImg, Paths.getRoleImg(avatarId));
    ui.roleLab.text = recipe?.desId ? clientText(recipe.desId) : '';
    showArrangement(textureMgr, ui, this.order.taskId);
  }

  /** An estimate: what the customer gives is told when he has the flowers. */
  private get rewards(): Reward[] {
    const { taskId, num: count } = this.order;
    const recipe = Mgr.cfg.row('Ikebana', taskId);
    if (!recipe) return [];
    const gold = (id: number) => Mgr.data.getFlowerPrice(id, false);
    const exp = (id: number) => Mgr.data.getFlowerExp(id, false);
    return [
      { id: FixedItemId.Gold, count: arrangementReward(recipe, gold, setting('CustomerGold'), count) },
      { id: FixedItemId.Exp, count: arrangementReward(recipe, exp, setting('CustomerExp'), count) },
    ];
  }

  private drawReward(cell: Bound<typeof orderRewardItem>, reward: Reward): void {
    drawReward(this.textureMgr, cell, reward, customerFactor(reward.id));
  }

  private onSureClick(): void {
    if (this.made < this.order.num) Msg.promptText(Words.amountTooSmall);
    else controllers.main.npcOrderDeal(this.order.indexId, Answer.handOver);
  }
}
