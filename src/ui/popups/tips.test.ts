/*
 * Checks tips from the touch to the text on the screen. A test puts an icon on a fresh stage,
 * binds a tip to it through a manager, taps, and then reads the one shared panel. The stage and
 * the tables are set up anew before each test, so no binding carries over.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { Common } from '../../core/Common';
import { SkillLvDefinition } from '../../core/tables/SkillLvDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { forgetAll } from '../../core/util/only';
import { type DisplayObject, Group, Stage } from '../../engine';
import { RoleAllSkillTip } from '../../heroes/RoleAllSkillTip';
import { RoleAllSkillTip1 } from '../../heroes/RoleAllSkillTip1';
import { hideTips } from '../managers/hideTips';
import { TipManager } from './TipManager';
import { HeroSkill, TipManager1 } from './TipManager1';
import { TipUnit } from './TipUnit';

let stage: Stage;

function icon(x: number, y: number): Group {
  return stage.addChild(Object.assign(new Group(), { x, y, width: 60, height: 60 }));
}

function tap(object: DisplayObject) {
  // A point near the object's own corner: an icon at 100, 600 is touched at 105, 605, which misses
  // a child that starts at x 30.
  const { x, y } = object.toStage(5, 5);
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
}

beforeEach(() => {
  forgetAll();
  useTables();
  stage = new Stage();
  // The taps go to this stage, and the tests expect an open tip to be its child.
  Common.stage = stage;
  registerPanels({ RoleAllSkillTip, RoleAllSkillTip1 });
});

describe('a tip', () => {
  const tip = () => RoleAllSkillTip.instance;

  test('shows after a tap on exactly its object, until the next tap elsewhere', () => {
    const skill = icon(100, 600);
    const other = icon(200, 600);
    const inside = skill.addChild(Object.assign(new Group(), { x: 30, width: 30, height: 30 }));
    TipManager.instance.addTip(skill, '旧', '', '', '');
    // Binding the same object again replaces its tip, so the first text must not show up below.
    TipManager.instance.addTip(skill, '火攻', '怒气', 'Lv.3', '攻击全体敌人');
    TipManager.instance.addTip(other, '水淹', '', '', '');
    tap(skill);
    tap(skill);
    expect([tip().parent, tip().title.text, tip().nameLb.text]).toEqual([stage, '火攻', '怒气 Lv.3']);
    expect(tip().x).toBe(100);
    // The tip's foot lies at 620, which is 20 below the top of the icon.
    expect(tip().y + tip().bg.height).toBe(600 - 10 + 30);
    tap(other);
    expect([tip().title.text, tip().x]).toEqual(['水淹', 200]);
    // This touch lands at 135, 605 on the child. It closes the open tip, but opens none, although
    // the child lies within the skill.
    tap(inside);
    expect(tip().parent).toBeNull();
    tap(skill);
    hideTips();
    expect(tip().parent).toBeNull();
  });

  test('closes at the next tap, even if the tapped object stops the event', () => {
    const skill = icon(100, 600);
    TipManager.instance.addTip(skill, '火攻', '', '', '');
    tap(skill);
    expect(tip().parent).toBe(stage);
    skill.on('tap', (touch) => touch.stop());
    // The tap closes the tip, and the stopped event keeps it from opening again.
    tap(skill);
    expect(tip().parent).toBeNull();
  });

  test('is forgotten when its object leaves the stage', () => {
    const skill = icon(100, 600);
    TipManager.instance.addTip(skill, '火攻', '', '', '');
    stage.removeChild(skill);
    tap(icon(200, 600));
    // Returning to the stage does not bring the binding back.
    stage.addChild(skill);
    tap(skill);
    expect(tip().parent).toBeNull();
  });

  test.each([
    [600, 600, 0, 'right'],
    [100, 20, 0, 'top'],
    [600, 600, 50, 'moved'],
  ])('stays on the screen at %i, %i, moved to the left by %i', (x, y, left) => {
    const skill = icon(x, y);
    TipManager.instance.addTip(skill, '火攻', '', '', '攻击', left);
    tap(skill);
    // The right edge is held at 640 first and the shift is subtracted afterwards, so the third row
    // ends 50 further left than the first.
    expect(tip().x).toBe(Math.min(x, 640 - tip().bg.width) - left);
    // An icon at y 20 has no room above it, so the tip starts at 40. The others end at 620.
    expect(tip().y).toBe(y === 20 ? 40 : 620 - tip().bg.height);
  });
});

test('the tip of a hero’s skill says what it does now and at its next level', () => {
  // The expected levels rest on these values: star 2 gives Lv.2 now and Lv.3 next, and bond level
  // 10 is the highest.
  const hero = Object.assign(UnitDefinition.instance.getHero(101), { star: 2, fetterSkillLevel: 10 });
  const skill = icon(100, 700);
  const tip = () => RoleAllSkillTip1.instance;
  const show = (kind: HeroSkill) => {
    TipManager1.instance.addTip(skill, hero, kind);
    tap(skill);
    return [tip().nameLb.text, tip().txt0.text.trim(), tip().title1.text, tip().txt1.text.trim()];
  };
  const power = (level: number) => SkillLvDefinition.instance.getVo(hero.skill_hero, level)?.intro;
  expect(show(HeroSkill.own)).toEqual(['煮酒论英雄 Lv.2', power(2), '下一级需要武将星级 Lv.3', power(3)]);
  const [name, now, next, then] = show(HeroSkill.weapon);
  // Both say Lv.1, because the weapon's skill is not active yet and level 1 is still to come.
  expect([name, next]).toEqual(['谋士神兵 Lv.1', '下一级需要神兵等级 Lv.1']);
  expect(now).toContain('未激活');
  expect(then).toContain('2%');
  expect(show(HeroSkill.bond).slice(2)).toEqual(['已达最高等级', '']);
  expect(tip().ground1.visible).toBe(false);
});

test('a long text gets a wide tip', () => {
  // The two lengths lie on either side of the limit: 120 characters keep the width of 320, one
  // more gives 542.
  const widths = [120, 121].map((length) => {
    const tip = new TipUnit();
    tip.setData('', '字'.repeat(length), 0, 600);
    return [tip.bg.width, tip.content.y];
  });
  expect(widths).toEqual([
    [320, 26],
    [542, 26],
  ]);
});
