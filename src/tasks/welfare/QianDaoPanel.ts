/*
 * Shows the sign-in days of the month and the chests for signed days, and turns taps into
 * requests. `WelfareData` holds the state: opening the page asks for it, and each change of
 * `qianDaoupdate` redraws both lists, the counter and the bar. The first redraw with days in it
 * also scrolls to today. A tap on a day leads to a preview, a free sign-in or a paid one,
 * depending on how the day compares with `signDay`.
 */
import { later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { fillBar } from '../../ui/anim/fillBar';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { tint } from '../../ui/kit';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBelow } from '../../ui/moreBelow';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { barWidth, ChestCell } from '../ChestCell';
import { EveryDayRewardDefinition, type EveryDayRewardVo, type EveryDayVo } from './EveryDayDefinition';
import { QianDaoPanelSkin, QianDaoRenderSkin, SEGMENT } from './skins';
import { WelfareData } from './WelfareData';
import { QianDaoEvent, QianDaoLQEvent, QianDaoRWLQEvent } from './WelfareEvents';

const [SIGNED, DAYS, CHEST, PREVIEW, SIGN_AGAIN] = [1004707, 1004723, 1004708, 1004716, 1004840];
/** Label of a day in the list. */
const DAY = '第{1}天';
const PRICE = 102;
const TOO_LITTLE_GOLD = 100120;

export interface QianDaoPanel extends Parts<typeof QianDaoPanelSkin> {}

/** The sign-in page: the days of this month with their rewards, and chests for a number of signed days. */
export class QianDaoPanel extends UIComponent {
  static override readonly skin = QianDaoPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    pointBelow(this.bar);
    this.list.cellClass = QianDaoRender;
    this.chests.cellClass = QianDao1Render;
    onRecordTap(this.list, tapDay);
    onRecordTap(this.chests, openChest);
    watch(this, WelfareData.instance, 'qianDaoupdate', this.showDays);
  }

  override create(): void {
    // Set before the request, so that the redraw which follows it knows that it must scroll.
    this.isNew = true;
    dispatch(new QianDaoEvent());
  }

  /** Whether the page has just opened and must still scroll to today. */
  private isNew = false;

  private showToday(): void {
    this.isNew = false;
    const { list1, signDay } = WelfareData.instance;
    // Cells are matched to days by their index in `list1`. If no row is today's, the index is -1,
    // the cell is undefined and the page stays where it is. Otherwise the lower edge of today's
    // cell is brought to the lower edge of the view: a cell at 700 with a height of 120 in a view
    // of 500 gives 320, kept between 0 and `maxV`.
    const today = this.list.cellsOf(QianDaoRender)[list1.findIndex(({ day }) => day === signDay)];
    if (today)
      this.bar.scrollV = Math.min(this.bar.maxV, Math.max(0, today.y + today.height - this.bar.height));
  }

  private showDays(): void {
    const { list1, signSet } = WelfareData.instance;
    // Scrolling needs the cells that `showRecords` creates further down, so it is put off. With an
    // empty list the flag stays set and a later update does the scrolling.
    if (this.isNew && list1.length > 0) later(this, 0, this.showToday);
    const { chests } = EveryDayRewardDefinition.instance;
    showRecords(this.list, list1);
    showRecords(this.chests, chests);
    this.lb.runs = [{ text: `${lang(SIGNED)} ` }, { text: lang(DAYS, signSet.length), color: tint.good }];
    const days = chests.map(({ day }) => day);
    // The bar takes the number of signed days, which need not be consecutive, against the days at
    // which the chests open.
    fillBar(this.rate, barWidth(signSet.length, days, SEGMENT));
  }
}

function tapDay(row: EveryDayVo): void {
  const { signDay, signSet, isSignDayOver } = WelfareData.instance;
  // `signSet` holds row ids, while `signDay` is a day of the month. In a set of type 2, day 5 has
  // the id 65, so the two must not be mixed. Days already signed and days to come only show their
  // reward.
  if (signSet.includes(row.id) || row.day > signDay) {
    const [thing] = thingsOf(row.reward);
    if (thing) ShowRewardPanel.instance.show(thing);
    return;
  }
  // The request carries the row id although its field is called `signDay`. Today's sign-in and a
  // paid one send the same event.
  const sign = () => dispatch(new QianDaoLQEvent({ signDay: row.id }));
  // With a `signDay` of 10, day 10 is signed at once, while an unsigned day 8 costs gold and is
  // sent only after the player agrees.
  if (row.day === signDay) {
    // After midnight, `signDay` is yesterday. Signing it would cost gold as a missed day, so the new day is requested
    // first.
    if (isSignDayOver) dispatch(new QianDaoEvent());
    else sign();
  } else if (RoleData.instance.gold < tuning(PRICE)) ErrorCode.addCode(TOO_LITTLE_GOLD);
  else ask(lang(SIGN_AGAIN, tuning(PRICE)), { ok: sign });
}

function openChest({ id, reward }: EveryDayRewardVo): void {
  const welfare = WelfareData.instance;
  // A chest that can be opened is claimed, one still out of reach shows what is in it, and one
  // already opened does nothing.
  if (welfare.canOpenChest(id)) dispatch(new QianDaoRWLQEvent({ signRewardId: id }));
  else if (!welfare.signReward.includes(id)) ShowRwPanel1.instance.show(reward, lang(PREVIEW));
}

export interface QianDaoRender extends Parts<typeof QianDaoRenderSkin> {}

/** A day of the month: signed, missed, today or still to come. */
export class QianDaoRender extends ListRenderer<EveryDayVo> {
  static override readonly skin = QianDaoRenderSkin;

  protected override draw(row: EveryDayVo): void {
    const { signDay, signSet } = WelfareData.instance;
    const signed = signSet.includes(row.id);
    // Today is not missed while it is unsigned. It gets the glow instead, and a day to come gets
    // neither.
    const missed = !signed && row.day < signDay;
    // Assigns the first reward only. A row without one sets the cell's data to undefined.
    [this.thing.data] = thingsOf(row.reward);
    this.thing.grey = signed;
    this.lb.text = lang(DAY, row.day);
    this.bg1.visible = this.qd0.visible = missed;
    this.qd1.visible = signed;
    this.glow.visible = !signed && row.day === signDay;
  }
}

/** A chest that opens after a number of signed days. */
export class QianDao1Render extends ChestCell<EveryDayRewardVo> {
  protected override draw({ id, day, reward }: EveryDayRewardVo): void {
    const welfare = WelfareData.instance;
    this.show(reward, lang(CHEST, day), {
      isOpened: welfare.signReward.includes(id),
      waits: welfare.canOpenChest(id),
    });
  }
}
