import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingItems } from '../../../core/session/records/setting';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { type Reward, rewardList } from '../../../widgets/rewards';
import type { IFriendMediator } from './invitationScreen';

const invitations = () => Mgr.data.Main.Invitation;

/** The page on which the player tells who has invited him. */
export class OwnInviter {
  private readonly gift: ItemListRender<Reward>;

  constructor(private readonly screen: IFriendMediator) {
    const { ui } = screen;
    this.gift = rewardList(screen, ui.list4);
    screen.textureMgr.addGLoader(ui.img_bound, Paths.getWordImg('img_bound'));
    screen.addClickEvent(ui.btn_input, () => this.enter());
    screen.addClickEvent(ui.btn_get2, () => this.take());
  }

  show(): void {
    const { ui } = this.screen;
    const { by, isRewarded } = invitations();
    const isBound = by !== '';
    // What is being typed stays.
    if (isBound) ui.inputLab.text = `${clientText(Words.invitationCode)}:${by}`;
    else if (!ui.inputLab.editable) ui.inputLab.text = '';
    ui.inputLab.editable = !isBound;
    ui.inputLab.grayed = ui.inputBg.grayed = isBound;
    ui.btn_input.visible = !isBound;
    ui.img_bound.visible = isBound;
    this.gift.render(settingItems('InviteReward'));
    renderBtn(
      ui.btn_get2,
      clientText(isRewarded ? Words.claimed : Words.claim),
      isRewarded ? ButtonStyle.grey : ButtonStyle.green,
    );
  }

  private enter(): void {
    const code = this.screen.ui.inputLab.text;
    if (invitations().by || !code) return;
    const okFunc = () => controllers.main.iFriendBe(code);
    CoreFunction.alert({ content: clientText(Words.askUseInvitationCode, HtmlUtil.escape(code)), okFunc });
  }

  private take(): void {
    const { by, isRewarded } = invitations();
    if (isRewarded) return;
    if (by) controllers.main.getIFriendBeReward();
    else Msg.promptText(Words.enterCodeToClaim);
  }
}
