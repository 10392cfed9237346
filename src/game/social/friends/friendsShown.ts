import type { FriendInfo } from './friendInfo';

const order: ((friend: FriendInfo) => number)[] = [
  ({ isMarking }) => Number(isMarking),
  ({ canSteal }) => Number(canSteal),
  ({ canHelp }) => Number(canHelp),
  ({ user }) => user?.level ?? 0,
];

/** Friends whose names hold the words: marked ones first, then those with something to take, to help, and by level. */
export function friendsShown(friends: readonly FriendInfo[], words: string): FriendInfo[] {
  const compare = (a: FriendInfo, b: FriendInfo) => {
    for (const value of order) if (value(a) !== value(b)) return value(b) - value(a);
    return 0;
  };
  return friends.filter(({ user }) => (user?.name ?? '').includes(words)).sort(compare);
}
