import { ModuleId } from './moduleId';
import { ModuleMgr } from './moduleMgr';

/** A question or a notice for the player. */
export interface AlertOptions {
  /** 1: a notice with one button; otherwise a question with two. */
  type?: number;
  content: string;
  okFunc?: Function;
  cancelFun?: Function;
  /** The owner of both functions, and their one argument. */
  callThis?: unknown;
  callParams?: unknown;
  sureText?: string;
  cancelText?: string;
  /** The confirm button starts a rewarded video. */
  isVideo?: boolean;
  /** Something stands still until it is answered, so it is asked without a line, too. */
  isAwaited?: boolean;
  /** Not shown. */
  title?: string;
}

export const CoreFunction = {
  /** Opens the confirm dialog. There are two, so that an answer can ask the next question at once. */
  alert(options: AlertOptions): void {
    const modules = ModuleMgr.me;
    const id = modules.isOpen(ModuleId.AlertModule) ? ModuleId.CAlertModule : ModuleId.AlertModule;
    if (options.isAwaited) modules.openLoginModule(id, options);
    else modules.openModule(id, options);
  },
};
