import { InputField } from '../display/inputField';
import { Touch } from '../display/touch';
import type { InputChild } from './packageData';
import type { PackageInfo } from './packageItem';
import { GTextField } from './textField';

/** A text that the player types. */
export class GTextInput extends GTextField {
  declare readonly displayObject: InputField;

  constructor() {
    super(new InputField());
    this._autoSize = 'none';
  }

  override setup(data: InputChild, owner: PackageInfo): void {
    const field = this.displayObject;
    if (data.prompt) field.prompt = data.prompt;
    if (data.promptColor) field.promptColor = data.promptColor;
    if (data.maxLength) field.maxChars = data.maxLength;
    if (data.restrict) field.restrict = data.restrict;
    field.password = data.password ?? false;
    field.multiline = data.singleLine === false;
    super.setup({ ...data, autoSize: 'none' }, owner);
  }

  override get text(): string {
    return this.displayObject.text;
  }
  override set text(value: string | number | null | undefined) {
    this.displayObject.text = String(value ?? '');
  }

  get prompt(): string {
    return this.displayObject.prompt;
  }
  set prompt(value: string) {
    this.displayObject.prompt = value;
  }

  get maxLength(): number {
    return this.displayObject.maxChars;
  }
  set maxLength(value: number) {
    this.displayObject.maxChars = value;
  }

  get restrict(): string {
    return this.displayObject.restrict;
  }
  set restrict(value: string) {
    this.displayObject.restrict = value;
  }

  get editable(): boolean {
    return this.displayObject.editable;
  }
  set editable(value: boolean) {
    this.displayObject.editable = value;
  }

  /** A tap gives the field the focus, whoever clears the listeners. */
  override offAll(name?: string, owner?: unknown): void {
    super.offAll(name, owner);
    this.displayObject.on(Touch.CLICK, this.displayObject.focus, this.displayObject);
  }

  focus(): void {
    this.displayObject.focus();
  }

  /** Each time the player changes the text. */
  onInput(fn: Function, owner?: unknown): void {
    this.on('input', fn, owner);
  }

  /** When the player has finished. */
  onSubmit(fn: Function, owner?: unknown): void {
    this.on('enter', fn, owner);
  }

  /** The field itself knows how it shows what is typed. */
  protected override render(): void {}
}
