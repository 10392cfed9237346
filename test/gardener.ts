import { ToftType } from '../src/core/config/mapIds';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { surround } from '../src/core/platform/simulator/start';
import { Mgr } from '../src/core/session/locator/mgr';
import { ActorType } from '../src/core/session/records/kinds';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { ViewMgr } from '../src/core/ui/screen/viewMgr';
import { Point } from '../src/engine/display/geometry';
import type { Sprite } from '../src/engine/display/sprite';
import { stage } from '../src/engine/display/stage';
import { findTouched, Touch } from '../src/engine/display/touch';
import type { GComponent } from '../src/engine/toolkit/component';
import type { GObject } from '../src/engine/toolkit/object';
import { mapState } from '../src/game/scene/garden';
import { CartonMgr } from '../src/game/scene/story/cartonMgr';
import { findChild, type Play } from './harness';

const FRAME = 100;
/** A screen or a pop-up has grown into place after this. */
const OPENED = 700;
const SOON = 300;
const WATERED = 1500;
const BASKET = 110;
/** The map rests while a building opens. */
const UNLOCKED = 3000;
/** Flowers that the ring of seeds shows at once. */
const SLOTS = 8;
/** What ends a screen, in the order in which a player would look for it. */
const EXITS = [
  'btn_close',
  'closeBtn',
  'btnClose',
  'btn_back',
  'btn_exit',
  'btn_again',
  'btn_get',
  'cancelBtn',
  'btn_ok',
  'btn_sure',
  'btn_go',
  'btn_skip',
  'btn_cancel',
  'btn_canel',
];
/** A button that has done nothing so often doesn't end it. */
const PATIENCE = 6;

/** The state of a customer who has arrived. */
const WAITING = 1;

/** Who works in the garden, by what a tap on them does. */
const Npc = { orders: 1, breeding: 3, decorating: 12, arranging: 15 } as const;
export const Building = {
  breeding: ToftType.BUILDING_CULITVATE,
  orders: ToftType.BUILDING_ORDER,
  shop: ToftType.BUILDING_SHOP,
} as const;

/** Plays as a person does: by taps on what is shown. */
export class Gardener {
  constructor(readonly play: Play) {}

  /** Opens the game, on a new device or on the one of before, and reads what it has to tell. */
  async enter(isNew = false): Promise<void> {
    surround('wx', { service: 'http://garden/', ask: (_, { length }) => this.answer(length) });
    GlobalConfig.isEnterGame = false;
    await this.play[isNew ? 'start' : 'restart']({ platform: 'wx' });
    await this.play.until('the garden', () => GlobalConfig.isEnterGame);
    await this.readNews();
  }

  protected async readNews(): Promise<void> {
    // The first screens may wait for their code.
    await this.play.until('the code of all screens', () => !Mgr.module.askForMore);
    await this.wait(3000);
    await this.closeScreens();
  }

  /** Which button he taps when the device asks him something. */
  protected async answer(_count: number): Promise<number> {
    return 0;
  }

  wait = (ms: number) => this.play.pass(ms, FRAME);

  // Screens

  /** The component of an open screen. */
  screen(id: number): any {
    return ViewMgr.me.getView(id)?.view;
  }

  async tap(target: GObject, ms = OPENED): Promise<void> {
    this.play.tap(target);
    await this.wait(ms);
  }

  /** Taps what ends a screen, if that can be reached, and after some tries the next such thing. Answers whether any was open. */
  protected async closeScreen(tries = 0): Promise<boolean> {
    // The last one lies on top.
    const screens = Mgr.module.getOpenModules().reverse();
    if (screens.length === 0) return false;
    const exits = screens.flatMap((id) => EXITS.flatMap((name) => this.find(this.screen(id), name) ?? []));
    // What lies over all of them closes by a tap beside it.
    const within = exits.filter(({ displayObject }) => isWithinReach(displayObject));
    const exit = within[Math.floor(tries / PATIENCE) % within.length] ?? exits[0];
    if (exit) this.play.tap(exit);
    await this.wait(OPENED);
    return true;
  }

  private find(ui: GComponent | undefined, name: string): GObject | undefined {
    return ui && findChild(ui, (child) => child.name === name && isShown(child));
  }

  /** Looks at whatever has opened, and at what follows it. */
  async closeScreens(): Promise<void> {
    for (let tries = 0; await this.closeScreen(tries); tries++) {
      if (tries > 30)
        throw new Error(`the screens ${Mgr.module.getOpenModules()} do not close: ${this.screen(1)?.txt_des?.text}`);
    }
  }

