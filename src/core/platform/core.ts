import { ControllerMgr } from '../ui/mvc/controllerMgr';
import type { GameController } from '../ui/mvc/gameController';

/** What the platform tells the running game: its core controller. There is none before the session starts. */
export interface CoreController extends GameController {
  onServerConnected(): void;
  onFoucusIn(): void;
  onFocusOut(): void;
  /** Shows an error of the server that the player must confirm. */
  showCodeAlert(text: string): void;
  getPayResult(result: string): void;
  OnPayCanel(value: unknown): void;
  onRepairPayResult(result: string): void;
  getAdRewardRequest(): void;
  getAdPlayFaild(): void;
  /** Sends the account that the platform has just bound. */
  getBindResult(): void;
  bindReward(loginType: string): void;
  onCancelAccountRequest(idCard: string, name: string): void;
  /** Takes 1 (accepted) or 2 (rejected) by the template's place, counted from 1. */
  onSubscribeMessage(answers: Record<number, number>): void;
  onWechatUpdateReport(profile: string): void;
  onShareImageComplete(result: unknown): void;
  updateFont(): void;
}

export const coreController = (): CoreController | undefined => ControllerMgr.me.getController('MainController');
