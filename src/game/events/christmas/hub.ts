import type { chris_friendItem, chris_tree_item, christmasView } from '../../../../interface/christmas';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { isNewToday, isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { TodayOpenType } from '../../../core/session/settings/names';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showHead } from '../../../widgets/heads';
import { PagedList } from '../../../widgets/pagedList';
import { showPlain } from '../../../widgets/ranks';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { timeLeft } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';

const OPEN_SHOP = 3;
const FRIENDS_A_PAGE = 4;
const SWING = 20;
const HALF_SWING = 1000;
const HAND_BELOW = 200;
/** Pages of the screen, and of the box that tells about the tree. */
const Place = { home: 0, visit: 1 } as const;
const Tree = { growing: 0, full: 1, friends: 2 } as const;

/** The player's tree, or a friend's from which he takes something. */
export class ChrisMediator extends EventPage<Bound<typeof christmasView>, number | undefined> {
  protected readonly functionId = ActAndFunType.Chris;
  private friends!: PagedList<number>;

  private get chris() {
    return Mgr.data.Activity.Chris;
  }
  private get slots(): Bound<typeof chris_tree_item>[] {
    const { reward0, reward1, reward2, reward3, reward4 } = this.ui.middle;
    return [reward0, reward1, reward2, reward3, reward4];
  }

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const { middle } = ui;
    textureMgr.addPanelBg(ui.middleLoader, 'season_winter.jpg');
    renderLoader(textureMgr, middle.info.handLoader, Config.ChrisCfg.stealId, false);
    for (const [button, module] of [
      [middle.btn_reward, ModuleId.ChrisRewardModule],
      [middle.btn_task, ModuleId.ChrisTaskModule],
      [middle.btn_shop, ModuleId.ChrisShopModule],
      [middle.info.btn_add, ModuleId.ChrisShopModule],
      [middle.btn_gift, ModuleId.ChrisGiftModule],
      [middle.btn_record, ModuleId.ChrisRecordModule],
      [middle.info.btn_speed, ModuleId.ChrisSpeedModule],
      [ui.btn_compose, ModuleId.ChrisComposeModule],
    ] as const) {
      this.addClickEvent(button, Mgr.module.opener(module));
    }
    middle.btn_reward.visible = Mgr.way.checkOpen(ActAndFunType.ACT_Reward);
    this.addClickEvent(middle.btn_visit, () => {
      if (this.chris.inHome) Mgr.module.openModule(ModuleId.ChrisVisitModule);
      else this.goHome(activityId);
    });
    for (const slot of this.slots) this.addClickEvent(slot, this.touchTree, false);
    this.friends = new PagedList(this, ui, {
      perPage: FRIENDS_A_PAGE,
      draw: (cell: Bound<typeof chris_friendItem>, id: number) => this.drawFriend(cell, id),
      tap: (id) => {
        if (id === this.chris.visitFriendId) return;
        this.chris.visitFriendId = id;
        this.draw();
      },
    });
    this.shine();
    this.swing();
    this.showTime(ui.timeLab, timeLeft);
    for (const news of [MainCmd.REDPOINT_CHRIS, MainCmd.UPDATE_ACTIVITY]) this.listen(news, this.drawDots);
    for (const news of [ActivityCmd.CHRIS_UPDATE, ActivityCmd.CHRIS_FRIEND_UPDATE]) this.listen(news, this.draw);
    this.drawDots();
    this.goHome(activityId);
    // From a friend's tree something can be taken anew each day.
    this.questions.push(() => this.chris.inHome || controllers.events.getChrisFriendList(activityId));
  }

  /** Its answer may come when he is at a friend's tree already. */
  private goHome(activityId: number): void {
    this.chris.inHome = true;
    this.draw();
    controllers.events.getChrisInfo(activityId);
  }

  private shine(): void {
    const lights = this.ui.middle.aniShow.addSprite(BaseAnimation.create('skel'));
    lights.play('idle');
    lights.load('tx_Xmas_01', 'effect');
    this.onRelease(() => lights.recover());
  }

  /** The gifts sway together. */
  private swing(): void {
    const { slots } = this;
    for (const slot of slots) {
      TweenUtil.get(slot, { loop: true }).to({ rotation: SWING }, HALF_SWING).to({ rotation: -SWING }, HALF_SWING);
    }
    this.onRelease(() => {
      for (const slot of slots) TweenUtil.clearTarget(slot);
    });
  }

  private drawDots(): void {
    const { middle, btn_compose } = this.ui;
    const dots = [
      [middle.btn_reward, isRed(RedPointType.CHRIS_REWARD)],
      [middle.btn_task, isRed(RedPointType.CHRIS_TASK)],
      [middle.btn_shop, isNewToday(TodayOpenType.CHRIS_SHOP)],
      [middle.btn_record, isRed(RedPointType.CHRIS_RECORD)],
      [btn_compose, isRed(RedPointType.CHRIS_COMPOSE)],
      [middle.btn_gift, false],
      [middle.btn_visit, false],
    ] as const;
    for (const [button, isOn] of dots) button.isRed.selectedIndex = isOn ? 1 : 0;
  }

  private draw(): void {
    const { ui, chris } = this;
    const { info, btn_visit } = ui.middle;
    stopCountDown(this, info.timeLab);
    ui.status.selectedIndex = chris.inHome ? Place.home : Place.visit;
    ui.middle.status.selectedIndex = ui.status.selectedIndex;
    btn_visit.status.selectedIndex = ui.status.selectedIndex;
    info.desLab1.text = clientText(chris.inHome ? Words.nextTreeGift : Words.littleGloves);
    if (chris.inHome) this.drawHome();
    else this.drawVisit();
  }

  private drawHome(): void {
    const { chris } = this;
    const { info } = this.ui.middle;
    const { giftTime, limitGift } = Config.ChrisCfg;
    if (chris.grow()) controllers.events.getChrisInfo(this.activityId);
    this.drawTree(chris.treeMaterial, true);
    const isFull = chris.times >= limitGift;
    info.status.selectedIndex = isFull ? Tree.full : Tree.growing;
    if (!isFull && chris.time > 0 && giftTime > 0) {
      const next = chris.time + giftTime * 1000;
      const words = (seconds: number) => {
        info.timePb.value = (100 * seconds) / giftTime;
        return TimeUtil.secondsToHMS(seconds);
      };
      countDown(this, info.timeLab, next, words, () => this.draw());
    }
    if (chris.show) {
      chris.show = false;
      if (this.activity.guide) Mgr.data.guide.startupWeak(this.activity.guide);
    }
    if (this.openData === OPEN_SHOP) Mgr.module.openModule(ModuleId.ChrisShopModule);
  }

  private drawVisit(): void {
    const { chris } = this;
    const { info } = this.ui.middle;
    info.status.selectedIndex = Tree.friends;
    info.countLab.text = String(Mgr.data.getItemCount(Config.ChrisCfg.stealId));
    this.friends.render(chris.friendIds);
    this.drawTree(chris.getFriendTree(chris.visitFriendId)?.treeInfo ?? new Map(), false);
  }

  private drawTree(things: ReadonlyMap<number, number>, hasCounts: boolean): void {
    const list = [...things].sort(([a], [b]) => a - b);
    for (const [i, slot] of this.slots.entries()) {
      const [id, count] = list[i] ?? [0, 0];
      slot.visible = id > 0;
      if (!slot.visible) continue;
      if (count) renderLoader(this.textureMgr, slot.iconLoader, id, false);
      else this.textureMgr.addGLoader(slot.iconLoader, Paths.getPanelBgPath('chris_empty.png'));
      slot.countLab.text = hasCounts && count ? String(count) : '';
    }
  }

  private drawFriend(cell: Bound<typeof chris_friendItem>, id: number): void {
    const user = Mgr.data.Main.getPlayer(id);
    showHead(this, cell.head, user);
    showPlain(cell.nameLab, user?.name ?? '');
    renderLoader(this.textureMgr, cell.stealImg, Config.ChrisCfg.stealId, false);
    cell.stealImg.visible = !!this.chris.getFriendTree(id)?.canSteal;
    cell.status.selectedIndex = id === this.chris.visitFriendId ? 1 : 0;
  }

  private touchTree(): void {
    const { chris, activityId } = this;
    const events = controllers.events;
    if (chris.inHome) {
      if (chris.times === 0) Msg.promptText(Words.noGiftsOnTree);
      else this.reach(() => events.getChrisTreeReward(activityId));
      return;
    }
    const friendId = chris.visitFriendId;
    const tree = chris.getFriendTree(friendId);
    if (!tree || tree.isEmpty) Msg.promptText(Words.noGiftsOnTree);
    else if (!tree.canSteal) Msg.promptText(Words.treePickedToday);
    else if (Mgr.data.isEnough({ entityID: Config.ChrisCfg.stealId, value: 1 }, true)) {
      this.reach(() => events.chrisStealFriend(activityId, friendId));
    }
  }

  /** A hand reaches into the tree; the screen waits for it. */
  private reach(take: () => void): void {
    const { ui } = this;
    ui.touchable = false;
    const done = () => {
      ui.touchable = true;
      take();
    };
    const { stageWidth, stageHeight } = StageUtil;
    TopEffectPlay.me.play('chris_hand', 'animation', done, 'top', stageWidth / 2, stageHeight / 2 + HAND_BELOW);
  }
}
