import type { guildConditionAndNoticeView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderAdaptiveLabelWithChangeLine } from '../../../widgets/render/fit';
import type { GuildInfo } from '../guildInfo';
import { checkJoinWait, closeOnceApplied } from './joinWait';
import { checkWords } from './words';

/** The height that the buttons take. */
const BUTTONS = 130;

/** What the screen is opened for. */
export const ConditionMode = { apply: 1, notice: 2, condition: 3, editCondition: 4, editNotice: 5 } as const;
type Mode = (typeof ConditionMode)[keyof typeof ConditionMode];

/** What a guild asks of its members, with the way in; or the notice of the player's own. Its leaders write both here. */
export class ConditionMediator extends BaseRender<Bound<typeof guildConditionAndNoticeView>, [Mode, GuildInfo?]> {
  /** What stood there when it was opened. */
  private before = '';

  override awake(): void {
    super.awake();
    const { ui, mode } = this;
    const { info } = Mgr.data.Guild;
    if (mode === ConditionMode.editCondition)
      this.write(Words.joiningConditions, info.condition, setting('GuildConditionLength'));
    else if (mode === ConditionMode.editNotice) this.write(Words.editNotice, info.notice, setting('GuildNoticeLength'));
    else this.read(mode === ConditionMode.notice ? Words.notice : Words.joiningConditions);
    this.addClickEvent(ui.btn_sure, this.confirm);
    this.addClickEvent(ui.btn_cancel, this.cancel);
    this.listen(GuildCmd.GUILD_NOTICE_UPDATE, () => mode === ConditionMode.editNotice && this.closeMe());
    this.listen(GuildCmd.GUILD_CONDITION_UPDATE, () => mode === ConditionMode.editCondition && this.closeMe());
    this.listen(GuildCmd.GUILD_UPDATE, () => this.isOver && this.closeMe());
    if (this.guild) closeOnceApplied(this, this.guild);
  }

  private get mode(): Mode {
    return this.openData[0];
  }

  private get guild(): GuildInfo | undefined {
    return this.openData[1];
  }

  private get isWriting(): boolean {
    return this.mode === ConditionMode.editCondition || this.mode === ConditionMode.editNotice;
  }

  /** What there is to read. */
  private get words(): string {
    const { info } = Mgr.data.Guild;
    if (this.mode === ConditionMode.notice) return info.notice;
    return (this.guild ?? info).condition.trim() || clientText(Words.everyoneWelcome);
  }

  /** The reader has been let in, or there is something else to read. What somebody writes isn't thrown away. */
  private get isOver(): boolean {
    if (this.isWriting || !Mgr.data.User.isJoinGuild) return false;
    return this.ui.btn_sure.visible || this.words !== this.before;
  }

  private read(title: string): void {
    const { ui, guild } = this;
    const canApply = guild !== undefined && !Mgr.data.User.isJoinGuild;
    ui.titleLab.text = clientText(title);
    this.before = this.words;
    this.showWords(this.before);
    ui.input.visible = false;
    ui.btn_sure.visible = ui.btn_cancel.visible = canApply;
    // There is no room for buttons where there are none.
    if (!canApply) ui.bg.height -= BUTTONS;
    const hasApplied = canApply && Mgr.data.Guild.joining.hasApply(guild.id);
    ui.btn_sure.touchable = !hasApplied;
    ui.btn_sure.grayed = hasApplied;
    ui.btn_sure.text = clientText(hasApplied ? Words.applied : Words.apply);
  }

  /** Long ones have smaller letters, so that they stay in their frame. */
  private showWords(words: string): void {
    const { desLab } = this.ui;
    const { height } = desLab;
    renderAdaptiveLabelWithChangeLine(desLab, desLab.fontSize, height, words);
    desLab.autoSize = 'none';
    desLab.height = height;
  }

  private write(title: string, words: string, longest: number): void {
    const { ui } = this;
    ui.titleLab.text = clientText(title);
    ui.desLab.visible = false;
    ui.input.maxLength = longest;
    ui.input.text = this.before = words;
    ui.btn_sure.text = clientText(Words.okay);
  }

  private confirm(): void {
    const { guild, mode } = this;
    if (!this.isWriting) {
      if (guild && checkJoinWait()) controllers.guild.apply(guild.id);
      return;
    }
    const { text } = this.ui.input;
    if (text === '') Msg.promptText(Words.writeSomethingFirst);
    else if (checkWords(text))
      mode === ConditionMode.editNotice ? controllers.guild.setNotice(text) : controllers.guild.setCondition(text);
  }

  /** First it takes back what was written. */
  private cancel(): void {
    const { input } = this.ui;
    if (this.isWriting && input.text !== this.before) input.text = this.before;
    else this.closeMe();
  }
}
