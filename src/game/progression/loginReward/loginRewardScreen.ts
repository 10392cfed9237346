import type { loginItem, loginRewardView } from '../../../../interface/loginreward';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { BoxBar, type Burst } from '../../../widgets/boxBar';
import { claimOf, showClaim } from '../../../widgets/claims';
import { renderTimeTip } from '../../../widgets/render/fit';
import { dayWords } from '../../../widgets/render/texts';
import { givenBy, rewardCount, showReward, times } from '../../../widgets/rewards';
import type { LoginRewardData } from './loginRewardData';

const LAST_DAY = 7;
const TIP = { type: 1, direction: 5, x: -60, y: -120 };
/** The light of the largest box stays longer. */
const burst = (isLast: boolean): Burst => ({
  name: 'lihe1',
  action: isLast ? 'animation3' : 'animation',
  above: -35,
});

/** Takes today's reward, and opens boxes for many days. */
export class LoginRewardMediator extends BaseRender<Bound<typeof loginRewardView>> {
  private days!: ItemListRender<Cfg<'DailySignIn'>>;
  private boxes!: BoxBar;
  /** Which boxes are there: after the last one others come. */
  private boxRun = -1;

  private get sign(): LoginRewardData {
    return Mgr.data.Main.LoginReward;
  }

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_login.png');
    this.days = this.list(ui.list, this.drawDay);
    this.boxRun = -1;
    this.addClickEvent(ui.btn_login, () => {
      if (!this.sign.isLogin) controllers.main.login();
    });
    this.listen(MainCmd.SIGN_UPDATE, this.draw);
    this.every(1000, this.drawTimes);
    this.draw();
    if (this.sign.day > 1) ui.list.scrollToView(this.sign.day - 1);
  }

  private addBoxes(): void {
    const { ui, sign } = this;
    const rows = sign.boxes;
    this.boxRun = sign.timesFirst;
    const boxes = [ui.box0, ui.box1, ui.box2, ui.box3];
    const steps = rows.map((row, i) => ({
      target: row.day,
      get rewards() {
        return givenBy(row, sign.hasGet(row.indexId));
      },
      isTaken: () => sign.hasGet(row.indexId),
      take: () => controllers.main.getLoginReward(row.indexId),
      burst: burst(i === boxes.length - 1),
      isShownLater: true,
    }));
    const parts = { pb: ui.timesPb, blackRect: ui.rect, rewardInfo: ui.rewardBox };
    this.boxes = new BoxBar(this, parts, boxes, steps, Words.signInsToOpen);
    for (const [i, box] of boxes.entries()) box.level.selectedIndex = i === rows.length - 1 ? 1 : 0;
  }

  private draw(): void {
    const { ui, sign } = this;
    const { days } = sign;
    this.days.render(days.filter(({ day }) => day !== LAST_DAY));
    this.drawLast(days.find(({ day }) => day === LAST_DAY));
    if (this.boxRun !== sign.timesFirst) this.addBoxes();
    this.boxes.show(sign.times);
    ui.btn_login.visible = !sign.isLogin;
    this.removeTip(ui.img_day);
    this.addTip(ui.img_day, TIP.type, TIP.direction, clientText(Words.daysSignedIn, sign.times), TIP.x, TIP.y);
    this.drawTimes();
  }

  private drawDay(cell: Bound<typeof loginItem>, { day, displayItems }: Cfg<'DailySignIn'>): void {
    const { today, isLogin } = this.sign;
    showReward(this, cell, displayItems[0]);
    cell.isToday.selectedIndex = day === today ? 1 : 0;
    cell.dayLab.text = dayWords(day, today);
    showClaim(this, cell, claimOf(day === today, day < today || (day === today && isLogin)));
    cell.timeBox.visible = isLogin && day === today + 1;
  }

  /** The last day has room for two rewards. */
  private drawLast(row: Cfg<'DailySignIn'> | undefined): void {
    const { ui, sign } = this;
    const { dayLab, isLogin, timeBox, iconLoader0, countLab0, iconLoader1, countLab1 } = ui.item_big;
    const { today, isLogin: hasLogin } = sign;
    const isTaken = today === LAST_DAY && hasLogin;
    const rewards = row ? givenBy(row, isTaken) : [];
    for (const [i, [iconLoader, countLab]] of [
      [iconLoader0, countLab0] as const,
      [iconLoader1, countLab1] as const,
    ].entries()) {
      const reward = rewards[i];
      showReward(this, { iconLoader, countLab }, reward);
      if (reward) countLab.text = times(rewardCount(reward));
    }
    dayLab.text = dayWords(LAST_DAY, today);
    isLogin.selectedIndex = isTaken ? 1 : 0;
    timeBox.visible = hasLogin && today === LAST_DAY - 1;
  }

  /** How long it is until the next day. */
  private drawTimes(): void {
    const { list, item_big } = this.ui;
    const cells = Array.from({ length: list.numChildren }, (_, i) => list.getChildAt(i) as Bound<typeof loginItem>);
    for (const { timeBox } of [...cells, item_big]) if (timeBox.visible) renderTimeTip(timeBox);
  }
}
