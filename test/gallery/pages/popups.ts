/*
 * Offers one button for each popup that shows rewards, a single thing, rules or the places where
 * something is found. The table maps a button label to a function that opens a shared panel with
 * fixed arguments, and the page hands the whole table to the flow. Because the panels are looked
 * up inside these functions, none is requested while the page is being built.
 */
import { EquipMinPanel } from '../../../src/bag/equipment/EquipMinPanel';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { YewaiRwPanel } from '../../../src/expedition/field/YewaiRwPanel';
import { BackyardRewardPanel } from '../../../src/market/courtyard/popups/BackyardRewardPanel';
import { thingsOf } from '../../../src/ui/cells/things';
import { GetFromPanel } from '../../../src/ui/popups/GetFromPanel';
import { RulePanel } from '../../../src/ui/popups/RulePanel';
import { ShowRewardPanel } from '../../../src/ui/popups/ShowRewardPanel';
import { ShowRwPanel } from '../../../src/ui/popups/ShowRwPanel';
import { ShowRwPanel1 } from '../../../src/ui/popups/ShowRwPanel1';
import { Flow } from '../flow';
import { goods, heroes, items, things } from '../samples';

const RULES = [
  '每日可挑战三次，次数在零点重置。',
  '战胜首领可获得丰厚奖励，伤害越高奖励越多。',
  '挑战失败不消耗次数，但需等待十分钟后才能再次出战。',
];

const open: Record<string, () => void> = {
  奖励一件: () => ShowRwPanel.instance.show('[gold:0:100]'),
  奖励四件: () => ShowRwPanel.instance.show(goods, 1, '通关奖励'),
  // Reward lists are strings whose entries are parted by semicolons, so joining two lists with one
  // gives a longer valid list.
  奖励多件: () => ShowRwPanel.instance.show([goods, items].join(';')),
  宝箱一排: () => ShowRwPanel1.instance.show(goods),
  宝箱两排: () => ShowRwPanel1.instance.show(items, '命运宝箱', '可能获得以下奖励'),
  宝箱满格: () => ShowRwPanel1.instance.show([goods, items, heroes, items].join(';')),
  // The text is parsed into a list even for a single entry, so the first element is taken.
  道具: () => ShowRewardPanel.instance.show(thingsOf('[item:113:1]')[0]),
  碎片: () => ShowRewardPanel.instance.show(thingsOf('[chip:20101:1]')[0]),
  货币: () => ShowRewardPanel.instance.show(thingsOf('[recharge_amount:0:1]')[0]),
  // Picks the first pet among the samples. If there were none, find would pass undefined to the
  // panel.
  灵宠: () => ShowRewardPanel.instance.show(things().find(({ kind }) => kind === 'pet')),
  宝物: () => ShowRewardPanel.instance.show(things().find(({ kind }) => kind === 'treasure')),
  武将: () => ShowRewardPanel.instance.show(UnitDefinition.instance.getHero(204)),
  共鸣: () => EquipMinPanel.instance.show(1, 3),
  共鸣未激活: () => EquipMinPanel.instance.show(2, 0),
  共鸣满级: () => EquipMinPanel.instance.show(4, 9, true),
  // The lines are numbered from 1 and joined with the [br] mark, which gives one string with three
  // rules.
  规则: () =>
    RulePanel.instance.show(1, 0, '首领规则', RULES.map((rule, i) => `${i + 1}. ${rule}`).join('[br]')),
  // Four copies of the three rules give twelve lines, with an empty title and no numbers, to test
  // a long text.
  长规则: () => RulePanel.instance.show(1, 0, '', [...RULES, ...RULES, ...RULES, ...RULES].join('[br]')),
  矿山奖励: () => YewaiRwPanel.instance.show(`${goods};[drop:283:1]`, '深层金矿', '的产出'),
  后院谢礼: () => BackyardRewardPanel.instance.show(),
  一处: () => GetFromPanel.instance.show('31', '精铁锭'),
  // Five sources parted by semicolons, two of which carry a second number after a comma.
  途径: () => GetFromPanel.instance.show('71;19,1;176,0;87;5', '曹操碎片'),
};

export default () => new Flow().buttons(open);
