// The icons of functions and activities, under the names by which the tables ask for them.
import { ghost, LIGHTS, pumpkin } from '../content/art/halloween';
import type { IconName } from '../content/art/icons';
import type { Picture } from '../content/art/picture';
import { at, type Shapes } from '../content/art/svg';
import { iconPicture } from '../content/art/widgets';
import { functionIcon } from '../content/tables/functions';
import { PAGE_BUTTONS, pageIcon } from '../content/tables/profile';
import { ActAndFunType } from '../src/core/config/ids';

const icons: Record<keyof typeof ActAndFunType, IconName> = {
  ...{ Shop: 'stall', Cultivate: 'breed', Plant: 'seeds', VaseBook: 'book', Bag: 'bag', Flower_Made_Sell: 'pot' },
  ...{ Flower_Make: 'scissors', Code_Exchange: 'ticket', Friend: 'friends', Steal_Message: 'chat', New_Player: 'task' },
  ...{ Seven_Day_Task: 'week', NPC: 'friends', Order_Flower: 'order', Recharge: 'diamond', VIP_Right: 'crown' },
  ...{ Rabbit: 'star', Plant_Shop: 'feed', Mail: 'mail', Login_Reward: 'calendar', Water_Gift: 'drop' },
  ...{ Video_Income: 'video', Order_NPC: 'order', Flower_Act: 'daisy', Collect_Actor: 'basket', Item_Gift: 'gift2' },
  ...{ Flower_Gift1: 'cosmos', Flower_Gift2: 'violet', Flower_Gift3: 'sun', VIP_Shop: 'stall', Shop_Show: 'pot' },
  ...{ Notice: 'horn', Level_Gift: 'gift', Rank: 'cup', Temp: 'lock', Order_Shop: 'cart', Shop_Show2: 'pot' },
  ...{
    LGSD: 'drop',
    Rob: 'chest',
    Daily_Task: 'task',
    Plant_Money: 'fund',
    Guild: 'guild',
    Big_MonthCard: 'ticketGold',
  },
  ...{ Daily_Record: 'diary', Circle_Gift: 'gift3', Friend_Shop: 'stall', Tree: 'star', Technology: 'guide' },
  ...{
    Material_Compose: 'feedGold',
    Hundred_Flower: 'daisy',
    Road_Grown: 'task',
    Balloon: 'cosmos',
    Flower_Book: 'guide',
  },
  ...{ Personal_Goal1: 'heart', Personal_Goal2: 'heart', Personal_Goal3: 'heart', Flower_Star: 'star' },
  ...{ Happy_Game: 'candy', Amazing_Box: 'chest', First_Recharge: 'gift4', Surprise_Find: 'key', Train_Gift: 'cart' },
  ...{ Farm_Fight: 'cart', Flower_Challenge: 'order', Bind: 'keyGold', Chris: 'ribbon', Dress_Gift: 'gift1' },
  ...{ ACT_Reward: 'gift4', Daily_Water: 'can', Carton_re: 'story', TIME_CULTIVATE: 'breed', ETERNAL_FLOWER: 'violet' },
  ...{ ACT_GAME: 'candy', CARD: 'cards', LUCK_TURN: 'star', STAR_CARD: 'cards', INVITE_FRIEND: 'envelope' },
  ...{ LIMIT_GIFT: 'gift2', MULTI_TIP: 'horn', SECOND_DAY_REWARD: 'gift', PET: 'heart', Halloween: 'candy' },
  ...{
    RIGHT_CARD: 'ticketGold',
    SHOOT: 'star',
    LIMIT_GIFT2: 'hourglass',
    WEEKEND_PK: 'medal',
    WATER_GIFT_LIMIT: 'drop',
  },
  ...{ LUCK_DRAW: 'ticket', MAGIC: 'wand', MAGIC_BMC: 'wand', SPRING: 'cosmos', ITEM_CARD: 'cards', BACK_ACT: 'gift' },
  ...{ FLOWER_GOD: 'sun', WORKER: 'shovel', DRAGON_BOAT: 'ribbon', DAY_RECHARGE: 'diamond', STAR_BOOK: 'book' },
} as Record<keyof typeof ActAndFunType, IconName>;

const picture = (name: IconName): Picture => ({ ...iconPicture(name, 84), shared: false });
const own = (name: string, shapes: Shapes): Picture => ({
  ...{ name, width: 84, height: 84, draw: () => at(42, 44, shapes, 0.64) },
});

export const pictures: Readonly<Record<string, Picture>> = {
  ...Object.fromEntries(
    Object.entries(ActAndFunType).map(([name, funId]) => [
      functionIcon(funId),
      picture(icons[name as keyof typeof ActAndFunType]),
    ]),
  ),
  [functionIcon(ActAndFunType.Halloween)]: own('icon_halloween', pumpkin()),
  [functionIcon(ActAndFunType.SHOOT)]: own('icon_ghosts', ghost(LIGHTS[5])),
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
