import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { TestController } from '../../../../test/testController';
import { way } from '../../../../test/testServices';
import { TestSession } from '../../../../test/testSession';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { StartModule } from '../../../core/session/start/startModule';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { setServices } from '../../../core/ui/services';
import { firstRecharge } from './feature';
import { dayOpens, FIRST_OFFERS, OFFER_DAYS } from './rules';

const [FIRST, SECOND, THIRD] = FIRST_OFFERS;
const DAY = 86_400_000;
const at = (day: number, hours: number) => new Date(2025, 9, day, hours).getTime();

let session: TestSession;
let line: TestController;
beforeEach(() => {
  const days = (goodId: number) =>
    OFFER_DAYS.map((day) => ({ id: goodId * 10 + day, goodId, day, seniorRewards: [], commRewards: [] }));
  session = new TestSession({
    TargetRecharge: days(FIRST),
    SurprisePackage: [...days(SECOND), ...days(THIRD)],
    PaymentFixed: FIRST_OFFERS.map((goodId, i) => ({ goodId, previousId: FIRST_OFFERS[i - 1] ?? 0 })),
  });
  line = new TestController();
});
afterEach(() => {
  Object.assign(Mgr, { way });
  setServices();
});

const offers = () => Mgr.data.CommonActivity.FirstOffers;
const isRed = () => Mgr.data.Main.RedPoint.isRedPoint(RedPointType.FIRST_RECHARGE);

it('begins its days at midnight', () => {
  const bought = at(8, 23);
  expect(OFFER_DAYS.map((day) => dayOpens(bought, day))).toEqual([at(8, 0), at(9, 0), at(10, 0)]);
});

it.each([
  [14, 0, false, false],
  [15, 0, false, true],
  [15, 1, false, false],
  [1, 1, true, true],
])(
  'at level %i, bought %i days ago and with something to take: %s, it greets the player: %s',
  (level, ago, isDue, greets) => {
    let hasGoneOn = false;
    const start = Object.assign(new StartModule(), { checkNext: () => (hasGoneOn = true) });
    Object.assign(Mgr, { startModule: start });
    Mgr.data.User.level = level;
    const taken = isDue ? 0 : 1;
    const completionTime = ago && session.now - ago * DAY;
    const targetRecharge = { status1: taken, status2: taken, status3: taken, completionTime };
    for (const _ of [1, 2]) line.answer('S_FLOWER_ABOUT', { type: 1, targetRecharge });
    expect([session.opened, hasGoneOn, isRed()]).toEqual([greets ? [[109, FIRST]] : [], !greets, isDue]);
  },
);

it('lets the player finish what he has begun before it greets him', () => {
  TimeMgr.me.startup();
  Mgr.data.User.level = 15;
  const others = vi.spyOn(Mgr.module, 'getOpenModules').mockReturnValue([ModuleId.SettingModule]);
  const later = () => {
    session.now += 1100;
    TimeMgr.me.onEnterFrame();
    return session.opened.length;
  };
  line.answer('S_FLOWER_ABOUT', { type: 1, targetRecharge: { completionTime: 0 } });
  const meanwhile = later();
  others.mockReturnValue([]);
  expect([meanwhile, later()]).toEqual([0, 1]);
});

it('keeps the dot that the server has set over midnight', () => {
  Mgr.data.Main.RedPoint.setRedPoint(RedPointType.FIRST_RECHARGE, true);
  firstRecharge.onMidnight!.others!(session.now, session.now);
  expect(isRed()).toBe(true);
});

it('ends when all days of all offers were taken', () => {
  const take = (goodId: number) => {
    for (const day of OFFER_DAYS) {
      const indexId = goodId * 10 + day;
      if (goodId === FIRST) line.answer('S_FLOWER_ABOUT_REWARD', { type: 5, indexId });
      else line.answer('S_SURPRISE_PACKAGE_REWARD', { indexId });
    }
    return offers().isComplete;
  };
  expect([THIRD, FIRST, SECOND].map(take)).toEqual([false, false, true]);
  expect(offers().completed).toEqual([THIRD, FIRST, SECOND]);
});

it('sells each offer after the one before it, and remembers the purchase', () => {
  expect(FIRST_OFFERS.map((goodId) => offers().canBuy(goodId))).toEqual([true, false, false]);
  offers().setBought(FIRST, 5);
  offers().setBought(FIRST, 0);
  expect(offers().boughtAt(FIRST)).toBe(5);
  expect(FIRST_OFFERS.map((goodId) => offers().canBuy(goodId))).toEqual([true, true, false]);
});
