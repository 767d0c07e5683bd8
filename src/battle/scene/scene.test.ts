/*
 * Plays battle reports through a real `WarScene` on a bare `Stage` and checks what the player
 * would see, while the first two tables test the timing of blows and the choice of fonts without a
 * scene. The builders `newcomer`, `wave`, `hit`, `second` and `end` make small reports, and
 * `watch` hands one to `WarData`, puts the scene on the stage and starts it. Time passes only
 * through `clock.run`, so the checks depend on where a moment falls within the report.
 * `beforeEach` renews the stage and the scene that the helpers share, and `popups` records the
 * windows that open.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { fight } from '../../../sandbox/server/battle/fight';
import { heroFighter, spotOf, wavesOf } from '../../../sandbox/server/battle/fighters';
import { newHero } from '../../../sandbox/server/heroes/roster';
import { players } from '../../../sandbox/server/Player';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { forgetAll } from '../../core/util/only';
import { type Container, clock, type DisplayObject, resources, Stage } from '../../engine';
import { Module } from '../../ui/window/Module';
import { WarPanel } from '../hud/WarPanel';
import { HurtVo } from '../report/HurtVo';
import { type Cast, Hurt, type Newcomer, type ReportItem, type Step } from '../report/reportItems';
import { startBattle } from '../startBattle';
import { WarData } from '../WarData';
import { WarType } from '../WarType';
import { blowOf } from './blows';
import { DropUtil } from './DropUtil';
import { fontOf } from './FontUnit';
import { WarScene } from './WarScene';
import { WarUnit } from './WarUnit';

let stage: Stage;
let scene: WarScene;
/**
 * One mock serves the whole file, so it must be cleared before each test, or the counts of result
 * windows would add up.
 */
const popups = vi.fn();

beforeEach(() => {
  forgetAll();
  useTables();
  setFeatures([]);
  popups.mockClear();
  stage = new Stage();
  Common.stage = stage;
  Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_WAR };
  Common.popUp = { ...Common.popUp, showPopUp: popups };
  // Comes after the resets and the new stage, because the constructor subscribes to the
  // `WarData.instance` of that moment.
  scene = new WarScene();
});

/** Plays a report at a certain speed. */
function watch(report: ReportItem[], speed = 1, type = WarType.TYPE101): WarData {
  const war = WarData.instance;
  // Must come before `create`, which reads the type of battle, the map and `isPvp` from `WarData`.
  war.begin(type, { report });
  war.jiasuNum = speed;
  stage.addChild(scene);
  scene.create();
  // Must follow `create`, which clears `hasArmies` and raises `visits`. Fighters gathered before
  // that would count for an earlier battle and be ignored.
  war.play();
  return war;
}

/**
 * Searches depth first and lists a parent before its children. `inside` itself is not part of the
 * result.
 */
function all<T extends DisplayObject>(type: new (...args: never[]) => T, inside: Container = scene): T[] {
  return inside.children.flatMap((child) => [
    ...(child instanceof type ? [child] : []),
    ...('children' in child ? all(type, child as Container) : []),
  ]);
}

/**
 * A fighter whose health is 0 is left out at once, even while their death still plays. Health
 * changes on the screen when a blow lands, not when it is cast.
 */
const fighters = () => all(WarUnit).filter(({ isAlive }) => isAlive);
const unit = (fid: number) => fighters().find(({ vo }) => vo.fid === fid);

/**
 * Camp 0 stands at x 200 and faces right, camp 1 at x 500 and faces left. `more` is spread last,
 * so it overrides any default.
 */
const newcomer = (fid: number, camp: 0 | 1, more: Partial<Newcomer> = {}): Newcomer => ({
  ...{ fid, heroId: camp ? 101 : 203, type: camp ? 0 : 1, camp, x: camp ? 500 : 200, y: 100, level: 9 },
  ...{ curHp: 1000, maxHp: 1000, curFury: 0 },
  ...more,
});
/**
 * An opening item, a step that brings the fighters, and an empty step. Steps last about a second
 * each at speed 1, so the item after a wave runs from about 2000 to 3000 ms. The times in the
 * tests below count on this.
 */
