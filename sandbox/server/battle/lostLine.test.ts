/*
 * Breaks the connection between a client and a sandbox server at awkward moments, and checks that
 * the client then catches up with what the server holds. The tests share one game, entered as
 * `veteran`, so they read their starting values first and compare against those. The usual course
 * is that `fallSilent` holds back the answers, something changes on the server, `breakLine` drops
 * the connection and lets traffic through again, and `comes` moves the client's clock until the
 * change shows. `loseLine` also keeps the network down, for changes that must happen while the
 * player is offline.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { ActivityData } from '../../../src/activity/ActivityData';
import { PayChangeCommand } from '../../../src/activity/payments/payCommands';
import { BagData } from '../../../src/bag/inventory/BagData';
import { Main } from '../../../src/core/boot/Main';
import { dispatch } from '../../../src/core/mvc/MvcEventDispatcher';
import { LoginData } from '../../../src/core/net/LoginData';
import { clock } from '../../../src/engine';
import { CountryData } from '../../../src/guild/CountryData';
import { RoleData } from '../../../src/heroes/RoleData';
import { HongDianData } from '../../../src/mainscreen/HongDianData';
import { QuickFightEvent } from '../../../src/mainscreen/idle/IdleEvents';
import { askAll } from '../../../src/mainscreen/scene/queries';
import { LiaoTianData } from '../../../src/social/chat/LiaoTianData';
import { EmailData } from '../../../src/social/mail/EmailData';
import { TargetData } from '../../../src/tasks/TargetData';
import { plain } from '../clientState';
import { letPass, now } from '../clock';
import { command } from '../console';
import { did } from '../deeds';
import { count, gain } from '../goods';
import { guildOf } from '../guild/guild';
import { type Player, players } from '../Player';
import { pay } from '../shop/payments';
import { sendMail } from '../social/mail';
import { TestGame } from '../testGame';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
});
afterAll(() => game.stop());

/** From here on no answer arrives, until the line breaks and the client comes back by itself. */
function fallSilent(): void {
  // The client comes back by itself to the address kept here, so it has to be that of this test's
  // server.
  LoginData.instance.url = `ws://${game.address}/websocket`;
  // After its first loss the client may reload the page, so this one counts as a later loss.
  LoginData.instance.duanxianNum = 1;
  // A minute is far more than any test spends before it breaks the line, so answers sent from now
  // on are still on their way when the connection drops.
  game.server.network.delay = 60_000;
}

function breakLine(): void {
  // The drop comes first, so what is still held back on the old connection does not profit from
  // the shorter delay. The new connection then gets its answers at once.
  game.server.drop();
  game.server.network.delay = 0;
}

/** Breaks the line, and keeps the client from coming back until the network is up again. */
async function loseLine(player: Player): Promise<void> {
  fallSilent();
  // The network goes down before the drop. The other way round, the client could slip back in
  // between.
  game.server.network.down = true;
  breakLine();
  // The server has noticed the loss once the player has no connection. Only then does a change
  // count as made while the player was away.
  await vi.waitFor(() => expect(player.connection).toBeUndefined());
}

/** Waits for something to happen while the client's clock runs on. */
const comes = (check: () => void) =>
  vi.waitFor(() => {
    // Each try moves the client's clock first, so its timers elapse without real waiting. With the
    // defaults of `waitFor`, a try every 50 ms for one second, that makes about twenty steps of
    // 200.
    clock.run(200);
    check();
  });

test('what the player won while the line broke is there after reconnecting', async () => {
  const { copper } = RoleData.instance;
  const held = () => count(players.of('veteran')[0]!, 'copper');
  fallSilent();
  dispatch(new QuickFightEvent(1));
  // `held` asks the server, not the client. Waiting here makes sure that the reward is booked
  // before the line breaks, while the client still shows the old copper.
  await vi.waitFor(() => expect(held()).toBeGreaterThan(copper));
  breakLine();
  await comes(() => expect(RoleData.instance.copper).toBe(held()));
});

test('a request that was open when the line broke is sent again', async () => {
  // An old value would satisfy the last check at once, so it has to go first.
  CountryData.instance.countryInfo = undefined;
  fallSilent();
  askAll();
  breakLine();
  await comes(() => expect(CountryData.instance.countryInfo).toBeDefined());
});

test('what the player bought on the phone’s own payment screen is there after reconnecting', async () => {
  const player = players.of('veteran')[0]!;
  fallSilent();
  Main.pay();
  breakLine();
  // Nothing is awaited since the drop, so the client cannot be back yet when the gold is booked.
  // It can learn of it only by reconnecting.
  gain(player, '[gold:0:60]');
  await comes(() => expect(RoleData.instance.gold).toBe(count(player, 'gold')));
  // From now on the client can resume its session, and need not log in anew.
  expect(LoginData.instance.mayHavePaid).toBe(false);
});

