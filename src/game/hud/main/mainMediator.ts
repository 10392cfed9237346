import { ActAndFunType, TaskType, WayId } from '../../../core/config/ids';
import { MapUnit } from '../../../core/config/mapIds';
import { serverTime, waitFor } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { VideoView } from '../../../core/session/locator/services';
import { Busy } from '../../../core/session/requests/busy';
import { TodayOpenType } from '../../../core/session/settings/names';
import { openEffects, playMusic } from '../../../core/session/settings/sounds';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { services } from '../../../core/ui/services';
import { Ease } from '../../../engine/display/ease';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GObject } from '../../../engine/toolkit/object';
import type { GTextField } from '../../../engine/toolkit/textField';
import { endFrames, showMainHead } from '../../../widgets/heads';
import { updateBtn } from '../../../widgets/render/itemIcons';
import { BreedButton } from './breedButton';
import { bottomRoutes, GAME_CLUB_ROW, menuRoutes, type Route, SIDEBAR_ROW, TASK_ROW } from './buttons';
import { FriendStrip, friendsInOrder } from './friendStrip';
import { GuildBoxes } from './guildBoxes';
import { HostButtons } from './hostButtons';
import { IconColumns } from './iconColumns';
import type { MainIcon } from './mainIcon';
import type { MainView } from './mainView';
import { Notices } from './notices';
import { RedDots } from './redDots';
import { ResourceBar } from './resourceBar';
import { SceneSwitchAnimation } from './sceneSwitch';
import { TaskBar } from './taskBar';
import type { UI_main } from './ui';

const PAGE_SLIDE = 300;
/** Of the menu page, this much stays outside the window. */
const PAGE_OUTSIDE = 70;
const MENU_PLACE = { alone: 93, second: 252 };
const RECORDER = { x: 140, y: 560 };

/** The main screen: wires its parts to the game's state, and its buttons to the screens. */
export class MainMediator extends BaseRender<UI_main> {
  private resources!: ResourceBar;
  private icons!: IconColumns;
  private dots!: RedDots;
  private notices!: Notices;
  private guild!: GuildBoxes;
  private breed!: BreedButton;
  private taskBar!: TaskBar;
  private friends!: FriendStrip;
  private friendList!: ItemListRender;
  private host!: HostButtons;
  private clouds!: SceneSwitchAnimation;
  private balloonTimer = 0;
  private videoView?: VideoView;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.buttom.idLab.text = `ID:${Mgr.data.User.userId}`;
    this.resources = new ResourceBar(ui);
    this.icons = new IconColumns(ui, (icon) => this.bindIcon(icon));
    this.dots = new RedDots(ui, this.icons, (name, look) => this.listen(name, look));
    this.notices = new Notices(ui.runNotice);
    this.guild = new GuildBoxes(ui.buttom);
    this.breed = new BreedButton(ui.buttom.btn_cul);
    this.taskBar = new TaskBar(ui);
    this.friends = new FriendStrip(this, ui.friendHome);
    this.friendList = this.list(
      ui.friendHome.bottom.friendList,
      (cell, friend) => this.friends.drawFriend(cell, friend),
      (_cell, friend) => {
        if (this.friends.visit(friend)) controllers.main.visitFriend(friend);
      },
    );
    this.host = new HostButtons(ui.buttom);
    services.guide?.registerView(this.moduleId, ui);
    this.bindButtons();
    this.listenAll();
    ui.top.btn_gm.visible = ui.btn_hide.visible = PlatformConfig.isOpenGM;

    this.resources.updateExp();
    this.resources.updateAssets();
    this.resources.updateWater();
    this.onHeadUpdate();
    for (const part of [ui.maskBg, ui.speedMask]) part.visible = false;
    this.resources.hideTip();
    this.clouds = new SceneSwitchAnimation();
    // Icons tell their columns of red points from their first drawing on.
    Mgr.startModule.mainMediator = this;
    this.every(1000, this.onTimerUpdate);

