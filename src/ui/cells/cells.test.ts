/*
 * Tests the cells by assigning records to `data` and reading back the visible parts, texts and
 * picture sources. Many cases reuse one cell for several records, because a mark or clip left over
 * from the record before shows up only then. The fixtures are either small literals or records
 * made from reward strings through `thingsOf`, and the set-up before each test prepares the tables
 * and the treasure kind that those strings need.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { EquipData } from '../../bag/equipment/EquipData';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { forgetAll } from '../../core/util/only';
import { type DisplayObject, group, part, Stage, skin } from '../../engine';
import { SummerHdData } from '../../events/seasonal/summer/SummerHdData';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { FrameMovieClip } from '../anim/FrameMovieClip';
import { Popup } from '../popups/Popup';
import { BossRWRender, showRwRender } from './BossRWRender';
import { ItemRender } from './ItemRender';
import { RoleHead1 } from './RoleHead1';
import { RolePic, RolePic3, RolePic4 } from './RolePic';
import { RolePic1 } from './RolePic1';
import { SmallGoodRender, SmallGoodRender2 } from './SmallGoodRender';
import { type Thing, type TreasureThing, thingsOf } from './things';

const seal: TreasureThing = {
  kind: 'treasure',
  name: '玉玺',
  quality: 4,
  pic: 'yuxi',
  effect: '',
  skill_type: 0,
  client_effect: 0,
  effectText: '',
};
/**
 * Has no `kind`, so it counts as a `PlainThing`; the fixtures below spread it and add only what
 * their kind needs.
 */
const plain = { name: '', quality: 1, pic: 'x', num: 1 };
const equip = { ...plain, kind: 'equip', stage: 3, suit_id: 0, enhanceLv: 0 } as const;
const gem = { ...plain, kind: 'gem', level: 2 } as const;
const jade = (hero_id: number) => ({ ...plain, kind: 'jade', jadeVo: { hero_id } }) as const;

const one = (reward: string) => thingsOf(reward)[0] as Thing;
/** Names of those parts that are visible. */
const shown = (cell: DisplayObject, ...parts: string[]) =>
  parts.filter((part) => (cell as unknown as Record<string, DisplayObject>)[part]?.visible);

beforeEach(() => {
  forgetAll();
  useTables();
  // The stub ignores what the reward string says after `treasure`, so whichever id is asked for
  // yields a copy of `seal`.
  setFeatures([{ rewardKinds: { treasure: () => ({ ...seal, num: 1, rwbg: 0, isBox: false }) as never } }]);
});

test('a cell hides the marks of the last thing', () => {
  // One cell serves the whole sequence; a new cell per thing could not reveal marks that stay on.
  const cell = new ItemRender();
  const marks = () => shown(cell, 'pic1', 'lb1', 'img', 'pic0', 'gemLv', 'jadeGrp');
  // Neighbours differ in their marks, so each step must both show and hide something. The set id 7
  // adds `pic0`, `jade(0)` fits all heroes and so has no name plate, and `undefined` empties the
  // cell.
  const seen = [one('[chip:20101:1]'), equip, { ...equip, suit_id: 7 }, gem, jade(204), jade(0), undefined];
  const all = seen.map((thing) => {
    cell.data = thing;
    return marks().join();
  });
  expect(all).toEqual(['pic1', 'lb1,img', 'lb1,img,pic0', 'gemLv', 'jadeGrp', '', '']);
  cell.data = jade(204);
  // The stage text is emptied by things that are not equipment, while the hidden gem label still
  // holds its old `Lv.2`. Only visibility decides whether that text matters.
  expect([cell.lb1.text, cell.gemLv.text, cell.jName.text]).toEqual(['', 'Lv.2', '赵云']);
  // The tables have no hero 999, so the name has to become empty instead of keeping the one of
  // hero 204.
  cell.data = jade(999);
  expect(cell.jName.text).toBe('');
});

test('fragments of a treasure look like the treasure', () => {
  const cell = new ItemRender();
  // Replacing `reward` makes the fragment yield the treasure, whose `pic` then supplies the icon.
  // The object is still a `DebrisVo`, so the fragment mark stays.
  cell.data = Object.assign(one('[chip:20101:1]'), { reward: '[treasure:4001:1]' });
  expect([cell.pic.source, cell.pic1.visible]).toEqual(['yuxi_png', true]);
});

