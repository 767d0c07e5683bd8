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

/** In the order of `RoleAllData.sortId`: by power, by quality, by stars. */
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
  /** Runs when a cell was held for a second. Letting go then does not count as a tap. */
  hold?(hero: HeroVo): void;
  /** The heroes to list for a country, 0 for all. By default the player's own. */
  heroes?(country: number): HeroVo[];
  /** Puts a hero behind all others, such as one that is already in use. Higher numbers come later. */
  last?(hero: HeroVo): boolean | number;
  /** How many heroes fit on the screen. By default 16. */
  inView?: number;
  /** Called each time the grid was drawn. */
  shown?(heroes: readonly HeroVo[]): void;
}

/**
 * A grid of heroes in four columns. The player can filter it by country and choose one of three orders. The window's
 * skin provides the parts with `...heroGridParts(…)`:
 *
 *     private readonly grid = new HeroGrid(this, { cell: RoleAllRender, tap: (hero) => this.choose(hero) });
 *
 * All grids share the country and the order in `RoleAllData`.
 */
export class HeroGrid {
  private chosen = { countryId: 0, sortId: 0 };

  constructor(
    private readonly parts: HeroGridParts,
    private readonly options: HeroGridOptions,
  ) {
    const { list0, list, lb1, img2, img3, img1, bar } = parts;
    list0.cellClass = options.cell;
    // Cards are slow to build: building all forty at once would keep the player waiting.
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
    // A grid in a window above may have changed the shared country and order.
    whenBack(list0, () => Object.assign(RoleAllData.instance, this.chosen));
    if (options.hold) this.hearHolding(options.hold);
    onRecordTap(list0, (hero: HeroVo, cell) => options.tap?.(hero, cell));
  }

  /** Shows the heroes of all countries, by default the strongest first. */
  open(order = 0): void {
    Object.assign(RoleAllData.instance, { countryId: 0, sortId: order });
    this.parts.bar.scrollV = 0;
    this.show();
  }

  /** Lists the heroes anew, after heroes or the filter changed. */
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

  /** Redraws the cells in their places, when only their marks changed. */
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
