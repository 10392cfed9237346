import type { guildFlowerShareSettingItem, guildFlowerShareSettingView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { type FlowerInfo, FlowerStatus } from '../../../../core/session/records/flowerInfo';
import { Busy } from '../../../../core/session/requests/busy';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { followAmounts } from '../../../../widgets/amounts';
import { PagedList } from '../../../../widgets/pagedList';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { canPay } from '../../../../widgets/render/prices';
import { showReward } from '../../../../widgets/rewards';
import { BoxStatus } from '../../rules/sharing';

const PER_PAGE = 16;
const qualityOf = ({ id }: FlowerInfo): number => Mgr.cfg.row('Flower', id)?.quality ?? 0;

/** An empty box of the player: he chooses what to put in, or makes it larger. */
export class GuildShareSettingMediator extends BaseRender<Bound<typeof guildFlowerShareSettingView>, number> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const flowers = new PagedList<FlowerInfo, Bound<typeof guildFlowerShareSettingItem>>(this, ui, {
      perPage: PER_PAGE,
      draw: (cell, { id, count }) => {
        renderLoader(this.textureMgr, cell.iconImg, id, false);
        cell.countLab.text = String(count);
      },
      tap: (flower) => Mgr.module.openModule(ModuleId.GuildShareInfoModule, [this.openData, flower]),
    });
    followAmounts(this, () =>
      flowers.render(
        Mgr.data.Main.Bag.getFlowers()
          .filter(({ status }) => status === FlowerStatus.Cultivated)
          .sort((a, b) => qualityOf(b) - qualityOf(a) || a.id - b.id),
      ),
    );
    this.addClickEvent(ui.btn_up, this.enlarge);
    this.listen(GuildCmd.GUILD_SHARE_UPDATE, this.update);
    this.update();
  }

  private get box() {
    return Mgr.data.Guild.sharing.myShare.get(this.openData);
  }

  private get next() {
    return Mgr.cfg.row('GuildShareLevel', (this.box?.level ?? 0) + 1);
  }

  private update(): void {
    const { ui, box, next } = this;
    if (box && box.status !== BoxStatus.empty) {
      this.closeMe();
      return;
    }
    ui.upBox.visible = ui.desLab.visible = next !== undefined;
    if (next) showReward(this, { iconImg: ui.iconImg, countLab: ui.countLab }, next.costItems[0], { count: String });
  }

  private enlarge(): void {
    const { box, next } = this;
    if (!box || box.status !== BoxStatus.empty) {
      Msg.prompt('data error');
      this.closeMe();
      return;
    }
    // The box that is getting larger has another price afterwards.
    if (!next || Busy.isWorking('C_GUILD_SHARE_UPGRADE') || !canPay(next.costItems, 1, true)) return;
    const more = next.num - (Mgr.cfg.row('GuildShareLevel', box.level)?.num ?? 0);
    const gain = HtmlUtil.getColorText(`+${more * Config.guildOtherCfg.shareGetNum}`, TextColor.Red);
    CoreFunction.alert({
      content: clientText(Words.askEnlargeFlowerBox, HtmlUtil.getCostItems(next.costItems), gain),
      okFunc: () => controllers.guild.upgradeShareBox(box.indexId),
    });
  }
}
