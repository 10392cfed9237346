import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { ModuleId } from '../../../core/ui/screen/moduleId';

type Way = Cfg<'GetWay'>;
/** Answers whether a screen opened. */
type Opener = (way: Way, param: unknown) => boolean;

/** What the screen of a single pack is told besides its good. A tour has no end that the player would have to know. */
export const PackOf = { tour: 1, sale: 2 } as const;

const openScreen = (id: number, data?: unknown): boolean => Mgr.module.openNamed(id, data) === true;
const openPlain: Opener = ({ openModuleId }, param) => openModuleId > 0 && openScreen(openModuleId, param ?? undefined);
const openPage: Opener = ({ openModuleId, index }) => openScreen(openModuleId, index);

const giftOf = (functionId: number) => whole(Mgr.way.firstActivity(functionId)?.param);

const openGift: Opener = ({ funId, openModuleId }) => {
  const gift = Mgr.way.firstActivity(funId);
  return gift !== undefined && openScreen(openModuleId, [whole(gift.param), PackOf.sale]);
};

const F = ActAndFunType;
/** Each sells a pack with a flower. */
export const FLOWER_GIFTS: readonly number[] = [F.Flower_Gift1, F.Flower_Gift2, F.Flower_Gift3];

/** A certain gift can be asked for: it is among those on offer, or part of a tour. */
const openFlowerGift: Opener = (way, param) => {
  if (!param) return openGift(way, param);
  const gift = whole(param);
  if (FLOWER_GIFTS.some((id) => giftOf(id) === gift)) return openScreen(way.openModuleId, [gift, PackOf.sale]);
  return Mgr.cfg.isCircleGift(gift) && openScreen(ModuleId.GiftOneModule, [gift, PackOf.tour]);
};

const refuse = (key: string): false => {
  Msg.promptText(key);
  return false;
};

/** The functions whose screens need more than their number. */
const openers: Record<number, Opener | undefined> = {
  [F.LIMIT_GIFT]: (way, param) =>
    [...FLOWER_GIFTS, F.Dress_Gift].some((id) => Mgr.way.firstActivity(id)) && openPlain(way, param),
  [F.Balloon]: (way, param) =>
    Mgr.data.User.balloonTime > serverTime() ? refuse(Words.balloonOnItsWay) : openPlain(way, param),
  [F.VIP_Shop]: (way, param) => (Mgr.data.User.isVip ? openPlain(way, param) : refuse(Words.notPremium)),
  [F.Item_Gift]: openGift,
  [F.Water_Gift]: openGift,
  [F.Dress_Gift]: openGift,
  [F.Flower_Gift1]: openFlowerGift,
  [F.Flower_Gift2]: openFlowerGift,
  [F.Flower_Gift3]: openFlowerGift,
  [F.Daily_Task]: openPage,
  [F.Road_Grown]: openPage,
  [F.Recharge]: openPage,
  [F.Big_MonthCard]: ({ openModuleId }, param) =>
    (!param || whole(param) === (Mgr.way.firstActivity(F.Big_MonthCard)?.activityId ?? 0)) &&
    openScreen(openModuleId, param ?? undefined),
  [F.VaseBook]: ({ openModuleId, index }) => openScreen(openModuleId, [undefined, index]),
  [F.Plant]: ({ openModuleId }, flowerId) => openScreen(openModuleId, whole(flowerId)),
  [F.Happy_Game]: ({ openModuleId, params }) => openScreen(openModuleId, params),
};

/** Opens the screen of a way's function, when the function is open. */
export function openFunction(way: Way, param: unknown): boolean {
  const { funId } = way;
  if (funId === F.Seven_Day_Task && Mgr.data.CommonActivity.SevenDay.isOver) return refuse(Words.sevenDayGiftsOver);
  return Mgr.way.checkOpen(funId, true) && (openers[funId] ?? openPlain)(way, param);
}
