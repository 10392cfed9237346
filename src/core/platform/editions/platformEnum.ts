/** Codes of the editions. Those after `PF_HONOR` have no edition of their own yet. */
export const PlatformEnum = {
  PF_ANDROID: 'android',
  PF_IOS: 'ios',
  PF_WX: 'wx',
  PF_TT: 'tt',
  PF_PAZU: 'pazu',
  PF_MAVO: 'mavo',
  PF_VONQ: 'vonq',
  PF_VIVO: 'vivo',
  PF_HONOR: 'honor',
  PF_WB: 'wanba',
  PF_QQ: 'qq',
  PF_HW: 'hw',
  PF_FB: 'fb',
  PF_OPPO: 'oppo',
  PF_HAGO: 'hago',
  PF_QTT: 'qtt',
  PF_HUAWEI: 'huawei',
  PF_BAIDU: 'baidu',
  PF_TXVDIO: 'tv',
  PF_MY: 'moyu',
  PF_KK: 'kk',
} as const;

/** Apps in the native shell, where the player chooses how to log in. */
const shells: readonly string[] = ['android', 'ios', 'pazu', 'mavo', 'vonq'];
export const isShellEdition = (platform: string): boolean => shells.includes(platform);
