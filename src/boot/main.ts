import { EntryLogin } from './entryLogin';

/** Takes over when the program has been loaded. */
export class Main {
  constructor() {
    console.log('初始化APP');
    new EntryLogin();
  }
}
