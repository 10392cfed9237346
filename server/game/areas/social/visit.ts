import { ActAndFunType, ProfileType } from '../../../../src/core/config/ids';
import { area } from '../../area';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import type { Townsman } from '../../town/habit';
import { ripeFor, theftsToday } from '../farm/plots';

/** What guests see of the owner's profile. */
const PUBLIC: (number | undefined)[] = [
  ProfileType.USER_INFO_TYPE_TRIMMING_INFO,
  ProfileType.USER_INFO_TYPE_TRIMMING_WEAR_INFO,
];

/** Looking at other gardens, and coming home again. */
export const visitArea = area({
  handlers: {
    C_VISIT_INIT: (player, { friendId }, game) => {
      const owner = friendId === player.id ? player : game.player(friendId);
      need(owner, Code.nobody);
      const { userInfo, plantList, flowerbedList, cultivateResearchInfo, flowerStarList, profileInfoList } =
        game.snapshot(owner);
      return {
        friendId,
        stealCount: theftsToday(player).count,
        userInfo,
        plantList,
        flowerbedList,
        cultivateResearchInfo,
        flowerStarList,
        profileInfoList:
          owner === player ? profileInfoList : profileInfoList?.filter((record) => PUBLIC.includes(record?.infoType)),
      };
    },
  },

  habits: [{ name: 'visit', every: 40, atPlayers: pick }],
});

/** Takes a flower or two from the garden of a player who can do the same. */
function pick({ player, ask }: Townsman, host: Player): void {
  if (!isReached(host, ActAndFunType.Friend)) return;
  const [plot] = ripeFor(player, host);
  if (plot) ask('C_PLANT_STEAL_V2', { decorId: plot, friendId: host.id });
}
