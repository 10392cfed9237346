import { Engine2D } from '../../src/boot/engine2D';
import { joinRooms } from '../../src/boot/joinRooms';
import { ConfigMgr, readGameData } from '../../src/core/config/gameData';
import { BootTaskUtils } from '../../src/core/framework/assets/bootTaskUtils';
import { Paths } from '../../src/core/framework/assets/paths';
import { type MessageClass, messages } from '../../src/core/net/messages';
import { App } from '../../src/core/platform/login/app';
import { PlatformConfig } from '../../src/core/platform/platformConfig';
import { SDKMgr } from '../../src/core/platform/sdkMgr';
import { Mgr } from '../../src/core/session/locator/mgr';
import { EntryAfterLogin } from '../../src/core/session/start/entryAfterLogin';
import { DataMgr } from '../../src/core/ui/mvc/dataMgr';
import { GUIBuilder } from '../../src/core/ui/packages/guiBuilder';
import { services } from '../../src/core/ui/services';
import { GRoot } from '../../src/engine/toolkit/root';

/**
 * The garden without login, server and main screen, in the middle of the game: "?plots=42&x=57&y=72" opens so many plots
 * and looks at a tile.
 */
const query = new URLSearchParams(location.search);
const number = (name: string, otherwise: number) => Number(query.get(name) ?? otherwise);

const make = (name: string, values: object) =>
  new (messages as unknown as Record<string, MessageClass>)[name](values) as any;

const enter = (name: string) =>
  new Promise<void>((done, fail) =>
    new GUIBuilder(
      null,
      () => done(),
      undefined,
      () => fail(name),
    ).enter(name),
  );

/** Ripe flowers of all kinds, and now and then a thirsty or an empty plot. */
function plants(count: number, flowers: number[]): object[] {
  return Array.from({ length: count }, (_, i) => {
    const status = i % 7 === 3 ? 0 : 1;
    const itemId = i % 11 === 5 ? 0 : flowers[i % flowers.length];
    const harvestTime = i % 9 === 4 ? Date.now() + 600_000 : 1;
    return make('Plant', { decorId: i + 1, itemId, status: itemId ? status : 0, harvestTime, harvestNum: 5, level: 1 });
  });
}

Object.assign(globalThis, { GAME_CONFIG: { isLog: false, platform: 'android', config: 'config' } });
joinRooms();
PlatformConfig.initConfig();
await Engine2D.initEngineStage();
SDKMgr.me.startup();
App.me.startupFrameWork();
// Nobody is to reconnect.
services.connection.tryShowLoading = () => {};
const [data] = await Promise.all([
  BootTaskUtils.parseConfigData(readGameData, Paths.getConfigPath()),
  ...['common', 'main', 'loginres', 'guide'].map(enter),
]);
ConfigMgr.me.init(data);
const flowers = (data as any).Flower.data.map((row: { flowerId: number }) => row.flowerId);
const arrangements = (data as any).Ikebana.data.map((row: { id: number }) => row.id);
DataMgr.me.loginProtos = make('S_GAME_INFO', {
  userInfo: make('UserInfo', { userId: 1, level: number('level', 30) }),
  plantList: plants(number('plots', 42), flowers),
  flowerbedList: [1, 2, 3, 4, 5, 6].map((indexId) =>
    make('Flowerbed', {
      indexId,
      itemId: indexId < 5 ? arrangements[indexId] : 0,
      num: 1,
      harvestTime: Date.now() + 9e5,
    }),
  ),
  flowerList: flowers.map((itemId: number) => make('Flower', { itemId, level: 1, status: 2, num: 5 })),
});
const entry = new EntryAfterLogin();
entry.setup();
GRoot.inst.displayObject.visible = false;
Mgr.scene.setMapPosition(number('x', 57), number('y', 72));
Mgr.scene.start();
Mgr.actor.arrivals.start();
Object.assign(globalThis, { Mgr, ready: true });
