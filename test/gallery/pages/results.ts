import { ArenaData } from '../../../src/arena/ArenaData';
import { WarData } from '../../../src/battle/WarData';
import { WarType } from '../../../src/battle/WarType';
import { FristZhdData } from '../../../src/contest/FristZhdData';
import { Common } from '../../../src/core/Common';
import { Constants } from '../../../src/core/Constants';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { Flow } from '../flow';
import { goods, heroes, items } from '../samples';

const lord = (name: string, pictureId: number) => ({ roleid: 1, name, level: 60, pictureId, titleId: 3 });

const TEAMS = [
  [101, 102, 103, 104, 201],
  [202, 203, 204],
  [301, 302, 303, 304],
];

/** Three teams on each side. */
const fighters = TEAMS.flatMap((team, i) =>
  [0, 1].flatMap((camp) =>
    team.map((id) => Object.assign(UnitDefinition.instance.getHero(id), { camp, round: i + 1, type: 1 })),
  ),
);

function show(type: WarType, won: boolean, rewards = '', extData = ''): void {
  const war = WarData.instance;
  war.begin(type, { title: '虎牢关  关卡12', mode: 40 });
  Object.assign(war, {
    fighters,
    warResult: won,
    resultData: { type: 3, result: won ? 0 : 1, rewards, extData },
    atkInfo: { ...lord('常山赵子龙', 1), hp: 9, curHp: 9 },
    defInfo: { ...lord('江东小霸王', 0), hp: 9, curHp: 9 },
  });
  Common.popUp.showPopUp(Constants.POP_ID_WARRESULT);
}

const shows: Record<string, () => void> = {
  关卡胜利: () => show(WarType.TYPE1, true, `${goods}#${items}`),
  关卡失败: () => show(WarType.TYPE1, false),
  战利品多: () => show(WarType.TYPE101, true, [goods, items, heroes].join(';')),
  竞技场: () => {
    ArenaData.instance.curRank = 52;
    show(WarType.TYPE6, true, goods);
  },
  竞技场失败: () => show(WarType.TYPE6, false),
  巅峰赛: () => {
    Object.assign(FristZhdData.instance, { code: 980, code2: 1130, lianshNum: 4 });
    show(WarType.TYPE25, true);
  },
  三队: () => show(WarType.TYPE13, true, goods, '12;0;1;0'),
};

export default () => new Flow().buttons(shows);
