import { ActAndFunType, FixedItemId } from '../../src/core/config/ids';
import { ItemInfo } from '../../src/core/config/itemInfo';
import { AssetManager } from '../../src/core/framework/assets/assetManager';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { Mgr } from '../../src/core/session/locator/mgr';
import { StartModule } from '../../src/core/session/start/startModule';
import { ModuleId as M } from '../../src/core/ui/screen/moduleId';
import { ModuleMgr } from '../../src/core/ui/screen/moduleMgr';
import { ViewMgr } from '../../src/core/ui/screen/viewMgr';
import { GComponent } from '../../src/engine/toolkit/component';
import type { GObject } from '../../src/engine/toolkit/object';
import type { ScrollPane } from '../../src/engine/toolkit/scrollPane';
import { ConditionMode } from '../../src/game/guild/membership/condition';
import type { CountDownParts } from '../../src/game/minigames/run/getReady';
import { measure } from './measure';
import { taken } from './taken';

// The gallery's hand in the running game. `tools/gallery.ts` brings it into the page.

const nothing = () => {};
const failed: string[] = [];
for (const [name, bring] of Object.entries(import.meta.glob('/src/**/screens.test.ts'))) {
  await bring().catch((error) => failed.push(`${name}: ${error}`));
}

const flowers = () => Mgr.data.Main.Bag.getFlowers();
const flower = (i = 0) => flowers()[i % flowers().length];
const rewards = (count: number) =>
  (
    [
      [FixedItemId.Gold, 1200],
      [FixedItemId.Diamond, 30],
      [FixedItemId.Water, 20],
      [flower(2).id, 6],
      [flower(5).id, 4],
      [flower(9).id, 2],
    ] as const
  )
    .slice(0, count)
    .map(([id, amount]) => ItemInfo.create(id, amount));
const member = () =>
  Mgr.data.Guild.members.memberList.find(({ id }) => id !== Mgr.data.User.userId) ?? taken[M.GuildMemberInfoModule]();

/** What screens are opened with, where their tests have bare stand-ins. */
const rich: Record<number, () => unknown> = {
  [M.AlertModule]: () => ({
    content: '花丛还没有成熟，现在铲除的话，已经种下的种子不会退还。确定要铲除吗？',
    okFunc: nothing,
  }),
  [M.CAlertModule]: () => ({ content: '花丛还没有成熟，现在铲除的话，已经种下的种子不会退还。', type: 1 }),
  [M.RewardAlertModule]: () => [rewards(6), nothing],
  [M.FlowerRewardModule]: () => [[ItemInfo.create(flower(4).id, 6)]],
  [M.ItemAlertModule]: () => [2, flower(4)],
  [M.InputNumModule]: () => ['请输入数量', 20, nothing],
  [M.TipModule]: () => ['温馨提示', '这块花田还没有开垦，等级达到 12 级后就可以种花了。', '知道了'],
  [M.ChatModule]: () => undefined,
  [M.CultivateTipModule]: () => '培育的花已经长好了，快去看看吧！',
  [M.VaseStarInfoModule]: () => {
    const hasStar = ({ id }: { id: number }) => Mgr.data.Main.Vase.getFlowerStar(id)?.getInfo(0);
    return [(flowers().find(hasStar) ?? flower()).id, 0];
  },
  [M.MagicUnlockModule]: () => Mgr.way.firstActivity(ActAndFunType.MAGIC_BMC) ?? taken[M.MagicUnlockModule](),
  [M.MagicReward2Module]: () =>
    [1, 2, 3, 4].map((id) => Object.assign(ItemInfo.create(flower().id, 1), { id, count: 12 * id })),
  [M.MailInfoModule]: () => Mgr.data.Main.Mail.mails[1]?.mailId ?? taken[M.MailInfoModule](),
  [M.GuildMemberInfoModule]: member,
  [M.GuildMemberSettingModule]: member,
  [M.VFlowerShowModule]: () => [Mgr.cfg.rows('Flower')[7], Mgr.cfg.rows('Flower')],
  [M.VaseShowModule]: () => [Mgr.cfg.rows('FlowerVase')[2], Mgr.cfg.rows('FlowerVase')],
  [M.FarmUnlockModule]: () => ({
    name: '花田',
    rewards: { entityID: FixedItemId.Gold, value: 1200 },
    okFunc: nothing,
  }),
  [M.BindTipModule]: () => ({
    text: '绑定账号后，换手机也能找回你的花园。',
    left: { words: '以后再说' },
    right: { words: '去绑定' },
  }),
  [M.GuildShareSettingModule]: () => 3,
  [M.GuildConditionAndNoticeModule]: () => [ConditionMode.notice],
  [M.DressUpgradeModule]: () => 4,
  // Its pieces come from more than one place.
  [M.ToftSuitModule]: () => Mgr.cfg.rows('ToftGroup').at(-1),
  [M.GuildOrderResultModule]: () => ({
    guildOrderLastProgress: 3550,
    rewardItems: new Map([
      [FixedItemId.GuildCoin, 5],
      [FixedItemId.Gold, 300],
      [FixedItemId.GuildFunds, 60],
      [FixedItemId.GuildExp, 40],
    ]),
  }),
  [M.TradeShopInfoModule]: () =>
    Mgr.data.Main.Trade.friends.find(({ id }) => id > 101)?.id ?? taken[M.TradeShopInfoModule](),
  [M.ReconnectModule]: () => '网络断开了，正在重新连接…',
};