const wave = (...addFighters: Newcomer[]): ReportItem[] => [
  {
    ...{ type: 1, time: 90_000, modeType: 1, totalNum: 1 },
    ...{ atkInfo: { hp: 1000, curHp: 1000 }, defInfo: { hp: 1000, curHp: 1000 } },
  },
  { type: 2, reportId: 0, addFighters },
  { type: 2, reportId: 1, valid: true },
];
/**
 * Fighter 1 is the caster, so the wave needs a fighter with that number. `hurt` is negative for a
 * loss and `curHp` is the health after it, which the caller must keep consistent: −400 leaves 600
 * of 1000. `time` is in ms within the step.
 */
const hit = (fid: number, hurt: number, curHp: number, time = 1, skillId = 1): Cast => ({
  ...{ skillId, fid: 1, camp: 0, type: 0, curFury: 0, time },
  skillResults: [{ fid, rid: 1, hurt, curHp, type: Hurt.blow }],
});
const second = (...skillReleases: Cast[]): Step => ({ type: 2, reportId: 1, valid: true, skillReleases });
const end = (result = 0): ReportItem => ({ type: 3, result });

const shot = { type: 1, pic: 'arrow', pic_type: 0, interval: 100, delay: 200, isFly: 1 };
const near = { ranged: false, isEnemy: true, isOwn: true };
// The third arrow has index 2: it starts at 200 + 100 × 2 = 400 and hits 300 later, at 700. The
// great skill adds its interval 80, the reach 200, the delay 200 and the breath 240, which makes
// 720, and hits at 1020. Without a picture the sum stays the same, here 200 + 200 = 400.
test.each([
  ['the third arrow of three', shot, 2, { ...near, ranged: true }, 'flies', 400, 700],
  [
    'a blow at close range',
    { ...shot, type: 0, pic_type: 2, interval: 0, delay: 0 },
    0,
    near,
    'target',
    200,
    500,
  ],
  [
    'a great skill at close range',
    { ...shot, type: 2, pic_type: 2, interval: 80, isFly: 0 },
    1,
    near,
    'target',
    720,
    1020,
  ],
  [
    'a skill without a picture',
    { ...shot, type: 1, pic: '', pic_type: 2, interval: 0 },
    0,
    near,
    undefined,
    400,
    700,
  ],
  ['a hit by somebody other than the caster', shot, 0, { ...near, isOwn: false }, undefined, 0, 300],
] as const)('%s lands in time', (_what, skill, index, how, picture, pictureAt, hitAt) => {
  expect(blowOf(skill, index, how)).toEqual({ picture, pictureAt, hitAt });
});

// The first three rows differ only in `rt`, which alone decides the font of a critical hit. In the
// last row the change names its own font, and that wins over the one for its type.
test.each([
  [{ type: Hurt.critical, rt: -1, hurt: -5 }, 'font4_fnt'],
  [{ type: Hurt.critical, hurt: -5 }, 'font6_fnt'],
  [{ type: Hurt.critical, rt: 1, hurt: -5 }, 'font1_fnt'],
  [{ type: Hurt.healing, hurt: 5 }, 'font2_fnt'],
  [{ type: 5 as Hurt, hurt: 5 }, 'font3_fnt'],
  [{ type: Hurt.burning, hurt: -5 }, 'font7_fnt'],
  [{ type: Hurt.blow, hurt: -5, font: 'font8_fnt' }, 'font8_fnt'],
] as const)('a change of %o is written in %s', (change, font) => {
  expect(fontOf(new HurtVo({ fid: 1, rid: 1, curHp: 1, ...change }))).toBe(font);
});

