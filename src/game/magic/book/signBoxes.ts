import type { magicCheckBox } from '../../../../interface/magic';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { SIGNS } from '../rules';

type CheckBox = Bound<typeof magicCheckBox>;
/** Both boxes of the book have one entry for each star sign. */
type SignNumber = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;
type SignBox = Record<`cb_s${SignNumber}`, CheckBox>;

const WITH_PICTURE = 1;

export const signBoxes = (box: SignBox): CheckBox[] =>
  Array.from({ length: SIGNS }, (_, i) => box[`cb_s${(i + 1) as SignNumber}`]);

/** The sign's name shows while its picture is held. */
export function drawSign(screen: BaseRender, box: CheckBox, sign: number): void {
  box.show.selectedIndex = WITH_PICTURE;
  box.cb.selected = false;
  screen.textureMgr.addGLoader(box.starLoader, Paths.getMainPath(`icon_starSign_${sign}`));
  screen.addHint(box.starLoader, clientText(`starName_${sign}`));
}
