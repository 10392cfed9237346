import { Paths } from '../../../src/core/framework/assets/paths';

type Name = string | number;
const { getPath } = Paths;

/** Places of resources that this garden has none of. */
export const ResourcePaths = {
  getLoadingPath: (name: Name, ext = 'png') => getPath(name, 'loading', ext),
  getSlgPath: (name: Name) => `${Paths.getDirPath(name, 'slg')}/`,
  getMCAniPath: (dir: Name, name: Name, ext: string) => getPath(name, `mc/${dir}`, ext),
  getLangPath: () => getPath('lang', 'lang', 'json'),
  getUIFlower: (name: Name) => Paths.getPath(name, 'flower/ui'),
  getStarImg: (name: Name) => Paths.getPath(name, 'star'),
};
