import type { Answers } from './dezudi';
import type { ClubButton, ClubPlace, ClubReport, HostExtras } from './extras';

/** The host's global object. Older versions of the host lack some of it. */
export interface WechatHost {
  getSetting?(request: Answers): void;
  getGameClubData?(
    request: Answers<{ encryptedData?: string; iv?: string }> & { dataTypeList: { type: number }[] },
  ): void;
  createGameClubButton?(look: { type: 'image'; icon: 'light'; image: string; style: ClubPlace }): ClubButton;
}

/** All kinds of deeds that the club counts. */
const KINDS = [1, 3, 4, 5, 6, 7, 8, 9, 10];

const page = globalThis as { wx?: WechatHost };

export function wechatExtras(): HostExtras {
  const host = page.wx;
  if (!host?.getSetting || !host.getGameClubData) return {};
  const ask = <T>(call: (answers: Answers<T>) => void, closed: ClubReport) =>
    new Promise<T | ClubReport>((resolve) => call({ success: resolve, fail: () => resolve(closed) }));
  return {
    club: {
      async report() {
        const settings = await ask((answers) => host.getSetting!(answers), 'noSettings');
        if (settings === 'noSettings') return settings;
        const dataTypeList = KINDS.map((type) => ({ type }));
        return ask((answers) => host.getGameClubData!({ dataTypeList, ...answers }), 'noData');
      },
      button: (style) => host.createGameClubButton?.({ type: 'image', icon: 'light', image: 'games.png', style }),
    },
  };
}
