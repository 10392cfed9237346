import { expect, it } from 'vitest';
import { farmFight } from '../../../../server/game/areas/social/farmFight/field';
import { inGarden } from '../../../../test/inGarden';
import { GlobalConfig } from '../../../core/platform/globalConfig';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const { play, open, tap, told, change } = inGarden({ level: 30 });

const cart = (place = 1) => Mgr.data.CommonActivity.FarmFighting.getBox(GlobalConfig.userId, place)!;

it('sends no workers to a cart that is just being replaced, and shows the new one', async () => {
  await open(ModuleId.FarmFightModule);
  const ui = await open(ModuleId.FarmFightBoxModule, cart());
  const [kind, picture] = [cart().boxId, ui.carLoader.url];
  change((player) => void (farmFight(player).carts[1].kind = kind + 1));
  play.lag = 1500;
  controllers.offers.getFarmFightInfo();
  await tap(ui.btn_sure);
  expect([told, ui.carLoader.url]).toEqual([['别着急，正在处理'], picture]);
  await play.pass(1500);
  expect(ui.carLoader.url).not.toBe(picture);
  await tap(ui.btn_sure, 2500);
  play.lag = 0;
  expect([cart().boxId, cart().myCount]).toEqual([kind + 1, 1]);
});

it('counts those who come back from another cart', async () => {
  await open(ModuleId.FarmFightModule);
  const { countLab } = await open(ModuleId.FarmFightBoxModule, cart(2));
  const before = countLab.text;
  await play.pass(cart().EndTime - play.now + 3000, 1000);
  expect([before, countLab.text]).toEqual(['1/2', '1/3']);
});
