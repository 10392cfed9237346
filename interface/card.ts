// The cards: the pools from which they are drawn, how they turn over, the shops behind them, and the book of the stars.
export * from './card/book';
export * from './card/pools';
export * from './card/reveal';
export * from './card/shops';

export const packageId = 'uhnx26iz';
/** By these numbers the game knows its components. */
// biome-ignore format: several a line
export const itemIds = {
  cardAlertCard: 'yvil37', cardAlertItem: 'cjsc36', cardAlertView: 'cjsc34', cardBookItem: 'e9cf33',
  cardBookView: 'e9cf2o', cardBox: 'e9cf2x', cardBtn: 'r76p10', cardCallItem: 'bcd436', cardCallView: 'bcd435',
  cardDes: 'jljl27', cardExchangeItem: 'rxwg2j', cardExchangeView: 'rxwg2e', cardGiftItem: 'glvd23',
  cardGiftRewardItem: 'glvd1z', cardGiftTabItem: 'sgdr3g', cardGiftView: 'glvd1y', cardInfoBtn: 'r76pt',
  cardInfoItem: 'r76pk',
};
