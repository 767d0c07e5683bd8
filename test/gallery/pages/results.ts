/*
 * Opens the result windows that follow a battle, and the windows of a war between servers, without
 * any fight taking place. Ordinary results go through one function that fills WarData and then
 * opens the popup. The server war has its own function, which fills CountryWarData and must run
 * before its windows open. Both stores are shared, so a case overwrites the fields it sets and
 * leaves the others as the last case had them.
 */
import { ArenaData } from '../../../src/arena/ArenaData';
import { battleKind } from '../../../src/battle/BattleKindVo';
import { CountryWarFightList } from '../../../src/battle/hud/CountryWarFightList';
import { CountryWarStatPanel } from '../../../src/battle/hud/CountryWarStatPanel';
import { WarData } from '../../../src/battle/WarData';
import { WarType } from '../../../src/battle/WarType';
import { FristZhdData } from '../../../src/contest/peak/FristZhdData';
import { CountryWarData } from '../../../src/contest/serverwar/CountryWarData';
import { Common } from '../../../src/core/Common';
import { Constants } from '../../../src/core/Constants';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { Flow } from '../flow';
import { goods, heroes, items } from '../samples';

const lord = (name: string, pictureId: number) => ({
  roleid: 1,
  name,
  level: 60,
  pictureId,
  titleId: 3,
  hp: 9,
  curHp: 9,
});

const atkInfo = lord('常山赵子龙', 1);
const defInfo = lord('江东小霸王', 0);

const TEAMS = [
  [101, 102, 103, 104, 201],
  [202, 203, 204],
  [301, 302, 303, 304],
];

/** The fighters of both sides, with three teams each. */
const fighters = TEAMS.flatMap((team, i) =>
  [0, 1].flatMap((camp) =>
    team.map((id, place) => {
      // The sides take turns at winning a round, and the fighters at odd places of the winning
      // side survive. In round 1 these are places 1 and 3 of camp 0, in round 2 place 1 of camp 1.
      // All others have 0.
      const curHp = camp === i % 2 ? place % 2 : 0;
      return Object.assign(UnitDefinition.instance.getHero(id), { camp, round: i + 1, type: 1, curHp });
    }),
  ),
);

/**
 * Fills the shared battle state and opens the result window. The rewards and the extra data are
 * passed on as raw strings, and both may be left out.
 */
async function show(type: WarType, won: boolean, rewards = '', extData = ''): Promise<void> {
  const war = WarData.instance;
  // The battle begins first, so the fields assigned below win over whatever begin sets.
  war.begin(type, { title: '虎牢关  关卡12', mode: 40 });
  // The result page is awaited while the new values are being gathered, so none of them reaches
  // WarData before the page has arrived. A kind without a page gives undefined. The popup opens
  // after that, with everything in place. A result of 0 means won and 1 means lost.
  Object.assign(war, {
    fighters,
    warResult: won,
    resultData: { type: 3, result: won ? 0 : 1, rewards, extData },
    atkInfo,
    defInfo,
    resultPage: await battleKind(type).page?.(),
  });
  Common.popUp.showPopUp(Constants.POP_ID_WARRESULT);
}

const shows: Record<string, () => void> = {
  // This case parts its two reward lists with a hash sign, while the others use semicolons
  // throughout.
  关卡胜利: () => show(WarType.TYPE1, true, `${goods}#${items}`),
  关卡失败: () => show(WarType.TYPE1, false),
  战利品多: () => show(WarType.TYPE101, true, [goods, items, heroes].join(';')),
  竞技场: () => {
    // The rank is not among the arguments of show, so it is set on ArenaData beforehand.
    ArenaData.instance.curRank = 52;
    show(WarType.TYPE6, true, goods);
  },
  竞技场失败: () => show(WarType.TYPE6, false),
  巅峰赛: () => {
    Object.assign(FristZhdData.instance, { code: 980, code2: 1130, lianshNum: 4 });
    show(WarType.TYPE25, true, goods);
  },
  服战: () => {
    showMatch();
    Common.popUp.showPopUp(Constants.POP_ID_COUNTRY_WARRESULT);
  },
  服战列表: () => {
    showMatch();
    // The two parts of the battle display are put straight on the popup layer at fixed heights,
    // without the popup manager.
    Common.popLayer.addChild(Object.assign(new CountryWarFightList(), { y: 916 }));
    Object.assign(WarData.instance, { atkInfo, defInfo });
    Common.popLayer.addChild(Object.assign(new CountryWarStatPanel(), { y: 440 }));
  },
  开战: () => Common.popUp.showPopUp(Constants.POP_ID_LOAD_WAR),
  三队: () => show(WarType.TYPE13, true, goods, '12;0;1;0'),
};

/** A match of seven fights between two servers. The third has just been watched. */
function showMatch(): void {
  const war = CountryWarData.instance;
  const names = ['赵子龙', '关云长', '张翼德', '孙伯符', '周公瑾', '吕奉先'];
  // Strength falls by 31,000 from one role to the next, from 523,000 down to 368,000. The first
  // three belong to country 12 and the rest to 25.
  const role = (name: string, i: number) => ({
    pid: i + 1,
    name,
    fighting: 523_000 - 31_000 * i,
    picture: i % 2,
    countryId: i < 3 ? 12 : 25,
  });
  // The keys are the role numbers 1 to 6 as strings. They must match the attacker and defender ids
  // and the ids in the fights below.
  war.roleList = Object.fromEntries(names.map((name, i) => [String(i + 1), role(name, i)]));
  // Each attacker stays for three fights while the defenders take turns, and the attacker wins
  // each time. The fourth fight, with i at 3, sets role 2 against role 4. The fight index counts
  // from 1, but the report id from 0.
  Object.assign(war, {
    teamId: 1,
    teamList: [{ teamId: 1, atkCountryId: 12, defCountryId: 25 }],
    countryList: [
      { id: 12, name: '虎踞龙盘' },
      { id: 25, name: '群英荟萃' },
    ],
    atkIds: [1, 2, 3],
    defIds: [4, 5, 6],
    fightTeamGroup: Array.from({ length: 7 }, (_, i) => ({
      idx: i + 1,
      atk: { pid: 1 + Math.floor(i / 3), killNum: i, dmg: 88_000 + i },
      def: { pid: 4 + (i % 3), killNum: 1, dmg: 61_000 },
      winPid: 1 + Math.floor(i / 3),
      reportId: i,
    })),
  });
  // Comes last, when the roles, teams and fights it may refer to are in place.
  war.set5Report(3, 3);
}

export default () => new Flow().buttons(shows);
