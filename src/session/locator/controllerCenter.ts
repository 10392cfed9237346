import { ControllerMgr } from '../../ui/mvc/controllerMgr';
import type { GameController } from '../../ui/mvc/gameController';

type ControllerClass = new () => GameController;

/** The network controllers, in the order in which they are made. Each is put here before the session starts. */
const controllers: Record<string, ControllerClass | null> = {
  SceneController: null,
  MainController: null,
  CommonActivityController: null,
  GuildController: null,
  ActivityController: null,
};

export const ControllerCenter = {
  register(some: Readonly<Record<string, ControllerClass>>): void {
    Object.assign(controllers, some);
  },

  /** Makes all that have joined. */
  registerCore(): void {
    for (const [name, type] of Object.entries(controllers)) if (type) ControllerMgr.me.register(type, name);
  },
};
