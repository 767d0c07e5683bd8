import { UIComponent } from '../../ui/managers/UIComponent';
import { LifeStarPanel } from './LifeStarPanel';
import { strongest } from './starDots';

/** The page with the stars over the player's strongest hero. */
export class HeroStars extends UIComponent {
  private readonly panel = new LifeStarPanel();

  constructor() {
    super();
    this.touchThrough = true;
    this.addChild(this.panel);
  }

  override create(): void {
    const hero = strongest();
    if (hero) this.panel.showRole(hero);
  }
}
