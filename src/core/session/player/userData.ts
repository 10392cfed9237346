import { Config } from '../../config/constants';
import { ActAndFunType, ProfileType } from '../../config/ids';
import { jsonList } from '../../framework/text/json';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { HotAirBalloon, ProfileInfo as ProfileMessage, UserInfo as UserMessage } from '../../net/messages';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { Mgr } from '../locator/mgr';
import { GameClubData } from '../models/gameClubData';
import { maskName } from '../records/nameMask';
import { whole } from '../records/numbers';
import { UserInfo } from '../records/userInfo';
import { LocalStorageName } from '../settings/names';
import { LevelUp } from './levelUp';
import { PlayerAssets } from './playerAssets';
import { profileFacts } from './profileFacts';

/** Whether an account of a kind is bound to the player's. */
const BindState = { No: 0, Bound: 1, Rewarded: 2 } as const;

/** The player. */
export class UserData extends PlayerAssets {
  static override readonly NAME = 'UserData';

  /** The player's own id, to tell whose garden is on the screen. */
  uid = 0;
  UserId = 0;
  Level = 0;
  maxLevel = 0;
  Sex = 0;
  HeadImg = '';
  HeadFrame = 0;
  RegisterTime = 0;
  LastLoginTime = 0;
  /** The sum of all purchases. */
  Money = 0;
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
  isTTAddtodeskGetted = false;
  gameClub = new GameClubData();
  balloonIndex = 0;
  balloonTime = 0;

  private readonly levelUp = new LevelUp(this);
  private readonly bindStates = new Map<string, number>();
  /** The activities that were opened on this device. */
  private activityIds: number[] = [];
  private ownName = '';
  private points = 0;

  constructor() {
    super(UserData.NAME);
  }

  override onRegister(): void {
    const { Gift } = Mgr.data.Main;
    const user = this;
    Mgr.cfg.player = {
      get Level() {
        return user.Level;
      },
      IsGiftBuy: (id) => Gift.IsGiftBuy(id),
      GiftEndTime: (id) => Gift.GiftEndTime(id),
    };
  }

  setData(user: UserMessage): void {
    this.maxLevel = Config.MaxLevel;
    this.UserId = user.userId;
    this.Level = user.level;
    this.Exp = user.exp;
    this.UserName = user.name;
    this.Sex = user.sex;
    this.HeadImg = user.headImg === '-1' ? '1' : user.headImg;
    this.HeadFrame = user.headFrame;
    this.RegisterTime = user.registerTime;
    this.LastLoginTime = user.lastLoginTime;
    this.vipTime = user.vipValidity;
  }

  /** Takes the records of the garden that is shown now. Those of a visited player only tell what the garden wears. */
  setProfilePb(messages: readonly ProfileMessage[], isVisiting: boolean): void {
    this.activityIds = jsonList(String(Mgr.local.getKey(LocalStorageName.ACTIVITYID)));
    if (!this.keepRecords(messages, isVisiting)) return;
    this.updateVIP();
    for (const read of profileFacts) read(this);
  }

  /** The records that need to know the open activities. */
  setProfilePb2(): void {
    const activity = Mgr.way.GetActivityData(ActAndFunType.STAR_BOOK)[0];
    if (!activity) return;
    const { Activity } = Mgr.data;
    Activity.ClearGetted(activity.activityId);
    const claimed = this.Profile.getValue(ProfileType.USER_INFO_TYPE_CONSTELLATION)?.Info ?? '';
    for (const id of claimed.split(',')) if (id) Activity.AddGetted(activity.activityId, Number(id));
  }

  // Who the player is

  get UserName(): string {
    return this.ownName;
  }

  set UserName(name: string) {
    this.ownName = maskName(name);
  }

  /** A new summary at each reading. */
  get myUserInfo(): UserInfo {
    return Object.assign(UserInfo.create(), {
      Id: this.UserId,
      Level: this.Level,
      Name: this.UserName,
      Head: this.HeadImg,
      HeadFrame: this.HeadFrame,
      Time: this.LastLoginTime,
      IsVip: this.isVip,
    });
  }

  /** The head picture of a text, or the first one. */
  GetHead(text: string): number {
    return Mgr.cfg.row('Head', whole(text)) ? whole(text) : 1;
  }

  GetHeadFrame(id: number): number {
    return Mgr.cfg.row('HeadFrame', id) ? id : 0;
  }

  // What the player has seen and taken

  IsActIdPlay(id: number): boolean {
    return this.activityIds.includes(id);
  }

  AddActIdPlay(id: number): void {
    if (this.IsActIdPlay(id)) return;
    this.activityIds.push(id);
    Mgr.local.setKey(LocalStorageName.ACTIVITYID, JSON.stringify(this.activityIds));
  }

  addDressReward(id: number): void {
    if (!this.dressRewards.includes(id)) this.dressRewards.push(id);
  }

  addPlayedAnis(id: number): void {
    if (!this.playedAnis.includes(id)) this.playedAnis.push(id);
  }

  ClearBind(): void {
    this.bindStates.clear();
  }

  AddBind(kind: string, state: number): void {
    this.bindStates.set(kind, state);
  }

  AddBindReward(kind: string): void {
    this.AddBind(kind, BindState.Rewarded);
  }

  IsBind(kind: string): boolean {
    return (this.bindStates.get(kind) ?? BindState.No) !== BindState.No;
  }

  IsBindReward(kind: string): boolean {
    return this.bindStates.get(kind) === BindState.Rewarded;
  }

  get IsAnyBind(): boolean {
    return [...this.bindStates.keys()].some((kind) => this.IsBind(kind));
  }

  get IsAnyBindReward(): boolean {
    return [...this.bindStates.keys()].some((kind) => this.IsBindReward(kind));
  }

  // The garden's decorations, and the balloon over it

  get dressPoint(): number {
    return this.points;
  }

  /** A higher level is celebrated. */
  set dressPoint(points: number) {
    const level = Mgr.cfg.GetBonanzalLevel(points);
    if (level > Mgr.cfg.GetBonanzalLevel(this.points)) Mgr.module.openModule(ModuleId.DressUpgradeModule, level);
    this.points = points;
  }

  /** Sets the points that the player came with. */
  loadDressPoint(points: number): void {
    this.points = points;
  }

  /** The bonus of a kind, from all levels of decoration up to the present one. */
  GetDressAttUp(type: number): number {
    const level = Mgr.cfg.GetBonanzalLevel(this.points);
    return Mgr.cfg
      .rows('BonanzaLevel')
      .filter((row) => row.level <= level && row.type === type)
      .reduce((sum, row) => sum + row.param, 0);
  }

  UpdateBalloon(balloon: HotAirBalloon | undefined): void {
    this.balloonIndex = balloon?.indexId ?? 0;
    if (!balloon) return;
    this.balloonTime = balloon.indexId || balloon.cdTime ? balloon.cdTime : TimeUtil.DayZeroTime(0);
    this.dispatch(MainCmd.BALLOON_UPDATE);
  }

  // A new level. Each screen that closes calls the next step.

  get isUping(): boolean {
    return this.levelUp.isRunning;
  }

  updateLevel(): void {
    this.levelUp.update();
  }

  onCloseLevelView(): void {
    this.levelUp.onLevelClosed();
  }

  checkGainFlower(level: number): boolean {
    return this.levelUp.showFlower(level);
  }

  checkFunOpen(): void {
    this.levelUp.showLoginReward();
  }

  checkHP(): void {
    this.checkTurn();
  }

  checkTurn(): void {
    this.levelUp.showWheel();
  }

  chenckTTSlider(): void {
    this.levelUp.end();
  }
}
