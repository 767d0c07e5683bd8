import { DAY, HOUR } from '../../../src/core/time/units';
import { findRow } from '../../tables/pack';
import { now } from '../clock';
import { commands } from '../console';
import { did } from '../deeds';
import type { Feature } from '../Feature';
import { gain } from '../goods';
import { type Player, playerState } from '../Player';

interface Mail {
  id: number;
  emailTempletId: number;
  state: 1 | 2;
  sendTime: number;
  attach: string;
  params: string;
}

let lastId = 0;
const mail = (emailTempletId: number, attach = '', params = '', age = 0): Mail => ({
  id: ++lastId,
  emailTempletId,
  state: 1,
  sendTime: now() - age * HOUR,
  attach,
  params,
});

/** How long the mailbox keeps a mail. Its window says the same. */
const KEPT = 30 * DAY;

const boxes = playerState(({ isNewcomer }) => {
  const welcome = mail(1, '[gold:0:500];[copper:0:20000];[item:101:5];[item:210:10]');
  const gift = '[gold:0:200];[lord_exp:0:1000]';
  if (isNewcomer) return { mails: [welcome, mail(6, gift)] };
  const older = [mail(3, '[item:112:3]', '[item:112:3]', 28), mail(4, '', '诸葛亮', 50)];
  return { mails: [welcome, mail(2, gift, '', 5), ...older] };
});

function mailbox(player: Player): { mails: Mail[] } {
  const box = boxes(player);
  box.mails = box.mails.filter(({ sendTime }) => sendTime > now() - KEPT);
  return box;
}

/** Puts a mail into a player's mailbox, and raises the red dot. */
export function sendMail(player: Player, template: number, attach = '', params = ''): void {
  if (!findRow('email', { id: template })) throw new Error(`The table "email" has no mail ${template}`);
  deliver(player, template, attach, params);
}

function deliver(player: Player, template: number, attach = '', params = ''): void {
  mailbox(player).mails.push(mail(template, attach, params));
  player.push(6006, [1]);
}

/**
 * "mail|3#[item:112:3]#[item:112:3]" sends a mail: its template, what it carries, and the values in its text. Without
 * a template, as in "mail|999##新闻", the values are the whole text.
 */
commands.mail = (player, line) => {
  const [template, attach, ...params] = line.split('#');
  deliver(player, Number(template), attach, params.join('#'));
};

const tellNews = (player: Player) => {
  if (mailbox(player).mails.some((one) => one.state === 1)) player.push(6006, [1]);
};

/** The mailbox: gifts and news that the game sends, even while the player is away. */
export const feature: Feature = {
  tell: tellNews,
  replies: {
    WAR_EMAIL: (player) => mailbox(player).mails,
    WAR_EMAILREAD(player, { emailIdList }: { emailIdList: number[] }) {
      const read = mailbox(player).mails.filter((one) => one.state === 1 && emailIdList.includes(one.id));
      const reward = read.flatMap((one) => one.attach || []).join(';');
      for (const one of read) Object.assign(one, { state: 2, attach: '' });
      if (reward) gain(player, reward);
      did(player, 'mail.read', read.length);
      return { emailList: read.map((one) => one.id), reward };
    },
    WAR_EMAILDEL(player, { emailIdList }: { emailIdList: number[] }) {
      const box = mailbox(player);
      const gone = box.mails.filter((one) => one.state === 2 && emailIdList.includes(one.id));
      box.mails = box.mails.filter((one) => !gone.includes(one));
      return { emailList: gone.map((one) => one.id) };
    },
  },
};
