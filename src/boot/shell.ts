import { EngineVersionManager } from '../core/framework/assets/engineVersionManager';
import { editionFacts } from '../core/platform/editions/editionFacts';
import { type Fetched, fetchWhole } from '../engine/display/fetching';
import { bringAhead } from './ahead';

/**
 * The first script of the page: takes the host's start-up configuration, shows the loading picture, loads the program
 * and starts the game. It imports next to nothing, so that it runs at once.
 */
const host = globalThis as Record<string, any>;
const notice = document.getElementById('notice')!;

/** The program would share a slow line with the loading picture, which therefore comes first, by so much at most. */
const HEAD_START = 2000;
/** When this share of it is there, the program is asked for, and begins where it ends. */
const NEARLY = 0.5;
/** After this time without the program the player may try again. */
const PATIENCE = 30_000;

async function start(): Promise<void> {
  const config = host.app_platform_json;
  if (!config || (config.isPublish && !host.app_ver_json)) throw new Error('no start-up configuration');
  host.GAME_CONFIG = config;
  if (config.isPublish) host.verJson = host.app_ver_json;
  // The native shell and the host's own scripts read these.
  host.screenOrientation = 'portrait';
  const versions = new EngineVersionManager();
  versions.init({ ...config, webUrl: config.resPath }, host.verJson);
  await Promise.race([
    showPicture(versions.rewrite('resource/loading.jpg')),
    new Promise((resolve) => setTimeout(resolve, HEAD_START)),
  ]);
  console.log('开始加载：main');
  const slow = setTimeout(showNotice, PATIENCE, '网络较慢，游戏还在加载');
  void bringAhead(config.config || 'config', versions.rewrite);
  const [simulator, { Main }] = await Promise.all([
    // The published build has no such thing.
    import.meta.env.MODE !== 'publish' && config.isSimulated ? import('../core/platform/simulator/start') : null,
    import('./main'),
  ]).finally(() => clearTimeout(slow));
  notice.hidden = true;
  console.log('脚本全部加载完成');
  simulator?.startSimulator(config);
  host.platform = host.nativeShell ? 'android' : 'h5';
  console.log('》》》：初始化游戏');
  await new Main().started;
}

/** The page shows the loading picture until the game does. Answers when it is nearly there, or lost. */
function showPicture(url: string): Promise<void> {
  return new Promise((resolve) => {
    const onProgress = (share: number) => {
      if (share >= NEARLY) resolve();
    };
    const show = ({ status, body }: Fetched) => {
      // The game may have put its own in the place already.
      const picture = document.getElementById('picture') as HTMLImageElement | null;
      if (picture && status === 200) picture.src = URL.createObjectURL(new Blob([body as Uint8Array<ArrayBuffer>]));
    };
    void fetchWhole(url, undefined, onProgress)
      .then(show, () => {})
      .then(resolve);
  });
}

/** Without the program there is no screen yet: the page itself tells the player, and offers a way on. */
function showNotice(text: string): void {
  notice.firstElementChild!.textContent = text;
  notice.hidden = false;
}

/** What keeps the game from starting. */
function failure(): string {
  const { app_platform_json: config, app_ver_json: versions } = host;
  if (!config) return '没有收到启动配置（configSetting.js）';
  if (config.isPublish && !versions) return '启动配置缺少资源版本（app_ver_json）';
  if (!Object.hasOwn(editionFacts, config.platform)) return `启动配置里的平台无效：${config.platform}`;
  const canvas = document.createElement('canvas');
  if (canvas.getContext('webgl2') || canvas.getContext('webgl')) return '网络异常，游戏加载失败';
  return '浏览器没有 WebGL，显示不了画面。请打开硬件加速，或者换一个浏览器';
}

function tellFailure(error: unknown): void {
  console.error(error);
  // The page has words of its own for a script that the browser can't read.
  if (error instanceof SyntaxError) host.tellTooOld();
  else showNotice(failure());
}

// A page that has already told what is missing keeps to it.
if (notice.hidden) start().catch(tellFailure);
