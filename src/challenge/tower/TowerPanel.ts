/*
 * Shows a tower in pages of five floors and leads the player on from one fight to the next.
 * `create` resets the page and requests the floors; `arrive` picks the page as soon as
 * `TowerData.climbs` has the tower, at once or on the next `update`. From then on `top` names the
 * page, `turn` changes it and `draw` fills it after the stage has turned. After a fight, `arrive`
 * may also start the next one or count down to its line-up.
 */
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { storage } from '../../core/util/storage';
import { cancel, closest, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { onTop } from '../../ui/managers/onTop';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { Module } from '../../ui/window/Module';
import { pageOf } from './pageOf';
import { TowerPanelSkin } from './skins';
import { TowerCleanPanel } from './TowerCleanPanel';
import { SWEEPS, TowerData } from './TowerData';
import { MILESTONE, TowerDefinition, TowerLordDefinition, type TowerVo } from './TowerDefinition';
import { TowerBossRWEvent, TowerEvent } from './TowerEvents';
import { fightOn, lineUp, towerName } from './towerBattles';

const ATTEMPTS = 1003376;
const LORD = 1003312;
const VACANT = 1003324;
const [NOT_YET, NO_CHEST_YET] = [100207, 100277];

/** ms in which the stage turns. Then the figures appear on it. */
const TURN = 320;
/** ms for which the player sees the new floor before the next fight starts by itself. */
const BREATH = 700;
/**
 * The count shows 3, 2, 1 and 0 for a second each, so the line-up opens after four seconds.
 */
const COUNT_FROM = 3;

/** Key in the local storage for the tick box that lets the next line-up open by itself. */
const memo = () => `TowerPanelState${RoleData.instance.pid}`;

export interface TowerPanel extends Parts<typeof TowerPanelSkin> {}

/** Five floors of a tower, with the chest of the highest one. A tap on the next floor opens its line-up. */
export class TowerPanel extends UIComponent {
  static override readonly skin = TowerPanelSkin;

  private readonly data = TowerData.instance;
  private readonly floors = [this.floor0, this.floor1, this.floor2, this.floor3, this.floor4];
  /** The milestone at the top of the page. */
  private top = 0;
  /**
   * The pending step of the countdown, kept so that `stopCount` can cancel it.
   */
  private count = 0;

  constructor() {
    super();
    for (const floor of this.floors) floor.on('tap', () => floor.vo && this.fight(floor.vo));
    this.thing.on('tap', this.openChest, this);
    this.leftBtn.on('tap', () => this.turn(this.top - MILESTONE));
    this.rightBtn.on('tap', () => this.turn(this.top + MILESTONE));
    this.btn.on('tap', () => {
      storage.set(memo(), this.btn.selected ? '1' : '0');
      // A change of the tick box in either direction ends a countdown that is already running.
      this.stopCount();
    });
    sellTries(this.addBtn, SWEEPS);
    this.cleanBtn.on('tap', () => TowerCleanPanel.instance.show());
    // While `top` is 0, the page has not been chosen yet and this answer may bring the floors for
    // it. Later answers only redraw, so the player stays on the page they have turned to.
    hear(this, this.data, 'update', () => (this.top ? this.draw() : this.arrive()));
    hear(this, this.data, 'opened', (chest) => {
      const isShown = chest?.bossType === this.tower && chest.level === this.top;
      // Moves on once the chest on this page is open. A chest of another tower or page is ignored,
      // and the last page stays.
      if (isShown && this.top < this.highest) this.turn(this.top + MILESTONE);
    });
    watchTries(this, SWEEPS, this.showTries);
  }

  private get tower(): number {
    return this.data.anNiu;
  }

  private get highest(): number {
    return TowerDefinition.instance.heightOf(this.tower);
  }

  override create(): void {
    this.stopCount();
    this.top = 0;
    this.title.text = towerName(this.tower);
    this.btn.selected = storage.get(memo()) === '1';
    this.hideFloors();
    this.arrive();
    dispatch(new TowerEvent({ bossType: this.tower }));
    tutorial.did('tower.floors');
  }

  /**
   * Opens the page with the player's next floor, once the floors have loaded. After a fight, the next one may start
   * by itself.
   */
  private arrive(): void {
    const { data, tower } = this;
    // Leaves before the flags are read and reset, so they still count when the floors arrive and
    // this runs again.
    if (!data.climbs[tower]) return;
    const cleared = data.getCountryLv(tower);
    const { isBack, isEager } = data;
    // The flags hold for one arrival. If they stayed set, opening the page later would start a
    // fight or a countdown again.
    Object.assign(data, { isBack: false, isEager: false });
    // With 15 floors cleared just now and that chest unopened, this is true; with 14 or 16 it is
    // false. With 0 cleared the remainder is 0 too, but `isClaimable` refuses milestone 0.
    const hasJustEarned = isBack && cleared % MILESTONE === 0 && data.isClaimable(tower, cleared);
    // Has to come before the countdown, because `turn` stops any count.
    this.turn(pageOf({ cleared, height: this.highest, hasJustEarned }));
    const next = data.nextFloor(tower);
    if (isBack && data.chxuZhd) later(this, BREATH, () => this.goOn(next));
    // Not before a milestone, where the player should check the team first.
    else if (isEager && this.btn.selected && next.level % MILESTONE > 0 && data.getLimitState(next))
      this.countDown(COUNT_FROM, next);
  }

  private goOn(next: TowerVo): void {
    // The series of automatic fights ends as soon as something covers the window or the next fight
    // does not start.
    if (!this.isSeen || !fightOn(next)) this.data.chxuZhd = false;
  }

  /** Whether nothing lies above the window. */
  private get isSeen(): boolean {
    return onTop() === closest(this, Module);
  }

  private countDown(seconds: number, next: TowerVo): void {
    this.cdLb.text = `${seconds}s`;
    this.count = later(this, 1000, () => {
      // Checked again each second: if something covers the window meanwhile, the count ends
      // without a line-up.
      if (seconds > 0 && this.isSeen) {
        this.countDown(seconds - 1, next);
        return;
      }
      this.stopCount();
      if (this.isSeen) lineUp(next);
    });
  }

  private stopCount(): void {
    cancel(this.count);
    this.cdLb.text = '';
  }

  private hideFloors(): void {
    for (const part of [...this.floors, this.chest, this.leftBtn, this.rightBtn]) part.visible = false;
  }

  /** Shows the page with this milestone at the top. */
  private turn(top: number): void {
    this.stopCount();
    // `draw` reads `top` only when it runs, so after two quick turns both delayed calls draw the
    // later page.
    this.top = top;
    this.hideFloors();
    this.zhantai.play('daiji1');
    later(this, TURN, this.draw);
  }

  private draw(): void {
    const { data, tower, top } = this;
    const table = TowerDefinition.instance;
    this.floors.forEach((floor, i) => {
      // With 10 at the top, the five places hold floors 6 to 10. A floor missing from the table
      // gives an empty record with level 0, and its place stays hidden.
      const row = table.row(top - MILESTONE + 1 + i, tower);
      floor.visible = row.level > 0;
      if (row.level) floor.data = row;
    });
    this.leftBtn.visible = top > MILESTONE;
    this.rightBtn.visible = top < this.highest;
    // On the first page this asks about milestone 0, which is never claimable.
    this.leftBtn.note.visible = data.isClaimable(tower, top - MILESTONE);
    this.rightBtn.note.visible = data.isClaimable(tower, top + MILESTONE);
    this.chest.visible = true;
    // Only the first item of the chest is shown.
    [this.thing.data] = thingsOf(table.row(top, tower).boss_reward);
    this.done.visible = this.thing.grey = data.isClaimed(tower, top);
    this.kelingfangxing.visible = data.isClaimable(tower, top);
    this.showLord();
    this.showTries();
  }

  private showLord(): void {
    const { data, tower, top } = this;
    const lord = data.climbs[tower]?.towerMap[top];
    this.lord.visible = TowerLordDefinition.instance.row(top, tower).need_level > 0;
    this.lord.head.visible = !!lord?.occupyName;
    // The empty throne stands for a seat without a lord. It relies on the two lines above, so they
    // must come first.
    this.throne.visible = this.lord.visible && !this.lord.head.visible;
    this.lord.show({
      name: lord?.occupyName || lang(VACANT),
      pid: lord?.occupyPid ?? 0,
      pictureId: lord?.pictureId,
      titleId: lord?.title,
      level: lord?.grade,
      seat: `${top}${lang(LORD)}`,
      tower,
      show: true,
    });
  }

  private showTries(): void {
    this.num.text = `${lang(ATTEMPTS)}${triesLeft(SWEEPS)}`;
    this.cleanBtn.note.visible = this.data.canSweep(this.tower);
  }

  private openChest(): void {
    const { data, tower, top } = this;
    // With 8 floors cleared, the chest of floor 10 gives a message. An opened chest shows its
    // contents again, and one that waits is requested from the server.
    if (top > data.getCountryLv(tower)) ErrorCode.addCode(NO_CHEST_YET);
    else if (data.isClaimed(tower, top)) ShowRewardPanel.instance.show(this.thing.vo as Thing);
    else dispatch(new TowerBossRWEvent({ bossType: tower, level: top }));
  }

  private fight(floor: TowerVo): void {
    const { data, tower } = this;
    const next = data.getCountryLv(tower) + 1;
    if (floor.level > next) ErrorCode.addCode(NOT_YET);
    // With 7 floors cleared, only floor 8 gets past this line. Beaten floors do nothing. The total
    // is checked last, because `getLimitState` shows a message when it falls short, and that
    // should concern only the next floor.
    if (floor.level !== next || !data.getLimitState(floor)) return;
    lineUp(floor);
  }
}
