import { Config } from '../../../core/config/constants';
import { ActAndFunType, VideoEnum } from '../../../core/config/ids';
import { Avatar, ToftType as T, MapUnit as U } from '../../../core/config/mapIds';
import type { Cfg } from '../../../core/config/tables';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Rpc } from '../../../core/net/rpc';
import { Msg } from '../../../core/platform/prompt/msg';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { treeScreen } from '../../../core/session/events/treeEntrance';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import type { TabelInfo } from '../../../core/session/records/sceneRecords';
import { setting } from '../../../core/session/records/setting';
import { LocalStorageName } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import type { LimitTaskActor } from '../actors/limitTaskActor';
import type { NpcInfo } from '../units/npcInfo';
import { NpcStatus } from '../units/npcInfo';
import type { Rabbit } from '../units/unitKinds';
import { showAt } from './mapPopups';

const F = ActAndFunType;
const HAMMER_PAUSE = 1500;
/** Above this, a rabbit asks for a video instead of giving its reward. */
const VIDEO_CHANCE = 0.7;
const NO_BALLOON = [0, -1];

const main = () => controllers.main;

/** Lets the tap through, or tells the player what is missing where he is to know. */
type Gate = () => boolean;

const needsFunction =
  (functionId: number): Gate =>
  () =>
    Mgr.way.checkOpen(functionId, true);
const needsBuilding =
  (buildingId: number): Gate =>
  () =>
    Mgr.data.Main.isBuildingUnlock(buildingId);
/** Somebody whom the player hasn't met is introduced first. */
const needsMeeting =
  (avatarId: string): Gate =>
  () => {
    if (Mgr.actor.known.isUnlock(avatarId)) return true;
    Mgr.module.openModule(ModuleId.NewRoleModule, avatarId);
    return false;
  };
const needsUnlockable =
  (buildingId: number): Gate =>
  () => {
    if (Mgr.data.Main.canBuildingUnlock(buildingId)) return true;
    Msg.promptText(Mgr.cfg.row('Buildding', buildingId)?.des ?? '');
    return false;
  };

/** What was tapped lately (server ms). */
class LastTaps {
  /** When each building last spoke. */
  readonly words = new Map<number, number>();
  /** Until then, no other rabbit can be caught. */
  nextCatch = 0;
}
const last = () => SingletonUtil.getSingleton(LastTaps);

/** The building says something, if it has anything to say and didn't just now. */
const speak = (funType: number) => () => {
  const building = Mgr.sceneView.getNpc(funType);
  const now = serverTime();
  if (building?.row?.showDes !== 1 || now - (last().words.get(funType) ?? 0) <= building.row.desLoopTime) return;
  building.showTip2?.();
  last().words.set(funType, now);
};

function openGuild(): void {
  const { isBattle, LoginBattle } = Mgr.data.Guild.league;
  Mgr.module.openModule(ModuleId.GuildModule, isBattle || LoginBattle ? 1 : undefined);
}

function openBalloon(): void {
  const { balloonIndex, balloonTime } = Mgr.data.User;
  if (NO_BALLOON.includes(balloonIndex)) main().getBalloonInfo();
  else if (balloonTime > serverTime()) Msg.promptText(Words.balloonOnItsWay);
  else Mgr.module.openModule(ModuleId.BallonModule);
}

function useMagic(): void {
  if (Mgr.way.checkOpen(F.MAGIC)) Mgr.sceneView.getNpc(U.MagicHouse)?.showIcons?.();
  else speak(U.MagicHouse)();
}

const isShopReady: Gate = () => Mgr.guide.isRunning || Mgr.data.Main.isBuildingUnlock(T.BUILDING_SHOP);
const hasNoResult: Gate = () => !Mgr.data.Main.Technology.status;
const makesArrangements = [needsBuilding(T.BUILDING_SHOP), needsMeeting(Avatar.Cashier), needsFunction(F.Flower_Make)];

