import type { guildStorageView2 } from '../../../../interface/guild';
import { clientText } from '../../../framework/text/clientTexts';
import { rewardList } from '../../../hud/widgets/rewards';
import { Mgr } from '../../../session/locator/mgr';
import type { Bound } from '../../../toolkit/bound';
import { GuildCmd } from '../../../ui/notify/names';
import { HouseRender } from '../house';

/** The flowers that the guild has. */
export class GuildStorageMediator2 extends HouseRender<Bound<typeof guildStorageView2>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.name_title.text = clientText('CN_417');
    const flowers = rewardList(this, ui.list, { count: String });
    const update = () => flowers.render(Mgr.data.Guild.GuildFlowers);
    this.listen(GuildCmd.GUILD_ORDER_UPDATE, update);
    this.listen(GuildCmd.GUILD_FLOWERS_UPDATE, update);
    this.controller.GetFlowers();
  }
}