    this.checkVaseBookRedPoint();
    this.onLanguageChange();
    this.guild.updateChat();
    this.notices.start();
    this.host.update();
    TimeMgr.me.doNext(this.startSound, this);
  }

  override sleep(): void {
    this.resources.dispose();
    this.notices.stop();
    TimeMgr.me.clearTimeOut(this.balloonTimer);
    this.breed.dispose();
    this.taskBar.dispose();
    super.sleep();
  }

  // What other rooms ask of the main screen

  /** By the id of its row. */
  getMainIcon(id: number): MainIcon | undefined {
    return this.icons.getMainIcon(id);
  }

  /** What a step of the guide points at. */
  getUITarget([name]: readonly string[]): GObject | null {
    if (!name) return null;
    const { taskBar, top, hallPage, buttom } = this.ui;
    if (name === 'taskBar') return taskBar.btn_task;
    return top.getChild(name) ?? hallPage.getChild(name) ?? buttom.getChild(name);
  }

  checkRed(): void {
    this.icons.checkRed();
  }

  updateTTRedpoint(): void {
    this.host.updateRed();
  }

  showMask(): void {
    this.ui.speedMask.visible = true;
  }

  hideMask(): void {
    this.ui.speedMask.visible = false;
  }

  showBag(): void {
    this.ui.top.bag.visible = true;
  }

  hideBag(): void {
    this.ui.top.bag.visible = false;
  }

  /** What the host has films the game, from a button beside the left column. */
  set ttVideoView(view: VideoView) {
    this.videoView = view;
    view.disObj.setXY(RECORDER.x, RECORDER.y);
    this.ui.leftIcons.addChild(view.disObj);
  }

  get ttVideoView(): VideoView | undefined {
    return this.videoView;
  }

  set isTouchable(isOn: boolean) {
    this.ui.touchable = isOn;
  }

  updateFont(): void {
    const { taskBar, top } = this.ui;
    const texts: { font: string }[] = [
      taskBar.txt_taskName1,
      taskBar.txt_taskName2,
      taskBar.txt_taskPro,
      taskBar.desLab,
      top.txt_diamond,
      top.txt_coin,
      top.txt_level,
      top.txt_exp,
      top.txt_water,
      top.txt_water_time,
      top.res_tip.txt_tip as GTextField,
    ];
    for (const text of texts) text.font = '';
  }

  // Buttons

  private get view(): MainView {
    return Mgr.startModule.mainView as MainView;
  }

  /** Whatever is tapped puts the harvest pop-up of the garden away first. */
  private onTap(target: GObject, action: () => void, hasFeedback = true): void {
    const tap = () => {
      Mgr.sceneView.popups.reapView.hideView();
      action();
    };
    this.addClickEvent(target, tap, hasFeedback);
  }

  private bindButtons(): void {
    const { top, buttom, hallPage, taskBar, leftIcons, rightIcons, friendHome, tipRect, btn_hide } = this.ui;
    const { module } = Mgr;

    for (const [name, route] of Object.entries(bottomRoutes)) {
      this.onTap(buttom[name as keyof typeof bottomRoutes], () => this.follow(route));
    }
    for (const [name, route] of Object.entries(menuRoutes)) {
      this.onTap(hallPage[name as keyof typeof menuRoutes], () => this.follow(route, () => this.hideHallPage()));
    }
    this.onTap(top.btn_menu, () => this.showHallPage());
    this.onTap(hallPage.btn_gameClub, () => this.openGameClub());
    this.onTap(top.head, module.opener(ModuleId.PersonalInfoModule), false);
    this.onTap(buttom.chatBox, module.opener(ModuleId.ChatModule), false);
    this.onTap(buttom.btn_cul, module.opener(ModuleId.CultivateModule));
    this.onTap(top.btn_gm, module.opener(ModuleId.GmModule));
    for (const [tab, button] of [top.diamond, top.gold, top.water].entries()) {
      this.onTap(button, () => this.recharge(tab));
    }
    this.addClickEvent(top.exp, () => Mgr.way.goto(WayId.Experience));
    for (const kind of ['diamond', 'water', 'gold', 'exp'] as const) {
      this.onTap(top[`${kind}_tip`], () => this.resources.showTip(kind));
    }
    this.onTap(tipRect, () => this.resources.hideTip(), false);
    this.onTap(taskBar.btn_task, () => this.onTaskClick(), false);
    this.onTap(buttom.taskBox.rect, () => this.guild.go(), false);
    this.addClickEvent(leftIcons.btn_hide, () => this.view.changeLeft());
    this.addClickEvent(rightIcons.btn_hide, () => this.view.changeRight());
    this.addClickEvent(btn_hide, () => {
      Mgr.data.Main.isHide = !Mgr.data.Main.isHide;
      if (Mgr.data.Main.isHide) this.view.hideButtonsNow();
      else this.view.showButtonsNow();
    });
    this.addClickEvent(buttom.btn_sidebar, module.opener(ModuleId.TtSliderBarModule));
    this.addClickEvent(buttom.btn_ttservice, () => this.host.openService(), false);

    const { btn_home, btn_left, btn_right, friendList } = friendHome.bottom;
    this.onTap(btn_home, () => controllers.main.goHome());
    this.addClickEvent(btn_left, () => friendList.scrollPane?.scrollLeft(true));
    this.addClickEvent(btn_right, () => friendList.scrollPane?.scrollRight(true));
    friendList.scrollPane?.onScrollEnd(() => this.friends.updateArrows(friendList.numItems), this);
  }

  private follow({ function: id, module }: Route, before?: () => void): void {
    if (!Mgr.way.checkOpen(id, true)) return;
    before?.();
    Mgr.module.openModule(module);
  }

  private bindIcon(icon: MainIcon): void {
    this.addClickEvent(icon.ui, () => icon.onClick());
  }

  private recharge(tab: number): void {
    if (Mgr.plat.isOpenPay() && Mgr.way.checkOpen(ActAndFunType.Recharge, true)) {
      Mgr.module.openModule(ModuleId.RechargeModule, tab);
    }
  }

  private openGameClub(): void {
    this.hideHallPage();
    Mgr.local.addTodayOpen(TodayOpenType.GAMECLUB);
    this.ui.hallPage.btn_gameClub.redPoint.visible = false;
    const { platform } = Mgr.plat;
    if (PlatformConfig.platform === PlatformEnum.PF_WX) Mgr.module.openModule(ModuleId.GameClubMainModule);
    else if (PlatformConfig.platform === PlatformEnum.PF_PAZU) platform.gotoPage(PlatformConfig.gameCirclePage);
    else if (PlatformConfig.platform === PlatformEnum.PF_TT) platform.gotoComment();
  }

  /** A story plays, a finished task gives its reward, any other is shown. */
  private onTaskClick(): void {
    this.ui.taskBar.status.selectedIndex = 0;
    const { isComplete, mainTask, mainCfg } = Mgr.task;
    // The reward of this one may be on its way, and with it the next task.
    if (isComplete || Busy.isWorking('C_TRAINING_REWARD')) return;
    if (mainCfg?.taskType === TaskType.story) {
      // The map is busy with another, or with a building that opens.
      if (Mgr.scene.isStoryShowing) return;
      Mgr.scene.runStory(mainCfg.itemId, true);
      Mgr.data.User.addPlayedAnis(mainCfg.taskId);
    } else if (mainTask?.isComplete && !mainTask.isFinish && mainCfg)
      controllers.main.getMainTaskReward(mainCfg.taskId);
    else Mgr.module.openModule(ModuleId.NewPlayerModule);
  }

  private showHallPage(): void {
    const { maskBg, hallPage } = this.ui;
    maskBg.visible = hallPage.visible = true;
    hallPage.btn_gameClub.redPoint.visible = !Mgr.local.isTodayOpen(TodayOpenType.GAMECLUB);
    this.addClickEvent(maskBg, this.hideHallPage, false);
    TweenUtil.clearTarget(hallPage);
    TweenUtil.get(hallPage).to({ x: StageUtil.stageWidth - hallPage.width + PAGE_OUTSIDE }, PAGE_SLIDE, Ease.quadOut);
  }

  private hideHallPage(): void {
    const { maskBg, hallPage } = this.ui;
    this.removeClickEvent(maskBg);
    maskBg.visible = false;
    TweenUtil.clearTarget(hallPage);
    const hide = () => {
      hallPage.visible = false;
    };
    TweenUtil.get(hallPage).to({ x: StageUtil.stageWidth }, PAGE_SLIDE, Ease.quadOut).call(hide);
  }

  // State

  private listenAll(): void {
    const handlers: Record<string, () => void> = {
      [MainCmd.UPDATE_EXP]: () => this.resources.updateExp(),
      [MainCmd.UPDATE_ASSETS]: () => this.resources.updateAssets(),
      [MainCmd.UPDATE_WATER]: () => this.resources.updateWater(),
      [MainCmd.UPDATE_USER_INFO]: this.onUserUpdate,
      [MainCmd.LANGUAGE_CHANGE]: this.onLanguageChange,
      [MainCmd.VIP_UPDATE]: this.onVipUpdate,
      [MainCmd.VIDEO_UPDATE]: () => this.icons.updateTimes(),
      [MainCmd.UPDATE_ACTIVITY]: this.onUpdateActivity,
      [MainCmd.UPDATE_VISIT]: this.onVisitUpdate,
      [MainCmd.UPDATE_HOME]: this.onHomeUpdate,
      [MainCmd.UPDATE_STEAL]: () => this.friends.updateSteal(),
      [MainCmd.FRIEND_LIST_UPDATE]: this.updateFriendList,
      [MainCmd.UPDATE_TASK]: () => this.taskBar.update(),
      [MainCmd.CULTIVATE_PLANT_UPDATE]: () => this.breed.update(),
      [MainCmd.CULTIVATE_SPEED_UPDATE]: () => this.breed.update(),
      [MainCmd.CULTIVATE_HARVEST_UDPATE]: () => this.breed.update(),
      [MainCmd.CHECK_VASEBOOK_RED_POINT]: this.checkVaseBookRedPoint,
      [MainCmd.AMOUNT_UPDATE]: this.checkVaseBookRedPoint,
      [MainCmd.BALLOON_UPDATE]: this.onBalloonUpdate,
      [MainCmd.GET_TT_REWARD]: () => this.host.update(),
      [GuildCmd.GUILD_UPDATE]: () => this.guild.updateChat(),
      [GuildCmd.GUILD_CHAT_UPDATE]: () => this.guild.updateChat(),
      [GuildCmd.GUILD_MEMBER_UPDATE]: () => this.guild.updateChat(),
      [GuildCmd.GUILD_MATCH_TASK_INFO]: () => this.guild.updateTask(),
      [GuildCmd.GUILD_MATCH_TASK_UPDATE]: () => this.guild.updateTask(),
      [GuildCmd.GUILD_MATCH_INFO]: () => this.guild.updateTask(),
    };
    for (const [name, handler] of Object.entries(handlers)) this.listen(name, handler);
  }

  private onTimerUpdate(): void {
    this.resources.updateWater();
    this.icons.updateTimes();
    this.guild.updateTask();
  }

  private onHeadUpdate(): void {
    showMainHead(this, this.ui.top.head, Mgr.data.User.myUserInfo);
  }

  /** The last line of the chat may be the player's own. */
  private onUserUpdate(): void {
    this.onHeadUpdate();
    this.guild.updateChat();
  }

  private onVipUpdate(): void {
    this.onTimerUpdate();
    this.onHeadUpdate();
  }

  private onUpdateActivity(): void {
    const { btn_floweract, btn_gameClub } = this.ui.hallPage;
    // The second day may begin while he plays.
    btn_floweract.visible =
      !TimeUtil.isTheSameDay(Mgr.data.User.registerTime) && Mgr.way.checkOpen(ActAndFunType.Flower_Act);
    btn_gameClub.visible = this.host.hasClub;
    btn_gameClub.x = btn_floweract.visible ? MENU_PLACE.second : MENU_PLACE.alone;
    this.icons.rebuild();
    this.dots.update();
    this.taskBar.updateHint();
  }

  private onLanguageChange(): void {
    this.taskBar.update();
    this.onUpdateActivity();
    this.breed.update();
    this.guild.updateTask();
    this.updateHallBtn();
    this.friends.updateLanguage();
  }

  private updateHallBtn(): void {
    const { buttom, hallPage, taskBar } = this.ui;
    const dress = (button: GComponent, row: number) => {
      const cfg = Mgr.cfg.row('FunBtn', row);
      const { iconLoader, nameLoader } = button as any;
      if (cfg) updateBtn(this.textureMgr, cfg, iconLoader, nameLoader);
    };
    for (const [name, { row }] of Object.entries(bottomRoutes)) dress(buttom[name as keyof typeof bottomRoutes], row);
    for (const [name, { row }] of Object.entries(menuRoutes)) dress(hallPage[name as keyof typeof menuRoutes], row);
    dress({ iconLoader: taskBar.iconLoader } as unknown as GComponent, TASK_ROW);
    dress(hallPage.btn_gameClub, GAME_CLUB_ROW);
    if (this.host.hasSidebar) dress(buttom.btn_sidebar, SIDEBAR_ROW);
  }

  /** The book is marked while a flower can be raised a level. */
  private checkVaseBookRedPoint(): void {
    const { Main } = Mgr.data;
    const now = serverTime();
    const canGrow = Mgr.cfg.rows('Flower').some((row) => row.displayTime * 1000 <= now && Main.Vase.canRise(row));
    this.ui.buttom.btn_vase.upImg.visible = canGrow;
    Main.isShowVase = canGrow;
  }

  private onBalloonUpdate(): void {
    TimeMgr.me.clearTimeOut(this.balloonTimer);
    const { balloonIndex, balloonTime } = Mgr.data.User;
    const isThere = balloonIndex !== 0 && balloonIndex !== -1;
    const wait = balloonTime - serverTime();
    if (isThere && wait <= 0) Mgr.sceneView.showNpc(MapUnit.Balloon);
    else Mgr.sceneView.hideNpc(MapUnit.Balloon);
    if (isThere && wait > 0) {
      this.balloonTimer = TimeMgr.me.setTimeOut(() => Mgr.sceneView.showNpc(MapUnit.Balloon), this, waitFor(wait));
    }
  }

  private onVisitUpdate(): void {
    const { status, friendHome } = this.ui;
    this.clouds.show();
    // Who comes from home begins with the first friends.
    if (status.selectedIndex === 0) friendHome.bottom.friendList.scrollPane?.setCurrentPageX(0);
    status.selectedIndex = 1;
    this.friends.showFriend();
    this.updateFriendList();
  }

  private onHomeUpdate(): void {
    this.clouds.show();
    this.ui.status.selectedIndex = 0;
    endFrames(this);
    this.onHeadUpdate();
  }

  private updateFriendList(): void {
    const friends = friendsInOrder(Mgr.data.Main.Friend.friendList);
    this.friendList.render(friends, true, false);
    this.friends.updateArrows(friends.length);
  }

  private startSound(): void {
    playMusic();
    openEffects();
    SDKMgr.me.startupComplete();
  }
}
