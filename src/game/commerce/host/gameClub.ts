import type * as gameclub from '../../../../interface/gameclub';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { type ClubButton, type ClubPlace, hostExtras } from '../../../core/platform/hosts/extras';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { device } from '../../../engine/display/device';
import { stage } from '../../../engine/display/stage';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { showReward, showRewards } from '../../../widgets/rewards';
import { Tabs } from '../../../widgets/tabs';
import { ClubReward, DAILY_TASK } from './rules';

type Task = Cfg<'GameCircleTask'>;
const [INTRO, ONCE, SIGN_IN, DAILY] = [0, 1, 2, 3];
/** The task that is done once. */
const FIRST = 1;
const State = { closed: 0, ready: 1, taken: 2 } as const;

/** Picture and the words of the way into the club, by page. */
const pages = [
  { picture: 'gameclubbg_2.png', enter: Words.enterClub },
  { picture: 'gameclubbg_1.png', enter: Words.enterClub },
  { picture: '', enter: Words.goSignIn },
  { picture: '', enter: Words.goDoIt },
];

/** Where something of the game lies in the window of the host: the stage stands in its middle. */
export function windowPlace(target: GObject, window: { width: number; height: number }): ClubPlace {
  const from = target.localToGlobal(0, 0);
  const to = target.localToGlobal(target.width, target.height);
  const [x, y] = [window.width / device.width, window.height / device.height];
  const [left, top] = [(device.width - stage.width) / 2, (device.height - stage.height) / 2];
  return {
    left: (from.x + left) * x,
    top: (from.y + top) * y,
    width: (to.x - from.x) * x,
    height: (to.y - from.y) * y,
  };
}

