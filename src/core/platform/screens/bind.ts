import type * as main from '../../../../interface/main';
import type { Bound } from '../../../engine/toolkit/bound';
import { Paths } from '../../framework/assets/paths';
import { LoginType } from '../../framework/records/codes';
import { clientText } from '../../framework/text/clientTexts';
import { Words } from '../../framework/text/words';
import type { UserData } from '../../session/player/userData';
import { AppFacade } from '../../ui/mvc/appFacade';
import { MainCmd } from '../../ui/notify/names';
import { BaseRender } from '../../ui/screen/baseRender';
import { fitToList } from '../../ui/screen/fitDialog';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { coreController } from '../core';
import { PlatformEnum } from '../editions/platformEnum';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';

type UI_bindItem = Bound<typeof main.bindItem>;

const names: Record<string, string> = { [LoginType.WX]: '微信', [LoginType.APPLE]: 'Apple' };

/** Binds the garden to an account of the player, and gives the reward for it once. */
class BindMediator extends BaseRender<Bound<typeof main.bindView>> {
  private rows!: { render(items: string[]): void };

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.idLab.text = clientText(Words.ownPlayerNumber, this.user.userId);
    this.rows = this.list(ui.list, this.onListItemRender);
    this.listen(MainCmd.BIND_UPDATE, this.onUpdate);
    this.onUpdate();
  }

  private get user(): UserData {
    return AppFacade.me.retrieveProxy<UserData>('UserData')!;
  }

  private onUpdate(): void {
    const isIos = PlatformConfig.platform === PlatformEnum.PF_IOS;
    this.rows.render(isIos ? [LoginType.WX, LoginType.APPLE] : [LoginType.WX]);
    fitToList(this.ui, this.ui.list);
  }

  private onListItemRender(row: UI_bindItem, loginType: string): void {
    const { user } = this;
    row.iconLoader.url = Paths.getMainPath(`icon_${loginType}`);
    row.nameLab.text = names[loginType] ?? '';
    row.btn_bind.visible = !user.isAnyBind;
    row.btn_get.visible = user.isBind(loginType) && !user.isBindReward(loginType);
    row.img_bind.visible = user.isBindReward(loginType);
    this.addClickEvent(row.btn_bind, this.onBindClick, false, this, [loginType]);
    this.addClickEvent(row.btn_get, this.onRewardClick, false, this, [loginType]);
  }

  private onBindClick(loginType: string): void {
    if (this.user.isAnyBind) Msg.prompt('账号已绑定');
    else PlatMgr.me.platform.bindAccount({ loginType, isBind: false });
  }

  private onRewardClick(loginType: string): void {
    const { user } = this;
    if (user.isBind(loginType) && !user.isBindReward(loginType)) coreController()?.bindReward(loginType);
  }
}

export const bindScreen = defineScreen({
  id: ModuleId.BindModule,
  package: 'main',
  component: 'bindView',
  title: 'title_dadAduror2',
  autoDispose: true,
  mediator: BindMediator,
});

declare module '../../ui/screen/screen' {
  interface OpenData extends DataOf<(typeof bindScreen)[]> {}
}
