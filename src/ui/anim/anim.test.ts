/*
 * Runs the clips, figures and small effects against a fake network and a stage made anew for each
 * test. Two kinds of time are in play: loading settles in real time, so a test awaits `loaded`,
 * while animations advance by `clock.run`, which makes positions and counts exact. The expected
 * numbers follow from the short durations in the sample data below and from the constants of the
 * classes under test.
 */
import { TextureSource } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { WarData } from '../../battle/WarData';
import { Common } from '../../core/Common';
import { ItemVo } from '../../core/tables/ItemDefinition';
import { forgetAll } from '../../core/util/only';
import {
  Component,
  clock,
  type FrameClipFile,
  Group,
  Picture,
  Rect,
  resources,
  SkeletonClip,
  type SkeletonFile,
  Stage,
  skin,
} from '../../engine';
import { EffectUtil } from './EffectUtil';
import { Figure, figure } from './Figure';
import { FrameMovieClip } from './FrameMovieClip';
import { fillBar } from './fillBar';
import { lightStar } from './lightStar';
import { MovieClip } from './MovieClip';
import { pointOn } from './path';
import { ShopBuyShowPanel } from './ShopBuyShowPanel';
import { turnCard } from './turnCard';

/** One pass takes 200 ms. */
const spark: FrameClipFile = {
  frameRate: 10,
  frames: [
    [0, 0, 4, 4],
    [4, 0, 4, 4],
  ],
};
/**
 * Durations are in ms. One loop of "gongji" is shorter than the 100 ms that `MovieClip` waits
 * before it listens for a loop's end, while "daiji" is longer; the tests of callbacks depend on
 * both.
 */
const hero: SkeletonFile = {
  bones: [{ name: 'body' }],
  slots: [{ name: 'body', bone: 'body', picture: 'body' }],
  animations: { daiji: { duration: 300 }, gongji: { duration: 80 } },
};
/**
 * Each key serves as resource name and as url. Names such as "nothing", "nobody" and "other" are
 * left out on purpose: `resources.has` fails for them, so their clips destroy themselves.
 */
const files: Record<string, unknown> = {
  spark_json: spark,
  hero_ske_json: hero,
  hero_tex_json: { frames: { body: [0, 0, 4, 4] } },
};

let stage: Stage;
const loaded = () => new Promise((done) => setTimeout(done, 5));

/** The animations that skeletal clips were told to play. */
const played = () => vi.mocked(SkeletonClip.prototype.play).mock.calls;

beforeEach(() => {
  forgetAll();
  // Spying without a replacement still runs the real `play`. Clearing the calls keeps `played` to
  // those of the current test.
  vi.spyOn(SkeletonClip.prototype, 'play').mockClear();
  // The pools are static, so clips of an earlier test would be handed out again and the counts of
  // idle clips would be wrong.
  for (const pool of [EffectUtil.eftList, EffectUtil.mcList])
    for (const name of Object.keys(pool)) delete pool[name];
  stage = new Stage();
  Common.stage = stage;
  resources.network = {
    fetch: async (url) => new TextEncoder().encode(JSON.stringify(files[url] ?? {})),
    openPicture: async (_data, resolution) => new TextureSource({ width: 8, height: 8, resolution }),
  };
  resources.configure({
    groups: [],
    resources: [
      ...Object.keys(files).map((name) => ({ name, type: 'json' as const, url: name })),
      ...['spark_png', 'hero_tex_png'].map((name) => ({ name, type: 'image' as const, url: name })),
    ],
  });
});

