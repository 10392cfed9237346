import { jsonList } from '../../core/framework/text/json';
import { setting, settingText } from '../../core/session/records/setting';

/** How often a day the offers of the breeding shop change for nothing. */
export const freeRefreshes = (): number => setting('FreeSeedOffers');

/** Amounts by item, for each refresh after the free ones. */
export const refreshPrices = () => jsonList<Record<string, number>>(settingText('SeedOfferPrices'));
