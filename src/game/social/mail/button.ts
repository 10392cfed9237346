import { Words } from '../../../core/framework/text/words';
/** What the button of a letter does next. */
export const Step = {
  /** Puts it aside as read. */
  read: 'read',
  close: 'close',
  claim: 'claim',
  /** Follows the link for the first time: the server notes it. */
  follow: 'follow',
  followAgain: 'followAgain',
} as const;
export type Step = (typeof Step)[keyof typeof Step];

interface State {
  hasItems: boolean;
  hasLink: boolean;
  isClaimed: boolean;
  isFollowed: boolean;
}

/** A letter with a link has to be followed before its things are there. */
export function nextStep({ hasItems, hasLink, isClaimed, isFollowed }: State): Step {
  if (!hasLink) {
    if (isClaimed) return Step.close;
    return hasItems ? Step.claim : Step.read;
  }
  if (!hasItems || !isFollowed) return Step.follow;
  return isClaimed ? Step.followAgain : Step.claim;
}

/** Its words, by their keys. */
export const stepWords: Record<Step, string> = {
  read: Words.okay,
  close: Words.okay,
  claim: Words.claim,
  follow: Words.goThere,
  followAgain: Words.goThere,
};
