import { LayerManager } from '../ui/layers/layerManager';
import { RouteMgr } from './map/routeMgr';
import { SceneMgr } from './sceneMgr';
import { SceneView } from './units/sceneView';

/** The services of the map, for `Mgr.register`. */
export const sceneServices = {
  route: () => RouteMgr.me,
  sceneView: () => SceneView.me,
};

/** Makes the garden's map, for `EntryAfterLogin`. */
export const createScene = () => new SceneMgr(LayerManager.instance.get2dLayerByType('map')!);
