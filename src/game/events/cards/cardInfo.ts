import type { cardInfoItem, cardInfoLine, cardInfoView, cardRecordBtn } from '../../../../interface/card';
import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { rewardCount, rewardId } from '../../../widgets/rewards';
import { PoolInfo } from './pools';
import { rarityName } from './turningCard';

type Card = Cfg<'LotteryItem'>;

const COLUMNS = 4;
const CELL = { width: 146, height: 190 };
const LINE = 76;
/** Cards of things that one has once, and of those that are counted. */
const Kind = { single: 2, counted: 3 } as const;

/** What a pool can give, by rarity, with the odds. */
export class CardInfoMediator extends BaseRender<Bound<typeof cardInfoView>, [activityId: number, mode: number]> {
  private foot = 0;

  override awake(): void {
    super.awake();
    const [activityId, mode] = this.openData;
    const cards = Mgr.cfg.rowsBy('LotteryItem', 'activityId', activityId).filter(({ showPre }) => showPre === 1);
    this.foot = 0;
    for (let rarity = 1; rarity <= Math.max(0, ...cards.map(({ rarityType }) => rarityType)); rarity++) {
      const line = this.add<Bound<typeof cardInfoLine>>('cardInfoLine', 0, this.foot);
      line.desLab.text = rarityName(rarity);
      if (rarity === 1 && mode === PoolInfo.withRecord) this.addRecordButton(activityId);
      this.foot += LINE;
      this.addCards(cards.filter(({ rarityType }) => rarityType === rarity));
    }
  }

  private add<T extends GObject>(name: string, x: number, y: number): T {
    const part = UIPackage.createObject('card', name) as T;
    this.ui.itemPanel.addChild(part);
    part.setXY(x, y);
    this.onRelease(() => part.dispose());
    return part;
  }

  private addRecordButton(activityId: number): void {
    const button = this.add<Bound<typeof cardRecordBtn>>('cardRecordBtn', 420, this.foot);
    button.desLab.text = clientText(Words.drawRecord);
    this.addClickEvent(button, () => Mgr.module.openModule(ModuleId.CardRecordModule, activityId));
  }

  private addCards(cards: readonly Card[]): void {
    for (const [i, card] of cards.entries()) {
      const [x, y] = [(i % COLUMNS) * CELL.width, this.foot + Math.floor(i / COLUMNS) * CELL.height];
      this.draw(this.add('cardInfoItem', x, y), card);
    }
    this.foot += Math.ceil(cards.length / COLUMNS) * CELL.height;
  }

  private draw(cell: Bound<typeof cardInfoItem>, { type, rewardItems, showRate }: Card): void {
    const { textureMgr } = this;
    const [thing] = rewardItems;
    const [id, count] = [rewardId(thing), rewardCount(thing)];
    const isFlower = Mgr.cfg.row('Item', id)?.type === ItemKind.Flower;
    renderQuality(textureMgr, cell.qualityImg, id);
    renderLoader(textureMgr, cell.iconLoader, id, false);
    cell.countLab.text = `x${count}`;
    cell.rateLab.text = `${showRate}%`;
    cell.storageLab.text = isFlower ? clientText(Words.cardAmount) + count : '';
    cell.showStorage.selectedIndex = isFlower ? 1 : 0;
    cell.showCount.selectedIndex = type === Kind.counted && !isFlower ? 1 : 0;
    const isOwned = Mgr.data.isOwned(id) || (type === Kind.single && Mgr.data.getItemCount(id) > 0);
    cell.showOwn.selectedIndex = type !== Kind.counted && isOwned ? 1 : 0;
    textureMgr.addGLoader(cell.img_own, Paths.getWordImg('icon_yiyongyou'));
    this.addHint(cell, Mgr.cfg.getItemName(id));
  }
}
