import type { MapSprite } from '../../core/avatar/mapSprite';
import { AssetManager } from '../../core/framework/assets/assetManager';
import { AStar2DMap } from '../../core/framework/map/aStar2DMap';
import { tileToPixel } from '../../core/framework/map/convertTile';
import { MapEvent, MapLayerBaseType } from '../../core/framework/map/mapConstants';
import { type AStarNode, PathFindingUtil } from '../../core/framework/map/pathFindingUtil';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import { Mgr } from '../../core/session/locator/mgr';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { FIRST_PACKAGES } from '../../core/ui/packages/firstPackages';
import { Ease } from '../../engine/display/ease';
import { Point } from '../../engine/display/geometry';
import type { Sprite } from '../../engine/display/sprite';
import { stage } from '../../engine/display/stage';
import { Touch } from '../../engine/display/touch';
import { UIPackage } from '../../engine/toolkit/package';
import { TopEffectPlay } from '../../widgets/topEffectPlay';
import { mapState, type StagePoint } from './garden';
import { grounds } from './input/grounds';
import { MapGesture } from './input/mapGesture';
import { mapPoint } from './input/mapPoint';
import { hideSceneUI, MapPopups } from './input/mapPopups';
import { tapRoutes } from './input/tapRoutes';
import { Culling } from './map/culling';
import { type Follower, MapCamera } from './map/mapCamera';
import { MapLoaderMgr } from './map/mapLoaderMgr';
import type { MapToftConfig } from './map/mapToftConfig';
import { MapVisualSimulator2 } from './map/mapVisualSimulator2';
import { PreviewPicture } from './map/previewPicture';
import { sceneParts } from './units/sceneParts';

/** The tile that the player sees first. */
const FIRST_VIEW = [57, 72] as const;
const SORT_PAUSE = 300;
const MASKED_ALPHA = 0.5;
/** Effects during which the map takes no taps. */
const busyEffects = ['dress_up', 'jiasu'];

const layers = [
  [MapLayerBaseType.BACKGROUND, MapLayerBaseType.INDEX_BACKGROUND],
  [MapLayerBaseType.FLOOR, MapLayerBaseType.INDEX_FLOOR],
  [MapLayerBaseType.UNIT, MapLayerBaseType.INDEX_UNIT],
  [MapLayerBaseType.BUILDING, MapLayerBaseType.INDEX_BUILDING],
] as const;

/** The map of the garden: builds it, moves it, and passes on the player's touches. */
export class SceneMgr {
  protected readonly camera: MapCamera;
  private readonly gesture: MapGesture;
  protected readonly culling: Culling;
  private readonly preview: PreviewPicture;
  protected readonly paths = new PathFindingUtil();
  protected readonly mapLoader = new MapLoaderMgr();
  protected simulator: MapVisualSimulator2 | null = null;
  protected isLoading = false;
  private nextSort = 0;

  /** Everything on the map is a child of the container. */
  constructor(protected readonly container: Sprite) {
    mapState.isStoryShowing = mapState.isPreviewSuit = false;
    container.cacheAsBitmap = true;
    this.camera = new MapCamera(container);
    this.gesture = new MapGesture(this.camera, (touch) => this.onMapClick(touch));
    this.culling = new Culling(container);
    this.preview = new PreviewPicture(container);
    this.setMapPosition(...FIRST_VIEW);
    stage.on('resize', this.onResize, this);
  }

  // Building the map

  initMap(): void {
    if (this.simulator) throw new Error('地图数据不能重复初始化');
    Mgr.sceneView.popups = new MapPopups();
  }

  load(mapId: number): void {
    if (this.simulator || this.isLoading) throw new Error('地图文件不能重复初始化');
    this.isLoading = true;
    Edispatch.me.on(MapEvent.LOAD_RESOURCE_COMPLETE, this.onMapLoaded, this);
    Edispatch.me.on(MapEvent.ADD_TILES_RENDER, this.onBatch, this);
    Edispatch.me.on(MapEvent.LOAD_RES_COMPLETE, this.onAllHandedOut, this);
    this.mapLoader.loadMap(mapId);
  }

  private onMapLoaded(): void {
    const { mapInfo } = this.mapLoader;
    const grid = new AStar2DMap();
    grid.setBound(mapInfo.mapWidth + 1, mapInfo.mapHeight + 1);
    for (const [x, y] of mapInfo.roads) grid.setPosition(x, y, AStar2DMap.ENABLE_POSITION);
    this.paths.setMap(grid);
    this.simulator = new MapVisualSimulator2();
    // Above the preview, below the pop-ups.
    this.container.addChildAt(this.simulator.simulator, 1);
    for (const [type, index] of layers) this.simulator.addMapLayer(type, index);
    this.mapLoader.setCameraFocus(...FIRST_VIEW);
    this.preview.removeSoon();
    TimeMgr.me.addEntity(this.culling);
  }

  private onBatch(batch: readonly MapToftConfig[]): void {
    const { simulator } = this;
    if (!simulator) return;
    for (const toft of batch) {
      const unit = simulator.render(toft.layerType, toft);
      if (unit) this.culling.add(unit);
    }
    simulator.getMapLayer(MapLayerBaseType.BUILDING)?.sort();
    Mgr.startModule.onMapComplete();
  }

  protected onAllHandedOut(): void {
    Edispatch.me.off(MapEvent.LOAD_RESOURCE_COMPLETE, this.onMapLoaded, this);
    Edispatch.me.off(MapEvent.ADD_TILES_RENDER, this.onBatch, this);
    Edispatch.me.off(MapEvent.LOAD_RES_COMPLETE, this.onAllHandedOut, this);
  }

