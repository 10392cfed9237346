import type { dBrollView } from '../../../../interface/dragonboat';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { coverWindow } from '../../../widgets/render/fit';
import { facesOf } from './board';
import { moving } from './scenery';

const Face = { lit: 0, unlit: 1, hidden: 2 } as const;
const ITEMS = [0, 1, 2, 3, 4, 5] as const;

/** The faces that light up: all of them twice, then up to the one that was thrown. */
export const lightsOf = (faces: number, roll: number): number[] => {
  const upTo = (last: number) => Array.from({ length: last }, (_, i) => i + 1);
  return [...upTo(faces), ...upTo(faces), ...upTo(roll)];
};

/** A light runs over the faces of the die. A tap stops it where it will stop, another one goes on. */
export class DragonBoatRollMediator extends BaseRender<Bound<typeof dBrollView>, number> {
  private lights: number[] = [];
  private faces = 0;
  private timer = 0;

  override awake(): void {
    super.awake();
    const { ui, openData: roll } = this;
    this.faces = facesOf(Mgr.data.Activity.DragonBoat.type);
    this.lights = lightsOf(this.faces, roll);
    for (const i of ITEMS) ui[`item${i}`].nameLab.text = String(i + 1);
    coverWindow(ui.rect, ui);
    this.addClickEvent(ui.rect, this.hurry, false);
    moving(this, ui.aniShow, 'tx_event_003');
    this.onRelease(() => TimeMgr.me.clearTimeOut(this.timer));
    this.light(0);
    this.wait(1000 / (2 * this.faces));
  }

  override sleep(): void {
    super.sleep();
    this.dispatch(ActivityCmd.DRAGON_BOAT_MAP_ROLL_CLOSE);
  }

  private wait(ms: number): void {
    this.timer = TimeMgr.me.setTimeOut(this.step, this, ms);
  }

  private step(): void {
    const { lights, faces, openData: roll } = this;
    this.light(lights.shift()!);
    if (lights.length > 0) this.wait(lights.length <= roll ? 1000 / roll : 1000 / (2 * faces));
  }

  private light(face: number): void {
    for (const i of ITEMS) {
      const page = i >= this.faces ? Face.hidden : i + 1 === face ? Face.lit : Face.unlit;
      this.ui[`item${i}`].show.selectedIndex = page;
    }
  }

  private hurry(): void {
    if (this.lights.length === 0) this.closeMe();
    else this.lights = [this.openData];
  }
}
