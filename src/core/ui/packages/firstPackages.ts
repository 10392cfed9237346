/** The packages that the garden and the main screen begin with: loaded before the player can do anything, and kept. */
export const FIRST_PACKAGES: readonly string[] = ['common', 'main', 'loginres', 'guide'];

/** What is shown of the package "main" in the garden itself. The pictures of all the rest come when the garden is whole. */
export const FIRST_COMPONENTS: readonly string[] = [
  ...['main', 'mainIconItem', 'sceneSwitch', 'taskTip'],
  ...['cartonView', 'npcCloud', 'trainTime', 'flowerSoldGold'],
];
