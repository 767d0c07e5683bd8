import { Component, type Parts } from '../../engine';
import { centreRow } from '../../ui/placing';
import { ArenaStepDefinition } from '../ArenaStepDefinition';
import { ArenaStepPicSkin } from './badgeSkins';

/** From this grade on the stars are a number and have no slots. */
export const TOP = 20;

export interface ArenaStepPic extends Parts<typeof ArenaStepPicSkin> {}

/** The badge of a grade, with the stars that a player has in it. */
export class ArenaStepPic extends Component {
  static override readonly skin = ArenaStepPicSkin;

  setData(grade: number, stars: number): void {
    const { pic, name, star: slots } = ArenaStepDefinition.instance.row(grade);
    const isTop = grade >= TOP;
    this.lv.source = `211_json.211_${pic}`;
    this.lvTxt.text = name;
    this.wzLb.visible = this.wzStar.visible = isTop;
    this.wzLb.text = stars;
    const row = [this.star0, this.star1, this.star2, this.star3, this.star4];
    for (const [i, star] of row.entries()) {
      star.visible = !isTop && i < slots;
      star.source = i < stars ? 'ui_json.star' : 'ui_json.starOff';
    }
    centreRow(row, -2, this.lv.x + this.lv.width / 2);
    this.setOtherVisible(true);
  }

  /** Shows or hides everything except the badge itself. */
  setOtherVisible(visible: boolean): void {
    this.rest.visible = visible;
  }
}
