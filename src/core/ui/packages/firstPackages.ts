/** The packages that the garden and the main screen begin with: loaded before the player can do anything, and kept. */
export const FIRST_PACKAGES: readonly string[] = ['common', 'main', 'loginres', 'guide'];

type Components = Readonly<Record<string, readonly string[]>>;

/** What is shown of these packages in the garden when it opens: all of one that isn't named, but for the parts that come next. */
export const FIRST_COMPONENTS: Components = {
  main: ['main', 'mainIconItem', 'sceneSwitch', 'taskTip'],
  common: ['aniShow', 'ballonTime', 'bubble_hand', 'commonTips', 'limitTaskTime', 'superOrderTime', 'timeTip'],
  loginres: ['watering', 'sceneFlowerSold'],
};
/** What the first taps on the garden open, and what its people show, comes next. The pictures of all the rest come when the garden is whole. */
export const NEXT_COMPONENTS: Components = {
  main: ['friend_home', 'cartonView', 'npcCloud', 'trainTime', 'flowerSoldGold'],
  common: [],
};
