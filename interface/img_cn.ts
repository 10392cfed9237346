// Words as pictures, in Chinese: the names under the icons.
import { C } from '../content/art/colours';
import type { Picture } from '../content/art/picture';
import { lettering } from '../content/art/svg';
import { wordPicture } from '../content/art/widgets';
import { functionNames, functionTitle } from '../content/tables/functions';
import { PAGE_BUTTONS, pageTitle } from '../content/tables/profile';

const SIZE = 25;
const OUTLINE = `stroke="${C.moss}" stroke-width="7" stroke-linejoin="round" paint-order="stroke"`;

const title = (name: string): Picture => ({
  name,
  width: Math.ceil(name.length * SIZE) + 8,
  height: 34,
  draw: () => lettering((name.length * SIZE + 8) / 2, 26, SIZE, name, C.white, OUTLINE),
});

/** What the lines on a flower's page tell, for its values and for the levels at which they grow. */
const GROWTH = ['收获次数', '再次开花', '花种几率', '每次收获', '好友摘后剩'];
const withUnit = (words: string) => (words === '花种几率' ? `${words}%` : words);
/** Under the buttons round the house of magic. */
const MAGIC = { help: '好友帮忙', book: '魔法图鉴', garden: '魔法花园', cards: '花牌' };
/** Under the buttons of the farm fight. */
const CARTS = ['车队', '日志', '商店', '去抢车', '换一批', '回家'];
/** Under the signs on the guild's counter. */
const GUILD = { member: '成员', build: '建筑', match: '联赛', shop: '商店', setting: '设置' };
/** Under the signs of the treasure hunt. */
const HUNT = ['宝箱商店', '订单', '送礼', '收礼'];
/** Under the signs of the happy park, and the tools of its tiles; rewards for what all rounds brought. */
const PARK = ['任务', '商店', '排行', '上移', '撤回', '洗牌', '好礼'];
/** Of these, what stands on a yellow button. */
const ON_BUTTONS = ['上移', '撤回', '洗牌'];
/** Beside the flowers that never fade. */
const ETERNAL = {
  txt_huihualibao: '画笔礼包',
  txt_jifenshangdian: '花瓣商店',
  txt_meirrenwu: '今日任务',
  txt_xiaoyouxi: '小游戏',
  txt_leicfuli: '累充好礼',
};
const heading = (words: string): Picture => ({
  name: words,
  width: words.length * SIZE,
  height: 34,
  draw: () => lettering((words.length * SIZE) / 2, 26, SIZE, words, C.dull),
});

export const pictures: Readonly<Record<string, Picture>> = Object.fromEntries([
  ...functionNames.map(({ funId, name }) => [functionTitle(funId), title(name)]),
  ...PAGE_BUTTONS.map(([row, name]) => [pageTitle(row), title(name)]),
  ...Object.entries(MAGIC).map(([name, words]) => [`name_magic_${name}`, title(words)]),
  ...Object.entries(GUILD).map(([name, words]) => [`guild_btn_${name}`, title(words)]),
  ...PARK.map((words, i) => [
    `icon_happy_0${i + 1}`,
    ON_BUTTONS.includes(words) ? { ...wordPicture(words, 'honey', 26), shared: false } : title(words),
  ]),
  ...Object.entries(ETERNAL).map(([name, words]) => [name, title(words)]),
  ...CARTS.map((words, i) => [`ff_icon_${i + 1}`, title(words)]),
  ...HUNT.map((words, i) => [`icon_hunt_0${i + 1}a`, title(words)]),
  // It stands on the shelf with the other words.
  ['friend_home_icon', { ...wordPicture('回家', 'wood', 26), shared: false }],
  ...[...GROWTH.map(withUnit), ...GROWTH].map((words, i) => [`vase_des${i + 1}`, heading(words)]),
]);
