/*
 * Shows a Delivery game and passes the player's taps on to it. The game holds the state; the
 * screen keeps only flower pieces and the values it last drew. Once begin has built the game and
 * wired the taps, move runs on each frame: it advances the game, places flights and cars, and
 * calls draw only if the game's change counter has moved. Purchases go through buy, which redraws
 * at once.
 */
import type {
  happyGameSendView,
  hg_sendCar,
  hg_sendCost,
  hg_sendFlowerItem,
  hg_sendList,
} from '../../../../../interface/happygame';
import { BaseAnimation } from '../../../../core/avatar/baseAnimation';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../../core/framework/time/timeMgr';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GComponent } from '../../../../engine/toolkit/component';
import { partOf } from '../../../../widgets/rewards';
import { GameId } from '../../park/games';
import { GameScreen } from '../../run/gameScreen';
import { parkScreen } from '../../run/parkScreen';
import { newPiece } from '../../run/pieces';
import { roll } from '../../run/random';
import { FIELDS } from './places';
import { type Car, Delivery, type Field, type Flight } from './rules';

type Bed = Bound<typeof hg_sendList>;
type Tag = Bound<typeof hg_sendCost>;
type CarView = Bound<typeof hg_sendCar>;
type Flower = Bound<typeof hg_sendFlowerItem>;
const SECOND = 1000;
const CARS = 3;
const ENOUGH = '#542326';
const LACKING = '#FF0000';

const pictureOf = (name: string): string => Paths.getHappyGame(`send_${name}`);

/** Fields send their flowers over belts to cars that want them. */
export class HappyGameSendMediator extends GameScreen<Bound<typeof happyGameSendView>> {
  protected readonly rules = { gameId: GameId.SEND, background: 'bg_send.jpg', canRevive: true, waitsOnLeave: true };
  private game!: Delivery;
  /**
   * The piece that shows each flight. A flight keeps its piece until the game drops it from its
   * flights.
   */
  private readonly flying = new Map<Flight, Flower>();
  /** Pieces that can fly again. */
  private idle: Flower[] = [];
  /**
   * Value of game.changes at the last draw; move redraws when the two differ.
   */
  private drawn = -1;
  private nextTick = 0;
  private finished = 0;

  protected begin(): void {
    const { ui } = this;
    const level = Mgr.cfg.row('HGSendLevel', this.level);
    // Without a level row the round ends as lost before the frame callback is added, so move never
    // runs without a game.
    if (!level) {
      this.end(false);
      return;
    }
    this.game = new Delivery(level, roll);
    // Each goal takes two lines of text, so the card is taller when the level has both.
    ui.taskCard.height = level.finishCoin && level.finishOrder ? 156 : 94;
    this.flying.clear();
    this.idle = [];
    this.drawn = -1;
    // Starts from zero again, or draw would compare the new round's count with that of the last
    // one.
    this.finished = 0;
    for (let place = 0; place < FIELDS; place++) this.showField(place);
    for (let i = 0; i < CARS; i++) this.showCar(i);
    // The side is used as horizontal scale: -1 mirrors the left figure, 1 leaves the right one as
    // it is.
    this.showHelper(ui.ani_left, 'npc_04', -1);
    this.showHelper(ui.ani_right, 'npc_05', 1);
    this.addClickEvent(ui.cost_left, () => this.buy(() => this.game.hire('hasPicker')), false);
    this.addClickEvent(ui.cost_right, () => this.buy(() => this.game.hire('hasSender')), false);
    this.draw();
    TimeMgr.me.addFrame(this.move, this);
    // Takes off the same function and owner that were added, so no frame reaches the game after
    // release.
    this.onRelease(() => TimeMgr.me.removeFrame(this.move, this));
    this.start(level.time);
  }

  protected override revive(): void {
    this.game.hurry();
    super.revive();
  }

  /**
   * The name must exist in the view, since the result is used without a check. Callers build it
   * from a place or index, such as list2 or costCar1.
   */
  private part<T extends GComponent>(name: string): T {
    return partOf<T>(this.ui, name)!;
  }

  private showField(place: number): void {
    // Fields are looked up by place, not by position in the array, because a level need not use
    // every place. A place without a field hides its bed and gets no tap handlers.
    const field = this.game.fields.find((one) => one.place === place);
    const bed = this.part<Bed>(`list${place}`);
    bed.visible = field !== undefined;
    if (!field) return;
    // All five items harvest the same field, so it doesn't matter which one is tapped.
    for (const item of [bed.item0, bed.item1, bed.item2, bed.item3, bed.item4]) {
      this.textureMgr.addGLoader(item.flowerLoader, pictureOf(`${field.flower}_b`));
      this.addClickEvent(item, () => this.harvest(field), false);
    }
    for (const i of [0, 1]) {
      this.textureMgr.addGLoader(this.part<Flower>(`flower${place}${i}`).flowerLoader, pictureOf(`${field.flower}_s`));
    }
    this.addClickEvent(this.part(`cost${place}`), () => this.buy(() => this.game.raise(field)), false);
  }

  private showCar(index: number): void {
    const car = this.game.cars[index];
    if (!car) return;
    this.textureMgr.addGLoader(this.part<CarView>(`car${index}`).carLoader, pictureOf('car'));
    // Car 0 has no price tag, so only the others can be bought.
    if (index > 0) this.addClickEvent(this.part(`costCar${index}`), () => this.buy(() => this.game.buyCar(car)), false);
  }

  private showHelper(place: GComponent, name: string, side: number): void {
    const figure = place.addSprite(BaseAnimation.create('skel'), 0, 0);
    figure.scaleX = side;
    figure.play('idle', -1);
    figure.load(name, 'model');
  }

  // ---- play

