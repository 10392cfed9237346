export const DAY = 86_400_000;
/** A time (ms) among the values of JSON. */
const TIME = /(?<=[:,[])\d{13}(?=[,}\]])/g;

/** How far the clock has come, and since when it has gone on without a jump of more than a day (ms). */
export interface Timeline {
  readonly since: number;
  readonly last: number;
}

export const goOn = ({ since, last }: Timeline, now: number): Timeline => ({
  since: now > last + DAY ? now : since,
  last: now,
});

/**
 * The clock was ahead and has been set right. What was noted since then is as long ago now as it was, and what grew goes on
 * growing. Answers the texts that change.
 */
export function broughtBack(texts: ReadonlyMap<string, string>, { since, last }: Timeline, now: number) {
  const back = (time: string) => (Number(time) < since - DAY ? time : String(Number(time) - (last - now)));
  return new Map(
    [...texts]
      .map(([name, text]) => [name, text.replace(TIME, back)] as const)
      .filter(([name, text]) => text !== texts.get(name)),
  );
}
