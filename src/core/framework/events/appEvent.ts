/** What a listener of a dispatcher receives. */
export class AppEvent {
  /** The dispatcher that fired the event. */
  target: unknown = null;
  /** The dispatcher whose listeners are running. */
  currentTarget: unknown = null;

  constructor(
    public type: string,
    public data: any = null,
  ) {}
}
