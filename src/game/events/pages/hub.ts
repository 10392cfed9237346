import { ActAndFunType } from '../../../core/config/ids';
import { isNewToday } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GObject } from '../../../engine/toolkit/object';
import { leadToGame } from '../../minigames/activity/entrance';

type Entry = GObject & { redPoint: GObject };
type Offers = Record<'btn_gift' | 'btn_shop', Entry>;

/** When the gift packs and the shop of an event were looked at last, and what tells of it. */
export interface News {
  readonly gift: string;
  readonly shop: string;
  readonly told: string;
}

/** The gift packs and the shop are new until they have been looked at today. */
export function markNew(screen: BaseRender, { btn_gift, btn_shop }: Offers, { gift, shop, told }: News): void {
  const draw = () => {
    btn_gift.redPoint.visible = isNewToday(gift);
    btn_shop.redPoint.visible = isNewToday(shop);
  };
  // Midnight tells of no dot, but of what takes place.
  for (const news of [told, MainCmd.UPDATE_ACTIVITY]) screen.listen(news, draw);
  draw();
}

/** An event's house leads to all its pages; rewards for purchases and the game belong to events of their own. */
export function leadOn(
  screen: BaseRender,
  { btn_reward, btn_game }: { btn_reward: GObject; btn_game: Parameters<typeof leadToGame>[1] },
  game: number,
  pages: readonly (readonly [button: GObject, screen: number])[],
): void {
  for (const [button, id] of pages) screen.addClickEvent(button, Mgr.module.opener(id));
  btn_reward.visible = Mgr.way.checkOpen(ActAndFunType.ACT_Reward);
  leadToGame(screen, btn_game, game);
}
