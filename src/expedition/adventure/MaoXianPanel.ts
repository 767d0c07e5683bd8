/*
 * Draws the adventure board and turns taps into steps and actions. Opening the panel requests the
 * board, and `showBoard` draws it when the data announces it. A tap on a reachable square sends a
 * request; its answer moves the player in `MaoXianData`, which sets off `walk`, then `arrive`, and
 * `meet` if something waits there. `isWalking` spans that whole way and holds back further taps.
 * Popups for guards, pets and gold chests open from `act`, and their outcome comes back through
 * the data as changed squares.
 */
import { BagData, ChipKind } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { closest, type Parts, type Point, stopTweens, type TouchInput, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { canPay } from '../../ui/holdings';
import { tint } from '../../ui/kit';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries, watchTries } from '../../ui/tries/tries';
import { openWindow } from '../../ui/window/openWindow';
import { Kind, MaoXianData, type PetCount, SquareState } from './MaoXianData';
import { MaoXianBackEvent, MaoXianChuFEvent, MaoXianEvent, MaoXianTanSEvent } from './MaoXianEvents';
import { MaoXianGJPanel } from './MaoXianGJPanel';
import { MaoXianRender } from './MaoXianRender';
import { ASIDE, MaoXianRender1 } from './MaoXianRender1';
import { MaoXianPanelSkin } from './skins';

/**
 * Has to agree with the number of squares in `MaoXianData`, and with the five columns and seven
 * rows in `placeOf`.
 */
const SQUARES = 35;
const SQUARE = { width: 116, height: 106 };
/** Where a figure stands on its square. */
const FEET = { x: 57, y: 58 };
/** ms for each point of the way, and ms between the arrival and what happens there. */
const [PACE, PAUSE] = [4, 500];
/**
 * Keys for `tuning`, not amounts: the energy limit, the energy from a spring, the gold for a gold
 * chest, the energy for a step and the energy for going back. The limit and the step use the same
 * keys as `MaoXianData`.
 */
const [MOST, SPRING, GOLD_CHEST, STEP, BACK] = [132, 134, 135, 136, 158];
const RULES = 1005640;
const [TIRED, NO_GOLD, TOO_FAR] = [100161, 100120, 100182];
const ENERGY = { vip: 20 };
const SALE = { title: 1005602, line: 1005613 };
/**
 * Larger amounts of energy are shown as `999+`.
 */
const MUCH = 999;
/** The bag's tab with fragments. The button's red dot is about them. */
const CHIPS = 2;
const RANKING = 2;

/**
 * Square 0 lies at the bottom right, and the numbers run to the left and then upwards. Square 7 is
 * in column 2 of row 1, so it stands at x = (4 - 2) * 116 = 232 and y = (6 - 1) * 106 = 530.
 * Square 34 is at 0, 0.
 */
const placeOf = (index: number) => ({
  x: (4 - (index % 5)) * SQUARE.width,
  y: (6 - Math.floor(index / 5)) * SQUARE.height,
});
const feetOf = (index: number) => {
  const { x, y } = placeOf(index);
  return { x: x + FEET.x, y: y + FEET.y };
};

export interface MaoXianPanel extends Parts<typeof MaoXianPanelSkin> {}

/** The adventure board. The player goes from square to square, and meets what is there. */
export class MaoXianPanel extends UIComponent {
  static override readonly skin = MaoXianPanelSkin;