describe('a battle on the screen', () => {
  test.each([1, 2, 3])('plays to its end, in a time that fits speed %d', (speed) => {
    const lord = players.add(`watcher${speed}`);
    const team = [203, 204, 202].map((id, i) => heroFighter(lord, newHero(id), spotOf(i + 2)));
    const battle = fight(team, wavesOf('51;52'));
    const { report, won, sides } = battle;
    const war = watch([...report, end(won ? 0 : 1)], speed);
    const before = clock.now;
    // The limit of 200 seconds ends the loop if the battle never does, so that the test fails
    // instead of hanging.
    while (!war.warEnd && clock.now < before + 200_000) clock.run(16);
    const seconds = report.filter(({ type }) => type === 2).length;
    // With 0 digits the two may differ by less than half a second. A report of 30 steps should
    // take about 10 seconds at speed 3.
    expect((clock.now - before) / 1000).toBeCloseTo(seconds / speed, 0);
    // `warEnd` may come before the last blow has landed and the last loser has fallen, so the
    // survivors are counted a little later.
    clock.run(1500);
    const left = sides[won ? 0 : 1].filter(({ after, fighter }) => after > 0 && fighter.look.heroId);
    expect(fighters().filter(({ vo }) => vo.camp === (won ? 0 : 1))).toHaveLength(left.length);
    expect(fighters().filter(({ vo }) => vo.camp === (won ? 1 : 0))).toHaveLength(0);
    clock.run(2000);
    expect([fighters().length, popups.mock.calls]).toEqual([0, [[Constants.POP_ID_WARRESULT]]]);
  });

  test('goes on after an invalid second', () => {
    vi.spyOn(clock, 'onError').mockImplementation(() => {});
    // The number 7 stands where a list of casts belongs, so this step cannot be played. The silent
    // `onError` keeps its error out of the test, and the steps after it must still lower the
    // health and open the result once.
    const broken = { ...second(), skillReleases: 7 } as unknown as Step;
    watch([...wave(newcomer(1, 0), newcomer(2, 1)), broken, second(hit(2, -400, 600)), end()]);
    clock.run(5500);
    const health = unit(2)?.vo.curHp;
    clock.run(3000);
    expect([health, popups.mock.calls.length]).toEqual([600, 1]);
  });

  test('leaves nothing behind when the player leaves', () => {
    const war = watch([...wave(newcomer(1, 0), newcomer(2, 1)), second(hit(2, -1000, 0)), end()]);
    // The battle has ended, but its result has not opened yet. Leaving now must cancel it, so the
    // later count of windows is 0 although the next battle runs for 5 seconds.
    clock.run(3400);
    expect([war.warEnd, fighters().length]).toEqual([true, 1]);
    stage.removeChild(scene);
    scene.reset();
    watch(wave(newcomer(5, 0)));
    clock.run(5000);
    expect([popups.mock.calls.length, fighters().map(({ vo }) => vo.fid), war.deadCount]).toEqual([
      0,
      [5],
      0,
    ]);
  });

  test('stops for a dialogue, and goes on from there', () => {
    const war = watch([...wave(newcomer(1, 0), newcomer(2, 1)), second(hit(2, -400, 600)), second()]);
    clock.run(1500);
    war.pause = true;
    war.pauseChange++;
    clock.run(20_000);
    expect(unit(2)?.vo.curHp).toBe(1000);
    war.pause = false;
    war.pauseChange++;
    // Only 1500 + 900 = 2400 ms have been played, which is within the step of the blow. The 20
    // seconds of the pause must not count.
    clock.run(900);
    expect(unit(2)?.vo.curHp).toBe(600);
  });

  // The report counts 1000, 700, 500, but the great skill that leaves 700 lands last. Its older
  // value must not raise the bar from 500 again.
  test('shows the newest health, although a great skill lands after quicker blows', () => {
    watch([
      ...wave(newcomer(1, 0), newcomer(2, 1)),
      second(hit(2, -300, 700, 1, 2091), hit(2, -200, 500, 200)),
      second(),
    ]);
    clock.run(2900);
    expect(unit(2)?.vo.curHp).toBe(500);
    clock.run(1500);
    expect(unit(2)?.vo.curHp).toBe(500);
  });

  test('goes on with the next wave: the heroes march home while new enemies come', () => {
    const move = { fid: 1, x: 420, y: 130, begin: 0, time: 300, blink: 0 } as const;
    const war = watch([
      ...wave(newcomer(1, 0), newcomer(2, 1)),
      { ...second(hit(2, -1000, 0, 500)), moveFighters: [move] },
      ...wave(newcomer(3, 1)),
      second(),
      second(),
    ]);
    // The move and the deadly blow belong to the step that ends at about 3000 ms. Just after that
    // the second wave is announced, while its enemy is still hidden.
    clock.run(2900);
    expect([unit(1)?.x, war.warRound, war.deadCount]).toEqual([420, 1, 1]);
    clock.run(200);
    expect([war.warRound, unit(3)?.visible]).toEqual([2, false]);
    clock.run(2000);
    expect([unit(1)?.x, unit(3)?.x, unit(3)?.visible]).toEqual([200, 500, true]);
  });

  // Fighter 1 starts facing right, so −1 shows that he turned to run from 420 to 300. Fighter 4
  // goes right, from 500 to 600, but with `blink` 2 and keeps facing left.
  test("moves fighters as the report says, even as soon as their wave appears; pushed ones don't turn around", () => {
    const move = (fid: number, x: number, blink: number) => ({ fid, x, y: 150, begin: 0, time: 300, blink });
    watch([
      ...wave(newcomer(1, 0), newcomer(2, 1)),
      { ...second(hit(2, -1000, 0)), moveFighters: [move(1, 420, 0)] },
      wave()[0]!,
      {
        ...{ type: 2, reportId: 0, addFighters: [newcomer(3, 1), newcomer(4, 1)] },
        moveFighters: [move(1, 300, 0), move(3, 400, 0), move(4, 600, 2)],
      },
      ...[second(), second()],
    ]);
    clock.run(5900);
    expect([1, 3, 4].map((fid) => [unit(fid)?.x, unit(fid)?.facing])).toEqual([
      [300, -1],
      [400, -1],
      [600, -1],
    ]);
  });

  test('lets a fighter burn to death even if a later blow has landed first, and removes a fighter who stays for one second', () => {
    const burns = { fid: 2, rid: 1, hurt: -700, curHp: 0, type: Hurt.burning };
    watch([
      ...wave(newcomer(1, 0), newcomer(2, 1)),
      { ...second(hit(2, -300, 700)), buffStates: [burns], addFighters: [newcomer(5, 0)], removeFids: [5] },
      second(),
    ]);
    clock.run(2500);
    expect(fighters().map(({ vo }) => vo.fid)).toEqual([1]);
  });

  test('lets the winners cheer when the last blow has landed', () => {
    // Cast at 990 ms of its step, the great skill is still on its way when the end of the report
    // arrives. Fighter 2 is therefore alive at first, and nobody may pose until the blow has
    // landed.
    const war = watch([...wave(newcomer(1, 0), newcomer(2, 1)), second(hit(2, -1000, 0, 990, 2091)), end()]);
    const pose = vi.spyOn(WarUnit.prototype, 'pose');
    clock.run(3100);
    expect([war.warEnd, unit(2)?.isAlive, pose.mock.calls.length]).toEqual([true, true, 0]);
    clock.run(1000);
    expect([unit(2), pose.mock.calls]).toEqual([undefined, [[true]]]);
  });

  test("drops a chest with each slice of a boss's health, and counts each chest once", () => {
    const boss = newcomer(2, 1, { heroId: 104 });
    Object.assign(boss, { monster_reward_id: 3 });
    const war = watch([
      ...wave(newcomer(1, 0), boss),
      second(hit(2, -250, 750)),
      second(hit(2, -60, 690)),
      second(),
      second(),
    ]);
    const lying = () => all(DropUtil)[0]!.children.length;
    clock.run(2900);
    expect(lying()).toBe(3);
    clock.run(1000);
    expect(lying()).toBe(4);
    const { x, y } = all(DropUtil)[0]!.children[0]!.toStage();
    stage.touchBegin(1, x, y);
    stage.touchEnd(1, x, y);
    clock.run(700);
    // One touched chest gives 50. The others are collected by themselves, and four chests make
    // 200, so the touched one is not counted again.
    expect(war.dropOther).toBe(50);
    clock.run(6000);
    expect(war.dropOther).toBe(200);
  });
});

