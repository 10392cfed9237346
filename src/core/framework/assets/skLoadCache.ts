import { SingletonUtil } from '../pools/singleton';
import { Paths } from './paths';

/** The files of one skeleton. */
export interface SkeletonFiles {
  type: string;
  name: string;
  /** Key of the animation that is built from the files. */
  groupName: string;
  urls: [skeleton: string, atlas: string];
  skeJsonUrl: string;
  texAtlasUrl: string;
}

/** Where the files of each skeleton lie, worked out once. */
export class SkLoadCache {
  static get me(): SkLoadCache {
    return SingletonUtil.getSingleton(SkLoadCache);
  }

  private readonly groups = new Map<string, SkeletonFiles>();

  getData(type: string, name: string): SkeletonFiles {
    const groupName = this.getAniName(type, name);
    let files = this.groups.get(groupName);
    if (!files) {
      const skeJsonUrl = Paths.getSKPath(type, name, 'sk');
      const texAtlasUrl = Paths.getSKPath(type, name, 'png');
      files = { type, name, groupName, urls: [skeJsonUrl, texAtlasUrl], skeJsonUrl, texAtlasUrl };
      this.groups.set(groupName, files);
    }
    return files;
  }

  getDataByGroupName(groupName: string): SkeletonFiles | undefined {
    return this.groups.get(groupName);
  }

  getAniName(type: string, name: string): string {
    return `${type}_${name}`;
  }
}