/** The host's club rewards whoever takes part: it tells what he has done there, and the server what that is worth. */
export class GameClubMainMediator extends BaseRender<Bound<typeof gameclub.gameClubMain>> {
  private tabs!: Tabs;
  private tasks!: ItemListRender<Task>;
  /** The host has told since the player came back. */
  private isTold = false;
  private isStanding = false;
  private door?: ClubButton;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText(Words.playerClub);
    ui.txt_taskDes.text = clientText(Words.clubTasksAbout);
    ui.txt_signinDes.text = clientText(Words.clubSignInAbout);
    const tabs = [ui.tab1, ui.tab2, ui.tab3, ui.tab4];
    for (const [i, words] of [Words.introduction, Words.welcomeGift, Words.signIn, Words.dailyTasks].entries()) {
      tabs[i].text = clientText(words);
    }
    for (const [i, cell] of this.cells.entries()) this.addClickEvent(cell, () => this.takeDay(i + 1));
    this.addClickEvent(ui.btn_get, () => controllers.main.getWxGameclubReward(ClubReward.once, FIRST));
    this.addClickEvent(ui.btn_gameclub, () => !this.isTold && this.ask());
    this.tasks = this.list(ui.taskList, this.drawTask);
    this.listen(MainCmd.S_GAME_CIRCLE, this.draw);
    this.listen(MainCmd.S_GAME_CIRCLE_REWARD, this.draw);
    this.listen(MainCmd.ON_FOCUS_IN, () => {
      this.isTold = false;
      // A new day has begun with nothing done, also before the host answers.
      this.draw();
      this.ask();
    });
    this.onRelease(() => {
      this.door?.destroy();
      this.door = undefined;
    });
    this.isTold = this.isStanding = false;
    this.tabs = new Tabs(this, tabs, (page) => this.show(page));
    this.tabs.select(INTRO);
    this.ask();
  }

  override onOpened(): void {
    this.isStanding = true;
    this.showDoor();
  }

  private get club() {
    return Mgr.data.User.gameClub;
  }

  private get cells() {
    const { sign_0, sign_1, sign_2, sign_3, sign_4 } = this.ui;
    return [sign_0, sign_1, sign_2, sign_3, sign_4];
  }

  // What the host tells

  private ask(): void {
    void this.fetch();
  }

  private async fetch(): Promise<void> {
    const { club } = hostExtras();
    const report = await club?.report();
    if (!report || !Mgr.module.isOpen(this.moduleId)) return;
    if (report === 'noSettings' || report === 'noData') {
      Msg.promptText(report === 'noSettings' ? Words.clubNotOpened : Words.clubNotRead);
      return;
    }
    this.isTold = true;
    const { encryptedData, iv } = report;
    if (encryptedData && iv) controllers.main.getWxEncryptedData(encryptedData, iv);
    this.showDoor();
  }

  /** It lies over the game's own button, which grows with the screen first. */
  private showDoor(): void {
    if (!this.isTold || !this.isStanding) return;
    const { innerWidth: width, innerHeight: height } = globalThis;
    this.door ??= hostExtras().club?.button(windowPlace(this.ui.btn_gameclub, { width, height }));
    this.door?.show();
  }

  // Pages

  private show(page: number): void {
    const { c1, bgLoader, btn_gameclub } = this.ui;
    const { picture, enter } = pages[page];
    c1.selectedIndex = page;
    if (picture) this.textureMgr.addPanelBg(bgLoader, picture);
    btn_gameclub.text = clientText(enter);
    this.draw();
    if (page === INTRO || this.isTold) return;
    Msg.promptText(Words.readingClub);
    this.ask();
  }

  private draw(): void {
    const { page } = this.tabs;
    if (page === ONCE) this.drawOnce();
    else if (page === SIGN_IN) this.drawDays();
    else if (page === DAILY)
      this.tasks.render(Mgr.cfg.rows('GameCircleTask').filter(({ type }) => type === DAILY_TASK));
  }

  private drawOnce(): void {
    const { rewd_0, rew_1, btn_get } = this.ui;
    const task = Mgr.cfg.row('GameCircleTask', FIRST);
    for (const [i, slot] of [rewd_0, rew_1].entries()) showReward(this, slot, task?.rewardItems[i]);
    if (task) this.drawButton(btn_get, task, this.club.training.length > 0);
  }

  private drawDays(): void {
    const { signInDays, signIn } = this.club;
    const days = HtmlUtil.getColorText(String(signInDays), TextColor.Green);
    this.ui.txt_days.text = clientText(Words.clubDays, days);
    for (const [i, cell] of this.cells.entries()) {
      const row = Mgr.cfg.row('GameCircleSignIn', i + 1);
      cell.visible = row !== undefined;
      if (!row) continue;
      const { iconLoader, countLab } = cell;
      showReward(this, { iconLoader, countLab }, row.rewardItems[0]);
      cell.dayLab.text = `第${row.days}天`;
      const canTake = row.days <= signInDays;
      cell.status.selectedIndex = signIn.includes(i + 1) ? State.taken : canTake ? State.ready : State.closed;
    }
  }

  private takeDay(index: number): void {
    const state = this.cells[index - 1].status.selectedIndex;
    if (state === State.ready) controllers.main.getWxGameclubReward(ClubReward.signIn, index);
    else Msg.prompt(state === State.taken ? '已经领取奖励' : '领取条件不足');
  }

  private drawTask(row: Bound<typeof gameclub.gameclub_taskItem>, task: Task): void {
    const { index, des, num, rewardItems } = task;
    showRewards(this, row, rewardItems);
    row.nameLab.text = clientText(des, HtmlUtil.getNumText(this.doneOf(task), num));
    this.drawButton(row.btn_buy, task, this.club.dailyTask.includes(index));
    this.addClickEvent(row.btn_buy, () => controllers.main.getWxGameclubReward(ClubReward.daily, index));
  }

  private drawButton(button: GObject, task: Task, isTaken: boolean): void {
    button.text = clientText(isTaken ? Words.claimed : Words.claimThanksGift);
    button.enabled = !isTaken && this.doneOf(task) >= task.num;
  }

  private doneOf({ taskType }: Task): number {
    return this.club.gameData.get(taskType) ?? 0;
  }
}