  private readonly data = MaoXianData.instance;
  private readonly squares = Array.from({ length: SQUARES }, (_, i) => new MaoXianRender1(i));
  /**
   * True from the start of a walk until the player has met what is on the square. Meanwhile taps
   * are ignored and no square is marked as reachable.
   */
  private isWalking = false;
  /** The reward of the chest to which the player is walking. */
  private found: string | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const square of this.squares) {
      Object.assign(square, placeOf(square.index));
      this.ground.addChild(square);
    }
    // One listener serves the whole board; `tap` works out which square was hit.
    this.ground.on('tap', this.tap, this);
    this.list0.cellClass = MaoXianRender;
    onRecordTap(this.list0, ({ pet }: PetCount) => withPanel('ShenChongPanel3', (popup) => popup.show(pet)));
    sellTries(this.btn, ENERGY, SALE);
    this.bag.on('tap', () => openWindow(Constants.UI_ID_BACKPACK, CHIPS));
    this.backBtn.on('tap', this.goBack, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 8));
    this.rankBtn.on('tap', () => {
      if (FunVo.checkCondition(Fun.rankings)) openWindow(Constants.UI_ID_RANK, RANKING);
    });
    watch(this, this.data, 'update', this.showBoard);
    watch(this, this.data, 'numchangeupdate', this.showEnergy);
    // This also loads how much energy the player can still buy today.
    watchTries(this, ENERGY, this.showEnergy);
    hear(this, this.data, 'changeupdate', this.showSquares);
    hear(this, this.data, 'tanSupdate', this.walk);
    // If the panel goes while the player is still on the way to a chest, its reward is shown then
    // instead of being lost.
    this.on('removed', this.tellFound, this);
    whenDotsMayChange(this, () => {
      this.bag.note.visible = BagData.instance.canCompose(ChipKind.pet);
    });
  }

  override create(): void {
    super.create();
    dispatch(new MaoXianEvent());
  }

  private showBoard(): void {
    const { maoVo } = this.data;
    // Nothing can be drawn until a board has been loaded.
    if (!maoVo) return;
    // A new board breaks off a walk on the old one: taps work again, a chest's reward still
    // waiting is shown, and the figure stands still.
    this.isWalking = false;
    this.tellFound();
    this.role.stand();
    this.lb.text = lang(1005628, maoVo.id);
    // The first board has none before it to return to.
    this.backBtn.enabled = maoVo.id > 1;
    this.role.show(AutoUtil.getMovieClipStr(RoleData.instance.pictureId));
    this.showSquares();
  }

  /** Where the player's figure stands on a square: beside whoever else is there. */
  private standsOn(index: number): Point {
    const { x, y } = feetOf(index);
    return { x: this.data.stateOf(index) === SquareState.entered ? x - ASIDE : x, y };
  }

  private showSquares(): void {
    // During a walk the animation moves the figure. Placing it here as well would make it jump to
    // its goal.
    if (!this.isWalking) Object.assign(this.role, this.standsOn(this.data.here));
    const reachable = this.isWalking ? new Set<number>() : this.data.reachable;
    for (const square of this.squares) square.show(reachable.has(square.index));
    showRecords(this.list0, this.data.pets);
  }

  private showEnergy(): void {
    const { tilinum, nextPoint } = this.data;
    this.num.text = `${tilinum > MUCH ? `${MUCH}+` : tilinum}/${tuning(MOST)}`;
    // `tilinum` and `nextPoint` are worked out from the clock, so calling this again at the end
    // shows the new point and starts the countdown to the next one without asking the server.
    countdown(this.time, nextPoint, { onEnd: () => this.showEnergy() });
  }

  private tap({ target }: TouchInput): void {
    const square = closest(target, MaoXianRender1);
    if (!square || this.isWalking) return;
    const { index } = square;
    const state = this.data.stateOf(index);
    if (state === SquareState.cleared) return;
    // Has to come before the check for reachable squares, which leave out entered ones. A second
    // tap thus reopens a popup that the player has closed, instead of reporting that the square is
    // too far away.
    if (state === SquareState.entered) this.act(index);
    else if (!this.data.reachable.has(index)) ErrorCode.addCode(TOO_FAR);
    else if (this.data.canStep) dispatch(new MaoXianTanSEvent({ gridId: index }));
    else ErrorCode.addCode(TIRED);
  }

  /** Lets the figure walk to the new square. What is there shows when the figure has arrived. */
  private walk(): void {
    const { here } = this.data;
    // `enter` has already set the square's state, so the goal is beside a guard or pet, but in the
    // middle of a square that was cleared at once.
    const to = this.standsOn(here);
    this.isWalking = true;
    const grid = this.data.mapInfo[here];
    // The chest's square is already cleared, so its reward is looked up in the table here and kept
    // until the arrival.
    if (grid?.eventType === Kind.chest) this.found = TaskBoxDefinition.instance.getVo1(grid.eventId)?.reward;
    for (const { mark } of this.squares) mark.visible = false;
    // The time grows with the distance, so the pace stays the same. From the middle of one square
    // to the middle of the next in its row is 116 points, which takes 464 ms.
    const way = Math.hypot(to.x - this.role.x, to.y - this.role.y);
    this.role.walk(to, way * PACE, () => this.arrive(here));
  }

  private arrive(index: number): void {
    const kind = this.data.kindOf(index);
    // The step has its price even on a spring, so the net amount is shown. If a spring gave 10 and
    // a step cost 4, this would be +6; on other squares it would be -4.
    const gain = kind === Kind.spring ? tuning(SPRING) - tuning(STEP) : -tuning(STEP);
    this.squares[index]!.open();
    this.tellEnergy(gain);
    const { x, y } = feetOf(index);
    if (kind === Kind.probe) EffectUtil.playMc('tanceyi', x, y, this.board);
    if (kind === Kind.spring) EffectUtil.playMc('shanghaizhuanghua', x, y, this.board);
    // The player cannot go on before seeing what is there.
    this.isWalking = kind === Kind.chest || this.data.stateOf(index) === SquareState.entered;
    // `isWalking` stays set during this pause, so the player cannot leave before `meet` has run.
    if (this.isWalking) later(this, PAUSE, () => this.meet(index));
    // When nothing waits on the square, `isWalking` is false by now, and this marks where the
    // player can go next.
    this.showSquares();
  }

  private meet(index: number): void {
    this.isWalking = false;
    this.showSquares();
    // Only a chest leaves a reward in `found`. Everything else that waits is opened by `act`.
    if (this.found) this.tellFound();
    else this.act(index);
  }

  private tellFound(): void {
    const { found } = this;
    // Emptied before the reward is shown, so that closing the panel later does not show it a
    // second time.
    this.found = undefined;
    ShowRwPanel.instance.show(found);
  }

  /**
   * Only displays the change above the figure. The energy itself is not altered here.
   */
  private tellEnergy(gain: number): void {
    const { lb2, role } = this;
    // A message still rising from the last step would otherwise go on moving this one and hide it
    // too early.
    stopTweens(lb2);
    // The sign is written apart from the number, so -4 reads `- 4`.
    lb2.text = lang(1005638, `${gain > 0 ? '+' : '-'} ${Math.abs(gain)}`);
    lb2.color = gain > 0 ? tint.gain : tint.lack;
    // Starts 110 points above the figure, then rises another 50 in 700 ms before it disappears.
    Object.assign(lb2, { x: role.x - 80, y: role.y - 110, visible: true });
    tween(lb2)
      .to({ y: role.y - 160 }, 700)
      .set({ visible: false });
  }

  /** Opens what is on a square that the player has reached. */
  private act(index: number): void {
    const grid = this.data.mapInfo[index];
    // The server may leave out empty squares, and those have nothing to open.
    if (!grid) return;
    if (grid.eventType === Kind.goldChest) this.openChest(index);
    else if (grid.eventType === Kind.pet) withPanel('MaoXianBZHPanel', (popup) => popup.show(index));
    else if ([Kind.boss, Kind.weak, Kind.strong].includes(grid.eventType)) MaoXianGJPanel.instance.show(grid);
  }

  private openChest(gridId: number): void {
    const price = tuning(GOLD_CHEST);
    ask(lang(1005600, price), {
      ok() {
        // Gold is checked only after the player has agreed, and against the same price that the
        // question named.
        if (canPay(`[gold:0:${price}]`, NO_GOLD)) dispatch(new MaoXianChuFEvent({ gridId, param: 0 }));
      },
    });
  }

  private goBack(): void {
    const cost = tuning(BACK);
    ask(lang(1005650, cost), {
      ok: () => {
        // Energy is compared when the player agrees, not when the question opens, so points that
        // came in between count. The amount left comes with the board that the server sends back.
        if (this.data.tilinum >= cost) dispatch(new MaoXianBackEvent());
        else ErrorCode.addCode(TIRED);
      },
    });
  }
}
