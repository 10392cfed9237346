import type { springCollectItem, springCollectView } from '../../../../interface/spring';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { ButtonStyle, renderBtn, renderPbAndSlider } from '../../../widgets/render/fit';
import { type Album, albumOf } from '../pages/album';
import { EventPage } from '../pages/eventPage';

export type SetRow = Cfg<'Collect'>;

/** How many sets of each series have been taken, and the reward for all of them. */
export class SpringCollectMediator extends EventPage<Bound<typeof springCollectView>> {
  protected readonly functionId = ActAndFunType.SPRING;
  private album!: Album<SetRow>;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui, textureMgr, activityId } = this;
    this.album = albumOf(Mgr.cfg.rowsBy('Collect', 'activityId', activityId));
    textureMgr.addPanelBg(ui.bgLoader, 'spring_collect.jpg');
    for (const [i, [row, name]] of (
      [
        [ui.item0, Words.springFlowers],
        [ui.item1, Words.springHome],
      ] as const
    ).entries()) {
      textureMgr.addPanelBg(row.bgLoader, `spring_collect${i}.png`);
      row.nameLab.text = clientText(name);
      const page = [activity, this.album.series[i], i + 1] as const;
      this.addClickEvent(row, () => Mgr.module.openModule(ModuleId.SpringCollectDetailModule, page));
    }
    ui.btn_get.touchable = true;
    this.addClickEvent(ui.btn_get, this.claim);
    this.showTime(ui.timeLab, (seconds) => clientText(Words.eventTimeLeft) + TimeUtil.secondsToWordHMS(seconds));
    this.showWith(ActivityCmd.COLLECT_UPDATE, ui.item0.countLab, ui.item1.countLab);
    this.listen(ActivityCmd.COLLECT_UPDATE, this.draw);
    this.draw();
    controllers.events.getCollectInfo(activityId);
  }

  private isTaken(set: SetRow): boolean {
    return Mgr.data.Activity.isCollect(this.activityId, set.index);
  }
  /** The last reward, while it can be claimed. */
  private get due(): SetRow | undefined {
    const { whole, series } = this.album;
    return whole && !this.isTaken(whole) && series.flat().every((set) => this.isTaken(set)) ? whole : undefined;
  }

  private draw(): void {
    const { ui, album } = this;
    this.drawSeries(ui.item0, album.series[0]);
    this.drawSeries(ui.item1, album.series[1]);
    const isTaken = !!album.whole && this.isTaken(album.whole);
    renderBtn(
      ui.btn_get,
      clientText(isTaken ? Words.claimed : Words.claim),
      this.due ? ButtonStyle.green : ButtonStyle.grey,
    );
  }

  private drawSeries(row: Bound<typeof springCollectItem>, sets: readonly SetRow[]): void {
    const taken = sets.filter((set) => this.isTaken(set)).length;
    const isDone = taken >= sets.length;
    row.img_get.visible = isDone;
    row.countLab.text = `${taken}/${sets.length}`;
    renderPbAndSlider(row.pb, isDone ? 100 : (taken / sets.length) * 100, true);
  }

  private claim(): void {
    const { due, activityId } = this;
    if (due) controllers.events.getCollectReward(activityId, due.index);
  }
}
