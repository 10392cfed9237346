import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';

export interface FontTask {
  file: string;
  characters: string;
  format: 'woff2' | 'truetype';
  /** The rules of the font that are kept, by their tags. */
  features: string[];
}

/** Cuts a font down to some characters. */
export const work = ({ file, characters, format, features }: FontTask): Promise<Uint8Array> =>
  subsetFont(readFileSync(file), characters, { targetFormat: format, keepFeatures: features });
