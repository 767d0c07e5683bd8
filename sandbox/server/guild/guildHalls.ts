import { findRow } from '../../tables/pack';
import { sold } from '../attempts';
import { atMonday, now } from '../clock';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, inStack, makers, spend, times } from '../goods';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { prizeOf } from '../prizes';
import { sendMail } from '../social/mail';
import { tuning } from '../tuning';
import { byHonour, energy, type Guild, guildOf, guildParts, HALLS, honourOf, myGuild } from './guild';

const BOXES = 8;
const HIGHEST = 5;
/** How much experience a gift gives its hall, by its grade. What the giver gets depends on it. */
const WORTH = [10, 25, 60, 150];
const GIFTS = { first: 1201, each: 4 };

/** Tuning values: the gold for a minute, and up to how many minutes are free. */
const [MINUTE_PRICE, FREE] = [369, 370];
const MINUTE = 60;
/** How many seconds early a job counts as done, because the clocks of phones are a little off. */
const EARLY = 2;

/** The ranking by honour, and the mail that pays for a place in it. */
const [HONOUR, HONOUR_MAIL] = [300, 262];

const [NOTHING, NO_ENERGY, BUSY, TAKEN] = [13610, 100193, 100141, 100277];

interface Job {
  workId: number;
  endSec: number;
}

const state = playerState(() => ({
  jobs: {} as Record<number, Job>,
  /** The levels of the halls for which the player has taken the reward. */
  taken: [] as number[],
}));

const seconds = () => Math.floor(now() / 1000);
const jobRow = (id: number) => findRow('contry_work', { id }) ?? refuse(BUSY);
const neededFor = (level: number) => Number(findRow('task_box', { type: BOXES, level })?.value ?? 0);

function isDone({ endSec }: Job): boolean {
  return endSec - EARLY <= seconds();
}

function slotOf(job: Job) {
  const { reward = '' } = jobRow(job.workId);
  return { workId: job.workId, state: isDone(job) ? 2 : 1, endSec: job.endSec, reward };
}

/** Gives a hall experience, and a new level when it has enough. Tells all members. */
function raise(guild: Guild, hall: number, exp: number): void {
  const one = guild.halls[hall]!;
  one.exp += exp;
  while (one.lv < HIGHEST && one.exp >= neededFor(one.lv + 1)) {
    one.exp -= neededFor(one.lv + 1);
    one.lv++;
  }
  guild.tell(6000, () => [{ type: HALLS[hall], itemId: one.lv, number: one.exp }]);
}

for (const [i, name] of HALLS.entries())
  makers[name] = (player, _, count) => {
    const guild = guildOf(player);
    if (guild) raise(guild, i, count);
  };

guildParts.push((player, guild) => {
  const { jobs, taken } = state(player);
  const working = (hall: number) =>
    [...guild.members.keys()].filter((one) => state(one).jobs[hall] && !isDone(state(one).jobs[hall]!))
      .length;
  return {
    contributeRewarded: taken,
    playerWorkMap: Object.fromEntries(Object.entries(jobs).map(([hall, job]) => [hall, slotOf(job)])),
    medicineWork: working(1),
    fishWork: working(2),
    woodWork: working(3),
  };
});

/** The client adds bought energy without a push. */
sold['vip_permission 22'] = (player, num, reward) => {
  energy(player).work += num * amountIn(reward);
};

function finish(player: Player, hall: number, inTime: boolean): string {
  const { jobs } = state(player);
  const job = jobs[hall] ?? refuse(BUSY);
  delete jobs[hall];
  // A job that is stopped brings nothing.
  if (!inTime) return '';
  const { reward = '' } = jobRow(job.workId);
  gain(player, reward);
  return reward;
}

/** At the end of the week members are paid by their places in honour. */
atMonday(() => {
  for (const player of players.all()) {
    const guild = player.account && !neighbours.includes(player) && guildOf(player);
    if (!guild) continue;
    const place = byHonour(guild).indexOf(player) + 1;
    const prize = prizeOf(HONOUR, place);
    if (prize) sendMail(player, HONOUR_MAIL, prize, `${place}`);
  }
});

