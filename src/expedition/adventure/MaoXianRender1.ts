import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { lang } from '../../core/text/lang';
import { Component, type Parts } from '../../engine';
import { ShenChongDefinition } from '../../gear/pets/ShenChongDefinition';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { Kind, MaoXianData, SquareState } from './MaoXianData';
import { MaoXianRender1Skin } from './squareSkins';

/** Squares that show a picture. Those in `CHESTS` show a clip. */
const PICTURES: Partial<Record<Kind, string>> = {
  [Kind.rock]: '244_json.rock',
  [Kind.spring]: '244_json.spring',
  [Kind.probe]: '244_json.probe',
};
const CHESTS: Partial<Record<Kind, string>> = { [Kind.chest]: 'bboxmc2', [Kind.goldChest]: 'bboxmc3' };
const NAMES: Partial<Record<Kind, number>> = { [Kind.boss]: 1005621, [Kind.strong]: 1005649 };
const SIZE = { monster: 0.56, boss: 0.7, pet: 0.26 };
/** The vertical places of the clips, chosen so that they stay within the square. */
const AT = { monster: 66, pet: 36, chest: 53 };

const MIDDLE = 57;
/** How far the player and another figure on the same square stand from its middle. */
export const ASIDE = 26;

/** The mark of a square where the player can go. It is small where something else is already visible. */
const MARK = { large: { x: 57, y: 55, scale: 0.5 }, small: { x: 92, y: 22, scale: 0.32 } };

export interface MaoXianRender1 extends Parts<typeof MaoXianRender1Skin> {}

/** A square of the board, covered or with what lies there. */
export class MaoXianRender1 extends Component {
  static override readonly skin = MaoXianRender1Skin;

  constructor(readonly index: number) {
    super();
    this.touchChildren = false;
  }

  show(isReachable: boolean): void {
    const board = MaoXianData.instance;
    const state = board.stateOf(this.index);
    const kind = board.kindOf(this.index);
    const waits = state === SquareState.entered || state === SquareState.seen;
    this.cover.visible = state === SquareState.covered && kind !== Kind.start;
    this.fog.visible = state === SquareState.seen;
    this.mark.visible = isReachable;
    Object.assign(this.mark, waits && kind !== Kind.none ? MARK.small : MARK.large);
    const thing = waits ? PICTURES[kind] : undefined;
    this.pic.visible = !!thing;
    if (thing) this.pic.source = thing;
    this.showFigure(waits ? kind : Kind.none);
    const name = waits && NAMES[kind];
    this.lb.text = name ? lang(name) : '';
  }

  private showFigure(kind: Kind): void {
    const { figure } = this;
    const { mapInfo, here } = MaoXianData.instance;
    const { eventId = 0 } = mapInfo[this.index] ?? {};
    const aside = here === this.index ? ASIDE : 0;
    figure.x = MIDDLE + aside;
    this.lb.x = aside;
    if (kind === Kind.pet) {
      figure.y = AT.pet;
      figure.scale = SIZE.pet;
      figure.show(ShenChongDefinition.instance.row(eventId).pic);
    } else if (kind === Kind.boss || kind === Kind.strong || kind === Kind.weak) {
      figure.y = AT.monster;
      figure.scale = kind === Kind.boss ? SIZE.boss : SIZE.monster;
      figure.show(leaderOf(eventId).pic);
    } else {
      figure.y = AT.chest;
      figure.scale = 1;
      figure.show(CHESTS[kind] ?? '');
    }
  }

  /** Plays the effect of an uncovered square. */
  open(): void {
    EffectUtil.playMc('cpxs', 57, 53, this);
  }
}
