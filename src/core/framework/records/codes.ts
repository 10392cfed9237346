export const LoginType = {
  FACEBOOK: 'facebook',
  GOOGLE: 'google',
  APPLE: 'ios',
  VISITOR: 'visitor',
  ACCOUNT: 'account',
  WX: 'wx',
  QQ: 'qq',
  TT: 'tt',
  VIVO: 'vivo',
  HONOR: 'honor',
  IOS_WX: 'iosWx',
} as const;

export const LanguageCode = { ZH: 'zh', IN: 'in', EN: 'en' } as const;
