import { only } from '../../core/util/only';
import { after, cancel, ease, type Parts, stopTweens, tween } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { frameOf, iconOf } from '../../ui/cells/things';
import { afterBattle, Popup } from '../../ui/popups/Popup';
import { heroesSeen } from './heroesSeen';
import { fragmentsOf, RecruitData, type Won } from './RecruitData';
import { RecruitDefinition, type RecruitVo } from './RecruitDefinition';
import { RecruitGetPanel1v2 } from './RecruitGetPanel1v2';
import { RecruitGetPanelSkin } from './revealSkins';

/** When the player wins this many heroes or more at once, they are dealt as cards. */
const CARDS = 10;
/** After this many ms the door has closed over the screen below, and the background appears behind it. */
const DOOR_SHUT = 180;
/** The first hero waits this many ms for the door to open. */
const DOOR = 1100;
const DOOR_OPEN = 1400;
const SIZE = 1.06;

interface Cards {
  cards: readonly Won[];
  pool: RecruitVo | undefined;
}

export interface RecruitGetPanel extends Parts<typeof RecruitGetPanelSkin> {}

/**
 * Reveals the heroes that the player has won, one after the other. The first tap shows everything about a hero at once,
 * the second one moves on to the next hero.
 */
export class RecruitGetPanel extends Popup {
  static override readonly skin = RecruitGetPanelSkin;

  static get instance(): RecruitGetPanel {
    return only(RecruitGetPanel);
  }

  override readonly above = true;

  /** What is still to be revealed: single heroes, and sets of cards. */
  private readonly queue: (Won | Cards)[] = [];
  private won: Won | undefined;
  /** Continues with the cards, if the hero that is shown belongs to some. */
  private goOn: (() => void) | undefined;
  private hasBegun = false;
  private steps: number[] = [];

  constructor() {
    super();
    this.on('removed', this.still, this);
  }

  /** Heroes that arrive during a reveal wait for their turn. With a `pool`, the player can draw ten more there. */
  show(heroIds: number[], pool?: number): void {
    const won = RecruitData.instance.reveal(heroIds);
    if (won.length === 0) return;
    if (won.length < CARDS) this.queue.push(...won);
    else this.queue.push({ cards: won, pool: pool ? RecruitDefinition.instance.row(pool) : undefined });
    afterBattle(() => this.next());
  }

  /** Reveals the next hero in the queue, unless a reveal is running. */
  next(): void {
    if (this.queue.length > 0 && !this.isOpen && !RecruitGetPanel1v2.instance.isDealing) this.showNext();
  }

  /** Reveals one hero from the cards. `goOn` is called at the first tap. */
  present(won: Won, goOn: () => void): void {
    this.goOn = goOn;
    this.reveal(won);
  }

  private begin(): void {
    this.hasBegun = false;
    this.note.visible = false;
    stopTweens(this);
    Object.assign(this, { alpha: 1, touchEnabled: true, touchChildren: true });
    this.putOnTop();
    this.eft.flash('kaimen01', { animation: 'daiji1' });
  }

  protected override onTap(): void {
    if (this.note.visible || this.goOn) this.showNext();
    else this.showAll();
  }

  override back(): void {
    if (this.goOn || this.queue.length > 0) this.showNext();
    else this.close();
  }

  private showNext(): void {
    const { goOn } = this;
    if (goOn) {
      this.goOn = undefined;
      this.close();
      goOn();
      return;
    }
    const next = this.queue.shift();
    if (!next) this.end();
    else if ('cards' in next) {
      this.detach();
      RecruitGetPanel1v2.instance.show(next.cards, next.pool, this);
    } else this.reveal(next);
  }

  private end(): void {
    const wasShown = this.note.visible;
    this.close();
    if (this.won) heroesSeen(this.won.hero.quality);
    if (wasShown) tutorial.did('recruit.end');
  }

  // One hero

