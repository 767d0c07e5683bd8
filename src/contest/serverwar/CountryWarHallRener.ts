/*
 * Draws one seat of the hall in a list cell and sends a like when its button is tapped. `draw`
 * takes a record without `pid` as an empty seat and shows or hides the parts to match. The colour
 * of the name and the state of the button come from the shared `CountryWarData`.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { type CountryRankVo, CountryWarData } from './CountryWarData';
import { CountryWarLikeEvent } from './CountryWarEvents';
import { CountryWarHallRenerSkin } from './rowSkins';

const VACANT = 1006570;
const COLOR = { own: 0x7fe0ff, other: 0xffffff };

export interface CountryWarHallRener extends Parts<typeof CountryWarHallRenerSkin> {}

/** One of the best players of the war, whom others can like, or an empty seat. */
export class CountryWarHallRener extends ListRenderer<CountryRankVo> {
  static override readonly skin = CountryWarHallRenerSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // Reads `vo` at the time of the tap, so the like goes to the player the cell holds then. The
    // button is hidden in an empty seat, so there is a `pid` to send.
    this.btn.on('tap', () => dispatch(new CountryWarLikeEvent({ pid: this.vo!.pid })));
  }

  protected override draw({
    pid,
    name,
    countryId,
    picture,
    rank = 0,
    mvp = 0,
    like = 0,
  }: CountryRankVo): void {
    const isTaken = !!pid;
    const war = CountryWarData.instance;
    this.medal.visible = isTaken && rank <= 3;
    this.medal.source = `ui_json.ui_8${rank}`;
    this.vacant.visible = !isTaken;
    this.role.show(isTaken ? AutoUtil.getMovieClipStr(picture) : '');
    this.nameLb.text = isTaken ? playerName({ sid: countryId, name }) : lang(VACANT);
    this.nameLb.color = war.isOwn(pid) ? COLOR.own : COLOR.other;
    this.mvpLb.visible = this.btn.visible = isTaken;
    this.mvpLb.text = `MVP：${lang(1006526, mvp)}`;
    this.btn.label = String(like);
    // Depends on the shared count, not on the `like` of this record, so seats drawn together are
    // enabled or disabled alike.
    this.btn.enabled = war.like > 0;
  }
}
