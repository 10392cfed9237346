import { jsonMap } from '../../framework/text/json';

/** What the club counts, by the host's numbers. All of it begins anew each day. */
export const ClubDeed = { signIn: 3, like: 4, comment: 5, post: 6 } as const;
export type ClubDeeds = Map<number, number>;

const MOST = 1000;

/** The host seals what it tells of a player. Only the server opens it, with the `iv` that comes along. */
export const sealDeeds = (deeds: ClubDeeds, iv: string): string =>
  btoa(JSON.stringify({ iv, deeds: Object.fromEntries(deeds) }));

/** What was sealed; nothing when it is no such thing. */
export function openDeeds(sealed: string, iv: string): ClubDeeds | undefined {
  let text = '';
  try {
    text = atob(sealed);
  } catch {
    return undefined;
  }
  const content = jsonMap(text) as { iv?: unknown; deeds?: unknown };
  if (content.iv !== iv || typeof content.deeds !== 'object' || !content.deeds) return undefined;
  const deeds = Object.entries(content.deeds).map(([kind, count]): [number, number] => [Number(kind), Number(count)]);
  const isDeed = ([kind, count]: [number, number]) =>
    Object.values<number>(ClubDeed).includes(kind) && Number.isSafeInteger(count) && count >= 0 && count <= MOST;
  return deeds.every(isDeed) ? new Map(deeds) : undefined;
}
