import { loadSkeleton } from '../../src/core/avatar/skeletonStore';
import type { FastSpineSkeletonRenderer } from '../skeletal/fastSpineSkeletonRenderer';
import { SkeletonHelper } from './skeletonHelper';

/** Where the page of pictures of a skeleton lies: beside it, under its name, a prefix before it. */
export function pageBeside(path: string, prefix = ''): string {
  const name = path.lastIndexOf('/') + 1;
  const end = path.lastIndexOf('.');
  return `${path.slice(0, name)}${prefix}${path.slice(name, end > name ? end : undefined)}.png`;
}

/** Skeletons that come as one file with one page of pictures. */
export class SkBoneHelper extends SkeletonHelper {
  isSkLoaded(url: string): boolean {
    return this.isHeld(url);
  }

  loadSk(url: string, callback: () => void, owner?: unknown, prefix?: string): void {
    this.hold(
      url,
      (done) => loadSkeleton({ skeleton: url, page: pageBeside(url, prefix) }, done),
      () => callback.call(owner),
    );
  }

  buildSkeleton(url: string, action: string, skin = ''): FastSpineSkeletonRenderer | null {
    return this.build(url, action, skin);
  }
}
