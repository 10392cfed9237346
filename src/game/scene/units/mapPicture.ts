import { GLoader } from '../../../engine/toolkit/loader';
import { renderLoaderByAtlas } from '../../../widgets/render/itemIcons';

/** A picture of a package, to be put onto the map. */
export function mapPicture(name: string, x = 0, y = 0, pack = 'main'): GLoader {
  const loader = new GLoader();
  loader.autoSize = true;
  loader.touchable = false;
  loader.setXY(x, y);
  renderLoaderByAtlas(loader, pack, name);
  return loader;
}