describe('a frame clip', () => {
  test.each([
    [1, 200],
    [3, 600],
  ])('calls back once after %i passes and stays where it is', async (times, ms) => {
    // Two frames at 10 per second make a pass of 200 ms, so three passes take 600. The first check
    // comes 50 ms before the end, at 150 or 550.
    const ended = vi.fn();
    const clip = stage.addChild(new FrameMovieClip('spark', ended, times));
    await loaded();
    clock.run(ms - 50);
    expect(ended).not.toHaveBeenCalled();
    clock.run(1000);
    expect([ended.mock.calls.length, clip.parent === stage]).toEqual([1, true]);
    // With −1 the clip restarts after each pass before it reaches its callbacks, so the count
    // stays at 1.
    clip.gotoAndPlay(0, -1);
    clock.run(2000);
    expect(ended).toHaveBeenCalledTimes(1);
  });

  test('plays at the speed of the battle when it starts', async () => {
    const ended = vi.fn();
    // The last argument turns off the automatic start. Otherwise the clip would begin on loading,
    // before the speed is mocked, and the rate is read only when a pass starts.
    const clip = stage.addChild(new FrameMovieClip('spark', ended, 1, false, false, null, false, false));
    await loaded();
    vi.spyOn(WarData.instance, 'getJiasuNum').mockReturnValue(0.5);
    clip.gotoAndPlay(1);
    // A factor of 0.5 doubles the rate to 20 frames per second, so the pass takes 100 ms. At the
    // normal rate, 130 ms would not be enough.
    clock.run(130);
    expect(ended).toHaveBeenCalledTimes(1);
  });
});

describe('effects', () => {
  const idle = () => EffectUtil.eftList.spark?.length;

  test('return to their pool, and are used again', async () => {
    const ended = vi.fn();
    const first = EffectUtil.showEft('spark', 10, 10, ended);
    const second = EffectUtil.showEft('spark', 20, 20);
    await loaded();
    clock.run(300);
    expect([idle(), stage.numChildren, ended.mock.calls.length]).toEqual([2, 0, 1]);
    // The pool hands out the clip that has waited longest, so the first comes back and the second
    // stays idle.
    expect([EffectUtil.showEft('spark', 30, 30), idle()]).toEqual([first, 1]);
    clock.run(300);
    // The reused clip was given no callback this time, and the one from its first use must not run
    // again.
    expect(ended).toHaveBeenCalledTimes(1);
    expect(EffectUtil.getMovieclip('spark')).toBe(second);
  });

  test('leave nothing on the screen if they have no pictures', () => {
    EffectUtil.showEft('nothing', 10, 10);
    EffectUtil.playMc('nothing', 10, 10);
    expect(stage.numChildren).toBe(0);
  });

  test('fly in a curve, in one ms for each point, and return to the pool once', async () => {
    const arrow = EffectUtil.getMovieclip('spark');
    await loaded();
    Object.assign(stage.addChild(arrow), { x: 100, y: 500 });
    // Endless frames make sure that only the end of the flight returns the clip. It also needs a
    // parent, because its callback releases it only then.
    arrow.gotoAndPlay(0, -1);
    arrow.factorTween(500, 500);
    clock.run(200);
    // The distance is 400, so 200 ms is half way. The control point lies at (300, 500 − 0.45 × 400
    // = 320), which gives y = 0.25 × 500 + 0.5 × 320 + 0.25 × 500 = 410. At the top of the curve
    // the direction is nearly level; a precision of −1 allows a difference below 5.
    expect([arrow.x, arrow.y, arrow.rotation]).toEqual([300, 410, expect.closeTo(0, -1)]);
    clock.run(250);
    expect([arrow.parent, idle()]).toEqual([null, 1]);
  });
});

describe('a skeletal clip', () => {
  test('remembers what to play until its data have come', async () => {
    const clip = stage.addChild(new MovieClip('hero'));
    clip.gotoAndPlay('gongji', 0.5, 2);
    const other = stage.addChild(new MovieClip('hero'));
    other.gotoAndPlay('unknown');
    await loaded();
    // Only the name and the number of times are remembered, so play begins at 0 and not at 0.5. An
    // animation that the data lack gives way to "daiji".
    expect(played()).toEqual([
      ['gongji', 0, 2],
      ['daiji', 0, -1],
    ]);
  });

  test('calls back at the end of the first loop that ends 100 ms after the callback was set, and stops there', async () => {
    const ended = vi.fn();
    const clip = stage.addChild(new MovieClip('hero', ended));
    clip.gotoAndPlay('gongji', 0, 0);
    await loaded();
    // Loops end at 80 and 160 ms. The listener is added 100 ms after loading, so it misses the
    // first end and catches the second, within the 175 ms run by the next step.
    clock.run(95);
    expect(ended).not.toHaveBeenCalled();
    clock.run(80);
    expect(ended).toHaveBeenCalledTimes(1);
    clock.run(500);
    expect(ended).toHaveBeenCalledTimes(1);
  });

  test('ends the same way each time it is used as an effect', async () => {
    const ended = vi.fn();
    const first = EffectUtil.playMc('hero', 5, 5, stage, ended);
    await loaded();
    clock.run(400);
    expect([first.parent, ended.mock.calls.length]).toEqual([null, 1]);
    // This clip comes from the pool with its data in place, so there is no second wait for
    // loading.
    const again = EffectUtil.playMc('hero', 5, 5, stage, ended);
    clock.run(400);
    expect([again === first, again.parent, ended.mock.calls.length]).toEqual([true, null, 2]);
  });

  test('stays empty if it is destroyed while it loads', async () => {
    const clip = stage.addChild(new MovieClip('hero'));
    // The load still finishes, but `build` returns early for a destroyed clip and adds nothing.
    clip.destroy();
    await loaded();
    expect([clip.parent, clip.armature]).toEqual([null, undefined]);
  });
});

