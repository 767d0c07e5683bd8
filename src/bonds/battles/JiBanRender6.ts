/*
 * Draws one hero's battle inside an expanded bond and lets the player pick its difficulty. The
 * chosen grade is kept in `JiBanData.mqlvList`, not in the cell, so it survives redraws and is the
 * level that `bondBattle` sends when the battle starts. A tap on a star goes through `choose`, and
 * a tap on the button hands the bond and hero to `fightFor`, which checks the tries.
 */
import { tuning } from '../../core/tables/ConfigDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { type BondBattle, JiBanData } from '../JiBanData';
import { GRADES, type Grade } from '../JiBanGqDefinition';
import { fightFor } from './bondBattle';
import { JiBanRender6Skin } from './skins';

const LEFT = 1008288;
const TOO_HARD = 1008290;
/** Tuning value: battles that a hero has each day. */
const A_DAY = 560;

export interface JiBanRender6 extends Parts<typeof JiBanRender6Skin> {}

/** The bond battle of a hero, with the difficulty, the battles left today and a button to start. */
export class JiBanRender6 extends ListRenderer<BondBattle> {
  static override readonly skin = JiBanRender6Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    for (const grade of GRADES) this.starOf(grade).on('tap', () => this.choose(grade));
    this.lb1.on('tap', () => this.vo && fightFor(this.vo));
  }

  /**
   * Grades count from 1 but the star parts from 0, so grade 3 is `starPic2`.
   */
  private starOf(grade: Grade) {
    return this[`starPic${(grade - 1) as 0 | 1 | 2 | 3 | 4 | 5}`];
  }

  protected override draw({ heroId }: BondBattle): void {
    const { mqlvList, mqZhdNum } = JiBanData.instance;
    this.pic.source = `${UnitDefinition.instance.getHero(heroId).pic}_268_png`;
    // Stars up to the chosen grade are lit: grade 3 lights the first three. A hero without a
    // choice has grade 1.
    for (const grade of GRADES)
      this.starOf(grade).source = grade <= (mqlvList[heroId] ?? 1) ? 'ui_json.star' : 'ui_json.starOff';
    this.num.text = `${lang(LEFT)} ${mqZhdNum[heroId] ?? 0}/${tuning(A_DAY)}`;
  }

  /** Selects a difficulty. The hero needs at least as many stars. */
  private choose(grade: Grade): void {
    if (!this.vo) return;
    const { heroId } = this.vo;
    const hero = RoleData.instance.getHeroByHeroId(heroId);
    if (hero && hero.star < grade) {
      ErrorCode.addLanguage(TOO_HARD, grade);
      return;
    }
    // Writing to the list does not redraw this cell by itself, so it is drawn again by hand.
    JiBanData.instance.mqlvList[heroId] = grade;
    this.draw(this.vo);
  }
}
