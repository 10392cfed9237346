/** The pages that this server gives out name it when they connect: an older one that is still open knows less. */
export const VERSION = '1.1.0';

interface StartupOptions {
  /** What signs the requests to the login service. */
  signKey: string;
  openGM?: boolean;
  /** How many times faster than the world's time the game's goes by. */
  speed?: number;
}

/** The start-up configuration that the page gets from this server. */
export function startupConfig(host: string, options: StartupOptions): Record<string, unknown> {
  const address = `http://${host}/`;
  return {
    platform: 'wx',
    serverDomain: address,
    ts_serverDomain: address,
    platformSign: 'local',
    platformType: '1',
    version: VERSION,
    resVer: '1',
    resRoot: 'resource/',
    resPath: '',
    config: 'config',
    // The log tells all that goes on, and the scheduler then ends its frame with a failing call.
    isLog: options.openGM ?? false,
    isPublish: false,
    isOpenGM: options.openGM ?? false,
    signKey: options.signKey,
    clockSpeed: options.speed ?? 1,
    userPage: `${address}resource/txt/user_wx.txt`,
    privacyPage: `${address}resource/txt/privacy_wx.txt`,
    publishing: ['著作权人：花园开发组　出版单位：本地测试版', '批准文号：测试　登记号：测试', '出版物号：测试'],
    tmplIds: ['harvest', 'order', 'gift', 'guild'],
    feedIds: ['鲜花成熟', '水滴充足', '订单送达'],
    fontUrl: `${address}resource/font/lang_cn.ttf`,
    /** The page plays the shell or the host around the game. */
    isSimulated: true,
  };
}
