import type { guildMatchRewardView } from '../../../../interface/guildmatch';
import { SKPlayer } from '../../../core/avatar/skPlayer';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { tierName } from '../words';

const ANIMATED = 1;
const PICTURE = 1;

/** Hands over the head frame of the tier in which the guild has played the season. */
export class GuildMatchRewardMediator extends BaseRender<Bound<typeof guildMatchRewardView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { info, league } = Mgr.data.Guild;
    const tier = info.rank;
    ui.desLab2.text = clientText(Words.leagueFrameGift, HtmlUtil.getColorText(tierName(tier), TextColor.Red));
    this.addClickEvent(ui.btn_get, this.closeMe);
    const frame = Number(Mgr.cfg.row('GuildCompetitionRank', tier)?.rankHeadFrame[0]?.entityID ?? 0);
    if (frame && league.LastRankRewardTime) Mgr.data.addItem(frame, 1, league.LastRankRewardTime);
    league.LastRankRewardTime = 0;
    this.showFrame(Mgr.data.User.getHeadFrame(frame));
  }

  private showFrame(frameId: number): void {
    const { ui, textureMgr } = this;
    const row = Mgr.cfg.row('HeadFrame', frameId);
    const isAnimated = row?.isAni === ANIMATED;
    ui.frameImg.visible = !isAnimated;
    ui.frameAni.visible = isAnimated;
    if (isAnimated) {
      const player = ui.frameAni.addSprite(SKPlayer.create());
      player.play('newAnimation', -1);
      player.load(`${frameId}_ske`, 'item');
      this.onRelease(() => player.recover());
    } else if (row?.headFrameType === PICTURE) {
      textureMgr.addGLoader(ui.frameImg, Paths.getMainPath(row.headFrameSource));
    } else renderLoader(textureMgr, ui.frameImg, frameId);
  }
}
