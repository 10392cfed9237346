import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import type { GTextField } from '../../../engine/toolkit/textField';
import { countDown } from '../../../widgets/countDown';
import { coverWindow } from '../../../widgets/render/fit';
import { renderDFlower } from '../../../widgets/render/flowers';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { partOf, partsOf, rewardId } from '../../../widgets/rewards';
import { type Purse, timeLeft } from '../pages/dresses';
import { type Pool, PoolInfo, StoryOf } from './pools';
import { RARE_EFFECT } from './turningCard';

/** What every page of a pool has; `poolPage` of interface/kit/pool.ts lays it out. */
export interface PoolUi extends GComponent {
  bgLoader: GLoader;
  aniShow: GComponent;
  nameLoader: GLoader;
  desLab: GTextField;
  luckLab: GObject;
  luckDesLab: GObject;
  luckRect: GObject;
  btn_1: GObject;
  btn_2: GObject;
  btn_info: GObject & { desLab: GObject };
  timeLab: GObject & { text: string };
  /** Takes all taps while the cards fly. */
  rect: GObject;
  aniShow2?: GComponent;
  timeBg?: GObject;
  btn_show?: GObject & { redPoint: GObject };
  btn_flower?: GObject;
  /** Lets the second button draw fifty instead of ten. */
  btn_change?: GObject;
}

interface PoolLook {
  /** The keys of the words on the buttons and of the guarantee. */
  draw?: string;
  guarantee?: string;
  /** The price is told in draws, not in what they cost. */
  isInDraws?: boolean;
  /** Whose story it has, if not that of cards. */
  story?: number;
  /** A pool that is there no more has no record of who drew what. */
  hasRecord?(pool: Pool): boolean;
  /** Where the page shows what a draw takes and what it brings besides, if not in parts of its own. */
  purses?: readonly [taken: Purse, brought: Purse];
  /** What a draw begins with, when it isn't sent at once. It can be paid for. */
  begin?(pool: Pool, count: number): void;
}

const [ONE, TEN, FIFTY] = [1, 10, 50];
const EVENT = 4;
const TIP = { text: 1, down: 5, x: 50, y: -100 };
/** How soon a button can be used again when its draw was refused or got lost (ms). */
const LOOK = 200;

/** What was drawn last hasn't been seen yet: its page would come with the next cards instead. */
const isUnseen = () => [ModuleId.CardAlertModule, ModuleId.CardShowAlertModule].some((id) => Mgr.module.isLoading(id));

const costOf = (cell: CfgItem | undefined, times = 1): string => (cell ? String(Number(cell.value) * times) : '');

/**
 * A pool on its page: its flower, how luck stands, and the draws. Cards, spring, the worker's event and the eternal flower
 * have one. The page makes it when it wakes, and shows a pool in it:
 *
 *     const view = new PoolView(this, this.ui, { guarantee: Words.legendaryPrizeWithin, story: StoryOf.event });
 *     view.show(pool, endTime * 1000, () => this.end());
 */
export class PoolView {
  pool!: Pool;
  private readonly asked = new Set<number>();
  private effect: BaseAnimation | null = null;
  private many = TEN;

  constructor(
    private readonly screen: BaseRender,
    private readonly ui: PoolUi,
    private readonly look: PoolLook = {},
  ) {
    coverWindow(ui.rect, ui);
    this.cover();
    this.keepReady(RARE_EFFECT);
    ui.btn_info.desLab.text = clientText(Words.details);
    ui.luckDesLab.text = clientText(Words.moreDrawsMoreLuck);
    this.bind();
    screen.showWith(ActivityCmd.CARD_UPDATE, ui.luckLab);
    screen.listen(ActivityCmd.CARD_UPDATE, () => this.update());
    screen.listen(ActivityCmd.CARD_VIEW_UPDATE, () => this.update());
    // What a draw takes and brings is seen when the cards are.
    screen.listen(MainCmd.AMOUNT_UPDATE, () => this.isDrawing || this.update());
    screen.listen(MainCmd.REDPOINT_CARD, () => this.update());
    for (const news of [ActivityCmd.CARD_DRAW_START, ActivityCmd.CARD_DRAW_END])
      screen.listen(news, () => this.cover());
    screen.every(LOOK, () => this.free());
    screen.onRelease(() => this.effect?.recover());
  }

