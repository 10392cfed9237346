import { ProfileType } from '../../../../src/core/config/ids';
import { area, profileRecord } from '../../area';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';

/** How a building opens: by the player's level, or for a price on top of it. */
const BY_LEVEL = 0;
const FOR_PRICE = 2;

const places = statePart('places', () => ({ buildings: [] as number[], people: [] as string[] }));

/** The buildings and characters of the garden that the player has opened. */
export const placesArea = area({
  handlers: {
    C_BUILDDING_UNLOCK: (player, { indexId }, game) => {
      const { buildings } = places(player);
      const row = game.tables.row('Buildding', indexId);
      need(row && (row.type === BY_LEVEL || row.type === FOR_PRICE));
      need(!buildings.includes(indexId), Code.taken);
      need(row.unlockLevel <= player.bag.level, Code.level);
      if (row.type === FOR_PRICE) player.bag.pay(row.param);
      buildings.push(indexId);
      return { indexId };
    },
    C_GAME_UNLOCK_NPC: (player, { npc }, game) => {
      const { people } = places(player);
      const row = game.tables.row('NpcDes', npc);
      need(row?.needUnlock);
      need(!people.includes(npc), Code.taken);
      need(row.level <= player.bag.level, Code.level);
      const other = game.tables.row('NpcDes', row.needNpc);
      need(!other?.needUnlock || people.includes(row.needNpc), Code.locked);
      people.push(npc);
      return { npc };
    },
  },

  profile(player) {
    const { buildings, people } = places(player);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_BUILDDING, buildings),
      profileRecord(ProfileType.USER_INFO_TYPE_NPC, people),
    ];
  },
});
