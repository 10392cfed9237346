import type { flowerMakerShowView } from '../../../interface/flowermaker';
import { TaskType } from '../../core/config/ids';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import type { S_IKEBANA_MAKE } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { StageUtil } from '../../core/ui/layers/stageUtil';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { showArrangement } from '../../widgets/render/arrangement';
import { TopEffectPlay } from '../../widgets/topEffectPlay';
import { BonusOffer } from '../commerce/bonusOffer';

const START = 300;
const WORK = 3700;

/** Shows a bunch being made. The first ones in a vase can bring more. */
export class FlowerMakerShowMediator extends BaseRender<
  Bound<typeof flowerMakerShowView>,
  [reply: S_IKEBANA_MAKE, goOn: () => void]
> {
  private vaseId = 0;
  private bonus!: BonusOffer;

  override addEvents(): void {
    this.on(MainCmd.VIDEO_SHARE_UPDATE, this.finish, this);
  }

  override removeEvents(): void {
    this.off(MainCmd.VIDEO_SHARE_UPDATE, this.finish, this);
  }

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [{ ikebanaId }] = this.openData;
    this.vaseId = whole(Mgr.cfg.row('Ikebana', ikebanaId)?.vaseId);
    ui.showVS.selectedIndex = 0;
    this.bonus = new BonusOffer(this, ui.card, this.vaseId, {
      title: Mgr.cfg.getItemName(this.vaseId),
      picture: `share_${this.vaseId}fs.jpg`,
      place: '插花',
    });
    ui.desLab.text = clientText(Words.arrangingFlowers);
    this.addClickEvent(ui.btn_sure, this.finish);
    this.addClickEvent(ui.btn_share, () => this.bonus.take());
    showArrangement(textureMgr, ui, ikebanaId);
    this.setReady(false);
    ui.pb.value = 0;
    const timer = TimeMgr.me.setTimeOut(this.work, this, START);
    this.onRelease(() => {
      TimeMgr.me.clearTimeOut(timer);
      TopEffectPlay.me.stopPlaying('chahua');
    });
    Mgr.guide.hide();
  }

  override sleep(): void {
    if (this.ui.pb.visible) Mgr.guide.show();
    super.sleep();
  }

  private setReady(isReady: boolean): void {
    const { pb, btn_sure } = this.ui;
    pb.visible = !isReady;
    btn_sure.grayed = !isReady;
    btn_sure.touchable = isReady;
  }

  private work(): void {
    const { stageWidth, stageHeight } = StageUtil;
    this.ui.pb.tweenValue(100, WORK);
    this.playSoundEffect('Sound_Scissors_01');
    TopEffectPlay.me.play('chahua', 'animation', () => this.worked(), 'top', stageWidth / 2, stageHeight / 2 - 150);
  }

  private worked(): void {
    const [{ ikebanaId, count }] = this.openData;
    this.setReady(true);
    this.ui.desLab.text = clientText(Words.flowersArranged);
    Mgr.guide.show();
    Mgr.task.addTaskValue(TaskType.arranged, count, ikebanaId);
    this.showBonus();
  }

  private showBonus(): void {
    const { ui, bonus } = this;
    const rewards = Mgr.cfg.row('FlowerVase', this.vaseId)?.vsRewards;
    ui.showVS.selectedIndex = bonus.show(ui.list, ui.desLab2, rewards) ? 1 : 0;
    ui.btn_share.status.selectedIndex = bonus.isVideo ? 1 : 0;
  }

  private finish(): void {
    this.openData[1]();
    this.closeMe();
  }
}
