import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** What the draws of the events have brought, by activity, until the player has seen it. */
export class DrawData extends Data {
  static get instance(): DrawData {
    return only(DrawData);
  }

  /** A draw was answered, in either way. */
  @watched update = 0;

  private readonly won = new Map<number, readonly number[]>();

  tell(activity: number, goods: readonly number[]): void {
    this.won.set(activity, goods);
    this.update++;
  }

  /** Takes it out: what has begun to play does not play again when something else changes. */
  take(activity: number): readonly number[] {
    const goods = this.won.get(activity) ?? [];
    this.won.delete(activity);
    return goods;
  }
}
