import { DateUtil } from '../time/dateUtil';

/** One thing of the catalogue. */
export interface Material {
  materialType: number;
  /** Its own within its type. */
  id: number;
  name?: string;
  desc?: string;
}

/** What the player has of one material. */
export abstract class UserMaterial {
  constructor(readonly material: Material) {}

  /** The record's own id. */
  abstract get id(): number;

  get materialId(): number {
    return this.material.id;
  }

  get materialType(): number {
    return this.material.materialType;
  }

  get materialName(): string | undefined {
    return this.material.name;
  }

  get materialDesc(): string | undefined {
    return this.material.desc;
  }

  fromData(_data: any): void {}

  /** Takes over what a newer record of the same thing says. */
  updateMaterial(_other: UserMaterial): void {
    throw new Error("userMaterial can't update。");
  }
}

/** A heap of equal things. */
export class UserCountMaterial extends UserMaterial {
  constructor(
    material: Material,
    public count: number,
  ) {
    super(material);
  }

  get id(): number {
    return this.materialId;
  }

  override updateMaterial(other: UserCountMaterial): void {
    this.count = other.count;
  }
}

/** A thing with an id of its own. */
export class UserUniqueMaterial extends UserMaterial {
  constructor(
    material: Material,
    readonly gId: number,
  ) {
    super(material);
  }

  get id(): number {
    return this.gId;
  }
}

/** A thing that the player has until some time. */
export class UserTimeLimitMaterial extends UserUniqueMaterial {
  /** What ends later than in 50 years never ends. */
  private static readonly _foreverTime = 50 * 365 * 86_400_000;
  /** Server time in milliseconds. */
  expireTime = -1;

  get isExpired(): boolean {
    return this.expireTime <= DateUtil.getServerTimeInMs();
  }

  isForever(): boolean {
    return this.expireTime - DateUtil.getServerTimeInMs() > UserTimeLimitMaterial._foreverTime;
  }

  override fromData(data: { expiredTime: number }): void {
    this.expireTime = data.expiredTime;
  }

  override updateMaterial(other: UserTimeLimitMaterial): void {
    this.expireTime = other.expireTime;
  }
}
