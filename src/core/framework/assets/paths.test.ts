import { expect, test } from 'vitest';
import { PathCenter, PathMgr } from './paths';

test('paths follow the layout of the resource tree', () => {
  const { me } = PathMgr;
  const cases: [string, string][] = [
    [me.getConfigPath(), 'config/config.data'],
    [me.getConfigPath('beta'), 'config/beta.data'],
    [me.getMapTilePath('1/2.png'), 'map/1/2.png'],
    [me.getMapRoadPath(1), 'map/resources/map/server/1.json'],
    [me.getSKPath('effect', 'fire', 'sk'), 'sk/effect/fire.sk'],
    [me.getSkelPath('npc', 'bee'), 'skel/npc/bee.json'],
    [me.getPanelBgPath('bg.jpg'), 'panelbg/bg.jpg'],
    [me.getBgPath('bg'), 'panelbg/bg.jpg'],
    [me.getheadPath('head'), 'paneltitle/head.png'],
    [me.getSoundPath('tap', 'mp3'), 'sound/tap.mp3'],
    [PathCenter.me.getWordImg('full'), 'wordImg/cn/full.png'],
    [PathCenter.me.getActTitle('sale'), 'activity/img_cn/sale.png'],
    [PathCenter.me.getGuildMapImg('map'), 'guild/map.jpg'],
    [PathCenter.me.getMainPath('bg', 'jpg'), 'main/bg.jpg'],
  ];
  for (const [path, expected] of cases) expect(path).toBe(`resource/${expected}`);
});
