import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

/** The round is over, or won: a question about it makes no sense any more. */
export function dropQuestion(): void {
  for (const id of [ModuleId.AlertModule, ModuleId.CAlertModule]) if (Mgr.module.isOpen(id)) Mgr.module.closeModule(id);
}
