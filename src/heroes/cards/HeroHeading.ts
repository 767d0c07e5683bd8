import { withPanel } from '../../core/panels';
import { HeroPfDefinition } from '../../core/tables/HeroPfDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { Component, image, type Parts, skin } from '../../engine';
import { nameArt, typeArt } from './heroCard';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Explains the advantage that countries have over one another. */
    RoleCountryPanel: { show(): void };
    /** Lists the kinds of heroes and marks the kind of this hero. */
    RoleTip1: { show(hero: UnitVo): void };
  }
}

const HeroHeadingSkin = skin(380, 72, {
  roleBg: image('ui_json.ui_rolebg2', { x: 30, y: 8, width: 350, height: 56 }),
  country: image('', { x: 0, y: 0, width: 54, height: 68, touchEnabled: true }),
  quality: image('ui_json.ui_q2', { x: 60, y: 6, width: 60, height: 60, touchEnabled: true }),
  title: image('', { x: 122, y: 12, width: 144, height: 48, touchEnabled: false }),
  typePic: image('ui_json.ui_ty11', { x: 274, y: 14, width: 44, height: 44, touchEnabled: true }),
});
export interface HeroHeading extends Parts<typeof HeroHeadingSkin> {}

/**
 * The heading of a hero: country, quality, name and type. A tap on the country, quality or type explains it. In a
 * skin: `heading: part(HeroHeading, { x: 20, y: 84 })`.
 */
export class HeroHeading extends Component {
  static override readonly skin = HeroHeadingSkin;

  private hero: UnitVo | undefined;

  constructor() {
    super();
    this.touchThrough = true;
    this.country.on('tap', () => withPanel('RoleCountryPanel', (panel) => panel.show()));
    for (const part of [this.quality, this.typePic]) part.on('tap', this.explainType, this);
  }

  show(hero: UnitVo): void {
    this.hero = hero;
    const look = HeroPfDefinition.instance.getVo1(hero.heroId);
    this.roleBg.source = `ui_json.ui_rolebg${hero.quality}`;
    this.country.source = look ? `rolewz1_json.${look.pic}_269` : '';
    this.quality.source = `ui_json.ui_q${hero.quality}`;
    this.title.source = nameArt(hero);
    this.typePic.source = typeArt(hero);
  }

  private explainType(): void {
    const { hero } = this;
    if (hero) withPanel('RoleTip1', (panel) => panel.show(hero));
  }
}
