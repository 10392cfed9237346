import { AppEnvironment } from '../../framework/environment';

export interface LayerFit {
  /** The stage in device pixels. */
  stageWidth: number;
  stageHeight: number;
  scale: number;
  /** The area that the player sees, in design units. */
  logicWidth: number;
  logicHeight: number;
  /** The window is wider than the design allows for. */
  isWide: boolean;
}

/** Fits the portrait design to a window; the ratios are height to width. */
export function fitLayers(width: number, height: number, minRatio: number, maxRatio: number): LayerFit {
  const designWidth = AppEnvironment.STAGE_DESIGN_WIDTH;
  const designHeight = AppEnvironment.STAGE_DESIGN_HEIGHT;
  const ratio = height / width;
  const byWidth = width / designWidth;
  const byHeight = height / designHeight;
  if (ratio > maxRatio) {
    return {
      stageWidth: width,
      stageHeight: Math.floor(width * maxRatio),
      scale: byWidth,
      logicWidth: designWidth,
      logicHeight: Math.floor(designWidth * maxRatio),
      isWide: false,
    };
  }
  if (ratio < minRatio) {
    return {
      stageWidth: Math.floor(height / minRatio),
      stageHeight: height,
      scale: byHeight,
      logicWidth: width / byHeight,
      logicHeight: designHeight,
      isWide: true,
    };
  }
  const isByHeight = byHeight < byWidth;
  return {
    stageWidth: width,
    stageHeight: height,
    scale: isByHeight ? byHeight : byWidth,
    logicWidth: isByHeight ? Math.floor((designHeight * width) / height) : designWidth,
    logicHeight: isByHeight ? designHeight : Math.floor((designWidth * height) / width),
    isWide: false,
  };
}

/** Half of a length, in whole units. */
export function halve(length: number): number {
  return Math.trunc(length) >> 1;
}
