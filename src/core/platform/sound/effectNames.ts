/** Those that are heard in the first minute of every visit. */
export const COMMON_EFFECTS = [
  'Sound_Common_01',
  'Sound_Common_02',
  'Sound_Common_03',
  'Sound_Common_05',
  'Sound_Falling_01',
  'Sound_Water_01',
  'Sound_Harvest_01',
  'Sound_Coins_01',
] as const;

export const OTHER_EFFECTS = [
  'Sound_Common_06',
  'Sound_Shovel_01',
  'Sound_Scissors_01',
  'Sound_SpeedUp_01',
  'Sound_WhackMole_01',
  'Sound_AeolianBells_01',
  'Sound_Train_01',
  'Sound_Light_01',
  'Sound_Ghost_01',
  'Sound_Ghost_02',
  'Sound_Ghost_03',
  'Sound_Right_01',
  'Sound_Wrong_01',
  'Sound_Unlock_01',
  'Sound_Unlock_02',
  'Sound_Upgrade_01',
  'Sound_Upgrade_02',
  'Sound_Upgrade_03',
  'Sound_NewFlower_01',
  'Sound_Congratulation_01',
  'Sound_Countdown_01',
] as const;

export type EffectName = (typeof COMMON_EFFECTS | typeof OTHER_EFFECTS)[number];
