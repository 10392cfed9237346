import { Sprite } from '../../../src/engine/display/sprite';

const byName = ([a]: [string, Sprite], [b]: [string, Sprite]) => a.localeCompare(b);

/** Shows one of several nodes at a time, as if they were the frames of a clip. */
export class EuiUIMovieClip {
  private constructor(private frames: Sprite[]) {}

  /** Takes the children whose names begin with the prefix. */
  static buildFromDisplayObject(container: Sprite, prefix: string): EuiUIMovieClip {
    return EuiUIMovieClip.build(
      container.children.map((child) => [child.name, child]),
      prefix,
    );
  }

  /** Takes the object's members whose names begin with the prefix. */
  static buildFromController(controller: object, prefix: string): EuiUIMovieClip {
    const nodes = Object.entries(controller).filter(([, member]) => member instanceof Sprite);
    return EuiUIMovieClip.build(nodes, prefix);
  }

  private static build(nodes: [string, Sprite][], prefix: string): EuiUIMovieClip {
    const frames = nodes.filter(([name]) => name.startsWith(prefix)).sort(byName);
    return new EuiUIMovieClip(frames.map(([, node]) => node));
  }

  /** The first is 0. */
  gotoAndStop(index: number): void {
    for (const [i, frame] of this.frames.entries()) frame.visible = i === index;
  }

  dispose(): void {
    this.frames = [];
  }
}
