import { showReconnect } from './editions/basePlatform';
import { GlobalConfig } from './globalConfig';
import { PlatformConfig } from './platformConfig';
import { Msg } from './prompt/msg';
import { identificationReg, nameReg } from './service/identityRules';
import type { IdentityReply } from './service/records';

/** Tells the player what is wrong with the typed identity; true when nothing is. */
export function checkIdentity(idCard: string, name: string): boolean {
  const fault =
    (!idCard && '未填写身份证号') ||
    (!name && '未填写姓名') ||
    (!identificationReg.test(idCard) && '身份证号格式不正确') ||
    (!nameReg.test(name) && '姓名格式不正确');
  if (fault) Msg.prompt(fault);
  return !fault;
}

/** Whether the login service has verified the player. When it can't say, he is told, and there is no answer. */
export function readIdentity(reply: IdentityReply | undefined, failure: string): boolean | undefined {
  if (reply?.code !== 0 || !reply.data) {
    Msg.prompt(reply ? `${failure}:${reply.code} ${reply.msg ?? ''}` : failure);
    return undefined;
  }
  GlobalConfig.idStatus = reply.data.status;
  return GlobalConfig.idStatus === 0;
}

/** Whether the player may still play today, where that is limited; if not, he is told. */
export function checkPlayTime(reply?: IdentityReply): boolean {
  if (!PlatformConfig.isStrict) return true;
  GlobalConfig.playEndTime = reply?.data?.playEndTime ?? 0;
  if (GlobalConfig.playEndTime === 0) showReconnect('您今天试玩游戏时间已经结束');
  return GlobalConfig.playEndTime !== 0;
}
