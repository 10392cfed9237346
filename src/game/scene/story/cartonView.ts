import type { cartonView, firstCloud } from '../../../../interface/main';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { stage } from '../../../engine/display/stage';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { SimpleView } from '../popups/simpleView';

type Step = Cfg<'Carton'>;
type UI = Bound<typeof cartonView>;

const Page = { talk: 0, clouds: 1, picture: 2, talkOver: 3 } as const;
const Speaker = { right: 1, left: 2 } as const;

/** Where each of four clouds is when they are gone, and when they cover the corner. */
const clouds = [
  { away: { x: 1443, y: 0 }, closed: { x: 1043, y: 346 } },
  { away: { x: 0, y: -501 }, closed: { x: 621, y: -101 } },
  { away: { x: 0, y: 156 }, closed: { x: 812, y: 556 } },
  { away: { x: 0, y: 433 }, closed: { x: 868, y: 33 } },
] as const;
/** How far the clouds of a corner close into the window. */
const REACH = 750;
/** Pictures are drawn as wide as this: what a wider window has beside them is the garden, so that they show all they tell. */
const PICTURE_WIDTH = 1010;

/** What a story shows over the map: people who talk, clouds, pictures. */
export class CartonView extends SimpleView<UI> {
  /** The player wants to see the next step, or the end. */
  onContinue: () => void = () => {};
  onSkip: () => void = () => {};

  constructor() {
    super('main', 'cartonView', 'newbie');
  }

  override onCreated(): void {
    const { view } = this;
    this.fit();
    stage.on('resize', this.fit, this);
    view.btn_skip.y = 180;
    view.btn_skip.onClick(() => this.onSkip());
    view.clickRect.onClick(() => this.onContinue());
    view.dialog_box.onClick(() => {
      SoundMgr.me.playEffect('Sound_Common_02');
      this.onContinue();
    });
    view.status.selectedIndex = Page.picture;
  }

  private fit(): void {
    const { view } = this;
    const { stageWidth, stageHeight } = StageUtil;
    const left = (view.width - stageWidth) / 2;
    const top = (view.height - stageHeight) / 2;
    view.setXY(-left, -top);
    for (const part of [view.clickRect, view.rect]) {
      part.setXY(left, top);
      part.setSize(stageWidth, stageHeight);
    }
    const pictureWidth = Math.min(stageWidth, PICTURE_WIDTH);
    for (const picture of [view.imgLoader1, view.imgLoader2]) {
      picture.setXY((view.width - pictureWidth) / 2, top);
      picture.setSize(pictureWidth, stageHeight);
    }
    const right = left + stageWidth;
    const bottom = top + stageHeight;
    view.box1.setXY(left, top);
    view.box2.setXY(right, top);
    view.box3.setXY(left, bottom);
    view.box4.setXY(right, bottom);
    // In wide windows they grow until they meet in the middle.
    const size = Math.max(1, stageWidth / 2 / REACH);
    for (const box of this.boxes) box.setScale(Math.sign(box.scaleX) * size, Math.sign(box.scaleY) * size);
  }

  /** Its pictures go with it. */
  override showView(): void {
    for (const box of this.boxes) {
      for (const [i, cloud] of cloudsOf(box).entries()) {
        this.textureMgr.addGLoader(cloud, Paths.getMainPath(i === 0 ? 'cloud1' : 'cloud2'));
      }
    }
    this.textureMgr.addPanelBg(this.view.chatLoader.loader, 'chat.png');
    super.showView();
  }

  override hideView(): void {
    this.textureMgr.destroy();
    super.hideView();
  }

  set skipVisible(isVisible: boolean) {
    this.view.btn_skip.visible = isVisible;
  }

  updateCarton(step: Step): void {
    const { btn_skip } = this.view;
    btn_skip.width = btn_skip.desLab.width + 100;
    this.steps[step.type]?.(step);
  }

  private readonly steps: Record<number, ((step: Step) => void) | undefined> = {
    1: (step) => this.moveClouds(step, 'closed'),
    2: (step) => {
      this.moveClouds(step, 'away');
      SoundMgr.me.playEffect('Sound_SpeedUp_01');
    },
    5: (step) => this.talk(step, Speaker.left, Page.talk),
    6: (step) => this.talk(step, Speaker.right, Page.talk),
    8: (step) => this.showPicture(step),
    9: (step) => this.chat(step),
    10: (step) => this.talk(step, Speaker.left, Page.talkOver),
    11: (step) => this.talk(step, Speaker.right, Page.talkOver),
  };

  private get boxes() {
    const { box1, box2, box3, box4 } = this.view;
    return [box1, box2, box3, box4];
  }

  /** One cloud after the other. */
  private moveClouds({ moveTime }: Step, to: 'closed' | 'away'): void {
    this.view.status.selectedIndex = Page.clouds;
    this.view.desLab.visible = false;
    for (const box of this.boxes) {
      for (const [i, cloud] of cloudsOf(box).entries()) {
        const from = clouds[i][to === 'closed' ? 'away' : 'closed'];
        cloud.setXY(from.x, from.y);
        const part = to === 'closed' ? i + 1 : 4 - i;
        tween(cloud, { ...clouds[i][to] }, (part * moveTime) / 4);
      }
    }
  }

  private talk({ role, isRoleC, name, dialog }: Step, speaker: number, page: number): void {
    const { status, dialog_box: box, clickRect, chatLoader } = this.view;
    status.selectedIndex = page;
    const isOver = page === Page.talkOver;
    clickRect.visible = !isOver;
    if (isOver) chatLoader.visible = false;
    box.status.selectedIndex = speaker;
    const [portrait, label] = speaker === Speaker.left ? [box.role_1, box.nameLab1] : [box.role_2, box.nameLab2];
    this.textureMgr.addGLoader(portrait, Paths.getRoleImg(role));
    portrait.scaleX = isRoleC === 1 ? -1 : 1;
    label.text = clientText(name);
    box.txt_dialog.text = clientText(dialog);
  }

  /** It fades in over the last one. */
  private showPicture({ dialog, moveTime }: Step): void {
    const { status, clickRect, chatLoader, imgLoader1, imgLoader2 } = this.view;
    status.selectedIndex = Page.picture;
    clickRect.visible = false;
    chatLoader.visible = false;
    imgLoader2.alpha = 0;
    this.textureMgr.addPanelBg(imgLoader2, `${dialog}.jpg`);
    tween(imgLoader2, { alpha: 1 }, moveTime, () => this.textureMgr.addPanelBg(imgLoader1, `${dialog}.jpg`));
  }

  /** The player can go on when the strip has arrived. */
  private chat({ dialog, mapY, endY, moveTime }: Step): void {
    const { status, clickRect, chatLoader } = this.view;
    status.selectedIndex = Page.picture;
    clickRect.visible = false;
    chatLoader.chatLab.text = clientText(dialog);
    chatLoader.visible = true;
    chatLoader.y = mapY;
    tween(chatLoader, { y: endY }, moveTime, () => (clickRect.visible = true));
  }
}

const cloudsOf = ({ cloud1, cloud2, cloud3, cloud4 }: Bound<typeof firstCloud>) => [cloud1, cloud2, cloud3, cloud4];

function tween(target: GObject, values: Record<string, number>, ms: number, done?: () => void): void {
  TweenUtil.clearTarget(target);
  const chain = TweenUtil.get(target).to(values, ms);
  if (done) chain.call(done);
}
