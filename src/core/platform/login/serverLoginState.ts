import { LogUtil } from '../../framework/log/logUtil';
import { TimeMgr } from '../../framework/time/timeMgr';
import { ProtoMsgIdMap } from '../../net/protoMsgIdMap';
import { Rpc } from '../../net/rpc';
import { ServerTimeMgr } from '../../net/serverTimeMgr';
import { StateState, StateStep } from '../../ui/mvc/baseState';
import { GlobalConfig } from '../globalConfig';
import { GameLoading } from '../overlays/gameLoading';
import { LoadingLanguage } from './languages';
import { LoginController } from './loginController';
import { LoginState } from './loginState';

/** Connects to the game server and gets the player's state. */
export class ServerLoginState extends LoginState {
  private controller: LoginController | null = null;
  /** After so long (ms) without the player's state something is done about it. */
  private patience = 20_000;
  private alarm = 0;

  override get stateType(): string {
    return 'server_login';
  }

  override get priority(): number {
    return StateStep.LV_1;
  }

  override start(): boolean {
    super.start();
    this.controller = new LoginController();
    this.controller.onUserData = this.onUser;
    this.controller.onUserDataCallThis = this;
    this.connectServer();
    this.watch();
    return true;
  }

  connectServer(): void {
    ProtoMsgIdMap.ins.register();
    this.app.setLoadingMessage(LoadingLanguage.LANG_1);
    ServerTimeMgr.me.startup();
    Rpc.me.connect(GlobalConfig.sid, this.onServerConnectResponse, this);
  }

  onServerConnectResponse(): void {
    GameLoading.me.close();
    this.app.setLoadingMessage(LoadingLanguage.LANG_2);
    Rpc.me.start();
    this.controller?.reqUser();
  }

  /** Comes again when somebody asks for the state anew. */
  onUser(): void {
    if (this.state === StateState.complete) return;
    LogUtil.me.log('【state】服务器登录任务完成', this);
    TimeMgr.me.clearTimeOut(this.alarm);
    this.onComplete();
  }

  private watch(): void {
    this.alarm = TimeMgr.me.setTimeOut(this.hurry, this, this.patience);
    // The line may only be slow.
    this.patience *= 2;
  }

  /** A dead line doesn't tell, and a server that is away never opens one: the player hears of it. */
  private hurry(): void {
    if (Rpc.me.isconnect) Rpc.me.reStart();
    else Rpc.me.tryShowLoading();
    this.watch();
  }
}
