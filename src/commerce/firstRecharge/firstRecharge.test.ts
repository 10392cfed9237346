import { expect, it } from 'vitest';
import { inGarden } from '../../../test/inGarden';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';

const { FirstRechargeModule } = ModuleId;
const { play, told, view, count, change, open, tap } = inGarden({ level: 8 });

it('sells', async () => {
  const ui = await open(FirstRechargeModule);
  console.log(ui.titleLab.text, ui.btn_do.visible, told, Mgr.data.CommonActivity.IsInit);
  await play.pass(3000);
  console.log(ui.titleLab.text, ui.btn_do.visible, told);
});
