import type { ReportItem } from '../../../src/battle/report/reportItems';
import { WarScene } from '../../../src/battle/scene/WarScene';
import { WarData } from '../../../src/battle/WarData';
import { WarType } from '../../../src/battle/WarType';
import { Common } from '../../../src/core/Common';
import { Constants } from '../../../src/core/Constants';
import { only } from '../../../src/core/util/only';
import { drill, melee } from '../drill';
import { Flow } from '../flow';

let isHeard = false;

function watch(type: WarType, report: ReportItem[]): void {
  const scene = only(WarScene);
  // A battle ends when its page closes. Otherwise its result would open over another page.
  if (!isHeard) scene.on('removed', () => scene.reset());
  isHeard = true;
  Object.assign(Common.scene, { nowSceneId: Constants.SCENE_ID_WAR });
  scene.reset();
  WarData.instance.begin(type, { report, map: 3 });
  Common.sceneLayer.addChild(scene);
  scene.create();
}

/** Plays a report as in a tower, where the player can choose the speed. */
export function play(report: ReportItem[], speed = 1): void {
  WarData.instance.jiasuNum = speed;
  // No feature starts this type of battle, so nobody asks the server for a report.
  watch(WarType.TYPE16, report);
  WarData.instance.warType = WarType.TYPE101;
}

/** Shows a duel that was fought some time ago. A player who was attacked sees it from their own side. */
function watchDuel(attacker: number, defender: number): void {
  const lord = (roleid: number) => ({
    roleid,
    name: roleid === OWN ? '云中鹤' : '江东小霸王',
    level: 60,
    pictureId: roleid % 2,
    titleId: 3,
  });
  const report = melee(5).map((item) =>
    item.type === 1
      ? {
          ...item,
          atkInfo: { ...item.atkInfo, ...lord(attacker) },
          defInfo: { ...item.defInfo, ...lord(defender) },
        }
      : item,
  );
  watch(WarType.TYPE25, [...report, { type: 3, result: 0 }]);
}

/** Ids of the gallery's player and of another one. */
const OWN = 1;
const RIVAL = 2;

/** Heroes who show each kind of skill. */
const SKILLS: Record<string, [hero: number, skill: number][]> = {
  横扫一击冲锋: [
    [203, 2031],
    [209, 2091],
    [204, 2041],
  ],
  火雷箭雨: [
    [302, 3021],
    [404, 4041],
    [408, 4081],
  ],
  巨箭祝福治疗: [
    [207, 2071],
    [308, 3081],
    [201, 2011],
  ],
  护盾召唤: [
    [104, 1041],
    [404, 43],
  ],
  全屏: [
    [202, 2021],
    [401, 4011],
  ],
};

const shows: Record<string, () => void> = {
  ...Object.fromEntries(Object.entries(SKILLS).map(([name, heroes]) => [name, () => play(drill(heroes))])),
  十对十: () => play(melee()),
  三倍速: () => play(melee(), 3),
  攻方回放: () => watchDuel(OWN, RIVAL),
  守方回放: () => watchDuel(RIVAL, OWN),
};

export const show = (name: string) => shows[name]?.();

export default () => {
  play(melee());
  new Flow().buttons(shows);
};
