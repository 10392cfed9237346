import { type Material, UserCountMaterial, type UserMaterial, UserTimeLimitMaterial } from './material';
import { MaterialServiceUtils } from './materialServiceUtils';

/** So much of one material; as a text "type:id:count", or "type:id:count:extra". */
export class BonusItem {
  canMerge = true;

  constructor(
    public materialType = Number.NaN,
    public materialId = Number.NaN,
    /** The end time of a time-limited material. */
    public count = 0,
    public ext0 = 0,
    /** Id of the player's record that the item was taken from. */
    public gid = -1,
  ) {}

  static parseFromString(text: string): BonusItem {
    const [type, id, count = 0, ext0 = 0] = text.split(':');
    return new BonusItem(Number.parseInt(type, 10), Number.parseInt(id, 10), Number(count), Number(ext0));
  }

  static parseFromTypeIdCount(type: number, id: number, count: number, ext0 = 0, gid = -1): BonusItem {
    return new BonusItem(type, id, count, ext0, gid);
  }

  static parseFromUserMaterial(record: UserMaterial): BonusItem {
    const isTimeLimited = record instanceof UserTimeLimitMaterial;
    let count = 1;
    if (record instanceof UserCountMaterial) count = record.count;
    if (isTimeLimited) count = record.expireTime;
    return new BonusItem(record.materialType, record.materialId, count, 0, record.id).setCanMerge(!isTimeLimited);
  }

  static parseFromMaterial(material: Material, count = 1, gid = -1, ext0 = 0): BonusItem {
    return new BonusItem(material.materialType, material.id, count, ext0, gid);
  }

  get material(): Material | undefined {
    return MaterialServiceUtils.getMaterialService(this.materialType)?.getMaterialById(this.materialId);
  }

  get userMaterial(): UserMaterial | undefined {
    return MaterialServiceUtils.getMaterialService(this.materialType)?.getMyMaterialById(this.gid);
  }

  /** Whether two of it make one. End times don't add up. */
  get isMergeable(): boolean {
    return this.canMerge && !MaterialServiceUtils.getMaterialService(this.materialType)?.isTimeLimited();
  }

  bonusToString(): string {
    const parts = [this.materialType, this.materialId, this.count];
    if (parts.some(Number.isNaN)) return '';
    return [...parts, ...(this.ext0 ? [this.ext0] : [])].join(':');
  }

  bonusKey(): string {
    return `${this.materialType}:${this.materialId}`;
  }

  clone(): BonusItem {
    return Object.assign(new BonusItem(), this);
  }

  setCanMerge(canMerge: boolean): this {
    this.canMerge = canMerge;
    return this;
  }
}
