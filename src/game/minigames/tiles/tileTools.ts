import type { happyGameDeleteView } from '../../../../interface/happygame';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import type { TileTable } from './tileTable';

/** What the player can do besides taking tiles, as the messages number it. */
export const Tool = { shuffle: 1, undo: 2, lift: 3 } as const;
export type Tool = (typeof Tool)[keyof typeof Tool];

/** How often each can be used in a round: for nothing, and at most. */
interface Uses {
  readonly freshTimes: number;
  readonly maxFresh: number;
  readonly undoTimes: number;
  readonly maxUndo: number;
  readonly topTimes: number;
  readonly maxTop: number;
}
/** Pages of a tool's button. */
const Left = { more: 0, free: 1, none: 2 } as const;

/** The three tools under the tray. Once the free uses are spent, `more` asks whether the player wants another. */
export class TileTools {
  private readonly tools;

  constructor(
    screen: BaseRender<Bound<typeof happyGameDeleteView>>,
    private readonly table: TileTable,
    uses: Uses,
    private readonly more: (tool: Tool) => void,
  ) {
    const { btn_fresh, btn_undo, btn_top } = screen.ui;
    const { board } = table;
    this.tools = [
      {
        tool: Tool.shuffle,
        button: btn_fresh,
        name: 'icon_happy_06',
        refusal: () => '',
        free: uses.freshTimes,
        most: uses.maxFresh,
        used: 0,
        work: () => table.shuffle(),
      },
      {
        tool: Tool.undo,
        button: btn_undo,
        name: 'icon_happy_05',
        free: uses.undoTimes,
        most: uses.maxUndo,
        used: 0,
        work: () => table.undo(),
        refusal: () => (board.canUndo ? '' : Words.noTileToUndo),
      },
      {
        tool: Tool.lift,
        button: btn_top,
        name: 'icon_happy_04',
        free: uses.topTimes,
        most: uses.maxTop,
        used: 0,
        work: () => table.lift(),
        refusal: () => (board.tray.length > 0 ? '' : Words.noTilesInTray),
      },
    ];
    for (const [page, one] of this.tools.entries()) {
      one.button.status.selectedIndex = page;
      renderLoaderByAtlas(one.button.nameLoader, TITLES, one.name);
      screen.addClickEvent(one.button, () => this.use(one));
    }
    this.draw();
  }

  /** The player has got one more use. */
  add(tool: Tool): void {
    for (const one of this.tools) if (one.tool === tool) one.free++;
    this.draw();
  }

  private use(one: (typeof this.tools)[number]): void {
    if (this.table.isBusy) return;
    const refusal = one.refusal() || (one.used >= one.most ? Words.toolUsedUp : '');
    if (refusal) {
      Msg.promptText(refusal);
      return;
    }
    if (one.free === 0) {
      this.more(one.tool);
      return;
    }
    one.free--;
    one.used++;
    one.work();
    this.draw();
  }

  private draw(): void {
    for (const { button, free, used, most } of this.tools) {
      button.numStatus.selectedIndex = free > 0 ? Left.free : used >= most ? Left.none : Left.more;
      button.countLab.text = String(free);
    }
  }
}
