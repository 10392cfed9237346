import { Loggers } from '../../../src/core/framework/log/loggers';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';

/** One file of a resource description. */
export interface ResInfo {
  name: string;
  /** Path below "resource/". */
  url: string;
  /** The pictures of a sprite sheet, joined by ",". */
  subkeys?: string;
}

export interface ImageSource {
  imageUrl: string;
  /** The picture on a sprite sheet; none when the file is the picture. */
  subKey: string | null;
}

export interface SkinNode {
  gId: string | number;
  children?: SkinNode[];
  [property: string]: any;
}

export interface SkinDescription {
  skin: string;
  children?: SkinNode[];
  /** All nodes of the tree by their ids. */
  gId2ChildNode?: Record<string, SkinNode>;
  [property: string]: any;
}

/** Knows pictures by short names, and the skins that screens are described with. */
export class EngineUIResHelper {
  static get instance(): EngineUIResHelper {
    return SingletonUtil.getSingleton(EngineUIResHelper);
  }

  private readonly resources = new Map<string, ResInfo>();
  private readonly skins = new Map<string, SkinDescription>();

  /** Takes the files of a resource description. */
  parseResourceInfo(description: { resources: ResInfo[] }): void {
    for (const info of description.resources) this.resources.set(info.name, info);
  }

  /** "icons.star" is the picture star of the sheet that is known as icons; what has a "/" is a path. */
  parseImageSourceInfo(source: string): ImageSource | null {
    if (source.includes('/')) return { imageUrl: source, subKey: null };
    const [name, ...keys] = source.split('.');
    const info = this.resources.get(name);
    if (info) return { imageUrl: `resource/${info.url}`, subKey: keys.join('.') || null };
    Loggers.error(`can't find image info!${source}`);
    return null;
  }

  getResInfo(name: string): ResInfo | undefined {
    return this.resources.get(name);
  }

  regEuiSkin(description: SkinDescription): void {
    const nodes: Record<string, SkinNode> = {};
    const enter = (node: SkinNode) => {
      nodes[node.gId] = node;
      node.children?.forEach(enter);
    };
    description.children?.forEach(enter);
    description.gId2ChildNode = nodes;
    this.skins.set(description.skin, description);
  }

  getEuiSkinCfg(name: string): SkinDescription | undefined {
    return this.skins.get(name);
  }
}