  private move(): void {
    const { game } = this;
    const now = serverTime();
    // Ticks need an open screen and a running clock, but the update below runs regardless, so what
    // is under way still arrives. A tick at 10000 sets the next to 11000; if that frame comes at
    // 11020, the following one is due at 12020, and lost time is not made up.
    if (this.isOpen && this.clock.isRunning && now >= this.nextTick) {
      this.nextTick = now + SECOND;
      game.tick(now);
    }
    game.update(now);
    // Pieces of ended flights are freed before flights are drawn, so a new flight can reuse one in
    // the same frame. Deleting the current entry doesn't disturb the iteration of a Map.
    for (const [flight, flower] of this.flying) {
      if (game.flights.has(flight)) continue;
      this.flying.delete(flight);
      flower.visible = false;
      this.idle.push(flower);
    }
    for (const flight of game.flights) this.drawFlight(flight, now);
    for (const car of game.cars) {
      const { x, y } = car.at(now);
      this.part(`car${car.index}`).setXY(x, y);
    }
    // Flights and cars are placed on every frame, while texts, tags and stocks are redrawn only
    // after a change.
    if (this.drawn !== game.changes) this.draw();
    if (game.isWon) this.end(true);
  }

  private drawFlight(flight: Flight, now: number): void {
    const at = flight.at(now);
    // A flight without a position at this time takes no piece yet.
    if (!at) return;
    let flower = this.flying.get(flight);
    if (!flower) {
      flower = this.idle.pop() ?? newPiece<Flower>(this, 'hg_sendFlowerItem', this.ui.itemPanel);
      flower.visible = true;
      // A reused piece may still carry the flower of its last flight, so the picture is set again.
      this.textureMgr.addGLoader(flower.flowerLoader, pictureOf(`${flight.flower}_s`));
      this.flying.set(flight, flower);
    }
    flower.setXY(at.x, at.y);
  }

  private harvest(field: Field): void {
    if (!this.isOpen) return;
    this.playSoundEffect('Sound_Common_02');
    this.game.harvest(field, serverTime());
  }

  private buy(pay: () => boolean): void {
    // pay makes the purchase itself and answers whether it succeeded. It must not run once the
    // screen is closed, so isOpen is checked first.
    if (!this.isOpen || !pay()) return;
    this.playSoundEffect('Sound_Common_05');
    this.draw();
  }

  // ---- what is shown

  private draw(): void {
    const { ui, game } = this;
    const { finishCoin, finishOrder, flowerNpcCost, sendNpcCost } = game.level;
    // The sound is due only when the count has risen since the last draw, so the old value must be
    // compared before it is overwritten below.
    if (game.finished > this.finished) this.playSoundEffect('Sound_Right_01');
    this.finished = game.finished;
    this.drawn = game.changes;
    ui.coinLab.text = String(game.coins);
    // A goal of 0 is falsy and filtered out, so a level with finishCoin 0 and finishOrder 5 shows
    // only the carts.
    ui.taskLab.text = [
      finishCoin && `${clientText(Words.coinsEarned)}\n${HtmlUtil.getNumText(game.earned, finishCoin)}`,
      finishOrder && `${clientText(Words.cartsFilled)}\n${HtmlUtil.getNumText(game.finished, finishOrder)}`,
    ]
      .filter(Boolean)
      .join('\n');
    for (let place = 0; place < FIELDS; place++) this.drawField(place);
    for (let i = 0; i < CARS; i++) this.drawCar(i, game.cars[i]);
    this.drawHelper(ui.ani_left, ui.cost_left, game.hasPicker, flowerNpcCost);
    this.drawHelper(ui.ani_right, ui.cost_right, game.hasSender, sendNpcCost);
  }

  /** Whoever isn't there yet is a price. */
  private drawHelper(figure: GComponent, tag: Tag, isHired: boolean, price: number): void {
    figure.visible = isHired;
    // A negative price means that there is no offer. With 30 coins, a price of 50 still shows its
    // tag, in the lacking colour, and -1 shows none.
    this.drawTag(tag, isHired || price < 0 ? undefined : price);
  }

  private drawField(place: number): void {
    const { game } = this;
    const field = game.fields.find((one) => one.place === place);
    // At most two flowers are shown: a stock of 1 shows the first, and 2 or more show both.
    // Without a field neither is visible.
    for (const i of [0, 1]) this.part(`flower${place}${i}`).visible = (field?.stock ?? 0) > i;
    const price = field && game.fieldPrice(field);
    // Unlike the tags of helpers and cars, this one stays hidden until the coins suffice.
    this.drawTag(this.part<Tag>(`cost${place}`), price !== undefined && game.coins >= price ? price : undefined, true);
  }

  private drawCar(index: number, car?: Car): void {
    const view = this.part<CarView>(`car${index}`);
    view.visible = car?.isOpen ?? false;
    if (index > 0) this.drawTag(this.part<Tag>(`costCar${index}`), car && !car.isOpen ? car.price : undefined);
    // A car shows no order while its drive is set, even if it has one.
    const order = car?.drive ? undefined : car?.order;
    view.show.selectedIndex = order ? 1 : 0;
    if (!order) return;
    this.textureMgr.addGLoader(view.iconLoader, pictureOf(`${order.flower}_b`));
    view.countLab.text = HtmlUtil.getNumText(order.has, order.need);
  }

  /** Nothing to buy: no tag. */
  private drawTag(tag: Tag, price: number | undefined, isUp = false): void {
    tag.visible = price !== undefined;
    tag.img_up.visible = isUp;
    if (price !== undefined) {
      tag.countLab.text = HtmlUtil.getColorText(String(price), this.game.coins >= price ? ENOUGH : LACKING);
    }
  }
}

export const screens = [parkScreen(ModuleId.HappyGameSendModule, 'happyGameSendView', HappyGameSendMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
