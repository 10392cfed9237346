import { ClipPicture } from './clipPicture';
import type { ClipChild } from './packageData';
import type { PackageInfo } from './packageItem';
import { GPicture } from './picture';

/** Pictures from a package that follow one another. */
export class GMovieClip extends GPicture {
  declare readonly displayObject: ClipPicture;

  constructor() {
    super(new ClipPicture());
  }

  override setup(data: ClipChild, owner: PackageInfo): void {
    super.setup(data, owner);
    if (data.frame) this.frame = data.frame;
    if (data.playing === false) this.playing = false;
  }

  get playing(): boolean {
    return this.displayObject.playing;
  }
  set playing(value: boolean) {
    this.displayObject.playing = value;
  }

  get frame(): number {
    return this.displayObject.frame;
  }
  set frame(value: number) {
    this.displayObject.frame = value;
  }
}
