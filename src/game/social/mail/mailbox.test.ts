import { expect, it, vi } from 'vitest';
import { item } from '../../../../content/tables/rows';
import { sendLetter } from '../../../../server/game/letters';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { nextStep } from './button';
import { Fill } from './fill';

const { SpeedUp } = FixedItemId;
const { play, view, open, tap, count, player, told, loseAnswer, change } = inGarden({ level: 5 });

const letter = { title: '信', from: '<b>兰奶奶', text: '<b>花', isWritten: true };
const gift = { ...letter, items: [item(SpeedUp, 2)] };
const amounts = () => [count(SpeedUp), player().bag.count(SpeedUp)];
/** The rewards have been looked at. */
async function thank(): Promise<void> {
  Mgr.module.closeModule(ModuleId.RewardAlertModule);
  await play.pass(1000);
}
const row = (i: number) => view(ModuleId.MailModule).mailList.getChildAt(i);

it.each([
  // items, link, claimed, followed
  [0, 0, 0, 0, 'read'],
  [0, 0, 1, 0, 'close'],
  [0, 1, 1, 1, 'follow'],
  [1, 0, 0, 0, 'claim'],
  [1, 0, 1, 0, 'close'],
  [1, 1, 0, 0, 'follow'],
  [1, 1, 0, 1, 'claim'],
  [1, 1, 1, 1, 'followAgain'],
])('with items %i, link %i, claimed %i and followed %i the button will %5$s', (...state) => {
  const [hasItems, hasLink, isClaimed, isFollowed] = state.slice(0, 4).map(Boolean);
  expect(nextStep({ hasItems, hasLink, isClaimed, isFollowed })).toBe(state[4]);
});

it('shows letters as they were written or filled, and gives what is in them once', async () => {
  change((player) => {
    for (const link of ['later.txt', 'page.txt']) sendLetter(player, { ...gift, link });
    sendLetter(player, {
      title: 'mail_rank',
      from: 'mail_from',
      text: 'mail_rank_text',
      fill: [Fill.rank, { activityId: ActAndFunType.SPRING * 10_000 + 1, rank: 3, score: 9 }],
    });
  });
  const gotoPage = vi.spyOn(Mgr.plat.platform, 'gotoPage').mockImplementation(() => {});
  const [before] = amounts();
  const { btn_right, btn_left, mailList } = await open(ModuleId.MailModule);
  // The newest comes while he looks.
  change((player) => sendLetter(player, gift));
  await play.pass(100);
  const all = mailList.numItems;

  await tap(row(0));
  const read = view(ModuleId.MailInfoModule);
  expect([read.nameLab.text, read.des.desLab.text]).toEqual(['<b>兰奶奶', '<b>花']);
  await loseAnswer('C_MAIL_REWARD', () => tap(read.btn_sure));
  await thank();
  expect([amounts(), row(0).getImg.visible]).toEqual([[before + 2, before + 2], true]);

  await tap(row(1));
  expect(view(ModuleId.MailInfoModule).des.desLab.text).toContain('“春日花会”里，你得到了第3名');
  await tap(view(ModuleId.MailInfoModule).btn_sure);

  // A letter with a link is opened first, and then claimed.
  await tap(row(2));
  await tap(view(ModuleId.MailInfoModule).btn_sure);
  await tap(view(ModuleId.MailInfoModule).btn_sure, 3000);
  await thank();
  expect([gotoPage.mock.calls, amounts()]).toEqual([[['page.txt']], [before + 4, before + 4]]);

  await tap(btn_right, 3000);
  await thank();
  await tap(btn_right);
  expect(told.at(-1)).toBe('没有可以领取的邮件');
  await tap(btn_left);
  // Those whose links nobody has followed stay.
  expect([all > 4, mailList.numItems]).toEqual([true, 1]);
});
