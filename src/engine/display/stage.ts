import { wallClock } from './clock';
import { type Color, colorNumber, colorText } from './color';
import { device, measureWindow } from './device';
import { hasPage } from './headless';
import { Impatience } from './impatience';
import { setDraw } from './loop';
import { watchGraphics } from './lostGraphics';
import { mendPageScroll } from './pageScroll';
import { PixiRectangle, Ticker, WebGLRenderer } from './pixi';
import { Sprite } from './sprite';
import './masks';
import { paintTexts, paintTextsIn } from './text';
import { setTextureDrawer } from './texture';
import { findTouched, TouchBoundary, type TouchKind, TouchPoint } from './touch';

/** The root of everything shown. One unit is one device pixel. */
export class Stage extends Sprite {
  mouseX = 0;
  mouseY = 0;
  /** When the pointer was there (ms): a busy device hears of it later. */
  touchTime = 0;
  /** What happens now is done by the player's finger. */
  isTouched = false;
  /** A text is being typed: the soft keyboard changes the window's size meanwhile. */
  textInput = false;
  /** What draws the stage; none outside of a page. */
  renderer: WebGLRenderer | null = null;

  private background: Color = '#000000';
  private readonly impatience = new Impatience();
  /** The finger that is down was impatient: nobody hears of it until it is lifted. */
  private isIgnored = false;
  private readonly pointer = new TouchPoint(new TouchBoundary(this));

  constructor() {
    super();
    this.stage = this;
    this.name = 'stage';
    this.touchEnabled = true;
    this.size(device.width, device.height);
  }

  get bgColor(): Color {
    return this.background;
  }

  set bgColor(color: Color) {
    this.background = color;
    if (!this.renderer) return;
    this.renderer.background.color = colorNumber(color);
    document.body.style.backgroundColor = colorText(color);
  }

  /** The device has taken the finger away for something else, which counts as a release beyond the corner. */
  get isFingerLost(): boolean {
    return this.mouseX < 0 && this.mouseY < 0;
  }

  /** One step of the one touch point that is followed. */
  touch(kind: TouchKind, x: number, y: number, time = wallClock()): void {
    this.mouseX = x;
    this.mouseY = y;
    this.touchTime = time;
    if (kind === 'down') this.isIgnored = this.impatience.isSecondTap(x, y, time, this);
    if (this.isIgnored) {
      if (kind === 'up') this.isIgnored = false;
      return;
    }
    this.isTouched = true;
    // What reaches as far as there gets no tap.
    if (kind === 'up' && this.isFingerLost) this.cancelPress(this);
    this.pointer.move(kind, x, y);
    // For drags, which go on wherever the finger is and whatever stops its events there.
    this.event('touch', kind, x, y);
    this.isTouched = false;
  }

  /**
   * Something else may lie under the finger from now on: a whole page, or another meaning of the same button. If it taps
   * there again at once, it still means what lay there.
   */
  turnPage(isWhole = false): void {
    this.impatience.turnPage(isWhole);
  }

  /** The running press has become a drag of `top`: what was pressed inside is let go and gets no tap. */
  cancelPress(top: Sprite): void {
    this.pointer.cancelPress(top);
  }

  /** Told to the closest sprite under the pointer that listens to "wheel". */
  wheel(dx: number, dy: number): void {
    let at: Sprite | null = findTouched(this, this.mouseX, this.mouseY);
    while (at && !at.event('wheel', dx, dy)) at = at.parent;
  }

  tap(x: number, y: number): void {
    this.touch('down', x, y);
    this.touch('up', x, y);
  }

  protected override sizeChanged(): void {
    if (!this.renderer) return;
    this.renderer.resize(Math.max(1, this.width), Math.max(1, this.height));
    placeCanvas(this.renderer.canvas);
  }
}

/** Shows the canvas at one stage unit to a device pixel, in the middle of the window. */
function placeCanvas(canvas: HTMLCanvasElement): void {
  const ratio = device.pixelRatio;
  canvas.style.width = `${canvas.width / ratio}px`;
  canvas.style.height = `${canvas.height / ratio}px`;
  canvas.style.left = `${Math.floor((device.width - canvas.width) / 2) / ratio}px`;
  canvas.style.top = `${Math.floor((device.height - canvas.height) / 2) / ratio}px`;
}

export const stage = new Stage();

export interface StageOptions {
  canvasParent?: HTMLElement;
  width?: number;
  height?: number;
  background?: Color;
}

