/** The status texts of the loading screen. */
export const LoadingLanguage = {
  LANG_1: 0,
  LANG_2: 1,
  LANG_3: 2,
  LANG_4: 3,
  LANG_5: 4,
  LANG_6: 5,
  LANG_7: 6,
  LANG_8: 7,
  LANG_9: 8,
  LANG_10: 9,
  LANG_11: 10,
  LANG_12: 11,
  LANG_13: 12,
} as const;

const texts = [
  '开始连接服务器',
  '服务器连接成功',
  '加载版本控制文件',
  '加载版本控制完成',
  '正在加载游戏资源，请耐心等待',
  '正在进入游戏，请耐心等待',
  'Your temporary account has already been bound to a {0} account, Please log in using the bound account',
  '游戏内容有更新，需要更新新版本后才能进入游戏',
  '前往下载新版本，体验更加流畅',
  '继续游戏',
  '前往更新',
  '服务器正在维护中，请稍后再试',
  '首次载入时间较长，请稍等片刻',
];

export const LanguageUtil = {
  getLan: (id: number): string => texts[id] ?? '加载中...',
};
