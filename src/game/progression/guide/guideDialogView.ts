import type { guideDialog } from '../../../../interface/guide';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import type { Bound } from '../../../engine/toolkit/bound';
import { GuideOverlay } from './overlay';
import type { GuideRow } from './resume';

const OVERLAP = 50;
/** The taps of the whole window count, and some beside it. */
const MARGIN = 200;
const LEFT = 1;

/** Somebody of the garden says a line. A tap anywhere goes on. */
export class GuideDialogView extends GuideOverlay<Bound<typeof guideDialog>> {
  constructor() {
    super('guideDialog', OVERLAP);
    this.view.dialog.state.selectedIndex = 0;
  }

  override showView(step?: GuideRow): void {
    if (!step) return;
    super.showView();
    this.showing = true;
    this.fit();
    const { rect, dialog, headImg, btn_skip } = this.view;
    btn_skip.visible = step.showSkip > 0;
    dialog.desLab.text = clientText(Words.tapToContinue);
    dialog.txt_name.text = clientText(step.npcName);
    dialog.txt_dialog.text = clientText(step.dialog);
    this.textureMgr.addGLoader(headImg, Paths.getRoleImg(step.npcRes));
    this.turn(step.npcPlace === LEFT);
    this.once([rect, dialog], () => this.answer(() => Mgr.guide.advance()));
    this.once([btn_skip], () => this.answer(() => Mgr.guide.skip()));
    this.updateUI();
  }

  protected override fit(): void {
    super.fit();
    const { view } = this;
    const { stageWidth: width, stageHeight: height } = StageUtil;
    view.rect.setXY((view.width - width) / 2 - MARGIN, (view.height - height) / 2 - MARGIN);
    view.rect.setSize(width + 2 * MARGIN, height + 2 * MARGIN);
  }

  private answer(act: () => void): void {
    SoundMgr.me.playEffect('Sound_Common_02');
    act();
  }

  /** The speaker looks into the window from his side. */
  private turn(isLeft: boolean): void {
    const { dialog, headImg, status } = this.view;
    const page = isLeft ? 0 : 1;
    status.selectedIndex = dialog.arrowFlip.selectedIndex = page;
    headImg.scaleX = isLeft ? 1 : -1;
    const { desLab, btn } = dialog;
    desLab.x = isLeft ? btn.x - desLab.width : btn.x + btn.width;
  }

  override hideView(): void {
    this.showing = false;
    const { rect, dialog, btn_skip } = this.view;
    for (const target of [rect, dialog, btn_skip]) target.offClick(undefined, this);
    this.textureMgr.destroy();
    super.hideView();
  }

  override updateUI(): void {
    this.disObj.visible = Mgr.guide.isVisible;
  }
}