test.each([
  ['its land', 'map2_2_jpg', [0, 0], [0, 0]],
  ['its fighters, but not for ever', 'guanyu_ske_json', [1, 0], [1, 2]],
])('a battle waits for %s', async (_what, name, atFirst, inTheEnd) => {
  const { network } = resources;
  onTestFinished(() => {
    Object.assign(resources, { network });
    resources.configure({ groups: [], resources: [] });
  });
  const report = wave(newcomer(1, 0), newcomer(2, 1));
  let bring = () => {};
  // The file arrives only when the test calls `bring`, which stands for a slow connection.
  const fetch = () => new Promise<Uint8Array>((done) => (bring = () => done(new Uint8Array([0x30]))));
  resources.network = { ...network, fetch };
  const slowLine = () => resources.configure({ groups: [], resources: [{ name, type: 'json', url: 'a' }] });
  const seen = () => [scene.alpha, fighters().length];

  slowLine();
  watch(report);
  clock.run(500);
  expect(seen()).toEqual(atFirst);
  bring();
  // The promise resolves outside the test's clock, so `clock.run` alone would not let the file
  // arrive.
  await vi.waitFor(() => expect(seen()).toEqual([1, 2]));

  slowLine();
  scene.reset();
  watch(report);
  // `bring` is not called this time. Missing fighters hold the battle up for 3000 ms at most, but
  // that wait starts only once the land is there, so without the land the scene stays hidden.
  clock.run(4000);
  expect(seen()).toEqual(inTheEnd);
});

