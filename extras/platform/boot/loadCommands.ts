import { loadFile } from '../../../src/core/framework/assets/loadFile';
import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';
import { ProtoCfgParser } from '../../net/protoCfgParser';
import { BootTaskUtils } from './bootTaskUtils';

/** Lets the next commands begin while it loads. */
abstract class LoadCommand extends AppSimpleCommand {
  private isLoaded = false;

  override execute(): void {
    this.load().then(
      () => {
        this.isLoaded = true;
      },
      (error) => this.fail(error.message),
    );
    this.success();
  }

  override hasSuccess(): boolean {
    return this.isLoaded;
  }

  protected abstract load(): Promise<void>;
}

/** Registers the UI packages that come in one file. */
export class LoadFguiPkgCommand extends LoadCommand {
  override getName(): string {
    return 'loadUICfg';
  }

  protected load(): Promise<void> {
    return BootTaskUtils.loadFGuiPkg('resource/fguipkg.bin');
  }
}

/** Reads how the messages are described. */
export class LoadProtoCfgCommand extends LoadCommand {
  protected getProtoCfgPath(): string {
    return 'res/proto.json';
  }

  protected async load(): Promise<void> {
    ProtoCfgParser.instance.buildFromString(await loadFile(this.getProtoCfgPath(), 'text'));
  }
}
