import { type BaseState, StateState } from '../../src/core/ui/mvc/baseState';
import { StateMachine } from '../../src/core/ui/mvc/stateMachine';
import { NotifyMgr } from './notifyMgr';

export const STATE_COMPLETE = 'state_complete';

/** A state machine that tells of every completed state, after the next step has begun. */
export class TellingStateMachine extends StateMachine {
  override recycle(state: BaseState): void {
    super.recycle(state);
    if (state.state === StateState.complete) NotifyMgr.sendNotification(STATE_COMPLETE, state.stateType);
  }
}
