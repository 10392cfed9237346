import type { vipPItem, vipPrivilegeView } from '../../../../interface/main';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting, settingItems } from '../../../core/session/records/setting';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { follow } from '../../../widgets/follow';
import { showReward } from '../../../widgets/rewards';
import { vipWords } from './vipTime';

/** What a VIP may do: its name, and how much more he has of it. */
const rights: readonly (readonly [name: string, more?: () => string])[] = [
  ...[Words.sowAll, Words.waterAll, Words.speedUpAll, Words.clearAll, Words.vipShop].map((name) => [name] as const),
  [Words.waterLimit, () => `+${setting('VipWaterLimit') - setting('WaterLimit')}`],
  [Words.experienceBonus, () => `+${setting('VipExp')}%`],
];

/** Greets a VIP every day, with a present. */
export class VipPrivilegeMediator extends BaseRender<Bound<typeof vipPrivilegeView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'vip_bg.png');
    const { iconLoader, countLab } = ui;
    showReward(this, { iconLoader, countLab }, settingItems('VipReward')[0], { count: (count) => `X${count}` });
    follow(this, vipWords, (words) => (ui.timeLab.text = words));
    this.list(ui.list, (row: Bound<typeof vipPItem>, place: number) => {
      const [name, more] = rights[place];
      row.status.selectedIndex = place;
      row.nameLab.text = clientText(name);
      row.desLab.text = more?.() ?? '';
    }).render([...rights.keys()]);
    // The reply closes the screen.
    this.addClickEvent(ui.btn_get, () => controllers.main.getVipReward());
  }

  /** However it is closed: nobody offers him the present again today. */
  override sleep(): void {
    const { isVip, isVipReward } = Mgr.data.User;
    if (isVip && !isVipReward) controllers.main.getVipReward();
    super.sleep();
  }
}