  // The map

  /** Taps a tile, with what stands there. */
  async tapTile(tileX: number, tileY: number): Promise<void> {
    await this.tapMap(tileX, tileY, () => Mgr.scene.mapToStage(tileX, tileY));
  }

  /** Taps something that takes taps by its picture, so much above its ground. */
  private async tapUnit(unit: any, rise = 0, ms = OPENED): Promise<void> {
    await this.tapMap(unit.mapX, unit.mapY, () => unit.localToGlobal(new Point(0, -rise)), ms);
  }

  private async tapMap(tileX: number, tileY: number, find: () => Point, ms = OPENED): Promise<void> {
    // The map may go to what a new level has opened.
    const look = () => {
      Mgr.scene.setMapPosition(tileX, tileY);
      return find();
    };
    // Passers-by would take the tap, also while they rest.
    const passes = ({ isMoving, orderInfo }: any) => isMoving || orderInfo?.actorType === ActorType.patrol;
    const isFree = ({ x, y }: Point) =>
      !Mgr.actor.actors.some((walker: any) => passes(walker) && walker.isMouseIn(x, y));
    await this.play.until('a free view', () => isFree(look()));
    const { x, y } = look();
    stage.tap(x, y);
    await this.wait(ms);
  }

  /** Goes to somebody at work. Answers the screen that opens. */
  private async visit(npc: number, screen: number): Promise<any> {
    const { mapX, mapY } = Mgr.sceneView.getNpc(npc) as any;
    await this.tapTile(mapX, mapY);
    return this.screen(screen);
  }

  async openBuilding(id: number): Promise<void> {
    const { mapX, mapY } = Mgr.sceneView.getBuildingLock(id) as any;
    await this.tapTile(mapX, mapY);
    const news = this.screen(ModuleId.NewFunModule);
    if (news) await this.tap(news.btn_sure, UNLOCKED);
  }

  // The field

  tapPlot = (id: number, ms = OPENED) => this.tapUnit(Mgr.sceneView.farms.getValue(id), 0, ms);

  /** Sows a flower; without one, the first in the ring. */
  async sow(plot: number, flowerId?: number): Promise<void> {
    await this.tapPlot(plot);
    const ring = (Mgr.sceneView.popups.plantView as any).view;
    const flowers = Mgr.data.Main.Bag.getHarvestedFlowers(false);
    const place = flowerId ? flowers.findIndex(({ id }) => id === flowerId) : 0;
    for (let page = 0; page < Math.floor(place / SLOTS); page++) await this.tap(ring.page.btn_PageRight, FRAME);
    await this.tap(ring[`flowe_${place % SLOTS}`], SOON);
  }

  async water(...plots: number[]): Promise<void> {
    for (const id of plots) await this.tapPlot(id, SOON);
    await this.wait(WATERED);
  }

  /** In a friend's garden a basket hangs over what can be picked. */
  pick = (plot: number) => this.tapUnit(Mgr.sceneView.farms.getValue(plot), BASKET);

  /** Unless the player has chosen otherwise, all that is ripe comes with it. */
  async harvest(plot: number): Promise<void> {
    await this.tapPlot(plot);
    await this.tap((Mgr.sceneView.popups.reapView as any).view.btn_harvest);
  }

  async openPlot(id: number): Promise<void> {
    await this.tapPlot(id);
    const price = this.screen(ModuleId.FarmUnlockModule);
    if (price) await this.tap(price.btn_ok);
  }

  // Orders

  /** Some tasks are a story. */
  takeReward = async (): Promise<void> => {
    await this.tap(this.screen(ModuleId.MainModule).taskBar.btn_task);
    await this.watchStory();
  };

  protected async watchStory(): Promise<void> {
    while (mapState.isStoryShowing) {
      // The map rests while a building opens, too.
      const { clickRect, dialog_box } = (CartonMgr.me as any).view?.view ?? {};
      for (const place of [clickRect, dialog_box]) {
        if (place && isWithinReach(place.displayObject)) this.play.tap(place);
      }
      await this.wait(SOON);
    }
  }

  async deliver(): Promise<void> {
    const order = await this.visit(Npc.orders, ModuleId.OrderModule);
    if (order) await this.tap(order.sureBtn);
  }

  // The book

  /** Lets a flower grow. Those that can come first in the book. */
  upgrade = async (place = 0): Promise<void> => {
    await this.tap(this.screen(ModuleId.MainModule).buttom.btn_vase, 1500);
    await this.tap(this.screen(ModuleId.VaseBookModule).flowerPages.flowerPage_1.getChild(`item_${place}`));
    await this.tap(this.screen(ModuleId.VFlowerShowModule).btn_uplevel);
  };

