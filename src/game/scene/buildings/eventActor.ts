import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import { ToftType } from '../../../core/config/mapIds';
import { Mgr } from '../../../core/session/locator/mgr';
import { NpcRender } from './npcRender';

const times: Readonly<Record<string, () => boolean>> = {
  [ToftType.npc_mushroom]: () => Mgr.way.checkOpen(ActAndFunType.FLOWER_GOD) && !!Config.FlowerGod?.isOpenTask,
  [ToftType.npc_loongn]: () => Mgr.way.checkOpen(ActAndFunType.DRAGON_BOAT),
};

/** Stands there only while its event takes place. */
export class EventActor extends NpcRender {
  protected override drawNpc(): void {
    this.visible = times[this.toft.name]();
    if (this.visible) super.drawNpc();
  }

  override updateShow(): void {
    if (times[this.toft.name]() !== this.visible) this.drawNpc();
  }

  override isMouseIn(x: number, y: number): boolean {
    return this.visible && super.isMouseIn(x, y);
  }
}
