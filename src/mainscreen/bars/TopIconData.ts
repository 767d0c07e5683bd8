import { offered } from '../../core/features';
import { Data, watched } from '../../core/mvc/Data';
import { panel } from '../../core/panels';
import { FunVo } from '../../core/tables/FunVo';
import { only } from '../../core/util/only';

/** Where icons stand: in the home city, and in the column of events on the main screen. No screen fills the others. */
const ROWS = ['city', 'passing', 'more', 'main'] as const;

interface Icon {
  /** Its number in the row: icons stand in this order. */
  id: number;
  /** Another place there. `grep -rn -A3 "at: 'city'" src` finds all icons of the city. */
  order?: number;
  /** Its key: tipBtn_json.topBtn_札记 in the city, huodong_json.hd_札记 on the main screen, each with its own word. */
  picture: string;
  /** Function that has to be open: a tap says why it is not. */
  gate?: number;
  /** Whether it shows just now. Without this it is there as soon as `gate` is open. */
  isThere?(): boolean;
  /** Whether it has a red dot. */
  waits?(): boolean;
  /** Until when time runs down below it, in ms of the server's clock. */
  until?(): number;
}

interface Named {
  at: Exclude<(typeof ROWS)[number], 'main'>;
  /** Below the picture. */
  name: number | string | (() => string);
  /** What moves behind it. */
  effect?: 'glow' | 'rays';
  /** It glows `until` then, and shows no time. */
  onlyGlows?: boolean;
  /** How much there is to do, in its corner. */
  count?(): number;
}

/** Where a tap leads: to a window on one of its tabs, or elsewhere. */
type Way = { window: string; tab?: number | (() => number) } | { open(): void };

export type TopIcon = Icon & (Named | { at: 'main' }) & Way;

declare module '../../core/features' {
  interface Feature {
    /** Icons that lead into the feature, `at` the home city or the main screen. */
    icons?: readonly TopIcon[];
  }
}

/** What an icon's status says; `gone` only takes it away. */
export enum IconStatus {
  gone = -1,
  shown = 0,
  dotted = 1,
}

/** An icon that shows at present. */
export class TopVo {
  constructor(
    readonly id: number,
    /** The row. */
    readonly idx: number,
    public status: number,
  ) {}

  /** What its feature says of it. */
  get icon(): TopIcon | undefined {
    return offered('icons').find(({ at, id }) => at === ROWS[this.idx] && id === this.id);
  }

  get order(): number {
    return this.icon?.order ?? this.id;
  }
}

/** Each counter keeps a row in order. */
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

  /** The home city's row. */
  readonly list: TopVo[] = [];
  /** Its second row stays empty. */
  readonly list1: TopVo[] = [];
  readonly list2: TopVo[] = [];
  /** The column of events on the main screen. */
  readonly list3: TopVo[] = [];

  @watched listUpdate = 0;
  @watched listUpdate1 = 0;
  @watched listUpdate2 = 0;
  /** An icon came or went in the column. */
  @watched listUpdate3 = 0;
  /** One of its red dots was set. */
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

  /** An icon was tapped. */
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
