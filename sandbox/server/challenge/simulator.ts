import { WarType } from '../../../src/battle/WarType';
import type { MoniZhdInfoVo, MoniZhdInfoVo1 } from '../../../src/challenge/simulator/MoniZhdData';
import { afterAnswer } from '../allOrNothing';
import { beginFight, fight, lordOf, type Standing } from '../battle/fight';
import { type Fighter, heroFighter, monsterFighter, spotOf, wavesOf } from '../battle/fighters';
import { type Feature, refuse } from '../Feature';
import type { Attributes } from '../heroes/power';
import { newHero } from '../heroes/roster';
import { Player } from '../Player';

const NOBODY = 1457;
const MONSTERS = 1;
const GROUPS = 2;

/** The owner of all heroes in the simulator, so that nothing counts that players have given their own heroes. */
const nobody = new Player(0, '');

/** The settings other than level and stars make a hero one percent stronger with each step. */
function equip(attributes: Attributes, { qmLv = 1, jbLv = 1, ext = {} }: Partial<MoniZhdInfoVo>): Attributes {
  const steps = Object.values(ext)
    .flatMap((text) => text.split(';'))
    .reduce((sum, one) => sum + Number(one), Number(qmLv) + Number(jbLv) - 2);
  const better = { ...attributes };
  for (const code of ['att', 'def', 'm_def', 'hp'])
    better[code] = Math.round((better[code] ?? 0) * (1 + steps / 100));
  return better;
}

function heroOf(heroId: number, place: number, info: Partial<MoniZhdInfoVo>): Fighter {
  const hero = { ...newHero(heroId), level: Number(info.level) || 1, star: Number(info.starLv) || 1 };
  const fighter = heroFighter(nobody, hero, spotOf(place));
  return { ...fighter, attributes: equip(fighter.attributes, info) };
}

/** The waves of a side. Only monster groups come one after the other. */
function sideOf(info: MoniZhdInfoVo): Fighter[][] {
  const { type, army = '', level } = info;
  if (type === GROUPS) return wavesOf(army.replace(/;$/, ''));
  const side = [...army.matchAll(/(\d+):(\d+);/g)].map(([, slot, id]) => {
    // The client lets the player choose more monsters than there are places.
    const place = ((Number(slot) - 1) % 10) + 1;
    if (type === MONSTERS) return monsterFighter(Number(id), spotOf(place), Number(level));
    return heroOf(Number(id), place, info);
  });
  return [side];
}

/** What each fighter did, as the client lists it. */
function rowsOf(side: readonly Standing[], seconds: number): MoniZhdInfoVo1[] {
  return side.map(({ fighter: { look }, damage, healing }) => ({
    heroId: look.heroId,
    type: look.type ? 0 : 1,
    dmg: Math.round(damage),
    dmgSec: Math.round(damage / seconds),
    rehp: Math.round(healing),
  }));
}

/** The battle simulator, where any heroes and monsters can meet. Nothing is won there. */
export const feature: Feature = {
  replies: {
    WAR_MONIZHD(player, { atkFighter, defFighter }: Record<'atkFighter' | 'defFighter', MoniZhdInfoVo>) {
      const [team = []] = sideOf(atkFighter);
      const waves = sideOf(defFighter);
      if (team.length === 0 || waves.flat().length === 0) refuse(NOBODY);
      const battle = fight(team, waves, [lordOf(player)]);
      const seconds = Math.max(1, battle.report.filter((item) => item.type === 2 && item.valid).length);
      const [own, others] = battle.sides;
      beginFight(player, WarType.TYPE31, battle);
      afterAnswer(() =>
        player.push(1107, {
          totalTime: seconds,
          atkResInfo: rowsOf(own, seconds),
          defResInfo: rowsOf(others, seconds),
        }),
      );
      return {};
    },
    WAR_MONIZHDHEROCHAX(
      _player,
      { heroid, type, ...info }: { heroid: number; type: number } & MoniZhdInfoVo,
    ) {
      const { attributes } = type ? monsterFighter(heroid, spotOf(1), info.level) : heroOf(heroid, 1, info);
      const of = (code: string) => attributes[code] ?? 0;
      return {
        level: info.level ?? 1,
        atk: of('att'),
        def: of('def'),
        hp: of('hp'),
        furyBase: of('fury_base'),
        hitRate: of('hit'),
        missRate: of('miss'),
        crtRate: of('crt'),
        crtDmgRate: of('cdmg'),
        blockRate: of('block'),
        blockDrRate: of('block_res'),
        skillAddRate: of('skill_add'),
        drRate: of('prd'),
        mdrRate: of('mrd'),
        leechRate: of('leech'),
        healRate: of('heal'),
      };
    },
  },
};
