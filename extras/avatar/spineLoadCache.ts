/*
 * Works out the three file paths of a skeleton from its type and name, and keeps them under the
 * two joined by "_". getDataByGroupName finds only what getData was asked for before.
 */
import { Paths } from '../../src/core/framework/assets/paths';
import { SingletonUtil } from '../../src/core/framework/pools/singleton';

/** The three files of a skeleton that comes with an atlas text. */
function filesOf(type: string, name: string) {
  // The order of the extensions has to match that of the names on the left.
  const [skelBinUrl, atlasDataUrl, texAtlasUrl] = ['skel', 'atlas', 'png'].map((ext) =>
    Paths.getSkelPath(type, name, ext),
  );
  const urls = [skelBinUrl, atlasDataUrl, texAtlasUrl];
  return { type, name, groupName: `${type}_${name}`, urls, skelBinUrl, atlasDataUrl, texAtlasUrl };
}
type SpineFiles = ReturnType<typeof filesOf>;

/** Where the files of such skeletons lie, worked out once. */
export class SpineLoadCache {
  static get me(): SpineLoadCache {
    return SingletonUtil.getSingleton(SpineLoadCache);
  }

  private readonly groups = new Map<string, SpineFiles>();

  getData(type: string, name: string): SpineFiles {
    // This key must equal the groupName that filesOf makes, or the lookup would miss each time:
    // "effect" and "fire" give "effect_fire" in both.
    const files = this.groups.get(this.getAniName(type, name)) ?? filesOf(type, name);
    this.groups.set(files.groupName, files);
    return files;
  }

  getDataByGroupName(groupName: string): SpineFiles | undefined {
    return this.groups.get(groupName);
  }

  getAniName(type: string, name: string): string {
    return `${type}_${name}`;
  }
}
