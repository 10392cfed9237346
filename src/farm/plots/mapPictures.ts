import { CommonUtil } from '../../hud/render/commonUtil';
import { GLoader } from '../../toolkit/loader';

/** A picture of the main package, for use on the map. */
export function mapPicture(name: string, x = 0, y = 0): GLoader {
  const loader = new GLoader();
  loader.autoSize = true;
  loader.touchable = false;
  loader.setXY(x, y);
  CommonUtil.renderLoaderByAtlas(loader, 'main', name);
  return loader;
}