test.each([
  ['until the fighters are there', 1000],
  ['but not for ever', 3500],
])('the window stays on the screen when a battle starts, %s', (_what, late) => {
  const window = stage.addChild(new Module());
  const seen = () => [window.parent !== null, all(WarPanel)[0]?.visible, fighters().length];
  WarData.instance.begin(WarType.TYPE101, {});
  window.hide();
  stage.addChildAt(scene, 0);
  scene.create();
  clock.run(late);
  // 3000 is the patience of `WarScene`. After it the land and the overlays show without fighters
  // and the window goes, whereas at 1000 ms the window still covers everything.
  const isLong = late > 3000;
  expect(seen()).toEqual([!isLong, isLong, 0]);
  WarData.instance.addReport(wave(newcomer(1, 0), newcomer(2, 1)));
  clock.run(600);
  expect(seen()).toEqual([false, true, 2]);
});

test('matches follow one another in the same scene, and `left` runs when the player leaves it', () => {
  const left = vi.fn();
  setFeatures([{ battles: { [WarType.TYPE15]: { left } } }]);
  watch([...wave(newcomer(1, 0), newcomer(2, 1)), { type: 3, result: 0, rewards: '' }], 1, WarType.TYPE15);
  clock.run(20_000);
  expect([popups.mock.calls.length, fighters().length]).toEqual([1, 0]);
  // Nothing calls `create` here, unlike in `watch`: the scene is still on the stage and moves on
  // through `next`. That empties it without `reset`, so `left` has not run yet.
  startBattle(WarType.TYPE15, { report: wave(newcomer(3, 0), newcomer(4, 1), newcomer(5, 1)) });
  WarData.instance.play();
  clock.run(3000);
  expect([fighters().length, left.mock.calls.length]).toEqual([3, 0]);
  scene.reset();
  expect([fighters().length, left.mock.calls.length]).toEqual([0, 1]);
});