  private reveal(won: Won): void {
    if (!this.isOpen) this.begin();
    this.won = won;
    this.still();
    for (const clip of [this.eft2, this.eft3, this.eft4]) clip.show();
    // Loads the large picture while the door is opening.
    this.rolePic.show(`${won.hero.pic}_l`);
    this.rolePic.visible = false;
    for (const part of [this.group, this.img, this.group0, this.note, this.img0]) part.visible = false;
    const { fragment, count } = fragmentsOf(won.hero);
    this.img1.source = fragment ? iconOf(fragment) : '';
    this.frame.source = fragment ? frameOf(fragment.quality) : '';
    this.chip.visible = !!fragment;
    this.lb.text = `x${count}`;
    this.heading.show(won.hero);
    this.sky.source = `218_reveal${won.hero.quality}_jpg`;
    this.eft1.show('beijing01');
    this.eft1.repeat(this.hasBegun ? 'daiji02' : 'daiji01');
    this.setOut(this.hasBegun);
    this.step(DOOR_SHUT, () => this.setOut(true));
    this.step(DOOR_OPEN, () => this.eft1.repeat('daiji02'));
    this.step(this.hasBegun ? 0 : DOOR, this.play);
  }

  private setOut(isThere: boolean): void {
    this.bg.visible = isThere;
    this.eft1.visible = isThere;
  }

  private step(ms: number, fn: () => void): void {
    this.steps.push(after(ms, fn, this));
  }

  private play(): void {
    this.hasBegun = true;
    this.eft2.show('lizi01');
    this.eft2.repeat('daiji01');
    this.step(1250, () => this.eft2.show());
    if (!this.won?.isNew) this.showBase('daiji01');
    this.step(450, this.showHero);
    this.step(600, this.showName);
  }

  private showBase(animation: string): void {
    this.eft3.show('wuhundiban');
    this.eft3.repeat(animation);
  }

  private showHero(): void {
    Object.assign(this.rolePic, { visible: true, scale: 0.5 });
    tween(this.rolePic).to({ scale: SIZE }, 300, ease.quadOut).call(this.shine, this);
  }

  private shine(): void {
    this.eft4.flash('sanguang01');
  }

  private showName(): void {
    const isNew = !!this.won?.isNew;
    this.group.visible = true;
    this.img.visible = isNew;
    this.group0.visible = !isNew;
    this.group.alpha = 0;
    tween(this.group).to({ alpha: 1 }, 1000);
    if (!isNew) {
      this.group0.x = 640;
      tween(this.group0).wait(500).to({ x: 0 }, 500, ease.quadOut).call(this.shine, this);
    }
    this.step(1000, this.askOn);
  }

  /** Tells the player that a tap moves on. */
  private askOn(): void {
    for (const part of [this.note, this.img0]) {
      part.visible = true;
      part.alpha = 0;
      tween(part).to({ alpha: 1 }, 300);
    }
    this.step(300, () => tutorial.did('recruit.shown'));
  }

  /** Skips the animation and shows everything about the hero. */
  private showAll(): void {
    const { won } = this;
    if (!won) return;
    this.still();
    this.hasBegun = true;
    this.eft.show();
    this.eft2.show();
    this.setOut(true);
    this.eft1.repeat('daiji02');
    Object.assign(this.rolePic, { visible: true, scale: SIZE });
    if (!won.isNew) this.showBase('daiji02');
    this.group0.x = 0;
    this.img.visible = won.isNew;
    this.group0.visible = !won.isNew;
    for (const part of [this.group, this.note, this.img0]) Object.assign(part, { visible: true, alpha: 1 });
    this.shine();
    tutorial.did('recruit.shown');
  }

  /** Stops all running steps and animations. */
  private still(): void {
    for (const id of this.steps) cancel(id);
    this.steps = [];
    for (const part of [this.note, this.img0, this.group0, this.group, this.rolePic]) stopTweens(part);
  }
}
