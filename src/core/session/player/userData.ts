import { Config } from '../../config/constants';
import { jsonList } from '../../framework/text/json';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { HotAirBalloon, ProfileInfo as ProfileMessage, UserInfo as UserMessage } from '../../net/messages';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import { GameClubData } from '../models/gameClubData';
import { maskName } from '../records/nameMask';
import { whole } from '../records/numbers';
import { UserInfo } from '../records/userInfo';
import { LocalStorageName } from '../settings/names';
import { LevelUp } from './levelUp';
import { PlayerAssets } from './playerAssets';

/** Whether an account of a kind is bound to the player's. */
const BindState = { No: 0, Bound: 1, Rewarded: 2 } as const;

/** The player. */
export class UserData extends PlayerAssets {
  static override readonly NAME = 'UserData';

  /** The player's own id, to tell whose garden is on the screen. */
  uid = 0;
  userId = 0;
  level = 0;
  maxLevel = 0;
  sex = 0;
  headImg = '';
  headFrame = 0;
  registerTime = 0;
  lastLoginTime = 0;
  /** The sum of all purchases. */
  money = 0;
  rabbitCount = 0;
  isVideoRabbit = false;
  /** The suits whose reward was taken. */
  dressRewards: number[] = [];
  /** The main tasks whose scene was played. */
  playedAnis: number[] = [];
  /** When name and head can be taken from WeChat again. */
  wechatUpdateTime = 0;
  /** 1: the reward for a subscription was taken. */
  subscribeRewardSign = 0;
  /** The reward that one host of mini-games has for its desktop icon. */
  isDesktopTaken = false;
  gameClub = new GameClubData();
  balloonIndex = 0;
  balloonTime = 0;
  readonly levelUp = new LevelUp(this);

  private readonly bindStates = new Map<string, number>();
  /** The activities that were opened on this device. */
  private activityIds: number[] = [];
  private ownName = '';
  private points = 0;
  /** Those that the player came with, or was celebrated for. */
  private knownPoints = 0;

  constructor() {
    super(UserData.NAME);
  }

  override onRegister(): void {
    const { Gift } = Mgr.data.Main;
    const user = this;
    Mgr.cfg.player = {
      get level() {
        return user.level;
      },
      isGiftBuy: (id) => Gift.isGiftBuy(id),
      giftEndTime: (id) => Gift.giftEndTime(id),
    };
  }

  setData(user: UserMessage): void {
    this.maxLevel = Config.MaxLevel;
    this.userId = user.userId;
    this.level = user.level;
    this.exp = user.exp;
    this.userName = user.name;
    this.sex = user.sex;
    this.headImg = user.headImg === '-1' ? '1' : user.headImg;
    this.headFrame = user.headFrame;
    this.registerTime = user.registerTime;
    this.lastLoginTime = user.lastLoginTime;
    this.vipTime = user.vipValidity;
  }

  /** Takes the records of the garden that is shown now. Those of a visited player only tell what the garden wears. */
  setProfilePb(messages: readonly ProfileMessage[], isVisiting: boolean): void {
    this.activityIds = jsonList(String(Mgr.local.getKey(LocalStorageName.ACTIVITYID)));
    if (!this.keepRecords(messages, isVisiting)) return;
    this.updateVIP();
    for (const feature of features) feature.profile?.(this.profile);
  }

  // Who the player is

  get userName(): string {
    return this.ownName;
  }

  set userName(name: string) {
    this.ownName = maskName(name);
  }

  /** A new summary at each reading. */
  get myUserInfo(): UserInfo {
    return Object.assign(UserInfo.create(), {
      id: this.userId,
      level: this.level,
      name: this.userName,
      head: this.headImg,
      headFrame: this.headFrame,
      time: this.lastLoginTime,
      isVip: this.isVip,
    });
  }

  /** The head picture of a text, or the first one. */
  getHead(text: string): number {
    return Mgr.cfg.row('Head', whole(text)) ? whole(text) : 1;
  }

  getHeadFrame(id: number): number {
    return Mgr.cfg.row('HeadFrame', id) ? id : 0;
  }

  // What the player has seen and taken

  isActIdPlay(id: number): boolean {
    return this.activityIds.includes(id);
  }

  addActIdPlay(id: number): void {
    if (this.isActIdPlay(id)) return;
    this.activityIds.push(id);
    Mgr.local.setKey(LocalStorageName.ACTIVITYID, JSON.stringify(this.activityIds));
  }

  addDressReward(id: number): void {
    if (!this.dressRewards.includes(id)) this.dressRewards.push(id);
  }

  addPlayedAnis(id: number): void {
    if (!this.playedAnis.includes(id)) this.playedAnis.push(id);
  }

  clearBind(): void {
    this.bindStates.clear();
  }

  addBind(kind: string, state: number): void {
    this.bindStates.set(kind, state);
  }

  addBindReward(kind: string): void {
    this.addBind(kind, BindState.Rewarded);
  }

  isBind(kind: string): boolean {
    return (this.bindStates.get(kind) ?? BindState.No) !== BindState.No;
  }

  isBindReward(kind: string): boolean {
    return this.bindStates.get(kind) === BindState.Rewarded;
  }

  get isAnyBind(): boolean {
    return [...this.bindStates.keys()].some((kind) => this.isBind(kind));
  }

  get isAnyBindReward(): boolean {
    return [...this.bindStates.keys()].some((kind) => this.isBindReward(kind));
  }

  // The garden's decorations, and the balloon over it

  get dressPoint(): number {
    return this.points;
  }

  /** A higher level is celebrated. */
  set dressPoint(points: number) {
    const level = Mgr.cfg.getBonanzaLevel(points);
    if (level > Mgr.cfg.getBonanzaLevel(this.knownPoints)) Mgr.module.openModule(ModuleId.DressUpgradeModule, level);
    this.loadDressPoint(points);
  }

  /** Sets the points that the player came with. */
  loadDressPoint(points: number): void {
    this.points = this.knownPoints = points;
  }

  /** They count at once. A higher level is celebrated when the player next decorates: now he may be in a game. */
  countDressPoint(points: number): void {
    this.points = points;
  }

  /** The bonus of a kind, from all levels of decoration up to the present one. */
  getDressAttUp(type: number): number {
    const level = Mgr.cfg.getBonanzaLevel(this.points);
    return Mgr.cfg
      .rows('BonanzaLevel')
      .filter((row) => row.level <= level && row.type === type)
      .reduce((sum, row) => sum + row.param, 0);
  }

  updateBalloon(balloon: HotAirBalloon | undefined): void {
    this.balloonIndex = balloon?.indexId ?? 0;
    if (!balloon) return;
    this.balloonTime = balloon.indexId || balloon.cdTime ? balloon.cdTime : TimeUtil.dayZeroTime(0);
    this.dispatch(MainCmd.BALLOON_UPDATE);
  }

  // A new level

  get isRising(): boolean {
    return this.levelUp.isRunning;
  }

  protected updateLevel(): void {
    this.levelUp.update();
  }
}
