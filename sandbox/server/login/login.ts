import { randomUUID } from 'node:crypto';
import { accountOf } from '../../account/account';
import { serverState } from '../../account/servers';
import { shared } from '../allOrNothing';
import { now } from '../clock';
import { type Feature, refuse, type Session } from '../Feature';
import { count, purse } from '../goods';
import { type Player, players } from '../Player';
import { honoursOf } from '../tasks/honours';
import { tutorialOf } from './guide';

const LOGIN_EXPIRED = 1002;
const NAME_TAKEN = 1004;
const UNDER_MAINTENANCE = 100149;
const NAME_EMPTY = 100186;
const NAME_REFUSED = 100188;

const LONGEST_NAME = 5;
const REFUSED = /[<>&;:#[\]\\/]|管理员|客服|官方|系统|(?:gm|admin)/i;

/**
 * The name that a player has written for themselves or their guild. Refuses characters that have a meaning of their
 * own in lists and logs.
 */
export function nameFrom(written: string): string {
  const name = written.trim();
  if (!name) refuse(NAME_EMPTY);
  if (REFUSED.test(name)) refuse(NAME_REFUSED);
  return name;
}

/** Accounts that have logged in and have no character yet, by their token. */
const newcomers = shared(new Map<string, { account: string; server: number }>());

/** What the client learns about a player who enters the game. */
function enter(player: Player, session: Session, created: boolean) {
  session.enter(player);
  player.reconnectToken = randomUUID();
  player.lastLogin = now();
  const has = (code: string) => count(player, code);
  const { pid, name, level, exp, vip, dungeonId, roleid, pictureId, msid, titleId } = player;
  return {
    pid,
    nickname: name,
    roleid,
    pictureId,
    titleId,
    ...honoursOf(player),
    dungeonId,
    passCnt: 0,
    level,
    exp,
    vip,
    gold: has('gold'),
    copper: has('copper'),
    heroExp: has('hero_exp'),
    heroSoul: has('hero_soul'),
    heroPoint: has('hero_point'),
    iron: has('iron'),
    arrow: has('arrow'),
    renown: has('renown'),
    starPoint: has('star_point'),
    stardust: has('stardust'),
    active: has('active'),
    achieve: has('achieve'),
    lordPoint: has('lord_points'),
    gongxun: has('gongxun'),
    msMedal: has('ms_medal'),
    dragonCoin: has('dragon_coin'),
    skin_ticket: has('skin_ticket'),
    market_ticket: has('market_ticket'),
    market_material: has('market_material'),
    market_point: has('market_point'),
    reconntionToken: player.reconnectToken,
    resData: { devote: 0, ...purse(player) },
    createRoleTime: player.createdAt,
    oppenServerTime: player.createdAt,
    loginTime: now(),
    msid,
    guide: tutorialOf(player),
    state: created ? 0 : 1,
  };
}

interface Login {
  openid?: string;
  sid?: number;
  /** What the client knows of the account. */
  date?: { token?: string };
}

/** Login, the first character, and the way back after a lost connection. */
export const feature: Feature = {
  replies: {
    /** The real name that the phone app knows. Nobody checks it here. */
    VERIFIED_INFO() {},

    CMD_LOGIN(_guest, { openid, sid: server = 1, date }: Login, session) {
      const account = openid || accountOf(date?.token);
      if (!account) return refuse(LOGIN_EXPIRED);
      if (serverState(server) === 0) return refuse(UNDER_MAINTENANCE);
      const player = players.of(account).find(({ msid }) => msid === server);
      if (player) return enter(player, session, false);
      // Only the latest login can create the character, or the account would have two.
      for (const [old, one] of newcomers)
        if (one.account === account && one.server === server) newcomers.delete(old);
      const token = randomUUID();
      newcomers.set(token, { account, server });
      return { state: 0, resData: { token } };
    },

    CREATE_ROLE(
      _guest,
      { token = '', nickname = '', roleid }: { token?: string; nickname?: string; roleid?: number },
      session,
    ) {
      const newcomer = newcomers.get(token) ?? refuse(LOGIN_EXPIRED);
      const name = nameFrom(nickname);
      if (name.length > LONGEST_NAME) refuse(NAME_REFUSED);
      if (players.find((one) => one.name === name)) refuse(NAME_TAKEN);
      newcomers.delete(token);
      const player = players.add(newcomer.account);
      Object.assign(player, {
        name,
        roleid: roleid === 1 ? 1 : 0,
        msid: newcomer.server,
        isNewcomer: true,
      });
      return enter(player, session, true);
    },

    CHONGXING_LOGIN(_guest, { reconntionToken }: { reconntionToken?: string }, session) {
      // A player who has never logged in has an empty token. It must not let anybody in.
      const player = reconntionToken && players.find((one) => one.reconnectToken === reconntionToken);
      if (!player) return refuse(LOGIN_EXPIRED);
      session.resume(player);
      const { pid, roleid, dungeonId, level, exp, msid } = player;
      return { pid, roleid, dungeonId, level, exp, msid };
    },

    RE_LOGIN: () => ({}),
  },
};
