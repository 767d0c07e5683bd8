/*
 * Shows a team as a row of heroes that scrolls, and tells the owner which hero is chosen. `show`
 * turns the received records into the `HeroVo` that the cells draw, then chooses the first. The
 * choice is kept in `SingleRoleData.anniuNum`, outside the strip, and the cells read it when they
 * draw.
 */
import { UnitDefinition } from '../../../core/tables/UnitDefinition';
import { Component, ease, type Parts, stopTweens, tween } from '../../../engine';
import type { HeroVo } from '../../../heroes/HeroVo';
import { RolePic } from '../../../ui/cells/RolePic';
import { RolePic3Skin } from '../../../ui/cells/skins';
import { onRecordTap, showRecords } from '../../../ui/records';
import type { SingleHero } from '../SingleHero';
import { SingleRoleData } from '../SingleRoleData';
import { HeroStripSkin } from './cellSkins';

const IN_VIEW = 4;
const STEP = 100;
/** The places in a team that belong to substitutes. */
const SUBSTITUTES = { from: 6, to: 8 };

export interface SingleRoleRender extends Parts<typeof RolePic3Skin> {}

/** A hero of the strip. */
export class SingleRoleRender extends RolePic {
  static override readonly skin = RolePic3Skin;

  protected override draw(hero: HeroVo): void {
    super.draw(hero);
    this.sub.visible = hero.teamPos >= SUBSTITUTES.from && hero.teamPos <= SUBSTITUTES.to;
    this.select.visible = hero.id === SingleRoleData.instance.anniuNum;
  }
}

/**
 * The player's own values are laid over the hero from the table. `id` becomes the `heroPid`, by
 * which `choose` finds the hero again. Places count from 1, so the sixth hero, with index 5, gets
 * place 6 and is marked as a substitute.
 */
function heroOf({ heroInfo }: SingleHero, i: number): HeroVo {
  const { heroPid, heroid, level, star, stage, awakenLv } = heroInfo;
  const known = { id: heroPid, level, star, stages: stage, awakenLv, teamPos: i + 1 };
  return Object.assign(UnitDefinition.instance.getHero(heroid), known);
}

export interface HeroStrip extends Parts<typeof HeroStripSkin> {}

/** Another player's team, in which one hero can be chosen. Dormant, like everything in this folder. */
export class HeroStrip extends Component {
  static override readonly skin = HeroStripSkin;

  private team: readonly SingleHero[] = [];
  private chosen: (hero: SingleHero) => void = () => {};

  constructor() {
    super();
    this.list.cellClass = SingleRoleRender;
    this.leftBtn.on('tap', () => this.go(-1));
    this.rightBtn.on('tap', () => this.go(1));
    onRecordTap(this.list, (hero: HeroVo) => this.choose(hero.id));
  }

  /** Shows a team and chooses its first hero. `chosen` is called with each hero that is chosen. */
  show(team: readonly SingleHero[], chosen: (hero: SingleHero) => void): void {
    this.team = team;
    this.chosen = chosen;
    this.leftBtn.visible = this.rightBtn.visible = team.length > IN_VIEW;
    this.bar.scrollH = 0;
    showRecords(this.list, team.map(heroOf));
    // For an empty team the callback isn't called, and `anniuNum` keeps its value.
    if (team[0]) this.choose(team[0].heroInfo.heroPid);
  }

  private choose(heroPid: number): void {
    const hero = this.team.find(({ heroInfo }) => heroInfo.heroPid === heroPid);
    if (!hero) return;
    // The id has to be set before the refresh, since the cells compare themselves with it.
    SingleRoleData.instance.anniuNum = heroPid;
    this.list.refresh();
    this.chosen(hero);
  }

  private go(steps: 1 | -1): void {
    // A position between two steps is rounded up first. From 150 the right arrow aims at step 3
    // and the left one at step 1. With six heroes the last step is 2, so the right arrow stops at
    // 200.
    const at = Math.ceil(this.bar.scrollH / STEP) + steps;
    const last = Math.max(0, this.team.length - IN_VIEW);
    // A running tween would compete with the new one for `scrollH`.
    stopTweens(this.bar);
    tween(this.bar).to({ scrollH: STEP * Math.min(last, Math.max(0, at)) }, 240, ease.quadOut);
  }
}
