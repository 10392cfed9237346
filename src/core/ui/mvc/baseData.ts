import { Edispatch } from '../notify/edispatch';
import type { Sent } from '../notify/notices';

/** Base of the data hubs: they hold the client's models, tell the screens of changes, and are found by name. */
export class BaseData {
  static readonly NAME: string = 'BaseData';

  readonly proxyName: string;

  constructor(name?: string | null) {
    this.proxyName = name ?? BaseData.NAME;
  }

  getProxyName(): string {
    return this.proxyName;
  }

  onRegister(): void {}

  onRemove(): void {}

  dispatch<Name extends string>(name: Name, ...data: Sent<Name>): void {
    Edispatch.me.dispatch(name, ...data);
  }
}
