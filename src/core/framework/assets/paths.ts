import { language } from '../text/clientTexts';

type Name = string | number;

/** Before the path of a picture: its small copy for lists. */
export const SMALL = 'small/';

const path = (name: Name, dir: string, ext: string) => `resource/${dir}/${name}.${ext}`;

/** Files of one folder with one ending. */
const file =
  (dir: string, ext = 'png') =>
  (name: Name) =>
    path(name, dir, ext);

/** Files of one folder whose ending the caller may choose. */
const files =
  (dir: string, ext = 'png') =>
  (name: Name, chosen = ext) =>
    path(name, dir, chosen);

/** Files of one folder whose names come with their endings. */
const named = (dir: string) => (name: Name) => `resource/${dir}/${name}`;

/** The small copy of a picture. Only some have one. */
export const smallOf = (url: string) => url.replace('resource/', `resource/${SMALL}`);

/** Where everything lies that the game loads. */
export const Paths = {
  getPath: (name: Name, dir: string, ext = 'png') => path(name, dir, ext),
  getDirPath: (name: Name, dir: string) => named(dir)(name),

  // What the framework loads: maps, skeletons, sounds, panel pictures, tables.
  getMapTilePath: named('map'),
  getMapConfigPath: files('map/resources/map', 'json'),
  getMapResourceConfigPath: files('map/resources/res', 'json'),
  getMapRoadPath: files('map/resources/map/server', 'json'),
  getSKPath: (dir: Name, name: Name, ext: string) => path(name, `sk/${dir}`, ext),
  getSkelPath: (dir: Name, name: Name, ext = 'json') => path(name, `skel/${dir}`, ext),
  getPanelTitlePath: named('paneltitle'),
  getPanelBgPath: named('panelbg'),
  getConfigPath: (name: Name = 'config', ext = 'data') => path(name, 'config', ext),
  getBgPath: files('panelbg', 'jpg'),
  getheadPath: files('paneltitle'),
  getMusicPath: file('sound', 'mp3'),
  getSoundPath: files('sound', 'ogg'),
  getParticlePath: files('particles'),
  getTxtRes: file('txt', 'txt'),

  // The pictures of the game.
  getFlowerIconPath: file('flower/icon'),
  getFarmFlower: file('flower/farm'),
  getFlowerWar: file('flowerwar'),
  getFlowerMaker: file('flowerMaker'),
  getItemIcon: files('item'),
  getDressPath: named('dress/scene'),
  getDressIconPath: file('dress/ui'),
  getMainPath: files('main'),
  getVaseFlower: file('handbook/flower'),
  getVase: file('handbook/vase'),
  getQualityCard: file('handbook/card'),
  getIkeIcon: file('ikeIcon'),
  getTitleImg: file('paneltitle'),
  getGuildImg: file('guild'),
  getGuildMapImg: file('guild', 'jpg'),
  getRoleImg: file('role'),
  getTaskIcon: file('taskIcon'),
  getRechargeIcon: file('vip'),
  getToftSuitIcon: file('suit'),
  getActivityIcon: file('activity'),
  /** Pictures of words, in the player's language. */
  getWordImg: (name: Name) => path(name, `wordImg/${language.suffix}`, 'png'),
  getHappyGame: files('happygame'),
  getRemoteRes: file('remote'),
  getActIcon: file('activity/acticon'),
  getActTitle: (name: Name) => path(name, `activity/img_${language.suffix}`, 'png'),
};
