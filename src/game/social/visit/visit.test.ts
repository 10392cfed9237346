import { expect, it } from 'vitest';
import { plant, plots, theftsToday, water } from '../../../../server/game/areas/farm/plots';
import { BareClient, type TestGame } from '../../../../test/bareClient';
import { Gardener } from '../../../../test/gardener';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const SNOW = 40011001;
const FRIEND = 5001;

const { play, view, open, tap, player, count, told, breakLine, loseAnswer } = inGarden({ level: 8 });
const me = new Gardener(play);
const home = () => Mgr.data.Main.Home;

/** Somebody else with a garden in bloom, at another device. */
function neighbour(): BareClient {
  const friend = new BareClient({ server: play.game } as TestGame, FRIEND);
  friend.ask('C_GAME_INFO');
  friend.change((owner) => {
    owner.bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', 8)!.exp);
    const free = Object.entries(plots(owner).byId).flatMap(([id, { itemId }]) => (itemId ? [] : Number(id)));
    plant(owner, SNOW, free);
    water(owner, free);
  });
  return friend;
}

const garden = () => Mgr.data.Scene.farms.map(({ itemId, locked }) => [itemId, locked]);
const ripe = () => Mgr.sceneView.farmArray.filter((plot) => plot.canSteal);
const pick = () => me.pick(ripe()[0].farmId);

it('two players become friends, and one picks flowers in the garden of the other', async () => {
  const own = garden();
  const friend = neighbour();
  friend.ask('C_FRIEND_APPLY', { friendIds: [player().id] });
  await play.pass(1500);
  expect(view(ModuleId.MainModule).buttom.btn_friend.redPoint.visible).toBe(true);

  const screen = await open(ModuleId.FriendModule);
  await tap(screen.tab3);
  await tap(screen.firendList.getChildAt(0).a_rightBtn);
  expect([screen.redPoint3.visible, screen.nofriendBox.visible]).toEqual([false, true]);
  await tap(screen.tab1);
  await tap(screen.firendList.getChildAt(0).f_joinBtn, 3000);
  expect([home().isHome, home().visitFriend?.id, view(ModuleId.MainModule).status.selectedIndex]).toEqual([
    false,
    FRIEND,
    1,
  ]);

  const crops = ripe();
  const { itemId } = crops[0].getData()!;
  await pick();
  expect([count(itemId), ripe().length, home().leftStealCount]).toEqual([1, crops.length - 1, 19]);
  // Each crop may be tried once.
  await me.tapPlot(crops[0].farmId);
  expect([count(itemId), told]).toEqual([1, []]);
  const { messageList, userList } = friend.ask('C_SOCIAL_MESSAGE', { type: 'STEAL' });
  expect(messageList).toMatchObject([{ uid: player().id, costItems: JSON.stringify({ [itemId]: 1 }) }]);
  expect(userList).toMatchObject([{ userId: player().id, level: 8 }]);

  await tap(view(ModuleId.MainModule).friendHome.bottom.btn_home, 3000);
  expect([home().isHome, home().visitFriend, garden()]).toEqual([true, null, own]);
  // The friends are at hand for the next visit.
  expect(view(ModuleId.FriendModule)).toBeTruthy();
});

it('goes on where it was when an answer is lost on the way', async () => {
  const visit = async () => {
    const screen = await open(ModuleId.FriendModule);
    await tap(screen.firendList.getChildAt(0).f_joinBtn, 3000);
  };
  await loseAnswer('C_VISIT_INIT', visit);
  expect([home().isHome, home().visitFriend?.id]).toEqual([false, FRIEND]);

  const { itemId } = ripe()[0].getData()!;
  const flowers = count(itemId) + 1;
  await loseAnswer('C_PLANT_STEAL_V2', pick);
  expect([player().bag.count(itemId), count(itemId), theftsToday(player()).count]).toEqual([flowers, flowers, 2]);

  const { bottom, top } = view(ModuleId.MainModule).friendHome;
  const left = home().leftStealCount;
  // The next day he may pick as many again, also in the same garden.
  await play.midnight();
  expect([left, home().leftStealCount, top.txt_count.text]).toEqual([18, 20, '20/20']);
  // Until the garden that he has asked for comes, the one on the screen takes no taps.
  const last = ripe()[0].farmId;
  play.lag = 2000;
  play.tap(bottom.btn_home);
  await play.pass(500);
  await me.pick(last);
  await play.pass(2000);
  expect([home().isHome, home().leftStealCount]).toEqual([true, 20]);
  play.lag = 0;
  const { firendList } = await open(ModuleId.FriendModule);
  play.lag = 2000;
  play.tap(firendList.getChildAt(0).f_joinBtn);
  await play.pass(500);
  await me.tapPlot(1);
  expect([Mgr.sceneView.popups.plantView.isShown, home().isHome]).toEqual([false, true]);
  await play.pass(2000);
  play.lag = 0;
  await loseAnswer('C_VISIT_INIT', () => tap(bottom.btn_home));
  expect([home().isHome, home().leftStealCount]).toEqual([true, 20]);
});

it('lists who asks, also when the line has died before that page was opened, or while it is open', async () => {
  const askAs = (id: number) => {
    const stranger = new BareClient({ server: play.game } as TestGame, id);
    stranger.ask('C_GAME_INFO');
    stranger.ask('C_FRIEND_APPLY', { friendIds: [player().id] });
  };
  askAs(FRIEND + 1);
  const { tab3, firendList } = await open(ModuleId.FriendModule);
  play.isOnline = false;
  await tap(tab3);
  await breakLine();
  expect([firendList.numItems, firendList.getChildAt(0).status.selectedIndex]).toEqual([1, 2]);
  askAs(FRIEND + 2);
  await play.pass(500);
  expect(firendList.numItems).toBe(2);
});
