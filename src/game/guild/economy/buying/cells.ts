import type { guildBuyItem2, guildBuySettingView } from '../../../../../interface/guild';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { PagedList } from '../../../../widgets/pagedList';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { canPay } from '../../../../widgets/render/prices';
import { type CellRow, collected, isFull } from './wish';

const PER_PAGE = 9;

/** Where those who may do so say what the guild asks for. */
export class GuildBuySettingMediator extends BaseRender<Bound<typeof guildBuySettingView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const cells = new PagedList<CellRow, Bound<typeof guildBuyItem2>>(this, ui, {
      perPage: PER_PAGE,
      draw: (cell, row) => this.draw(cell, row),
      tap: (row) => this.tap(row),
    });
    cells.render([...Mgr.cfg.rows('GuildAcquiringCell')].sort((a, b) => a.id - b.id));
    this.listen(GuildCmd.GUILD_BUY_UPDATE, () => cells.fresh());
  }

  override closeMe(): void {
    super.closeMe();
    Mgr.module.openModule(ModuleId.GuildBuyModule);
  }

  private draw(cell: Bound<typeof guildBuyItem2>, { id }: CellRow): void {
    const { buying } = Mgr.data.Guild;
    const isUnlocked = buying.isCellUnlock(id);
    const request = buying.requestIn(id);
    cell.lockImg.visible = !isUnlocked;
    cell.addImg.visible = isUnlocked && !request;
    cell.desBox.visible = isUnlocked;
    cell.iconImg.visible = cell.countLab.visible = request !== undefined;
    cell.desLab.text = clientText(request ? Words.tapToWithdraw : Words.postRequest);
    if (!request) return;
    renderLoader(this.textureMgr, cell.iconImg, request.itemId, false);
    cell.countLab.text = collected(request);
  }

  private tap(row: CellRow): void {
    const { buying } = Mgr.data.Guild;
    const request = buying.requestIn(row.id);
    if (!buying.isCellUnlock(row.id)) this.unlock(row);
    else if (!request) Mgr.module.openModule(ModuleId.GuildBuyChooseModule, row);
    else if (isFull(request)) controllers.guild.buyListDown(row.id, request.itemId);
    else Mgr.module.openModule(ModuleId.GuildBuyDownModule, row);
  }

  private unlock({ id, costItems }: CellRow): void {
    if (!canPay(costItems)) return;
    CoreFunction.alert({
      content: clientText(Words.askUnlock, HtmlUtil.getCostItems(costItems)),
      okFunc: () => {
        if (Mgr.data.Guild.buying.isCellUnlock(id)) Msg.promptText(Words.slotAlreadyOpen);
        else if (canPay(costItems)) controllers.guild.buyListUnlock(id);
      },
    });
  }
}
