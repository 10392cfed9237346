import { clientText } from '../../../core/framework/text/clientTexts';
import { jsonList, jsonMap } from '../../../core/framework/text/json';
import type { MailInfo } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { Fill } from './fill';

const eventName = (activityId: number) => clientText(Mgr.cfg.getRankName(activityId));

/** The words that go into a letter. */
const fillings: Record<number, ((param: string) => unknown[]) | undefined> = {
  [Fill.parkRank](param) {
    const { rankActivityId, rank } = jsonMap(param);
    return [clientText(Mgr.cfg.lastRow('HappyParadiseV2', { rankType: rankActivityId })?.gameName ?? ''), rank];
  },
  [Fill.rank](param) {
    const { activityId, rank } = jsonMap(param);
    return [eventName(activityId), rank];
  },
  [Fill.score](param) {
    const { activityId, score } = jsonMap(param);
    return [eventName(activityId), score];
  },
  [Fill.list]: (param) => jsonList<unknown>(param),
};

/** The game's own letters are keys of its texts; others are written out. */
export const titleOf = ({ isAuto, title1 }: MailInfo): string => (isAuto ? clientText(title1) : title1);
export const senderOf = ({ isAuto, title2 }: MailInfo): string => (isAuto ? clientText(title2) : title2);
export const wordsOf = ({ isAuto, content, type, params }: MailInfo): string =>
  isAuto ? clientText(content, ...(fillings[type]?.(params) ?? [])) : content;
