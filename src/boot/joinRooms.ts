import { joinArranging } from '../arranging/joinArranging';
import { arrangingScreens } from '../arranging/screens';
import { joinBook } from '../book/joinBook';
import { bookScreens } from '../book/screens';
import { joinBreeding } from '../breeding/joinBreeding';
import { breedingScreens } from '../breeding/screens';
import { joinDecoration } from '../decoration/joinDecoration';
import { decorationScreens } from '../decoration/screens';
import { joinFarm } from '../farm/joinFarm';
import { farmScreens } from '../farm/screens';
import { hudServices, hudStarts } from '../hud/hudServices';
import { mainScreen } from '../hud/main/mainScreen';
import { hudScreens } from '../hud/screens';
import { joinMagic } from '../magic/joinMagic';
import { magicScreens } from '../magic/screens';
import { joinOrders } from '../orders/joinOrders';
import { orderScreens } from '../orders/screens';
import { App } from '../platform/login/app';
import { busyFlags } from '../platform/login/services';
import { joinPlayer } from '../player/joinPlayer';
import { playerScreens } from '../player/screens';
import { settingScreens } from '../player/settings/screens';
import { joinProgression, progressionServices } from '../progression/progressionServices';
import { progressionScreens } from '../progression/screens';
import { actorServices, joinScene } from '../scene/joinScene';
import { createScene, sceneServices } from '../scene/sceneServices';
import { MainController } from '../session/controller/mainController';
import { ControllerCenter } from '../session/locator/controllerCenter';
import { Mgr } from '../session/locator/mgr';
import { sessionServices } from '../session/locator/sessionServices';
import { Busy } from '../session/requests/busy';
import { EntryAfterLogin, sessionStarts } from '../session/start/entryAfterLogin';
import { ModuleMgr } from '../ui/screen/moduleMgr';

/** Tells each room of what the others bring. The only place that knows them all. */
export function joinRooms(): void {
  App.me.gameEntry = new EntryAfterLogin();
  EntryAfterLogin.createScene = createScene;
  busyFlags.clearAll = Busy.clearAll;
  Mgr.register({ ...sessionServices, ...hudServices, ...progressionServices, ...sceneServices, ...actorServices });
  ControllerCenter.register({ MainController });
  ModuleMgr.me.register([
    mainScreen,
    ...hudScreens,
    ...progressionScreens,
    ...farmScreens,
    ...breedingScreens,
    ...decorationScreens,
    ...orderScreens,
    ...arrangingScreens,
    ...magicScreens,
    ...bookScreens,
    ...playerScreens,
    ...settingScreens,
  ]);
  sessionStarts.splice(0, sessionStarts.length, ...hudStarts);
  joinProgression();
  joinScene();
  joinFarm();
  joinBreeding();
  joinDecoration();
  joinArranging();
  joinOrders();
  joinMagic();
  joinPlayer();
  joinBook();
}
