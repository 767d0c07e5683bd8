import type { BattleVo } from '../../campaign/BattleDefinition';
import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import { Container, ease, Picture, type Point, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { MovieClip } from '../../ui/anim/MovieClip';

/** ms for which the heroes run on (`MARCH`), and then stand and fight (`FIGHT`). */
const MARCH = 3200;
const FIGHT = 3000;
/** Distance that the land moves during a fight. It carries the fighters along. */
const DRIFT = (FIGHT * 640) / 15_000;
/** The heroes start at this x, beyond the edge of the screen. */
const BEYOND = -560;
/** ms from the beginning of a blow until it lands. */
const HIT = 320;

/** Positions of the fighters, the foremost first. */
const HEROES: Point[] = [
  { x: 478, y: 22 },
  { x: 428, y: -4 },
  { x: 398, y: 50 },
];
const FOES: Point[] = [
  { x: 568, y: 22 },
  { x: 622, y: -4 },
  { x: 640, y: 50 },
];
/** The x on the screen from which the enemies come. */
const FROM_AFAR = 760;

/**
 * The player's heroes on the road. They run into the enemies of the current stage, and what they win flies into the
 * chest.
 */
export class IdleFight extends Container {
  private heroes: MovieClip[] = [];
  private foes: MovieClip[] = [];
  private who = '';
  /** Carries the fighters over the land. */
  private readonly field = this.addChild(new Container());
  private readonly coins = Array.from({ length: 4 }, () => coin());

  /** @param chest the place to which the coins fly. */
  constructor(private readonly chest: Point) {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  start(): void {
    this.stop();
    this.visible = true;
    this.field.x = BEYOND;
    this.march();
  }

  stop(): void {
    this.visible = false;
    for (const moving of [this, this.field, ...this.foes, ...this.coins]) stopTweens(moving);
    for (const one of this.coins) this.removeChild(one);
  }

  /** Brings the team and its enemies onto the field. They are made anew only if others stand there. */
  private gather(): void {
    const team = heroesOnTheRoad();
    const enemies = team.length > 0 ? enemiesOf(RoleData.instance.nowBattleVo) : [];
    const who = [team, enemies].join('/');
    if (who === this.who) return;
    this.who = who;
    this.field.x = BEYOND;
    for (const clip of [...this.heroes, ...this.foes]) clip.destroy();
    this.heroes = team.map((pic) => new MovieClip(pic));
    this.foes = enemies.map((pic) => new MovieClip(pic));
    place(this.heroes, HEROES);
    place(this.foes, FOES);
    for (const foe of this.foes) foe.scaleX *= -1;
    for (const clip of [...this.heroes, ...this.foes].sort((a, b) => a.y - b.y)) this.field.addChild(clip);
  }

  private march(): void {
    this.gather();
    play([...this.heroes, ...this.foes], 'paobu');
    this.foes.forEach((foe, i) => {
      const { x } = FOES[i]!;
      foe.alpha = 1;
      foe.x = FROM_AFAR + x - FOES[0]!.x - this.field.x;
      tween(foe).to({ x }, MARCH);
    });
    tween(this.field).to({ x: 0 }, MARCH).call(this.clash, this);
  }

  private clash(): void {
    play([...this.heroes, ...this.foes], 'daiji');
    tween(this.field).to({ x: -DRIFT }, FIGHT).call(this.march, this);
    tween(this)
      .wait(250)
      .call(() => play(this.heroes, 'gongji'))
      .wait(HIT)
      .call(() => play(this.foes, 'shoushang'))
      .wait(600)
      .call(() => play(this.foes, 'gongji'))
      .wait(HIT)
      .call(() => play(this.heroes, 'shoushang'))
      .wait(500)
      .call(() => play(this.heroes, 'gongji'))
      .wait(HIT)
      .call(this.win, this);
  }

  private win(): void {
    play(this.foes, 'siwang');
    for (const foe of this.foes) tween(foe).wait(400).to({ alpha: 0 }, 250);
    const { x, y } = FOES[0]!;
    if (this.foes.length > 0) this.reap(this.field.x + x, y);
  }

  /** Lets coins spring up and fly into the chest. */
  private reap(x: number, y: number): void {
    this.coins.forEach((one, i) => {
      this.addChild(Object.assign(one, { x: x + i * 14, y }));
      tween(one)
        .to({ x: one.x + i * 16 - 20, y: y - 70 - (i % 2) * 24 }, 260, ease.quadOut)
        .to({ y: y + 20 }, 240, ease.quadIn)
        .wait(120 + i * 60)
        .to({ x: this.chest.x - this.x, y: this.chest.y - this.y }, 460, ease.quadIn)
        .call(() => this.removeChild(one));
    });
  }
}

function coin(): Picture {
  return Object.assign(new Picture('copper_png'), { width: 26, height: 26, touchEnabled: false });
}

function place(clips: MovieClip[], spots: Point[]): void {
  clips.forEach((clip, i) => {
    Object.assign(clip, spots[i]);
  });
}

function play(clips: MovieClip[], name: string): void {
  for (const clip of clips) clip.gotoAndPlay(name);
}

/** Clips of the first three heroes in the team. */
function heroesOnTheRoad(): string[] {
  return RoleData.instance.onRearHeroList
    .filter(({ teamPos }) => teamPos > 0)
    .slice(0, HEROES.length)
    .map(({ pic }) => pic);
}

function enemiesOf(stage: BattleVo | undefined): string[] {
  const group = MonsterGroupDefinition.instance.getVo(stage?.monster_group.split(';')[0] ?? 0);
  return [...group.getMonsters().values()].slice(0, FOES.length).map(({ pic }) => pic);
}
