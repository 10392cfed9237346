import { expect, it, vi } from 'vitest';
import { townspeople } from '../../../content/tables/people';
import { FixedItemId } from '../../../src/core/config/ids';
import { canReap } from '../../../src/game/farm/rules';
import { TestGame } from '../../../test/bareClient';
import { Accounts } from '../../login/accounts';
import { MemoryStore } from '../../store/store';
import { areas } from '../areas/all';
import { plots } from '../areas/farm/plots';
import { ordersToday } from '../areas/orders/orders';
import { keepRecord } from '../areas/social/records';
import type { Player } from '../player';
import type { WorldOptions } from '../world';
import { withTown } from './town';

const TICK = 250;
const HOUR = 3_600_000;

const start = (options: Partial<WorldOptions> = {}) => new TestGame({}, { areas: withTown(areas), ...options });
const run = (game: TestGame, ms: number) => {
  for (let time = 0; time < ms; time += TICK) game.pass(TICK);
};
const gardens = ({ server }: TestGame) => townspeople.map(({ id }) => server.player(id)!);
const savedOf = (game: TestGame) => gardens(game).map(({ saved }) => saved);

it('has people of every kind, whose ids no newcomer gets', () => {
  const { server } = start();
  const habits = areas.flatMap((area) => area.habits ?? []).map(({ name }) => name);
  for (const { name, head, likes } of townspeople) {
    expect([name, habits.includes(likes), !!server.tables.row('Head', head)]).toEqual([name, true, true]);
  }
  const awake = (hour: number) =>
    townspeople.filter(({ day: [from, to] }) => (hour - from + 24) % 24 < (to - from + 24) % 24);
  for (let hour = 0; hour < 24; hour++) expect(awake(hour).length, `at ${hour}`).toBeGreaterThan(0);
  expect(new Accounts().open('newcomer', 0).userId).toBeGreaterThan(Math.max(...townspeople.map(({ id }) => id)));
});

it('sleeps while nobody is there, and has lived on when a player comes back', () => {
  const game = start();
  const client = game.play(1001);
  client.ask('C_GILDING_HELP_OPEN');
  run(game, HOUR / 6);
  game.server.leave(client.connection);
  const evening = game.now;
  const before = savedOf(game);
  for (let hour = 0; hour < 20; hour++) game.pass(HOUR);
  expect(savedOf(game)).toEqual(before);

  const back = game.play(1001);
  // Nobody waits for all of them.
  run(game, HOUR / 60);
  const isNightly = (time: number) => evening < time && time < game.now - HOUR;
  const busy = gardens(game).filter((person) =>
    Object.values(plots(person).byId).some(({ harvestTime }) => isNightly(harvestTime)),
  );
  expect(busy).toHaveLength(townspeople.length);
  expect(busy.every((person) => Object.values(plots(person).byId).some((plot) => canReap(plot, game.now)))).toBe(true);
  expect(back.ask('C_GILDING_HELP_INFO').userList).toHaveLength(5);
  expect(game.logged).toEqual([]);
});

it('goes on after a restart of the server where it was', () => {
  const store = new MemoryStore();
  const game = start({ store });
  game.play(1001);
  run(game, HOUR / 6);
  const before = savedOf(game);
  const again = start({ store, clock: () => game.now });
  again.play(1001);
  expect(savedOf(again)).toEqual(before);
});

it('does no more at a time for many players than for one', () => {
  const most = [1, 60].map((players) => {
    const game = start();
    for (let i = 0; i < players; i++) game.play(1001 + i);
    const live = vi.spyOn(game.server, 'live');
    let most = 0;
    for (let time = 0; time < HOUR / 20; time += TICK) {
      live.mockClear();
      game.pass(TICK);
      most = Math.max(most, live.mock.calls.length);
    }
    return most;
  });
  expect(most[1]).toBeLessThanOrEqual(most[0] + 1);
});

it('brings no old day back by what it makes up for', () => {
  const game = start();
  const rose = game.play(1001);
  rose.change((player) => void (ordersToday(player).count = 3));
  const sell = (player: Player) => {
    player.bag.add(FixedItemId.Gold, 10);
    keepRecord(player, 'TRADE_ITEM', player, {});
  };
  rose.change(sell);
  game.server.live(1001, game.now - 24 * HOUR, (player) => {
    ordersToday(player);
    sell(player);
  });
  expect(ordersToday(rose.player).count).toBe(3);
  expect(rose.ask('C_RECORD').list.map(({ gold }) => gold)).toEqual([20]);
  const { messageList } = rose.ask('C_SOCIAL_MESSAGE', { type: 'TRADE_ITEM' });
  expect(messageList.map(({ time }) => game.now - time)).toEqual([0, 24 * HOUR]);
});
