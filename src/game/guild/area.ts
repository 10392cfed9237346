import type { Feature } from '../../core/session/feature';
import type { Replies } from '../../core/session/replies/replies';
import type { Request } from '../../core/session/requests/request';
import type { Controllers } from '../../core/ui/mvc/controllerMgr';
import { type Screen, screensIn } from '../../core/ui/screen/screen';

export type GuildController = Controllers['GuildController'];

/** One side of the guild: what it asks of the server, what becomes of the answers, and its screens. */
export interface GuildArea {
  readonly requests?: Readonly<Record<string, Request>>;
  readonly replies?: Replies<GuildController>;
  readonly videos?: Feature['videos'];
  readonly screens: readonly Screen[];
}

/** A screen of the package "guild" with its title picture, if it has one. */
export const guildScreen = screensIn({ package: 'guild', autoDispose: true });

/** Titles of full screens and of dialogs. */
export const Title = { screen: { title: 'title_guild1' }, dialog: { title: 'title_dadAduror2' } } as const;
