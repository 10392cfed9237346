import { actGameRows } from './actGames';
import { bookRows } from './book';
import { breedingRows } from './breeding';
import { cardRows } from './cards';
import { christmasRows } from './christmas';
import { dragonBoatRows } from './dragonBoat';
import { eternalFlowerRows } from './eternalFlower';
import { eventPageRows } from './eventPages';
import { farmFightRows } from './farmFight';
import { flowerGodRows } from './flowerGod';
import { flowerRows } from './flowers';
import { functionRows, levelOf } from './functions';
import { gardenRows } from './garden';
import { giftRows } from './gifts';
import { guideRows } from './guide';
import { guildRows } from './guild';
import { guildEconomyRows } from './guildEconomy';
import { guildTexts } from './guildTexts';
import { halloweenRows } from './halloween';
import { handbookRows } from './handbook';
import { helpRows } from './help';
import { hostRows } from './hosts';
import { invitationRows } from './invitations';
import { itemRows } from './items';
import { leagueRows } from './league';
import { letterRows } from './letters';
import { limitTaskRows } from './limitTasks';
import { magicRows } from './magic';
import { nameRows } from './names';
import { newsRows } from './news';
import { offerRows } from './offers';
import { parkRows } from './park/all';
import { playerRows } from './player';
import { pointEventRows } from './pointEvents';
import { priceRows } from './prices';
import { profileRows } from './profile';
import { purchaseRows } from './purchases';
import { rankRows } from './ranks';
import { rechargeRows } from './recharge';
import type { Rows } from './rows';
import { settingRows } from './settings';
import { signInRows } from './signIn';
import { springRows } from './spring';
import { stallRows } from './stalls';
import { surpriseFindRows } from './surpriseFind';
import { taskRows } from './tasks';
import { textRows } from './texts';
import { treatRows } from './treats';
import { treeRows } from './trees';
import { videoRows } from './videos';
import { vipRows } from './vip';
import { voteRows } from './vote';
import { workerRows } from './worker';

/** Several files may add rows to one table. */
const rows: readonly Rows[] = [
  itemRows,
  ...flowerRows,
  ...bookRows,
  ...gardenRows,
  ...breedingRows,
  ...magicRows,
  playerRows,
  ...profileRows,
  invitationRows,
  settingRows,
  ...functionRows,
  ...taskRows,
  ...limitTaskRows,
  ...signInRows,
  ...handbookRows,
  ...treeRows,
  ...guideRows,
  helpRows,
  nameRows,
  ...newsRows,
  ...letterRows,
  ...stallRows,
  ...rankRows,
  ...offerRows,
  ...treatRows,
  ...parkRows,
  ...rechargeRows,
  eventPageRows,
  ...christmasRows,
  ...springRows,
  ...surpriseFindRows,
  ...halloweenRows,
  ...pointEventRows,
  ...eternalFlowerRows,
  ...voteRows,
  ...videoRows,
  ...vipRows,
  ...hostRows,
  ...giftRows,
  ...purchaseRows,
  ...farmFightRows,
  ...cardRows,
  ...dragonBoatRows,
  ...flowerGodRows,
  ...workerRows,
  ...actGameRows,
  ...guildRows,
  guildTexts,
  ...guildEconomyRows,
  ...leagueRows,
  priceRows,
  textRows,
];

/** Nothing takes place for somebody who can't take part yet. */
const atLevel = (activity: NonNullable<Rows['Activity']>[number]) => ({
  ...activity,
  level: Math.max(activity.level ?? 1, levelOf(activity.funId ?? 0)),
});

/** The sample game's tables. */
export const sampleRows: readonly Rows[] = rows.map((one) =>
  one.Activity ? { ...one, Activity: one.Activity.map(atLevel) } : one,
);
