import { Container, Sprite as PixiSprite } from 'pixi.js';
import { enginePass, stopLoop } from '../../src/engine/display/loop';
import { Picture } from '../../src/engine/display/picture';
import { Sprite } from '../../src/engine/display/sprite';
import { initStage, stage } from '../../src/engine/display/stage';
import { createTexture, subTexture, type Texture } from '../../src/engine/display/texture';

/** Frames are timed in blocks: the page's clock is too coarse for a single one. */
const BLOCKS = 100;
const FRAMES = 50;
const CELL = 64;

/** What a garden shows, as plain pictures. */
const GARDEN = { pieces: 30, plots: 60, decorations: 200, figures: 30 };

interface Node {
  x: number;
  y: number;
}

/** Three sheets of 16 pictures. */
function makeTextures(): Texture[] {
  return [0, 120, 240].flatMap((hue) => {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = CELL * 4;
    const context = canvas.getContext('2d')!;
    const atlas = createTexture(canvas);
    return Array.from({ length: 16 }, (_, i) => {
      const x = (i % 4) * CELL;
      const y = Math.floor(i / 4) * CELL;
      context.fillStyle = `hsl(${hue + i * 6} 60% 60%)`;
      context.fillRect(x + 4, y + 4, CELL - 8, CELL - 8);
      return subTexture(atlas, x, y, CELL, CELL);
    });
  });
}

/** Builds the garden out of either kind of node and answers those that walk. */
function plant<T extends Node>(root: T, makeGroup: () => T, makePicture: (texture: Texture) => T, add: Add<T>): Node[] {
  const textures = makeTextures();
  let count = 0;
  const put = (parent: T, x: number, y: number) => {
    const picture = makePicture(textures[count++ % textures.length]);
    picture.x = x;
    picture.y = y;
    add(parent, picture);
    return picture;
  };
  const spot = (i: number) => [(i * 137) % 700, (i * 211) % 1280] as const;
  for (let i = 0; i < GARDEN.pieces; i++) put(root, ...spot(i));
  for (let i = 0; i < GARDEN.plots; i++) {
    const plot = makeGroup();
    [plot.x, plot.y] = spot(i + 7);
    add(root, plot);
    put(plot, 0, 0);
    put(plot, 0, -20);
  }
  for (let i = 0; i < GARDEN.decorations; i++) put(root, ...spot(i + 31));
  return Array.from({ length: GARDEN.figures }, (_, i) => put(root, ...spot(i + 53)));
}

type Add<T> = (parent: T, child: T) => void;

/** Script time per frame (ms) of a garden in our nodes, or in those of the bare renderer. Runs in the browser. */
export async function benchScene(ours: boolean): Promise<number> {
  // Small, because machines without a graphics card draw it too; the script's work is the same.
  await initStage({ width: 75, height: 133 });
  stopLoop();
  const renderer = stage.renderer!;
  const root = ours ? new Sprite() : new Container();
  const walkers = ours
    ? plant<Sprite>(
        root as Sprite,
        () => new Sprite(),
        (texture) => new Picture(texture),
        (parent, child) => parent.addChild(child),
      )
    : plant<Container>(
        root,
        () => new Container(),
        (texture) => new PixiSprite(texture),
        (parent, child) => parent.addChild(child),
      );
  if (ours) stage.addChild(root as Sprite);
  const draw = ours ? enginePass : () => renderer.render({ container: root });

  const times: number[] = [];
  for (let block = 0; block < BLOCKS; block++) {
    const start = performance.now();
    for (let frame = 0; frame < FRAMES; frame++) {
      const angle = (block * FRAMES + frame) / 20;
      walkers.forEach((walker, i) => {
        walker.x += Math.sin(angle + i);
        walker.y += Math.cos(angle + i);
      });
      draw();
    }
    times.push((performance.now() - start) / FRAMES);
    // Lets the graphics card finish, so that its queue doesn't count as script.
    await new Promise(requestAnimationFrame);
  }
  root.destroy({ children: true });
  // The middle half, averaged: a single block is only a few ticks of the page's clock.
  times.sort((a, b) => a - b);
  const middle = times.slice(BLOCKS / 4, (BLOCKS * 3) / 4);
  return middle.reduce((sum, time) => sum + time, 0) / middle.length;
}
