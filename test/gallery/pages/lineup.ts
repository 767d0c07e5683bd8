/*
 * Opens line-up screens for many sorts of battle without a server. For a sample, open registers
 * its rules as a feature, prepares the reply to the line-up request and only then starts the
 * screen, which may ask at once. The teams in `kept` skip the first step and use the rules that
 * are already registered. The grid for two players stands apart and works with no request at all.
 * The heroes come from one list, which the page also puts into RoleData.
 */
import type { BattleKind, Rival, TeamRules } from '../../../src/battle/BattleKindVo';
import { enemiesOf } from '../../../src/battle/lineup/enemies';
import { PositionGrid } from '../../../src/battle/lineup/PositionGrid';
import { editTeam, startWar } from '../../../src/battle/startBattle';
import { REALM, WarType } from '../../../src/battle/WarType';
import { Common } from '../../../src/core/Common';
import { allFeatures, setFeatures } from '../../../src/core/features';
import { RmList } from '../../../src/core/net/RmList';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { List } from '../../../src/engine';
import { RoleData } from '../../../src/heroes/RoleData';
import { thingsOf } from '../../../src/ui/cells/things';
import { Flow } from '../flow';
import { goods, items } from '../samples';

/**
 * `id` counts from 1 along this list and differs from heroId: the second hero has heroId 204, id 2
 * and star 1. `fighting` falls by one each time, so sorting by strength keeps this order.
 */
const heroList = [101, 204, 203, 302, 105, 103, 201, 301, 104, 202, 303, 106].map((heroId, i) =>
  Object.assign(UnitDefinition.instance.getHero(heroId), {
    id: i + 1,
    level: 42,
    star: i % 6,
    fighting: 90_000 - i,
  }),
);
const rewards = thingsOf(`${goods};${items}`);
const rival: Rival = { name: '江东小霸王', level: 60, pictureId: 1, titleId: 3, fighting: 812_000 };
/**
 * Nine places in order, where 0 stands for an empty one.
 */
const defenders = [101, 204, 0, 302, 0, 203, 0, 0, 105].map((id) =>
  id ? UnitDefinition.instance.getHero(id) : undefined,
);
/**
 * Current and full health. 37 shares no factor with 4, so exactly the ids that 4 divides get 0: id
 * 4 is down, while id 1 has 37 and id 3 has 11 of 100.
 */
const health = ({ id }: { id: number }): [number, number] => [(id * 37) % 4 ? (id * 37) % 100 : 0, 100];

/** Examples of all that a battle can ask of a line-up. */
const kinds: Record<string, [type: WarType, places: number, kind: BattleKind]> = {
  有伤在身: [
    WarType.TYPE24,
    5,
    {
      preview: () => ({
        title: '秘境',
        heading: '秘境  1/3',
        time: 90_000,
        map: 4,
        enemy: enemiesOf('1501;1502', false),
        rewards,
        rewardsTitle: '召唤奖励',
      }),
      team: { health },
    },
  ],
  可复活: [
    WarType.TYPE114,
    5,
    {
      preview: () => ({ title: '军团试炼  第3关', map: 14, enemy: enemiesOf('1501;1502', true), rewards }),
      team: { health, revival: { item: 12123, left: () => 2, offer: () => {} } },
    },
  ],
  指定武将: [
    WarType.TYPE27,
    1,
    {
      // The team's size and its fixed heroes agree: three places, and the ids 1, 2 and 3.
      preview: () => ({ title: '桃园结义', enemy: enemiesOf('51', true), rewards, attempts: 113 }),
      team: { size: () => 3, fixed: () => heroList.slice(0, 3).map(({ id }) => id) },
      repeat: { on: true },
    },
  ],
  雇佣兵: [
    WarType.TYPE9,
    0,
    {
      preview: () => ({ title: '洛阳 Lv.5', map: 3, enemy: { rival, heroes: defenders } }),
      team: { size: () => 6, troops: { most: () => 4, power: () => 900 } },
    },
  ],
  本国武将: [
    WarType.TYPE101,
    6,
    {
      // The 3 in the note and `need` in the quota are separate values and must be changed
      // together.
      preview: () => ({
        title: '魏国第12层',
        map: 5,
        enemy: enemiesOf('101;102', false),
        rewards,
        note: '至少需要上阵3名魏国武将',
      }),
      team: { quota: () => ({ country: 1, need: 3 }) },
      repeat: { on: false },
    },
  ],
  官职守军: [
    WarType.TYPE10,
    0,
    {
      // There is no enemy here, since open sends this type to editTeam and not into a battle.
      preview: () => ({ title: '防守阵容', map: 3 }),
      team: { size: () => 6, troops: { most: () => 4, power: () => 900 }, key: () => 7 },
    },
  ],
  三队: [
    WarType.TYPE13,
    5,
    { preview: () => ({ title: rival.name, map: 11, enemy: { rival, heroes: defenders } }) },
  ],
};

