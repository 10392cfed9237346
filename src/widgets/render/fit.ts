import type * as common from '../../../interface/common';
import { clientText } from '../../core/framework/text/clientTexts';
import { StringUtil } from '../../core/framework/text/stringUtil';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import { StageUtil } from '../../core/ui/layers/stageUtil';
import { stage } from '../../engine/display/stage';
import type { Bound } from '../../engine/toolkit/bound';
import type { Controller } from '../../engine/toolkit/controller';
import type { GObject } from '../../engine/toolkit/object';
import type { GProgressBar } from '../../engine/toolkit/progressBar';
import type { GTextField } from '../../engine/toolkit/textField';

/** A catcher of taps reaches this far beyond what the player sees. */
const OVERLAP = 200;
const TIP_MARGIN = 30;
const SMALLEST_FONT = 1;

function shrink(label: GTextField, size: number, text: string, isTooLarge: () => boolean): void {
  label.fontSize = size;
  label.text = text;
  while (label.fontSize > SMALLEST_FONT && isTooLarge()) label.fontSize -= 1;
}

function cover(this: GObject, view: GObject): void {
  const { stageWidth, stageHeight } = StageUtil;
  this.setXY((view.width - stageWidth) / 2 - OVERLAP, (view.height - stageHeight) / 2 - OVERLAP);
  this.setSize(stageWidth + 2 * OVERLAP, stageHeight + 2 * OVERLAP);
}

/** How the shared button looks. */
export const ButtonStyle = { green: 1, orange: 2, grey: 3, plain: 4 } as const;

/** One line, cut where the width ends. A Chinese character is as wide as two others. */
export function renderSaveLab(label: GTextField, text: string, width: number): void {
  const capacity = 2 * Math.floor(width / label.fontSize);
  const letters = [...text];
  let used = 0;
  const end = letters.findIndex((letter) => (used += StringUtil.isChinese(letter) ? 2 : 1) >= capacity);
  label.text = end < 0 ? text : `${letters.slice(0, Math.max(0, end - 2)).join('')}...`;
}

export function renderAdaptiveLabel(label: GTextField, fontSize: number, maxWidth: number, text: string): void {
  label.singleLine = true;
  label.autoSize = 'both';
  shrink(label, fontSize, text, () => label.width > maxWidth);
}

export function renderAdaptiveLabelWithChangeLine(
  label: GTextField,
  fontSize: number,
  maxHeight: number,
  text: string,
): void {
  label.singleLine = false;
  label.autoSize = 'height';
  shrink(label, fontSize, text, () => label.height > maxHeight);
}

/** Puts the words into the middle of their parent or of a sibling. */
export function renderLabelCenter(label: GTextField, box: GObject): void {
  const start = label.parent === box ? 0 : box.x - box.width * box.pivotX;
  label.x = start + (box.width - label.textWidth) / 2 + label.pivotX * label.width;
}

/** What is left of today, or of a later day. */
export function renderTimeTip(tip: Bound<typeof common.timeTip> | null | undefined, key = '', days = 0): void {
  if (!tip) return;
  const left = TimeUtil.secondsToHMS((TimeUtil.dayZeroTime(days) - serverTime()) / 1000);
  tip.timeLab.text = key ? clientText(key, left) : left;
  tip.time_bg.width = tip.timeLab.textWidth + TIP_MARGIN;
}

/** Covers the window with a part of a screen: nothing below it can be touched, unless it can't be touched itself. */
export function coverWindow(rect: GObject, view: GObject): void {
  rect.displayObject.touchEnabled = rect.touchable;
  cover.call(rect, view);
  view.on('resize', cover, rect);
  turnsPage(rect);
}

const turnPage = () => stage.turnPage(true);

/** A quick second tap still means what lay there before this part of a screen came or went. */
export function turnsPage(part: GObject): void {
  part.displayObject.on('visibleChanged', turnPage);
}

/** Puts parts in a row with these gaps between them. */
export function renderImgOrLab(parts: readonly GObject[], gaps: readonly number[]): void {
  if (parts.length < 2 || gaps.length !== parts.length - 1) return;
  for (const [i, gap] of gaps.entries()) parts[i + 1].x = parts[i].x + parts[i].width + gap;
}

export function renderBtn(button: Bound<typeof common.com_btn_1>, text: string, style: number): void {
  const label = [button.label_green, button.label_orange, button.label_gray, button.label_label][style - 1];
  if (!label) return;
  button.status.selectedIndex = style - 1;
  label.text = text;
}

export function renderCheckBox(box: { status: Controller }, isTicked: boolean): void {
  box.status.selectedIndex = isTicked ? 1 : 0;
}

/** A share too small to draw shows nothing. */
export function renderPbAndSlider(bar: GProgressBar, value: number, setsValue: boolean): void {
  if (setsValue) bar.value = value;
  const part = bar.getChild('bar');
  if (part) part.visible = value !== bar.min && value / (bar.max - bar.min) >= 0.01;
}

/** The largest picture of a film that leaves a side of the stage free. */
export function getVideoSize(): { width: number; height: number } {
  let [width, height] = [720, 1280];
  while (width > StageUtil.stageWidth && height > StageUtil.stageHeight) {
    width -= 9;
    height -= 16;
  }
  return { width, height };
}
