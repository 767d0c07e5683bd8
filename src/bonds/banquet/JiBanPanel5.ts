/*
 * Shows the player's own banquet or a friend's, and sends gifts and chest openings to the server.
 * All state is in `BanquetData`: a tap only dispatches a request, and the counters there bring the
 * result back to the page. `yhupdate` redraws everything, `yhupdate2` plays the flight of a gift,
 * and `yhupdate3` updates the chest. Changes of the bag only refresh the amounts. Opening the page
 * leads to the player's own banquet, even if a friend's was shown before.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { DropDefinition } from '../../core/tables/DropDefinition';
import { ItemDefinition, type ItemVo } from '../../core/tables/ItemDefinition';
import type { TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { Group, type List, type Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { thingsOf } from '../../ui/cells/things';
import { flyInto } from '../../ui/feeding/flyInto';
import { canPay, holdingOf } from '../../ui/holdings';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBeside } from '../../ui/moreBelow';
import { fitText } from '../../ui/placing';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { BanquetData, hasEnough, INVITATIONS, type JiBanRoles, MOST } from './BanquetData';
import { JiBanYhEvent, JiBanYhEvent2, JiBanYhEvent4 } from './BanquetEvents';
import { JiBanFriendPanel } from './JiBanFriendPanel';
import { type Gift, JiBanRwRender } from './JiBanRwRender';
import { JiBanRzhPanel } from './JiBanRzhPanel';
import { JiBanPanel5Skin } from './pageSkins';

/** Item types: gifts for the player's own guests, and for guests at friends' banquets. */
const OWN_GIFT = 7;
/**
 * Items of this type are listed at both kinds of banquet, but `give` refuses them at the player's
 * own.
 */
const FRIENDS_GIFT = 9;
/** Tuning value: how much gifts at all friends' banquets together may be worth each day. */
const FOR_ALL = 395;

const RULES = { text: 1008246, parts: 6 };
const NOBODY = { text: 1008286, word: 1008287 };
const GIVES_TO = 1008227;
const CHEST = 1008228;
const HOSTED_BY = 1008231;
const TODAY = 1008283;
const Refusal = {
  noGuest: 100325,
  notHere: 100340,
  short: 1358,
  pleased: 100315,
  forAll: 100313,
  forOne: 100314,
};
const BLINK = 300;
/** Position of the gifts for friends' guests: beside the gifts for the player's own, or alone. */
const BESIDE = { x: 322, y: 904, width: 272 };
const ALONE = { x: 138, y: 934, width: 364 };

export interface JiBanPanel5 extends Parts<typeof JiBanPanel5Skin> {}

/** The page of a banquet. Heroes sit at four tables, and the player gives them gifts to gain favour. */
export class JiBanPanel5 extends UIComponent {
  static override readonly skin = JiBanPanel5Skin;

  /**
   * The index of a seat here is its index in `yhList`. The parts are read in a field initialiser,
   * so the base constructor must already have made them.
   */
  private readonly seats = [this.seat0, this.seat1, this.seat2, this.seat3];
  /** Holds the gifts that fly to a guest. */
  readonly air = Object.assign(new Group(), { touchEnabled: false, touchChildren: false });

  override childrenCreated(): void {
    super.childrenCreated();
    // Added after the base class has set up the page, so that flying gifts lie above the seats and
    // lists.
    this.addChild(this.air);
    const banquet = BanquetData.instance;
    // Both lists share one handler, which tells the gifts apart by `lbtype` and not by the list
    // they were tapped in.
    for (const list of [this.list, this.list_fr]) {
      list.cellClass = JiBanRwRender;
      onRecordTap(list, this.give, this);
    }
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    this.recordBtn.on('tap', () => JiBanRzhPanel.instance.show());
    this.gmPic.on('tap', () => JiBanFriendPanel.instance.show());
    pointBeside(this.bar);
    pointBeside(this.bar_fr);
    sellTries(this.addBtn, INVITATIONS);
    this.chest.on('tap', this.openChest, this);
    watch(this, banquet, 'yhupdate', this.draw);
    watchTries(this, INVITATIONS, this.showCount);
    hear(this, BagData.instance, 'update', this.showHeld);
    hear(this, banquet, 'yhupdate3', this.showChest);
    hear(this, banquet, 'yhupdate2', this.showGift);
  }

