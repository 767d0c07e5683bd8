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
/** Where the point itself is in the cell. */
const PLACE = { x: 53, y: 110 };
const CLOUD = { width: 460, height: 400 };
const BAR = 70;
const SIZE = 0.86;
/** A boss is larger, but a giant still has to fit in. */
const BOSS_SIZE = { scale: 1.2, tallest: 150 };
/** Where feet are in the cell, and how far below a figure's place. */
const FEET = { at: 113, below: 45 };
/** What stands in a point's own right shows nobody else. */
const NOBODY: readonly number[] = [PointKind.done, PointKind.empty];
/** Who speaks does so for some seconds, and then is silent for longer. */
const SILENCE = 9;
const SPEECH = 6;

function sizeOf({ id, monsterId = '' }: MiJingWfVo): number {
  if (id !== PointKind.boss) return SIZE;
  return Math.min(BOSS_SIZE.scale, BOSS_SIZE.tallest / (leaderOf(monsterId).pic_size || 1));
}

export interface MiJingRender extends Parts<typeof MiJingRenderSkin> {}

/** A point of the realm's map: who or what waits there. Clouds lie over it until the player may go there. */
export class MiJingRender extends ListRenderer<MapPoint> {
  static override readonly skin = MiJingRenderSkin;

  /** It lies below all points. */
  readonly cloud = Object.assign(new Picture('263_json.cloud'), CLOUD);
  private shown = '';
  private silent = 0;

  /** Draws only what has changed: there are sixty of them. */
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

  /** The clouds drift away when the player may go there. */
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

  /** Only who is hurt has a bar. */
  private showHealth({ id, showBoss, hp = 0, maxHp = 0 }: MiJingWfVo): void {
    const isHurt = (MONSTERS.includes(id) || !!showBoss) && !this.isGate && maxHp > 0 && hp !== maxHp;
    this.hpbg.visible = isHurt;
    this.hp.visible = isHurt && hp > 0;
    this.hp.width = Math.min(BAR, (BAR * hp) / (maxHp || 1));
  }

  /** A second has passed. */
  showYY(): void {
    const { intro = '' } = this.vo?.type ?? {};
    if (!intro || !this.visible || this.isGate) return;
    this.silent++;
    if (this.silent === SILENCE) this.talk.say(intro, SPEECH * 1000);
    if (this.silent >= SILENCE + SPEECH) this.silent = 0;
  }
}
