/*
 * Runs the main window of the mine. A tap on a square ends in a look, an attempt or a message, and
 * looks and attempts go out as events. Their answers come back through `MineData`, which holds the
 * changed square in `kVo` before a counter rises and this window redraws the cell. Once nothing is
 * left to dig, taps are ignored until the next mine shows.
 */
import { BossData } from '../../../campaign/BossData';
import { everySecond, hear, later, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { serverNow } from '../../../core/time/serverNow';
import { TimeUtil } from '../../../core/time/TimeUtil';
import { only } from '../../../core/util/only';
import { ease, type Parts, stopTweens, tween } from '../../../engine';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { needTry, sellTries, triesLeft } from '../../../ui/tries/tries';
import { MarketGame } from '../../MarketGame';
import { MarketPopup } from '../../MarketPopup';
import { KINDS } from '../kinds';
import { ShiChangGameData } from '../ShiChangGameData';
import {
  ShiChangGame6920Event,
  ShiChangGame6922Event,
  ShiChangGame6924Event,
  ShiChangGame6925Event,
} from '../ShiChangGameEvents';
import { enterNextMine } from './enterNextMine';
import { Dig, Lode, MineData, SILENT, type scg3Mineral } from './MineData';
import { ShiChangGame3P2 } from './ShiChangGame3P2';
import { ShiChangGame3P3 } from './ShiChangGame3P3';
import { ShiChangGame3Render1 } from './ShiChangGame3Render1';
import { ShiChangGame3Skin } from './skins';

const { tries } = KINDS[MarketGame.mining];
const [ORES, MOST_ENERGY] = [494, 498];
const [ENERGY, NOTHING, LEAVE, TIRED] = [1009019, 1009017, 1009016, 1009023];
const ORE_COUNT = '矿石总数：';
const [DIG, OK] = [1009021, 1009170];
/** How long the player sees the last square before the next mine comes, in ms. */
const LOOK = 700;

/**
 * Merges with the class below, so that the parts of the skin are typed as its fields.
 */
export interface ShiChangGame3P1 extends Parts<typeof ShiChangGame3Skin> {}

/** The mine: the player looks behind its rocks with energy, and strikes the ores that are there. */
export class ShiChangGame3P1 extends MarketPopup {
  static override readonly skin = ShiChangGame3Skin;

  static get instance(): ShiChangGame3P1 {
    return only(ShiChangGame3P1);
  }

  private readonly data = MineData.instance;

  constructor() {
    super();
    ShiChangGameData.instance.attend(this);
    this.list.cellClass = ShiChangGame3Render1;
    onRecordTap(this.list, this.tapSquare, this);
    this.btn0.on('tap', this.askForNew, this);
    sellTries(this.addBtn2, tries);
    watch(this, this.data, 'update', this.showMine);
    watch(this, BossData.instance, 'numChange', this.showTries);
    watch(this, this.data, 'energyUpdate', this.showEnergy);
    // Energy grows with the clock alone and no counter rises for it, so the text has to be
    // refreshed by time.
    everySecond(this, this.showEnergy);
    hear(this, this.data, ['g3Update1', 'g3Update2', 'g3Update3'], this.catchUp);
    hear(this, this.data, 'g3Update1', this.openSquare);
    hear(this, this.data, 'g3Update2', this.drawSquare);
    hear(this, this.data, 'g3Update3', this.digSquare);
  }

  show(): void {
    this.open();
  }

  private showMine(): void {
    showRecords(this.list, this.data.minerals);
    // Has to follow `showRecords`: drawing a cell sets its rock back to full size, which would
    // undo the start of the pop.
    for (const cell of this.cells) cell.appear();
    this.showHint();
    this.count0.text = `${ORE_COUNT}${tuning(ORES)}`;
  }

  /** Shows a hint until the player has looked behind a rock. */
  private showHint(): void {
    const { tipsGrp, tipPick } = this;
    tipsGrp.visible = this.data.isUntouched;
    // The swing loops without end. It is stopped before the check below, so that it neither runs
    // on while hidden nor doubles when the hint is shown again.
    stopTweens(tipPick);
    if (!tipsGrp.visible) return;
    // A stopped swing can leave the pickaxe tilted. One round then takes 260 + 170 + 260 + 300 =
    // 990 ms.
    tipPick.rotation = 0;
    tween(tipPick)
      .to({ rotation: 26 }, 260, ease.quadOut)
      .to({ rotation: -22 }, 170, ease.quadIn)
      .to({ rotation: 0 }, 260)
      .wait(300)
      .loop();
  }

  private get cells(): ShiChangGame3Render1[] {
    return this.list.cellsOf(ShiChangGame3Render1);
  }

  private showTries(): void {
    this.num2.text = `${lang(KINDS[MarketGame.mining].triesLabel)}${triesLeft(tries)}`;
  }

  private showEnergy(): void {
    const { energy, next } = this.data.power;
    this.nlb1.text = `${lang(ENERGY)}${energy}/${tuning(MOST_ENERGY)}`;
    // `next` is 0 when the energy is full, and then there is nothing to count down to.
    this.count1.text = next ? `(${TimeUtil.format(next - serverNow())})` : '';
  }

  private tapSquare({ pos }: scg3Mineral): void {
    // Looks the square up anew by its number, because `updateMiner` puts a new object in the place
    // of a changed square.
    const square = this.data.minerals.find((one) => one.pos === pos);
    if (!square || this.data.isEmpty) return;
    if (square.type === Lode.unknown) this.look(square);
    else if (square.type === Lode.none || square.state === Dig.done) ErrorCode.addLanguage(NOTHING);
    else this.spendTry(square);
  }

  private look(square: scg3Mineral): void {
    // The energy is not taken here but when the answer to the look arrives.
    if (this.data.canLook) dispatch(new ShiChangGame6922Event({ pos: square.pos }));
    else
      ShiChangGame3P2.instance.show({
        text: TIRED,
        ok: DIG,
        memo: SILENT,
        // Runs without a question when `SILENT` holds "1". The tap then goes straight on to an
        // attempt.
        act: () => this.spendTry(square),
      });
  }

  private spendTry(square: scg3Mineral): void {
    // The order counts: for a square that is already paid for, `needTry` is not called. The
    // request goes out in both cases, and its answer opens the window for striking.
    if (this.data.isPaid(square) || needTry(tries)) dispatch(new ShiChangGame6925Event({ pos: square.pos }));
  }

  /** The square that has changed last, and its cell. */
  private get changed() {
    const { kVo, minerals } = this.data;
    // Cells and squares share their order. If there is no `kVo`, or it is not in this mine, the
    // index is -1, the cell is undefined, and the callers do nothing.
    const cell = this.cells[minerals.findIndex((one) => one.pos === kVo?.pos)];
    return kVo && cell && { square: kVo, cell };
  }

  /**
   * Draws the squares that have changed while the player was in another window. Only the last one is still to be dug
   * before the player's eyes.
   */
  private catchUp(): void {
    const { minerals, kVo } = this.data;
    this.cells.forEach((cell, i) => {
      const square = minerals[i];
      // `updateMiner` keeps the objects of unchanged squares, so another object means a change. A
      // cell that is being dug is left out: drawing it would hide the pickaxe and the rock in
      // mid-blow, and it takes its new square at the end anyway.
      if (square !== kVo && square !== cell.vo && !cell.isDigging) cell.data = square;
    });
  }

  private openSquare(): void {
    const { square, cell } = this.changed ?? {};
    if (!square || !cell) return;
    this.showHint();
    cell.dig(square, () => {
      if (square.type === Lode.none) ErrorCode.addLanguage(NOTHING);
      // Two blows of 150 ms come first, so the next mine shows about 300 + 700 = 1000 ms after the
      // digging began. `enterNextMine` checks again and does nothing if the mine has been changed
      // by then.
      if (this.data.isEmpty) later(this, LOOK, enterNextMine);
    });
  }

  private drawSquare(): void {
    const { square, cell } = this.changed ?? {};
    if (cell) cell.data = square;
  }

  /** An attempt was spent on a square. If there is ore, the player can strike it. */
  private digSquare(): void {
    const { square, cell } = this.changed ?? {};
    if (!square || !cell) return;
    // `catchUp` skips `kVo`, so the cell still holds the square as it was before the attempt. If
    // that was unknown, the rock has to break first.
    if (cell.data?.type === Lode.unknown) this.openSquare();
    // After two quick taps on two ores, the second stays paid for, and waits.
    const { instance: strokes } = ShiChangGame3P3;
    if (square.type > Lode.none && !strokes.isOpen) strokes.show(square);
  }

  private askForNew(): void {
    ShiChangGame3P2.instance.show({
      text: LEAVE,
      ok: OK,
      act: () => dispatch(new ShiChangGame6924Event()),
    });
  }

  override back(): void {
    super.back();
    dispatch(new ShiChangGame6920Event());
    BossData.instance.reqNum([tries]);
  }
}
