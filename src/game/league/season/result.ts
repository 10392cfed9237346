import type { guildMatchResultItem, guildMatchResultView } from '../../../../interface/guildmatch';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLabelCenter } from '../../../widgets/render/fit';
import { goToLeague } from '../../guild/home/leagueRoad';
import { hasBegun } from './nextBattle';

const ENTRIES = [
  { sign: 'guild_match_reward', words: Words.leagueChest, id: ModuleId.GuildMatchBoxModule },
  { sign: 'guild_match_result', words: Words.leagueHistory, id: ModuleId.GuildMatchHistoryModule },
];
type Entry = (typeof ENTRIES)[number];
/** Without the time of the next battle, the server is asked so often (ms). */
const PAUSE = 10_000;

/** Where a guild waits for the next battle. */
export class GuildMatchResultMediator extends BaseRender<Bound<typeof guildMatchResultView>> {
  override ruleID = ModuleId.GuildMatchModule;
  /** The next battle, if it is known; the server is asked when it has begun. */
  private next = 0;
  private asked = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const { info, league } = Mgr.data.Guild;
    ui.desLab.visible = info.rank === 0;
    renderLabelCenter(ui.desLab, ui);
    this.list(ui.list, this.drawEntry, (_cell, { id }: Entry) => Mgr.module.openModule(id)).render(
      ENTRIES,
      true,
      false,
    );
    this.next = league.MatchNextStartTime > serverTime() ? league.MatchNextStartTime : 0;
    this.asked = serverTime();
    this.every(1000, this.showTime);
    this.showTime();
  }

  private drawEntry(cell: Bound<typeof guildMatchResultItem>, { sign, words }: Entry): void {
    this.textureMgr.addGLoader(cell.iconLoader, Paths.getWordImg(sign));
    cell.nameLab.text = clientText(words);
  }

  private showTime(): void {
    const now = serverTime();
    const { ui, next } = this;
    ui.timeLab.text = next
      ? clientText(Words.nextLeagueIn, TimeUtil.secondsToWordHMS(Math.max(0, next - now) / 1000))
      : clientText(Words.waitForNextLeague);
    if (next ? !hasBegun(next) : now < this.asked + PAUSE) return;
    // The guild's home opens what belongs to the new phase.
    Mgr.module.closeModule(this.moduleId);
    goToLeague();
  }
}
