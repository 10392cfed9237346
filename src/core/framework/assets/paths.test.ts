import { expect, test } from 'vitest';
import { Paths } from './paths';

test('paths follow the layout of the resource tree', () => {
  const cases: [string, string][] = [
    [Paths.getConfigPath(), 'config/config.data'],
    [Paths.getConfigPath('beta'), 'config/beta.data'],
    [Paths.getMapTilePath('1/2.png'), 'map/1/2.png'],
    [Paths.getMapRoadPath(1), 'map/resources/map/server/1.json'],
    [Paths.getSKPath('effect', 'fire', 'sk'), 'sk/effect/fire.sk'],
    [Paths.getSkelPath('npc', 'bee'), 'skel/npc/bee.json'],
    [Paths.getPanelBgPath('bg.jpg'), 'panelbg/bg.jpg'],
    [Paths.getBgPath('bg'), 'panelbg/bg.jpg'],
    [Paths.getheadPath('head'), 'paneltitle/head.png'],
    [Paths.getSoundPath('tap', 'mp3'), 'sound/tap.mp3'],
    [Paths.getWordImg('full'), 'wordImg/cn/full.png'],
    [Paths.getActTitle('sale'), 'activity/img_cn/sale.png'],
    [Paths.getGuildMapImg('map'), 'guild/map.jpg'],
    [Paths.getMainPath('bg', 'jpg'), 'main/bg.jpg'],
  ];
  for (const [path, expected] of cases) expect(path).toBe(`resource/${expected}`);
});
