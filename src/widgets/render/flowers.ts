import type * as common from '../../../interface/common';
import { BaseAnimation } from '../../core/avatar/baseAnimation';
import type { Cfg } from '../../core/config/tables';
import { serverTime } from '../../core/framework/time/serverTime';
import { Mgr } from '../../core/session/locator/mgr';
import { settingList } from '../../core/session/records/setting';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import type { GComponent } from '../../engine/toolkit/component';
import { whileOpen } from '../whileOpen';

/** The pages of a star. */
export const StarStateEnum = { UN_LOCKED: 0, UNLOCk_ING: 1, PRE_UNLOCK: 2, LOCKED: 3 } as const;
const ACTIVE = 1;

/** How a flower stands in its holder: on its own pages, in the book, in the bag, in an event. */
const places: Record<number, (flower: Cfg<'Flower'>) => { scale: [number, number]; at?: [number, number] }> = {
  1: ({ aniX, aniY }) => ({ scale: [1, 1], at: [aniX, aniY] }),
  2: ({ scaleX, scaleY }) => ({ scale: [scaleX, scaleY], at: [101, 230] }),
  3: () => ({ scale: [1, 1], at: [68, 130] }),
  4: () => ({ scale: [1, 1] }),
};
const IN_BAG = 3;

/** The moving flowers of a screen, by their ids. */
const movingOf = whileOpen((screen) => {
  const moving = new Map<number, BaseAnimation>();
  screen.onRelease(() => {
    for (const player of moving.values()) player.recover();
  });
  return moving;
});

function starPage(flowerId: number, star: number): number | undefined {
  const state = Mgr.data.Main.Vase.getFlowerStar(flowerId)?.getInfo?.(star)?.state ?? 0;
  if (state === ACTIVE) return StarStateEnum.UN_LOCKED;
  if (state) return undefined;
  const level = Mgr.data.Main.Bag.getFlower(flowerId)?.level ?? 0;
  return level > 0 && level >= settingList('StarLevels')[star] ? StarStateEnum.PRE_UNLOCK : StarStateEnum.LOCKED;
}

export function renderStarGroup({ star0, star1, star2 }: Bound<typeof common.starGroup>, flowerId = 0): void {
  for (const [index, star] of [star0, star1, star2].entries()) {
    const page = flowerId ? starPage(flowerId, index) : StarStateEnum.LOCKED;
    if (page !== undefined) star.status.selectedIndex = page;
  }
}

/** Shows a flower that moves. The screen keeps it as long as it is open, and shows the same one again. */
export function renderDFlower(
  screen: BaseRender,
  holder: GComponent,
  flowerId: number,
  mode: number,
  action = 'animation',
): void {
  const flower = Mgr.cfg.row('Flower', flowerId);
  if (!flower) return;
  const moving = movingOf(screen);
  let player = moving.get(flowerId);
  if (!player) {
    player = BaseAnimation.create('skel');
    player.play(action, -1);
    player.load(flower.module, mode === IN_BAG ? 'item' : 'flower');
    moving.set(flowerId, player);
  }
  holder.displayListContainer.removeChildren();
  holder.addSprite(player, 0, 0);
  player.play(action, -1);
  player.scaleTo(1);
  const { scale, at } = places[mode](flower);
  holder.setScale(...scale);
  if (at) holder.setXY(...at);
}

/** How a flower whose card is missing is got. It can change on a day. */
export function flowerSource(row: Cfg<'Flower'>) {
  return serverTime() >= row.effectTime * 1000
    ? { moduleId: row.moduleId2, wayId: row.wayId2, giftId: row.giftId2, sourceDes: row.sourceDes2 }
    : { moduleId: row.moduleId1, wayId: row.wayId1, giftId: row.giftId1, sourceDes: row.sourceDes1 };
}
