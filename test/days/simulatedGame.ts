import { sampleRows } from '../../content/tables/all';
import type { Rows } from '../../content/tables/rows';
import { areas } from '../../server/game/areas/all';
import { GameServer } from '../../server/game/gameServer';
import { inScenario } from '../../server/scenario';
import { gameTables } from '../../tools/gameData';
import { seededRandom } from '../random';

const STEP = 1000;

/** The game as it runs for everybody, on a clock that flies. Nobody else plays. */
export class SimulatedGame {
  readonly server: GameServer;

  constructor(
    public now: number,
    rows: Rows = {},
  ) {
    this.server = new GameServer({
      tables: inScenario(gameTables([...sampleRows, rows]), '', now),
      areas,
      clock: () => this.now,
      random: seededRandom(1),
    });
  }

  pass(ms: number): void {
    for (const end = this.now + ms; this.now < end; ) {
      this.now = Math.min(this.now + STEP, end);
      this.server.tick();
    }
  }
}
