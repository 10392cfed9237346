import { setting, settingList } from '../../core/session/records/setting';

/** How often a day the offers of the breeding shop change for nothing. */
export const freeRefreshes = (): number => setting('FreeSeedOffers');

/** Amounts by item, for each refresh after the free ones. */
export const refreshPrices = () => settingList<Record<string, number>>('SeedOfferPrices');
