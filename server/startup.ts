/** The start-up configuration that the page gets from this server. */
export function startupConfig(port: number, options: { openGM?: boolean } = {}): Record<string, unknown> {
  const address = `http://127.0.0.1:${port}/`;
  return {
    platform: 'android',
    serverDomain: address,
    ts_serverDomain: address,
    platformSign: 'local',
    platformType: '1',
    version: '1.0.0',
    resVer: '1',
    resRoot: 'resource/',
    resPath: '',
    config: 'config',
    isLog: true,
    isPublish: false,
    isOpenGM: options.openGM ?? false,
  };
}
