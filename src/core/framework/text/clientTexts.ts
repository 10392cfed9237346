import type { TextKeys } from '../../../../build/texts';

/** The game's texts and names, which the configuration tables hold. */
export interface ClientTexts {
  /** The text of a key with its placeholders filled; '' when there is none. */
  text(key: string, ...values: unknown[]): string;
  /** The display name of an item. */
  itemName(id: number): string;
}

let texts: ClientTexts = { text: () => '', itemName: () => '' };

/** The tables hand themselves in here once they are read. */
export function setClientTexts(next: ClientTexts): void {
  texts = next;
}

/** Only a key that has a text. What rows name is any `string` here: the content is checked for it. */
export type TextKey<K> = K extends string ? ([Extract<keyof TextKeys, K>] extends [never] ? never : K) : never;

export const clientText = <K extends string>(key: K & TextKey<K>, ...values: unknown[]): string =>
  texts.text(key, ...values);
export const itemName = (id: number): string => texts.itemName(id);

/** The language of the session: `code` chooses the wording, `suffix` the folder of the picture words. */
export const language = { code: 'zh', suffix: 'cn' };
