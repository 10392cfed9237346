import { MapUnit } from '../../../core/config/mapIds';
import type { S_VISIT_INIT } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { Ripening } from '../../farm/plots/ripening';
import { closePopup } from '../../scene/input/mapPopups';

/** The tile in the middle of the view when a garden is entered. */
const ENTRANCE = [80, 90] as const;

const home = () => Mgr.data.Main.Home;

function takeRecords({ stealCount, flowerStarList, profileInfoList, plantList, flowerbedList }: S_VISIT_INIT): void {
  const { User, Scene, Main } = Mgr.data;
  home().stealCount = stealCount;
  Main.Vase.parseStarInfo(flowerStarList);
  User.setProfilePb(profileInfoList, !home().isHome);
  Scene.setPB(plantList);
  Scene.setWearPB(User.dresses);
  Scene.setTabelPB(flowerbedList);
}

/** Some of those who live in the own garden stay there. */
function showResidents(): void {
  const { isHome, visitFriend } = home();
  const view = Mgr.sceneView;
  const magicHouse = view.getNpc(MapUnit.MagicHouse);
  if (isHome) Mgr.actor.showNpc();
  else Mgr.actor.hideNpc();
  view.sceneRabbit.setVisible(isHome);
  view.popups.rabbitTip.setVisible(isHome);
  if (!isHome) magicHouse?.hideIcons?.();
  for (const npc of view.npcs.getValues()) npc.setAtHome(isHome);
  if (visitFriend?.canHelp) magicHouse?.showFriendIcon?.();
  else magicHouse?.hideFriendIcon();
}

function tellScreens(): void {
  const names = home().isHome ? [MainCmd.UPDATE_HOME, MainCmd.UPDATE_USER_INFO] : [MainCmd.UPDATE_VISIT];
  for (const name of names) Edispatch.me.dispatch(name);
}

function drawGarden(): void {
  const view = Mgr.sceneView;
  view.updateTechFarms();
  view.updateFarms();
  view.updateDresses();
  view.updateTabels();
  view.updateBuildingLock();
  Mgr.scene.setMapPosition(...ENTRANCE);
  Ripening.me.checkGrowing();
}

/** Another garden comes onto the map: a friend's, or the own one again. */
export function enterGarden(garden: S_VISIT_INIT): void {
  while (closePopup());
  home().enter(garden.friendId);
  takeRecords(garden);
  tellScreens();
  showResidents();
  drawGarden();
}
