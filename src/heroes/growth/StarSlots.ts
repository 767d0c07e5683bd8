import { Container, Picture } from '../../engine';

const MOST = 6;
const GAP = 2;
const LIT = '203_json.203_65';
const UNLIT = '203_json.203_66';

/** Places for all the stars that a hero can have. The first `lit` ones shine. */
export class StarSlots extends Container {
  readonly stars = Array.from({ length: MOST }, () => this.addChild(new Picture(UNLIT)));
  private shown = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  set size(size: number) {
    this.stars.forEach((star, i) => {
      Object.assign(star, { x: i * (size + GAP), width: size, height: size });
    });
  }

  get lit(): number {
    return this.shown;
  }
  set lit(count: number) {
    this.shown = count;
    this.stars.forEach((star, i) => {
      star.source = i < count ? LIT : UNLIT;
    });
  }
}
