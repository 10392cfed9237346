import { EntryLogin } from './entryLogin';

/** Takes over when the program has been loaded. */
export class Main {
  readonly started: Promise<void>;

  constructor() {
    console.log('初始化APP');
    this.started = new EntryLogin().started;
  }
}
