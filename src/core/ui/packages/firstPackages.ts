/** The packages that the garden and the main screen begin with: loaded before the player can do anything, and kept. */
export const FIRST_PACKAGES: readonly string[] = ['common', 'main', 'loginres', 'guide'];
