import { sampleRows } from '../../content/tables/all';
import type { Rows } from '../../content/tables/rows';
import { areas } from '../../server/game/areas/all';
import { GameServer } from '../../server/game/gameServer';
import { seededRandom } from '../../server/random';
import { inScenario } from '../../server/scenario';
import { MemoryStore } from '../../server/store/store';
import { gameTables } from '../../tools/gameData';

const STEP = 1000;

/** The game as it runs for everybody, on a clock that flies. Nobody else plays. */
export class SimulatedGame {
  server: GameServer;
  private readonly store = new MemoryStore();
  private readonly random;

  constructor(
    public now: number,
    private readonly rows: Rows = {},
    seed = 1,
  ) {
    this.random = seededRandom(seed);
    this.server = this.start();
  }

  /** Events have their dates from the start of the server, so it starts again now and then. */
  restart(): void {
    this.server = this.start();
  }

  pass(ms: number): void {
    for (const end = this.now + ms; this.now < end; ) {
      this.now = Math.min(this.now + STEP, end);
      this.server.tick();
    }
  }

  private start(): GameServer {
    return new GameServer({
      tables: inScenario(gameTables([...sampleRows, this.rows]), '', this.now),
      areas,
      store: this.store,
      clock: () => this.now,
      random: this.random,
    });
  }
}
