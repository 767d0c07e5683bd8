/*
 * Shows the rewards for points in two lanes and lets the player claim them or buy the paid lane.
 * Opening the page requests the state; the answer raises `taskInfoChange`, which redraws the
 * texts, the button and the list. The rows hold no state of their own: they read the lanes from
 * `FristZhdData`, and a claim comes back to the page through the same counter.
 */
import { TimeHdData } from '../../activity/TimeHdData';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { LaneRow } from '../../tasks/LaneRow';
import type { LanesVo } from '../../tasks/LanesVo';
import { LANE_ROW } from '../../tasks/laneSkins';
import { AutoUtil } from '../../ui/AutoUtil';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FristZhdRenderSkin } from './cardSkins';
import { FristZhdData, SEASON } from './FristZhdData';
import { FristZhdDefinition } from './FristZhdDefinition';
import { FristZhdJfEvent, FristZhdJfEvent1 } from './FristZhdEvents';
import { FristZhdTip } from './FristZhdTip';
import { FristZhdPanelSkin } from './skins';

const [BUY, BOUGHT] = [1007930, 1007952];
const OVER = 100225;
const [LOCKED, OWNED] = ['265_json.265_20', '265_json.265_19'];
/** How many rows are in view when the page scrolls to one. */
const BELOW = 5;

/** Offers the paid lane, as long as the season runs. */
function sellLane(): void {
  // Both the page and its rows call this, so the check for an owned lane sits here. Any type other
  // than 0 ends it.
  if (FristZhdData.instance.type !== 0) return;
  if (TimeHdData.instance.isOn({ activity: SEASON })) FristZhdTip.instance.show();
  else ErrorCode.addCode(OVER);
}

/**
 * Merges with the class of the same name and gives it typed fields for the parts of its skin.
 */
export interface FristZhdPanel extends Parts<typeof FristZhdPanelSkin> {}

/** The rewards for points: a free lane, and a paid one. */
export class FristZhdPanel extends UIComponent {
  static override readonly skin = FristZhdPanelSkin;

  /**
   * True from the opening until the list has scrolled once, so that later updates, such as a
   * claim, do not move the list under the player's finger.
   */
  private isOpening = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = FristZhdRender;
    for (const part of [this.pass, this.buyBtn]) part.on('tap', sellLane);
    watch(this, FristZhdData.instance, 'taskInfoChange', this.showLanes);
  }

  override create(): void {
    super.create();
    this.isOpening = true;
    dispatch(new FristZhdJfEvent());
  }

  private showLanes(): void {
    const { lanes, jifen, type } = FristZhdData.instance;
    const isOwned = type > 0;
    this.points.text = `${lang(1007949)}：${jifen}`;
    this.note.text = lang(1007929);
    this.pass.source = isOwned ? OWNED : LOCKED;
    this.buyBtn.label = lang(isOwned ? BOUGHT : BUY);
    AutoUtil.setBtnEabled(this.buyBtn, !isOwned);
    showRecords(this.list, lanes.free, this.none);
    // Points of 0 may just mean that the answer is still to come. The flag then stays set, and the
    // next update can scroll.
    if (!this.isOpening || jifen === 0) return;
    this.isOpening = false;
    // The place counts rows, so it is multiplied by the row height: place 7 scrolls by seven rows.
    AutoUtil.showScrollerEft(this.bar, LANE_ROW * lanes.placeOfInterest(BELOW));
  }
}

export interface FristZhdRender extends Parts<typeof FristZhdRenderSkin> {}

/** The rewards for a number of points, with the rank that they bring. */
export class FristZhdRender extends LaneRow {
  static override readonly skin = FristZhdRenderSkin;

  /**
   * Builds the lanes anew on each access, so a row sees the present claims and ownership.
   */
  protected get lanes(): LanesVo {
    return FristZhdData.instance.lanes;
  }

  protected claim({ level }: TaskBoxVo): void {
    // The request carries the level, not the table id of the box; the answer brings the ids.
    dispatch(new FristZhdJfEvent1({ id: level }));
  }

  protected sell(): void {
    sellLane();
  }

  protected override draw(box: TaskBoxVo): void {
    super.draw(box);
    // The badge belongs to the points that this row demands, not to those of the player.
    const rank = FristZhdDefinition.instance.rankOf(box.value);
    this.mark.source = rank ? `265_json.${rank.picture}` : '';
  }
}
