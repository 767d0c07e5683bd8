/*
 * Shows up to eight prizes on a turning wheel and plays a draw as arrows shot at them. perform
 * turns the won items into places on the wheel, volley fires at these one by one and then shows
 * the result, and shoot works out where to aim. The wheel keeps turning meanwhile, so the aim
 * includes the way it moves during the flight.
 */
import { DrawPage } from '../../activity/draws/DrawPage';
import type { DrawRow } from '../../activity/offers/kinds';
import { everyFrame, later } from '../../core/mvc/life';
import { ease, Group, type Parts, Picture, type Point, tween } from '../../engine';
import type { ShopVo } from '../../shop/ShopDefinition';
import { Figure } from '../../ui/anim/Figure';
import { GoodRender2 } from '../../ui/cells/GoodRender2';
import { thingsOf } from '../../ui/cells/things';
import { onCircle } from '../../ui/placing';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { colourOf } from '../../ui/window/HubPageVo';
import { ARROW, DISC, WHEEL, WheelPageSkin } from './skins';

/** Time for one turn of the wheel, in ms. */
const TURN = 12_000;
/**
 * In ms: the gap between two arrows, the flight of one, and the wait after the last hit.
 */
const [APART, FLIGHT, REST] = [200, 600, 1000];
const HIT = 'lizi04';
const PRIZES = 8;

export interface WheelPage extends Parts<typeof WheelPageSkin> {}

/** A wheel that turns all the time. Each draw shoots an arrow at a prize. */
export class WheelPage extends DrawPage {
  static override readonly skin = WheelPageSkin;

  /**
   * Set only while several prizes are being shot. It makes the page busy and selects where the
   * arrows start.
   */
  private isShooting = false;
  /** Holds the arrows in flight and their hit effects. */
  private readonly shots = this.addChild(
    Object.assign(new Group(), { touchEnabled: false, touchChildren: false }),
  );

  constructor(event: DrawRow) {
    super(event);
    this.disc.source = `261_json.wheel${colourOf(event)}`;
    everyFrame(this, this.turn);
  }

  override create(): void {
    this.isShooting = false;
    this.shots.removeChildren();
    super.create();
  }

  protected override layOut(): void {
    for (const cell of this.cells) this.wheel.removeChild(cell);
    const goods = this.goods.slice(0, PRIZES);
    // Each prize rotates around its own centre, so that it stays upright.
    const places = onCircle(goods.length, { ...WHEEL, size: 0 });
    const cells = places.map((place, i) => {
      const cell = Object.assign(new GoodRender2(), { ...place, pivotX: 45, pivotY: 45, data: goods[i] });
      cell.scaleX = cell.scaleY = 0.9;
      cell.on('tap', () => ShowRewardPanel.instance.show(thingsOf(cell.vo?.reward)[0]));
      return this.wheel.addChild(cell);
    });
    // Replaces the contents but keeps the array. The index of a cell is also its place on the
    // wheel, which perform and shoot rely on.
    this.cells.splice(0, this.cells.length, ...cells);
  }

  private turn(elapsed: number): void {
    // A frame of 16 ms turns the wheel by 0.48 degrees.
    this.wheel.rotation = (this.wheel.rotation + (360 * elapsed) / TURN) % 360;
    for (const cell of this.cells) cell.rotation = -this.wheel.rotation;
  }

  protected override get isBusy(): boolean {
    return this.isShooting;
  }

  protected override perform(won: readonly ShopVo[]): void {
    this.isShooting = won.length > 1;
    this.volley(won.map(({ id }) => this.cells.findIndex(({ vo }) => vo?.id === id)));
  }

  /** Shoots one arrow after the other, then shows the prizes. */
  private volley([place = -1, ...others]: readonly number[]): void {
    // A place of -1 means that the prize is not on the wheel, or that nothing was won. No arrow
    // flies then, but the timer still runs, so the result is shown.
    if (place >= 0) this.shoot(place, this.isShooting);
    const isLast = others.length === 0;
    // Ten prizes take nine gaps of 200 ms and a final 1600 ms, 3.4 seconds in all. Since a flight
    // lasts 600 ms, several arrows are in the air at once.
    this.timer = later(this, isLast ? FLIGHT + REST : APART, () => {
      if (!isLast) {
        this.volley(others);
        return;
      }
      this.isShooting = false;
      this.show();
      this.reveal();
    });
  }

  /** Aims at the position that the prize will have when the arrow arrives. */
  private shoot(place: number, isMany: boolean): void {
    const from = isMany ? ARROW.many : ARROW.one;
    // Place 2 of 8 lies at 90 degrees. With the wheel at 30 and another 18 turned during the
    // flight, the arrow aims at 138, counted clockwise from the top.
    const degrees = (360 * place) / this.cells.length + this.wheel.rotation + (360 * FLIGHT) / TURN;
    const turn = (degrees * Math.PI) / 180;
    const to = { x: DISC.x + WHEEL.radius * Math.sin(turn), y: DISC.y - WHEEL.radius * Math.cos(turn) };
    // The picture points up when unrotated, while atan2 gives -90 degrees for up, hence the added
    // 90.
    const rotation = 90 + (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    const arrow = Object.assign(new Picture(), {
      source: '261_json.261_13c',
      width: 34,
      height: 120,
      pivotX: 17,
      pivotY: 8,
      ...from,
      rotation,
    });
    this.shots.addChild(arrow);
    tween(arrow)
      .to(to, FLIGHT, ease.quartIn)
      .call(() => {
        arrow.detach();
        this.burst(to);
      });
  }

  /**
   * The effect is added to shots and not to the wheel, so it stays where the arrow hit while the
   * prize moves on.
   */
  private burst({ x, y }: Point): void {
    const burst = this.shots.addChild(Object.assign(new Figure(), { x, y }));
    burst.flash(HIT, { animation: 'daiji01', onEnd: () => burst.detach() });
  }
}
