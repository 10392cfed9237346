import type { mainIconItem } from '../../../../interface/main';
import { ActAndFunType } from '../../../core/config/ids';
import { MapLayerBaseType } from '../../../core/framework/map/mapConstants';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { services } from '../../../core/ui/services';
import { Sprite } from '../../../engine/display/sprite';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { ICONS, renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { keepFromMap } from '../input/keepFromMap';
import { TempBuildActor } from './talkers';

type Icon = Bound<typeof mainIconItem>;

const CENTRE = { x: -50, y: -150 };
const FLIGHT = 300;

/** Rows of the buttons' pictures, where they fly to from the centre, and what they open. */
const fan = [
  { row: 1188, x: -60, y: -170, module: ModuleId.MagicFriendModule },
  { row: 1189, x: -150, y: -90, module: ModuleId.MagicBookModule },
  { row: 1190, x: -180, y: 30, module: ModuleId.MagicModule },
  { row: 1192, x: -110, y: 160, module: ModuleId.CardModule },
];

/** The cards come later than the rest of the magic, and only on their days: until then there is no page to open. */
const isOpen = ({ module }: (typeof fan)[number]) =>
  module !== ModuleId.CardModule || Mgr.way.checkOpen(ActAndFunType.CARD);

/** The house of magic fans out what can be done there. */
export class MagicBuildActor extends TempBuildActor {
  /** Lies over the trees that stand before the house. */
  private readonly fan = new Sprite();
  private icons: Icon[] = [];
  private friendIcon: Icon | null = null;
  private isShown = false;
  private isFlying = false;

  showIcons(): void {
    if (this.isShown || this.isFlying) return;
    if (this.icons.length === 0) this.icons = fan.map(({ row, module }) => this.makeIcon(row, module));
    for (const [i, icon] of this.icons.entries()) {
      icon.visible = isOpen(fan[i]);
      icon.setXY(CENTRE.x, CENTRE.y);
    }
    Mgr.scene.getMapLayerContainer(MapLayerBaseType.INDEX_BUILDING)?.addChild(this.fan.pos(this.x, this.y));
    this.fly((i) => ({ x: CENTRE.x + fan[i].x, y: CENTRE.y + fan[i].y }), true);
  }

  hideIcons(): void {
    if (!this.isShown || this.isFlying) return;
    this.fly(() => CENTRE, false);
  }

  private fly(to: (index: number) => { x: number; y: number }, isShown: boolean): void {
    this.isFlying = true;
    const landed = () => {
      this.isFlying = false;
      this.isShown = isShown;
      for (const [i, icon] of this.icons.entries()) icon.visible = isShown && isOpen(fan[i]);
    };
    for (const [i, icon] of this.icons.entries()) {
      TweenUtil.clearTarget(icon);
      const { x, y } = to(i);
      const flight = TweenUtil.get(icon).to({ x, y }, FLIGHT);
      if (i === this.icons.length - 1) flight.call(landed);
    }
  }

  private makeIcon(row: number, module: number): Icon {
    const icon = this.plainIcon(this.fan, () => {
      this.hideIcons();
      Mgr.module.openModule(module);
    });
    const cfg = Mgr.cfg.row('FunBtn', row);
    if (cfg) {
      renderLoaderByAtlas(icon.iconImg, ICONS, cfg.iconRes);
      renderLoaderByAtlas(icon.nameImg, TITLES, cfg.nameRes);
    }
    return icon;
  }

  private plainIcon(parent: Sprite, tap: () => void): Icon {
    const icon = UIPackage.createObject('main', 'mainIconItem') as Icon;
    for (const part of [icon.show, icon.timeBox, icon.redPoint, icon.img_jt]) part.visible = false;
    services.clicks.addClickEvent(icon, this, tap);
    keepFromMap(icon.displayObject);
    parent.addChild(icon.displayObject);
    return icon;
  }

  /** A friend's magic can be helped. */
  showFriendIcon(): void {
    if (!this.friendIcon) {
      this.friendIcon = this.plainIcon(this, () => {
        const friend = Mgr.data.Main.Home.visitFriend;
        if (friend) controllers.main.magicFriendHelp(friend.id);
      });
      renderLoaderByAtlas(this.friendIcon.iconImg, ICONS, 'icon_magic_5');
      this.friendIcon.setXY(-70, -360);
    }
    this.friendIcon.visible = true;
  }

  override hideFriendIcon(): void {
    if (this.friendIcon) this.friendIcon.visible = false;
  }

  override dispose(): void {
    this.fan.destroy();
    super.dispose();
  }
}
