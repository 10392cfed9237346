/** Drives one screen; found on the facade by its name. */
export class Mediator<View = any> {
  static readonly NAME: string = 'Mediator';

  mediatorName: string;
  viewComponent: View;

  constructor(name?: string | null, viewComponent?: View) {
    this.mediatorName = name ?? Mediator.NAME;
    this.viewComponent = viewComponent ?? (null as View);
  }

  getMediatorName(): string {
    return this.mediatorName;
  }

  getViewComponent(): View {
    return this.viewComponent;
  }

  setViewComponent(component: View): void {
    this.viewComponent = component;
  }

  onRegister(): void {}

  onRemove(): void {}
}
