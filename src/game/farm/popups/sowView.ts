import type { plant } from '../../../../interface/loginres';
import { Paths } from '../../../core/framework/assets/paths';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../core/session/records/flowerInfo';
import { LocalStorageName } from '../../../core/session/settings/names';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { GuildCmd } from '../../../core/ui/notify/names';
import { FGuiTextureMgr } from '../../../core/ui/packages/fguiTextureMgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { stage } from '../../../engine/display/stage';
import { defaultFont } from '../../../engine/display/textLayout';
import { Touch, type TouchEvent } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { DragMgr } from '../../scene/drag/dragMgr';
import { gardenRecords } from '../../scene/garden';
import type { FarmInfo } from '../farmInfo';
import { isOpenFlower } from '../rules';
import { onTap } from './clicks';
import { fade, Ring } from './ring';

const SLOTS = 8;
const STEP = (2 * Math.PI) / SLOTS;
const TEXTURES = 9998;
/** A seed that is held this long is picked up. */
const HOLD = 150;
const AUTO_CLOSE = 5000;
/** Beginners have few flowers: they need no search, and plant one by one. */
const BEGINNER = 3;

type UI = Bound<typeof plant>;
type Slot = UI['flowe_0'];

/** The player's flowers in a ring: a tap plants one, and one that is held can be dragged over the plots. */
export class SowView {
  /** Sorted as the book is, instead of by amount. */
  state = false;
  private readonly slots: Slot[];
  private readonly ring: Ring;
  private readonly textures = new FGuiTextureMgr(TEXTURES);
  private flowers: FlowerInfo[] = [];
  private filter = '';
  private page = 0;
  private isGuild = false;
  /** 0 unless a finger rests on a seed that it hasn't picked up yet. */
  private holdTimer = 0;
  private closeTimer = 0;

  constructor(
    private readonly ui: UI,
    radius: number,
  ) {
    this.slots = Array.from({ length: SLOTS }, (_, i) => (ui as any)[`flowe_${i}`]);
    const middle = { x: ui.width / 2, y: ui.width / 2 };
    const corner = { x: -65, y: -90 };
    const places = this.slots.map((_, i) => {
      const angle = (i + 1) * STEP - Math.PI / 2;
      return { x: middle.x + Math.cos(angle) * radius + corner.x, y: middle.y + Math.sin(angle) * radius + corner.y };
    });
    this.ring = new Ring(this.slots, { x: middle.x + corner.x, y: middle.y + corner.y }, places);
    for (const [i, slot] of this.slots.entries()) {
      ui.setChildIndex(slot, ui.numChildren - 1);
      slot.displayObject.on(Touch.DOWN, (touch: TouchEvent) => this.onPress(touch, i), this);
      slot.displayObject.on(Touch.UP_OUTSIDE, () => this.onSlip(i), this);
      slot.onClick(() => this.onSlotTap(i));
      slot.num_txt.touchable = false;
      slot.image_loader.touchable = false;
    }
    const { btn_PageLeft, btn_PageRight, btn_sort } = ui.page;
    btn_sort.status.selectedIndex = 1;
    onTap(btn_PageLeft, () => this.turn(-1), this);
    onTap(btn_PageRight, () => this.turn(1), this);
    onTap(btn_sort, this.onSort, this);
    onTap(ui.btn_search, this.onSearch, this);
    onTap(ui.btn_plantAll, this.onPlantAll, this);
    for (const part of [btn_PageLeft, btn_PageRight, btn_sort, ui.txt_input, ui.btn_search, ui.btn_plantAll]) {
      part.displayObject.on(Touch.DOWN, this.stayOpen, this);
    }
  }

  // What it shows

  reload(): void {
    this.updateView(Mgr.data.Main.Bag.getHarvestedFlowers(this.state));
  }

  updateView(flowers: readonly FlowerInfo[]): void {
    this.flowers = flowers.filter(({ id }) => Mgr.cfg.getItemName(id).includes(this.filter));
    this.page = 0;
    this.ui.page.visible = this.pages > 1;
    this.drawPage();
  }

  private get pages(): number {
    return Math.max(1, Math.ceil(this.flowers.length / SLOTS));
  }

  private drawPage(): void {
    this.ui.page.page.txt_page.text = `${this.page + 1}/${this.pages}`;
    for (const [i, slot] of this.slots.entries()) this.drawSlot(slot, this.flowerAt(i));
  }

  private flowerAt(slot: number): FlowerInfo | undefined {
    return this.flowers[this.page * SLOTS + slot];
  }

  private drawSlot(slot: Slot, flower: FlowerInfo | undefined): void {
    slot.status.selectedIndex = flower ? 0 : 1;
    const row = flower && Mgr.cfg.row('Flower', flower.id);
    if (!row) return;
    const { level, count, seedCount } = flower;
    const isLocked = !isOpenFlower(row.unlockLv, Mgr.data.User.level, { level, count, seeds: seedCount });
    renderLoader(this.textures, slot.image_loader, row.flowerId);
    slot.image_loader.grayed = isLocked;
    slot.name_txt.text = Mgr.cfg.getItemName(row.flowerId);
    slot.num_txt.text = String(level);
    slot.count_txt.text = String(count);
    slot.group_count.visible = count > 0;
    slot.lock_icon.visible = isLocked;
    slot.num_txt.visible = !isLocked;
    slot.count_txt.visible = !isLocked;
  }

