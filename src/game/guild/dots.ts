import { isNewToday, isRed } from '../../core/session/dots';
import { RedPointType } from '../../core/session/models/redPointData';
import { TodayOpenType } from '../../core/session/settings/names';

const { GUILD_APPLY, GUILD_UPGRADE, GUILD_UPGRADE_JOIN, GUILD_UPGRADE_REWARD } = RedPointType;
const { GUILD_DONATE, GUILD_ORDER, GUILD_SHARE } = TodayOpenType;

/** The rise of the guild to its next level. */
export const RISE = [GUILD_UPGRADE, GUILD_UPGRADE_JOIN, GUILD_UPGRADE_REWARD];

/** Something behind the guild's settings waits for the player. */
export const areSettingsDue = (): boolean => [GUILD_APPLY, ...RISE].some(isRed);

/** There is a house of the guild that the player hasn't entered today. */
export const areHousesDue = (): boolean => [GUILD_DONATE, GUILD_ORDER, GUILD_SHARE].some(isNewToday);
