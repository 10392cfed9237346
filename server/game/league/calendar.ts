import type { Game } from '../area';

/** A season of the league, in hours of its calendar: the battle, a rest to look at the result, and getting ready. */
const HOURS = { battle: 40, rest: 6, ready: 2 };
const LENGTH = HOURS.battle + HOURS.rest + HOURS.ready;
const FIRST = new Date(2025, 0, 6).getTime();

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
  numberedSeason(game, Math.floor((now - FIRST) / (LENGTH * leagueHour(game))));

export function numberedSeason(game: Game, number: number): Season {
  const hour = leagueHour(game);
  const start = FIRST + number * LENGTH * hour;
  const rest = start + HOURS.battle * hour;
  return { number, start, rest, ready: rest + HOURS.rest * hour, end: start + LENGTH * hour };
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
