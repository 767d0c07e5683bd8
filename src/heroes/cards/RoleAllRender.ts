import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { HeroVo } from '../HeroVo';
import { drawHeroCard } from './heroCard';
import { RoleAllRender2Skin, RoleAllRenderSkin } from './parts';

export interface RoleAllRender extends Parts<typeof RoleAllRenderSkin> {}

/** A hero in a grid. */
export class RoleAllRender extends ListRenderer<HeroVo> {
  static override readonly skin = RoleAllRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    drawHeroCard(this, hero);
  }
}

const BAR = 110;

export interface RoleAllRender2 extends Parts<typeof RoleAllRender2Skin> {}

/** A hero who keeps the wounds of his last battle. A subclass knows them. */
export abstract class RoleAllRender2 extends ListRenderer<HeroVo> {
  static override readonly skin = RoleAllRender2Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** What is left of his health, and all of it. */
  protected abstract healthOf(hero: HeroVo): readonly [left: number, full: number];

  /** He fights already, in the line-up that is being made. */
  protected isInTeam(_hero: HeroVo): boolean {
    return false;
  }

  protected override draw(hero: HeroVo): void {
    const [left, full] = this.healthOf(hero);
    drawHeroCard(this, hero, left <= 0);
    this.hp0.width = Math.min(BAR, (BAR * left) / full);
    this.hp0.visible = this.hpBg.visible = left > 0;
    this.img0.visible = left <= 0;
    this.setFight();
  }

  /** Whether he stands in the line-up, which changes while the grid stays as it is. */
  setFight(): void {
    const { vo } = this;
    this.dim.visible = this.img.visible = !!vo && !this.img0.visible && this.isInTeam(vo);
  }
}