test('long names stay within their cells, and words in brackets stay together', () => {
  const cell = new ItemRender();
  const below = (name: string) => {
    cell.data = { ...plain, name };
    const { text, size, width } = cell.nameLb;
    const lines = text.split('\n');
    // Counts each character as wide as the font size, which suits these full-width names: six
    // characters at size 17 take 102.
    expect(Math.max(...lines.map(({ length }) => length)) * size).toBeLessThanOrEqual(width);
    return lines;
  };
  expect(below('六阶兵器图纸')).toEqual(['六阶兵器图纸']);
  // The bracket stands at index 3 of 7 characters, which leaves lines of 3 and 4, both within the
  // limit of 6.
  expect(below('粗磨石（绑定）')).toEqual(['粗磨石', '（绑定）']);
  // Here 10 characters precede the bracket, too many for one line, so the 14 are halved into 7 and
  // 7. At a width of 110 the size falls to 15, as 110 / 7 is rounded down.
  expect(below('六阶无双战神兵器图纸（绑定）')).toHaveLength(2);
  // The array is evaluated from left to right, so the size is read after the empty name is drawn.
  // It also shows that the size recovers from the long name before.
  expect([below(''), cell.nameLb.size]).toEqual([[''], 17]);
});

describe('amounts', () => {
  const texts = (cells: (new () => ItemRender | BossRWRender)[], thing: Thing) =>
    cells.map((type) => {
      const cell = new type();
      cell.data = thing;
      // A hidden count is reported as an empty string, whatever text it still holds.
      return cell.count.visible ? cell.count.text : '';
    });

  // The expected texts follow the order of the cell types in the call below. `SmallGoodRender`
  // alone shows a zero, and it shortens 99,999 already, cutting it to 9.9万 rather than rounding
  // up. The other three shorten from 100,000 on. With `num` at 0, `amountOf` falls through to
  // `number`, which gives 5. For equipment, `BossRWRender` puts the enhancement level in place of
  // the amount.
  test.each<[string, Thing, string[]]>([
    ['none', { ...plain, num: 0 }, ['', '', '', 'x0']],
    ['one', plain, ['x1', 'x1', '', 'x1']],
    ['large', { ...plain, num: 99_999 }, ['x99999', 'x99999', 'x99999', 'x9.9万']],
    ['too large', { ...plain, num: 100_000 }, ['x10万', 'x10万', 'x10万', 'x10万']],
    ['under another name', { ...plain, num: 0, number: 5 }, ['x5', 'x5', 'x5', 'x5']],
    ['equipment', { ...equip, enhanceLv: 25 }, ['x1', '25', '', 'x1']],
    ['new equipment', equip, ['x1', '', '', 'x1']],
  ])('%s', (_, thing, expected) => {
    expect(texts([ItemRender, BossRWRender, showRwRender, SmallGoodRender], thing)).toEqual(expected);
  });

  test('event goods show the full number, or how many the player has', () => {
    // `coding` names the field that holds the player's stock, so the cell must show 7 and not the
    // 3 of the reward string.
    SummerHdData.instance.hd_item1 = 7;
    const hdItem = Object.assign(one('[gold:0:3]'), { coding: 'hd_item1' });
    expect(texts([BossRWRender], hdItem)).toEqual(['x7']);
    // An ordinary amount of this size would be shortened; this kind of reward keeps all its
    // digits.
    expect(texts([BossRWRender], one('[ploy_res:17:150000]'))).toEqual(['x150000']);
  });

  test('output shows its amount and its period', () => {
    const cell = new SmallGoodRender2();
    // 120 divides evenly by 60 and becomes hours, while 90 stays in minutes.
    const text = [120, 90].map((minutes) => {
      cell.data = [minutes, plain];
      return cell.lb1.text;
    });
    expect(text).toEqual(['1/2h', '1/90m']);
  });
});

test('reward cells show badges, and whether a voucher lasts', () => {
  const cell = new BossRWRender();
  const parts = () => [...shown(cell, 'lb0', 'time'), cell.time0.text];
  cell.data = one('[item:601:1],gl');
  expect(parts()).toEqual(['lb0', 'time', '永久']);
  cell.data = one('[item:602:1]');
  expect(parts()).toEqual(['time', '限时']);
  cell.data = one('[item:101:1]');
  // Looks at visibility alone, since the label may keep the text of the voucher before.
  expect(shown(cell, 'lb0', 'time')).toEqual([]);
});

