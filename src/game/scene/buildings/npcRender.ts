import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { MapTileSize } from '../../../core/framework/map/mapConstants';
import { Mgr } from '../../../core/session/locator/mgr';
import { Sprite } from '../../../engine/display/sprite';
import type { MapToftConfig } from '../map/mapToftConfig';
import { MapTileRender } from '../units/mapTileRender';
import type { NpcInfo } from '../units/npcInfo';
import type { StandingNpc } from '../units/unitKinds';

const NONE = ['', '0'];

/** A building, or somebody who stands in one place: as a picture or moving. */
export class NpcRender extends MapTileRender implements StandingNpc {
  npcType = 0;
  /** What waits for the player there; in a friend's garden it would tell of his own. */
  protected readonly news = new Sprite();
  protected player: BaseAnimation | null = null;
  private npc: NpcInfo | null = null;

  constructor(toft: MapToftConfig) {
    super(toft);
    this.addChild(this.news);
  }

  get npcId(): number {
    return this.npc?.npcId ?? 0;
  }

  get row() {
    return Mgr.cfg.row('Npc', this.npcId);
  }

  setData(npc: NpcInfo): void {
    this.npc = npc;
    this.npcType = npc.funType;
  }

  override renderTile(): void {
    this.updateArea();
    this.drawNpc();
    this.takeTouches();
  }

  /** It has grown, or somebody else stands there now. */
  updateNpcId(id: number): void {
    if (!this.npc || id === this.npc.npcId) return;
    this.npc.npcId = id;
    this.drawNpc();
  }

  protected drawNpc(): void {
    this.player?.recover();
    this.player = null;
    const effect = String(this.row?.effectId ?? '');
    if (NONE.includes(effect)) {
      super.renderTile();
      return;
    }
    this.tileImage.clear();
    this.player = BaseAnimation.create('skel').pos(0, MapTileSize.TILE_HEIGHT / 2);
    this.player.play(this.row!.idle2, -1);
    this.player.load(effect);
    this.addChildAt(this.player, 0);
  }

  playShow(): void {
    this.playOnce(this.row?.show2);
  }

  playHide(): void {
    this.playOnce(this.row?.die2);
  }

  private playOnce(action: string | undefined): void {
    const { player, row } = this;
    if (!player || !row) return;
    const rest = () => player.play(row.idle2, -1);
    if (action) player.play(action, 1, rest);
    else rest();
  }

  setAtHome(isHome: boolean): void {
    this.news.visible = isHome;
  }

  // What only some of them show
  updateIcon(_isReady?: boolean): void {}
  updateShow(): void {}
  updateTime(): void {}
  updateUnlock(): void {}
  hideFriendIcon(): void {}

  override dispose(): void {
    this.player?.recover();
    this.player = null;
    this.npc = null;
    super.dispose();
  }
}
