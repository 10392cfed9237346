import type { farmFightListView, ff_fight_item } from '../../../../interface/farmfight';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showHead } from '../../../widgets/heads';
import { ButtonStyle, renderBtn, renderSaveLab } from '../../../widgets/render/fit';
import { fieldName, goToField } from './visits';

const NAME_WIDTH = 300;
const LISTED = [1, 2, 3] as const;
/** The places of a field. */
const PLACES = [1, 2, 3, 4, 5, 6] as const;
/** The list is as high as it has rows. */
const BOX = { height: 1085, row: 152 };

type Row = Bound<typeof ff_fight_item>;

/** Players whose carts can be robbed: some of the neighbours, and those who have robbed the player. */
export class FarmFightListMediator extends BaseRender<Bound<typeof farmFightListView>> {
  /** The end of the list that was too old. */
  private asked = -1;

  override awake(): void {
    super.awake();
    const { ui, box } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'ff_list_bg.png');
    this.textureMgr.addGLoader(box.listLoader1, Paths.getWordImg('ff_list_1'));
    this.textureMgr.addGLoader(box.listLoader2, Paths.getWordImg('ff_list_2'));
    box.visible = false;
    this.addClickEvent(box.btn_fresh, this.refresh, false);
    this.listen(CommonActivityCmd.FARM_FIGHT_LIST_UPDATE, this.show);
    Mgr.local.addTodayOpen(TodayOpenType.FARM_FIGHT_LIST);
    this.dispatch(MainCmd.REDPOINT_FF);
    this.asked = -1;
    controllers.offers.getFarmFightList();
  }

  private get data() {
    return Mgr.data.CommonActivity.FarmFighting;
  }
  private get box() {
    return this.ui.show.box;
  }

  private show(): void {
    const { box, data } = this;
    const { nearbyIds, badIds, listFreshTime } = data;
    // An old list is asked for once more.
    if (listFreshTime <= serverTime() && listFreshTime !== this.asked) {
      this.asked = listFreshTime;
      controllers.offers.getFarmFightList();
      return;
    }
    box.visible = true;
    box.height = BOX.height - BOX.row * (LISTED.length - Math.min(LISTED.length, badIds.length));
    for (const [i, place] of LISTED.entries()) {
      this.drawRow(box[`nearby${place}`], nearbyIds[i]);
      this.drawRow(box[`bad${place}`], badIds[i]);
    }
    this.showWait();
  }

  /** Until the player may ask for other neighbours. */
  private showWait(): void {
    const { box, data } = this;
    const isWaiting = data.listFreshCD > serverTime();
    renderBtn(box.btn_fresh, clientText(Words.refresh), isWaiting ? ButtonStyle.grey : ButtonStyle.green);
    box.timeLab.visible = isWaiting;
    if (!isWaiting) stopCountDown(this, box.timeLab);
    else {
      const words = (seconds: number) => clientText(Words.newNeighboursIn, TimeUtil.secondsToHMS(seconds));
      countDown(this, box.timeLab, data.listFreshCD, words, () => this.showWait());
    }
  }

  private refresh(): void {
    if (this.data.listFreshCD <= serverTime()) controllers.offers.freshFarmFightList();
  }

  private drawRow(row: Row, id: number | undefined): void {
    row.visible = id !== undefined;
    if (id === undefined) return;
    this.addClickEvent(row.btn_go, () => goToField(this, id), false);
    showHead(this, row.head, Mgr.data.Main.getPlayer(id));
    renderSaveLab(row.nameLab, clientText(Words.playersCartYard, fieldName(id)), NAME_WIDTH);
    const kinds = PLACES.flatMap((place) => this.data.getBox(id, place)?.kind ?? []);
    for (const [i, place] of PLACES.entries()) {
      const slot = row[`car${place}`];
      slot.visible = i < kinds.length;
      if (!slot.visible) continue;
      this.textureMgr.addGLoader(slot.carLoader, Paths.getFlowerWar(kinds[i].icon));
      slot.levelLab.text = `Lv.${kinds[i].level}`;
    }
    row.desLab.text = clientText(Words.noCartsYet);
    row.desLab.visible = kinds.length === 0;
  }
}
