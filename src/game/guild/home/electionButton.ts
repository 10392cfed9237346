import type { guildElectionBtn } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { LocalStorageName } from '../../../core/session/settings/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { ElectionMode } from '../growth/election';

const { GUILD_ELECTION } = LocalStorageName;
const Page = { seen: 0, new: 1 };

/** Leads to the election of another leader, while there is one or could be. */
export class ElectionButton {
  constructor(
    private readonly screen: BaseRender,
    private readonly ui: Bound<typeof guildElectionBtn>,
  ) {
    this.hide();
    screen.addClickEvent(ui.btn, () => this.tap());
  }

  hide(): void {
    stopCountDown(this.screen, this.ui.timeLab);
    this.ui.visible = false;
  }

  show(): void {
    const { canElection, electionTime } = Mgr.data.Guild.election;
    this.hide();
    this.ui.timeLab.text = '';
    if (!canElection && electionTime === 0) {
      Mgr.local.setKey(GUILD_ELECTION, '0');
      return;
    }
    this.ui.visible = true;
    this.ui.show.selectedIndex = Mgr.local.getKey(GUILD_ELECTION) ? Page.seen : Page.new;
    this.ui.timeBg.visible = electionTime !== 0;
    if (electionTime !== 0) countDown(this.screen, this.ui.timeLab, electionTime, undefined, () => this.over());
  }

  private over(): void {
    const { election } = Mgr.data.Guild;
    election.canElection = false;
    election.electionTime = 0;
    this.show();
  }

  private tap(): void {
    Mgr.local.setKey(GUILD_ELECTION, '1');
    this.ui.show.selectedIndex = Page.seen;
    const open = (why: number) => Mgr.module.openModule(ModuleId.GuildElectionModule, why);
    if (Mgr.data.Guild.election.electionTime !== 0) open(ElectionMode.look);
    else
      CoreFunction.alert({
        type: 0,
        title: '',
        content: clientText(Words.askStartElection),
        okFunc: () => open(ElectionMode.stand),
      });
  }
}