describe('a figure', () => {
  const clips = (place: Figure) => place.children.filter((child) => child instanceof MovieClip);

  test('is made anew only when its name changes, and can stand in a skin', async () => {
    class Screen extends Component {
      static override readonly skin = skin(100, 100, { hero: figure('hero') });
      /**
       * `declare` emits no field, so the part that the skin supplies is not overwritten with
       * undefined.
       */
      declare hero: Figure;
    }
    const screen = new Screen();
    const { hero } = screen;
    stage.addChild(screen);
    await loaded();
    const [first] = clips(hero);
    Object.assign(hero, { scale: 2, mirrored: true });
    hero.show('hero');
    expect([clips(hero)[0] === first, first?.scaleX, first?.scaleY]).toEqual([true, -2, 2]);
    // There is no skeleton file for "spark", so a frame clip takes the place: one child, but none
    // that is skeletal.
    hero.show('spark');
    expect([hero.numChildren, clips(hero).length, first?.parent]).toEqual([1, 0, null]);
    hero.show('other');
    expect(hero.numChildren).toBe(0);
    hero.show('hero');
    // Size and direction belong to the figure, so a new clip gets them at once, even before it has
    // loaded.
    expect(clips(hero)[0]).toMatchObject({ scaleX: -2, scaleY: 2 });
    hero.show();
    expect(clips(hero)).toEqual([]);
  });

  test('calls back once its clip has loaded, unless it shows another one by then', async () => {
    const told: string[] = [];
    const [hero, turned] = [new Figure('hero'), new Figure('hero')];
    hero.whenThere(() => told.push('late'));
    turned.whenThere(() => told.push('another'));
    // Emptying the place destroys the clip that was still loading, and a destroyed clip does not
    // emit `built`.
    turned.show();
    expect(told).toEqual([]);
    await loaded();
    hero.whenThere(() => told.push('at once'));
    expect(told).toEqual(['late', 'at once']);
  });

  test('plays once, stands again and calls back, even without a clip', async () => {
    const told: string[] = [];
    const hero = stage.addChild(new Figure('hero'));
    const nobody = stage.addChild(new Figure('nobody'));
    await loaded();
    hero.play('gongji', () => told.push('hero'));
    nobody.play('gongji', () => told.push('nobody'));
    clock.run(90);
    // "gongji" lasts 80 ms, so the hero is done after 90. The figure without a clip counts as
    // playing for 600 ms and follows in the next run.
    expect([told, played().at(-1)?.[0]]).toEqual([['hero'], 'daiji']);
    clock.run(1000);
    expect(told).toEqual(['hero', 'nobody']);
  });

  test('shows an effect once, and no longer than the player stays', async () => {
    const told = vi.fn();
    const place = stage.addChild(new Figure());
    for (const leaves of [false, true]) {
      place.flash('hero', { animation: 'gongji', onEnd: told });
      await loaded();
      expect(clips(place)).toHaveLength(1);
      if (leaves) stage.removeChild(place);
      clock.run(100);
      // In the first round the effect ends after 80 ms and calls back. In the second the figure
      // leaves the stage first, which empties the place without a callback, so the count stays at
      // 1.
      expect([place.numChildren, told.mock.calls.length]).toEqual([0, 1]);
    }
  });

  test('walks at one speed through all points, looks where it goes, and stops with its screen', async () => {
    const told = vi.fn();
    const hero = stage.addChild(new Figure('hero'));
    const path = [
      { x: 300, y: 0 },
      { x: 200, y: 0 },
    ];
    // The way is 300 to the right and 100 back, 400 in 400 ms, so one point for each ms. After 350
    // ms the hero is 50 past the turn, at 250. The walk moves the figure itself, so nothing has to
    // load.
    hero.walk(path, 400, told);
    clock.run(150);
    expect([hero.x, hero.mirrored]).toEqual([150, false]);
    clock.run(200);
    expect([hero.x, hero.mirrored, told.mock.calls.length]).toEqual([250, true, 0]);
    clock.run(60);
    expect([hero.x, told.mock.calls.length]).toEqual([200, 1]);
    hero.walk({ x: 0, y: 0 }, 200, told);
    clock.run(100);
    stage.removeChild(hero);
    clock.run(500);
    // Half of the 200 ms had passed when the hero left, so it stays at 100 and the second callback
    // does not run.
    expect([hero.x, told.mock.calls.length]).toEqual([100, 1]);
  });
});

