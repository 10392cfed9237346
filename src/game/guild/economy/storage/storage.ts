import type { guildStorageView2 } from '../../../../../interface/guild';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { Bound } from '../../../../engine/toolkit/bound';
import { rewardList } from '../../../../widgets/rewards';
import { HouseRender } from '../house';

/** The flowers that the guild has. */
export class GuildStorageMediator2 extends HouseRender<Bound<typeof guildStorageView2>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const flowers = rewardList(this, ui.list, { count: String });
    const update = () => flowers.render(Mgr.data.Guild.storage.guildFlowers);
    this.listen(GuildCmd.GUILD_ORDER_UPDATE, update);
    this.listen(GuildCmd.GUILD_FLOWERS_UPDATE, update);
    controllers.guild.getFlowers();
  }
}
