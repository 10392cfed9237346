import type { dailyRecordView } from '../../../../interface/main';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import type { Record } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { bindArrows, showArrows } from '../../../widgets/arrows';
import { renderLoader } from '../../../widgets/render/itemIcons';

const { Gold, Exp, Diamond, Coupon } = FixedItemId;

/** What is told of a day: what came in, and what was done for it. */
const earnings = { gold: Gold, exp: Exp, diamond: Diamond, praise: Coupon };
const deeds = ['harvest', 'sale', 'order', 'box'] as const;

/** 20260305 is 2026/03/05. */
export const dayText = (day: number): string =>
  [Math.floor(day / 10_000), ...[Math.floor(day / 100) % 100, day % 100].map(StringUtil.fixedNumber)].join('/');

/** What the player did on each of the last days. */
export class DailyRecordMediator extends BaseRender<Bound<typeof dailyRecordView>> {
  private records: readonly Record[] = [];
  private index = -1;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const icons = [ui.iconImg1, ui.iconImg2, ui.iconImg3, ui.iconImg4];
    for (const [i, itemId] of Object.values(earnings).entries()) {
      renderLoader(this.textureMgr, icons[i], itemId);
    }
    bindArrows(this, ui, (by) => this.show(this.index + by));
    this.addClickEvent(ui.btn_sure, this.closeMe);
    this.listen(MainCmd.DAILY_RECORD_UPDATE, this.onRecords);
    this.records = [];
    this.show(-1);
    controllers.main.getRecord();
    Mgr.local.addTodayOpen(TodayOpenType.DAILY_RECORD);
    this.dispatch(MainCmd.REDPOINT_MENU);
  }

  override sleep(): void {
    this.records = [];
    super.sleep();
  }

  private get pairs() {
    const { ui } = this;
    return [
      [ui.desLab11, ui.desLab12],
      [ui.desLab21, ui.desLab22],
      [ui.desLab31, ui.desLab32],
      [ui.desLab41, ui.desLab42],
    ];
  }

  private onRecords(): void {
    this.records = Mgr.data.Main.DailyRecord.records;
    this.show(this.records.length - 1);
  }

  private show(index: number): void {
    const { ui, records } = this;
    const record = records[index];
    this.index = index;
    showArrows(ui, index, records.length);
    ui.timeLab.text = record ? clientText(Words.recordDate, dayText(record.time)) : '';
    const values = [ui.valueLab1, ui.valueLab2, ui.valueLab3, ui.valueLab4];
    for (const [i, name] of keysOf(earnings).entries()) values[i].text = String(record?.[name] ?? '');
    for (const [i, name] of deeds.entries()) {
      const [words, count] = this.pairs[i];
      count.text = String(record?.[name] ?? '');
      words.x = ui.bg_w.x + (ui.bg_w.width - words.width - count.width) / 2;
      count.x = words.x + words.width;
    }
  }
}

const keysOf = <T extends object>(table: T) => Object.keys(table) as (keyof T)[];
