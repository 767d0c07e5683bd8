import type { Parts, Skin } from '../../engine';
import { drawHeroCard } from '../../heroes/cards/heroCard';
import type { HeroVo } from '../../heroes/HeroVo';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { FristZhdPic1Skin, FristZhdPic2Skin, FristZhdPicSkin } from './cardSkins';
import { FristZhdData } from './FristZhdData';
import { turnOver } from './fan';

export interface FristZhdPic extends Parts<typeof FristZhdPicSkin> {}

/** A registered hero, or an empty place for one. */
export class FristZhdPic extends ListRenderer<HeroVo> {
  static override readonly skin: Skin = FristZhdPicSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override clear(): void {
    this.back.visible = true;
    this.content.visible = false;
  }

  protected override draw(hero: HeroVo): void {
    this.back.visible = false;
    this.content.visible = true;
    drawHeroCard(this, hero);
  }
}

/** One of the opponent's cards. It lies face down until the player turns it over. */
export class FristZhdPic4 extends FristZhdPic {
  constructor() {
    super();
    this.back.source = '265_json.265_37';
  }

  /** Lets the card shine after the player has chosen it, until the server reveals the hero. */
  set isChosen(on: boolean) {
    this.bg3.visible = on;
  }

  /** Turns the card over to show a hero. */
  show(hero: HeroVo): void {
    this.isChosen = false;
    EffectUtil.playMc('lizi02', 70, 98, this);
    turnOver(this, () => {
      this.data = hero;
    });
  }
}

export interface FristZhdPic1 extends Parts<typeof FristZhdPic1Skin> {}

/** One of the player's heroes, who can be registered. */
export class FristZhdPic1 extends ListRenderer<HeroVo> {
  static override readonly skin = FristZhdPic1Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    drawHeroCard(this, hero);
    this.fight.visible = this.dim.visible = FristZhdData.instance.xuanzhRoles(hero);
  }
}

export interface FristZhdPic2 extends Parts<typeof FristZhdPic2Skin> {}

/** One of the heroes that the opponent has registered. */
export class FristZhdPic2 extends ListRenderer<HeroVo> {
  static override readonly skin = FristZhdPic2Skin;

  protected override draw(hero: HeroVo): void {
    drawHeroCard(this, hero);
    this.bg3.visible = FristZhdData.instance.banned.includes(hero.heroId);
  }
}
