import { ActAndFunType, FixedItemId, LimitGiftType } from '../../core/config/ids';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { request } from '../../core/session/requests/request';
import { ModuleId } from '../../core/ui/screen/moduleId';
import type { PlotRender } from '../scene/units/unitKinds';
import type { FarmInfo } from './farmInfo';

const plots = (ids: readonly number[]) => ({ decorIds: [...ids] });

export const farmRequests = {
  unlockFarm: request('C_PLANT_UNLOCK', (decorId: number) => ({ decorId }), { isOnline: true }),
  sendPlant: request('C_PLANT', (itemId: number, ids: readonly number[]) => ({ itemId, ...plots(ids) }), {
    isOnline: true,
    oneAtATime: true,
  }),
  sendWater: request('C_PLANT_WATER', plots, { isOnline: true }),
  harvestFarm: request('C_PLANT_HARVEST_V2', plots, { isOnline: true, oneAtATime: true }),
  sendClear: request('C_PLANT_MOVE', plots, { isOnline: true, oneAtATime: true }),
  sendSpeed: request('C_PLANT_SPEEDUP', (ids: readonly number[], isFree: boolean) => ({ isFree, ...plots(ids) }), {
    isOnline: true,
    oneAtATime: true,
  }),
  /** A crop is tried once only, whatever comes of it. */
  stealFarm: request(
    'C_PLANT_STEAL_V2',
    (decorId: number, friendId: number, _plot: FarmInfo, _unit: PlotRender & { clearSteal(): void }) => ({
      decorId,
      friendId,
    }),
    {
      isOnline: true,
      oneAtATime: true,
      before(_id, _friendId, plot, unit) {
        Mgr.data.Main.Home.stealFarm = plot;
        plot.haveSteal = true;
        unit.clearSteal();
      },
    },
  ),
  /** One for each rabbit. */
  getRabbitReward: request('C_MONSTER_REWARD', undefined, { isOnline: true, eachCounts: true }),
  onGuideRequest: request('C_GUIDE', (value: string) => !Mgr.data.guide.isTest && { value }, { eachCounts: true }),
};

/** What can be watered now; the other plots wait until there is water again, and the player learns where it comes from. */
export function shareWater(dry: readonly FarmInfo[]): readonly FarmInfo[] {
  const { Scene } = Mgr.data;
  Scene.waitingWater = [];
  if (Mgr.data.isEnough({ entityID: FixedItemId.Water, value: dry.length })) return dry;
  Msg.promptText(Words.waterRanOut);
  const { water } = Mgr.data.User;
  Scene.waitingWater = dry.slice(water);
  const isGiftOpen = Mgr.way.checkOpen(ActAndFunType.WATER_GIFT_LIMIT);
  if (isGiftOpen && !Mgr.data.Main.Gift.isLimitGift(LimitGiftType.Water, serverTime())) {
    controllers.main.getLimitGift(LimitGiftType.Water);
  } else Mgr.module.openModule(ModuleId.ItemSourceModule, [FixedItemId.Water, 'short']);
  return dry.slice(0, water);
}
