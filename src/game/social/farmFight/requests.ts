import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { question, request } from '../../../core/session/requests/request';

/** Workers can be called back from the same cart once in this time (ms). */
const PAUSE = 10_000;

type Send = [ownerId: number, index: number, count: number, hasPower: boolean, isAdded: boolean];
const calledBack = () => Mgr.data.CommonActivity.FarmFighting.calledBack;
const keyOf = ([ownerId, index]: Send): string => `${ownerId}_${index}`;

function checkPause(send: Send): boolean {
  const isEarly = !send[4] && serverTime() - (calledBack().get(keyOf(send)) ?? 0) < PAUSE;
  if (isEarly) Msg.promptText(Words.waitAfterLeaving);
  return !isEarly;
}

export const farmFightRequests = {
  getFarmFightInfo: question('C_FLOWER_WAR_V2'),
  getFramFightPlayerInfo: question('C_FLOWER_WAR_FRIEND', (friendId: number) => ({ friendId }), {
    before: (friendId) => (Mgr.data.CommonActivity.FarmFighting.goingTo = friendId),
  }),
  leaveFarmFight: request('C_FLOWER_WAR_LEAVE', (friendId: number) => ({ friendId })),
  /** Sends workers to a cart, or calls them back. */
  farmFight: request(
    'C_FLOWER_WAR_FIGHT',
    (...send: Send) => {
      const [friendId, indexId, num, hasPower, isAdded] = send;
      return checkPause(send) && { friendId, indexId, num, physical: hasPower ? 1 : 0, type: isAdded ? 0 : 1 };
    },
    { before: (...send: Send) => !send[4] && calledBack().set(keyOf(send), serverTime()) },
  ),
  upgradeFarmFight: request('C_FLOWER_WAR_UPGRADE'),
  recruitFarmFight: request('C_FLOWER_WAR_RECRUIT'),
  buyFarmFightPower: request('C_FLOWER_WAR_BUY'),
  freshFarmFight: request('C_FLOWER_WAR_REFRESH'),
  getFarmFightList: question('C_FLOWER_WAR_FIGHT_LIST'),
  freshFarmFightList: request('C_FLOWER_WAR_REFRESH_ADJACENT_LIST'),
  getFarmFightLog: question('C_FLOWER_WAR_LOG'),
  getFarmFightReward: request('C_FLOWER_WAR_REWARD', (index: string[]) => ({ index })),
};
