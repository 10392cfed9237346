import { LogUtil } from '../../framework/log/logUtil';
import { Words } from '../../framework/text/words';
import { sdkImpl } from '../../platform/bridge/sdkBridge';
import { Msg } from '../../platform/prompt/msg';

export const SystemUtil = {
  async copyClipBoard(text: string): Promise<void> {
    const bridge = sdkImpl();
    const answer = await (bridge ? bridge.copyToClipBoard(text) : copyOnPage(text));
    if (answer !== false) Msg.promptText(Words.copied);
  },
};

function copyOnPage(text: string): boolean {
  if (typeof document === 'undefined') return false;
  const field = document.createElement('textarea');
  field.value = text;
  document.body.appendChild(field);
  field.select();
  const isCopied = document.execCommand('copy');
  if (!isCopied) LogUtil.me.log('copy failed', SystemUtil);
  field.remove();
  return isCopied;
}