  /** Shows another pool. `over` is called when its time has come (server ms). */
  show(pool: Pool, end: number, over: () => void): void {
    const { ui, screen } = this;
    const { textureMgr } = screen;
    this.pool = pool;
    textureMgr.addPanelBg(ui.bgLoader, pool.img_bg);
    textureMgr.addGLoader(ui.nameLoader, Paths.getWordImg(pool.img_logo));
    ui.nameLoader.setXY(pool.logoX, pool.logoY);
    ui.desLab.text = clientText(this.look.guarantee ?? Words.legendaryCardWithin, pool.baodi);
    if (pool.desColor) ui.desLab.color = pool.desColor;
    this.showFlower();
    this.showEffect();
    for (const part of [ui.timeLab, this.part('timeBg')]) if (part) part.visible = pool.showTime === 1;
    const [flowers, story] = [this.part('btn_flower'), this.part('btn_show')];
    if (flowers) flowers.visible = pool.showFlowers.length > 0;
    if (story) story.visible = !!pool.flowerShow;
    this.showPrices();
    this.update();
    countDown(screen, ui.timeLab, end, timeLeft, over);
    if (this.asked.has(pool.activityId)) return;
    this.asked.add(pool.activityId);
    if (pool.aniName) this.keepReady(pool.aniName);
    controllers.events.getCardInfo(pool.activityId);
  }

  /** Brings in an effect before it is needed: the cards would be there before it, and a rare one gone. */
  private keepReady(name: string): void {
    const effect = this.ui.addSprite(BaseAnimation.create('skel'));
    effect.visible = false;
    effect.load(name, 'effect');
    this.screen.onRelease(() => effect.recover());
  }

  /** One that not all pages have. */
  private part<N extends 'aniShow2' | 'timeBg' | 'btn_show' | 'btn_flower'>(name: N): PoolUi[N] {
    return partOf<NonNullable<PoolUi[N]>>(this.ui, name);
  }

  private bind(): void {
    const { ui, screen, look } = this;
    const open = Mgr.module.openModule.bind(Mgr.module);
    screen.addClickEvent(ui.btn_1, () => this.draw(ui.btn_1, ONE));
    screen.addClickEvent(ui.btn_2, () => this.draw(ui.btn_2, this.many));
    screen.addClickEvent(ui.btn_info, () => {
      const hasRecord = look.hasRecord?.(this.pool) ?? true;
      open(ModuleId.CardInfoModule, [this.pool.activityId, hasRecord ? PoolInfo.withRecord : PoolInfo.alone]);
    });
    const [flowers, story] = [this.part('btn_flower'), this.part('btn_show')];
    if (flowers) {
      screen.addClickEvent(flowers, () => open(ModuleId.ShowFlowerModule, this.pool.showFlowers));
    }
    if (story) {
      screen.addClickEvent(story, () => open(ModuleId.CardStoryModule, [look.story ?? StoryOf.cards, this.pool]));
    }
    const change = partOf<GObject>(ui, 'btn_change');
    if (change) {
      screen.addClickEvent(change, () => {
        this.many = this.otherMany;
        this.showPrices();
      });
    }
  }

  private get otherMany(): number {
    return this.many === TEN ? FIFTY : TEN;
  }

  private showFlower(): void {
    const { ui, pool, screen } = this;
    ui.aniShow.visible = pool.d_flower !== 0;
    if (pool.d_flower) renderDFlower(screen, ui.aniShow, pool.d_flower, EVENT);
    ui.aniShow.setXY(pool.flowerX, pool.flowerY);
    ui.aniShow.setScale(pool.scaleX, pool.scaleY);
  }

