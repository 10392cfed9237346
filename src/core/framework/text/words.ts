/**
 * The keys of the client's texts. Tables name them in `texts`, and an editor shows what each says: `Words.claim`. A name
 * without a text is an error.
 */
export * as Words from '../../../../build/texts';
