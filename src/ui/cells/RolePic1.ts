/*
 * Draws heroes and units as portrait cells. Setting a cell's `data` leads to `draw`, which fills
 * the parts named by the cell's skin from the record. The two hero cells end by passing themselves
 * and the quality to `showHeroEffect`, so a reused cell gains, swaps or loses its clip along with
 * its picture.
 */
import type { UnitVo } from '../../core/tables/UnitVo';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../AutoUtil';
import { showHeroEffect } from './heroEffect';
import { ListRenderer } from './ListRenderer';
import { RolePic1Skin, RolePic2Skin, SmallRolePicSkin } from './skins';
import { frameOf } from './things';

export interface RolePic1 extends Parts<typeof RolePic1Skin> {}

/** A hero that the tavern offers, with a mark if the player already has that hero. */
export class RolePic1 extends ListRenderer<HeroVo> {
  static override readonly skin = RolePic1Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    // The search goes by `heroId`, not by the record's own `id`. Label and plate get the same
    // value, so neither shows alone.
    this.hasLb.visible = this.hasPic.visible = !!RoleData.instance.getHeroByHeroId(hero.heroId);
    this.bg.source = frameOf(hero.quality);
    this.pic.source = `${hero.pic}_png`;
    // The clip goes in at child index 2, just above `bg` and `pic` and below the plate.
    showHeroEffect(this, hero.quality);
  }
}

export interface RolePic2 extends Parts<typeof RolePic2Skin> {}

/** A hero with the name in the colour of the quality. */
export class RolePic2 extends ListRenderer<HeroVo> {
  static override readonly skin = RolePic2Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override clear(): void {
    this.pic0.visible = false;
  }

  protected override draw(hero: HeroVo): void {
    this.pic.source = `${hero.pic}_png`;
    AutoUtil.setHero(this.nameLb, this.bg, hero);
    // Both states are written on each draw, so an awakened hero leaves no `pic0` behind for the
    // next one.
    this.pic0.visible = hero.awakenLv > 0;
    this.pic0.source = `ui_json.ui_56${hero.quality}`;
    showHeroEffect(this, hero.quality);
  }
}

export interface SmallRolePic extends Parts<typeof SmallRolePicSkin> {}

/** A small portrait and its frame. */
export class SmallRolePic extends ListRenderer<UnitVo> {
  static override readonly skin = SmallRolePicSkin;

  protected override draw({ quality, pic }: UnitVo): void {
    // Quality 4 gives `ui_json.ui_64`, a different series from the `ui_5` frames of `frameOf`.
    this.bg.source = `ui_json.ui_6${quality}`;
    this.pic.source = `${pic}_png`;
  }
}
