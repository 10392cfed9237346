import type { collectFilter, collectFilter2 } from '../../../interface/collect';
import { clientText } from '../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import type { GObject } from '../../engine/toolkit/object';

type QualityPanel = Bound<typeof collectFilter>;
type OwnedPanel = Bound<typeof collectFilter2>;
type Box = QualityPanel['cb_1'];

const QUALITIES = [1, 2, 3, 4, 5] as const;

/** What can be asked of a thing. */
export interface Filterable {
  isOwned: boolean;
  quality: number;
  name: string;
}

export class Filter {
  /** Both or neither of the next two: it doesn't matter whether the player has it. */
  showHave = false;
  showNoHave = false;
  readonly showQuality = new Set<number>();
  filterStr = '';

  get asksForOwned(): boolean {
    return this.showHave !== this.showNoHave;
  }

  passes({ isOwned, quality, name }: Filterable): boolean {
    if (this.asksForOwned && isOwned !== this.showHave) return false;
    if (this.showQuality.size > 0 && !this.showQuality.has(quality)) return false;
    return name.toUpperCase().includes(this.filterStr.toUpperCase());
  }
}

/** The two panels that narrow a screen's lists: flowers by quality too, vases only by owner and name. */
export class FilterPanels {
  filter = new Filter();
  private readonly panels: readonly [QualityPanel, OwnedPanel];

  /** A tap on `rect`, which lies behind the panels, puts them away. */
  constructor(
    private readonly screen: BaseRender,
    private readonly rect: GObject,
    flowers: QualityPanel,
    vases: OwnedPanel,
    private readonly changed: () => void,
  ) {
    this.panels = [flowers, vases];
    for (const panel of this.panels) {
      this.bind(panel.cb_have, clientText(Words.alreadyOwned), () => (this.filter.showHave = !this.filter.showHave));
      this.bind(panel.cb_nohave, clientText(Words.notOwned), () => (this.filter.showNoHave = !this.filter.showNoHave));
      panel.input.offAll('input');
      panel.input.onInput(() => {
        this.filter.filterStr = panel.input.text;
        changed();
      }, this);
    }
    for (const quality of QUALITIES) {
      const box = flowers[`cb_${quality}`];
      box.desLab.color = HtmlUtil.qualityColor(quality);
      this.bind(box, clientText(`FQ_${quality}`), () => this.turnQuality(quality));
    }
    screen.addClickEvent(rect, () => this.hide(), false);
    this.clear();
  }

  toggle(panel: 0 | 1): void {
    const isOpen = this.rect.visible;
    this.hide();
    this.rect.visible = !isOpen;
    this.panels[panel].visible = !isOpen;
  }

  hide(): void {
    for (const part of [this.rect, ...this.panels]) part.visible = false;
  }

  clear(): void {
    this.filter = new Filter();
    for (const panel of this.panels) panel.input.text = '';
    this.tick();
    this.hide();
  }

  private bind(box: Box, words: string, turn: () => void): void {
    box.desLab.text = words;
    const onTap = () => {
      turn();
      this.tick();
      this.changed();
    };
    this.screen.addClickEvent(box, onTap, false);
  }

  private turnQuality(quality: number): void {
    const { showQuality } = this.filter;
    if (!showQuality.delete(quality)) showQuality.add(quality);
  }

  private tick(): void {
    const { showHave, showNoHave, showQuality } = this.filter;
    for (const { cb_have, cb_nohave } of this.panels) {
      cb_have.cb.selected = showHave;
      cb_nohave.cb.selected = showNoHave;
    }
    for (const quality of QUALITIES) this.panels[0][`cb_${quality}`].cb.selected = showQuality.has(quality);
  }
}
