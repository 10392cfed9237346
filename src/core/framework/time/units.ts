/**
 * Numbers that bear their unit. What is reckoned with them, as in `endTime * 1000`, is a plain number again, and fits anywhere:
 * only seconds that are handed on as milliseconds are an error.
 */
export type Ms = number & { readonly unit?: 'ms' };
export type Seconds = number & { readonly unit?: 's' };
export type Minutes = number & { readonly unit?: 'min' };
