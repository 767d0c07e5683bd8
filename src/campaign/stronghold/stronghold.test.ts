/*
 * Checks that no stronghold shows a hand while the guide is running and that one does once it has
 * ended. The panel opens with `isTrue` set; clearing the flag and then raising `isTrueupdate`
 * makes the open map draw again, and the cell of `role.nowStrongHold` is the single one whose hand
 * has a source.
 */
import { expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Group, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { BattleData } from '../BattleData';
import { BattleStrongHoldPanel } from './BattleStrongHoldPanel';
import { StrongHoldRender } from './StrongHoldRender';

test('after a tutorial a hand points at the stronghold to attack, on the map that is open', () => {
  useTables();
  Common.stage = new Stage();
  const role = RoleData.instance;
  role.dungeonId = 7;
  const guide = GuideData.instance;
  guide.isTrue = true;
  BattleData.instance.isKnown = true;
  const panel = BattleStrongHoldPanel.instance;
  panel.show(1, Common.stage.addChild(new Group()));
  const hands = () =>
    panel.group1.children
      .filter((cell) => cell instanceof StrongHoldRender)
      .filter(({ hand }) => hand.source)
      .map(({ vo }) => vo?.id);
  expect(hands()).toEqual([]);
  guide.isTrue = false;
  guide.isTrueupdate++;
  expect(hands()).toEqual([role.nowStrongHold]);
});
