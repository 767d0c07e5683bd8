/*
 * Draws the lines of one hole beside the result of the last reroll, and turns taps into requests
 * to reroll, keep or lock. The popup stores only a hero id and a hole number. Each draw reads the
 * lines, the locks and the prices anew from the hero's record and the tables. A tap does not
 * change lines here: the picture follows when ShenBingData or the bag reports an update. Reroll
 * and keep do nothing while a reply for the same hero and hole is awaited.
 */
import { BagData } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getOneAttributes } from '../../core/tables/attributes';
import { tuning } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { coloured, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { canPay } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { showCurrencies } from '../../ui/window/currency';
import { type Line, LineRow } from '../LineRow';
import {
  gradeArt,
  gradeOf,
  type Lines,
  linesIn,
  locksIn,
  pendingIn,
  rerollPrices,
  ShenBingData,
} from './ShenBingData';
import { ShenBingDefinition } from './ShenBingDefinition';
import { ShenBingBaoCEvent, ShenBingSuoEvent, ShenBingXiLEvent } from './ShenBingEvents';
import { ShenBingJNPanelSkin } from './skins';

/**
 * Gives the popup a typed entry among the lazy panels. The key is the same as the one under which
 * the feature loads the class.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** Rerolls the lines in a hole of a hero's weapon. */
    ShenBingJNPanel: { show(hero: HeroVo, hole: number): void };
  }
}

const RULES = 1003143;
/**
 * The id of the item that pays for locks. It serves both for the count in the bag and for the name
 * in the question.
 */
const LOCK_STONE = 120;
/**
 * The key of a setting read through tuning, not the number of locks itself.
 */
const MOST_LOCKS = 398;
/** At most this many lines can be locked, so that at least one can change. */
const LOCKS = 3;
/**
 * This and EMPTY are text codes for places without a line: NO_RESULT in the list of results, EMPTY
 * in the list of current lines.
 */
const NO_RESULT = 1005709;
const EMPTY = 1005748;
const TOO_FEW_ITEMS = 100197;
const TOO_LITTLE_COPPER = 100124;
const LOCKS_ARE_FULL = 100179;
/** The level from which a line has each of the five colours. */
const GRADES = [1, 3, 5, 7, 9];

/** Requests that change the result of the last reroll. */
const REQUESTS = [RmList.ROLE_MINGQIXILIAN, RmList.ROLE_MINGQIBAOCUN];

export interface ShenBingJNPanel extends Parts<typeof ShenBingJNPanelSkin> {}

/**
 * Rerolls the lines in a hole of a hero's famed weapon. The result stands on the right until the player keeps it or
 * rerolls again. Locked lines stay as they are.
 */
export class ShenBingJNPanel extends Popup {
  static override readonly skin = ShenBingJNPanelSkin;

  static get instance(): ShenBingJNPanel {
    return only(ShenBingJNPanel);
  }

  /**
   * The id is kept instead of the record, so that each use gets the record RoleData holds at that
   * moment.
   */
  private heroId = 0;
  private hole = 0;

  private get hero(): HeroVo | null {
    return RoleData.instance.getHero(this.heroId);
  }

  override childrenCreated(): void {
    this.list.cellClass = this.list0.cellClass = LineRow;
    // Results cannot be tapped. Locks belong to the current lines, and only that list has a tap
    // handler.
    this.list0.touchChildren = false;
    showCurrencies(this);
    onRecordTap(this.list, (_line: Line, { itemIndex }) => this.lock(itemIndex));
    this.btn0.on('tap', this.reroll, this);
    this.btn1.on('tap', this.keep, this);
    this.note.on('tap', () => RulePanel.instance.show(RULES, 14, lang(1005707)));
    const store = ShenBingData.instance;
    // The event decides which list flashes: effupdate1 marks the results on the right,
    // texiaoUpdate the current lines.
    hear(this, store, 'effupdate1', () => this.changed(this.list0));
    hear(this, store, 'texiaoUpdate', () => this.changed(this.list));
    hear(this, store, 'effupdate2', this.draw);
    hear(this, BagData.instance, 'update', this.draw);
  }

  /**
   * Does nothing if the condition for weapon holes is not met. The id and the hole are set before
   * the drawing, which finds its data through them.
   */
  show(hero: HeroVo, hole: number): void {
    if (!FunVo.checkCondition(Fun.weaponHoles)) return;
    Object.assign(this, { heroId: hero.id, hole });
    this.open();
    this.draw();
  }

  private draw(): void {
    const { hero, hole } = this;
    if (!hero) return;
    const [lines, pending] = [linesIn(hero, hole), pendingIn(hero, hole)];
    const locks = locksIn(hero, hole);
    // Only the tuned limit counts here. An unlocked line then loses its lock mark, while a locked
    // one keeps it, so that it can still be unlocked.
    const isFull = locks.length >= tuning(MOST_LOCKS);
    showRecords(
      this.list,
      lines.map((line, i): Line => {
        const isLocked = locks.includes(i);
        const canLock = !!line && (isLocked || !isFull);
        return { ...tell(line, EMPTY), ...(canLock && { isLocked }) };
      }),
    );
    showRecords(
      this.list0,
      pending.map((line) => tell(line, NO_RESULT)),
    );
    this.img.source = gradeArt(gradeOf(lines));
    this.img0.source = gradeArt(gradeOf(pending));
    // The first entry stands for the whole result: without it there is nothing to keep. The method
    // keep makes the same test.
    AutoUtil.setBtnEabled(this.btn1, !!pending[0]);

    const { item, copper } = rerollPrices();
    this.cost.data = item;
    this.cost0.data = copper;
    if (copper) this.cost0.write(AutoUtil.getNumberStr(amountOf(copper)));
    const weapon = ShenBingDefinition.instance.row(hero.mq_type, hero.outfitLevel);
    this.eff.show(weapon.pic);
    this.lb.text = weapon.name;
  }