  clear(): void {
    this.flowers = [];
    this.textures.destroy();
  }

  updateFont(): void {
    for (const { name_txt, num_txt, count_txt } of this.slots) {
      for (const label of [name_txt, num_txt, count_txt]) label.font = defaultFont();
    }
  }

  // Opening and closing

  show(isGuild: boolean): void {
    const { ui } = this;
    this.isGuild = isGuild;
    // Whose VIP has ended couldn't switch it off.
    gardenRecords().isPlantAll = !!Mgr.local.getKey(LocalStorageName.PLANT_ALL) && Mgr.data.User.isVip;
    this.showPlantAll();
    fade([ui.page, ui.bg_input], 1);
    this.ring.open(() => Mgr.guide.next());
    const isBeginner = Mgr.data.User.level <= BEGINNER;
    ui.btn_plantAll.visible = !isGuild && !isBeginner;
    ui.search_gloup.visible = !isBeginner;
    ui.btn_plantAll.img_icon.grayed = !Mgr.data.User.isVip;
    SoundMgr.me.playEffect('Sound_Common_01');
    this.stayOpen();
    if (!Mgr.guide.isRunning) this.closeTimer = TimeMgr.me.setTimeOut(this.close, this, AUTO_CLOSE);
  }

  hide(done: () => void): void {
    this.stayOpen();
    this.filter = '';
    fade([this.ui.page, this.ui.bg_input], 0);
    this.ui.txt_input.text = '';
    this.ring.close(done);
  }

  private stayOpen(): void {
    TimeMgr.me.clearTimeOut(this.closeTimer);
  }

  private close(): void {
    Mgr.sceneView.popups.plantView.hideView();
    Mgr.startModule.mainView?.showButtons();
  }

  // Buttons

  private turn(by: number): void {
    const page = (this.page + by + this.pages) % this.pages;
    if (page === this.page) return;
    this.page = page;
    this.drawPage();
  }

  private onSort(): void {
    this.state = !this.state;
    this.ui.page.btn_sort.status.selectedIndex = this.state ? 0 : 1;
    this.reload();
  }

  private onSearch(): void {
    this.filter = this.ui.txt_input.text;
    this.reload();
  }

  private onPlantAll(): void {
    if (!Mgr.data.User.isVip) {
      Mgr.way.openPay(ModuleId.VIPModule);
      this.close();
      return;
    }
    const garden = gardenRecords();
    garden.isPlantAll = !garden.isPlantAll;
    Mgr.local.setKey(LocalStorageName.PLANT_ALL, garden.isPlantAll ? '1' : '0');
    this.showPlantAll();
  }

  private showPlantAll(): void {
    this.ui.btn_plantAll.icon_selected.visible = gardenRecords().isPlantAll;
  }

  // Seeds

  /** The press must not reach the map, but the finger may go on over it with the seed. */
  private onPress(touch: TouchEvent, slot: number): void {
    touch.stopPropagation();
    this.stopHolding();
    if (this.isGuild) return;
    const drag = DragMgr.me;
    if (Mgr.guide.isRunning) this.plant(slot);
    else if (gardenRecords().isPlantAll) {
      drag.dragData = null;
      drag.stop();
      this.plant(slot);
    } else if (this.flowerAt(slot)) {
      this.holdTimer = TimeMgr.me.setTimeOut(() => this.pickUp(this.flowerAt(slot)), this, HOLD);
    }
  }

  /** A quick finger that has slipped off a seed means it all the same, unless the device has taken the finger away. */
  private onSlip(slot: number): void {
    if (!this.holdTimer) return;
    if (stage.isFingerLost) this.stopHolding();
    else this.plant(slot);
  }

  private pickUp(flower: FlowerInfo | undefined): void {
    this.holdTimer = 0;
    Mgr.sceneView.popups.plantView.hideView();
    const icon = flower && Mgr.cfg.row('Flower', flower.id) && Mgr.cfg.row('Item', flower.id)?.icon;
    if (!icon) return;
    DragMgr.me.dragData = flower;
    DragMgr.me.dragImg(Paths.getFlowerIconPath(icon));
  }

  private stopHolding(): void {
    TimeMgr.me.clearTimeOut(this.holdTimer);
    this.holdTimer = 0;
  }

  private onSlotTap(slot: number): void {
    const flower = this.flowerAt(slot);
    if (!this.isGuild) this.plant(slot);
    else if (flower) Edispatch.me.dispatch(GuildCmd.GUILD_PLANTING_FLOWER_GET, flower);
  }

  /** A press may have planted already: the ring closes with it, and the tap that follows finds no plot. */
  private plant(slot: number): void {
    this.stopHolding();
    const flower = this.flowerAt(slot);
    this.close();
    const selected = Mgr.sceneView.currentSelectFarm?.getData() as FarmInfo | undefined;
    if (!flower || !selected) return;
    const garden = gardenRecords();
    const ids = garden.isPlantAll ? garden.getAllPlantFarms() : [selected.farmId];
    for (const id of ids) garden.sowing.show(garden.getFarm(id)!, flower.id);
    SoundMgr.me.playEffect('Sound_Falling_01');
    Mgr.sceneView.currentSelectFarm = null;
    if (ids.length > 0) controllers.garden.plantFarm(flower.id, ids);
  }
}
