import { FixedItemId } from '../../../src/core/config/ids';
import type { Draft, HIRE } from '../../../src/core/net/messages';
import { hirePrice } from '../../../src/game/guild/league/rules';
import { about, type Guild, guildPart } from '../guild/guild';
import { presentMembers } from '../guild/membership';
import { leagueHour } from './calendar';
import { addPoints, battleTime } from './league';

interface Hire {
  id: number;
  hours: number;
  isAuto: boolean;
  /** Since when and until when (ms). */
  start: number;
  end: number;
  /** Hours whose points the guild has got. */
  paid: number;
}
export const hires = guildPart('leagueHires', () => ({ list: [] as Hire[] }));

export const isWorking = (guild: Guild, { end }: Hire): boolean => battleTime(guild) < end;

export function hire(guild: Guild, id: number, hours: number, isAuto: boolean, start = guild.game.now): Hire {
  const one = { id, hours, isAuto, start, end: start + hours * leagueHour(guild.game), paid: 0 };
  const state = hires(guild);
  state.list = [...state.list.filter((old) => old.id !== id), one];
  return one;
}

/** Full hours that have passed and brought nothing yet. */
const dueHours = (guild: Guild, { start, end, paid }: Hire): number =>
  Math.floor((Math.min(battleTime(guild), end) - start) / leagueHour(guild.game)) - paid;

/** A helper's hour is over, or his time. */
export const isDue = (guild: Guild): boolean =>
  hires(guild).list.some((one) => dueHours(guild, one) > 0 || !isWorking(guild, one));

/** Helpers bring points by the hour. Whoever was asked to stays on, if the guild can pay. */
export function goOn(guild: Guild): void {
  const { tables } = guild.game;
  for (const one of hires(guild).list) {
    const row = tables.row('GuildCompetitionHire', one.id);
    const hours = dueHours(guild, one);
    one.paid += hours;
    if (row && hours > 0) addPoints(guild, hours * row.point);
    if (isWorking(guild, one)) continue;
    const price = row && hirePrice(row, one.hours);
    if (one.isAuto && price !== undefined && about(guild).money >= price) {
      about(guild).money -= price;
      for (const member of presentMembers(guild)) member.changed.add(FixedItemId.GuildFunds);
      hire(guild, one.id, one.hours, true, one.end);
    } else hires(guild).list = hires(guild).list.filter(({ id }) => id !== one.id);
  }
}

export const hireRecord = ({ id, hours, isAuto, start, end }: Hire): Draft<HIRE> => ({
  hireId: id,
  duration: hours,
  isAutoRenewal: isAuto ? 1 : 0,
  startTime: start,
  endTime: end,
});
