/*
 * Fills the result page of a peak contest duel from the points before and after it. `WarResult`
 * sets `leave`, then calls `show`, which also settles who has won. As the inherited `waits` stays
 * true, the result hides its own buttons and does not count down, so this page's button has to
 * close it.
 */
import { FristZhdData } from '../../contest/peak/FristZhdData';
import { FristZhdDefinition, signed, standingOf } from '../../contest/peak/FristZhdDefinition';
import { later } from '../../core/mvc/life';
import { greenOnDark, lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { WarData } from '../WarData';
import { ResultPage, showLord } from './ResultPage';
import { BAR, PointsPageSkin } from './skins';

export interface PointsPage extends Parts<typeof PointsPageSkin> {}

/** The result of a duel in the peak contest. The player has won it if their points have risen. */
export class PointsPage extends ResultPage {
  static override readonly skin = PointsPageSkin;
  /**
   * The prizes start at this y, lower than the usual 701.
   */
  override readonly end = 866;

  protected override childrenCreated(): void {
    // `leave` is looked up at the tap, because the result replaces the empty default after
    // creating the page.
    this.nextBtn1.on('tap', () => this.leave());
  }

  show(): void {
    const war = WarData.instance;
    const { code, code2, lianshNum } = FristZhdData.instance;
    // This must be set during `show`, as the result picks its title, sound and prizes by it
    // afterwards.
    war.warResult = FristZhdData.instance.hasWon;
    showLord(this.pic0, this.nameLb, war.atkInfo);
    showLord(this.pic1, this.nameLb0, war.defInfo);
    this.fristLb.html = `(${lang(1007949)}${greenOnDark(signed(code2 - code))})`;

    const rank = FristZhdDefinition.instance.rankOf(code2);
    const { text, part } = standingOf(code, code2);
    // Without a rank for the new points, picture and name stay empty.
    this.img4.source = rank ? `265_json.${rank.picture}` : '';
    this.note4.text = rank?.segment_name ?? '';
    this.lb0.text = text;
    this.hp0.visible = part > 0;
    this.hp0.width = BAR.points * part;
    this.note5.visible = this.img5.visible = lianshNum > 0;
    this.note5.text = lang(1007953, lianshNum);
    this.eft.show(war.warResult ? 'jindutiao' : '');
    later(this, 1000, () => this.eft.show());
  }
}
