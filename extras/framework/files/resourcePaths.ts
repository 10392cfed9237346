import { PathCenter, PathMgr } from '../../../src/core/framework/assets/paths';

type Name = string | number;
const { getPath } = PathMgr.me;

/** Places of resources that this garden has none of. */
export const ResourcePaths = {
  getLoadingPath: (name: Name, ext = 'png') => getPath(name, 'loading', ext),
  getSlgPath: (name: Name) => `${PathMgr.me.getDirPath(name, 'slg')}/`,
  getMCAniPath: (dir: Name, name: Name, ext: string) => getPath(name, `mc/${dir}`, ext),
  getLangPath: () => getPath('lang', 'lang', 'json'),
  getUIFlower: (name: Name) => PathCenter.me.getPath(name, 'flower/ui'),
  getStarImg: (name: Name) => PathCenter.me.getPath(name, 'star'),
};
