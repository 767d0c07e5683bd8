import { Data, watched } from '../../core/mvc/Data';
import { powerOf } from '../../core/tables/AttributeDefinition';
import { addAttribute, getAttributesArray, raiseByPercent } from '../../core/tables/attributes';
import { TitleDefinition, type TitleVo } from '../../core/tables/TitleDefinition';
import { only } from '../../core/util/only';

type Title = Readonly<TitleVo>;

/** State of the titles. The title that the player wears is `RoleData.titleId`. */
export class TitleData extends Data {
  static get instance(): TitleData {
    return only(TitleData);
  }

  /** All titles: the worn one first, then those that the player owns. */
  titles: readonly Title[] = [];
  private owned: readonly number[] = [];
  /** Rises when the server has sent the player's titles. */
  @watched titleUpdata = 0;

  take(owned: readonly number[], worn: number): void {
    this.owned = owned;
    const place = ({ id }: Title) => (id === worn ? 0 : this.hasTitle(id) ? 1 : 2);
    this.titles = [...TitleDefinition.instance.rows].sort((a, b) => place(a) - place(b) || a.id - b.id);
    this.titleUpdata++;
  }

  hasTitle(id: number): boolean {
    return this.owned.includes(id);
  }

  /** The power that a title adds. 0 for no title. */
  getZdl(id: number): number {
    const all = getAttributesArray(TitleDefinition.instance.row(id).effect);
    const isPercent = ([code]: (typeof all)[number]) => code.endsWith('_percent');
    const sums: typeof all = [];
    for (const one of all) if (!isPercent(one)) addAttribute(sums, one);
    for (const one of all) if (isPercent(one)) raiseByPercent(sums, one, Math.floor);
    return Math.floor(powerOf(sums.filter(([, value]) => value > 0)));
  }
}
