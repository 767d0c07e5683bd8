import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** Prizes that were drawn but not shown yet, by activity. */
export class DrawData extends Data {
  static get instance(): DrawData {
    return only(DrawData);
  }

  /** Rises when a draw was answered, even with a refusal. */
  @watched update = 0;

  private readonly won = new Map<number, readonly number[]>();

  tell(activity: number, goods: readonly number[]): void {
    this.won.set(activity, goods);
    this.update++;
  }

  /** Returns the prizes and removes them, so that a later redraw does not play them again. */
  take(activity: number): readonly number[] {
    const goods = this.won.get(activity) ?? [];
    this.won.delete(activity);
    return goods;
  }
}
