import { BaseAnimation } from '../core/avatar/baseAnimation';
import { SingletonUtil } from '../core/framework/pools/singleton';
import { Mgr } from '../core/session/locator/mgr';
import { LayerManager, type LayerName } from '../core/ui/layers/layerManager';
import { StageUtil } from '../core/ui/layers/stageUtil';
import { Point } from '../engine/display/geometry';
import type { GObject } from '../engine/toolkit/object';

/** The middle of a part of a screen, seen from where effects play. */
export function middleOf(part: GObject): Point {
  const point = part.localToGlobal(part.width / 2, part.height / 2);
  return LayerManager.instance.get2dLayerByType('effect')?.globalToLocal(point) ?? point;
}

/** Plays effects once over the game. What follows an effect waits for its end, which comes also when it can't be shown. */
export class TopEffectPlay {
  private readonly playingEffect = new Map<string, BaseAnimation>();

  static get me(): TopEffectPlay {
    return SingletonUtil.getSingleton(TopEffectPlay);
  }

  /** In the middle of what the player sees, unless told otherwise. */
  play(name: string, action = 'newAnimation', done?: () => void, layer: LayerName = 'effect', x = 0, y = 0): void {
    const player = BaseAnimation.create('skel');
    this.playingEffect.set(name, player);
    player.play(action, 1, () => {
      done?.();
      this.playingEffect.delete(name);
      player.recover();
    });
    player.load(name, 'effect');
    const place = player.pos(x || StageUtil.stageWidth / 2, y || StageUtil.stageHeight / 2);
    LayerManager.instance.get2dLayerByType(layer)?.addChild(place);
  }

  /** Over a part of a screen. */
  playOn(part: GObject, name: string): void {
    const { x, y } = middleOf(part);
    this.play(name, 'animation', undefined, 'effect', x, y);
  }

  /** On a tile of the garden. */
  playSceneAni(
    name: string,
    action = 'newAnimation',
    mapX = 0,
    mapY = 0,
    done?: () => void,
    layer: LayerName = 'top',
  ): void {
    const { x, y } = Mgr.scene.mapToStage(mapX, mapY);
    const place = LayerManager.instance.get2dLayerByType(layer)?.globalToLocal(new Point(x, y));
    this.play(name, action, done, layer, place?.x, place?.y);
  }

  isPlaying(name: string): boolean {
    return this.playingEffect.has(name);
  }

  /** What was to follow doesn't come. */
  stopPlaying(name: string): void {
    const player = this.playingEffect.get(name);
    if (!player) return;
    this.playingEffect.delete(name);
    player.stop();
    player.recover();
  }
}
