import type { noticeView } from '../../../../interface/notice';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { sdkImpl } from '../../../core/platform/bridge/sdkBridge';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { bindArrows, showArrows } from '../../../widgets/arrows';
import { recordList } from '../../../widgets/records';
import { getNoticeAndRunType } from '../../../widgets/render/texts';

/** The picture under the notices, and whether words stand over it. */
interface Foot {
  picture?: string;
  ending?: 'png' | 'jpg';
  hasWords?: boolean;
  /** It is only to be looked at, and larger than the others. */
  isPlain?: boolean;
}
const PLAIN_SCALE = 1.4;
const feet: Record<string, Foot | undefined> = {
  [PlatformEnum.PF_TT]: { picture: 'iconHead_009', isPlain: true },
  [PlatformEnum.PF_PAZU]: { picture: 'wx_pazu', hasWords: true },
  [PlatformEnum.PF_IOS]: { picture: 'ios_notice', ending: 'jpg', hasWords: true },
  [PlatformEnum.PF_MAVO]: { picture: 'notice_mavo', ending: 'jpg', hasWords: true },
  [PlatformEnum.PF_VIVO]: {},
  [PlatformEnum.PF_VONQ]: { picture: 'notice_vonq' },
  [PlatformEnum.PF_HONOR]: {},
};
const usual: Foot = { picture: 'wx_icon', hasWords: true };

/** The notices that are meant for an edition at a time, the oldest first. */
export const noticesFor = (rows: readonly Cfg<'Notice'>[], edition: string, now: number): Cfg<'Notice'>[] =>
  rows
    .filter((row) => row.platform === edition && row.startTime <= now && now <= row.endTime)
    .sort((a, b) => a.noticeId - b.noticeId);

/** The news of the garden, one notice at a time. */
export class NoticeMediator extends BaseRender<Bound<typeof noticeView>> {
  private notices: Cfg<'Notice'>[] = [];
  private index = 0;
  private lines!: ItemListRender<string>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    Mgr.local.addTodayOpen(TodayOpenType.NOTICE);
    bindArrows(this, ui, (by) => this.show(this.index + by));
    this.addClickEvent(ui.noticeClick, () => sdkImpl()?.previewService?.());
    this.lines = recordList(this, ui.noticeList, (key: string) => clientText(key));
    this.notices = noticesFor(Mgr.cfg.rows('Notice'), getNoticeAndRunType(), serverTime());
    this.show(0);
    this.showFoot(feet[PlatformConfig.platform] ?? usual);
  }

  override sleep(): void {
    this.notices = [];
    super.sleep();
  }

  private show(index: number): void {
    const { ui, notices } = this;
    const notice = notices[index];
    showArrows(ui, index, notices.length);
    this.index = index;
    ui.countLab.text = notice ? `${index + 1}/${notices.length}` : '';
    ui.timeLab.text = clientText(notice ? notice.title : Words.noNoticeToday);
    this.lines.render(notice?.content);
    ui.noticeList.scrollPane?.scrollTop();
  }

  private showFoot({ picture, ending = 'png', hasWords = false, isPlain = false }: Foot): void {
    const { addLab, noticeClick, noticeLoader } = this.ui;
    addLab.visible = hasWords;
    noticeClick.visible = !isPlain;
    noticeLoader.visible = !!picture;
    noticeLoader.setScale(isPlain ? PLAIN_SCALE : 1, isPlain ? PLAIN_SCALE : 1);
    if (picture) this.textureMgr.addGLoader(noticeLoader, Paths.getMainPath(picture, ending));
  }
}