/** A list hardly longer than its place looks the same when it is moved. */
const SLACK = 24;
const listsIn = (object?: GObject | null): ScrollPane[] => {
  if (!(object instanceof GComponent) || !object.visible) return [];
  const below = Array.from({ length: object.numChildren }, (_, i) => listsIn(object.getChildAt(i))).flat();
  return object.scrollPane ? [object.scrollPane, ...below] : below;
};

/** A screen that loads for so long is looked at as it is. */
const PATIENCE = 15_000;
const CALM = 10;

export const gallery = {
  failed,
  userId: () => GlobalConfig.userId,
  isComplete: () => !Mgr.module.askForMore,
  /** The screens that greet a player one after the other have all been there. */
  isGreeted: () => StartModule.me.isOpenComplete,
  screens: (): [id: number, component: string][] =>
    ModuleMgr.me.all().map(({ id, component }): [number, string] => [id, component]),
  /** Answers what went wrong. */
  open(id: number): string {
    try {
      const answer = Mgr.module.openNamed(id, (rich[id] ?? taken[id])?.());
      return answer === true ? '' : `openModule answers ${answer}`;
    } catch (error) {
      return String((error as Error).stack ?? error)
        .split('\n')
        .slice(0, 3)
        .join(' | ');
    }
  },
  isOpen: (id: number): boolean => !!ViewMgr.me.getView(id)?.view && Mgr.module.isOpen(id),
  /** A game begins when its countdown is over. */
  isCountingDown(id: number): boolean {
    const game = ViewMgr.me.getView(id)?.view as Partial<CountDownParts> | undefined;
    return !!game?.img_begin && !!game.blackRect?.visible;
  },
  others: (id: number): number[] => Mgr.module.getOpenModules().filter((one) => one !== id),
  closeAll: (): number => Mgr.module.closeModuleAll([M.MainModule]).length,
  /** After so many frames, and when nothing was loading for some. */
  async settled(frames: number): Promise<void> {
    const end = performance.now() + PATIENCE;
    let calm = 0;
    for (let frame = 0; (frame < frames || calm < CALM) && performance.now() < end; frame++) {
      await new Promise(requestAnimationFrame);
      calm = AssetManager.instance.isLoading ? 0 : calm + 1;
    }
  },
  measure: (id: number) => measure(ViewMgr.me.getView(id)?.view),
  /** Moves each list that is longer than its place to where rows are cut; answers how many there are. */
  scroll(id: number): number {
    const long = listsIn(ViewMgr.me.getView(id)?.view).filter(
      ({ viewHeight, contentHeight, viewWidth, contentWidth }) =>
        Math.max(contentHeight - viewHeight, contentWidth - viewWidth) > SLACK,
    );
    for (const pane of long) {
      pane.posY = (pane.contentHeight - pane.viewHeight) / 2;
      pane.posX = (pane.contentWidth - pane.viewWidth) / 2;
    }
    return long.length;
  },
};
export type Gallery = typeof gallery;
