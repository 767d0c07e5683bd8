/*
 * Draws `TopIconData.list3` as a scrolling column and follows two counters of that data.
 * `listUpdate3` leads to `columnChange`, which fills the rows and then decides on the arrow and
 * the effect. `listUpdate4` leads to `columnNotes`, which fills the rows alone. Taps on icons go
 * back to `TopIconData.onTap`.
 */
import { Channel } from '../../core/boot/Channel';
import { hear, watch } from '../../core/mvc/life';
import { Component, type List, list, type Parts, scroller, skin } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { MovieClip } from '../../ui/anim/MovieClip';
import { onRecordTap, showRecords } from '../../ui/records';
import { TopIconData, type TopVo } from './TopIconData';
import { TopIconRender1 } from './TopIconRender1';

/** Number of icons that fit. */
const COLUMN = 4;
/** Distance from one icon to the next. */
const STEP = 88;

/**
 * Four steps of 88 take 352 of the 378, so a fifth icon shows only its top 26 until the player
 * scrolls.
 */
const EventColumnSkin = skin(96, 420, {
  bar: scroller({ width: 96, height: 378 }, { list: list({ x: 4 }) }),
});

export interface EventColumn extends Parts<typeof EventColumnSkin> {}

/** The events that run, one below the other on the main screen. An arrow shows if there are more. */
export class EventColumn extends Component {
  static override readonly skin = EventColumnSkin;

  /**
   * `declare` narrows the type without emitting a field that could overwrite the part from the
   * skin.
   */
  declare list: List<TopVo>;
  /**
   * The negative `scaleY` turns the clip upside down.
   */
  private readonly downBtn = Object.assign(new MovieClip('shangfanye'), { scaleX: 0.7, scaleY: -0.7 });
  private eft2: FrameMovieClip | undefined;

  protected override childrenCreated(): void {
    this.list.cellClass = TopIconRender1;
    this.list.touchEnabled = false;
    // `vgap` is part of the distance in `STEP`; change both together.
    AutoUtil.setList(this.list, { type: 1, vgap: -8 }, [], this.bar);
    AutoUtil.add(this.downBtn, this, 48, 394);
    this.downBtn.on('tap', this.scrollColumn, this);
    onRecordTap(this.list, (icon: TopVo) => TopIconData.instance.onTap(icon));
    const icons = TopIconData.instance;
    watch(this, icons, 'listUpdate3', this.columnChange);
    hear(this, icons, 'listUpdate4', this.columnNotes);
  }

  /**
   * Fills the rows itself, because `addIcon3` raises just one of the two counters per change.
   */
  private columnChange(): void {
    this.columnNotes();
    const { length } = TopIconData.instance.list3;
    this.downBtn.visible = length > COLUMN;
    if (length > 0 && !Channel.is_sh) {
      // Created for the first icon, then reused whenever the column fills again.
      this.eft2 ??= new FrameMovieClip('shanguang03', undefined, -1);
      AutoUtil.add(this.eft2, this, 48, 40);
    } else AutoUtil.remove(this.eft2);
  }

  private columnNotes(): void {
    showRecords(this.list, TopIconData.instance.list3);
  }

  private scrollColumn(): void {
    // With 5 icons, the fewest that show the arrow, this is 88 × 2 = 176.
    const last = STEP * (TopIconData.instance.list3.length - 3);
    AutoUtil.setListYd(this.bar, 0, this.bar.scrollV + 50, 200, last);
  }
}
