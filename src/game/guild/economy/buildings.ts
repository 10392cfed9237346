import type { guildBuildItem, guildBuildView } from '../../../../interface/guild';
import { Config } from '../../../core/config/constants';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { isNewToday } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { GuildCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';

interface House {
  /** Of its picture. */
  readonly number: number;
  readonly name: string;
  readonly screen: number;
  /** There is something new behind it each day. */
  readonly daily?: string;
}
const houses: readonly House[] = [
  { number: 1, name: Words.donation, screen: ModuleId.GuildDonateModule, daily: TodayOpenType.GUILD_DONATE },
  { number: 2, name: Words.guildStorage, screen: ModuleId.GuildStorageModule2 },
  { number: 3, name: Words.guildOrders, screen: ModuleId.GuildOrderModule, daily: TodayOpenType.GUILD_ORDER },
  { number: 4, name: Words.flowerSharing, screen: ModuleId.GuildShareModule, daily: TodayOpenType.GUILD_SHARE },
  { number: 5, name: Words.flowerBuying, screen: ModuleId.GuildBuyModule },
  { number: 6, name: Words.guildPots, screen: ModuleId.GuildPlantingModule },
];
/** Those that go with the guild's storage. */
const OF_STORAGE = [2, 5];

/** The houses where the members do something together. */
export class GuildBuildMediator extends BaseRender<Bound<typeof guildBuildView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const list = this.list(ui.list, this.draw, this.enter);
    list.render(
      houses.filter(({ number }) => Config.ShowGuildStorage || !OF_STORAGE.includes(number)),
      true,
      false,
    );
    this.listen(MainCmd.REDPOINT_GUILD, () => list.fresh());
    this.listen(GuildCmd.GUILD_UPDATE, () => {
      if (!Mgr.data.User.isJoinGuild) this.closeMe();
    });
  }

  private draw(cell: Bound<typeof guildBuildItem>, { number, name, daily }: House): void {
    this.textureMgr.addGLoader(cell.iconImg, Paths.getGuildImg(`guild_build_${number}`));
    cell.nameLab.text = clientText(name);
    cell.infoImg.visible = daily !== undefined && isNewToday(daily);
  }

  private enter(_cell: unknown, { screen }: House): void {
    this.closeMe();
    Mgr.module.openModule(screen);
  }
}
