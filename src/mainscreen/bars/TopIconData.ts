import { offered } from '../../core/features';
import { Data, watched } from '../../core/mvc/Data';
import { panel } from '../../core/panels';
import { FunVo } from '../../core/tables/FunVo';
import { only } from '../../core/util/only';

/**
 * The rows in which icons stand. `city` is in the home city, `main` is the column of events on the main screen. No
 * screen shows the other two.
 */
const ROWS = ['city', 'passing', 'more', 'main'] as const;

interface Icon {
  /** Number of the icon in its row. Icons stand in this order. */
  id: number;
  /** Sorts the icon by another number than its `id`. `grep -rn -A3 "at: 'city'" src` finds all icons of the city. */
  order?: number;
  /**
   * Key of the picture: tipBtn_json.topBtn_札记 in the city, huodong_json.hd_札记 on the main screen. On the main screen
   * the picture contains the word.
   */
  picture: string;
  /** The function that must be open. If it is not, a tap says why. */
  gate?: number;
  /** Whether the icon shows just now. Without this function it shows as soon as `gate` is open. */
  isThere?(): boolean;
  /** Whether the icon has a red dot. */
  waits?(): boolean;
  /** End of the countdown below the icon, in ms of the server's clock. */
  until?(): number;
}

interface Named {
  at: Exclude<(typeof ROWS)[number], 'main'>;
  /** Text below the picture. */
  name: number | string | (() => string);
  /** The effect that moves behind the icon. */
  effect?: 'glow' | 'rays';
  /** Shows the effect only until the time of `until`, and no countdown. */
  onlyGlows?: boolean;
  /** A number in the corner: how much there is to do. */
  count?(): number;
}

/** Where a tap leads: to a tab of a window, or elsewhere. */
type Way = { window: string; tab?: number | (() => number) } | { open(): void };

export type TopIcon = Icon & (Named | { at: 'main' }) & Way;

declare module '../../core/features' {
  interface Feature {
    /** Icons that lead into the feature. They stand `at` the home city or the main screen. */
    icons?: readonly TopIcon[];
  }
}

/** Status of an icon. `gone` removes it from its row. */
export enum IconStatus {
  gone = -1,
  shown = 0,
  dotted = 1,
}

/** An icon that shows at present. */
export class TopVo {
  constructor(
    readonly id: number,
    /** Index of its row in `ROWS`. */
    readonly idx: number,
    public status: number,
  ) {}

  /** The icon as its feature describes it. */
  get icon(): TopIcon | undefined {
    return offered('icons').find(({ at, id }) => at === ROWS[this.idx] && id === this.id);
  }

  get order(): number {
    return this.icon?.order ?? this.id;
  }
}

/** The row that belongs to each counter. When the counter rises, the row is sorted. */
const COUNTED = {
  listUpdate: 'list',
  listUpdate1: 'list1',
  listUpdate2: 'list2',
  listUpdate3: 'list3',
  listUpdate4: 'list3',
} as const;

/** The icons of events and features that come and go, in rows. */
export class TopIconData extends Data {
  static get instance(): TopIconData {
    return only(TopIconData);
  }

  /** The row in the home city. */
  readonly list: TopVo[] = [];
  /** The second row in the home city. It stays empty. */
  readonly list1: TopVo[] = [];
  readonly list2: TopVo[] = [];
  /** The column of events on the main screen. */
  readonly list3: TopVo[] = [];

  @watched listUpdate = 0;
  @watched listUpdate1 = 0;
  @watched listUpdate2 = 0;
  /** Rises when an icon comes or goes in the column. */
  @watched listUpdate3 = 0;
  /** Rises when a red dot in the column may have changed. */
  @watched listUpdate4 = 0;

  override changeValue(name: string, field: string, value: unknown): void {
    this[COUNTED[name as keyof typeof COUNTED]].sort((a, b) => a.order - b.order);
    super.changeValue(name, field, value);
  }

  /** Shows the icons of what runs at present, each with its red dot. */
  refresh(row: 'city' | 'main'): void {
    const seen = new Set<number>();
    for (const { at, id, gate = 0, isThere = () => FunVo.isOpen(gate), waits } of offered('icons')) {
      if (at !== row) continue;
      if (seen.has(id)) throw new Error(`Two icons have the number ${id} in the row "${row}"`);
      seen.add(id);
      const status = isThere() ? Number(!!waits?.()) : IconStatus.gone;
      if (row === 'city') this.addIcon(id, status);
      else this.addIcon3(id, status);
    }
  }

  addIcon(id: number, status: number = IconStatus.shown): void {
    if (put(this.list, 0, id, status)) this.listUpdate++;
  }

  addIcon1(_id: number, _status: number = IconStatus.shown): void {}

  addIcon2(id: number, status: number = IconStatus.shown): void {
    if (put(this.list2, 2, id, status)) this.listUpdate2++;
  }

  addIcon3(id: number, status: number = IconStatus.shown): void {
    const change = put(this.list3, 3, id, status);
    if (change === 'status') this.listUpdate4++;
    else if (change) this.listUpdate3++;
  }

  /** Opens what the tapped icon leads to. */
  onTap(tapped?: TopVo): void {
    const icon = tapped?.icon;
    if (!icon || !FunVo.checkCondition(icon.gate ?? 0)) return;
    if ('open' in icon) icon.open();
    else {
      const { window, tab = 0 } = icon;
      panel('GuideManager')?.show(`1,${window},${typeof tab === 'number' ? tab : tab()}`);
    }
  }
}

function put(row: TopVo[], idx: number, id: number, status: number): 'row' | 'status' | undefined {
  const at = row.findIndex((icon) => icon.id === id);
  const icon = row[at];
  if (!icon && status === IconStatus.gone) return undefined;
  if (!icon) row.push(new TopVo(id, idx, status));
  else if (status === IconStatus.gone) row.splice(at, 1);
  else {
    icon.status = status;
    return 'status';
  }
  return 'row';
}
