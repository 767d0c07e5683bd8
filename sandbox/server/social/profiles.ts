/*
 * Answers requests about how one player appears to others, and changes a player's own portrait and
 * name. Short cards come from baseInfo, while the full card of WAR_SINGLEROLE merges a few basic
 * fields with what each function in profileParts returns. Other modules can extend that card by
 * pushing into the array, which is read anew on each request.
 */
import { tuningText } from '../tuning';
import '../neighbours';
import { type Feature, refuse } from '../Feature';
import { spend } from '../goods';
import { heroRecord, powerOf } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { nameFrom } from '../login/login';
import { type Player, players } from '../Player';

const NOBODY = 100142;
const NAME_TAKEN = 100185;
const NO_HERO = 100325;
/** Tuning value: the price of another name. */
const NEW_NAME = 328;

/** What other players see of a player everywhere: name, portrait, guild and heroes. */
function baseInfo(player: Player) {
  const { pid, name, pictureId, titleId, level, exp, guild } = player;
  const baseHeroes = heroes(player).map((hero) => heroRecord(player, hero));
  return { pid, nickName: name, pictureId, titleId, level, playerExp: exp, countryName: guild, baseHeroes };
}

/** What features add to a player's card, such as the pets. Each returns its own fields. */
export const profileParts: ((player: Player) => object)[] = [
  (player) => ({
    heroVos: heroes(player)
      .filter(({ teamPos }) => teamPos > 0)
      .sort((a, b) => a.teamPos - b.teamPos)
      .map((hero) => {
        const { id, heroId, level, star, stages, awakenLv } = heroRecord(player, hero);
        const heroInfo = { heroPid: id, heroid: heroId, level, star, stage: stages, awakenLv };
        return { heroInfo, treasures: [], stars: [] };
      }),
  }),
];

/** How players see each other. */
export const feature: Feature = {
  replies: {
    // The answer follows the order of players.all(), not that of pidList, and ids that belong to
    // nobody are left out.
    RE_ROLEXINGXI: (_, { pidList }: { pidList: number[] }) =>
      players
        .all()
        .filter(({ pid }) => pidList.map(Number).includes(pid))
        .map(baseInfo),
    RE_TOUXIANG(player, { id }: { id: number }) {
      const hero = heroes(player).find(({ heroId }) => heroId === Number(id));
      // Only a positive id needs a hero; an id of 0 without one sets the portrait back to 0.
      if (id > 0 && !hero) refuse(NO_HERO);
      player.portrait = hero?.model ?? 0;
      return {};
    },
    RE_GAINAME(player, { name: written }: { name: string }) {
      const name = nameFrom(written);
      if (players.find((one) => one.name === name)) refuse(NAME_TAKEN);
      // Paid after the check, so a taken name costs nothing.
      spend(player, tuningText(NEW_NAME));
      player.name = name;
      return {};
    },
    WAR_SINGLEROLE(_, { pid }: { pid: number }) {
      const player = players.find((one) => one.pid === Number(pid)) ?? refuse(NOBODY);
      const { name, level, dungeonId, account } = player;
      const own = { pid: player.pid, name, level, dungeonId, openid: account, fighting: powerOf(player) };
      // Parts are merged in array order, so a later one replaces fields of the same name.
      return Object.assign(own, ...profileParts.map((part) => part(player)));
    },
  },
};
