import { TopEffectPlay } from '../hud/rewards/topEffectPlay';
import { ToftType } from '../scene/units/toftType';
import { type MainController, mainReplies } from '../session/controller/mainController';
import { Mgr } from '../session/locator/mgr';
import type { Replies } from '../session/replies/replies';
import { MainCmd } from '../ui/notify/names';
import { scene } from './suits';

/** They are too large, or too long, for an effect at one place. */
const WITHOUT_EFFECT: number[] = [
  ToftType.TYPE_TILE,
  ToftType.TYPE_FLOWERBED,
  ToftType.TYPE_PARAPET,
  ToftType.TYPE_WALL,
];

const decorationReplies: Replies<MainController> = {
  S_TOFT_REPLACE({ itemIds }) {
    for (const id of itemIds) {
      const piece = Mgr.cfg.getToftCfg(id);
      if (!piece) continue;
      scene().replaceDress(piece.type, id);
      Mgr.sceneView.updateDress(piece.type);
      const [place] = Mgr.cfg.getToftCfgsByType(piece.type);
      if (WITHOUT_EFFECT.includes(piece.type)) continue;
      TopEffectPlay.me.playSceneAni('tx_huanzhuang_01', 'animation', place.posX, place.posY);
    }
    Mgr.data.updateDressPoint();
    this.dispatch(MainCmd.DRESS_UPDATE, itemIds.length);
  },
};

/** How the shop looks. */
export function joinDecoration(): void {
  if (!mainReplies.includes(decorationReplies)) mainReplies.push(decorationReplies);
}
