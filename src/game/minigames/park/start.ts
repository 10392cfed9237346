import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import type { GTextField } from '../../../engine/toolkit/textField';
import { showAmount } from '../../../widgets/amounts';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { PARK_COIN } from './rules';

/** Its tasks and its shop belong to this activity. */
export const parkActivity = (): number => Mgr.way.firstActivity(ActAndFunType.Happy_Game)?.activityId ?? 0;

/** Whether the player can pay for a round. What is short is told. */
export const canStart = ({ costItems }: Cfg<'HappyParadiseV2'>): boolean =>
  costItems.every((cost) => Mgr.data.isEnough(cost, true));

/** "Start", on a button that is as wide as its word asks. */
export function dressStart(button: GComponent & { desLab: GTextField }, margin: number): void {
  const middle = button.x + button.width / 2;
  button.desLab.text = clientText(Words.start);
  button.width = button.desLab.textWidth + margin;
  button.x = middle - button.width / 2;
}

/** Opens the tasks at their end. */
const FROM_COINS = 1;
/** The coins of the park, and the way to more. */
export function showPurse(
  screen: BaseRender,
  ui: { iconImg: GLoader; countLab: GObject & { text: string }; btn_add: GObject },
): void {
  renderLoader(screen.textureMgr, ui.iconImg, PARK_COIN);
  screen.addClickEvent(ui.btn_add, () => void Mgr.module.openModule(ModuleId.HappyGameTaskModule, FROM_COINS));
  showAmount(screen, ui.countLab, PARK_COIN);
}
