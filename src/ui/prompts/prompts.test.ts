import { beforeEach, describe, expect, test } from 'vitest';
import '../../theme';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { FunDefinition } from '../../core/tables/FunDefinition';
import { forgetAll } from '../../core/util/only';
import { clock, registerClasses, Stage, TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { RoleHead1 } from '../../heroes/RoleHead1';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { ShopData } from '../../shop/ShopData';
import { FunOpenPanel1, OpenNotice } from './FunOpenPanel1';
import { GetGameTishiPanel } from './GetGameTishiPanel';
import { GetGameTishiPanel1 } from './GetGameTishiPanel1';
import { PowerChange } from './PowerChange';

registerClasses({ RoleHead1 });

beforeEach(() => {
  forgetAll();
  localStorage.clear();
  useTables();
  Common.stage = new Stage();
  Common.scene = { ...Common.scene, nowSceneId: '2' };
});

describe('notices in the corner', () => {
  test('wait for their turn, ten seconds each', () => {
    const prompt = GetGameTishiPanel.instance;
    prompt.show(1, 8);
    clock.run(9_000);
    prompt.show(1, 7);
    const first = prompt.nameLb.text;
    clock.run(2_000);
    expect(prompt.parent).toBe(Common.stage);
    expect(prompt.nameLb.text).not.toBe(first);
    clock.run(10_000);
    expect(prompt.parent).toBeNull();
  });

  test('are dropped in battle and for what nobody knows', () => {
    const prompt = GetGameTishiPanel.instance;
    prompt.show(1, 99);
    prompt.show(-1, 8);
    Common.scene = { ...Common.scene, nowSceneId: '3' };
    prompt.show(1, 8);
    expect(prompt.parent).toBeNull();
  });

  test('invitations leave the player ten minutes in peace when he asks for it', () => {
    const prompt = GetGameTishiPanel1.instance;
    GetGameTishiPanel1.kinds[0] = { text: ({ name }) => name };
    ShopData.instance.mvcTime = 1_000_000;
    prompt.show(1, 0, 5, 'A');
    prompt.emit(new TouchInput('tap', prompt.btn1, 0, 0, 0));
    expect(prompt.parent).toBeNull();
    prompt.show(1, 0, 5, 'B');
    expect(prompt.parent).toBeNull();
    ShopData.instance.mvcTime = 1_600_001;
    prompt.show(1, 0, 5, 'C');
    expect([prompt.parent, prompt.nameLb.text]).toEqual([Common.stage, 'C']);
  });
});

test('a gain of power counts up, a loss is silent', () => {
  PowerChange.instance.start();
  const role = RoleData.instance;
  role.power = 500;
  expect(Common.stage.numChildren).toBe(0);
  role.power = 734.9;
  const banner = Common.stage.childAt(0) as unknown as { children: { text?: string }[] };
  clock.run(900);
  expect(banner.children.at(-1)?.text).toBe('+234');
  clock.run(2_000);
  expect(Common.stage.numChildren).toBe(0);
  role.power = 400;
  expect(Common.stage.numChildren).toBe(0);
});

test('functions that opened are listed; then those with a tutorial follow one by one', () => {
  const guide = GuideData.instance;
  const panel = FunOpenPanel1.instance;
  guide.funList1 = [FunDefinition.instance.getVo(5), FunDefinition.instance.getVo(6)];
  panel.show(OpenNotice.list);
  expect([panel.parent, panel.list.collection?.length, guide.funList1]).toEqual([Common.stage, 2, []]);
  // Nothing to lead to: the call changes nothing on the screen.
  guide.funList = [FunDefinition.instance.getVo(6)];
  panel.show(OpenNotice.guided);
  expect([panel.list.collection?.length, guide.funList, guide.fristBol]).toEqual([2, [], true]);
});
