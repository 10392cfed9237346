import { stage } from '../../../engine/display/stage';
import { ProfileType, TaskType, VideoEnum as V } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { serverTime } from '../../framework/time/serverTime';
import { GuildCmd, MainCmd } from '../../ui/notify/names';
import { Mgr } from '../locator/mgr';
import { whole } from '../records/numbers';
import { setting } from '../records/setting';
import { controllers } from './controllers';
import type { MainController } from './mainController';
import type { VideoOffer } from './rewardedVideo';

const BY_VIDEO = 3;
const LEAGUE_REFRESH = 3;

const rowItems = (videoId: number) => ItemInfo.createItemsM(Mgr.cfg.row('Video', videoId)?.rewardItems ?? '');

function grant(items: ItemInfo[]): void {
  Mgr.ani.showItemsGet(items);
  Mgr.data.addItems(items);
}

/** What each video gives at once; the others are dealt with by the screens that offer them. */
const rewards: Record<number, ((controller: MainController, offer: VideoOffer) => void) | undefined> = {
  [V.moreGold](_controller, { videoId }) {
    const seconds = whole(Mgr.cfg.row('Video', videoId)?.rewardItems);
    Mgr.data.User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(serverTime() + 1000 * seconds));
  },
  [V.breedSooner](_controller, { videoId }) {
    const { Cultivate } = Mgr.data.Main;
    if (Cultivate.time > serverTime()) Cultivate.time -= 1000 * whole(Mgr.cfg.row('Video', videoId)?.rewardItems);
    Cultivate.status++;
    Cultivate.videoTimes++;
  },
  [V.moreForRabbit](_controller, { videoId }) {
    grant(rowItems(videoId));
    Mgr.data.User.rabbitCount++;
    Mgr.task.addTaskValue(TaskType.rabbits, 1);
  },
  [V.things]: (_controller, { videoId }) => grant(rowItems(videoId)),
  [V.moreThings]: (_controller, { videoId }) => grant(rowItems(videoId)),
  [V.thingsBetweenOrders](_controller, { videoId }) {
    const end = serverTime() + 1000 * setting('OrderPause');
    Mgr.data.User.setProfile(ProfileType.USER_INFO_TYPE_FLOWER_ORDER_VIDEO_CD, String(end));
    const items = rowItems(videoId);
    Mgr.data.addItems(items);
    Mgr.ani.showAlert(items);
  },
  [V.ripeNow](_controller, { plotIds = [] }) {
    for (const id of plotIds) {
      const plot = Mgr.data.Scene.getFarm(id);
      if (plot) plot.harvestTime = 0;
      Mgr.sceneView.ripen(id);
    }
  },
  [V.guildGift](controller) {
    const row = Mgr.cfg.rows('GuildDonate').find(({ type }) => type === BY_VIDEO);
    if (!row) return;
    grant([...ItemInfo.createItemsC(row.rewardItems), ...ItemInfo.createItemsC(row.guildItems)]);
    controller.dispatch(GuildCmd.GUILD_DONATE_UPDATE);
    controller.dispatch(GuildCmd.GUILD_UPDATE);
  },
  [V.guildBox](controller) {
    Mgr.data.Guild.sharing.shareGetTimes++;
    controller.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  [V.leagueTasks]: () => controllers.guild.matchTaskFresh?.(LEAGUE_REFRESH),
  [V.cartRefresh]() {
    controllers.offers.getFarmFightInfo();
    Mgr.task.addTaskValue(TaskType.cartsRefreshed, 1);
  },
  [V.balloon]: (controller) => controller.getBalloonReward(),
  [V.stall](controller, { param }) {
    const id = whole(param);
    const { Trade } = Mgr.data.Main;
    Trade.addVideoTimes(id);
    const needed = Mgr.cfg.row('TradeIte', id)?.videoNum ?? Number.POSITIVE_INFINITY;
    if (Trade.getVideoTimes(id) >= needed) controller.tradeUnlock(id);
    else controller.dispatch(MainCmd.TRADE_UPDATE);
  },
  [V.bonus]: (_controller, { param }) => Mgr.data.Main.VideoShare.reward(whole(param)),
};

/** Gives a watched video's reward, without waiting for the server. */
export function giveReward(controller: MainController, offer: VideoOffer): void {
  Mgr.data.Main.Video.addVideoCostCount(offer.videoId, 1);
  rewards[offer.videoId]?.(controller, offer);
  Mgr.task.addTaskValue(TaskType.watched, 1, offer.videoId);
  controller.dispatch(MainCmd.VIDEO_UPDATE);
  // What it was watched for may have made room for something else.
  stage.turnPage();
}
