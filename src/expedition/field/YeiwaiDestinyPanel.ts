import { BagData } from '../../bag/inventory/BagData';
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { cancel, type Parts, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { barWidth } from '../../tasks/ChestCell';
import { AutoUtil } from '../../ui/AutoUtil';
import { ignoreTapsWhile } from '../../ui/hold';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { onRecordTap, showRecords } from '../../ui/records';
import { sellTries } from '../../ui/tries/tries';
import { openWindow } from '../../ui/window/openWindow';
import { SEGMENT, SKY, YeiwaiDestinyPanelSkin } from './boardSkins';
import { DestinyBoxPanel } from './DestinyBoxPanel';
import { DestinyData, placeAt } from './DestinyData';
import { DestinyDrawEvent, DestinyRandomEvent, DestinyResultEvent, YewaiDestinyEvent } from './DestinyEvents';
import { DestinyIconRender } from './DestinyIconRender';
import { DestinySelect } from './DestinySelect';
import { DestinyShop } from './DestinyShop';
import { MORE_TRIES } from './moreTries';
import { YewaiDestinyDefinition } from './YewaiDestinyDefinition';

const RULES = { text: 1007311, parts: 5 };
/** The values for the text about free throws. It shows only the second: ten a day. */
const THROWS = [28, 10] as const;
/** The keys to silver and golden boxes. */
const KEYS = [12001, 12002] as const;

/** Distance from one place up to the next, and y of the lowest one. */
const HEIGHT = 100;
const LOWEST = 680;
/** The places lead up in two columns. `x` is where a place lies, and `stands` where the figure is on it. */
const column = (place: number) => (place % 2 === 0 ? { x: 323, stands: 406 } : { x: 150, stands: 233 });
const MIDDLE = 300;
/** How the contents of the figure's place look: beside the figure, or gone when the player has taken them. */
const [BESIDE, GONE] = [{ x: 54, alpha: 1 }, { alpha: 0 }];
/** ms from one place to the next, and ms for which the player sees the die's number. */
const [STEP, READ] = [600, 500];
/** The pictures of the die's six faces have this number plus 1 to 6. */
const FACES = 16;

export interface YeiwaiDestinyPanel extends Parts<typeof YeiwaiDestinyPanelSkin> {}

/** The board of destiny. The die moves the player up a stair in the sky, with something on most places. */
export class YeiwaiDestinyPanel extends UIComponent {
  static override readonly skin = YeiwaiDestinyPanelSkin;

  private readonly board = DestinyData.instance;
  /** The timer that runs while the player reads the die. */
  private reading = 0;
  /** The places on the screen, the lowest first. A place that the figure has left becomes the highest. */
  private steps = [
    ...[this.step0, this.step1, this.step2, this.step3, this.step4],
    ...[this.step5, this.step6, this.step7, this.step8],
  ];
  private readonly chests = [
    { box: this.box0, glow: this.glow0, lb: this.boxlb0 },
    { box: this.box1, glow: this.glow1, lb: this.boxlb1 },
    { box: this.box2, glow: this.glow2, lb: this.boxlb2 },
    { box: this.box3, glow: this.glow3, lb: this.boxlb3 },
  ];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addCount.text = lang(1006914, ...THROWS);
    this.shopList.cellClass = DestinyIconRender;
    onRecordTap(this.shopList, (shop: number) => DestinyShop.instance.show(shop));
    this.die.on('tap', () => dispatch(new DestinyRandomEvent()));
    this.dice1.on('tap', () => DestinySelect.instance.show());
    sellTries(this.addBtn, MORE_TRIES);
    this.chests.forEach(({ box }, i) => {
      box.on('tap', () => this.drawBox(i));
    });
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    this.goBtn.on('tap', () => openWindow(Constants.UI_ID_LIFESTAR));
    // A tap on the figure's place opens an event that the player has left there. The server knows about it.
    this.stepGroup.on('tap', ({ target }) => {
      if (!this.steps[0]!.contains(target)) return;
      this.board.retry();
      dispatch(new YewaiDestinyEvent());
    });
    // Only taps on the page wait for the figure. The player can leave meanwhile.
    ignoreTapsWhile(this, () => this.board.addStep > 0);
    watch(this, this.board, 'destinyUpdate', this.showBoard);
    hear(this, this.board, 'told', () => this.land());
    hear(this, this.board, 'stepChange', this.move);
    watch(this, BagData.instance, 'update', this.showKeys);
    this.on('removed', () => this.arrive());
  }

  override create(): void {
    super.create();
    // The server may have answered a throw after the player had left.
    this.arrive();
    this.hero.show(AutoUtil.getMovieClipStr(RoleData.instance.pictureId));
    dispatch(new YewaiDestinyEvent());
  }

  private showBoard(): void {
    this.showChests();
    showRecords(this.shopList, this.board.shopType);
    if (this.board.addStep === 0) this.showTrack();
  }

  private showTrack(): void {
    const { standsOn } = this.board;
    for (const part of [this.stepGroup, this.land0, ...this.steps.map(({ thing }) => thing)])
      stopTweens(part);
    this.stepGroup.y = 0;
    this.steps.forEach((step, i) => {
      const place = placeAt(standsOn + i);
      if (step.vo?.id !== place) step.data = YewaiDestinyDefinition.instance.row(place);
      Object.assign(step, { x: column(place).x, y: LOWEST - HEIGHT * i });
      // Lower places stand in front of higher ones.
      this.stepGroup.addChildAt(step, 0);
    });
    const [here] = this.steps;
    if (here) Object.assign(here.thing, this.board.isLeft ? BESIDE : GONE);
    const { stands } = column(standsOn);
    Object.assign(this.hero, { x: stands, mirrored: stands > MIDDLE });
  }

  private showKeys(): void {
    const [silver, gold] = KEYS.map((key) => `x${BagData.instance.getCount(key)}`);
    this.count0.text = silver;
    this.count1.text = gold;
  }

  private showChests(): void {
    const { board } = this;
    const { chests, destinyTimes } = board;
    this.count.text = lang(1007302, destinyTimes);
    const marks = chests.map(({ value }) => value);
    this.bar.width = barWidth(destinyTimes, marks, SEGMENT);
    this.chests.forEach(({ box, glow, lb }, i) => {
      const chest = chests[i];
      box.visible = !!chest;
      lb.text = chest?.value ?? '';
      glow.visible = !!chest && board.isReady(chest);
      box.grey = !!chest && board.takedBox.includes(chest.level);
    });
  }

  /** Opens a chest that was earned, or shows what is in it. */
  private drawBox(i: number): void {
    const chest = this.board.chests[i];
    if (!chest) return;
    if (this.board.isReady(chest)) dispatch(new DestinyDrawEvent({ id: chest.level }));
    else ShowRwPanel1.instance.show(chest.reward);
  }

  /** Shows the die's result and moves the figure. A chosen die does not roll. */
  private move(): void {
    this.showChests();
    const { isRandom, addStep } = this.board;
    this.die.visible = !isRandom;
    if (!isRandom) {
      this.step();
      return;
    }
    this.roll.visible = true;
    this.roll.play('daiji', () => {
      this.roll.visible = false;
      this.dice0.source = `217_json.217_261_${FACES + addStep}`;
      this.dice0.visible = true;
      this.reading = later(this, READ, this.step);
    });
  }

  private step(): void {
    const { board } = this;
    if (board.addStep === 0) {
      this.arrive();
      this.land();
      return;
    }
    this.showTrack();
    const { stands } = column(placeAt(board.standsOn + 1));
    tween(this.stepGroup).to({ y: HEIGHT }, STEP);
    tween(this.steps[1]!.thing).to({ alpha: 0 }, STEP);
    const sky = this.land0.y % SKY;
    this.land0.y = sky;
    tween(this.land0).to({ y: sky + HEIGHT }, STEP);
    this.hero.walk({ x: stands, y: this.hero.y }, STEP, () => {
      board.addStep--;
      this.steps.push(this.steps.shift()!);
      this.step();
    });
  }

  /** Ends the throw. The figure jumps to its place on the server, if it was still on its way. */
  private arrive(): void {
    this.board.addStep = 0;
    cancel(this.reading);
    this.roll.stand();
    this.hero.stand();
    this.die.visible = true;
    this.dice0.visible = this.roll.visible = false;
    this.showTrack();
  }

  /** Starts what happens on the figure's place. */
  private land(): void {
    const { board } = this;
    if (board.addStep > 0) return;
    const landing = board.land();
    if (landing === 'battle') startBattle(WarType.TYPE22);
    else if (landing === 'box') DestinyBoxPanel.instance.show(board.place);
    else if (landing === 'shop') {
      const { shopId } = board.place;
      if (!board.shopType.includes(shopId)) board.shopType.push(shopId);
      showRecords(this.shopList, board.shopType);
      DestinyShop.instance.show(shopId);
    }
    if (landing === 'shop' || landing === 'take') dispatch(new DestinyResultEvent());
  }
}
