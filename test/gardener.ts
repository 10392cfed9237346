import { Point } from '../src/engine/geometry';
import { stage } from '../src/engine/stage';
import { SceneView } from '../src/scene/units/sceneView';
import { Mgr } from '../src/session/locator/mgr';
import type { GObject } from '../src/toolkit/object';
import { ViewMgr } from '../src/ui/screen/viewMgr';
import type { Play } from './harness';

const OPENED = 700;
const WATERED = 1500;
/** Some screens take no taps until their effect has played. */
const EFFECT = 2000;
/** What ends a screen, in the order in which a player would look for it. */
const EXITS = ['btn_close', 'btn_ok', 'btn_sure', 'btn_go'];

/** Plays as a person does: by taps on what is shown. */
export class Gardener {
  constructor(private readonly play: Play) {}

  /** The component of an open screen. */
  screen(id: number): any {
    return ViewMgr.me.getView(id)?.view;
  }

  async tap(target: GObject, ms = OPENED): Promise<void> {
    this.play.tap(target);
    await this.play.pass(ms);
  }

  async tapPlot(id: number, ms = OPENED): Promise<void> {
    const unit = SceneView.me.farms.getValue(id)!;
    Mgr.scene.setMapPosition(unit.mapX, unit.mapY);
    const { x, y } = unit.localToGlobal(new Point(0, 0));
    stage.tap(x, y);
    await this.play.pass(ms);
  }

  /** Taps a building by the tile on which it stands. */
  async tapTile(tileX: number, tileY: number, ms = OPENED): Promise<void> {
    Mgr.scene.setMapPosition(tileX, tileY);
    const { x, y } = Mgr.scene.covertMap2State(tileX, tileY);
    stage.tap(x, y);
    await this.play.pass(ms);
  }

  async sow(plot: number, flowerId?: number): Promise<void> {
    await this.tapPlot(plot);
    const flowers = Mgr.data.Main.Bag.GetHarvestedFlowers(false);
    const slot = flowerId ? flowers.findIndex(({ Id }) => Id === flowerId) : 0;
    await this.tap((SceneView.me.plantView as any).view[`flowe_${slot}`]);
  }

  water = (plot: number) => this.tapPlot(plot, WATERED);

  /** Unless the player has chosen otherwise, all that is ripe comes with it. */
  async harvest(plot: number): Promise<void> {
    await this.tapPlot(plot);
    await this.tap((SceneView.me.reapView as any).view.btn_harvest);
  }

  /** Puts the screen away that lies over the others. Answers which one it was. */
  async closeScreen(): Promise<number | undefined> {
    const place = (id: number) => {
      const sprite = ViewMgr.me.getView(id)?.disObj;
      return sprite?.parent?.children.indexOf(sprite) ?? -1;
    };
    const [id] = Mgr.module.getOpenModules().sort((a, b) => place(b) - place(a));
    if (id === undefined) return undefined;
    const ui = this.screen(id);
    const exit = [ui, ui?.card].flatMap((part) => EXITS.map((name) => part?.[name])).find((one) => one?.visible);
    if (exit) await this.tap(exit);
    await this.play.pass(EFFECT);
    return id;
  }

  /** Looks at whatever has opened, and at what follows it. */
  async closeScreens(): Promise<void> {
    for (let tries = 0; await this.closeScreen(); tries++) {
      if (tries > 30) throw new Error(`the screens ${Mgr.module.getOpenModules()} do not close`);
    }
  }
}
