import { gardenLetters, NEIGHBOURS_WORDS } from '../../../../content/tables/letters';
import { item } from '../../../../content/tables/rows';
import { area } from '../../area';
import { grownFlowers } from '../../growing';
import { type Mail, mailbox, mailsOf, removeMails, sendLetter } from '../../letters';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { identity } from '../player/account';

const RED_DOT = 4;

/** The letters of the garden itself that a player has got. */
const got = statePart('gardenMail', () => ({ keys: [] as string[] }));
const neighbours = dailyPart('neighboursMail', () => ({ count: 0 }));

function sendGardenLetters(player: Player): void {
  const { keys } = got(player);
  for (const { key, level, ...rest } of gardenLetters) {
    if (level > player.bag.level || keys.includes(key)) continue;
    keys.push(key);
    sendLetter(player, { title: `mail_${key}`, from: `mail_${key}_from`, text: `mail_${key}_text`, ...rest });
  }
}

/** Those of the mails that are there: a client may not have heard yet that one is gone. */
const asked = (player: Player, ids: readonly string[]): Mail[] => mailsOf(player).filter(({ id }) => ids.includes(id));

/** A neighbour sends some of his flowers, with a few words. */
function write({ player: me }: Townsman, host: Player): void {
  const { game } = me;
  const today = neighbours(host);
  const flowers = grownFlowers(me).filter(({ flowerId }) => me.bag.count(flowerId) >= GIFT);
  const flower = flowers[game.random(flowers.length)];
  if (today.count >= A_DAY || !flower) return;
  me.bag.take(flower.flowerId, GIFT);
  today.count++;
  sendLetter(host, {
    title: '邻居的来信',
    from: identity(me).name,
    text: NEIGHBOURS_WORDS[game.random(NEIGHBOURS_WORDS.length)],
    isWritten: true,
    items: [item(flower.flowerId, GIFT)],
  });
}
const GIFT = 3;
const A_DAY = 2;

/** The player's mailbox. */
export const mailArea = area({
  handlers: {
    C_MAIL: mailbox,
    C_MAIL_REWARD: (player, { mailIds }) => {
      const mails = asked(player, mailIds);
      need(mails.length > 0, Code.taken);
      for (const mail of mails) {
        const { items = [], link } = mail.letter;
        need(!link || mail.isFollowed, Code.early);
        // A client that has missed an answer counts what it got already: it is told how much that is.
        if (mail.isRead) for (const { entityID } of items) player.changed.add(Number(entityID));
        else player.bag.give(items);
        mail.isRead = true;
      }
      return { mailIds: mails.map(({ id }) => id) };
    },
    C_MAIL_DEL: (player, { mailIds }) => {
      need(
        asked(player, mailIds).every(({ isRead }) => isRead),
        Code.early,
      );
      removeMails(player, mailIds);
      return { mailIds };
    },
    C_MAIL_JUMP_LINK: (player, { mailId }) => {
      const [mail] = asked(player, [mailId]);
      need(mail?.letter.link, Code.locked);
      mail.isFollowed = true;
      return { mailId };
    },
  },

  habits: [{ name: 'mail', every: 300, atPlayers: write }],

  login: sendGardenLetters,
  onLevel: sendGardenLetters,

  redDots: (player) => (mailsOf(player).some(({ isRead }) => !isRead) ? [RED_DOT] : []),
});