test('a new star flies in and lights, and does not call back if its screen has gone', () => {
  const told = vi.fn();
  const popup = stage.addChild(new Group());
  const star = popup.addChild(new Picture('203_json.203_66'));
  lightStar(star, told);
  clock.run(900);
  // A single child means that nothing but the star itself is left in the popup.
  expect([star.source, popup.numChildren, told.mock.calls.length]).toEqual(['203_json.203_65', 1, 1]);
  lightStar(star, told);
  clock.run(200);
  stage.removeChild(popup);
  clock.run(2000);
  expect([popup.numChildren, told.mock.calls.length]).toEqual([1, 1]);
});

// The path is 20 long, so share 0.75 is 15 along it: 5 into the second segment. The corner still
// counts as the end of segment 0, and shares above 1 stay at the last point.
test.each([
  [0, [0, 0, 0]],
  [0.25, [5, 0, 0]],
  [0.5, [10, 0, 0]],
  [0.75, [10, 5, 1]],
  [1, [10, 10, 1]],
  [7, [10, 10, 1]],
])('the point at share %s of a path', (share, place) => {
  const way = [
    { x: 0, y: 0 },
    { x: 10, y: 0 },
    { x: 10, y: 10 },
  ];
  const { x, y, segment } = pointOn(way, share);
  expect([x, y, segment]).toEqual(place);
  expect(pointOn([way[1]!], share)).toEqual({ x: 10, y: 0, segment: 0 });
});

test('a card turns about its centre, and ends as it began', () => {
  const card = Object.assign(new Rect(60, 90), { x: 100, scaleX: 0.5 });
  const told = vi.fn();
  turnCard(card, told);
  clock.run(200);
  // At scale 0.5 the card is 30 wide, from 100 to 130, with its centre at 115. Mirrored, it
  // extends to the left of its x, so x must be 130 to keep that centre.
  expect([card.x, card.scaleX]).toEqual([130, -0.5]);
  clock.run(200);
  expect([card.x, card.scaleX, told.mock.calls.length]).toEqual([100, 0.5, 1]);
});

test('a bar grows gradually but shrinks at once', () => {
  const bar = stage.addChild(Object.assign(new Picture(), { width: 300 }));
  // Each row holds the length to set, the width right after the call, and the width once the clock
  // has run on.
  const steps = [
    [60, 60, 60],
    // Set to 160, the bar starts at its old length and grows.
    [160, 60, 160],
    [0, 0, 0],
    [90, 0, 90],
  ] as const;
  for (const [length, first, last] of steps) {
    fillBar(bar, length);
    expect([bar.width, bar.visible]).toEqual([first, length > 0]);
    clock.run(1000);
    expect(bar.width).toBe(last);
  }
});

test('icons that fly into the bag let taps through', () => {
  const below = stage.addChild(new Rect(640, 1136));
  ShopBuyShowPanel.show(new ItemVo(), 5);
  const icons = stage.children.slice(1);
  expect(icons).toHaveLength(5);
  // Pictures without loaded data may have no area to hit. With a size given, the tap really lands
  // on an icon and has to pass through it.
  for (const part of icons.flatMap((icon) => (icon as Group).children))
    Object.assign(part, { width: 90, height: 90 });
  const { x, y } = icons[0]!.toStage(40, 40);
  expect(stage.objectAt(x, y)).toBe(below);
});
