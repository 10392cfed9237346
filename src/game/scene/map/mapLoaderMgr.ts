import { AssetManager } from '../../../core/framework/assets/assetManager';
import { Paths } from '../../../core/framework/assets/paths';
import { PicturePages } from '../../../core/framework/assets/picturePages';
import { LogUtil } from '../../../core/framework/log/logUtil';
import { adaptMapResource, MapConfig } from '../../../core/framework/map/mapConfig';
import { MapEvent, MapTileSize } from '../../../core/framework/map/mapConstants';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { readLayout, readRoads } from './mapConfigAdapter';
import type { MapToftConfig } from './mapToftConfig';

/** How far the items reach that are handed out first, in tiles: up and down the screen, to the right and to the left. */
const FIRST_REACH = { up: 40, down: 40, right: 5, left: 8 };
/** So often a file is asked for, within twenty seconds, before the player is told. */
const TRIES = 5;

/** Loads the files of a map and hands out its items: first the ground before the player's eyes. */
export class MapLoaderMgr {
  mapInfo = new MapConfig<MapToftConfig>();
  protected readonly handedOut = new Set<string>();
  protected total = 0;
  private completed = 0;

  /** Every placed item was handed out. */
  get isComplete(): boolean {
    return this.completed >= this.total;
  }

  loadMap(mapId: number | string): void {
    readFiles([Paths.getMapConfigPath(mapId)], ([layout]) => {
      readLayout(layout, this.mapInfo);
      PicturePages.me.add(layout.pages ?? []);
      MapTileSize.TILE_WIDTH = this.mapInfo.mapTileWidth;
      MapTileSize.TILE_HEIGHT = this.mapInfo.mapTileHeight;
      Edispatch.me.dispatch(MapEvent.LOAD_MAP_COMPLETE);
      this.loadRoads();
    });
  }

  private loadRoads(): void {
    readFiles([Paths.getMapRoadPath(this.mapInfo.mapId)], ([roads]) => {
      readRoads(roads, this.mapInfo);
      Edispatch.me.dispatch(MapEvent.LOAD_BLOCK_COMPLETE);
      this.loadPacks();
    });
  }

  private loadPacks(): void {
    const paths = this.mapInfo.resPacks.map((pack) => Paths.getMapResourceConfigPath(pack));
    const loaded = (packs: any[]) => {
      for (const pack of packs) adaptMapResource(pack, this.mapInfo.resMap);
      Edispatch.me.dispatch(MapEvent.LOAD_RESOURCE_COMPLETE);
    };
    if (paths.length > 0) readFiles(paths, loaded);
    else loaded([]);
  }

  /** Hands out the ground around a tile at once, and all the rest when its pictures are there. */
  setCameraFocus(tileX: number, tileY: number): void {
    const waiting = this.takeWaiting();
    this.total = waiting.length;
    this.completed = 0;
    const isNear = windowAround(tileX, tileY, FIRST_REACH);
    const first: MapToftConfig[] = [];
    const second: MapToftConfig[] = [];
    for (const toft of waiting) {
      const near = isNear(toft);
      if (near) this.handedOut.add(toft.key);
      (near && toft.layerIndex === 0 ? first : second).push(toft);
    }
    const pictures = new Set(
      first.map((toft) => PicturePages.me.fileOf(Paths.getMapTilePath(toft.resCfg!.resourcePath))),
    );
    this.handOut(first);
    const rest = () => {
      const left = this.total - first.length - second.length;
      LogUtil.me.log(`场景剩余渲染资源数:${left} 正在渲染:${second.length}`, this);
      this.handOut(second);
      TimeMgr.me.doNext(() => Edispatch.me.dispatch(MapEvent.LOAD_RES_COMPLETE));
    };
    // A picture that fails must not keep the garden away.
    if (pictures.size > 0) AssetManager.instance.loadAssetList([...pictures], rest, this, rest);
    else rest();
  }

  protected handOut(batch: MapToftConfig[]): void {
    this.completed += batch.length;
    Edispatch.me.dispatch(MapEvent.ADD_TILES_RENDER, [batch]);
  }

  /** The items that were not handed out yet, the last of the file first, each with its picture's description. */
  protected takeWaiting(): MapToftConfig[] {
    return this.mapInfo
      .getMapTofts()
      .filter((toft) => {
        if (this.handedOut.has(toft.key)) return false;
        toft.resCfg = this.mapInfo.resMap.getValue(toft.resKey);
        if (!toft.resCfg) LogUtil.me.error(`地图资源缺失:${toft.resKey} ${toft.key}`, this);
        return toft.resCfg;
      })
      .reverse();
  }

  dispose(): void {
    this.handedOut.clear();
    this.mapInfo.dispose();
  }
}

/** Whether an item lies near a tile, as one sees it on the screen. */
export function windowAround(tileX: number, tileY: number, { up, down, left, right }: typeof FIRST_REACH) {
  const sum = tileX + tileY;
  const difference = tileY - tileX;
  return ({ mapX, mapY }: MapToftConfig) =>
    mapX + mapY >= sum - 2 * up &&
    mapX + mapY <= sum + 2 * down &&
    mapY - mapX >= difference - 2 * right &&
    mapY - mapX <= difference + 2 * left;
}

/** Reads files and lets go of them. Without one of them there is no garden: the player is told, and may start again. */
function readFiles(paths: string[], read: (files: any[]) => void): void {
  const assets = AssetManager.instance;
  const fail = () => Mgr.module.openLoginModule(ModuleId.ReconnectModule, '网络加载错误，请重新启动');
  const loaded = () => {
    const wrappers = paths.map((path) => assets.getAssetWrapper(path));
    if (wrappers.every((wrapper) => wrapper?.data)) read(wrappers.map((wrapper) => wrapper!.data));
    else fail();
    for (const wrapper of wrappers) wrapper?.dispose();
  };
  assets.loadSurely(paths, 'json', loaded, { onError: fail, tries: TRIES });
}
