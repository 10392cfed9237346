import { wallClock } from '../../../engine/display/clock';
import { md5 } from '../text/md5';

const MAX_MSG_LEN = 1000;
const QUIET_MS = 1000;

const lastSent = new Map<string, number>();

/** Lets the same error text through at most once a second. */
export const WebErrorFormatter = {
  format(message = ''): { hash: string; error: string } | null {
    const error = withoutLineInfo(message).slice(0, MAX_MSG_LEN - 1);
    const hash = md5(error);
    const now = wallClock();
    const last = lastSent.get(hash);
    if (last !== undefined && now - last <= QUIET_MS) return null;
    lastSent.set(hash, now);
    return { hash, error };
  },
};

/** Source positions stand in brackets; errors that differ only there are the same error. */
function withoutLineInfo(message: string): string {
  return message
    .split('(')
    .map((piece) => piece.slice(piece.lastIndexOf(')') + 1))
    .join('');
}
