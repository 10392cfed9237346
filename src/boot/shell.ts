/**
 * The first script of the page: takes the host's start-up configuration, loads the program and starts the game. It
 * imports nothing, so that it runs at once.
 */
const host = globalThis as Record<string, any>;

async function start(): Promise<void> {
  const config = host.app_platform_json;
  if (!config || (config.isPublish && !host.app_ver_json)) throw new Error('no start-up configuration');
  // The published build has no such thing.
  if (import.meta.env.MODE !== 'publish' && config.isSimulated) {
    (await import('../platform/simulator/start')).startSimulator(config);
  }
  host.GAME_CONFIG = config;
  if (config.isPublish) host.verJson = host.app_ver_json;
  // The native shell and the host's own scripts read these.
  host.screenOrientation = 'portrait';
  host.platform = host.nativeShell ? 'android' : 'h5';
  console.log('开始加载：main');
  const { Main } = await import('./main');
  console.log('脚本全部加载完成');
  console.log('》》》：初始化游戏');
  await new Main().started;
}

/** Without the program there is no screen yet: the page itself tells the player, and offers a way on. */
function showFailure(error: unknown): void {
  console.error(error);
  const notice = document.createElement('div');
  notice.id = 'notice';
  notice.append('网络异常，游戏加载失败');
  const retry = document.createElement('button');
  retry.textContent = '重试';
  retry.onclick = () => location.reload();
  notice.append(retry);
  document.body.append(notice);
}

start().catch(showFailure);
