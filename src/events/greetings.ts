import { ActAndFunType } from '../config/ids';
import type { Greeting } from '../session/feature';
import { Mgr } from '../session/locator/mgr';
import { NotShowTodayType } from '../session/settings/names';
import { ModuleId } from '../ui/screen/moduleId';

/** Tells of an event that is open, until the player has had enough of it for today. */
export const introduction = (place: number, functionId: number, module: number, flag: string): Greeting => ({
  place,
  module,
  isActivity: true,
  isDue: () => Mgr.way.CheckOpen(functionId) && !Mgr.local.IsNotShowToday(flag),
});

const F = ActAndFunType;

export const eventGreetings: readonly Greeting[] = [
  introduction(40, F.Chris, ModuleId.ChrisShowModule, NotShowTodayType.CHRIS_SHOW),
  introduction(50, F.ETERNAL_FLOWER, ModuleId.EternalFlowerTipModule, NotShowTodayType.AC_EFLOWER),
  introduction(60, F.FLOWER_GOD, ModuleId.FlowerGodTipModule, NotShowTodayType.FLOWER_GOD),
];