test('a payment that was made while the line was dying is announced after reconnecting, once', async () => {
  const player = players.of('veteran')[0]!;
  // If the token is still the same at the end, the client has resumed its session and has not
  // logged in anew.
  const { reconnectToken } = player;
  // The spy sits on the prototype, so it counts whichever instance runs the command, and the real
  // method still runs.
  const heard = vi.spyOn(PayChangeCommand.prototype, 'execute');
  const order = () => game.value<{ ext: string }>('ACTIVITTY_PAY', { shopId: 25, goodsId: 2501 });
  pay((await order()).ext);
  await comes(() => expect(heard).toHaveBeenCalledTimes(1));
  // The order is placed while answers still arrive, because its `ext` is needed for paying after
  // the line has gone silent.
  const { ext } = await order();
  fallSilent();
  pay(ext);
  breakLine();
  await comes(() => expect(heard).toHaveBeenCalledTimes(2));
  await game.settle();
  expect(player.reconnectToken).toBe(reconnectToken);
});

test('a mail that came while the line was lost shows its red dot after reconnecting', async () => {
  const player = players.of('veteran')[0]!;
  const { reconnectToken } = player;
  // Emptying the list in place leaves no red dot from earlier tests, which the next line confirms.
  HongDianData.instance.hongDianList.splice(0);
  expect(EmailData.instance.setNote()).toBe(false);
  fallSilent();
  sendMail(player, 1);
  breakLine();
  await comes(() => expect(EmailData.instance.setNote()).toBe(true));
  expect(player.reconnectToken).toBe(reconnectToken);
});

test('chat lines that were written while the line was dying or lost appear once, below those already read', async () => {
  const player = players.of('veteran')[0]!;
  const read = LiaoTianData.instance.delanyList();
  fallSilent();
  command(player, 'chatter|2');
  game.server.network.down = true;
  breakLine();
  await vi.waitFor(() => expect(player.connection).toBeUndefined());
  command(player, 'chatter|2');
  game.server.network.down = false;
  // Two lines were written on the dying connection and two without any, which makes four. A line
  // delivered twice would make the list longer.
  await comes(() => expect(LiaoTianData.instance.delanyList()).toHaveLength(read.length + 4));
  expect(LiaoTianData.instance.delanyList().slice(0, -4)).toEqual(read);
});

test('a chat line that was on its way when the connection broke appears, though an earlier one has arrived', async () => {
  const player = players.of('veteran')[0]!;
  const read = LiaoTianData.instance.delanyList();
  const pass = (ms: number) => new Promise((done) => setTimeout(done, ms));
  fallSilent();
  // Rough timetable in ms: the push leaves at 0 and is due at 200, the first chat line leaves at
  // 150 and is due at 350, the second leaves at 250 and is due at 450. The line breaks at 400,
  // between the two chat lines.
  game.server.network.delay = 200;
  player.push(6013);
  await pass(150);
  command(player, 'chatter');
  await pass(100);
  command(player, 'chatter');
  await pass(150);
  breakLine();
  await comes(() => expect(LiaoTianData.instance.delanyList()).toHaveLength(read.length + 2));
});

test('after reconnecting the client knows all that it would know after a login', async () => {
  const player = players.of('veteran')[0]!;
  const known = () => {
    const { gold, level, heroList } = RoleData.instance;
    return [
      gold,
      level,
      heroList.map(({ heroExp }) => heroExp),
      CountryData.instance.ghggString,
      ...[BagData.instance, TargetData.instance].map(plain),
    ];
  };
  await loseLine(player);
  gain(player, '[gold:0:7];[item:102:500];[hero_exp:0:5000];[lord_exp:0:300000]');
  did(player, 'win.1', 3);
  guildOf(player)!.notice = '今晚八点集合！';
  game.server.network.down = false;
  await comes(() => expect(player.connection).toBeDefined());
  await game.settle(4);
  // This has to be read before the new login, which fills the same data objects afresh.
  const back = known();
  await game.enter('veteran');
  expect(back).toEqual(known());
});

test('a player who reconnects weeks later finds the next season of the realm, and no event that is over', async () => {
  const runs = () => [282, 240].map((id) => ActivityData.instance.endOf(id) > now());
  expect(runs()).toEqual([true, true]);
  fallSilent();
  // The two weeks pass while the client hears nothing, so it still holds the old end times when it
  // reconnects. Entry 282 must then end in the future again, while 240 stays over.
  letPass({ days: 14 });
  breakLine();
  await comes(() => expect(runs()).toEqual([true, false]));
  expect(ActivityData.instance.actList[240]).toBeNull();
});