/** Teams that the server keeps. They open in the same way as in the game. */
const kept: Record<string, WarType> = {
  竞技场防守: WarType.TYPE30,
  守擂三队: WarType.TYPE23,
  霸主防守: WarType.TYPE109,
};

function open(type: WarType, places: number, kind: BattleKind): void {
  // Removes every feature that has rules for this type, so that the sample's rules are the only
  // ones. This also takes out the sample of an earlier tap, so they don't pile up. A feature goes
  // as a whole, with any other battles it has.
  setFeatures([...allFeatures().filter(({ battles }) => !battles?.[type]), { battles: { [type]: kind } }]);
  // Must come before the screen opens, or its request would go to the previous handler.
  answerFor(type, kind.team);
  if (type === WarType.TYPE10) editTeam(type);
  else startWar(type, places);
}

function answerFor(type: WarType, rules?: TeamRules): void {
  const team = heroList.slice(0, 3);
  // Pairs of place and hero. The places are 2, 4 and 6; the heroes are 1, 2 and 3 by id, or 101,
  // 204 and 203 by heroId for the types in REALM.
  const army = team.map(({ id, heroId }, i) => [2 * i + 2, REALM.includes(type) ? heroId : id]);
  const reply = {
    army: Object.fromEntries(army),
    npcArmy: rules?.troops ? { 1: 103, 7: 102 } : {},
    useHeroIds: heroList.slice(4, 6).map(({ heroId }) => heroId),
  };
  answerWith(reply);
}

/** Answers line-up requests, as there is no server. */
function answerWith(reply: object): void {
  // Replaces the request function of the whole game until something sets it again. Commands other
  // than these two get no answer, so their callbacks don't run.
  Common.service.request = ({ command, callback, thisObj }) => {
    if (command === RmList.FORMATION_INFO || command === RmList.FORMATION_ON)
      callback?.call(thisObj, true, reply, undefined as never);
  };
}

/** The grid that two players share. One has the upper half, the other the lower. */
function share(): void {
  Common.popLayer.removeChildren();
  const list = Common.popLayer.addChild(new List());
  Object.assign(list, { x: 160, y: 180, layout: { type: 'tile', columns: 2, gapX: 6, gapY: -20 } });
  // With two columns this puts places 7 to 12 on the left and 1 to 6 on the right.
  const grid = new PositionGrid(list, {
    order: [7, 1, 8, 2, 9, 3, 10, 4, 11, 5, 12, 6],
    // Only the units of seat 1 can be moved, which are those in the upper half.
    mayMove: ({ seat }) => seat === 1,
    moved: () => {},
    tapped: () => {},
  });
  // Places 1 to 3 and 7 to 9 belong to seat 1, the first three rows of the order above. Every
  // third place is empty; place 1 gets heroList[1], which is hero 204.
  grid.show((place) => ({
    seat: (place - 1) % 6 < 3 ? 1 : 2,
    unit: place % 3 ? heroList[place % heroList.length] : undefined,
  }));
}

export default () => {
  // Replaces the contents but keeps the array, so whoever already holds it sees the new heroes.
  RoleData.instance.heroList.splice(0, Infinity, ...heroList);
  const openers = Object.entries(kinds).map(([name, kind]) => [name, () => open(...kind)] as const);
  const editors = Object.entries(kept).map(([name, type]) => {
    const edit = () => {
      answerFor(type);
      editTeam(type);
    };
    return [name, edit] as const;
  });
  new Flow().buttons({ ...Object.fromEntries([...openers, ...editors]), 两人同列: share });
};
