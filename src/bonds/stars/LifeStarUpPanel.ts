/*
 * Lets the player pick a hero of the line-up and one of six places, then change or raise the star
 * there. The hero is kept in LifeStarData as selectPid, the place in this page, and draw()
 * rebuilds everything from these two. Changes are not made here: raise() dispatches an event, and
 * the page redraws when the counters in LifeStarData or RoleData rise. LifeStarData renews its
 * list of worn stars before it announces an update, so wornAt() is current by then.
 */
import { Constants } from '../../core/Constants';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, thingsOf } from '../../ui/cells/things';
import { canPay } from '../../ui/holdings';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { openWindow } from '../../ui/window/openWindow';
import { LifeStarUpPanelSkin, StarHeroSkin } from './itemSkins';
import { LifeStarData } from './LifeStarData';
import { LifeStarLevelEvent } from './LifeStarEvents';
import { LifeStarWearPanel } from './LifeStarWearPanel';
import { DUST, heroPlacesWait, isHighest, placeWaits, team } from './starDots';

/**
 * Must equal StarTab.sky in LifeStarModule.ts.
 */
const SKY_TAB = 2;
const SHORT = 1358;

export interface StarHero extends Parts<typeof StarHeroSkin> {}

/** A hero of the line-up. */
export class StarHero extends ListRenderer<HeroVo> {
  static override readonly skin = StarHeroSkin;

  protected override draw(hero: HeroVo): void {
    this.frame.source = frameOf(hero.quality);
    this.pic.source = `${hero.pic}_png`;
    this.glow.visible = hero.id === LifeStarData.instance.selectPid;
    this.note.visible = heroPlacesWait(hero);
  }
}

export interface LifeStarUpPanel extends Parts<typeof LifeStarUpPanelSkin> {}

/** The page with the six stars that a hero wears. The player can change and raise them. */
export class LifeStarUpPanel extends UIComponent {
  static override readonly skin = LifeStarUpPanelSkin;

  /** The selected place, from 1 to 6. */
  private at = 1;

  constructor() {
    super();
    this.touchThrough = true;
    this.heroes.cellClass = StarHero;
    onRecordTap(this.heroes, ({ id }: HeroVo) => {
      // A tap on the hero already shown is ignored, as turnTo would move the selection to another
      // place.
      if (id !== LifeStarData.instance.selectPid) this.turnTo(id);
    });
    // Places count from 1 and cells from 0, hence the shift here and in draw().
    for (const [i, cell] of this.places.entries()) cell.on('tap', () => this.choose(i + 1));
    this.changeBtn.on('tap', () => this.change());
    this.btn1.on('tap', () => this.raise(1));
    this.btn10.on('tap', () => this.raise(10));
  }

  private get places() {
    return [this.place1, this.place2, this.place3, this.place4, this.place5, this.place6];
  }

  override childrenCreated(): void {
    super.childrenCreated();
    const stars = LifeStarData.instance;
    hear(this, stars, 'update', this.draw);
    hear(this, stars, 'upChange', this.celebrate);
    hear(this, RoleData.instance, ['update', 'stardust'], this.draw);
  }

  override create(): void {
    const { selectPid } = LifeStarData.instance;
    const heroes = team();
    // Keeps the hero from the last visit if they are still in the line-up, otherwise takes the
    // first. An empty line-up gives 0, which stands for no hero.
    this.turnTo((heroes.find(({ id }) => id === selectPid) ?? heroes[0])?.id ?? 0);
  }

  private turnTo(hero: number): void {
    const stars = LifeStarData.instance;
    stars.selectPid = hero;
    // Selects the lowest place that holds a star: with stars in places 5 and 3 it is 3, with none
    // it is 1. getLifeByHeroId returns a new array, so sorting it leaves the shared list as it
    // was.
    this.at = stars.getLifeByHeroId(hero).sort((a, b) => a.position - b.position)[0]?.position ?? 1;
    this.draw();
  }

  private draw(): void {
    const stars = LifeStarData.instance;
    const hero = stars.selectPid;
    showRecords(this.heroes, team());
    this.hero.show(RoleData.instance.getHero(hero)?.pic);
    for (const [i, cell] of this.places.entries()) {
      // An empty place gets undefined, which clears the cell.
      cell.data = stars.wornAt(hero, i + 1);
      cell.note.visible = placeWaits(hero, i + 1);
    }
    const cell = this.places[this.at - 1]!;
    Object.assign(this.ring, { visible: true, x: cell.x + 50, y: cell.y + 43 });
    this.showStar();
  }

  private showStar(): void {
    const star = LifeStarData.instance.wornAt(LifeStarData.instance.selectPid, this.at);
    this.group.visible = !!star;
    this.tell.visible = !star;
    if (!star) return;
    const atTop = isHighest(star);
    const [code = '', value = 0] = star.getEffetAll()[0] ?? [];
    const write = (level: number) =>
      AttributeDefinition.instance.getNameAtt2(code, (value / star.level) * level);
    this.now.text = `${star.name} ${lang(1003427, star.level)}`;
    this.effect.text = write(star.level);
    this.next.text = atTop ? lang(1001131) : `${star.name} ${lang(1003427, star.level + 1)}`;
    this.gain.text = atTop ? '' : write(star.level + 1);
    for (const part of [this.btn1, this.btn10, this.dust, this.dustPic]) part.visible = !atTop;
    this.dust.runs = AutoUtil.getCountStr(RoleData.instance.stardust, DUST);
  }

  /** Selects a place. If it is empty, opens the stars that fit there, or the sky's page if there are none. */
  private choose(place: number): void {
    const stars = LifeStarData.instance;
    this.at = place;
    // The selection is drawn before another panel may open, so the ring already marks the new
    // place.
    this.draw();
    if (!stars.wornAt(stars.selectPid, place)) this.change();
  }

  private change(): void {
    const stars = LifeStarData.instance;
    if (!stars.selectPid) return;
    // The panel opens if there is a star here to replace or take off, or if the bag has a type
    // that this hero doesn't wear yet. Otherwise the player is sent to find stars.
    const hasAny = stars.wornAt(stars.selectPid, this.at) || stars.hasNotOn(stars.selectPid);
    if (hasAny) LifeStarWearPanel.instance.show(stars.selectPid, this.at);
    else openWindow(Constants.UI_ID_LIFESTAR, SKY_TAB);
  }

  private raise(count: number): void {
    const stars = LifeStarData.instance;
    const star = stars.wornAt(stars.selectPid, this.at);
    // The price checked is DUST once, for one level as well as for ten.
    if (star && canPay(thingsOf(`[stardust:0:${DUST}]`), SHORT))
      dispatch(new LifeStarLevelEvent({ starPid: star.id, count }));
  }

  /** Plays the effect on the raised star. The player may be looking at another star or hero by now. */
  private celebrate(): void {
    // Draws first, so that the cells hold the current stars when they are searched.
    this.draw();
    // Compares the objects themselves, which works because changeLv raises the star in place. The
    // test for vo keeps an empty cell from matching when raised is undefined.
    const cell = this.places.find(({ vo }) => vo && vo === LifeStarData.instance.raised);
    if (!cell) return;
    EffectUtil.showOver(cell, 'equip_mc_ll', 50, 43);
  }
}
