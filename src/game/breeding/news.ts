import type { cultivateCompleteTip, flowerAlert, vaseAlert } from '../../../interface/cultivate';
import { FlowerNews, WayId } from '../../core/config/ids';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import { TweenUtil } from '../../core/framework/tween/tweenUtil';
import { Mgr } from '../../core/session/locator/mgr';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { Ease } from '../../engine/display/ease';
import type { Bound } from '../../engine/toolkit/bound';
import type { GComponent } from '../../engine/toolkit/component';
import type { GObject } from '../../engine/toolkit/object';
import { playBurst } from '../../widgets/burst';
import { renderLoader } from '../../widgets/render/itemIcons';

/** How long its card takes to open, and then the thing itself (ms). */
const [OPENS, GROWS] = [350, 400];

/** What is new, and what comes after it. */
interface News {
  id: number;
  done?: (() => void) | null;
}

/**
 * Tells of something new. However it is closed, whatever waits for it goes on: the rewards that are shown one after the
 * other hang on it.
 */
export abstract class NewsMediator<UI extends GComponent = any, Data = unknown> extends BaseRender<UI, Data> {
  private shown: News | null = null;

  protected abstract get news(): News;
  /** What is told when it has closed. */
  protected readonly told: readonly string[] = [MainCmd.COLLECT_EXCHANGE_UPDATE, MainCmd.REWARD_ALERT_CLOSE];

  override awake(): void {
    super.awake();
    // Something else may still be on the screen.
    this.goOn();
    this.shown = this.news;
    this.playSoundEffect('Sound_Congratulation_01');
  }

  override sleep(): void {
    super.sleep();
    this.goOn();
  }

  /** It grows out of its card, and the light comes with it. */
  protected present(place: GComponent, thing: GObject): void {
    thing.setScale(0);
    TweenUtil.get(thing)
      .wait(OPENS)
      .then(() => playBurst(this, place, 'tx_gonxihuode_01'))
      .to({ scaleX: 1, scaleY: 1 }, GROWS, Ease.backOut);
    this.onRelease(() => TweenUtil.clearTarget(thing));
  }

  private goOn(): void {
    if (!this.shown) return;
    const { id, done } = this.shown;
    this.shown = null;
    Mgr.ani.showItemGet(id, 0);
    // What comes next may be this screen again, and it opens only when it has closed.
    TimeMgr.me.doNext(() => {
      done?.();
      for (const name of this.told) this.dispatch(name);
    });
  }
}

/** A flower that can be bred from now on. */
export class FlowerAlertMediator extends NewsMediator<
  Bound<typeof flowerAlert>,
  [flowerId: number, kind: number, done?: () => void]
> {
  protected get news() {
    const [id, , done] = this.openData;
    return { id, done };
  }

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [id] = this.openData;
    const row = Mgr.cfg.row('Flower', id);
    const { leadsOn } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'new_flower.png');
    ui.nameLab.text = Mgr.cfg.getItemName(id);
    ui.btn_go.title.fontSize = leadsOn ? 26 : 40;
    ui.btn_go.title.text = clientText(leadsOn ? Words.breedThisFlower : Words.okay);
    ui.desLab.text = row ? clientText(row.meaning) : '';
    if (row) renderLoader(textureMgr, ui.flowerLoader, id);
    this.present(ui.effectContainer, ui.flowerLoader);
    this.addClickEvent(ui.btn_go, this.go, false);
  }

  private get leadsOn(): boolean {
    return this.openData[1] === FlowerNews.LeadsOn;
  }

  private go(): void {
    if (this.leadsOn) {
      // What follows this window sees that the player has gone there.
      Mgr.way.goto(WayId.Breeding);
      Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.CultivateModule]);
    }
    this.closeMe();
  }
}

/** A vase that the player owns now. */
export class VaseAlertMediator extends NewsMediator<Bound<typeof vaseAlert>, [vaseId: number, done?: () => void]> {
  protected get news() {
    const [id, done] = this.openData;
    return { id, done };
  }

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [id] = this.openData;
    textureMgr.addPanelBg(ui.bgLoader, 'new_vase.png');
    ui.nameLab.text = Mgr.cfg.getItemName(id);
    renderLoader(textureMgr, ui.iconLoader, id);
    this.present(ui.effectContainer, ui.iconLoader);
    this.addClickEvent(ui.btn_go, this.closeMe, false);
  }
}

export class CultivateTipMediator extends BaseRender<Bound<typeof cultivateCompleteTip>, string> {
  override awake(): void {
    super.awake();
    this.ui.txt_tip.text = this.openData;
    this.addClickEvent(this.ui.btn_sure, this.closeMe, false);
  }
}
