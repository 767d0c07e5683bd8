import { everySecond } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { TimeUtil } from '../../../core/time/TimeUtil';
import { only } from '../../../core/util/only';
import { after, clock, ease, type Parts, stopTweens, tween } from '../../../engine';
import { amountOf, firstOf, iconOf } from '../../../ui/cells/things';
import { SoundManager } from '../../../ui/sound/SoundManager';
import { MarketGame } from '../../MarketGame';
import { burst, leap, rise, shake } from '../juice';
import { RoundField } from '../RoundField';
import { ShiChangGame6902Event } from '../ShiChangGameEvents';
import { FOOT, REACH, ShiChangGame1Skin } from './skins';
import type { Branch } from './WF_LumberingTreeDefinition';

/** ms between two strokes, and from a tap until the axe bites. */
const [PAUSE, BITE] = [200, 70];
/** Tuning value: how many strokes in a row make the lumberjack safe. */
const FULL_ROW = 469;
const [LEFT, RIGHT] = [0, 1];
const ENTRANCE = 700;
/** Distance from the trunk to the lumberjack's feet after he has fallen. */
const LYING = 70;

type Side = typeof LEFT | typeof RIGHT;
const branchOn = (side: Side): Branch => (side === LEFT ? -1 : 1);

export interface ShiChangGame1P1 extends Parts<typeof ShiChangGame1Skin> {}

/** Woodcutting: the player cuts a trunk piece by piece, and must dodge its branches. */
export class ShiChangGame1P1 extends RoundField {
  static override readonly skin = ShiChangGame1Skin;

  static get instance(): ShiChangGame1P1 {
    return only(ShiChangGame1P1);
  }

  protected readonly game = MarketGame.woodcutting;
  private cutTime = 0;
  private cutPos: Side = LEFT;
  /** Strokes that the server has yet to judge. */
  private unjudged = 0;
  /** Whether a branch is coming down on the lumberjack. Only the server knows whether he is safe. */
  private inDanger = false;
  private hasFallen = false;

  constructor() {
    super();
    this.cut0.on('begin', () => this.chop(LEFT));
    this.cut1.on('begin', () => this.chop(RIGHT));
    everySecond(this, this.showSafety);
  }

  protected setUp(): void {
    const { treeList, cutNodes } = this.data;
    Object.assign(this, { unjudged: 0, inDanger: false, hasFallen: false, cutTime: 0, cutPos: LEFT });
    this.trunk.show(treeList, cutNodes);
    this.showRow();
    this.showSafety();
    stopTweens(this.man);
    Object.assign(this.man, { x: -60, rotation: 0 });
    this.man.walk({ x: FOOT.x - REACH, y: this.man.y }, ENTRANCE);
  }

  /** After a fall, the player sees the lumberjack on the ground for a while. */
  protected override get endTime(): number {
    return this.hasFallen || this.inDanger ? 1500 : super.endTime;
  }

  private chop(side: Side): void {
    const { data } = this;
    const isOver = data.cutNodes >= data.treeList.length;
    if (!this.isPlaying || this.inDanger || isOver || clock.now - this.cutTime <= PAUSE) return;
    this.cutTime = clock.now;
    this.cutPos = side;
    this.unjudged++;
    this.inDanger = data.isDeadly(branchOn(side));
    data.cutNodes++;
    dispatch(new ShiChangGame6902Event({ id: side }));

    this.man.stand();
    Object.assign(this.man, { mirrored: side === RIGHT });
    tween(this.man).to({ x: FOOT.x + branchOn(side) * REACH }, BITE, ease.quadOut);
    this.man.play('gongji');
    if (!this.inDanger) after(BITE, this.fell, this, side);
  }

  /** Makes the lowest piece fly off. */
  private fell(side: Side): void {
    const away = side === LEFT ? 1 : -1;
    SoundManager.instance.play('chop_mp3', 1, false, true);
    this.trunk.chop(away);
    const x = FOOT.x - away * 60;
    burst(this.scene, '273g1_json.chip', { x, y: FOOT.y - 60, side: -away });
  }

  protected judged(): void {
    const { data, cutPos } = this;
    this.unjudged--;
    const points = this.showScore();
    if (data.isHit) {
      this.fall();
      return;
    }
    if (this.inDanger && this.unjudged <= 0) {
      this.inDanger = false;
      this.fell(cutPos);
    }
    this.showGain(points);
    this.showRow();
    this.showSafety();
  }

  private showGain(points: number): void {
    const x = FOOT.x - branchOn(this.cutPos) * 200;
    if (points) rise(this.scene, { x, y: FOOT.y - 190, text: `+${points}`, icon: 'lc_jf_png' });
    const thing = firstOf(this.data.reward);
    if (!thing) return;
    const text = `+${amountOf(thing)}`;
    rise(this.scene, { x, y: FOOT.y - 130, text, color: 0xffffff, icon: iconOf(thing) });
    SoundManager.instance.play('drop_mp3');
  }

  private fall(): void {
    if (this.inDanger) this.fell(this.cutPos);
    this.inDanger = false;
    this.hasFallen = true;
    SoundManager.instance.play('die_mp3');
    shake(this.scene, 16);
    this.man.play('daodi');
    // The lumberjack falls away from the trunk, and stays in sight.
    tween(this.man).to({ x: FOOT.x + branchOn(this.cutPos) * LYING }, 300, ease.quadOut);
  }

  private showRow(): void {
    const { doubleHit } = this.data;
    this.comboGrp.visible = doubleHit > 0;
    this.cNum.text = doubleHit;
    if (doubleHit) leap(this.cNum, 1.7);
    const share = Math.min(1, doubleHit / tuning(FULL_ROW));
    stopTweens(this.cBg1);
    tween(this.cBg1).to({ width: 24 + 160 * share }, 120);
  }

  private showSafety(): void {
    const { isSafe, safeUntil } = this.data;
    const hasBegun = isSafe && !this.invGrp.visible;
    this.invGrp.visible = this.aura.visible = isSafe;
    this.num3.text = Math.max(0, Math.ceil((safeUntil - TimeUtil.getTime()) / 1000));
    Object.assign(this.aura, { x: FOOT.x + branchOn(this.cutPos) * REACH, y: FOOT.y - 90 });
    if (hasBegun) SoundManager.instance.play('lv_mp3');
  }
}
