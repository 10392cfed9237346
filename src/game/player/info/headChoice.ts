import type { personalHeadFrameItem } from '../../../../interface/personalinfo';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { EditType } from '../../../core/session/requests/account';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { dressMainHead, isAddress } from '../../../widgets/heads';
import { renderLoader } from '../../../widgets/render/itemIcons';
import type { PersonalInfoMediator } from './personalInfo';

type Cell = Bound<typeof personalHeadFrameItem>;
type Look = { head: string | number; frame: number };

export const HeadList = { heads: 1, frames: 2 } as const;
type List = (typeof HeadList)[keyof typeof HeadList];

/** How a frame is had: by everybody, for a time, or for ever. */
const FrameType = { free: 1, timed: 2 } as const;
const PLAIN_FRAME = 0;
const SOUND = 'Sound_Common_03';

const isOwned = (frameId: number) => Mgr.data.getItemCount(frameId) >= 1;
const isFree = (row: Cfg<'HeadFrame'> | undefined) => row?.headFrameType === FrameType.free;
const isHeadOpen = (row: Cfg<'Head'> | undefined) =>
  !row?.flowerId || Mgr.data.Main.Bag.isFlowerCardUnlock(row.flowerId);

/** What is worn, then what can be worn, then the rest, each in the order of the table. */
export function headOrder(worn: string | number): number[] {
  const rows = Mgr.cfg.rows('Head');
  const rank = (row: Cfg<'Head'>) => (row.headId === worn ? 0 : isHeadOpen(row) ? 1 : 2);
  return [...rows].sort((a, b) => rank(a) - rank(b)).map(({ headId }) => headId);
}

/** Free frames stand among those that are not owned; only the plain one comes before them all. */
export function frameOrder(worn: number): number[] {
  const rank = (id: number) => (id === worn ? 0 : id === PLAIN_FRAME ? 1 : isOwned(id) ? 2 : 3);
  const ids = Mgr.cfg.rows('HeadFrame').map(({ headFrameId }) => headFrameId);
  return ids.sort((a, b) => rank(a) - rank(b));
}

/** The heads and their frames: the player tries them on, and wears what is his. */
export class HeadChoice {
  private shown: List = HeadList.frames;
  private worn: Look = { head: 1, frame: 0 };
  private tried: Look = this.worn;
  private readonly list: ItemListRender<number, Cell>;

  constructor(private readonly screen: PersonalInfoMediator) {
    this.list = screen.list(screen.ui.list, (cell: Cell, id: number) => this.draw(cell, id));
    screen.listen(MainCmd.VIP_UPDATE, () => this.showTried());
  }

  show(list: List): void {
    this.shown = list;
    this.hideHint();
    this.update();
  }

  hideHint(): void {
    this.screen.ui.showPath.selectedIndex = 0;
  }

  /** The player has changed: what was tried on goes. */
  reset(): void {
    const { User } = Mgr.data;
    const head = isAddress(User.headImg) ? User.headImg : User.getHead(User.headImg);
    this.worn = { head, frame: User.getHeadFrame(User.headFrame) };
    this.tried = this.worn;
    this.update();
  }

  private get isHeads(): boolean {
    return this.shown === HeadList.heads;
  }

  private showTried(): void {
    const { screen, tried } = this;
    dressMainHead(screen, screen.ui.head, tried.head, tried.frame, Mgr.data.User.isVip);
  }

  private update(): void {
    const { worn } = this;
    this.showTried();
    this.list.render(this.isHeads ? headOrder(worn.head) : frameOrder(worn.frame));
  }

  private draw(cell: Cell, id: number): void {
    const { screen, isHeads, tried, worn } = this;
    const isTried = id === (isHeads ? tried.head : tried.frame);
    const isWorn = id === (isHeads ? worn.head : worn.frame);
    stopCountDown(screen, cell.timeLab);
    cell.showTime.selectedIndex = 0;
    const isOpen = isHeads ? this.drawHead(cell, id) : this.drawFrame(cell, id);
    cell.lock.selectedIndex = isOpen ? 0 : 1;
    cell.choose.selectedIndex = isTried ? 1 : 0;
    cell.btn_do.visible = isTried && !isWorn && isOpen;
    screen.addClickEvent(cell.btn_do, () => this.wear(id), true, this, [], SOUND);
    screen.addClickEvent(cell.rect, () => this.tryOn(id), false, this, [], SOUND);
  }

  /** Answers whether the player may wear it. */
  private drawHead(cell: Cell, id: number): boolean {
    const row = Mgr.cfg.row('Head', id);
    this.showPicture(cell, row?.headSource);
    return isHeadOpen(row);
  }

  private drawFrame(cell: Cell, id: number): boolean {
    const row = Mgr.cfg.row('HeadFrame', id);
    if (isFree(row)) {
      this.showPicture(cell, row?.headFrameSource);
      return true;
    }
    renderLoader(this.screen.textureMgr, cell.iconImg, id);
    if (!isOwned(id)) return false;
    if (row?.headFrameType === FrameType.timed) {
      cell.showTime.selectedIndex = 1;
      countDown(this.screen, cell.timeLab, Mgr.data.getItemTime(id));
    }
    return true;
  }

  private showPicture({ iconImg }: Cell, name = ''): void {
    this.screen.textureMgr.addGLoader(iconImg, Paths.getMainPath(name));
  }

  private tryOn(id: number): void {
    const hint = this.isHeads ? headHint(id) : frameHint(id);
    const { ui } = this.screen;
    ui.pathLab.text = hint;
    ui.showPath.selectedIndex = hint ? 1 : 0;
    this.tried = this.isHeads ? { ...this.tried, head: id } : { ...this.tried, frame: id };
    this.update();
  }

  /** The page changes when the server has agreed. */
  private wear(id: number): void {
    controllers.main.changeUser(this.isHeads ? EditType.head : EditType.headFrame, String(id));
  }
}

/** Where something comes from that the player doesn't have yet. */
function headHint(id: number): string {
  const row = Mgr.cfg.row('Head', id);
  return row && !isHeadOpen(row) ? clientText(Words.flowerCardNeeded, Mgr.cfg.getItemName(row.flowerId)) : '';
}

function frameHint(id: number): string {
  const row = Mgr.cfg.row('HeadFrame', id);
  return row && !isFree(row) && !isOwned(id) ? clientText(row.headFrameSource) : '';
}
