import type { weekendPKView } from '../../../../interface/activity/vote';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { playBurst } from '../../../widgets/burst';
import { Claim, claimOf, showClaim } from '../../../widgets/claims';
import { countDown } from '../../../widgets/countDown';
import { showArrangement } from '../../../widgets/render/arrangement';
import { coverWindow, renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { rewardList } from '../../../widgets/rewards';
import { isNoCount } from '../../hud/dialogs/inputNum';
import { EventPage } from '../pages/eventPage';
import { poolFactor, poolSize } from './rules';

type View = Bound<typeof weekendPKView>;
type Card = View['putItem1'];
const BAR = { x: 135, width: 480 };
const HIDDEN = '??????';

/** A card with the arrangement that it shows on this device, by its number in the vote. */
interface Side {
  readonly card: Card;
  readonly total: View['putLab1'];
  readonly number: 1 | 2;
  readonly id: number;
}

/** Two arrangements, of which the player chooses one and votes for it. Whoever chose the winner shares the pool. */
export class WeekendPkMediator extends EventPage<View> {
  protected readonly functionId = ActAndFunType.WEEKEND_PK;
  protected override readonly staysOpen = true;
  private row!: Cfg<'PkDetail'>;
  private pool!: Cfg<'Pk'>;
  private sides: Side[] = [];
  private boxes: Cfg<'ActivityProgressReward'>[] = [];
  private content!: ReturnType<typeof rewardList>;
  /** How many votes the player gives next. */
  private count = 0;
  /** The player's votes before those that are on their way. */
  private cast: number | null = null;
  private isCrowned = false;

  private get vote() {
    return Mgr.data.Activity.PK;
  }
  private get isOver(): boolean {
    return serverTime() > this.row.endTime * 1000;
  }
  private get votes(): number {
    return Mgr.data.getItemCount(this.row.vId);
  }

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const row = Mgr.cfg.row('PkDetail', activityId);
    const pool = Mgr.cfg.row('Pk', 1);
    if (!row || !pool) {
      this.end();
      return;
    }
    Object.assign(this, { row, pool, cast: null, isCrowned: false });
    this.count = Math.min(1, this.votes);
    textureMgr.addPanelBg(ui.bgLoader1, 'bg_pk1.png');
    textureMgr.addPanelBg(ui.bgLoader2, 'bg_pk2.png');
    renderLoader(textureMgr, ui.iconLoader, row.vId, false);
    renderLoader(textureMgr, ui.iconLoader2, pool.itemId, false);
    const isTurned = Mgr.local.pkDirection(activityId);
    this.sides = [
      this.side(ui.putItem1, ui.putLab1, isTurned ? 2 : 1, row.scale1),
      this.side(ui.putItem2, ui.putLab2, isTurned ? 1 : 2, row.scale2),
    ];
    this.boxes = Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', activityId).toSorted((a, b) => a.num - b.num);
    this.content = rewardList(this, ui.rewardInfo.rewardList);
    coverWindow(ui.blackRect, ui);
    this.addClickEvent(ui.blackRect, () => this.look(), false);
    this.look();
    for (const [i, box] of [ui.box0, ui.box1, ui.box2].entries()) this.addClickEvent(box, () => this.openBox(i));
    this.addClickEvent(ui.btn_add, () => void Mgr.module.openModule(ModuleId.ItemSourceModule, [row.vId, 'short']));
    this.addClickEvent(ui.btn_info, () => void Mgr.module.openModule(ModuleId.WeekendPkRecordModule, activityId));
    // Whoever has chosen already isn't asked again.
    this.showWith(ActivityCmd.PK_UPDATE, ui.rewardLab, ui.putItem1.btn_do, ui.putItem2.btn_do);
    this.listen(ActivityCmd.PK_UPDATE, this.draw);
    showAmount(this, ui.countLab, row.vId);
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, this.drawBoxes);
    countDown(this, ui.timeLab, row.endTime * 1000, TimeUtil.secondsToHMS, () => {
      ui.img_time.visible = false;
      ui.timeLab.text = '投票结束';
    });
    this.drawBoxes();
    controllers.events.getPKInfo(activityId);
  }

  private side(card: Card, total: View['putLab1'], number: 1 | 2, scale: readonly unknown[]): Side {
    const { textureMgr, row } = this;
    const id = number === 1 ? row.itemId1 : row.itemId2;
    card.status.selectedIndex = card === this.ui.putItem1 ? 0 : 1;
    showArrangement(textureMgr, card, id);
    for (const layer of [card.vaseImg, card.flowerImg1, card.flowerImg2, card.flowerImg3]) {
      layer.setScale(Number(scale[0] ?? 1), Number(scale[1] ?? 1));
    }
    const name = Mgr.cfg.getItemName(Mgr.cfg.row('Ikebana', id)?.vaseId ?? 0);
    renderSaveLab(card.nameLab, name, 200);
    this.addHint(card.nameRect, name);
    const { btn_sub, btn_add, btn_max, putLab } = card;
    this.addClickEvent(btn_sub, () => this.choose(card, Math.max(0, this.count - 1)));
    this.addClickEvent(btn_add, () => this.count < this.votes && this.choose(card, this.count + 1));
    textureMgr.addGLoader(btn_max.iconLoader, Paths.getWordImg('btn_max'));
    this.addClickEvent(btn_max, () => this.choose(card, this.votes));
    putLab.onInput(() => {
      this.count = isNoCount(putLab.text) ? 0 : Number.parseInt(putLab.text, 10);
    });
    const side: Side = { card, total, number, id };
    this.addClickEvent(card.btn_do, () => this.press(side));
    return side;
  }

  private choose({ putLab }: Card, count: number): void {
    this.count = count;
    putLab.text = String(count);
  }

  private press({ card, id }: Side): void {
    const { count, votes } = this;
    if (!this.vote.id) {
      CoreFunction.alert({
        content: clientText(Words.askSupportBunch),
        sureText: clientText(Words.okay),
        cancelText: clientText(Words.thinkAgain),
        okFunc: () => controllers.events.pkSelect(this.activityId, id),
      });
    } else if (count > 0 && Mgr.data.isEnough({ entityID: this.row.vId, value: count }, true)) {
      this.cast = this.vote.count;
      controllers.events.pkPut(this.activityId, count);
      this.choose(card, Math.min(1, votes - count));
    }
  }

  private draw(): void {
    const { ui, vote, pool, isOver } = this;
    ui.valueLab.text = String(vote.count);
    ui.rewardLab.text = String(poolSize(pool, vote.count1 + vote.count2, vote.giftCount));
    this.removeTip(ui.iconLoader2);
    const factor = poolFactor(pool, vote.giftCount).toFixed(3);
    this.addHint(ui.iconLoader2, clientText(Words.poolFactor) + factor);
    this.drawBoxes();
    for (const { card, total, number, id } of this.sides) {
      const isMine = vote.id === id;
      const result = isOver ? vote.success(number) : 0;
      total.text = isOver || vote.id ? String(number === 1 ? vote.count1 : vote.count2) : HIDDEN;
      card.success.selectedIndex = result;
      card.choose.selectedIndex = isOver && isMine ? 1 : 0;
      card.put.selectedIndex = !isOver && isMine ? 1 : 0;
      card.wordLoader.visible = isOver;
      this.textureMgr.addGLoader(card.wordLoader, Paths.getWordImg(result === 2 ? 'img_sb' : 'img_sl'));
      card.btn_do.visible = !isOver && (isMine || !vote.id);
      card.btn_do.title.text = clientText(vote.id ? Words.vote : Words.supportIt);
      card.putLab.text = String(this.count);
      if (isMine) this.cheer(card, result === 1);
    }
  }

  /** Hearts for new votes, and once a crown for the winner. */
  private cheer({ cheers }: Card, hasWon: boolean): void {
    if (this.cast !== null && this.vote.count > this.cast) {
      this.cast = null;
      playBurst(this, cheers, 'vote_cheer');
    }
    if (!hasWon || this.isCrowned) return;
    this.isCrowned = true;
    playBurst(this, cheers, 'vote_won');
  }

  // ---- boxes for the player's own votes
  private claim({ indexId, num }: Cfg<'ActivityProgressReward'>): Claim {
    return claimOf(this.vote.count >= num, Mgr.data.Activity.isTaken(this.activityId, indexId));
  }

  private drawBoxes(): void {
    const { ui, boxes } = this;
    const full = boxes.at(-1)?.num ?? 1;
    for (const [i, box] of [ui.box0, ui.box1, ui.box2].entries()) {
      box.visible = !!boxes[i];
      if (!boxes[i]) continue;
      box.x = BAR.x + (boxes[i].num / full) * BAR.width - box.width / 2;
      box.valueLab.text = String(boxes[i].num);
      showClaim(this, box, this.claim(boxes[i]));
    }
    ui.img_pb.visible = this.vote.count > 0;
    ui.img_pb.width = Math.min(1, this.vote.count / full) * BAR.width;
  }

  private openBox(i: number): void {
    const box = this.boxes[i];
    if (this.claim(box) === Claim.ready) controllers.events.getActivityReward(this.activityId, box.indexId);
    else this.look(box);
  }

  private look(box?: Cfg<'ActivityProgressReward'>): void {
    this.ui.blackRect.visible = this.ui.rewardInfo.visible = box !== undefined;
    if (box) this.content.render(box.rewardItems);
  }
}