  /** From now on the player can touch the map, as soon as its locks and bubbles can be seen. */
  start(): void {
    const pictures = FIRST_PACKAGES.flatMap((name) => UIPackage.getByName(name)?.nextUrls ?? []);
    const listen = () => {
      if (!this.container.destroyed) this.container.on(Touch.DOWN, this.onMouseDown, this);
    };
    if (pictures.length > 0) AssetManager.instance.loadAssetList(pictures, listen, null, listen);
    else listen();
  }

  // What stands and walks on the map

  addElement(unit: MapSprite): void {
    this.simulator?.addElement(unit);
    if (unit.getMapLayer() !== MapLayerBaseType.UNIT) return;
    const isMasked = this.mapLoader.mapInfo.masks.hasKey(`${unit.getMapX()}_${unit.getMapY()}`);
    unit.alpha = isMasked ? MASKED_ALPHA : 1;
  }

  removeElement(layerType: string, unitId: string | number): void {
    this.simulator?.removeElement(layerType, unitId);
  }

  getMapLayerContainer(layerIndex: number): Sprite | null {
    return this.simulator?.getMapLayerContainer(layerIndex) ?? null;
  }

  /** Every walker asks for this at each step. */
  sort(): void {
    const now = serverTime();
    if (now < this.nextSort) return;
    this.nextSort = now + SORT_PAUSE;
    this.simulator?.sort(MapLayerBaseType.UNIT);
  }

  sortFloor(): void {
    this.simulator?.sort(MapLayerBaseType.FLOOR);
  }

  /** The tiles from start to end; the start alone when there is no way. */
  getAStarPaths(startX: number, startY: number, endX: number, endY: number): AStarNode[] | null {
    if (!startX || !startY || !endX || !endY || (startX === endX && startY === endY)) return null;
    return this.paths.getPath(startX, startY, endX, endY);
  }

  /** The point of the stage where a tile lies now. */
  mapToStage(tileX: number, tileY: number): Point {
    const { x, y } = tileToPixel.convert(tileX, tileY);
    return this.container.localToGlobal(new Point(x, y));
  }

  // The view

  setMapPosition(tileX: number, tileY: number): void {
    this.camera.setMapPosition(tileX, tileY);
  }

  /** Moves the tile into the middle; the main screen can't be touched meanwhile. */
  move2MapPos(tileX: number, tileY: number, callback?: () => void, owner?: unknown): void {
    const touchMain = (isOn: boolean) => {
      const { mainMediator } = Mgr.startModule;
      if (mainMediator) mainMediator.isTouchable = isOn;
    };
    const done = callback && owner ? () => callback.call(owner) : undefined;
    // The end of the move before this one gives the screen free; a tile in the middle is reached at once.
    this.camera.stopTweens();
    touchMain(false);
    this.camera.moveTo(tileX, tileY, 1, Ease.circOut, done, () => touchMain(true));
    this.clearTouchOperation();
  }

  /** As a story moves the view. */
  moveToMapPos(tileX: number, tileY: number, msPerPixel: number, callback?: () => void, owner?: unknown): void {
    const done = callback && owner ? () => callback.call(owner) : undefined;
    this.clearTouchOperation();
    this.camera.moveTo(tileX, tileY, msPerPixel, Ease.linear, done, undefined);
  }

  set follower(follower: Follower | null) {
    this.camera.follower = follower;
  }

  follow(): void {
    this.camera.follow();
  }

  stop(): void {
    this.camera.stop();
  }

  private onResize(): void {
    this.camera.fit();
    this.culling.lookAgain();
  }

  get isStoryShowing(): boolean {
    return mapState.isStoryShowing;
  }

  runStory(storyId: number, isTask?: boolean): void {
    sceneParts.runStory(storyId, isTask);
  }

  // Touches

  onMouseDown(touch: StagePoint): void {
    this.gesture.press(touch);
  }

  onMapMove(touch: StagePoint): void {
    this.gesture.move(touch);
  }

  onMouseUp(touch: StagePoint): void {
    this.gesture.release(touch);
  }

  clearTouchOperation(): void {
    this.gesture.end();
  }

  onMapClick({ stageX, stageY }: StagePoint): void {
    this.tapAt(stageX, stageY);
  }

  /** A tap on the map, also one that the guide makes. */
  tapAt(stageX: number, stageY: number): void {
    if (mapState.isPreviewSuit || mapState.isStoryShowing || this.camera.isMoving) return;
    if (busyEffects.some((name) => TopEffectPlay.me.isPlaying(name))) return;
    if (!Mgr.data.Main.Home.isHome) {
      this.checkStealClick(stageX, stageY);
      return;
    }
    this.camera.stopTweens();
    const point = this.pointAt(stageX, stageY);
    tapRoutes.some((route) => route(point));
  }

  checkStealClick(stageX: number, stageY: number): void {
    const point = this.pointAt(stageX, stageY);
    for (const ground of Object.values(grounds)) ground.visit?.(point);
  }

  private pointAt(stageX: number, stageY: number) {
    return mapPoint(this.container, Math.floor(stageX), Math.floor(stageY));
  }

  hideSceneUI(): void {
    hideSceneUI();
  }

  set isPreviewSuit(isOn: boolean) {
    mapState.isPreviewSuit = isOn;
  }
}
