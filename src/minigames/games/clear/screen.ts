/*
 * Plays a round of the tile game and manages its three tools. begin builds the table from a rolled
 * layout, then the tools that act on it, wires the buttons and starts play; the table reports back
 * through its won and full callbacks. The tools differ in their data and two small functions, so
 * one method handles all their clicks and one draws all their buttons. Their counters live in the
 * tool objects and are built anew with each begin.
 */
import type { happyGameDeleteView } from '../../../../interface/happygame';
import { VideoEnum } from '../../../config/ids';
import { clientText } from '../../../framework/text/clientTexts';
import { CommonUtil } from '../../../hud/render/commonUtil';
import { Msg } from '../../../platform/prompt/msg';
import { Mgr } from '../../../session/locator/mgr';
import type { Bound } from '../../../toolkit/bound';
import { ModuleId } from '../../../ui/screen/moduleId';
import { defineScreen, type Screen } from '../../../ui/screen/screen';
import { GameId } from '../../park/games';
import { GameScreen } from '../../run/gameScreen';
import { roll } from '../../run/random';
import { oneLayout } from '../../tiles/tileBoard';
import { TileTable, type Tool } from '../../tiles/tileTable';

/**
 * Pages of a tool button's numStatus, not amounts.
 */
const Uses = { video: 0, free: 1, spent: 2 } as const;

/** A tool of the round: some uses are free, some more cost a video each, and then it is spent. */
interface Help {
  readonly button: Tool;
  /** The page of its button, and its name among the pictures of words. */
  readonly look: number;
  readonly name: string;
  readonly videoId: number;
  readonly place: string;
  readonly question: string;
  readonly most: number;
  /**
   * Uses at hand: the round's free ones at first, plus one for each video.
   */
  free: number;
  /**
   * Counts the times the tool has worked, whether the use was free or came from a video. The limit
   * in most applies to this sum.
   */
  used: number;
  /** Why it can't be used now, as a text's key. */
  refusal(): string;
  work(): void;
}

/** Flower tiles in layers: three of a kind clear each other in the tray. */
export class HappyGameDeleteMediator extends GameScreen<Bound<typeof happyGameDeleteView>> {
  protected readonly rules = { gameId: GameId.DELETE, background: 'surprisefindbg.jpg' };
  private table!: TileTable;
  private tools: Help[] = [];

  protected begin(): void {
    const layout = oneLayout(Mgr.cfg.rows('HGDelete'), roll);
    this.table = new TileTable(this, layout, this.row, { won: () => this.end(true), full: () => this.onFull() });
    // The tools hold on to the table and its board, so the table has to be built first.
    this.tools = this.makeTools();
    for (const tool of this.tools) {
      const { button, look, name, videoId, place } = tool;
      button.status.selectedIndex = look;
      CommonUtil.renderLoaderByAtlas(button.nameLoader, CommonUtil.TitleRes, name);
      this.addClickEvent(button, () => this.use(tool));
      this.reportOffer(videoId, place);
    }
    this.drawTools();
    this.play();
  }

  protected setOpen(isOpen: boolean): void {
    const { itemPanel, btn_fresh, btn_undo, btn_top } = this.ui;
    // Tiles and tools are switched together; with the tiles alone, a tool could still change a
    // closed board.
    for (const part of [itemPanel, btn_fresh, btn_undo, btn_top]) part.touchable = isOpen;
  }

  protected override askToLeave(): void {
    // While the table is busy a wish to leave is dropped, unless the round is already over.
    if (this.isOver || !this.table.isBusy) super.askToLeave();
  }

  private onFull(): void {
    const goOn = () => {
      // The same lift as the top tool's, but without touching that tool's counters. It comes
      // before play goes on with a tray that was full.
      this.table.lift();
      this.play();
    };
    this.offerRevive(clientText('CN_2063'), goOn, this.table.board.left);
  }

  /**
   * A lost round passes on what is left on the board, a won one passes undefined. The default
   * applies only when the caller gives no number of its own.
   */
  protected override end(isWon: boolean, left = isWon ? undefined : this.table.board.left): void {
    super.end(isWon, left);
  }

  private makeTools(): Help[] {
    const { ui, row, table } = this;
    const { board } = table;
    return [
      {
        ...{ button: ui.btn_fresh, look: 0, name: 'icon_happy_06', videoId: VideoEnum.video_15 },
        ...{ place: '消除游戏刷新次数', question: 'CN_2002', free: row.freshTimes, most: row.maxFresh, used: 0 },
        // Shuffling has no condition of its own, so only the common limit can refuse it.
        refusal: () => '',
        work: () => table.shuffle(),
      },
      {
        ...{ button: ui.btn_undo, look: 1, name: 'icon_happy_05', videoId: VideoEnum.video_16 },
        ...{ place: '消除游戏回溯次数', question: 'CN_2001', free: row.undoTimes, most: row.maxUndo, used: 0 },
        // Checked at each click, as whether there is a move to undo changes during the round.
        refusal: () => (board.canUndo ? '' : 'CN_999'),
        work: () => table.undo(),
      },
      {
        ...{ button: ui.btn_top, look: 2, name: 'icon_happy_04', videoId: VideoEnum.video_20 },
        ...{ place: '消除游戏上置次数', question: 'CN_2062', free: row.topTimes, most: row.maxTop, used: 0 },
        refusal: () => (board.tray.length > 0 ? '' : 'CN_2064'),
        work: () => table.lift(),
      },
    ];
  }

  private use(tool: Help): void {
    // A click while the table is busy is ignored without a message and costs no use.
    if (this.table.isBusy) return;
    // The tool's own reason goes before the common limit. With 1 free use and a most of 3, the
    // first use is free, the next two need a video each, and a fourth try is refused.
    const refusal = tool.refusal() || (tool.used >= tool.most ? 'CN_1000' : '');
    if (refusal) {
      Msg.prompLang(refusal);
      return;
    }
    if (tool.free > 0) {
      tool.free--;
      tool.used++;
      tool.work();
    } else {
      // The video only adds a use; the tool does its work on the next click. The callback runs on
      // its own, so it has to redraw the buttons itself.
      this.offerHelp(tool.videoId, clientText(tool.question), tool.place, () => {
        tool.free++;
        this.drawTools();
      });
    }
    this.drawTools();
  }

  private drawTools(): void {
    for (const { button, free, used, most } of this.tools) {
      // With 2 uses at hand the button shows the free page; with none, it shows the video page
      // while used is below most, and the spent page from then on.
      button.numStatus.selectedIndex = free > 0 ? Uses.free : used >= most ? Uses.spent : Uses.video;
      button.countLab.text = String(free);
    }
  }
}

/**
 * Ties the mediator to its module id and to the view component its type is bound to.
 */
export const screens: readonly Screen[] = [
  defineScreen({
    id: ModuleId.HappyGameDeleteModule,
    package: 'happygame',
    component: 'happyGameDeleteView',
    autoDispose: true,
    mediator: HappyGameDeleteMediator,
  }),
];
