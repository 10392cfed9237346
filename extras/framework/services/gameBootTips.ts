import { stage } from '../../../src/engine/display/stage';
import { TextField } from '../../../src/engine/display/text';

/** One line in the middle of the stage that tells how far the start has come. */
export class GameBootTips {
  static readonly instance = new GameBootTips();
  private line: TextField | null = null;

  init(): void {
    if (this.line) return;
    this.line = new TextField().size(400, 30);
    Object.assign(this.line, { align: 'center', fontSize: 24, color: '#ffffff' });
    stage.on('resize', this.place, this);
    this.place();
  }

  logTips(text: string): void {
    if (!this.line) return;
    this.line.text = text;
    stage.addChild(this.line);
  }

  clear(): void {
    stage.off('resize', this.place, this);
    this.line?.destroy();
    this.line = null;
  }

  private place(): void {
    this.line?.pos((stage.width - this.line.width) / 2, (stage.height - this.line.height) / 2);
  }
}