test('only great heroes shine, and a cell keeps its clip while it fits', () => {
  const cell = new RolePic1();
  const clips = (quality: number) => {
    // A new record each time, so a clip can be kept only because its name matches, not because the
    // record is the same.
    cell.data = Object.assign(new HeroVo(), { quality });
    return cell.children.filter((child) => child instanceof FrameMovieClip);
  };
  expect(clips(5)).toEqual([]);
  const first = clips(6);
  expect(first).toHaveLength(1);
  // Compares identity: an equal but newly made clip would start its animation again.
  expect(clips(6)[0]).toBe(first[0]);
  expect(clips(7).map(({ res }) => res)).toEqual(['qualityEft7']);
  // Falling below quality 6 must also take the old clip off the cell.
  expect(clips(5)).toEqual([]);
});

describe('places of a line-up', () => {
  const parts = ['pic0', 'pic', 'lv', 'star', 'step', 'addBtn', 'sub'];
  const hero = (more: Partial<HeroVo>) => Object.assign(UnitDefinition.instance.getHero(101), more);
  // A bare record without table data, so an `id` of 0 or below makes it a place and not a hero.
  const place = (more: Partial<HeroVo>) => Object.assign(new HeroVo(), more);

  // The records are functions because the table is built while tests are collected, before
  // `beforeEach` has loaded the tables. The last column completes `ui_json.ui_5`: 0 is the open
  // slot, 8 the locked one, and the rest are frames of heroes. An `id` of -1 is not owned yet
  // differs from 0, so that place shows `sub` beside the button.
  test.each<[string, () => HeroVo, string[], string]>([
    [
      'a hero',
      () => hero({ id: 1, star: 2, stages: 1, awakenLv: 4 }),
      ['pic0', 'pic', 'lv', 'star', 'step'],
      '40',
    ],
    ['a new hero', () => hero({ id: 1, star: 0 }), ['pic', 'lv'], '4'],
    ['a substitute', () => hero({ id: 1, star: 0, teamPos: 8 }), ['pic', 'lv', 'sub'], '4'],
    ['an open place', () => place({ id: 0 }), ['addBtn'], '0'],
    ['a locked place', () => place({ id: 0, openLv: 30 }), ['lv'], '8'],
    ["a substitute's place", () => place({ id: -1 }), ['addBtn', 'sub'], '0'],
  ])('%s', (_, record, expected, frame) => {
    const cell = new RolePic();
    // Each record follows one that has shown everything.
    cell.data = hero({ id: 9, star: 5, stages: 5, awakenLv: 9, teamPos: 9 });
    cell.data = record();
    expect(shown(cell, ...parts)).toEqual(expected);
    expect(cell.bg.source).toBe(`ui_json.ui_5${frame}`);
  });

  test('can be filled once the campaign has reached their stage', () => {
    const cell = new RolePic3();
    // A place with `openLv` 30 is still locked at stage 30, because the comparison includes
    // equality, and opens at 31. The stage is set before `data`, as drawing reads it.
    const open = [30, 31].map((stage) => {
      RoleData.instance.dungeonId = stage;
      cell.data = place({ id: 0, openLv: 30 });
      return cell.addBtn.visible;
    });
    expect(open).toEqual([false, true]);
  });

  test('mark the chosen hero and what can be improved', () => {
    RoleData.instance.selectPid = 2;
    EquipData.instance.canupList[2] = { canNote: true } as never;
    // Hero 1 is neither selected nor listed in `canupList`, so it checks that both marks also stay
    // off.
    const marks = [1, 2].map((id) => {
      const cell = new Stage().addChild(new RolePic4());
      cell.data = hero({ id });
      return shown(cell, 'select', 'note');
    });
    expect(marks).toEqual([[], ['select', 'note']]);
  });
});

test('a player of whom only the looks are known has the right face', () => {
  const head = new RoleHead1();
  // With `pid` 0 the face can come only from `pictureId`.
  head.showFace({ pid: 0, pictureId: 1011 });
  expect(head.pic.source).toBe('caocao_png');
});

test('a head keeps its title in a popup that is still growing, unless the head is too small', () => {
  class Card extends Popup {
    static override readonly skin = skin(640, 1136, {
      backdrop: group({}, {}),
      large: part(RoleHead1, {}),
      small: part(RoleHead1, { scaleX: 0.6, scaleY: 0.6 }),
    });
    /**
     * A class field without a modifier is public, so the test can call `open` from outside.
     */
    override open = super.open;
  }
  Common.stage = new Stage();
  const card = new Card() as Card & Record<'large' | 'small', RoleHead1>;
  card.open();
  // Both heads get the same data, so their scale alone accounts for the different positions.
  const levels = [card.large, card.small].map((head) => {
    head.showFace({ pid: 0, pictureId: 0, titleId: 3, level: 60 });
    return head.img1.x;
  });
  // The x of the level: beside the title, and below the small head.
  expect(levels).toEqual([72, 21]);
});
