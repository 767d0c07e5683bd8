/*
 * Opens the windows of recruiting: the reveal of new heroes, combinations, a missed prize, the
 * hero overview and the older tavern pages. Some panels take all they need as arguments, while
 * others also read RecruitData, so the helpers fill that shared data before they open anything.
 */
import { Common } from '../../../src/core/Common';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { ComboGetPanel } from '../../../src/heroes/growth/ComboGetPanel';
import { RecruitData } from '../../../src/heroes/recruit/RecruitData';
import { RecruitDrinkPanel } from '../../../src/heroes/recruit/RecruitDrinkPanel';
import { RecruitGetPanel } from '../../../src/heroes/recruit/RecruitGetPanel';
import { RecruitGetPanel1 } from '../../../src/heroes/recruit/RecruitGetPanel1';
import { RecruitLosePanel } from '../../../src/heroes/recruit/RecruitLosePanel';
import { RecruitPanel } from '../../../src/heroes/recruit/RecruitPanel';
import { RecruitViewPanel } from '../../../src/heroes/recruit/RecruitViewPanel';
import { thingsOf } from '../../../src/ui/cells/things';
import { Flow } from '../flow';

const hero = (id: number) => UnitDefinition.instance.getHero(id);
/**
 * 110 and 210 occur twice, so the reveal is also tried with duplicate heroes.
 */
const TEN = [110, 210, 108, 308, 101, 210, 306, 409, 402, 110];

/**
 * The panel receives all heroes, and the shared list keeps those after the first. For 105 and 402
 * the list is just 402.
 */
function reveal(...heroIds: number[]): void {
  RecruitData.instance.herosList2 = heroIds.slice(1);
  RecruitGetPanel.instance.show(heroIds);
}

function page(kind: number): void {
  // Gives the numbers 0, 5 and 10. The first entry has time 0, because the number 0 stops the
  // expression, and the others end an hour from now in milliseconds.
  RecruitData.instance.list = [0, 1, 2].map((num) => ({ num: num * 5, time: num && Date.now() + 3_600_000 }));
  Common.stage.addChild(new RecruitPanel()).update(kind);
}

function drink(): void {
  const data = RecruitData.instance;
  data.heros = [305, 108, 204, 402].map(hero);
  data.drinkVo = hero(305);
  Common.stage.addChild(new RecruitDrinkPanel()).rate = 0.35;
  // The counter is raised last, when the heroes, the chosen one and the rate are all in place.
  data.drinkChange++;
}

const open: Record<string, () => void> = {
  两位武将: () => reveal(105, 402),
  十位武将: () => reveal(...TEN),
  // Every second hero, starting with the second, is marked as new.
  旧式十连: () => RecruitGetPanel1.instance.show(TEN.map((id, i) => ({ hero: hero(id), isNew: i % 2 > 0 }))),
  两将合璧: () => ComboGetPanel.instance.show([203, 205], '桃园结义'),
  三将合璧: () => ComboGetPanel.instance.show([203, 204, 205], '桃园结义'),
  失之交臂: () => RecruitLosePanel.instance.show(thingsOf('[item:102:1]')[0]),
  武将一览: () => RecruitViewPanel.instance.show(1),
  旧式良将: () => page(1),
  旧式名将: () => page(2),
  旧式酒馆: drink,
};

export default () => new Flow().buttons(open);
