import { expect, it } from 'vitest';
import { BareClient, type TestGame } from '../../../../test/bareClient';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { dailyGift } from './gifts';

const { play, view, open, tap, count, told } = inGarden({ level: 8 });

it('rewards both when somebody comes by an invitation', async () => {
  await open(ModuleId.IFriendModule);
  const { code } = Mgr.data.Main.Invitation;
  const guest = new BareClient({ server: play.game } as TestGame, 5001);
  guest.ask('C_GAME_INFO');
  expect(guest.ask('C_BE_INVITED', { inviteCode: code.toLowerCase() })).toEqual({ inviteBe: code });
  const { inviteCode } = guest.ask('C_INVITE_FRIEND');
  expect(guest.refusal('C_BE_INVITED', { inviteCode })).toBe(1006);

  Mgr.module.closeModule(ModuleId.IFriendModule);
  await play.pass(1000);
  const ui = await open(ModuleId.IFriendModule);
  expect([ui.pbLab.text, ui.list2.getChildAt(0).show.selectedIndex]).toEqual(['1/20', 1]);
  // What a gift holds is told wherever it is tapped.
  await tap(ui.list1.getChildAt(1).reward1);
  expect(ui.rewardInfo.visible).toBe(true);
  await tap(ui.blackRect);
  const before = count(FixedItemId.Diamond);
  await tap(ui.btn_get);
  await tap(ui.list1.getChildAt(0).btn_get);
  await tap(ui.list1.getChildAt(1).btn_get);
  expect(count(FixedItemId.Diamond)).toBe(before + 20);

  // The player has been invited as well. What he types is no mark-up.
  await tap(ui.tab2);
  await tap(ui.btn_get2);
  expect(told.at(-1)).toBe(Mgr.cfg.getCNValue('CN_866'));
  ui.inputLab.text = '<b>';
  await tap(ui.btn_input);
  expect(view(ModuleId.AlertModule).txt_tip.text).toContain('&lt;b&gt;');
  await tap(view(ModuleId.AlertModule).btn_sure);
  expect([ui.btn_input.visible, told.at(-1)]).toEqual([true, '没有找到，再看一看吧']);
  ui.inputLab.text = inviteCode;
  await tap(ui.btn_input);
  await tap(view(ModuleId.AlertModule).btn_sure);
  expect([ui.btn_input.visible, ui.inputLab.editable]).toEqual([false, false]);
  await tap(ui.btn_get2);
  expect(count(FixedItemId.Diamond)).toBe(before + 70);

  await tap(ui.tab1);
  await tap(ui.list2.getChildAt(0).btn);
  await tap(view(ModuleId.AlertModule).btn_sure);
  expect(ui.pbLab.text).toBe('0/20');
});

it('has the better gift of the day when a friend has risen meanwhile', async () => {
  const guest = new BareClient({ server: play.game } as TestGame, 5002);
  const reach = (level: number) =>
    guest.change(({ bag }) => bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', level)!.exp));
  guest.ask('C_GAME_INFO');
  guest.ask('C_BE_INVITED', { inviteCode: Mgr.data.Main.Invitation.code });
  reach(20);
  const { btn_get, pbLab } = await open(ModuleId.IFriendModule);
  reach(45);
  const before = count(FixedItemId.Diamond);
  await tap(btn_get);
  await tap(btn_get);
  expect([pbLab.text, count(FixedItemId.Diamond)]).toEqual(['10/20', before + 5]);
});

it('offers the best gift of the day that the level has reached', () => {
  const rows = [5, 1, 10].map((target) => ({ indexId: target, groupId: 2, target, rewardItems: [], icon: '' }));
  expect([0, 1, 7, 12].map((level) => dailyGift(rows, level)?.target)).toEqual([1, 1, 5, 10]);
});