/** Starts drawing. Outside of a page only the size is taken. */
export async function initStage(options: StageOptions = {}): Promise<void> {
  measureWindow();
  stage.bgColor = options.background ?? '#201A13';
  stage.size(options.width ?? device.width, options.height ?? device.height);
  if (!hasPage || stage.renderer) return;

  const renderer = new WebGLRenderer();
  await renderer.init({
    width: stage.width,
    height: stage.height,
    resolution: 1,
    antialias: false,
    backgroundColor: colorNumber(stage.bgColor),
    // Touches, and all else that the renderer would load for a page of its own, are ours.
    skipExtensionImports: true,
  });
  // Its housekeeping comes with our frames instead of asking for others.
  const housekeeping = Ticker.system;
  housekeeping.autoStart = false;
  housekeeping.stop();
  const canvas = renderer.canvas as HTMLCanvasElement;
  canvas.style.position = 'absolute';
  (options.canvasParent ?? document.body).appendChild(canvas);
  stage.renderer = renderer;
  document.body.style.backgroundColor = colorText(stage.bgColor);
  placeCanvas(canvas);
  setTextureDrawer((node, width, height, onto) => {
    paintTextsIn(node);
    const frame = new PixiRectangle(0, 0, width, height);
    if (onto) renderer.render({ container: node, target: onto, clearColor: [0, 0, 0, 0] });
    const texture = onto ?? renderer.generateTexture({ target: node, frame, resolution: 1 });
    if (node.parent === null && !node.destroyed) node.isRenderGroup = false;
    return texture;
  });
  listenToPointer(canvas);
  listenToWindow();
  watchGraphics(canvas, () => stage.event('graphicsLost'));
  canvas.addEventListener('webglcontextrestored', () => stage.event('graphicsBack'));
  mendPageScroll();
  setDraw((isNew) => {
    paintTexts(stage);
    if (!isNew && !hasMoved(stage)) return;
    renderer.render({ container: stage });
    housekeeping.update();
  });
}

/** Whether the renderer has heard of any change since it drew the node; what sleeps doesn't count. */
function hasMoved({ renderGroup }: Sprite): boolean {
  if (!renderGroup) return true;
  const { structureDidChange, childrenRenderablesToUpdate, childrenToUpdate, renderGroupChildren } = renderGroup;
  if (structureDidChange || childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in childrenToUpdate) if (childrenToUpdate[depth].index > 0) return true;
  return renderGroupChildren.some(({ root }) => !(root as Sprite).isAsleep && hasMoved(root as Sprite));
}

/** Takes the first finger (or the mouse) and ignores others until it is lifted. */
function listenToPointer(canvas: HTMLCanvasElement): void {
  let pressed: number | null = null;
  canvas.style.touchAction = 'none';
  const send = (kind: TouchKind, event: PointerEvent) => {
    const box = canvas.getBoundingClientRect();
    const scale = canvas.width / box.width;
    const time = wallClock() - (performance.now() - event.timeStamp);
    stage.touch(kind, (event.clientX - box.left) * scale, (event.clientY - box.top) * scale, time);
  };
  const release = (event: PointerEvent) => {
    if (event.pointerId !== pressed) return;
    pressed = null;
    send('up', event);
  };
  const lose = ({ pointerId }: PointerEvent) => {
    if (pointerId !== pressed) return;
    pressed = null;
    stage.touch('up', -1, -1);
  };
  canvas.addEventListener('pointerdown', (event) => {
    if (pressed !== null || event.button !== 0) return;
    pressed = event.pointerId;
    send('down', event);
  });
  window.addEventListener('pointermove', (event) => {
    // Under a menu of the browser, or in another program, the mouse was let go unheard.
    if (event.buttons === 0) lose(event);
    if (pressed === null ? event.target === canvas : event.pointerId === pressed) send('move', event);
  });
  window.addEventListener('pointerup', release);
  window.addEventListener('pointercancel', lose);
  const turn = (event: WheelEvent) => {
    event.preventDefault();
    // Some browsers count lines of text instead of pixels.
    const scale = (event.deltaMode === 1 ? 40 : 1) * device.pixelRatio;
    stage.wheel(event.deltaX * scale, event.deltaY * scale);
  };
  canvas.addEventListener('wheel', turn, { passive: false });
}

function listenToWindow(): void {
  window.addEventListener('resize', () => {
    measureWindow();
    if (stage.renderer) placeCanvas(stage.renderer.canvas);
    stage.event('resize');
  });
  window.addEventListener('focus', () => stage.event('focus'));
  window.addEventListener('blur', () => stage.event('blur'));
  document.addEventListener('visibilitychange', () => stage.event('visible', !document.hidden));
}

/** Gives the window another size, as turning the device would; for programs that run without a page. */
export function resizeStage(width: number, height: number): void {
  device.width = width;
  device.height = height;
  stage.event('resize');
}
