import type { mapContain } from '../../../../interface/guildmatch';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GComponent } from '../../../engine/toolkit/component';
import { UIPackage } from '../../../engine/toolkit/package';
import type { GuildMatchInfo } from '../../guild/league/leagueGuild';

/** Where the helpers stand beside the houses, by their rows. */
const PLACES: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  101: [
    [264, 617],
    [190, 1094],
    [491, 1360],
    [162, 1660],
    [515, 1960],
  ],
  102: [
    [448, 617],
    [314, 1094],
    [637, 1360],
    [257, 1660],
    [618, 1960],
  ],
};

/** The helpers whom the guilds have hired. They are there during the battle. */
export class MapHelpers {
  private readonly holders = new Map<string, GComponent>();
  private readonly players: BaseAnimation[] = [];

  constructor(
    screen: BaseRender,
    private readonly map: Bound<typeof mapContain>,
  ) {
    screen.onRelease(() => {
      for (const player of this.players) player.recover();
      for (const holder of this.holders.values()) holder.dispose();
    });
  }

  /** Takes the guilds in the order of their points. */
  draw(guilds: readonly GuildMatchInfo[]): void {
    const { isBattle } = Mgr.data.Guild.league;
    for (const [place, guild] of guilds.entries()) {
      for (const hireId of Mgr.cfg.getGuildMatchHireIndex()) {
        const key = `${place} ${hireId}`;
        const isThere = isBattle && guild.isHire(hireId);
        if (isThere && !this.holders.has(key)) this.holders.set(key, this.create(place, hireId));
        const holder = this.holders.get(key);
        if (holder) holder.visible = isThere;
      }
    }
  }

  private create(place: number, hireId: number): GComponent {
    const holder = UIPackage.createObject('common', 'aniShow') as GComponent;
    this.map.ani.addChild(holder).setXY(...(PLACES[hireId]?.[place] ?? [0, 0]));
    const row = Mgr.cfg.row('GuildCompetitionHire', hireId)!;
    const player = holder.addSprite(BaseAnimation.create('skel'));
    player.play(row.action, -1);
    player.load(row.Model, 'model');
    this.players.push(player);
    return holder;
  }
}