  // Breeding

  /** Breeds the first flower of the list, and buys what it takes. */
  async breed(): Promise<void> {
    const ui = await this.visit(Npc.breeding, ModuleId.CultivateModule);
    await this.tap(ui.seedList.getChildAt(0), 1000);
    for (const i of [0, 1, 2]) {
      const material = ui.fertList.getChildAt(i);
      if (material.btn_buy.visible) await this.tap(material.btn_buy, SOON);
      await this.tap(material.btn_icon, SOON);
    }
    await this.tap(ui.btn_sure.btn);
  }

  async takeBred(): Promise<void> {
    const ui = await this.visit(Npc.breeding, ModuleId.CultivateModule);
    await this.tap(ui.btn_sure.btn);
  }

  // The shop

  /** Puts one flower of each list into the vase, and makes so many bunches. */
  async arrange(count: number): Promise<void> {
    let ui = await this.visit(Npc.arranging, ModuleId.FlowerMakerModule);
    if (!ui) {
      // Who works there introduces himself first.
      await this.closeScreens();
      ui = await this.visit(Npc.arranging, ModuleId.FlowerMakerModule);
    }
    for (const place of [1, 2, 3]) {
      await this.tap(ui[`flowerBtn${place}`], SOON);
      await this.tap(ui.selectList.getChildAt(0), SOON);
    }
    for (let i = 1; i < count; i++) await this.tap(ui.btn_add, FRAME);
    await this.makeBunches();
  }

  private async makeBunches(): Promise<void> {
    await this.tap(this.screen(ModuleId.FlowerMakerModule).sureBtn);
    const { btn_sure } = this.screen(ModuleId.FlowerMakerShowModule);
    await this.play.until('the bunch', () => btn_sure.touchable);
    await this.tap(btn_sure);
  }

  /** Puts bunches on an empty bed, or takes what others have earned. */
  async tapBed(id: number): Promise<void> {
    await this.tapUnit(Mgr.sceneView.tabelRenders[id - 1]);
    const ui = this.screen(ModuleId.FlowerSoldModule);
    if (ui) await this.tap(ui.sureBtn);
  }

  /** Pays for another bed. */
  async openBed(id: number): Promise<void> {
    await this.tapUnit(Mgr.sceneView.tabelRenders[id - 1]);
    await this.tap(this.screen(ModuleId.FarmUnlockModule).btn_ok);
  }

  /** Buys the first piece that isn't there yet. */
  decorate = async (): Promise<void> => {
    const { uicontainer } = await this.visit(Npc.decorating, ModuleId.DressModule);
    await this.tap(uicontainer.itemList.getChildAt(1).tileState);
    await this.tap(this.screen(ModuleId.ToftBuyModule).btn_buy);
  };

  /** The customer who waits at a place of the shop, if one does. */
  customerAt(place: number): any {
    const customers: any[] = Mgr.actor.getActorsByType(ActorType.customer);
    return customers.find(({ orderInfo: { index, status } }) => index === place && status === WAITING);
  }

  /** Makes what a customer wants, and hands it over. */
  async serve(place: number): Promise<void> {
    await this.tapUnit(this.customerAt(place), 40);
    await this.tap(this.screen(ModuleId.OrderNPCModule).btn_goto);
    await this.makeBunches();
    await this.tap(this.screen(ModuleId.OrderNPCModule).sureBtn);
  }
}

export const middleOf = (node: Sprite): Point => node.localToGlobal(new Point(node.width / 2, node.height / 2));

function isShown({ displayObject }: GObject): boolean {
  let node: Sprite | null = displayObject;
  while (node?.visible) node = node.parent as Sprite | null;
  return !node;
}

/** Whatever answers taps there. */
export function buttonsOf(node: Sprite): Sprite[] {
  if (!node.visible || node.name === 'map') return [];
  const below = node.touchChildren ? node.children.flatMap((child) => buttonsOf(child as Sprite)) : [];
  return node.parent && node.touchEnabled && node.hasListener(Touch.CLICK) ? [node, ...below] : below;
}

/** Nothing else lies over its middle. */
export function isWithinReach(node: Sprite): boolean {
  const { x, y } = middleOf(node);
  let touched = findTouched(stage, x, y);
  while (touched && touched !== node) touched = touched.parent as Sprite | null;
  return touched === node;
}
