import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';
import { CheckServerCmdPanel } from '../checkServerCmdPanel';

/** From here on Shift+C opens the console for raw messages. */
export class CheckServerCMDCommand extends AppSimpleCommand {
  override execute(): void {
    addEventListener('keydown', ({ shiftKey, code }) => {
      if (shiftKey && code === 'KeyC') CheckServerCmdPanel.open();
    });
    this.success();
  }
}
