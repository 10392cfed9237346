import { timers } from '../../../engine/display/timers';
import { LogUtil } from '../../framework/log/logUtil';
import { StateStep } from '../../ui/mvc/baseState';
import { LoginState } from './loginState';

const LAST_LOOK = 100;

/** Hands over to the game. */
export class GameInitState extends LoginState {
  override get stateType(): string {
    return 'game_init';
  }

  override get priority(): number {
    return StateStep.LV_4;
  }

  override start(): boolean {
    super.start();
    LogUtil.me.log('【state】初始化模块任务执行完成', this);
    this.app.setLoadingProgress(90, 100);
    this.onComplete();
    // What has been asked for goes out first.
    timers.next(this.ready, this);
    return true;
  }

  private ready(): void {
    this.app.gameEntry?.setup();
    timers.once(LAST_LOOK, () => this.app.removeLoading());
  }
}
