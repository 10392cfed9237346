import { clientText, type TextKey } from '../../framework/text/clientTexts';
import { MessageMgr, type PromptRecord } from '../../ui/prompt/messageMgr';

/** Tells the player something in passing. Texts may hold mark-up. */
export const Msg = {
  prompt(msg: string): void {
    MessageMgr.me.show({ type: 0, msg });
  },

  warning(msg: string): void {
    MessageMgr.me.show({ type: 1, msg });
  },

  /** Slides in from the side. */
  upTip(msg: string): void {
    MessageMgr.me.show({ type: 4, msg });
  },

  rewardMesg(record: PromptRecord): void {
    MessageMgr.me.show(record);
  },

  /** The client text of a key, with its places filled. */
  promptText<K extends string>(key: K & TextKey<K>, ...values: unknown[]): void {
    Msg.prompt(clientText(key as string, ...values));
  },
};
