import type { cultivateSucess } from '../../../interface/cultivate';
import { BaseAnimation } from '../../core/avatar/baseAnimation';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import { TweenUtil } from '../../core/framework/tween/tweenUtil';
import { Msg } from '../../core/platform/prompt/msg';
import { Mgr } from '../../core/session/locator/mgr';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { Timeline } from '../../engine/display/tween';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader } from '../../widgets/render/itemIcons';
import { BonusOffer } from '../commerce/bonusOffer';

/** Players of these levels know where seeds go; they are reminded once more. */
const HINT_LEVEL = 10;
const PLACE = { x: 156, y: 296, width: 437, height: 599 };
const POP = { delay: 1000, large: 1.2, grow: 70, settle: 230 };
const TURN = 3000;

/** A new flower was bred. Its card can bring a reward once, for a video or a share. */
export class HarvestMediator extends BaseRender<Bound<typeof cultivateSucess>, number> {
  private offer!: BonusOffer;
  private effect: BaseAnimation | null = null;
  private turning: Timeline | null = null;
  private timer = 0;
  private frame = 0;
  private isShown = false;

  override awake(): void {
    super.awake();
    const { ui, textureMgr, openData: flowerId } = this;
    const { card, rCard } = ui;
    const name = Mgr.cfg.getItemName(flowerId);
    ui.showVS.selectedIndex = 0;
    for (const part of [card, card.btn_sure, card.btn_vs]) part.visible = false;
    this.offer = new BonusOffer(this, rCard, flowerId, {
      title: clientText(Words.shareNewFlower, name),
      picture: `share_${flowerId}fg.jpg`,
      place: '鲜花培育',
    });
    card.txt_name.text = name;
    card.txt_des.text = clientText(Words.bloomedIntoStorage, name);
    renderLoader(textureMgr, card.img_flower, flowerId);
    this.addClickEvent(card.btn_close, this.closeMe);
    this.addClickEvent(card.btn_sure, this.closeMe);
    this.addClickEvent(card.btn_vs.btn, () => this.offer.take());
    this.turning = new Timeline().to(card.img_effect, { rotation: -360 }, TURN).play(true);
    this.effect = ui.show.addSprite(BaseAnimation.create('skel'));
    this.effect.play('animation', 1);
    this.effect.load('tx_peiyu_02', 'effect');
    this.playSoundEffect('Sound_NewFlower_01');
    this.listen(MainCmd.VIDEO_SHARE_UPDATE, this.closeMe);
    this.isShown = false;
    this.frame = TimeMgr.me.addFrameCount(this.holdGuide, this);
    this.timer = TimeMgr.me.setTimeOut(this.popIn, this, POP.delay);
  }

  override sleep(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    TweenUtil.clearTarget(this.ui.card);
    this.turning?.destroy();
    this.effect?.recover();
    this.turning = this.effect = null;
    this.isShown = true;
    this.holdGuide();
    Mgr.guide.next();
    if (Mgr.data.User.level >= HINT_LEVEL) Msg.promptText(Words.newSeedInBook);
    super.sleep();
  }

  /** The guide goes on only once the card is there. */
  private holdGuide(): void {
    if (this.isShown) TimeMgr.me.removeFromFrame(this.frame);
    if (this.isShown) Mgr.guide.show();
    else Mgr.guide.hide();
  }

  /** The card grows about its middle, a little beyond its size and back. */
  private popIn(): void {
    const { card } = this.ui;
    const at = (scale: number) => ({
      x: PLACE.x + ((1 - scale) * PLACE.width) / 2,
      y: PLACE.y + ((1 - scale) * PLACE.height) / 2,
      scaleX: scale,
      scaleY: scale,
    });
    Object.assign(card, at(0), { visible: true });
    TweenUtil.get(card)
      .to(at(POP.large), POP.grow)
      .to(at(1), POP.settle)
      .call(() => {
        this.isShown = true;
        this.offerBonus();
      });
  }

  private offerBonus(): void {
    const { ui, offer } = this;
    const { btn_sure, btn_vs } = ui.card;
    const isOffered = offer.show(ui.list, ui.desLab, Mgr.cfg.row('Flower', this.openData)?.rewardItems);
    ui.showVS.selectedIndex = isOffered ? 1 : 0;
    btn_sure.visible = !isOffered;
    btn_vs.visible = isOffered;
    btn_vs.status.selectedIndex = offer.isVideo ? 1 : 0;
    btn_vs.btn.title.text = `  ${clientText(offer.isVideo ? Words.freeByVideo : Words.share)}`;
  }
}
