import type { Game } from '../area';

/** A season of the league, in hours of its calendar: the battle, a rest to look at the result, and getting ready. */
const HOURS = { battle: 40, rest: 6, ready: 2 };
const LENGTH = HOURS.battle + HOURS.rest + HOURS.ready;

/** The times of the league follow the clock on the wall: battles begin at midnight in summer, too. */
const FIRST = [2025, 0, 6] as const;
const timeOf = (sinceFirst: number): number => new Date(...FIRST, 0, 0, 0, sinceFirst).getTime();
const sinceFirst = (time: number): number => time - new Date(time).getTimezoneOffset() * 60_000 - Date.UTC(...FIRST);

/** How long an hour of the calendar takes (ms). */
export const leagueHour = (game: Game): number => game.tables.number('LeagueHour') * 1000;

export interface Season {
  readonly number: number;
  /** All times are in ms; each phase ends where the next one begins. */
  readonly start: number;
  readonly rest: number;
  readonly ready: number;
  readonly end: number;
}

export const seasonOf = (game: Game, now = game.now): Season =>
  numberedSeason(game, Math.floor(sinceFirst(now) / (LENGTH * leagueHour(game))));

export function numberedSeason(game: Game, number: number): Season {
  const at = (hours: number) => timeOf((number * LENGTH + hours) * leagueHour(game));
  const rest = HOURS.battle;
  return { number, start: at(0), rest: at(rest), ready: at(rest + HOURS.rest), end: at(LENGTH) };
}

export const isBattle = ({ start, rest }: Season, now: number): boolean => start <= now && now < rest;

/** As the client reads it. */
export const timesOf = (season: Season) => ({
  startTime: season.start,
  endTime: season.rest,
  restStartTime: season.rest,
  restEndTime: season.ready,
  readyStartTime: season.ready,
  readyEndTime: season.end,
  nextStartTime: season.end,
  nextEndTime: season.end + season.rest - season.start,
});
