import { VideoEnum } from '../../../../core/config/ids';
import type { Feature } from '../../../../core/session/feature';
import { settle } from '../../../../core/session/items/settle';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { Replies } from '../../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../../core/session/requests/request';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { GuildController } from '../../area';
import { currencyOf, DonationType } from '../../rules/donation';

export const donationRequests = {
  donate: request('C_GUILD_DONATE', (indexId: number) => ({ indexId }), { oneAtATime: true }),
  getDonateLog: question('C_GUILD_DONATE_LOG'),
};

declare module '../../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof donationRequests> {}
}

export const donationReplies: Replies<GuildController> = {
  S_GUILD_DONATE({ indexId }) {
    const row = Mgr.cfg.row('GuildDonate', indexId);
    if (!row) return;
    Mgr.data.Guild.donation.myDonateTimes++;
    settle({
      costs: [{ entityID: currencyOf(row.type), value: row.num }],
      rewards: [...row.rewardItems, ...row.guildItems],
      show: 'fly',
    });
    this.dispatch(GuildCmd.GUILD_DONATE_UPDATE);
    this.dispatch(GuildCmd.GUILD_UPDATE);
  },
  S_GUILD_DONATE_LOG(reply) {
    Mgr.data.Guild.donation.parseDonateLog(reply);
    this.dispatch(GuildCmd.GUILD_DONATE_LOG_UPDATE);
  },
};

export const donationVideos: Feature['videos'] = {
  [VideoEnum.guildGift]() {
    const row = Mgr.cfg.rows('GuildDonate').find(({ type }) => type === DonationType.video);
    if (!row) return;
    settle({ rewards: [...row.rewardItems, ...row.guildItems], show: 'fly' });
    this.dispatch(GuildCmd.GUILD_DONATE_UPDATE);
    this.dispatch(GuildCmd.GUILD_UPDATE);
  },
};
