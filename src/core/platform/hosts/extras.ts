import { PlatformEnum } from '../editions/platformEnum';
import { PlatformConfig } from '../platformConfig';
import { dezudiExtras } from './dezudi';
import { wechatExtras } from './wechat';

/**
 * What only some hosts of mini-games have beside the game. An edition without one of them hides its buttons. Where the
 * host doesn't answer what was asked, the answer is `undefined`.
 */
export interface HostExtras {
  /** The host's own list of games: whoever opens the game from there is rewarded. */
  readonly sidebar?: {
    /** The game was opened from there. */
    readonly isOrigin: boolean;
    open(): void;
  };
  /** The game's icon on the desktop of the phone. */
  readonly shortcut?: {
    exists(): Promise<boolean | undefined>;
    /** Ends when the player has decided, either way. */
    add(): Promise<void>;
  };
  /** Films the game. */
  readonly recorder?: {
    start(stopped: (film: string) => void): void;
    stop(): void;
  };
  /** Offers a reminder, and tells whether the player wants it. */
  readonly feed?: { offer(scene: number, contentId: string): Promise<boolean | undefined> };
  /** Hands a text to the player's other programs, and tells whether it could. */
  readonly clipboard?: { copy(text: string): Promise<boolean> };
  /** Where players of the game meet. */
  readonly club?: {
    report(): Promise<ClubReport>;
    /** The host's own button into the club lies over the game, in the window's units. */
    button(place: ClubPlace): ClubButton | undefined;
  };
}

/** What the player has done in the club, sealed for the server; or which of the host's doors stayed closed. */
export type ClubReport = { readonly encryptedData?: string; readonly iv?: string } | 'noSettings' | 'noData';
export type ClubPlace = Readonly<Record<'left' | 'top' | 'width' | 'height', number>>;
export interface ClubButton {
  show(): void;
  hide(): void;
  destroy(): void;
}

const editions: Readonly<Record<string, (() => HostExtras) | undefined>> = {
  [PlatformEnum.PF_TT]: dezudiExtras,
  [PlatformEnum.PF_WX]: wechatExtras,
};

export const hostExtras = (): HostExtras => editions[PlatformConfig.platform]?.() ?? {};
