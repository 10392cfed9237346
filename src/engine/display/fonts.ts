import { reportError } from './guard';
import { hasPage } from './headless';
import { repaintTexts } from './text';

/** Adds a font to the page under a name; false when it can't be had. */
export async function loadFont(name: string, url: string, weight: 'normal' | 'bold' = 'normal'): Promise<boolean> {
  if (!hasPage) return true;
  try {
    const face = new FontFace(name, `url("${url}")`, { weight });
    document.fonts.add(await face.load());
    repaintTexts();
    return true;
  } catch (error) {
    reportError(`font error! ${name}`, error);
    return false;
  }
}
