import type { btn_uplevel } from '../../../interface/vasebook';
import type { Bound } from '../../engine/toolkit/bound';
import { renderImgOrLab } from '../../widgets/render/fit';

const GAP = 6;

/** The words, the coin and the price stand in the middle of the button. */
export function drawUpPrice(button: Bound<typeof btn_uplevel>, price: number): void {
  const { txt_des, iconImg, txt_upCount } = button;
  txt_upCount.text = String(price);
  txt_des.x = (button.width - txt_des.width - iconImg.width - txt_upCount.width - 2 * GAP) / 2;
  renderImgOrLab([txt_des, iconImg, txt_upCount], [GAP, GAP]);
}
