/*
 * Runs the mail commands against a sandbox server and checks what ends up in `EmailData`. The
 * tests share one game and depend on their order: the second one goes on with the account that the
 * first logged in and whose mails it left read. The table of values needs no server, and the last
 * test moves the server's clock.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { EmailController } from './EmailController';
import { EmailData } from './EmailData';
import { EmailDelInfoEvent, EmailInfoEvent, EmailReadInfoEvent } from './EmailEvents';
import { EmailVo, MailState } from './EmailVo';

useTables();
const mailbox = () => EmailData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  EmailController.listen();
});
afterAll(() => game.stop());

const states = () => mailbox().list.map(({ state }) => state);

test('reading a mail grants its gifts and moves it below the unread ones', async () => {
  // Collects error codes, so that the test can check at its end that no request was refused.
  const refused = vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
  await game.login('reader');
  await game.tell(new EmailInfoEvent());
  // All mails are unread at this point, so the time alone decides the order and the first is the
  // newest.
  const [newest, ...others] = mailbox().list;
  expect(others.map(({ sendTime }) => sendTime)).toEqual(
    others.map(({ sendTime }) => sendTime).sort((a, b) => b - a),
  );

  await game.tell(new EmailReadInfoEvent({ emailIdList: [newest!.id] }));
  // It is the only read mail, so it sorts behind all the others even though it is the newest.
  expect(mailbox().list.at(-1)).toMatchObject({ id: newest!.id, state: MailState.read, attach: '' });
  expect(HongDianData.instance.getState(RedDot.mail)).toBe(true);

  await game.tell(new EmailReadInfoEvent({ emailIdList: others.map(({ id }) => id) }));
  expect(states()).not.toContain(MailState.unread);
  expect(mailbox().setNote()).toBe(false);

  // Reading also removes a dot that was left over.
  HongDianData.instance.hongDianList.push(RedDot.mail);
  // No mail changes here; the dot goes because the reply handler finds nothing unread.
  await game.tell(new EmailReadInfoEvent({ emailIdList: [] }));
  expect(mailbox().setNote()).toBe(false);
  expect(refused).not.toHaveBeenCalled();

  await game.tell(new EmailDelInfoEvent({ emailIdList: [newest!.id] }));
  expect(mailbox().list).toHaveLength(others.length);
});

test('a mail without a template shows the server’s text', async () => {
  const reader = players.find(({ account }) => account === 'reader')!;
  command(reader, 'mail|999##各位主公#<b>抱歉</b>');
  await game.tell(new EmailInfoEvent());
  // The new mail comes first because the first test left the account's other mails read. In its
  // text, "#" turns into a line break and "<" is escaped, so the tags show as plain text.
  const [mail] = mailbox().list;
  expect([mail!.heading, mail!.body]).toEqual(['邮件', '各位主公\n&lt;b>抱歉&lt;/b>']);
});

// Values and shown parts need not match in number: in the first row 7 and 203 together give one
// name, and in the last a single 8 gives two parts, while {3} is filled with an empty string. The
// time in the second row is 11:30 UTC, which keeps the date at 11/14 in time zones from UTC-11 to
// UTC+12.
test.each([
  ['{1}|{2}', '1;2;5', '[gold:0:5]#7#203', '【元宝X5】|【关羽】'],
  ['{1}', '11', '1699961400', '【11/14】'],
  ['{1}{2}', '18;33', '12#3', '【12】【3】'],
  ['{1}{2}', '29;9', '2#甲', '蜀国【甲】'],
  ['{1}{2}{3}', '30', '8', '【战力】【8】'],
])('a mail shows its values: %s %s %s', (intro, client, params, text) => {
  expect(Object.assign(new EmailVo(), { intro, client, params }).body).toBe(text);
});

test('a mail is deleted after thirty days', async () => {
  await game.login('keeper');
  const count = async () => (await game.value<object[]>('WAR_EMAIL')).length;
  const old = await count();
  // After 27 days the first mails still exist beside the new one. Four days later they are 31 days
  // old and gone, while the new one is 4 days old and stays.
  letPass({ days: 27 });
  command(players.of('keeper')[0]!, 'mail|999##新闻');
  expect(await count()).toBe(old + 1);
  letPass({ days: 4 });
  expect(await count()).toBe(1);
});
