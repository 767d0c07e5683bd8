import { Container, Picture } from '../../engine';

/** A hero's stars side by side, centred on its x. */
export class StarRow extends Container {
  size = 20;
  private shown = 0;

  get count(): number {
    return this.shown;
  }
  set count(stars: number) {
    if (stars === this.shown) return;
    this.shown = stars;
    this.removeChildren();
    for (let i = 0; i < stars; i++) {
      const star = this.addChild(new Picture('ui_json.star'));
      star.width = star.height = this.size;
      star.x = (i - stars / 2) * this.size;
    }
  }
}
