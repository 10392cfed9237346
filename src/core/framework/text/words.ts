import type { TextKeys } from '../../../../build/texts';

/**
 * The keys of the client's texts. The content build writes their type, so that an editor shows what `Words.CN_334` says,
 * and a key without a text is an error.
 */
export const Words = new Proxy({}, { get: (_, key) => key }) as TextKeys;
