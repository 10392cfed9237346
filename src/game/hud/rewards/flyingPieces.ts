import type * as common from '../../../../interface/common';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';

interface Pieces {
  showItem: Bound<typeof common.showItem>;
  showFlowerAni: Bound<typeof common.showFlowerAni>;
  showIcon: Bound<typeof common.showIcon>;
  showLabel: Bound<typeof common.showLabel>;
}
type PieceName = keyof Pieces;

/** What flies over the screens. A piece that has landed is used again. */
export class FlyingPieces {
  private readonly free: { [N in PieceName]?: Pieces[N][] } = {};

  take<N extends PieceName>(name: N): Pieces[N] {
    const piece = this.free[name]?.pop() ?? (UIPackage.createObject('common', name) as Pieces[N]);
    // The player goes on tapping what lies below.
    piece.touchable = false;
    LayerManager.instance.get2dLayerByType('effect')?.addChild(piece.displayObject);
    return piece;
  }

  give<N extends PieceName>(name: N, piece: Pieces[N]): void {
    const icon = (piece as GObject & { iconImg?: GLoader }).iconImg;
    if (icon) Mgr.startModule.textureMgr.removeGLoader(icon);
    // The chain that ends here must not end the next flight of the piece.
    TweenUtil.clearTarget(piece);
    piece.setScale(1);
    piece.removeFromParent();
    const free: Pieces[N][] = (this.free[name] ??= []);
    free.push(piece);
  }
}
