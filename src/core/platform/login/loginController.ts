import { ConfigMgr } from '../../config/gameData';
import { LogUtil } from '../../framework/log/logUtil';
import { serverTime } from '../../framework/time/serverTime';
import { C_GAME_INFO, LoginMessageID, logText, type S_GAME_INFO, type S_MSG_EXCEPTION } from '../../net/messages';
import { Rpc } from '../../net/rpc';
import { ServerTimeMgr } from '../../net/serverTimeMgr';
import { DataMgr } from '../../ui/mvc/dataMgr';
import { GameController } from '../../ui/mvc/gameController';
import { coreController } from '../core';
import { showReconnect } from '../editions/basePlatform';
import { GlobalConfig } from '../globalConfig';
import { Msg } from '../prompt/msg';

const LOGGED_IN_ELSEWHERE = 13000;
/** How the error table wants a code to be shown. */
const PROMPT = 2;
const ALERT = 3;

/** Asks for the player's state, and tells the player what the server refuses, for as long as the game runs. */
export class LoginController extends GameController {
  static override readonly NAME = 'LoginController';

  onUserData: (() => void) | null = null;
  onUserDataCallThis: unknown = null;

  override initListeners(): void {
    this.addCmdRegister(LoginMessageID.S_GAME_INFO, this.onGetUserResponse, this);
    this.addCmdRegister(LoginMessageID.S_MSG_EXCEPTION, this.onErrorCodeResponse, this);
  }

  reqUser(): void {
    this.sendCmd(new C_GAME_INFO(), LoginMessageID.C_GAME_INFO);
  }

  onGetUserResponse(snapshot: S_GAME_INFO): void {
    GlobalConfig.isEnterGame = true;
    DataMgr.me.loginProtos = snapshot;
    DataMgr.me.loginTime = serverTime();
    if (LogUtil.isLog) LogUtil.me.trace('获取用户数据: ', logText(snapshot));
    this.onUserData?.call(this.onUserDataCallThis);
  }

  onErrorCodeResponse({ code }: S_MSG_EXCEPTION): void {
    const row = ConfigMgr.me.getCodeMessage(code);
    const text = row?.msgCN ?? String(code);
    if (!row) LogUtil.me.warn(`Missing configuration code ID:${code}`, this);
    if (code === LOGGED_IN_ELSEWHERE) {
      GlobalConfig.isInstead = true;
      ServerTimeMgr.me.clear();
      Rpc.me.dispose();
      showReconnect('您的账号在另一台设备登录，请重新登录');
    } else if (!GlobalConfig.isEnterGame) showReconnect(`登录失败, code=${code}`);
    else if (row?.type === PROMPT) Msg.prompt(text);
    else if (row?.type === ALERT) coreController()?.showCodeAlert(text);
    else LogUtil.me.gameAlert(`Exception message error : ${code}, msg: ${text}`, this);
  }
}