  private showEffect(): void {
    const { pool } = this;
    const place = this.part('aniShow2');
    this.effect?.recover();
    this.effect = null;
    if (!place) return;
    place.visible = pool.otherSkel !== '';
    if (!pool.otherSkel) return;
    place.setXY(pool.otherX, pool.otherY);
    this.effect = place.addSprite(BaseAnimation.create('skel'));
    this.effect.play('animation', -1);
    this.effect.load(pool.otherSkel, 'effect');
  }

  private showPrices(): void {
    const { ui, pool, look, many } = this;
    const { textureMgr } = this.screen;
    const [cost] = pool.costItems;
    const words = clientText(look.draw ?? Words.drawCards);
    const change = partOf<GObject>(ui, 'btn_change');
    if (change) change.text = clientText(Words.drawOther, this.otherMany);
    const icons = [
      ...partsOf<GLoader>(ui, ['costIcon1', 'costIcon2']).map((icon) => [icon, cost] as const),
      ...this.purseParts('iconLoader'),
    ];
    for (const [icon, cell] of icons) if (cell) renderLoader(textureMgr, icon, rewardId(cell), false);
    for (const [i, count] of [ONE, many].entries()) {
      [ui.btn_1, ui.btn_2][i].text = `${words}X${count}`;
      const label = partOf<GObject>(ui, `costLab${i + 1}`);
      if (label) label.text = look.isInDraws ? `X${count}` : costOf(cost, count);
    }
  }

  /** Icons or amounts, each with what it shows. */
  private purseParts<N extends keyof Purse>(name: N): (readonly [part: Purse[N], item: CfgItem | undefined])[] {
    const { ui, pool, look } = this;
    const [cost, gain] = [pool.costItems[0], pool.rewardItems[0]];
    const [taken, brought] = look.purses ?? [];
    return [
      ...partsOf<Purse[N]>(ui, [name, `${name}2`]).map((part) => [part, cost] as const),
      ...partsOf<Purse[N]>(ui, [`${name}1`]).map((part) => [part, gain] as const),
      ...(taken ? [[taken[name], cost] as const] : []),
      ...(brought ? [[brought[name], gain] as const] : []),
    ];
  }

  /** What the player has, and how luck stands. */
  private update(): void {
    const { ui, pool, screen } = this;
    if (!pool) return;
    const { CardDraws } = Mgr.data.Main;
    for (const [label, cell] of this.purseParts('countLab')) {
      label.text = cell ? String(Mgr.data.getItemCount(rewardId(cell))) : '';
    }
    ui.luckLab.text = String(CardDraws.getCurrentLuck(pool.activityId));
    const story = this.part('btn_show');
    if (story) story.redPoint.visible = !Mgr.data.Activity.isStoryId(pool.activityId);
    const all = clientText(Words.totalDraws) + CardDraws.getMaxLuck(pool.activityId);
    screen.removeTip(ui.luckRect);
    screen.addTip(ui.luckRect, TIP.text, TIP.down, all, TIP.x, TIP.y);
  }

  private draw(button: GObject, count: number): void {
    const { pool, look } = this;
    const short = pool.costItems.find((cell) => Mgr.data.getItemCount(rewardId(cell)) < Number(cell.value) * count);
    if (short) {
      Mgr.module.openModule(ModuleId.ItemSourceModule, [rewardId(short), 'short']);
      return;
    }
    // One draw after the other: what begins with a game couldn't be left without paying.
    if (Busy.isWorking('C_LOTTERY') || isUnseen()) Msg.promptText(Words.stillWorking);
    else if (look.begin) look.begin(pool, count);
    else controllers.events.getCard(pool.activityId, count);
    button.touchable = !Busy.isWorking('C_LOTTERY');
  }

  /** The last draw may have been made on another page, or before this one was closed and opened again. */
  private get isDrawing(): boolean {
    return Mgr.data.Main.CardDraws.isDrawing;
  }

  private cover(): void {
    this.ui.rect.visible = this.isDrawing;
    this.free();
  }

  /** A draw that was refused, or whose answer got lost, leaves the buttons as they were. */
  private free(): void {
    if (this.isDrawing || Busy.isWorking('C_LOTTERY')) return;
    for (const button of [this.ui.btn_1, this.ui.btn_2]) button.touchable = true;
  }
}