  override create(): void {
    tutorial.did('banquet.open');
    // Drops any friend and raises `yhupdate`. The stored seats of the own banquet survive this, so
    // they can be shown until the reply to the request below arrives.
    BanquetData.instance.visit();
    this.bar.scrollH = this.bar_fr.scrollH = 0;
    dispatch(new JiBanYhEvent({ pid: 0 }));
  }

  private draw(): void {
    const banquet = BanquetData.instance;
    const { jibanRole, jibanFriend, isSingle, given } = banquet;
    // After a move to another banquet, removes the gifts still in flight.
    if (!given) this.air.removeChildren();
    this.bg.source = isSingle ? '268_feast_jpg' : '268_feast1_jpg';
    this.xx2.text = jibanFriend ? `${lang(HOSTED_BY)}${jibanFriend.nickname}` : '';
    // Invitations fill only the player's own seats, so their count and the button for more are
    // hidden at a friend's.
    this.num.visible = this.addBtn.visible = isSingle;
    const name = jibanRole ? jibanRole.name : lang(NOBODY.word);
    this.lb.text = jibanRole ? `${lang(GIVES_TO)} ${name}` : lang(NOBODY.text, name);
    this.showSeats();
    this.bar.visible = this.lb_fr.visible = isSingle;
    // Without `lb_fr` beside it the label may take the whole width. The width is set before
    // `fitText`, so that the text is fitted to the new value.
    this.lb.width = isSingle ? 262 : 576;
    fitText(this.lb, 22);
    Object.assign(this.bar_fr, isSingle ? BESIDE : ALONE);
    // At a friend's banquet the first list is emptied, and only the gifts for friends' guests
    // remain.
    showRecords(this.list, isSingle ? this.gifts(OWN_GIFT) : []);
    showRecords(this.list_fr, this.gifts(FRIENDS_GIFT));
  }

  private showSeats(): void {
    this.seats.forEach((seat, i) => {
      // `yhList` may hold fewer entries than there are tables; the seats beyond its end are then
      // given undefined.
      seat.show(BanquetData.instance.yhList[i]);
    });
    // Belongs here because `showGift` also comes through this method, and the points for the chest
    // may have changed with the gift.
    this.showChest();
  }

  /** The gifts of a type. Those in the player's bag come first, and among them those that the guest likes. */
  private gifts(type: number): Gift[] {
    const liked = thingsOf(BanquetData.instance.jibanRole?.gift).map(({ itemId }) => itemId);
    // Own gifts run from high to low quality, the others from low to high: of qualities 2 and 5,
    // the 5 comes first for own guests and the 2 for friends' guests. This decides only between
    // gifts that are equal in being held and being liked; the item id settles the rest.
    const order = type === OWN_GIFT ? -1 : 1;
    return ItemDefinition.instance
      .by('lbtype', type)
      .map((item): Gift => ({ item, isLiked: liked.includes(item.itemId) }))
      .sort(
        (a, b) =>
          Number(holdingOf(b.item) > 0) - Number(holdingOf(a.item) > 0) ||
          Number(b.isLiked) - Number(a.isLiked) ||
          order * (a.item.quality - b.item.quality) ||
          a.item.itemId - b.item.itemId,
      );
  }

  /** Updates the amounts without sorting again, so that used-up gifts keep their place. */
  private showHeld(): void {
    this.list.refresh();
    this.list_fr.refresh();
  }

  private give({ item }: Gift): void {
    const { yhList, jibanRole, isSingle, host } = BanquetData.instance;
    // `jibanRole` holds the hero but not the favour, so the seat is looked up again. Testing
    // `skinId` leaves out free seats.
    const guest = yhList.find(({ skinId, heroId }) => skinId && heroId === jibanRole?.heroId);
    // The checks run from the guest to the place, then the stock, then the limits, and only the
    // first failure is reported. `canPay` is handed its own message, which is why it has no `else`
    // here.
    if (!guest) ErrorCode.addCode(Refusal.noGuest);
    else if (isSingle && item.lbtype === FRIENDS_GIFT) ErrorCode.addCode(Refusal.notHere);
    else if (canPay([{ ...item, num: 1 } as ItemVo], Refusal.short)) {
      const why = this.whyNot(guest);
      if (why) ErrorCode.addCode(why);
      else {
        tutorial.did('banquet.gift');
        dispatch(new JiBanYhEvent2({ heroId: guest.heroId, itemId: item.itemId, pid: host }));
      }
    }
  }