/** What a tap on a building or a standing character does: the gates in their order, then a screen or something else. */
const functions: Readonly<Record<number, readonly [gates: readonly Gate[], result: number | (() => void)]>> = {
  [U.OrderDesk]: [[needsFunction(F.Order_Flower), needsBuilding(T.BUILDING_ORDER)], ModuleId.OrderModule],
  [U.Stall]: [[needsFunction(F.Friend_Shop), needsBuilding(T.BUILDING_TRADE)], ModuleId.TradeModule],
  [U.Breeder]: [[needsFunction(F.Cultivate), needsBuilding(T.BUILDING_CULITVATE)], ModuleId.CultivateModule],
  [U.Storekeeper]: [
    [needsFunction(F.Bag), needsUnlockable(T.BUILDING_STORAGE), needsBuilding(T.BUILDING_STORAGE)],
    ModuleId.BagModule,
  ],
  [U.Counter]: [makesArrangements, ModuleId.FlowerMakerModule],
  [U.Seller]: [[needsFunction(F.Flower_Made_Sell), needsBuilding(T.BUILDING_SHOP)], ModuleId.FlowerSoldModule],
  [U.Collector]: [[needsFunction(F.Collect_Actor)], ModuleId.CollectModule],
  [U.Tree]: [[needsFunction(F.Tree), needsBuilding(T.BUILDING_TREE)], () => Mgr.module.openModule(treeScreen())],
  [U.Station]: [[needsFunction(F.Order_Shop), needsBuilding(T.BUILDING_TRAIN)], ModuleId.OrderShopModule],
  [U.Guild]: [[needsFunction(F.Guild), needsBuilding(T.BUILDING_GUILD)], openGuild],
  [U.Decorator]: [[needsFunction(F.Shop_Show), isShopReady], ModuleId.DressModule],
  [U.MessageBoard]: [[needsFunction(F.Steal_Message)], ModuleId.StealRecordModule],
  [U.Balloon]: [[needsFunction(F.Balloon)], openBalloon],
  [U.Cashier]: [makesArrangements, ModuleId.FlowerMakerModule],
  [U.Researcher]: [
    [needsFunction(F.Technology), needsMeeting(Avatar.Researcher), hasNoResult],
    ModuleId.TechnologModule,
  ],
  [U.Park]: [[needsFunction(F.Happy_Game), needsBuilding(T.BUILDING_HAPPY)], ModuleId.HappyGameModule],
  [U.WaterKeeper]: [[needsFunction(F.Daily_Water)], ModuleId.DailyWaterModule],
  [U.OrderHouse]: [[needsFunction(F.Order_Flower), needsBuilding(T.BUILDING_ORDER)], speak(U.OrderHouse)],
  [U.SpareHouse]: [[], speak(U.SpareHouse)],
  [U.CardHouse]: [
    [needsFunction(F.CARD)],
    () => Mgr.module.openModule(ModuleId.CardModule, Mgr.cfg.getFlowerShow()?.tabIndex),
  ],
  [U.MagicHouse]: [[], useMagic],
  [U.Mushroom]: [[], ModuleId.FlowerGodDailyModule],
  [U.Dragon]: [[], ModuleId.DragonBoatModule],
};

type Talk = (npc: NpcInfo, avatarId: string) => void;

/** Somebody new introduces himself. */
const introducing =
  (talk: Talk): Talk =>
  (npc, avatarId) => {
    if (Mgr.actor.known.isShowingUnlock(avatarId)) Mgr.module.openModule(ModuleId.NewRoleModule, avatarId);
    else talk(npc, avatarId);
  };

function startChallenge(): void {
  if (!Mgr.way.checkOpen(F.Flower_Challenge, true)) return;
  const { superOrderNpcIds, state } = Mgr.data.Main.Order.challenge;
  if (superOrderNpcIds.length === 0) Msg.prompt('订单已过期');
  else if (state === 'none') main().startSuperOrder();
  else {
    // Once the reward is taken, there is only the offer to try again.
    const screen = state === 'offered' ? ModuleId.SuperOrderTipModule : ModuleId.SuperOrderModule;
    if (!Mgr.module.isOpen(screen)) Mgr.module.openModule(screen);
  }
}

function talkAboutTask(): void {
  const [visitor] = Mgr.actor.getActorsByType(ActorType.limit_task) as LimitTaskActor[];
  if (!visitor) return;
  if (Mgr.data.Main.LimitTask.isUnexplained) {
    Mgr.way.pointing.hideLTHand();
    visitor.showDialog();
    Mgr.local.setKey(LocalStorageName.LIMIT_TASK, '1');
  } else if (!visitor.isShowingDialog) Mgr.module.openModule(ModuleId.LimitTaskModule);
}

