import { Loggers } from '../../../src/core/framework/log/loggers';
import { timers } from '../../../src/engine/display/timers';
import { ItemPicture } from '../../../src/engine/toolkit/itemPicture';
import { ServiceBase } from '../services/serviceBase';
import type { Material, UserMaterial } from './material';
import { MaterialServiceUtils } from './materialServiceUtils';

/** Changes that come so soon (ms) after one that was told are told together. */
const WINDOW = 200;

/** Tells the first change at once and collects those that follow closely. */
class Notices {
  private isOpen = false;
  private waiting: UserMaterial[] = [];

  constructor(
    private readonly tell: (records: UserMaterial[]) => void,
    private readonly once = false,
  ) {}

  add(record: UserMaterial): void {
    if (this.isOpen) {
      if (!this.once || !this.waiting.includes(record)) this.waiting.push(record);
      return;
    }
    this.isOpen = true;
    timers.once(WINDOW, this.close, this);
    this.tell([record]);
  }

  private close(): void {
    this.isOpen = false;
    const records = this.waiting;
    this.waiting = [];
    if (records.length > 0) this.tell(records);
  }
}

/** Owns the catalogue of one type of material and what the player has of it. */
export abstract class MaterialServiceBase extends ServiceBase {
  static readonly ADD = 'ME_MATERIAL_ADD';
  static readonly UPDATE = 'ME_MATERIAL_UPDATE';
  static readonly DELETE = 'ME_MATERIAL_DELETE';

  /** Filled by the service of each type. */
  protected readonly _materialsMap = new Map<number, Material>();
  private readonly records = new Map<number, UserMaterial>();
  private readonly added = new Notices((records) => this.fire(MaterialServiceBase.ADD, records));
  private readonly updated = new Notices((records) => this.fire(MaterialServiceBase.UPDATE, records), true);
  private readonly removed = new Notices((records) => this.fire(MaterialServiceBase.DELETE, records));

  constructor() {
    super();
    MaterialServiceUtils.registerService(this.getMaterialType(), this);
  }

  abstract getMaterialType(): number;

  /** Whether its rewards carry an end time in place of a count. */
  isTimeLimited(): boolean {
    return false;
  }

  override getModuleType(): number {
    return 1;
  }

  override getModuleChildType(): number {
    return this.getMaterialType();
  }

  getMaterialById(id: number): Material | undefined {
    const material = this._materialsMap.get(id);
    if (!material) Loggers.error(`can't find mat! matType:${this.getMaterialType()},matId:${id}`);
    return material;
  }

  getMaterialsMap(): ReadonlyMap<number, Material> {
    return this._materialsMap;
  }

  getMyMaterialById(id: number): UserMaterial | undefined {
    return this.records.get(id);
  }

  getMyMaterials(): UserMaterial[] {
    return [...this.records.values()];
  }

  updateMyMaterial(record: UserMaterial): void {
    const known = this.records.get(record.id);
    if (known) {
      if (known !== record) known.updateMaterial(record);
      this.onUpdateMaterial(known);
      this.notifyMaterialUpdate(known);
    } else {
      this.records.set(record.id, record);
      this.onAddObject(record);
      this.notifyMaterialAdd(record);
    }
  }

  removeMyMaterial(record: UserMaterial): void {
    this.records.delete(record.id);
    this.onRemoveObject(record);
    this.notifyMaterialRemove(record);
  }

  notifyMaterialAdd(record: UserMaterial): void {
    this.added.add(record);
  }

  notifyMaterialUpdate(record: UserMaterial): void {
    this.updated.add(record);
  }

  notifyMaterialRemove(record: UserMaterial): void {
    this.removed.add(record);
  }

  protected onAddObject(_record: UserMaterial): void {}
  protected onRemoveObject(_record: UserMaterial): void {}
  protected onUpdateMaterial(_record: UserMaterial): void {}

  getMaterialView(id: number, size: 'small' | 'middle' | 'big' = 'small'): ItemPicture {
    const paths = { small: this.getSmallViewPath, middle: this.getMiddleViewPath, big: this.getBigViewPath };
    const picture = new ItemPicture();
    picture.source = paths[size].call(this, id);
    return picture;
  }

  protected getSmallViewPath(_id: number): string | null {
    return null;
  }

  protected getMiddleViewPath(_id: number): string | null {
    return null;
  }

  protected getBigViewPath(_id: number): string | null {
    return null;
  }
}
