import type { dBMapView } from '../../../../interface/dragonboat';
import type { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import type { S_MONOPOLY_PLAY, S_MONOPOLY_SELECT } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { StoryOf } from '../cards/pools';
import { EventPage } from '../pages/eventPage';
import { type Move, planMoves, STAKES, type Throw, type Track } from './board';
import { BoatCell } from './cell';
import { COIN, dragonBoatPlan } from './plan';
import { diceItem, ingredientPanel, moving, trackOf } from './scenery';
import { ShopTab } from './shop';

const [SHOP, RANK, THINGS] = [0, 1, 2];
const ROW = 666;
const DRIFT = 300;
/** Where the boat is kept in the window. */
const VIEW = { x: 375, y: 100 };
/** A carp leaps in the middle of each map. */
const MIDDLE: Record<number, [x: number, y: number]> = { 1: [478, 771] };
const LAKE: [x: number, y: number] = [733, 695];

/** What a throw has begun. It lasts until the boat lies still. */
interface Trip {
  readonly moves: Move[];
  readonly storyId: number;
  /** What has been won on the way and isn't shown yet. */
  readonly gains: ItemInfo[];
  /** At the end of a round: whether he goes on to the next map. The server hasn't agreed yet. */
  choice?: boolean;
}

/** The river: dice row the boat round over water lilies, and what lies there is the player's. */
export class DragonBoatMapMediator extends EventPage<Bound<typeof dBMapView>> {
  protected readonly functionId = dragonBoatPlan.functionId;
  private stake = 0;
  private readonly cells = new Map<number, BoatCell>();
  private track!: Track;
  private boat!: BaseAnimation;
  private carp!: BaseAnimation;
  /** The cell on which the boat is seen. */
  private at = 0;
  private trip: Trip | null = null;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const { mapPanel, btn_do } = ui;
    this.trip = null;
    this.stake = 0;
    const narrowest = mapPanel.width;
    this.fitWindow(() => {
      mapPanel.setSize(Math.max(narrowest, StageUtil.stageWidth), StageUtil.stageHeight);
      mapPanel.setXY((ui.width - mapPanel.width) / 2, (ui.height - mapPanel.height) / 2);
      // The lilies lie where the buttons are, however wide the window is.
      mapPanel.map.x = -mapPanel.x;
      if (this.cells.size > 0) this.follow(false);
    });
    textureMgr.addPanelBg(mapPanel.map.bgLoader, 'bg_db.jpg');
    renderLoader(textureMgr, ui.iconLoader, COIN);
    renderLoader(textureMgr, btn_do.iconLoader, diceItem());
    this.boat = moving(this, mapPanel.map.npcView.aniShow, 'XLnpc_11', 'idle', 'model');
    this.boat.pos(0, -10);
    this.carp = moving(this, mapPanel.map.ani_qq, 'tx_event_002');
    moving(this, mapPanel.map.ani_gq, 'tx_event_001');
    this.bindButtons(activityId);
    this.showWith(ActivityCmd.DRAGON_BOAT_MAP_INFO, btn_do);
    this.listen(ActivityCmd.DRAGON_BOAT_MAP_INFO, this.onMap);
    this.listen(ActivityCmd.DRAGON_BOAT_MAP_ROLL, this.onThrow);
    this.listen(ActivityCmd.DRAGON_BOAT_MAP_ROLL_CLOSE, () => this.trip && this.next());
    this.listen(ActivityCmd.DRAGON_BOAT_MAP_SELECT, this.onAnswer);
    this.listen(ActivityCmd.CARD_STORY_UPDATE, this.showCounts);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showCounts);
    this.onRelease(() => this.clear());
    this.showCounts();
    controllers.events.getDBMapInfo(activityId);
    this.questions = [() => this.askAgain()];
  }

  private bindButtons(activityId: number): void {
    const { ui } = this;
    const { btn_do } = ui;
    const { module } = Mgr;
    const showThings = ingredientPanel(this, ui, (isShown) => {
      ui.show.selectedIndex = isShown ? 1 : 0;
    });
    for (const [button, page, words, act] of [
      [ui.btn_shop, SHOP, Words.riverShop, module.opener(ModuleId.DragonBoatShopModule, [activityId, ShopTab.packs])],
      [ui.btn_rank, RANK, Words.riverRanking, module.opener(ModuleId.DragonBoatRankModule)],
      [ui.btn_type, THINGS, Words.materials, showThings],
    ] as const) {
      button.show.selectedIndex = page;
      button.nameLab.text = clientText(words);
      this.whenStill(button, act);
    }
    this.whenStill(ui.btn_close, () => this.closeMe());
    // Whoever throws again before the answer is told to wait.
    this.addClickEvent(btn_do.btn_main, () => this.trip || this.throwDice());
    this.whenStill(btn_do.btn_add, module.opener(ModuleId.ItemSourceModule, [diceItem(), 'short']));
    this.addClickEvent(btn_do.btn_change, () => this.setStake((this.stake + 1) % STAKES.length));
    const story = Mgr.cfg.row('DragonBoat', activityId);
    if (story) this.addClickEvent(ui.btn_show, module.opener(ModuleId.CardStoryModule, [StoryOf.boat, story]));
    this.setStake(0);
  }

  /** A button that waits while the boat moves. */
  private whenStill(button: GObject, act: () => unknown): void {
    this.addClickEvent(button, () => {
      if (!this.trip && !Busy.isWorking('C_MONOPOLY_PLAY')) act.call(this);
    });
  }

  private setStake(stake: number): void {
    const { costLab, numLab } = this.ui.btn_do;
    this.stake = stake;
    costLab.text = `${clientText(Words.throwDice)}${STAKES[stake]}`;
    numLab.text = `X${STAKES[stake]}`;
  }

  private showCounts(): void {
    const { ui } = this;
    // What lies ahead of the boat is no news yet.
    if (!this.trip) ui.countLab.text = String(Mgr.data.getItemCount(COIN));
    ui.btn_do.countLab.text = String(Mgr.data.getItemCount(diceItem()));
    ui.btn_show.redPoint.visible = !Mgr.data.Activity.isStoryId(this.activityId);
  }

  // ---- the map
  private get data() {
    return Mgr.data.Activity.DragonBoat;
  }

  /** What was asked or chosen may have been lost with the line. Whoever asks for the map on the way has chosen to stay. */
  private askAgain(): void {
    const { trip, activityId } = this;
    if (!trip) controllers.events.getDBMapInfo(activityId);
    else if (trip.choice !== undefined) this.choose(trip.choice);
  }

  /** On the way it comes late, and the boat goes on; but it also comes when the server has refused a choice. */
  private onMap(): void {
    if (!this.trip || this.trip.choice !== undefined) this.drawMap();
  }

  private drawMap(): void {
    const { map } = this.ui.mapPanel;
    this.trip = null;
    this.clear();
    const { type, index } = this.data;
    const rows = [...Mgr.cfg.rowsBy('Monopoly', 'type', type)].sort((a, b) => a.posY - b.posY);
    if (rows.length === 0) return;
    this.track = trackOf(type);
    this.carp.pos(...this.carpPlace(type));
    for (const row of rows) {
      const cell = new BoatCell(row, this.textureMgr);
      map.itemView.addChild(cell.ui);
      this.cells.set(row.girdId, cell);
    }
    this.at = this.track.cell(index) ? index : this.track.first;
    this.cells.get(this.at)!.updateIn(true);
    const { x, y } = this.anchor();
    map.npcView.setXY(x, y);
    this.follow(false);
    this.face(false);
    this.showCounts();
  }

  /** Its holder stands in the middle of the first map. */
  private carpPlace(mapType: number): [x: number, y: number] {
    const [x, y] = MIDDLE[mapType] ?? LAKE;
    const { ani_qq } = this.ui.mapPanel.map;
    return [x - ani_qq.x, y - ani_qq.y];
  }

  private anchor(id = this.at): { x: number; y: number } {
    return this.cells.get(id)!.anchor;
  }

  /** Keeps the boat in the window. */
  private follow(isAnimated = true): void {
    const { ui } = this;
    const { mapPanel } = ui;
    const { x, y } = this.anchor();
    mapPanel.scrollPane?.setPosX(x - VIEW.x, isAnimated);
    mapPanel.scrollPane?.setPosY(y - VIEW.y - ui.height / 2, isAnimated);
  }

  /** Turns the bow to the next cell. The boat is drawn the other way round while it rows. */
  private face(isRowing: boolean): void {
    const [from, to] = [this.anchor(), this.anchor(this.track.after(this.at))];
    const [isLeft, isUp] = [to.x < from.x, to.y < from.y];
    const [rest, row] = isUp ? ['idle2', 'walk4'] : ['idle', 'walk3'];
    const isMirrored = isRowing ? isLeft !== isUp : isLeft === isUp;
    this.boat.scaleX = isMirrored ? -1 : 1;
    this.boat.play(isRowing ? row : rest, isRowing ? 1 : -1);
  }

  // ---- a throw
  private throwDice(): void {
    const count = STAKES[this.stake];
    const item = diceItem();
    if (this.cells.size === 0) return;
    if (Mgr.data.getItemCount(item) < count) Mgr.module.openModule(ModuleId.ItemSourceModule, [item, 'short']);
    else controllers.events.dbMapPlay(this.activityId, count);
  }

  private onThrow({ step, girdId, isSelect, plotId: storyId, roll, rewardItems }: S_MONOPOLY_PLAY): void {
    if (this.cells.size === 0) return;
    const way = { stop: step[0] ?? girdId, end: girdId, mayLeave: isSelect, storyId };
    this.setOut(way, rewardItems);
    // Without its screen nobody would say that the dice lie still.
    if (!Mgr.module.openModule(ModuleId.DragonBoatRollModule, roll)) this.next();
  }

  private setOut(way: Throw, gains: ReadonlyMap<number, number>): void {
    const moves = planMoves(this.track, this.at, way);
    this.trip = { moves, storyId: way.storyId, gains: ItemInfo.createItemsI(gains) };
  }

  private next(): void {
    const move = this.trip?.moves.shift();
    if (move?.does === 'row') this.goTo(move.to, ROW);
    else if (move?.does === 'drift') this.goTo(move.to, DRIFT);
    else if (move?.does === 'ask') this.ask();
    else {
      this.rest();
      const { activityId } = this;
      if (move?.does === 'game') Mgr.module.openNext(ModuleId.DragonBoatGameModule, activityId);
      if (move?.does === 'story') Mgr.module.openNext(ModuleId.DragonBoatChatModule, [activityId, move.id]);
    }
  }

  private goTo(id: number, ms: number): void {
    const { npcView } = this.ui.mapPanel.map;
    if (ms === ROW) this.face(true);
    this.follow();
    TweenUtil.clearTarget(npcView);
    TweenUtil.get(npcView)
      .to(this.anchor(id), ms)
      .call(() => {
        this.cells.get(this.at)!.updateIn(false);
        this.at = id;
        this.cells.get(id)!.updateIn(true);
        this.follow();
        if (this.trip?.moves[0]?.does !== 'row') this.face(false);
        this.next();
      });
  }

  private rest(): void {
    this.showGains();
    this.trip = null;
    this.showCounts();
  }

  /** They are the player's since the server has answered. */
  private showGains(): void {
    Mgr.ani.showItemsGet(this.trip?.gains.splice(0));
  }

  // ---- a round is complete
  private ask(): void {
    this.showGains();
    const content = clientText(Words.askBiggerLake);
    const [okFunc, cancelFun] = [true, false].map((isNext) => () => this.choose(isNext));
    CoreFunction.alert({ content, okFunc, cancelFun, isAwaited: true });
  }

  private choose(isNext: boolean): void {
    if (!this.trip) return;
    this.trip.choice = isNext;
    controllers.events.dbMapSelect(this.activityId, isNext);
  }

  private onAnswer({ isNext, girdId, rewardItems }: S_MONOPOLY_SELECT): void {
    if (!this.trip) return;
    this.setOut({ stop: girdId, end: 0, mayLeave: false, storyId: this.trip.storyId }, rewardItems);
    if (isNext) {
      this.showGains();
      this.drawMap();
    } else this.next();
  }

  // ---- the end
  private clear(): void {
    TweenUtil.clearTarget(this.ui.mapPanel.map.npcView);
    for (const cell of this.cells.values()) cell.dispose();
    this.cells.clear();
  }
}
