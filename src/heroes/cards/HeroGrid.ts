import { whenBack } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { after, cancel, closest } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../ui/records';
import type { HeroVo } from '../HeroVo';
import { RoleAllData } from '../RoleAllData';
import type { HeroGridParts } from './parts';
import { countryTabs, RoleAllTabRender } from './RoleAllTabRender';

/** By power, by quality, by stars: see `RoleAllData.order`. */
const ORDERS = [
  { icon: 'note_json.note16', txt: 1001188 },
  { icon: 'note_json.note14', txt: 1001127 },
  { icon: 'note_json.note48', txt: 1001189 },
];
const IN_VIEW = 16;
const STEP = 50;
const HOLD = 1000;

interface HeroGridOptions {
  cell: new () => ListRenderer<HeroVo>;
  tap?(hero: HeroVo, cell: ListRenderer<HeroVo>): void;
  /** A cell was held for a second; the tap that ends it does not count. */
  hold?(hero: HeroVo): void;
  /** The heroes of a country, 0 for all; the player's own unless given. */
  heroes?(country: number): HeroVo[];
  /** Puts a hero behind all others because he is used; the higher a number, the further. */
  last?(hero: HeroVo): boolean | number;
  /** How many fit, where that is not 16. */
  inView?: number;
  /** The grid was drawn anew. */
  shown?(heroes: readonly HeroVo[]): void;
}

/**
 * Heroes in four columns, of all countries or of one, in one of three orders. The window's skin has the parts,
 * `...heroGridParts(…)`:
 *
 *     private readonly grid = new HeroGrid(this, { cell: RoleAllRender, tap: (hero) => this.choose(hero) });
 *
 * Country and order are those of `RoleAllData`, shared by all grids.
 */
export class HeroGrid {
  private chosen = { countryId: 0, sortId: 0 };

  constructor(
    private readonly parts: HeroGridParts,
    private readonly options: HeroGridOptions,
  ) {
    const { list0, list, lb1, img2, img3, img1, bar } = parts;
    list0.cellClass = options.cell;
    // Cards hold much: all forty at once would keep the player waiting.
    list0.mostKept = IN_VIEW;
    if (list) {
      list.cellClass = RoleAllTabRender;
      onRecordTap(list, ({ idx }: { idx: number }) => this.choose(idx));
    }
    for (const part of [lb1, img2, img3]) {
      if (!part) continue;
      part.touchEnabled = true;
      part.on('tap', this.nextOrder, this);
    }
    img1.on('tap', () => AutoUtil.setListYd(bar, 2, bar.scrollV + STEP, 200, bar.maxV));
    bar.on('scroll', this.showArrow, this);
    // A grid above may show others.
    whenBack(list0, () => Object.assign(RoleAllData.instance, this.chosen));
    if (options.hold) this.hearHolding(options.hold);
    onRecordTap(list0, (hero: HeroVo, cell) => options.tap?.(hero, cell));
  }

  /** Begins with the strongest of all countries, or in another of the orders. */
  open(order = 0): void {
    Object.assign(RoleAllData.instance, { countryId: 0, sortId: order });
    this.parts.bar.scrollV = 0;
    this.show();
  }

  /** Draws all anew: heroes came or changed. */
  show(): void {
    const { countryId, sortId, order } = RoleAllData.instance;
    this.chosen = { countryId, sortId };
    const { heroes, last, shown } = this.options;
    const { parts } = this;
    const rank = (hero: HeroVo) => Number(last?.(hero) ?? 0);
    const listed = [...(heroes?.(countryId) ?? RoleAllData.instance.getHeros(countryId))];
    const ranks = new Map(listed.map((hero) => [hero, rank(hero)]));
    listed.sort((a, b) => ranks.get(a)! - ranks.get(b)! || order(a, b));
    showRecords(parts.list0, listed, parts.none);
    if (parts.list) showRecords(parts.list, countryTabs);
    const { icon, txt } = ORDERS[sortId] ?? ORDERS[0]!;
    if (parts.img2) parts.img2.source = icon;
    if (parts.lb1) parts.lb1.text = lang(txt);
    this.showArrow();
    shown?.(listed);
  }

  /** Draws the cells anew where they are: only marks changed. */
  refresh(): void {
    this.parts.list0.refresh();
  }

  private choose(country: number): void {
    RoleAllData.instance.countryId = country;
    this.parts.bar.scrollV = 0;
    this.show();
  }

  private nextOrder(): void {
    const data = RoleAllData.instance;
    data.sortId = (data.sortId + 1) % ORDERS.length;
    this.show();
  }

  private showArrow(): void {
    const { bar, list0, img1 } = this.parts;
    const { inView = IN_VIEW } = this.options;
    img1.visible = (list0.collection?.length ?? 0) > inView && bar.scrollV < bar.maxV;
  }

  private hearHolding(hold: (hero: HeroVo) => void): void {
    const { list0, bar } = this.parts;
    let waiting = 0;
    let held = false;
    const stop = () => cancel(waiting);
    list0.on('begin', ({ target }) => {
      held = false;
      stop();
      const cell = closest(target, ListRenderer) as ListRenderer<HeroVo> | null;
      waiting = after(HOLD, () => {
        held = true;
        if (cell?.vo && cell.stage) hold(cell.vo);
      });
    });
    list0.on('end', stop).on('endOutside', stop);
    bar.on('scroll', stop);
    list0.on(
      'tap',
      (event) => {
        if (held) event.handled = true;
      },
      undefined,
      { capture: true },
    );
  }
}
