import { HttpRequest } from '../../core/framework/httpRequest';
import { PlatformConfig } from '../../core/platform/platformConfig';
import { ClientMgr } from '../../core/platform/service/clientMgr';
import { Mgr } from '../../core/session/locator/mgr';

const GRANT = 72;

/** For makers of the game: asks the server for every flower card that is missing. */
export function unlockAllFlowers(): void {
  if (!PlatformConfig.isOpenGM) return;
  const missing = Mgr.cfg.rows('Flower').filter(({ flowerId }) => !Mgr.data.Main.Bag.isFlowerCardUnlock(flowerId));
  for (const { cardId } of missing) {
    const query = `userId=${Mgr.data.User.userId}&itemId=${cardId}&num=1&type=${GRANT}`;
    HttpRequest.sendGet(`${ClientMgr.ins.server}api/game/sendEntity?${query}`, () => {});
  }
}
