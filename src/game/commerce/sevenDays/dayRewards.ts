import type { sevenDay_loginItem } from '../../../../interface/sevenday';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { turnLight } from '../../../widgets/lights';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { dayWords } from '../../../widgets/render/texts';
import { givenBy, ifMany, showReward } from '../../../widgets/rewards';
import type { SevenDayMediator } from './sevenDay';
import { DAYS, LAST_DAY } from './sevenDayData';
import { showWaiting } from './waiting';

const Face = { special: 0, common: 1, taken: 2 } as const;

/** Each day of the first week has a reward. Those that have come are taken together. */
export class DayRewards {
  private readonly days: ItemListRender<number>;

  constructor(private readonly screen: SevenDayMediator) {
    const { ui, textureMgr } = screen;
    textureMgr.addGLoader(ui.img_ylq, Paths.getWordImg('word_ylq'));
    this.days = screen.list(ui.loginList, (cell: Bound<typeof sevenDay_loginItem>, day: number) =>
      this.drawDay(cell, day),
    );
    screen.addClickEvent(ui.btn_do2, () => this.state.hasReward && controllers.offers.login());
  }

  private get state() {
    return Mgr.data.CommonActivity.SevenDay;
  }

  open(): void {
    this.draw();
  }

  draw(): void {
    const { btn_do2 } = this.screen.ui;
    this.days.render(DAYS.filter((day) => day !== LAST_DAY));
    this.drawLast();
    const { hasReward } = this.state;
    renderBtn(
      btn_do2,
      clientText(hasReward ? Words.claim : Words.claimed),
      hasReward ? ButtonStyle.green : ButtonStyle.grey,
    );
  }

  private drawDay(cell: Bound<typeof sevenDay_loginItem>, day: number): void {
    const { screen, state } = this;
    const row = Mgr.cfg.row('SevenLogin', day);
    const isTaken = state.isTaken(day);
    const isThere = day <= state.day;
    showReward(screen, cell, row && givenBy(row, isTaken)[0], { count: ifMany });
    cell.dayLab.text = dayWords(day, state.day);
    cell.status.selectedIndex = isTaken ? Face.taken : row?.isLight === 1 ? Face.special : Face.common;
    screen.textureMgr.addGLoader(cell.img_ylq, Paths.getWordImg('word_ylq'));
    cell.img_bg.visible = cell.img_light.visible = isThere;
    if (isThere && !isTaken) turnLight(screen, cell.img_light);
    showWaiting(screen, cell.timeBox, day === state.day + 1);
  }

  /** The last day has room for three things. */
  private drawLast(): void {
    const { screen, state } = this;
    const { ui } = screen;
    const rewards = Mgr.cfg.row('SevenLogin', LAST_DAY)?.rewardItems ?? [];
    const slots = [
      { iconImg: ui.iconImg1, nameLab: ui.nameLab1, countLab: ui.countLab1 },
      { iconImg: ui.iconImg2, nameLab: ui.nameLab2, countLab: ui.countLab2 },
      { iconImg: ui.iconImg3, nameLab: ui.nameLab3, countLab: ui.countLab3 },
    ];
    for (const [i, slot] of slots.entries()) showReward(screen, slot, rewards[i], { count: ifMany });
    const isTaken = state.isTaken(LAST_DAY);
    const isDue = state.day >= LAST_DAY && !isTaken;
    ui.dayLab.text = dayWords(LAST_DAY, state.day);
    ui.login_bg.grayed = isTaken;
    ui.img_ylq.visible = isTaken;
    ui.img_bg.visible = isDue;
    for (const light of [ui.img_light1, ui.img_light2, ui.img_light3]) {
      light.visible = isDue;
      if (isDue) turnLight(screen, light);
    }
    showWaiting(screen, ui.timeBox, state.day === LAST_DAY - 1);
  }
}
