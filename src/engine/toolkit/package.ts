import { buildItem, setExtension } from './builder';
import type { GComponent } from './component';
import type { GObject } from './object';
import type { PackageData } from './packageData';
import { forgetItem, itemByURL, type PackageInfo, PackageItem, registerItem, setMaker } from './packageItem';

const packages: UIPackage[] = [];

/** The pictures and components of one package file. A package stays for the whole run. */
export class UIPackage implements PackageInfo {
  readonly id: string;
  readonly name: string;
  readonly atlases: readonly string[];
  readonly items: readonly PackageItem[];

  private constructor(
    readonly key: string,
    private readonly data: PackageData,
  ) {
    this.id = data.id;
    this.name = data.name;
    this.atlases = data.atlases;
    this.items = data.items.map((item) => new PackageItem(this, item));
  }

  /** URLs of the atlas pictures that its components need. */
  get atlasUrls(): string[] {
    const { ownPages, borrowsFrom = '' } = this.data;
    return [...this.pages.slice(0, ownPages), ...(UIPackage.getByName(borrowsFrom)?.lentUrls ?? [])];
  }

  /** URLs of the others. */
  get lentUrls(): string[] {
    return this.pages.slice(this.data.ownPages);
  }

  /** Those of them that are wanted first. */
  get nextUrls(): string[] {
    return this.lentUrls.slice(0, this.data.nextPages ?? 0);
  }

  private get pages(): string[] {
    return this.atlases.map((file) => `${this.key}_${file}`);
  }

  /** Reads a package file. `key` is its path without ".bin". An unreadable file gives nothing. */
  static addPackage(key: string, bytes: Uint8Array | ArrayBuffer): UIPackage | null {
    let data: PackageData;
    try {
      data = JSON.parse(new TextDecoder().decode(bytes));
      if (!data.id || !Array.isArray(data.items)) return null;
    } catch {
      return null;
    }
    return UIPackage.getById(data.id) ?? UIPackage.add(key, data);
  }

  static add(key: string, data: PackageData): UIPackage {
    const made = new UIPackage(key, data);
    packages.push(made);
    for (const item of made.items) registerItem(item);
    return made;
  }

  static getByName(name: string): UIPackage | null {
    return packages.find((one) => one.name === name) ?? null;
  }

  static getById(id: string): UIPackage | null {
    return packages.find((one) => one.id === id) ?? null;
  }

  static getItemURL(packageName: string, itemName: string): string | null {
    return itemByURL(`ui://${packageName}/${itemName}`)?.url ?? null;
  }

  static createObject(packageName: string, component: string, userClass?: new () => GComponent): GObject | null {
    const item = itemByURL(`ui://${packageName}/${component}`);
    return item && buildItem(item, userClass);
  }

  static createFromURL(url: string): GObject | null {
    const item = itemByURL(url);
    return item && buildItem(item);
  }

  /** The class of every later instance of that component, inside others too; the last one named counts. */
  static setExtension(url: string, type: new () => GComponent): void {
    setExtension(url, type);
  }
}

/** What was made from it stays as it is. */
export function removePackage(name: string): void {
  const index = packages.findIndex((one) => one.name === name);
  if (index >= 0) for (const item of packages.splice(index, 1)[0].items) forgetItem(item);
}

setMaker((url) => UIPackage.createFromURL(url));
