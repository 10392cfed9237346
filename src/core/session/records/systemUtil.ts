import { LogUtil } from '../../framework/log/logUtil';
import { Words } from '../../framework/text/words';
import { sdkImpl } from '../../platform/bridge/sdkBridge';
import { Msg } from '../../platform/prompt/msg';

export const SystemUtil = {
  copyClipBoard(text: string): void {
    const bridge = sdkImpl();
    if (bridge) bridge.copyToClipBoard(text);
    else copyOnPage(text);
    Msg.promptText(Words.copied);
  },
};

function copyOnPage(text: string): void {
  if (typeof document === 'undefined') return;
  const field = document.createElement('textarea');
  field.value = text;
  document.body.appendChild(field);
  field.select();
  if (!document.execCommand('copy')) LogUtil.me.log('copy failed', SystemUtil);
  field.remove();
}
