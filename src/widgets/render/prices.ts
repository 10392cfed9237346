import type * as common from '../../../interface/common';
import { Config } from '../../core/config/constants';
import { FixedGood, FixedItemId } from '../../core/config/ids';
import type { CfgItem } from '../../core/config/tables/cells';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Mgr } from '../../core/session/locator/mgr';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import type { Bound } from '../../engine/toolkit/bound';
import type { Controller } from '../../engine/toolkit/controller';
import type { GObject } from '../../engine/toolkit/object';
import type { GTextField } from '../../engine/toolkit/textField';
import { SHARED_TIPS, TipHelp } from '../tipHelp';
import { TipVO } from '../tipVO';

type UI_btn_recharge = Bound<typeof common.btn_recharge1>;
type UI_btn_recharge3 = Bound<typeof common.btn_recharge3>;

/** Whether the player has so many times the price. The first thing that is short is told. */
export const canPay = (costs: readonly CfgItem[] = [], times = 1, leads = false): boolean =>
  costs.every(({ entityID, value }) => Mgr.data.isEnough({ entityID, value: Number(value) * times }, !leads, leads));

/** One host wants no money on the screen: there, prices are told in points. */
export const POINTS_OF_YUAN = 10;

/** What a button leaves free behind its words, which make room for the points. */
const [ALONE, BESIDE_POINTS] = [18, 88];
const setWords = (button: UI_btn_recharge, label: GTextField, text: string, free: number): void => {
  label.width = button.width - label.x - free;
  label.text = text;
};

const price = (yuan: number) => ({ points: String(POINTS_OF_YUAN * yuan), money: `${Config.MoneyStr}${yuan}` });
const told = (yuan: number): string => price(yuan)[Config.rechargeState ? 'points' : 'money'];

/** Turns a button to another of its colours. If it is off, its grey goes first, or the colour that it leaves would keep it. */
function colour(button: GObject, colours: Controller, page: string): void {
  if (colours.selectedPage === page) return;
  const isOff = button.grayed;
  button.grayed = false;
  colours.selectedPage = page;
  button.grayed = isOff;
}

function showPrice(button: UI_btn_recharge, rechargeId: number): void {
  const { points, money } = price(Mgr.cfg.getPrice(rechargeId));
  button.type.selectedIndex = Config.rechargeState;
  colour(button, button.says, 'price');
  setWords(button, button.tt_num, points, BESIDE_POINTS);
  setWords(button, button.wx_num, money, BESIDE_POINTS);
  button.rpIcon.visible = true;
  button.rpIcon.countLab.text = String(Mgr.cfg.getPricePoint(rechargeId));
}

/** Puts parts side by side into the middle of a width. */
function centre(width: number, parts: readonly GObject[]): void {
  let x = (width - parts.reduce((sum, part) => sum + part.width, 0)) / 2;
  for (const part of parts) {
    part.x = x;
    x += part.width;
  }
}

export function renderRechargeBtn(button: UI_btn_recharge, rechargeId: number): void {
  showPrice(button, rechargeId);
  TipHelp.me.addTips(SHARED_TIPS, TipVO.create(button.rpIcon, 1, 1, Config.rpTip, 0, 0));
}

export function renderMoneyButton(button: UI_btn_recharge3, rechargeId: number, status = 0): void {
  showPrice(button, rechargeId);
  button.status.selectedIndex = status;
}

/** Words in place of a price; without one there are no points either. */
export function renderRechargeLabel(button: UI_btn_recharge, text: string): void {
  button.type.selectedIndex = Config.rechargeState;
  colour(button, button.says, 'words');
  setWords(button, button.tt_num, text, ALONE);
  setWords(button, button.wx_num, text, ALONE);
  button.rpIcon.visible = false;
}

export function renderRechargeLang(button: UI_btn_recharge, key: string): void {
  renderRechargeLabel(button, clientText(key));
}

export function renderMoneyWord(button: UI_btn_recharge3, key: string, status = 0): void {
  renderRechargeLang(button, key);
  button.status.selectedIndex = status;
}

export const getPriceText = (rechargeId: number): string => told(Mgr.cfg.getPrice(rechargeId));

/** The price before the discount. */
export const getRechargeShowPrice = (rechargeId: number): string => told(Mgr.cfg.getOriginPrice(rechargeId));

export function renderRightCard(card: Bound<typeof common.rightCard>, textures: FGuiTextureMgr): void {
  textures.addPanelBg(card.loader, 'bg_rc2.png');
  textures.addGLoader(card.zkLoader, Paths.getWordImg('img_zk3'));
  renderRechargeBtn(card.btn, Mgr.cfg.row('PaymentFixed', FixedGood.RightCard)?.rechargeId ?? 0);
}

/** A button that is paid with gold has its colour. */
export function renderPaid(button: GObject, itemId: number): void {
  if ('paid' in button) colour(button, button.paid as Controller, itemId === FixedItemId.Gold ? 'gold' : 'gems');
}

export function renderCostBtn(button: GObject & { costIcon: GObject; costLab: GObject }, text: string): void {
  const { costIcon, costLab } = button;
  if (costLab.text === text) return;
  costLab.text = text;
  centre(button.width, [costIcon, costLab]);
}

export function renderVipCostBtn(
  button: GObject & { iconImg: GObject; countLab: GObject },
  text: string,
  withIcon: boolean,
): void {
  const { iconImg, countLab } = button;
  if (countLab.text === text) return;
  countLab.text = text;
  centre(button.width, withIcon ? [iconImg, countLab] : [countLab]);
}
