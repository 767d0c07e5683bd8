import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { lang } from '../../core/text/lang';
import { type Parts, Picture, stopTweens, tween } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { figureOf, MONSTERS } from './figureOf';
import { type MapPoint, MiJingData } from './MiJingData';
import { type MiJingWfVo, PointKind } from './MiJingWfDefinition';
import { MiJingRenderSkin } from './mapSkins';

const BOSS = 1007706;
const HELPED = 1007716;
/** Where the point lies in its cell. */
const PLACE = { x: 53, y: 110 };
const CLOUD = { width: 460, height: 400 };
const BAR = 70;
const SIZE = 0.86;
/** A boss is larger than other figures, but no taller than its cell. */
const BOSS_SIZE = { scale: 1.2, tallest: 150 };
/** Where the feet are in the cell, and how far they are below a figure's origin. */
const FEET = { at: 113, below: 45 };
/** The kinds of points where nobody stands. */
const NOBODY: readonly number[] = [PointKind.done, PointKind.empty];
/** Seconds of silence before a figure speaks, and seconds for which it speaks. */
const SILENCE = 9;
const SPEECH = 6;

function sizeOf({ id, monsterId = '' }: MiJingWfVo): number {
  if (id !== PointKind.boss) return SIZE;
  return Math.min(BOSS_SIZE.scale, BOSS_SIZE.tallest / (leaderOf(monsterId).pic_size || 1));
}

export interface MiJingRender extends Parts<typeof MiJingRenderSkin> {}

/** A point on the realm's map, with whoever or whatever is there. Clouds cover it until the player can go there. */
export class MiJingRender extends ListRenderer<MapPoint> {
  static override readonly skin = MiJingRenderSkin;

  /** The cloud lies below all points. */
  readonly cloud = Object.assign(new Picture('263_json.cloud'), CLOUD);
  private shown = '';
  private silent = 0;

  /** Draws only when something has changed, because there are sixty points. */
  protected override draw({ pos, type }: MapPoint): void {
    const { posList1, isNext, battleNum } = MiJingData.instance;
    const isOpen = posList1.has(pos.id);
    const looks = JSON.stringify([pos.id, isOpen, isNext, battleNum, type]);
    if (looks === this.shown) return;
    const isSamePoint = this.shown.startsWith(`[${pos.id},`);
    this.shown = looks;
    const { x, y } = pos.place;
    Object.assign(this, { x: x - PLACE.x, y: y - PLACE.y, visible: isOpen });
    this.lift(isOpen, isSamePoint && !!this.cloud.stage);
    if (!isOpen) return;
    this.silent = Math.floor(Math.random() * SILENCE);
    this.talk.hush();
    this.showObject(type, pos.isBare);
    this.showHealth(type);
  }

  /** Lets the clouds drift away when the player can go to the point. */
  private lift(isOpen: boolean, slowly: boolean): void {
    const { cloud } = this;
    Object.assign(cloud, { x: this.x + PLACE.x - CLOUD.width / 2, y: this.y + PLACE.y - CLOUD.height / 2 });
    stopTweens(cloud);
    if (!isOpen) Object.assign(cloud, { visible: true, alpha: 1 });
    else if (!slowly) cloud.visible = false;
    else if (cloud.visible) tween(cloud).to({ alpha: 0 }, 700).set({ visible: false });
  }

  private get isGate(): boolean {
    return this.vo?.type.id === PointKind.boss && !!MiJingData.instance.isNext;
  }

  private showObject(type: MiJingWfVo, isBare: boolean): void {
    const { isGate } = this;
    const { battleNum } = MiJingData.instance;
    const isSummoned = type.id === PointKind.summons && !!type.showBoss;
    const isHelped = isSummoned && battleNum > 0;
    this.pic.show(isBare || isGate || NOBODY.includes(type.id) ? '' : figureOf(type));
    this.pic.scale = sizeOf(type);
    this.pic.y = FEET.at - FEET.below * this.pic.scale;
    this.pic.mirrored = isSummoned || MONSTERS.includes(type.id);
    this.eft.show(isGate ? 'heidongchu' : isHelped ? 'baiyan' : type.id === PointKind.boss ? 'bossbg' : '');
    this.eft.y = type.id === PointKind.boss && !isGate ? FEET.at : 78;
    this.bg0.visible = this.lb0.visible = isGate;
    this.nameLb.text = isHelped ? lang(HELPED, battleNum) : '';
    if (type.id === PointKind.boss && !isGate) this.nameLb.text = lang(BOSS);
    this.nameLb.color = isHelped ? tint.gain : tint.gold;
  }

  /** Shows a health bar only for an enemy who is hurt. */
  private showHealth({ id, showBoss, hp = 0, maxHp = 0 }: MiJingWfVo): void {
    const isHurt = (MONSTERS.includes(id) || !!showBoss) && !this.isGate && maxHp > 0 && hp !== maxHp;
    this.hpbg.visible = isHurt;
    this.hp.visible = isHurt && hp > 0;
    this.hp.width = Math.min(BAR, (BAR * hp) / (maxHp || 1));
  }

  /** Runs each second, and lets the figure speak from time to time. */
  showYY(): void {
    const { intro = '' } = this.vo?.type ?? {};
    if (!intro || !this.visible || this.isGate) return;
    this.silent++;
    if (this.silent === SILENCE) this.talk.say(intro, SPEECH * 1000);
    if (this.silent >= SILENCE + SPEECH) this.silent = 0;
  }
}
