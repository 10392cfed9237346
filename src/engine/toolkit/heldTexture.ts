import { type PictureFile, pictureSource, type Texture } from '../display/texture';

/**
 * Holds one counted picture file for a display object while that is on the stage. Nothing on the stage without its
 * file, nothing off the stage with one.
 */
export class HeldTexture {
  private url = '';
  private onStage = false;
  private file: PictureFile | null = null;
  /** Goes up with every change: a file that arrives for an older version isn't taken. */
  private version = 0;

  constructor(private readonly show: (texture: Texture | null) => void) {}

  /** Another file, or none. */
  ask(url: string): void {
    this.url = url;
    this.release();
    if (this.onStage) this.take();
  }

  join(): void {
    this.onStage = true;
    this.release();
    this.take();
  }

  leave(): void {
    this.onStage = false;
    this.release();
  }

  private take(): void {
    if (!this.url) return;
    const cached = pictureSource().get(this.url);
    if (cached) {
      this.accept(cached);
      return;
    }
    const asked = this.version;
    const isWanted = () => asked === this.version;
    const done = (file: PictureFile | null) => (isWanted() ? this.accept(file) : file?.dispose());
    pictureSource().load(this.url, done, isWanted);
  }

  private accept(file: PictureFile | null): void {
    this.file = file;
    if (file) this.show(file.texture);
  }

  private release(): void {
    this.version++;
    const { file } = this;
    if (!file) return;
    this.file = null;
    this.show(null);
    file.dispose();
  }
}