  /**
   * Returns the text id of the first limit reached, or undefined if the gift may be sent. The two
   * limits on worth count only at a friend's banquet. The worth of the new gift isn't considered:
   * with a limit of 100, a sum of 99 passes and 100 doesn't.
   */
  private whyNot({ heartBeat }: JiBanRoles): number | undefined {
    const { valueSum, jibanFriend } = BanquetData.instance;
    if (jibanFriend && valueSum >= tuning(FOR_ALL)) return Refusal.forAll;
    if (jibanFriend && hasEnough(jibanFriend)) return Refusal.forOne;
    return heartBeat >= tuning(MOST) ? Refusal.pleased : undefined;
  }

  /** Lets the gift fly to the guest, who then says thanks. */
  private showGift(): void {
    const { given, isSingle } = BanquetData.instance;
    const list: List = isSingle ? this.list : this.list_fr;
    const seat = this.seats.find(({ heroId }) => heroId === given?.heroId);
    const cell = list.cellsOf(JiBanRwRender).find(({ vo }) => vo?.item.itemId === given?.itemId);
    // Runs before the early return, so the seats are up to date even when the guest or the gift's
    // cell isn't found and nothing can fly.
    this.showSeats();
    if (!seat || !cell?.vo) return;
    cell.mark(true);
    later(this, BLINK, () => cell.mark(false));
    // Half the width is used for both coordinates, which is the middle of the square at the top of
    // the cell. A cell 100 wide and 130 high starts the flight at (50, 50), not (50, 65).
    const from = cell.toStage(cell.width / 2, cell.width / 2);
    flyInto(
      this.air,
      [{ source: `${cell.vo.item.pic}_png`, from }],
      seat.toStage(seat.width / 2, seat.height / 2),
    );
    later(this, 3 * BLINK, () => {
      // Compares the object itself, because `visit` clears `given`: after a move to another
      // banquet, this seat may belong to a different guest and must not say thanks.
      if (BanquetData.instance.given === given) seat.thank();
    });
  }

  private showChest(): void {
    const banquet = BanquetData.instance;
    // Once all chests are open, the last one still supplies the number to show. With chests at 10
    // and 30 points, the first one opened and 12 points collected, the text is "12/30".
    const next = this.nextChest ?? banquet.boxes[banquet.boxes.length - 1];
    this.rew0.text = `${banquet.rwnum}/${next?.value ?? 0}`;
    this.chest.pic1.visible = banquet.setNote1();
  }

  private get nextChest() {
    const { boxes, rwList } = BanquetData.instance;
    // `boxes` is sorted by level, so this finds the lowest chest that is still closed, or
    // undefined when none is left.
    return boxes.find(({ id }) => !rwList.includes(id));
  }

  /** Opens the next chest, or shows its possible rewards. */
  private openChest(): void {
    const { nextChest: next } = this;
    const banquet = BanquetData.instance;
    if (!next) return;
    // With too few points the tap shows what the chest may contain. Otherwise it only sends the
    // request, and `showChest` runs when `yhupdate3` rises.
    if (next.value > banquet.rwnum) ShowRwPanel1.instance.show(insideOf(next), lang(CHEST));
    else dispatch(new JiBanYhEvent4({ pid: banquet.host }));
  }

  private showCount(): void {
    this.num.text = `${lang(TODAY)}${triesLeft(INVITATIONS)}`;
  }
}

/** All possible rewards of a chest, from its drop tables. */
function insideOf({ reward }: TaskBoxVo): string {
  // The second part of each entry is the id of a drop table: "3:5001:1;3:5002:1" gives 5001 and
  // 5002. Every entry needs that part, because an empty one would turn into NaN.
  const drops = reward.split(';').map((entry) => Number(entry.split(':')[1]));
  return drops.map((id) => DropDefinition.instance.row(id).random_reward).join(';');
}
