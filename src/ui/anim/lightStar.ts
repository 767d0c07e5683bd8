import { Picture, tween } from '../../engine';
import { Figure } from './Figure';

const LIT = '203_json.203_65';
const FLIGHT = 300;
/**
 * The flash begins `FLASH` ms after the start, before the star has landed. `LANDED` ms later the flying star gives
 * way to the lit one, and the flash hides that.
 */
const FLASH = 150;
const LANDED = 120;

interface Flight {
  /** Scale of the star when it sets out, and how far it then is to the left of its place (`x`) and above it (`y`). */
  scale?: number;
  x?: number;
  y?: number;
  /** ms from the flash to `then`. */
  rest?: number;
}

/** Lets a star fly to its place and light there with a flash. `then` does not run if the screen has gone meanwhile. */
export function lightStar(star: Picture, then?: () => void, flight: Flight = {}): void {
  const { scale = 3, x = 33, y = 33, rest = 700 } = flight;
  const host = star.parent;
  if (!host) return;
  const flying = host.addChild(new Picture(LIT));
  const start = { x: star.x - x, y: star.y - y, scaleX: scale, scaleY: scale };
  Object.assign(flying, start, { width: star.width, height: star.height, touchEnabled: false });
  tween(flying).to({ x: star.x, y: star.y, scaleX: 1.2, scaleY: 1.2 }, FLIGHT);
  // The flash loads while the star flies. It starts to play when it is put on the stage.
  const flash = new Figure('xingxing02');
  flash.x = star.x + star.width / 2;
  flash.y = star.y + star.height / 2;
  tween(flash)
    .wait(FLASH)
    .call(() => {
      host.addChild(flash);
    })
    .wait(LANDED)
    .call(() => {
      host.removeChild(flying);
      star.source = LIT;
    })
    .wait(rest - LANDED)
    .call(() => {
      const there = flash.stage;
      flash.show();
      host.removeChild(flash);
      if (there) then?.();
    });
}
