/** The settings that stay on the device, under their keys. */
export const LocalStorageName = {
  BG_MUSIC: 'backmusic',
  EFFECT_MUSIC: 'effectmusic',
  PLANT_ALL: 'isPlantAll',
  HAVREST_ALL: 'isHarvestAll',
  WATER_ALL: 'isWaterAll',
  LANGUAGE_TYPE: 'LANGUAGE_TYPE',
  ACTIVITYID: 'ACTIVITYID',
  GUILD_ELECTION: 'GUILD_ELECTION',
  LIMIT_TASK: 'LIMIT_TASK',
  NONAME_GIFT: 'NONAME_GIFT',
  PK_DIRECTION: 'PK_DIRECTION',
  OPEN_MODE: 'OPEN_MODE',
  SHOW_MODE: 'SHOW_MODE',
} as const;

const same = <K extends string>(...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [N in K]: N };

/** What the player has seen today; each holds the time at which it was seen. */
// biome-ignore format: one name a line would be 40 lines
export const TodayOpenType = {
  ...same(
    'NOTICE', 'FIRST_RECHARGE', 'TT_SLIDER', 'VIP_SHOP', 'RECHARGE', 'TRAIN_GIFT', 'DAILY_RECORD', 'HAPPY_GAME',
    'GAMECLUB', 'GUILD_DONATE', 'GUILD_ORDER', 'GUILD_SHARE', 'FARM_FIGHT', 'FARM_FIGHT_LIST', 'CHRIS_SHOP',
    'CHRIS_SHOW', 'EF_GIFT', 'EF_SHOP', 'SPRING_GIFT', 'SPRING_SHOP', 'WORKER_GIFT', 'WORKER_SHOP', 'FS_SHOP',
    'TT_SUBSCRIPT_WATER_1', 'TT_SUBSCRIPT_WATER_2', 'TT_SUBSCRIPT_ORDER_1', 'TT_SUBSCRIPT_ORDER_2',
    'TT_SUBSCRIPT_HARVEST_1', 'TT_SUBSCRIPT_HARVEST_2', 'TT_SUBSCRIPT_MAKER_1', 'TT_SUBSCRIPT_MAKER_2'
  ),
  HALLOWEEN: 'HOLLOWEEN',
} as const;

/** The events whose first screen the player never wants to see again. The Christmas key also holds the day's mark. */
export const NotShowTodayType = same('AC_EFLOWER', 'CHRIS_SHOW', 'FLOWER_GOD');
