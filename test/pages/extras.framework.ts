import { LogMgr } from '../../extras/framework/log/logMgr';
import { AnimMoveHelper } from '../../extras/framework/motion/animMoveHelper';
import { ImageUtil } from '../../extras/framework/motion/imageUtil';
import { LotteryHelper } from '../../extras/framework/motion/lotteryHelper';
import { GameBootTips } from '../../extras/framework/services/gameBootTips';
import { SoundManager } from '../../extras/framework/sound/soundManager';
import { Tween } from '../../extras/framework/tween/tween';
import { ArtNumComponent, type DigitImage } from '../../extras/framework/ui/artNumComponent';
import { UIUtils } from '../../extras/framework/ui/uiUtils';
import { Paths } from '../../src/core/framework/assets/paths';
import { Ease } from '../../src/engine/display/ease';
import { Sprite } from '../../src/engine/display/sprite';
import { TextField } from '../../src/engine/display/text';
import { Touch } from '../../src/engine/display/touch';

const WAYS = ['linear', 'quadOut', 'backOut', 'bounceOut', 'elasticOut'] as const;

function box(layer: Sprite, x: number, y: number, color = '#6abf69', size = 80): Sprite {
  const node = new Sprite().pos(x, y).size(size, size);
  node.graphics.drawRoundRect(0, 0, size, size, 16, color);
  layer.addChild(node);
  return node;
}

function label(layer: Sprite, text: string, x: number, y: number, fontSize = 26): TextField {
  const field = Object.assign(new TextField(text), { fontSize, color: '#5a4632' });
  field.pos(x, y);
  layer.addChild(field);
  return field;
}

function button(layer: Sprite, text: string, x: number, y: number, tap: () => void): void {
  const node = new Sprite().pos(x, y).size(200, 64);
  node.touchThrough = false;
  node.graphics.drawRoundRect(0, 0, 200, 64, 20, '#fffaee');
  label(node, text, 20, 16);
  layer.addChild(node);
  node.on(Touch.CLICK, tap);
}

/** A digit of the rows of numbers. */
class Digit extends TextField implements DigitImage {
  gotoAndStop(frame: number): void {
    this.text = String(frame - 1);
  }
}

function row(layer: Sprite, text: string, y: number, displayType: number): void {
  label(layer, text, 30, y + 16, 22);
  const group = new Sprite().pos(330, y);
  layer.addChild(group);
  UIUtils.drawRoundRectFrame(group, '#c8a878', 340, 60, 12, 3);
  for (let i = 0; i < 6; i++) {
    const digit = Object.assign(new Digit(), { name: `num${i}`, fontSize: 44, bold: true, color: '#d0683c' });
    digit.pos(20 + 52 * i, 4).size(30, 50);
    group.addChild(digit);
  }
  ArtNumComponent.build(group, 'num', -1, displayType).setNum(2048);
}

/** What the framework has for screens to come: "?extra=framework&sample=tweens". */
export const samples: Record<string, (layer: Sprite) => unknown> = {
  tweens(layer) {
    WAYS.forEach((way, i) => {
      label(layer, way, 40, 190 + 140 * i);
      const node = box(layer, 200, 170 + 140 * i);
      Tween.get(node, true)
        .to({ x: 600 }, 900, Ease[way])
        .wait(300)
        .set({ alpha: 0.5 })
        .to({ x: 200, alpha: 1 }, 600)
        .wait(300);
    });
  },

  motion(layer) {
    const wheel = new Sprite().pos(375, 420);
    for (let i = 0; i < 8; i++) {
      const angle = (i * Math.PI) / 4;
      box(wheel, 200 * Math.cos(angle) - 40, 200 * Math.sin(angle) - 40, i ? '#f6c65b' : '#d0683c');
    }
    layer.addChild(wheel);
    const spin = new LotteryHelper();
    spin.addStep(1, 0, 400, 1);
    spin.addStep(1, 0, 0, 1);
    spin.addFinalStep(1, 0, 720 - (spin.totalDistance % 360));
    const turn = () => spin.start(null, ({ s }) => Object.assign(wheel, { rotation: s }));
    button(layer, '转一转', 275, 390, turn);
    turn();
    const bee = box(layer, 0, 0, '#5a4632', 30);
    new AnimMoveHelper().start(
      (t) => 360 + 260 * Math.sin(t),
      (t) => 900 + 90 * Math.sin(2 * t),
      (x, y) => bee.pos(x, y),
    );
    for (const [i, hop] of [ImageUtil.skip, ImageUtil.skip2].entries()) {
      const node = box(layer, 250 + 200 * i, 1150);
      UIUtils.applyPivotToCenterWithPos(node);
      const again = () => hop(node, again, node);
      again();
    }
  },

  pictures(layer) {
    const grey = box(layer, 60, 160);
    UIUtils.applyGray(grey);
    label(layer, 'applyGray', 160, 180);
    const frame = new Sprite().pos(60, 290);
    UIUtils.drawRoundRectFrame(frame, 0xd0683c, 200, 100, 24, 6);
    layer.addChild(frame);
    label(layer, 'drawRoundRectFrame', 280, 320);
    const small = new Sprite().pos(60, 440).scaleTo(0.5);
    layer.addChild(small);
    const moved = box(small, 0, 0, '#f6c65b', 160);
    UIUtils.moveLayer(moved, layer);
    label(layer, 'moveLayer', 160, 460);
    const scene = new Sprite().size(300, 120);
    box(scene, 0, 0);
    label(scene, '拍照', 100, 20, 44);
    layer.addChild(UIUtils.drawToSprite(scene).pos(60, 570));
    label(layer, 'drawToSprite', 380, 600);
  },

  numbers(layer) {
    const { NORMAL, NORMAL_WITH_ZERO, LEFT_ALIGN, CENTER, CENTER_WITH_BLANK } = ArtNumComponent;
    const ways = { NORMAL, NORMAL_WITH_ZERO, LEFT_ALIGN, CENTER, CENTER_WITH_BLANK };
    for (const [i, [name, type]] of Object.entries(ways).entries()) row(layer, name, 200 + 100 * i, type);
  },

  log() {
    const log = LogMgr.me;
    for (let i = 0; i < 60; i++) log.addLog(`${i} <b>一行日志</b>`);
    log.enable();
    log.print();
  },

  bootTips() {
    GameBootTips.instance.init();
    GameBootTips.instance.logTips('initializing system time...');
  },

  sounds(layer) {
    const sounds = SoundManager.instance;
    const [music, other] = ['bgm_pastorale_01', 'sgamebgm'].map((name) => Paths.getMusicPath(name));
    button(layer, '音乐一', 100, 300, () => sounds.playMusic(music, 0, 0, 1500));
    button(layer, '音乐二', 400, 300, () => sounds.playMusic(other, 0, 0, 1500));
    button(layer, '音效', 100, 420, () => sounds.playSound(Paths.getSoundPath('Sound_Common_01')));
    button(layer, '安静', 400, 420, () => sounds.stopAll());
  },
};