  /**
   * A change that carries no hole never matches, because undefined differs from the number stored
   * here.
   */
  private isShown({ heroId, hole }: { heroId: number; hole?: number }): boolean {
    return heroId === this.heroId && hole === this.hole;
  }

  /** Draws again and marks the new lines. Locked lines have not changed. */
  private changed(list: ShenBingJNPanel['list']): void {
    // The drawing comes first, so that the cells that flash already show the new lines.
    this.draw();
    if (!this.isShown(ShenBingData.instance.changed)) return;
    const locks = this.hero ? locksIn(this.hero, this.hole) : [];
    list.cellsOf(LineRow).forEach((cell, i) => {
      if (!locks.includes(i)) cell.flash();
    });
  }

  /** Whether the game waits for a reply that will change the result of the last reroll. */
  private get isBusy(): boolean {
    // Requests for another hero or another hole do not count, so they do not block this one.
    const asked = Common.service.awaited<ShenBingXiLEvent['data']>(...REQUESTS);
    return asked.some((one) => this.isShown(one));
  }

  /**
   * Checks the price first, then asks up to two questions: whether to pay for the locks, and
   * whether to give up a better result. Only send dispatches the event.
   */
  private reroll(): void {
    const { hero, hole, isBusy } = this;
    if (!hero || isBusy) return;
    const { item, copper, lock } = rerollPrices();
    const locks = locksIn(hero, hole).length;
    // Locked lines cost stones. Without enough stones they cost gold.
    const hasStones = BagData.instance.getCount(LOCK_STONE) >= locks;
    // Both the item and the copper must be priced and affordable. The locks are checked after
    // them.
    if (!item || !copper || !canPay([item], TOO_FEW_ITEMS) || !canPay([copper], TOO_LITTLE_COPPER)) return;
    // Reached with too few stones only. With 2 locks and 1 stone the lock price must be payable
    // twice. With no locks hasStones holds even at a count of 0, and this check is skipped.
    if (!hasStones && lock && !canPay([lock], TOO_FEW_ITEMS, { times: locks })) return;
    // A reroll replaces the waiting result, so a result of a higher grade than the current lines
    // needs a question of its own.
    const isBetter = gradeOf(pendingIn(hero, hole)) > gradeOf(linesIn(hero, hole));
    const send = () => {
      // Tests again, because a request may have gone out while a question was open.
      if (!this.isBusy) dispatch(new ShenBingXiLEvent({ heroId: hero.id, hole }));
    };
    const roll = () => (isBetter ? ask(lang(1003141), { ok: send }) : send());
    // The setting skips only the question about the price of locks. The one about a better result
    // is still asked inside roll.
    if (locks === 0 || ShenBingData.instance.shenbJnBol) {
      roll();
      return;
    }
    // In the second case the price is multiplied by the locks: 2 locks at 20 each are shown as 40.
    const price = hasStones
      ? `${ItemDefinition.instance.row(LOCK_STONE).name}X1`
      : lang(1003123, locks * (lock ? amountOf(lock) : 0));
    const question = lang(1003137, coloured('#EC1515', price));
    ask(question, { ok: roll, rerolls: true, balances: true });
  }

  private keep(): void {
    const { hero, hole, isBusy } = this;
    if (hero && !isBusy && pendingIn(hero, hole)[0])
      dispatch(new ShenBingBaoCEvent({ heroId: hero.id, hole }));
  }

  /**
   * Asks to toggle one line. An empty place is ignored, and a line that is already locked passes
   * at any number of locks, since the request will unlock it.
   */
  private lock(line: number): void {
    const { hero, hole } = this;
    if (!hero || !linesIn(hero, hole)[line]) return;
    const locks = locksIn(hero, hole);
    // The smaller limit applies: a tuned 5 still allows 3 locks, a tuned 2 allows 2.
    if (!locks.includes(line) && locks.length >= Math.min(LOCKS, tuning(MOST_LOCKS)))
      ErrorCode.addCode(LOCKS_ARE_FULL);
    else dispatch(new ShenBingSuoEvent({ heroId: hero.id, hole, lock: line }));
    this.draw();
  }
}

/** A line for `LineRow`, or the text for an empty place. */
function tell(line: Lines[number], none: number): Line {
  // Here none is the code of the text for an empty place.
  if (!line) return { text: lang(none) };
  const [code = '', value = 0] = getOneAttributes(line.effect);
  // The grade counts the thresholds that the level has reached. Level 6 passes 1, 3 and 5 and gets
  // grade 3; a level below 1 gets 0.
  return {
    text: AttributeDefinition.instance.getNameAtt2(code, value),
    icon: `203_json.${line.pic}`,
    level: line.level,
    grade: GRADES.filter((level) => line.level >= level).length,
  };
}
