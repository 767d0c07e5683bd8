import { MINUTE } from '../../../src/core/time/units';
import { findRow, findRows, readRows } from '../../tables/pack';
import { ownsFund } from '../activities';
import { now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { count, gain, inStack, spend, times } from '../goods';
import { type Player, playerState } from '../Player';
import { speedUp } from '../speedUp';
import { tuning } from '../tuning';

enum Refused {
  noBlueprint = 100197,
  noFire = 100931,
  notDone = 100141,
  otherStage = 100932,
}

/** How long forging takes, by the equipment's stage. */
const MINUTES = [0, 3, 20, 60, 120, 240, 480];
const FIRES = [1, 2, 3, 4];
const FUND_FIRE = 4;
const FUND = 272;
const BLUEPRINT = '3';

/** Tuning value: how many copies of a blueprint an exchange takes. */
const COPIES = 259;

interface Card {
  /** Id of the piece in the equipment table. */
  id: number;
  /** When the piece is finished, in ms; 0 if the player has ended the wait early. */
  endTime: number;
}
const card = (id: number, minutes: number): Card => ({ id, endTime: now() + minutes * MINUTE });

const fires = playerState((player) => ({
  card: (player.isVeteran ? { 1: card(1311, 0), 2: card(1421, 47) } : {}) as Partial<Record<number, Card>>,
}));

const blueprintOf = (id: number) => findRow('item', { id, type: BLUEPRINT }) ?? refuse(Refused.noBlueprint);

/** Puts a blueprint into a fire. The blueprint decides the stage and type of the piece, and chance decides the rest. */
function forge(player: Player, blueprint: number, asked: number): void {
  const { e_stage, e_type, e_cost } = blueprintOf(blueprint);
  const { card: cards } = fires(player);
  const free = FIRES.filter((fire) => !cards[fire] && (fire !== FUND_FIRE || ownsFund(player, FUND)));
  const fire = asked > 0 ? free.find((one) => one === asked) : free[0];
  if (!fire) refuse(Refused.noFire);
  spend(player, `[item:${blueprint}:1];${e_cost}`);
  const pieces = readRows('equip').filter(({ stage, type }) => stage === e_stage && type === e_type);
  cards[fire] = card(Number(pick(pieces).id), MINUTES[Number(e_stage)] ?? 1);
  did(player, 'forge');
}

function finish(player: Player, asked: number[]): void {
  const { card: cards } = fires(player);
  const waiting = asked.flatMap((fire) => cards[fire] ?? []).filter(({ endTime }) => endTime > now());
  if (waiting.length === 0) refuse(Refused.notDone);
  speedUp(player, 'forging', ...waiting.map(({ endTime }) => endTime - now()));
  for (const one of waiting) one.endTime = 0;
}

/** How things are taken apart, by their kind. Features add theirs: `melts.star = (player, ids) => …`. */
export const melts: Partial<Record<string, (player: Player, ids: number[]) => void>> = { item: melt };

/** Melts down blueprints. `ids` holds an id as often as there are copies to melt. */
function melt(player: Player, ids: number[]): void {
  const counts = new Map<number, number>();
  for (const id of ids.map(inStack)) counts.set(id, (counts.get(id) ?? 0) + 1);
  if (ids.length === 0) refuse(Refused.noBlueprint);
  spend(player, [...counts].map(([id, n]) => `[item:${blueprintOf(id).id}:${n}]`).join(';'));
  for (const [id, n] of counts)
    gain(player, times(findRow('forge', { coding: 'item', value: id })?.reward, n), true);
}

interface Fire {
  type: number;
}

/** Equipment from blueprints. They can be forged, exchanged and melted down. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    const plans = findRows('item', { type: BLUEPRINT });
    gain(player, plans.map(({ id }, i) => `[item:${id}:${(i % 5) + 1}]`).join(';'));
    gain(player, '[item:241:400];[item:210:60];[item:138:3]');
  },
  replies: {
    WAR_EQUIPLINGQCHAX: (player) => fires(player),
    EQUIP_DAZAO_ONE(player, { id, type }: Fire & { id: number }) {
      forge(player, id, type);
      return fires(player);
    },
    WAR_EQUIPLINGQ(player, { type }: Fire) {
      const { card: cards } = fires(player);
      const done = cards[type];
      if (!done || done.endTime > now()) return refuse(Refused.notDone);
      delete cards[type];
      const award = `[equip:${done.id}:1]`;
      gain(player, award);
      return { card: cards, award };
    },
    WAR_EQUIPLINGQEND(player, { type }: Fire) {
      finish(player, [type]);
      return fires(player);
    },
    WAR_EQUIPLINGQENDALL(player) {
      finish(player, FIRES);
      return fires(player);
    },
    EQUIP_DUIHUAN_ONE(player, { id1, id2 }: { id1: number; id2: number }) {
      const [given, wanted] = [blueprintOf(id1), blueprintOf(id2)];
      if (given.e_stage !== wanted.e_stage || given.e_type === wanted.e_type) refuse(Refused.otherStage);
      if (count(player, 'item', id1) < tuning(COPIES)) refuse(Refused.noBlueprint);
      spend(player, `[item:${id1}:${tuning(COPIES)}];${given.e_exchange}`);
      const award = `[item:${id2}:1]`;
      gain(player, award);
      return award;
    },
    WAR_FORGEFENJ(player, { type, resolvePids }: { type: string; resolvePids: number[] }) {
      const takeApart = melts[type] ?? refuse(Refused.noBlueprint);
      takeApart(player, resolvePids.map(Number));
      return {};
    },
  },
};
