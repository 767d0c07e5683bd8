import { lang } from '../../core/text/lang';
import type { Parts, Skin } from '../../engine';
import type { BillVo } from '../../social/rankings/PaiHangData';
import { ListRenderer } from '../cells/ListRenderer';
import { fitText } from '../placing';
import { showRank } from '../ranks';
import { showRewards } from '../rewards';
import { RankRowSkin } from './rowSkins';

/** Position of the value: beside its picture, or in the middle if it has none. */
const VALUE = { pictured: { shift: 60, align: 'left' }, plain: { shift: 0, align: 'center' } } as const;
/** Height of the name if a line stands below it. */
const ABOVE_NOTE = 62;

/** One place of a ranking, as `RankRow` shows it. */
export interface Standing {
  /** The player who holds the place. If nobody does, it has only a `rank`. */
  row: Partial<BillVo>;
  /** The value by which the player is ranked, as text, and a picture before it. */
  value: string;
  icon?: string;
  /** A line below the name. */
  note?: string;
  /** Reward of the place. It shows instead of the value. */
  reward?: string;
  /** Ranks beyond this one show as "1000+". */
  most?: number;
}

export interface RankRow extends Parts<typeof RankRowSkin> {}

/**
 * A place in a ranking: the player who holds it, and the player's value. A tap on the head opens the profile, if the
 * player may be visited.
 */
export class RankRow extends ListRenderer<Standing> {
  static override readonly skin: Skin = RankRowSkin;

  /** Text id for players without a rank. */
  protected readonly unranked: number = 1002352;

  protected override draw({ row, value, icon, note = '', reward, most }: Standing): void {
    const { pid, name = '', rank = 0 } = row;
    const isTaken = !!name && !!pid;
    showRank(this.pic, this.lb, rank, { most, none: lang(this.unranked) });
    this.lb.size = this.lb.text.length > 3 ? 18 : 24;
    this.vacant.visible = !isTaken;
    this.note.text = note;
    this.vacant.height = this.nameLb.height = note ? ABOVE_NOTE : this.bg.height;
    this.head.visible = this.nameLb.visible = this.value.visible = isTaken;
    this.icon.visible = isTaken && !!icon;
    this.prizeBar.visible = !!reward;
    if (reward) showRewards(this.prizes, reward);
    if (!isTaken) return;
    this.head.showFace({ ...row, pid });
    this.nameLb.text = name;
    fitText(this.nameLb, 22);
    this.value.text = value;
    this.placeValue(icon);
  }

  private placeValue(icon = ''): void {
    const right = this.bg.width - 184;
    const { shift, align } = icon ? VALUE.pictured : VALUE.plain;
    Object.assign(this.icon, { source: icon, x: right, y: 34 });
    Object.assign(this.value, { x: right + shift, width: 168 - shift, align });
  }
}
