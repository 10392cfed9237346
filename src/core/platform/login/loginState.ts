import { BaseState } from '../../ui/mvc/baseState';
import type { App } from './app';

/** One step of the login. */
export abstract class LoginState extends BaseState {
  constructor(
    owner: BaseState['owner'],
    protected readonly app: App,
  ) {
    super(owner);
  }
}
