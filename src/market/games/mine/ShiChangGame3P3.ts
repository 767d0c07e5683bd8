import { everyFrame, hear, later } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import { clock, ease, type Parts, stopTweens, type TouchInput, tween } from '../../../engine';
import { centreRow } from '../../../ui/placing';
import { Popup } from '../../../ui/popups/Popup';
import { SoundManager } from '../../../ui/sound/SoundManager';
import { burst, leap, shake } from '../juice';
import { ShiChangGame6923Event } from '../ShiChangGameEvents';
import { Dig, MineData, type scg3Mineral } from './MineData';
import { ShiChangGame3Pop1Skin } from './skins';
import { isPerfect, pointerAt, type Zone, zoneFor } from './swing';

const [STRIKING, POOR] = [1009027, 1009024];
const [PERFECT, PLAIN] = ['完美！', '叮'];
/** ms from a tap until the pickaxe is down, and until the stroke is sent: the player first sees how good it was. */
const [DOWN, SEEN] = [130, 480];
/** If the answer takes longer than this, in ms, the player gets a button to leave. */
const LONG = 1500;

export interface ShiChangGame3P3 extends Parts<typeof ShiChangGame3Pop1Skin> {}

/** Striking an ore: a pointer swings, and a tap while it is in the zone is a perfect stroke. */
export class ShiChangGame3P3 extends Popup {
  static override readonly skin = ShiChangGame3Pop1Skin;

  static get instance(): ShiChangGame3P3 {
    return only(ShiChangGame3P3);
  }

  override readonly isUrgent = true;
  private readonly data = MineData.instance;
  private cVo: scg3Mineral | undefined;
  /** Whether the player can strike. Off from a stroke until the server has judged it. */
  private gameStart = true;
  /** How long the pointer has swung, in ms, without the times in which it stood. */
  private swung = 0;
  private last = 0;
  private zone: Zone = { x: 0, width: 0 };

  constructor() {
    super();
    hear(this, this.data, 'g3Update2', this.struck);
    hear(this, this.data, 'strokeRefused', this.swingOn);
    everyFrame(this, this.swing);
  }

  show(ore: scg3Mineral): void {
    this.cVo = ore;
    this.lb1.text = lang(STRIKING, lang(POOR + ore.type - 1));
    this.ore.source = `273g3_json.g3_ore${ore.type}`;
    this.swung = 0;
    this.praise.visible = false;
    const marks = this.marks.slice(0, ore.type);
    for (const mark of this.marks) Object.assign(mark, { visible: marks.includes(mark), y: 270 });
    centreRow(marks, 14);
    this.swingOn();
    this.open();
  }

  private get marks() {
    return [this.icon0, this.icon1, this.icon2];
  }

  private get strokes(): number {
    return this.data.strokesOf(this.cVo?.pos ?? 0);
  }

  /** Prepares the next stroke, with another zone that is narrower than the last. */
  private swingOn(): void {
    const { strokes } = this;
    this.marks.forEach((mark, i) => {
      mark.source = `273g3_json.g3_icon2_${i < strokes ? 2 : 1}`;
    });
    this.zone = zoneFor(strokes);
    Object.assign(this.db2, this.zone);
    this.gameStart = true;
    this.last = clock.now;
    this.backBtn.visible = false;
  }

  private swing(): void {
    if (!this.gameStart) return;
    this.swung += clock.now - this.last;
    this.last = clock.now;
    this.point.x = pointerAt(this.swung);
  }

  /** A tap anywhere is a stroke. */
  protected override onTap({ target }: TouchInput): void {
    if (this.gameStart) this.strike();
    else if (target === this.backBtn) this.close();
  }

  private strike(): void {
    const { cVo } = this;
    if (!cVo || !this.isOpen) return;
    this.gameStart = false;
    const isGood = isPerfect(this.point.x, this.zone);
    this.miner.play('gongji');
    later(this, DOWN, () => this.showStroke(isGood));
    later(this, SEEN, () => dispatch(new ShiChangGame6923Event({ pos: cVo.pos, pef: isGood ? 1 : 0 })));
    later(this, LONG, () => {
      this.backBtn.visible = !this.gameStart;
    });
  }

  private showStroke(isGood: boolean): void {
    const { praise, ore } = this;
    SoundManager.instance.play(isGood ? 'perfect_mp3' : 'pick_mp3', 1, false, true);
    burst(this.scene, isGood ? '273g3_json.spark' : '273g3_json.stone', {
      x: ore.x - 60,
      y: ore.y - 130,
      ...(isGood ? { count: 18, size: 40 } : { count: 6 }),
    });
    leap(ore, isGood ? 1.16 : 1.05);
    if (isGood) shake(this.scene, 10);
    praise.text = isGood ? PERFECT : PLAIN;
    stopTweens(praise);
    Object.assign(praise, { visible: true, alpha: 1, scaleX: 0.4, scaleY: 0.4 });
    tween(praise).to({ scaleX: 1, scaleY: 1 }, 180, ease.backOut).wait(180).to({ alpha: 0 }, 160);
  }

  private struck(): void {
    if (this.data.kVo?.pos !== this.cVo?.pos) return;
    this.swingOn();
    if (this.data.kVo?.state === Dig.done) this.close();
  }
}
