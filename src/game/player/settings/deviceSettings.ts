import type { settingView } from '../../../../interface/main';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { App } from '../../../core/platform/login/app';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Mgr } from '../../../core/session/locator/mgr';
import { LocalStorageName } from '../../../core/session/settings/names';
import { openEffects, playMusic } from '../../../core/session/settings/sounds';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';

const { EFFECT_MUSIC, BG_MUSIC, HAVREST_ALL, WATER_ALL, SHOW_MODE } = LocalStorageName;
const SWITCH_SOUND = 'Sound_Common_06';
/** Pages of the agreement screen. */
const Agreement = { privacy: 1, user: 2 } as const;
/** Elsewhere the terms hold the privacy policy. */
const withPolicy: readonly string[] = [
  PlatformEnum.PF_WX,
  PlatformEnum.PF_IOS,
  PlatformEnum.PF_MAVO,
  PlatformEnum.PF_HONOR,
];

interface Choice {
  key: string;
  apply?(): void;
}

/** In the order in which they stand on the screen. */
const choices: readonly Choice[] = [
  { key: EFFECT_MUSIC, apply: openEffects },
  { key: BG_MUSIC, apply: () => playMusic() },
  { key: HAVREST_ALL },
  { key: WATER_ALL },
  { key: SHOW_MODE, apply: () => Mgr.sceneView.updateFarms() },
];

/** What the player may choose for this device. Each choice holds at once. */
export class SettingMediator extends BaseRender<Bound<typeof settingView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    for (const [i, choice] of choices.entries()) {
      this.addClickEvent(this.switches[i], this.onSwitch, false, this, [choice], null);
    }
    this.showChoices();
    // Who lacks the right to one of them can buy it from here.
    this.listen(MainCmd.VIP_UPDATE, this.showChoices);
    this.addClickEvent(ui.btn_p, this.showAgreement, true, this, [Agreement.privacy]);
    this.addClickEvent(ui.btn_user, this.showAgreement, true, this, [Agreement.user]);
    this.addClickEvent(ui.btn_logout, this.onLogoutClick);
    ui.btn_logout.visible = PlatformConfig.platform === PlatformEnum.PF_IOS;
    ui.showP.selectedIndex = withPolicy.includes(PlatformConfig.platform) ? 1 : 0;
  }

  private get switches() {
    const { stateBtn1, stateBtn2, stateBtn3, stateBtn4, stateBtn5 } = this.ui;
    return [stateBtn1, stateBtn2, stateBtn3, stateBtn4, stateBtn5];
  }

  private showChoices(): void {
    for (const [i, { key }] of choices.entries()) {
      const { yesImg, noImg } = this.switches[i];
      yesImg.visible = isOn(key);
      noImg.visible = !isOn(key);
    }
  }

  private onSwitch({ key, apply }: Choice): void {
    const next = !isOn(key);
    if (key === WATER_ALL && next && !Mgr.data.User.isVip) {
      Mgr.way.openPay(ModuleId.VIPModule);
    } else {
      Mgr.local.setKey(key, next ? '1' : '0');
      apply?.();
      this.showChoices();
    }
    this.playSoundEffect(SWITCH_SOUND);
  }

  private showAgreement(page: number): void {
    Mgr.module.openLoginModule(ModuleId.UserPopModule, page);
  }

  private onLogoutClick(): void {
    this.closeMe();
    App.me.showLogoutView();
  }
}

/** Only a VIP waters all plots with one tap, whatever the device remembers. */
const isOn = (key: string): boolean => !!Mgr.local.getKey(key) && (key !== WATER_ALL || Mgr.data.User.isVip);
