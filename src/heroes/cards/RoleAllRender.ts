import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { HeroVo } from '../HeroVo';
import { drawHeroCard } from './heroCard';
import { RoleAllRender2Skin, RoleAllRenderSkin } from './parts';

export interface RoleAllRender extends Parts<typeof RoleAllRenderSkin> {}

/** A hero's card in a grid. */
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

/** A hero's card with a health bar, for fights whose wounds last. Subclasses know the health. */
export abstract class RoleAllRender2 extends ListRenderer<HeroVo> {
  static override readonly skin = RoleAllRender2Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** The hero's remaining and full health. */
  protected abstract healthOf(hero: HeroVo): readonly [left: number, full: number];

  /** Whether the hero is already in the line-up that the player is making. */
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

  /** Redraws only the mark of heroes in the line-up. */
  setFight(): void {
    const { vo } = this;
    this.dim.visible = this.img.visible = !!vo && !this.img0.visible && this.isInTeam(vo);
  }
}
