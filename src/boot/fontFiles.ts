/** The font of all texts. Its files come twice: first the letters of the first minutes, and later all. */
export const FONT = 'lang_cn';
export const FIRST_LETTERS = { normal: 'lang_cn_first', bold: 'lang_cn_bold_first' } as const;
export const ALL_LETTERS = { normal: 'lang_cn', bold: 'lang_cn_bold' } as const;
