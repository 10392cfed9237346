import type { dragonBoatView } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { loader } from '../../../engine/display/loader';
import type { Bound } from '../../../engine/toolkit/bound';
import { timeLeft } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';
import { dragonBoatPlan } from './plan';
import { moving } from './scenery';
import { ShopTab } from './shop';
import { SONG } from './song';

const [TASKS, SHOP, MUSIC, RANK, LOGIN] = [0, 1, 2, 3, 4];

/** The page of the festival: it leads to all the rest. */
export class DragonBoatMediator extends EventPage<Bound<typeof dragonBoatView>> {
  protected readonly functionId = dragonBoatPlan.functionId;
  override readonly ruleID = ModuleId.DragonBoatMapModule;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    moving(this, ui.aniShow, 'tx_event_003');
    textureMgr.addPanelBg(ui.bgLoader, 'bg_dbmain.png');
    textureMgr.addGLoader(ui.logoLoader, Paths.getWordImg('logo_db'));
    const open = (id: number) => () => Mgr.module.openModule(id);
    const openShop = () => Mgr.module.openModule(ModuleId.DragonBoatShopModule, [activityId, ShopTab.exchange]);
    const places = [
      [ui.btn_task, TASKS, Words.festivalTasks, open(ModuleId.DragonBoatTaskModule)],
      [ui.btn_shop, SHOP, Words.festivalShop, openShop],
      [ui.btn_music, MUSIC, Words.dragonBoatSong, open(ModuleId.DragonBoatMusicModule)],
      [ui.btn_rank, RANK, Words.rankingList, open(ModuleId.DragonBoatRankModule)],
      [ui.btn_login, LOGIN, Words.festivalSignIn, open(ModuleId.DragonBoatLoginModule)],
    ] as const;
    for (const [button, page, words, lead] of places) {
      button.show.selectedIndex = page;
      button.nameLab.text = clientText(words);
      this.addClickEvent(button, lead);
    }
    this.addClickEvent(ui.btn_map, () => Mgr.module.openModule(ModuleId.DragonBoatMapModule));
    this.showTime(ui.timeLab, timeLeft);
    controllers.events.getDBInfo(activityId);
    // The song is long: it comes before anybody asks for it.
    loader.load(Paths.getSoundPath(SONG, 'mp3'), 'sound', () => {});
  }
}
