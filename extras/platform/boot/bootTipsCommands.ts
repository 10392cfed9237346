import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';
import { GameBootTips } from '../../framework/services/gameBootTips';

/** From here on the start can tell the player how far it is. */
export class InitBootTipsCommand extends AppSimpleCommand {
  override execute(): void {
    GameBootTips.instance.init();
    this.success();
  }
}

export class ClearBootTipsCommand extends AppSimpleCommand {
  override execute(): void {
    GameBootTips.instance.clear();
    this.success();
  }
}
