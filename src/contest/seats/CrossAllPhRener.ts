/*
 * Draws the players who held the seats when the contest ended, as list rows and as pedestals, and
 * lets the player like them. Both renderers pass a tap to the shared `like`, which checks the
 * limit on the client before it sends an event. The list may give a renderer another seat at any
 * time, so `draw` sets the visible parts anew for held and vacant seats alike.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { showRank } from '../../ui/ranks';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CrossAllPhRener1Skin, CrossAllPhRenerSkin } from './placeSkins';
import { type CrossAllVo, SeatData } from './SeatData';
import { CrossAllPHEvent } from './SeatEvents';

const LIKES = 224;
const ENOUGH = 100247;

function like({ rank }: CrossAllVo): void {
  const { dzNum, sid } = SeatData.instance;
  // Once the number of likes given has reached the limit, no request is sent and a message appears
  // instead.
  if (dzNum < tuning(LIKES)) dispatch(new CrossAllPHEvent({ rank, area: sid }));
  else ErrorCode.addCode(ENOUGH);
}

export interface CrossAllPhRener extends Parts<typeof CrossAllPhRenerSkin> {}

/** A player who held a seat at the end, with their portrait. */
export class CrossAllPhRener extends ListRenderer<CrossAllVo> {
  static override readonly skin = CrossAllPhRenerSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // Reads `vo` at the time of the tap, so the like goes to the seat shown now. Without a seat
    // the tap does nothing.
    this.btn.on('tap', () => this.vo && like(this.vo));
  }

  protected override draw(seat: CrossAllVo): void {
    const { name, picture, titleId = 0, num = 0, rank } = seat;
    const isHeld = !!name;
    this.head.visible = this.btn.visible = isHeld;
    this.vacant.visible = !isHeld;
    // A vacant seat skips this, and the head may keep the previous player's values. That does no
    // harm, because it is hidden above.
    if (isHeld) {
      this.head.sex = picture ?? 0;
      this.head.titleId = titleId;
      this.head.lv = '';
    }
    this.nameLb.text = isHeld ? playerName(seat) : lang(1007417);
    fitText(this.nameLb, 17, 12);
    this.rank.text = rank;
    this.btn.label = String(num);
    this.btn.enabled = !seat.like;
  }
}

export interface CrossAllPhRener1 extends Parts<typeof CrossAllPhRener1Skin> {}

/** One of the first three players, on a pedestal. */
export class CrossAllPhRener1 extends ListRenderer<CrossAllVo> {
  static override readonly skin = CrossAllPhRener1Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', () => this.vo && like(this.vo));
  }

  protected override draw(seat: CrossAllVo): void {
    const { name, picture = 0, num = 0, rank } = seat;
    this.btn.visible = !!name;
    this.vacant.visible = !name;
    // A vacant place passes an empty name, so that the figure of an earlier holder does not stay
    // on the pedestal.
    this.role.show(name ? AutoUtil.getMovieClipStr(picture) : '');
    this.nameLb.text = name ? playerName(seat) : lang(1007417);
    showRank(this.medal, this.rank, rank);
    this.btn.label = String(num);
    this.btn.enabled = !seat.like;
  }
}
