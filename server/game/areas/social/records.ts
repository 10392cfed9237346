import type { Draft, socialMessage } from '../../../../src/core/net/messages';
import { area } from '../../area';
import { withLine } from '../../logs';
import type { Player } from '../../player';
import { need } from '../../refusal';
import { statePart } from '../../state';
import { usersOf } from '../player/account';

/** What others do with a player's things: they take flowers from the garden, and buy at the stall. */
const kinds = ['STEAL', 'TRADE_ITEM'] as const;
type Kind = (typeof kinds)[number];
type Items = Readonly<Record<number, number>>;
type Entry = Required<socialMessage.Message>;

const MOST = 50;

/** The newest comes first. */
const records = statePart('records', () => ({ STEAL: [] as Entry[], TRADE_ITEM: [] as Entry[] }));

/** Tells a player what somebody else did: what went, and what came for it. */
export function keepRecord(
  player: Player,
  kind: Kind,
  by: Player,
  { cost = {}, reward = {}, itemType = 0 }: { cost?: Items; reward?: Items; itemType?: number },
): void {
  const lists = records(player);
  const [costItems, rewardItems] = [cost, reward].map((items) => JSON.stringify(items));
  const entry = { uid: by.id, time: player.game.now, costItems, rewardItems, itemType };
  lists[kind] = withLine(lists[kind], entry, MOST);
}

export const recordsArea = area({
  handlers: {
    C_SOCIAL_MESSAGE: (player, { type }, game) => {
      const kind = kinds.find((kind) => kind === type);
      need(kind);
      const people = records(player)[kind].map(({ uid }) => uid);
      const userList = usersOf(game, people);
      // Those who have left the town can't be named, nor visited.
      const messageList: Draft<Entry>[] = records(player)[kind].filter(({ uid }) =>
        userList.some(({ userId }) => userId === uid),
      );
      return { messageList, userList };
    },
  },
});
