/*
 * Lets players throw firecrackers at one beast whose health they all share. A throw is paid for,
 * may do extra damage by luck, lowers the shared health and adds to the thrower's own damage and
 * kills for the round. The damage feeds the `beast` ranking, and the kills open chests through the
 * entry added to `claims`.
 */
import { findRows } from '../../tables/pack';
import { activityOf, claimGoods, claims, contests, roundState } from '../activities';
import { shared } from '../allOrNothing';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend } from '../goods';
import { neighbours } from '../neighbours';
import { type Player, players } from '../Player';
import { type Ranked, ranking, rankings } from '../rankings';
import { tuning } from '../tuning';

const EVENT = { kind: 54 };
const NEW_YEAR = 2054;
const CHESTS = 9;
/** Tuning values: the beast's health, and what each of the three firecrackers takes of it. */
const HEALTH = 205;
const DAMAGE = [206, 207, 208];
const [LUCK, MORE] = [0.15, 2.5];
/** The clips of the beast, from the last third of its health to the first. */
const CLIPS = ['nianshou3', 'nianshou2', 'nianshou1'];
const GREAT = '[hd_paozhang3:0:5]';
const [NOT_RUNNING, NOT_REACHED] = [100225, 109003];

/** All players share one beast. When it is driven away, it comes back at full health. */
const beast = shared({ hp: 0 });
/**
 * Neighbours start with made-up damage that falls by place: 90,000 at place 0, 76,000 at place 10.
 * Other players start at 0.
 */
const hunts = roundState(EVENT, (player) => {
  const place = neighbours.indexOf(player);
  return { damage: place >= 0 ? 90_000 - 1400 * place : 0, kills: 0, opened: [] as number[] };
});
rankings.beast = (player) => hunts(player).damage;
contests[NEW_YEAR] = { by: 'beast', bands: 501 };
claims.push({
  activity: NEW_YEAR,
  goods: () => findRows('task_box', { type: CHESTS }),
  // `value` is the number of kills that a chest needs. The chest is marked as opened after the
  // check, so a second claim is refused.
  claim(player, _, { id, value }) {
    const { kills, opened } = hunts(player);
    if (kills < Number(value) || opened.includes(Number(id))) refuse(NOT_REACHED);
    opened.push(Number(id));
  },
});

const most = () => tuning(HEALTH);
/**
 * A stored 0 means that nobody has looked at the beast yet. The first read sets 70% of full
 * health, such as 700 of 1000.
 */
const health = () => {
  beast.hp ||= Math.round(most() * 0.7);
  return beast.hp;
};
/**
 * Taking 1 off keeps the borders in the lower third: of 900, health 300 gives index 0, 301 gives 1
 * and 900 gives 2.
 */
const clip = () => CLIPS[Math.min(2, Math.floor((3 * (health() - 1)) / most()))];

function stateOf(player: Player) {
  const { damage, kills, opened } = hunts(player);
  return { hp: health(), sl: damage, sk: kills, mo: clip(), ll: opened };
}

const entry = ({ player: { pid, name, msid }, rank, value }: Ranked) => ({
  pid,
  name,
  sid: msid,
  rank,
  score: value,
});

function crackers(player: Player): void {
  const held = [1, 2, 3].map((i) => ({
    type: `hd_paozhang${i}`,
    number: count(player, `hd_paozhang${i}`),
  }));
  player.push(6029, held);
}

/** The beast of the new year. It takes many players to drive it away. */
export const feature: Feature = {
  veteran(player) {
    gain(player, '[hd_paozhang1:0:24];[hd_paozhang2:0:12];[hd_paozhang3:0:4]');
    Object.assign(hunts(player), { damage: 12_400, kills: 12, opened: [901] });
  },
  replies: {
    WAR_YEARSHOUCHAX: stateOf,
    WAR_YEARSHOUPAOZH(player, { type }: { type: number }) {
      if (!activityOf(player, EVENT) || !DAMAGE[type - 1]) refuse(NOT_RUNNING);
      spend(player, `[hd_paozhang${type}:0:1]`);
      const isLucky = Math.random() < LUCK;
      const msk = Math.round(tuning(DAMAGE[type - 1]!) * (isLucky ? MORE : 1));
      const own = hunts(player);
      own.damage += msk;
      // Kills grow by the type of firecracker, not by beasts driven away: type 3 counts as three
      // towards the chests.
      own.kills += type;
      // Damage beyond the health that was left is not carried over to the next beast, yet it
      // counts in full for the player.
      beast.hp = Math.max(0, health() - msk);
      const isGone = beast.hp === 0;
      if (isGone) beast.hp = most();
      const rw = isGone ? GREAT : `[copper:0:${1000 * type}]`;
      gain(player, rw);
      crackers(player);
      if (isGone) for (const one of players.all()) one.push(6030, [player.name, 'hd_paozhang3']);
      return { ...stateOf(player), msk, rw };
    },
    WAR_YEARSHOUPAIH(player) {
      const { list, own } = ranking('beast', player);
      return { rank: list.map(entry), my: entry(own) };
    },
    WAR_YEARSHOUJISHA(player, { id }: { id: number }) {
      claimGoods(player, NEW_YEAR, id);
      return stateOf(player);
    },
  },
};
