import type { sceneSwitch } from '../../../../interface/main';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { FGuiResMgr } from '../../../core/ui/packages/fguiTextureMgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Timeline } from '../../../engine/display/tween';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { UIPackage } from '../../../engine/toolkit/package';

const SCALE = 1.75;
const PARTING = 400;
const LEAVING = 300;

/** Two banks of clouds that part when another garden comes onto the map. */
export class SceneSwitchAnimation {
  private readonly ui = UIPackage.createObject('main', 'sceneSwitch') as Bound<typeof sceneSwitch>;
  private readonly up: [GLoader, number] = [this.ui.up1, this.ui.up1.y];
  private readonly down: [GLoader, number] = [this.ui.down1, this.ui.down1.y];
  private isPlaying = false;

  constructor() {
    const { ui } = this;
    const textures = FGuiResMgr.me.getFguiAdp(ModuleId.MainModule);
    for (const cloud of [ui.up1, ui.down1]) textures.addGLoader(cloud, Paths.getRemoteRes('cloud3'));
    ui.down1.scaleY = -1;
  }

  show(): void {
    if (this.isPlaying) return;
    this.isPlaying = true;
    const { ui } = this;
    const { stageWidth, stageHeight } = StageUtil;
    // In wide windows they are drawn out from side to side.
    ui.setScale(Math.max(SCALE, stageWidth / ui.width), SCALE);
    ui.setXY((stageWidth - ui.scaleX * ui.width) / 2, (stageHeight - SCALE * ui.height) / 2);
    LayerManager.instance.get2dLayerByType('loading')?.addChild(ui.displayObject);
    const [up, upY] = this.up;
    const [down, downY] = this.down;
    drift(up, upY, upY - 300, -800);
    drift(down, downY, downY + 300, downY + 800).onComplete = () => this.end();
  }

  private end(): void {
    this.ui.displayObject.removeSelf();
    this.isPlaying = false;
    if (Mgr.data.Main.Home.isHome) Mgr.module.openModule(ModuleId.FriendModule);
  }
}

function drift(cloud: GLoader, start: number, apart: number, gone: number): Timeline {
  cloud.alpha = 1;
  cloud.y = start;
  const line = new Timeline().to(cloud, { y: apart }, PARTING).to(cloud, { y: gone, alpha: 0 }, LEAVING);
  line.play();
  return line;
}
