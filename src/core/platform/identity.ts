import { Msg } from './prompt/msg';
import { identificationReg, nameReg } from './service/identityRules';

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
