import { clientText } from '../../../core/framework/text/clientTexts';
import { jsonList, jsonMap } from '../../../core/framework/text/json';
import type { MailInfo } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

const eventName = (activityId: number) => clientText(Mgr.cfg.getRankName(activityId));

/** What fills the words of a letter, by its type. */
const fillings: Record<number, ((param: string) => unknown[]) | undefined> = {
  1(param) {
    const { rankActivityId, rank } = jsonMap(param);
    return [clientText(Mgr.cfg.lastRow('HappyParadiseV2', { rankType: rankActivityId })?.gameName ?? ''), rank];
  },
  2(param) {
    const { activityId, rank } = jsonMap(param);
    return [eventName(activityId), rank];
  },
  3(param) {
    const { activityId, score } = jsonMap(param);
    return [eventName(activityId), score];
  },
  4: (param) => jsonList<unknown>(param),
};

/** The game's own letters are keys of its texts; others are written out. */
export const titleOf = ({ isAuto, title1 }: MailInfo): string => (isAuto ? clientText(title1) : title1);
export const senderOf = ({ isAuto, title2 }: MailInfo): string => (isAuto ? clientText(title2) : title2);
export const wordsOf = ({ isAuto, content, type, params }: MailInfo): string =>
  isAuto ? clientText(content, ...(fillings[type]?.(params) ?? [])) : content;
