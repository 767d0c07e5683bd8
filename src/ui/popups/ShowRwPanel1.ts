import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { showRwRender } from '../cells/BossRWRender';
import { thingsOf } from '../cells/things';
import { showRewards } from '../rewards';
import { Popup } from './Popup';
import { ShowRwPanel1Skin } from './skins';

const CHEST = 1002517;
const COLUMNS = 4;
/** Distance from one cell to the next. */
const STEP = 120;
/** Height of a row: a cell, and a name of two lines. */
const ROW = 142;
/** Height of the list at most. From the fourth row on it scrolls, and the next row peeps out. */
const MOST_IN_VIEW = 480;
/** What the list's ground (`RIM`) and the panel with title and button (`FRAME`) add to its height. */
const RIM = 48;
const FRAME = 305;
/** The y of the panel's middle. */
const MIDDLE = 540;
/** Height of the line under the title, with the room around it. */
const SUBTITLE = 50;

export interface ShowRwPanel1 extends Parts<typeof ShowRwPanel1Skin> {}

/** Shows in a grid what a chest or a pack holds. The player only looks into it, and has not won it yet. */
export class ShowRwPanel1 extends Popup {
  static override readonly skin = ShowRwPanel1Skin;

  static get instance(): ShowRwPanel1 {
    return only(ShowRwPanel1);
  }

  override readonly above = true;

  constructor() {
    super();
    for (const part of [this.btn1, this.bg]) part.on('tap', this.close, this);
  }

  /** `title` names the chest. Without it the title is the one for any chest. */
  show(contents: string | undefined, title = lang(CHEST), subtitle = ''): void {
    if (!contents) return;
    this.title.text = title;
    this.lb0.text = subtitle;
    const things = thingsOf(contents);
    this.fit(things.length, subtitle ? 0 : SUBTITLE);
    showRewards(this.list, things, showRwRender);
    this.bar.scrollV = 0;
    this.open();
  }

  private fit(count: number, saved: number): void {
    const { bar, bg, btn1, group, img, list } = this;
    // A row that is not full stands in the middle.
    list.x = (Math.max(0, COLUMNS - count) * STEP) / 2;
    bar.height = Math.min(Math.ceil(count / COLUMNS) * ROW, MOST_IN_VIEW);
    bar.y = 437 - saved;
    img.height = bar.height + RIM;
    img.y = 412 - saved;
    bg.height = img.height + FRAME - saved;
    btn1.y = img.y + img.height + 44;
    group.y = MIDDLE - bg.y - bg.height / 2;
  }

  override close(): void {
    super.close();
    // The tutorial of the chests may be waiting for this.
    if (FunVo.isFunPoint(Fun.campaignChests)) tutorial.did('chestRewards.close');
  }
}