/** What a tap on a walking character does. */
const talks: Readonly<Record<number, Talk | undefined>> = {
  [ActorType.customer]({ status, index }, avatarId) {
    const order = status === NpcStatus.waiting && Mgr.data.Main.Order.getOrderNpcInfo(index);
    if (order) Mgr.module.openModule(ModuleId.OrderNPCModule, [order, avatarId]);
  },
  [ActorType.collect]: introducing(({ funType }) => NPCClickCenter.onClick(funType)),
  [ActorType.order]: introducing(({ orderIndex, status }) => {
    if (orderIndex === 0 && status === NpcStatus.waiting) Mgr.module.openModule(ModuleId.OrderModule);
  }),
  [ActorType.super_order]: startChallenge,
  [ActorType.train]({ status }) {
    // Before the station is open, the train stands in front of its lock.
    if (!Mgr.data.Main.isBuildingUnlock(T.BUILDING_TRAIN)) {
      NPCClickCenter.clickBuildLock(Mgr.sceneView.getBuildingLock(T.BUILDING_TRAIN)?.getCfg() ?? null);
    } else if (status === NpcStatus.waiting) Mgr.module.openModule(ModuleId.OrderShopModule);
  },
  [ActorType.limit_task]: talkAboutTask,
  [ActorType.loogn]: () => Mgr.module.openModule(ModuleId.DragonBoatModule),
};

const mayCatch = () => Mgr.data.User.rabbitCount < Config.rabbitMax;

function rewardRabbit(): void {
  const { User, Main } = Mgr.data;
  const isVideoDue =
    User.rabbitCount >= setting('RabbitsBeforeVideo') &&
    !User.isVideoRabbit &&
    !Mgr.scene.isStoryShowing &&
    Mgr.module.exists(ModuleId.VideoRabbitModule) &&
    Main.Video.getLeftVideoCount(VideoEnum.moreForRabbit) > 0 &&
    Math.random() > VIDEO_CHANCE;
  if (User.rabbitCount >= setting('RabbitsBeforeVideo')) User.isVideoRabbit = isVideoDue;
  if (isVideoDue) Mgr.module.openModule(ModuleId.VideoRabbitModule);
  else controllers.garden.getRabbitReward();
}

/** Decides what a tap on the map's characters, buildings and beds does. */
export const NPCClickCenter = {
  /** `data` goes to the screen that opens. */
  onClick(funType: number, data?: unknown): void {
    const entry = functions[funType];
    if (!entry) {
      Msg.prompt('error');
      return;
    }
    const [gates, result] = entry;
    if (!gates.every((gate) => gate())) return;
    if (typeof result === 'number') Mgr.module.openNamed(result, data);
    else result();
  },

  /** The point is in map pixels. */
  onClickTabel(bed: TabelInfo | null, x: number, y: number): void {
    if (!bed || !Mgr.data.Main.isBuildingUnlock(T.BUILDING_SHOP)) return;
    if (bed.locked) unlockBed(bed);
    else if (bed.itemId <= 0) Mgr.module.openModule(ModuleId.FlowerSoldModule, bed);
    else if (bed.harvestTime > serverTime()) showAt(Mgr.sceneView.popups.soldView, { x, y }, bed);
    else main().flowerBedReward(bed.tabelId);
  },

  clickOrderNpc(npc: NpcInfo, avatarId: string): void {
    talks[npc.actorType]?.(npc, avatarId);
  },

  clickRabbit(rabbit: Rabbit): void {
    const now = serverTime();
    if (!mayCatch() || rabbit.isHit || now <= last().nextCatch) return;
    if (!Rpc.me.isConnected) {
      // The reward couldn't be asked for.
      Msg.prompt('检测到网络异常');
      return;
    }
    last().nextCatch = now + HAMMER_PAUSE;
    rabbit.isHit = true;
    SoundMgr.me.playEffect('Sound_WhackMole_01');
    TopEffectPlay.me.playSceneAni('dadishu', 'animation', rabbit.mapX + 1, rabbit.mapY + 1, () => {
      rabbit.isHit = mayCatch();
      if (!rabbit.isHit) return;
      Mgr.sceneView.sceneRabbit.rest();
      rabbit.hide(() => {
        Mgr.sceneView.sceneRabbit.remove(rabbit.id);
        rewardRabbit();
      });
    });
  },

  clickBuildLock(row: Cfg<'Buildding'> | null): void {
    if (!row) return;
    if (!Mgr.data.Main.canBuildingUnlock(row.indexId)) Msg.promptText(row.des);
    else if (!Mgr.data.Main.isBuildingUnlock(row.indexId)) Mgr.module.openModule(ModuleId.NewFunModule, row);
  },
};

function unlockBed({ tabelId, cfg }: TabelInfo): void {
  const cost = cfg?.costItems[0];
  if (!cost) return;
  const okFunc = () => {
    if (Mgr.data.isEnough(cost, false, true)) main().flowerBedUnlock(tabelId);
  };
  const name = clientText(Words.unlockShelf);
  Mgr.module.openModule(ModuleId.FarmUnlockModule, { name, rewards: cost, okFunc });
}
