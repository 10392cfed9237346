// The icons of functions and activities, under the names by which the tables ask for them.
import type { IconName } from '../content/art/icons';
import type { Picture } from '../content/art/picture';
import { at, type Shapes } from '../content/art/svg';
import { iconPicture } from '../content/art/widgets';
import { functionIcons } from '../content/tables/functions';
import { PAGE_BUTTONS, pageIcon } from '../content/tables/profile';

const picture = (name: IconName): Picture => ({ ...iconPicture(name, 84), shared: false });
const drawn = (name: string, shapes: Shapes): Picture => ({
  name,
  width: 84,
  height: 84,
  draw: () => at(42, 44, shapes, 0.64),
});

export const pictures: Readonly<Record<string, Picture>> = {
  ...Object.fromEntries(
    functionIcons.map(({ name, icon }) => [name, typeof icon === 'string' ? picture(icon) : drawn(name, icon())]),
  ),
  ...Object.fromEntries(PAGE_BUTTONS.map(([row, , name]) => [pageIcon(row), picture(name)])),
  // What the player could do next: plant, harvest, fill orders, breed.
  icon_main_173: picture('seeds'),
  icon_main_174: picture('basket'),
  icon_main_175: picture('order'),
  icon_main_176: picture('breed'),
  icon_py: picture('breed'),
  icon_main_7000: picture('gift'),
  icon_magic_5: picture('heart'),
  icon_magic_help: picture('friends'),
  icon_magic_book: picture('book'),
  icon_magic_garden: picture('wand'),
  icon_magic_cards: picture('cards'),
  // The happy park: tasks, shop, ranks.
  icon_happy_01: picture('task'),
  icon_happy_02: picture('stall'),
  icon_happy_03: picture('cup'),
  icon_happy_07: picture('gift4'),
  friend_home_icon: picture('home'),
  // Beside the flowers that never fade.
  icon_huihualibao: picture('gift2'),
  icon_jifenshangdian: picture('stall'),
  icon_meirrwu: picture('task'),
  icon_xiaoyouxi: picture('candy'),
  icon_leicongfuli: picture('gift4'),
  // The treasure hunt.
  icon_sfshop: picture('stall'),
  icon_sforder: picture('order'),
  icon_sfsendgift: picture('gift2'),
  icon_sfgift: picture('envelope'),
};
