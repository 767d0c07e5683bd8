import { later, laterOrLeaving } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { Component, ease, type Parts, type Picture, stopTweens, tween } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { ConstellationSkin, STARS_AT } from './constellationSkin';
import { slotsOf, topOf } from './starSlots';
import { threadBetween } from './threadBetween';

const THREAD = '221_json.thread';
const LIT_THREAD = '221_json.threadOn';
/**
 * Distance between the end of a thread and the centre of a star, so that the thread ends where the star's glow
 * begins.
 */
const APART = 34;

/** Length of each phase of lighting a star, in ms. */
const LIGHTING = { dusk: 400, flight: 900, bloom: 700, thread: 600 };
const DUSK = 0.45;
const SPARKLE = 1000;

export interface Constellation extends Parts<typeof ConstellationSkin> {}

/** The ten stars over a hero. Threads of light connect neighbouring stars that are lit. */
export class Constellation extends Component {
  static override readonly skin = ConstellationSkin;

  private readonly threads: Picture[] = [];

  constructor() {
    super();
    this.touchThrough = true;
    for (const [i, to] of STARS_AT.slice(1).entries())
      this.threads.push(this.sky.addChild(threadBetween(THREAD, STARS_AT[i]!, to, APART)));
    this.on('removed', this.rest, this);
  }

  get cells() {
    const { slot0, slot1, slot2, slot3, slot4, slot5, slot6, slot7, slot8, slot9 } = this;
    return [slot0, slot1, slot2, slot3, slot4, slot5, slot6, slot7, slot8, slot9];
  }

  /** Shows the hero's stars. With `atTop`, each is shown at its highest level. */
  show(hero: HeroVo, chosen: number, atTop = false): void {
    const slots = atTop ? slotsOf(hero).map(({ index }) => topOf(hero, index)) : slotsOf(hero);
    for (const [i, cell] of this.cells.entries()) cell.data = slots[i];
    for (const [i, thread] of this.threads.entries())
      thread.source = slots[i]?.row.level && slots[i + 1]?.row.level ? LIT_THREAD : THREAD;
    Object.assign(this.ring, STARS_AT[chosen]);
  }

  /**
   * Animates the lighting of a star: the sky darkens, a spark rises, the star lights up, and threads reach its
   * neighbours.
   */
  lightUp(index: number, then: () => void): void {
    this.rest();
    const { spark, ripple, dusk } = this;
    const cell = this.cells[index];
    const place = STARS_AT[index];
    if (!cell || !place) return;
    const { dusk: fall, flight, bloom, thread: reach } = LIGHTING;
    const threads = [this.threads[index - 1], this.threads[index]].filter(
      (one) => one?.source === LIT_THREAD,
    );

    cell.star.alpha = 0;
    for (const thread of threads) thread!.alpha = 0;
    tween(dusk).to({ alpha: DUSK }, fall);

    Object.assign(spark, { visible: true, x: 536, y: 930, alpha: 0, scaleX: 0.4, scaleY: 0.4 });
    tween(spark).to({ alpha: 1 }, fall / 2);
    tween(spark).to({ x: place.x, y: place.y, scaleX: 1, scaleY: 1 }, flight, ease.quartOut);

    later(this, flight, () => {
      panel('SoundManager')?.play('starlight_mp3');
      spark.visible = false;
      Object.assign(ripple, place, { visible: true, alpha: 1, scaleX: 0.1, scaleY: 0.1 });
      tween(ripple).to({ scaleX: 1.5, scaleY: 1.5, alpha: 0 }, bloom * 1.6, ease.quartOut);
      cell.star.scale = 2.2;
      tween(cell.star).to({ alpha: 1, scale: 1 }, bloom, ease.quartOut);
      later(this, bloom, () => {
        for (const thread of threads) tween(thread!).to({ alpha: 1 }, reach);
        tween(dusk).to({ alpha: 0 }, reach * 2);
        then();
      });
    });
  }

  /** Plays the effect of a raised star. */
  sparkle(index: number): void {
    const { flash } = this;
    const place = STARS_AT[index];
    if (!place) return;
    Object.assign(flash, place);
    flash.show();
    flash.show('lizi04');
    const { source } = flash;
    laterOrLeaving(this, SPARKLE, () => {
      if (flash.source === source) flash.show();
    });
  }

  /** Stops all animations and resets the sky. */
  rest(): void {
    const { spark, ripple, dusk, cells, threads } = this;
    for (const part of [spark, ripple, dusk, ...threads, ...cells.map(({ star }) => star)]) stopTweens(part);
    spark.visible = ripple.visible = false;
    dusk.alpha = 0;
    for (const { star } of cells) Object.assign(star, { alpha: 1, scale: 1 });
    for (const thread of threads) thread.alpha = 1;
  }
}
