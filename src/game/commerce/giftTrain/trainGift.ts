import type { trainCar, trainGiftView } from '../../../../interface/traingift';
import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { countDown } from '../../../widgets/countDown';
import { turnLight } from '../../../widgets/lights';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { showReward } from '../../../widgets/rewards';
import { buyTrainGift } from './buyCarriage';
import { firstShown, SHOWN } from './trainWindow';

type Car = Bound<typeof trainCar>;
type Gift = Cfg<'PropGift'>;

/** The way of the train: right, down, left, down, and right again. */
const PLACES = [
  [22, 14],
  [309, 14],
  [309, 285],
  [22, 285],
  [22, 572],
  [309, 572],
] as const;
/** Where the next car comes from, and where the first one vanishes: its middle. */
const [ENTRY, EXIT] = [
  [596, 572],
  [160, 129],
] as const;
const MOVE = 300;
const FREE = 0;

/** A train of gifts. When the first car has been taken it goes, and the others move on. */
export class TrainGiftMediator extends BaseRender<Bound<typeof trainGiftView>> {
  private activityId = 0;
  private chain: readonly Gift[] = [];
  /** Those that are shown, by the ids of their gifts; the first of them stands there in the chain. */
  private readonly cars = new Map<number, Car>();
  private first = 0;
  private isMoving = false;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const activity = Mgr.way.firstActivity(ActAndFunType.Train_Gift);
    this.activityId = activity?.activityId ?? 0;
    this.chain = [...Mgr.cfg.rowsBy('PropGift', 'activityId', this.activityId)].sort((a, b) => a.indexId - b.indexId);
    this.isMoving = false;
    textureMgr.addPanelBg(ui.bgLoader, 'train_bg.png');
    for (const line of [ui.lineLoader1, ui.lineLoader2]) textureMgr.addPanelBg(line, 'train_middle.png');
    textureMgr.addPanelBg(ui.downLoader, 'train_down.png');
    if (activity?.actName) ui.titleLab.text = clientText(activity.actName);
    this.listen(CommonActivityCmd.TRAIN_GIFT_UPDATE, this.update);
    this.onRelease(() => this.clear());
    controllers.offers.getTrainGiftInfo(this.activityId);
    const words = Number(activity?.param) === 1 ? Words.giftTimeLeft : Words.trainLeavesIn;
    const left = (seconds: number) => clientText(words, TimeUtil.secondsToHMS(seconds));
    countDown(this, ui.timeLab, 1000 * (activity?.endTime ?? 0), left, () => {
      this.closeMe();
      Mgr.way.updateActivity();
    });
    Mgr.local.addTodayOpen(TodayOpenType.TRAIN_GIFT);
    this.dispatch(MainCmd.REDPOINT_TRAINGIFT);
  }

  private get taken() {
    return Mgr.data.CommonActivity.TrainGift;
  }

  private update(): void {
    if (this.isMoving) return;
    const last = this.chain.findIndex(({ indexId }) => indexId === this.taken.maxTrain);
    const first = firstShown(this.chain.length, last);
    if (this.cars.size > 0 && first === this.first + 1) this.moveOn();
    else if (this.cars.size > 0 && first === this.first) this.drawCars();
    else this.fill(first);
  }

  private fill(first: number): void {
    this.clear();
    this.first = first;
    for (const [place, gift] of this.chain.slice(first, first + SHOWN).entries()) this.add(gift, PLACES[place]);
  }

  private add(gift: Gift, [x, y]: readonly [number, number]): Car {
    const car = UIPackage.createObject('traingift', 'trainCar') as Car;
    this.cars.set(gift.indexId, car);
    this.ui.trainBox.addChild(car);
    car.setXY(x, y);
    this.addClickEvent(car.btn_do, () => this.take(gift));
    this.draw(car, gift);
    return car;
  }

  private drawCars(): void {
    for (const gift of this.chain) {
      const car = this.cars.get(gift.indexId);
      if (car) this.draw(car, gift);
    }
  }

  /** The first car vanishes; the others take the places before them, and the next one comes from the right. */
  private moveOn(): void {
    const gone = this.chain[this.first];
    const car = this.cars.get(gone.indexId)!;
    this.isMoving = true;
    TweenUtil.get(car)
      .to({ scaleX: 0, scaleY: 0, x: EXIT[0], y: EXIT[1] }, MOVE)
      .call(() => {
        this.remove(gone.indexId);
        this.first++;
        const shown = this.chain.slice(this.first, this.first + SHOWN);
        this.add(shown[SHOWN - 1], ENTRY);
        for (const [place, { indexId }] of shown.entries()) {
          const [x, y] = PLACES[place];
          const way = TweenUtil.get(this.cars.get(indexId)!).to({ x, y }, MOVE);
          if (place === SHOWN - 1) way.call(() => this.arrive());
        }
      });
  }

  private arrive(): void {
    this.isMoving = false;
    this.drawCars();
    // Another one may have been taken meanwhile.
    this.update();
  }

  private isLocked({ before }: Gift): boolean {
    return before !== -1 && !this.taken.isTaken(before);
  }

  private draw(car: Car, gift: Gift): void {
    const { indexId, type, rechargeId, rewardItems } = gift;
    const isDouble = rewardItems.length > 1;
    const [isTaken, isLocked, isFree] = [this.taken.isTaken(indexId), this.isLocked(gift), type === FREE];
    car.isDouble.selectedIndex = isDouble ? 1 : 0;
    car.isFree.selectedIndex = isFree ? 1 : 0;
    showReward(this, { iconLoader: car.iconLoader0, countLab: car.countLab0 }, rewardItems[0]);
    if (isDouble) showReward(this, { iconLoader: car.iconLoader1, countLab: car.countLab1 }, rewardItems[1]);
    this.textureMgr.addGLoader(car.img_free, Paths.getWordImg('free_img'));
    const words = isFree
      ? clientText(isTaken ? Words.claimed : Words.claim)
      : `${Config.MoneyStr}${Mgr.cfg.getPrice(rechargeId)}`;
    const style = isTaken || isLocked ? ButtonStyle.grey : isFree ? ButtonStyle.green : ButtonStyle.orange;
    renderBtn(car.btn_do, words, style);
    car.btn_do.visible = !isFree || !isLocked;
    car.lockImg.visible = isLocked;
    const lights = isDouble ? [car.img_light0, car.img_light1] : [car.img_light3];
    for (const light of [car.img_light0, car.img_light1, car.img_light3]) {
      light.visible = !isTaken && !isLocked && lights.includes(light);
      if (light.visible) turnLight(this, light);
    }
  }

  private take(gift: Gift): void {
    const { indexId, type } = gift;
    if (this.isMoving || this.taken.isTaken(indexId) || this.isLocked(gift)) return;
    if (type === FREE) controllers.offers.getTrainGiftReward(this.activityId, indexId);
    else buyTrainGift(indexId);
  }

  private remove(indexId: number): void {
    const car = this.cars.get(indexId);
    if (!car) return;
    this.cars.delete(indexId);
    TweenUtil.clearTarget(car);
    for (const icon of [car.iconLoader0, car.iconLoader1]) this.removeTip(icon);
    this.removeClickEvent(car.btn_do);
    car.dispose();
  }

  private clear(): void {
    for (const indexId of [...this.cars.keys()]) this.remove(indexId);
  }
}
