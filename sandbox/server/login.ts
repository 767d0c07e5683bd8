/*
 * Lets a connection into the game as a player, either by account or by the token of an earlier
 * login. `CMD_LOGIN` finds or adds the player, gives him a fresh token and ties him to the
 * session. The answer carries that token, and `CHONGXING_LOGIN` looks a player up by it to resume
 * his session.
 */
import { randomUUID } from 'node:crypto';
import { type Feature, refuse } from './Feature';
import { count } from './goods';
import { type Player, players } from './Player';

const LOGIN_EXPIRED = 1002;

/** What the client learns of a player when he enters the game. */
function role(player: Player) {
  const has = (code: string) => count(player, code);
  const { pid, name, level, exp, vip, dungeonId, roleid, msid } = player;
  return {
    pid,
    nickname: name,
    level,
    exp,
    vip,
    dungeonId,
    roleid,
    msid,
    gold: has('gold'),
    copper: has('copper'),
    heroExp: has('hero_exp'),
    iron: has('iron'),
    renown: has('renown'),
    dragonCoin: has('dragon_coin'),
    reconntionToken: player.reconnectToken,
    createRoleTime: player.createdAt,
    oppenServerTime: player.createdAt,
    loginTime: Date.now(),
  };
}

/** The way into the game and back into it. */
export const login: Feature = {
  replies: {
    CMD_LOGIN(_guest, { openid }: { openid?: string }, session) {
      const account = openid || 'guest';
      const known = players.find((one) => one.account === account);
      const player = known ?? players.add(account);
      // The new token has to be set before `role` reads it for the answer. From here on, the token
      // of an earlier login no longer finds this player.
      player.reconnectToken = randomUUID();
      session.enter(player);
      // 1 for an account that was there before this login, 0 for one that was added just now.
      return { ...role(player), state: known ? 1 : 0 };
    },

    CHONGXING_LOGIN(_guest, { reconntionToken }: { reconntionToken?: string }, session) {
      const player = players.find((one) => one.reconnectToken === reconntionToken);
      if (!player) return refuse(LOGIN_EXPIRED);
      session.resume(player);
      const { pid, roleid, dungeonId, level, exp, msid } = player;
      return { pid, roleid, dungeonId, level, exp, msid };
    },
  },
};
