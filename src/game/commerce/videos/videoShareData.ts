import { ItemKind } from '../../../core/config/ids';
import type { SettingName } from '../../../core/config/settings';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { randomNumber } from '../../../core/session/records/numbers';
import { setting } from '../../../core/session/records/setting';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';

/** The rows with the player's level from which a reward is offered. */
const levelRows: Record<number, SettingName | undefined> = {
  [ItemKind.Flower]: 'FlowerBonusLevel',
  [ItemKind.Vase]: 'VaseBonusLevel',
};

/** How a new flower or vase can bring a reward. */
export const VideoShare = { None: 0, Share: 1, Video: 2 } as const;

/** New flowers and vases bring a reward once, for a share or a video. */
export class VideoShareData {
  /** Those that have brought it. */
  private videoShares: number[] = [];

  parseData(ids: readonly number[]): void {
    this.videoShares = [...ids];
  }

  /** Draws anew at every call. */
  isVS(itemId: number): number {
    const row = levelRows[Mgr.cfg.row('Item', itemId)?.type ?? 0];
    const level = row ? setting(row) : 0;
    if (Mgr.data.User.level < level || this.videoShares.includes(itemId)) return VideoShare.None;
    if (PlatformConfig.platform !== PlatformEnum.PF_WX) return VideoShare.Video;
    const video = setting('VideoWeight');
    return randomNumber(0, video + setting('ShareWeight')) <= video ? VideoShare.Video : VideoShare.Share;
  }

  /** It was shared, or a video was watched for it. */
  reward(itemId: number): void {
    const kind = Mgr.cfg.row('Item', itemId)?.type;
    if (kind !== ItemKind.Vase && kind !== ItemKind.Flower) return;
    const rewards =
      kind === ItemKind.Vase
        ? Mgr.cfg.row('FlowerVase', itemId)?.vsRewards
        : Mgr.cfg.row('Flower', itemId)?.rewardItems;
    settle({ rewards, show: 'fly' });
    this.addVS(itemId);
    Edispatch.me.dispatch(MainCmd.VIDEO_SHARE_UPDATE);
    if (kind === ItemKind.Flower) Mgr.module.closeModule(ModuleId.HarvestModle);
  }

  addVS(itemId: number): void {
    if (!this.videoShares.includes(itemId)) this.videoShares.push(itemId);
  }
}
