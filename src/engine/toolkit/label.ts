import { GComponent } from './component';

export interface LabelFace {
  /** Text of the child "title". */
  title: string;
}

/** A component with a title and an icon. */
export class GLabel extends GComponent implements LabelFace {
  get title(): string {
    return this.text;
  }
  set title(value: string) {
    this.text = value;
  }
}