/** Three halls that all members raise with gifts, and jobs that bring these gifts. */
export const feature: Feature = {
  veteran(player) {
    const { jobs, taken } = state(player);
    jobs[1] = { workId: 2, endSec: seconds() + 50 * MINUTE };
    jobs[2] = { workId: 4, endSec: seconds() - MINUTE };
    taken.push(1);
    gain(player, '[item:1201:12];[item:1202:3];[item:1206:5];[item:1210:4];[item:1212:1];[devote:0:6000]');
  },
  replies: {
    WAR_COUNTRY_DATING(player) {
      const { level, exp, halls } = myGuild(player);
      const named = HALLS.flatMap((name, i) => [
        [`${name}Lv`, halls[i]!.lv],
        [`${name}Exp`, halls[i]!.exp],
      ]);
      const { taken } = state(player);
      return {
        lv: level,
        exp,
        ...Object.fromEntries(named),
        contributeRewarded: taken,
        totalHonour: honourOf(player),
      };
    },
    WAR_COUNTRY_JUANXIAN(player, { itemMap }: { itemMap: Record<number, number> }) {
      const guild = myGuild(player);
      const gifts = Object.entries(itemMap).map(([pid, num]) => {
        const id = inStack(pid);
        return { place: id - GIFTS.first, id, num };
      });
      const isGift = gifts.every(({ place, num }) => place >= 0 && place < 12 && num > 0);
      if (gifts.length === 0 || !isGift) refuse(NOTHING);
      spend(player, gifts.map(({ id, num }) => `[item:${id}:${num}]`).join(';'));
      let worth = 0;
      for (const { place, num } of gifts) {
        const exp = WORTH[place % GIFTS.each]! * num;
        raise(guild, Math.floor(place / GIFTS.each), exp);
        worth += exp;
      }
      did(
        player,
        'guild.gift',
        gifts.reduce((all, { num }) => all + num, 0),
      );
      gain(player, `[honour:0:${worth}];[devote:0:${worth * 2}];[contry_exp:0:${worth}]`);
      return {};
    },
    WAR_COUNTRY_JUANXIANREWARD(player, { contributeLv: level }: { contributeLv: number }) {
      const { taken } = state(player);
      const isReached = myGuild(player).halls.every(({ lv }) => lv >= level);
      if (!isReached || !neededFor(level) || taken.includes(level)) refuse(TAKEN);
      taken.push(level);
      gain(player, findRow('task_box', { type: BOXES, level })?.reward ?? '');
      return {};
    },
    WAR_COUNTRY_WORK(player, { workType: hall, param }: { workType: number; param: number }) {
      myGuild(player);
      const { jobs } = state(player);
      const row = jobRow(param);
      const cost = amountIn(row.work);
      const own = energy(player);
      if (jobs[hall] || Number(row.type) !== hall) refuse(BUSY);
      if (own.work < cost) refuse(NO_ENERGY);
      if (Object.values(jobs).some((job) => !isDone(job))) spend(player, row.special_cost ?? '');
      own.work -= cost;
      jobs[hall] = { workId: param, endSec: seconds() + Number(row.time) };
      return {};
    },
    WAR_COUNTRY_WORKREWARD(player, { workType: hall }: { workType: number }) {
      const job = state(player).jobs[hall] ?? refuse(BUSY);
      return finish(player, hall, isDone(job));
    },
    WAR_COUNTRY_EVENTJIASHU(player, { workType: hall }: { workType: number }) {
      const { endSec } = state(player).jobs[hall] ?? refuse(BUSY);
      const minutes = (endSec - seconds()) / MINUTE;
      if (minutes > tuning(FREE))
        spend(player, times('[gold:0:1]', Math.ceil(minutes * tuning(MINUTE_PRICE))));
      return finish(player, hall, true);
    },
  },
};
