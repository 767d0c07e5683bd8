/*
 * Lets a developer pick a thing from a list and have it given in one of two amounts. `show`
 * chooses a shelf and fills the list from it; a tap on a record leads to `give`, which asks for
 * the amount and dispatches a `ConsoleEvent` with an `addItem` command. The field `shelf` joins
 * the two steps: it must be the shelf whose things are listed, because the command takes its goods
 * code from there.
 */
import { EquipDefinition } from '../../bag/equipment/EquipDefinition';
import { EquipjewelDefinition } from '../../bag/gems/EquipjewelDefinition';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { only } from '../../core/util/only';
import { Collection, type Parts } from '../../engine';
import { ItemRender } from '../cells/ItemRender';
import type { Thing } from '../cells/things';
import { ask } from '../dialogs/ask';
import { Popup } from '../popups/Popup';
import { onRecordTap } from '../records';
import { ConsoleEvent } from './RecordEvents';
import { ConsolePanelSkin } from './skins';

export enum Catalogue {
  items = 1,
  equipment = 2,
  gems = 3,
}

interface Shelf {
  title: string;
  /** Goods code of the things, and how many are given at once. */
  code: string;
  many: number;
  all(): Thing[];
}

/** The things from which a developer can pick. */
const shelves: Record<Catalogue, Shelf> = {
  [Catalogue.items]: {
    title: '道 具',
    code: 'item',
    many: 100,
    // The spread makes a new array for each call, so the list's collection does not hold the
    // table's own `rows`.
    all: () => [...ItemDefinition.instance.rows],
  },
  [Catalogue.equipment]: {
    title: '装 备',
    code: 'equip',
    many: 10,
    all: () => [...EquipDefinition.instance.rows],
  },
  [Catalogue.gems]: {
    title: '宝 石',
    code: 'gem',
    many: 100,
    all: () => [...EquipjewelDefinition.instance.rows],
  },
};

/**
 * Merges with the class below, which gives it typed fields for the skin's parts, such as `list`
 * and `title`.
 */
export interface ConsolePanel extends Parts<typeof ConsolePanelSkin> {}

/** Gives a developer any thing of the game. */
export class ConsolePanel extends Popup {
  static override readonly skin = ConsolePanelSkin;

  static get instance(): ConsolePanel {
    return only(ConsolePanel);
  }

  /** The console, from which this panel opens, lies above everything too. */
  override readonly above = true;
  private shelf = shelves[Catalogue.items];

  constructor() {
    super();
    this.list.cellClass = ItemRender;
    onRecordTap(this.list, this.give, this);
  }

  show(kind = Catalogue.items): void {
    this.shelf = shelves[kind];
    this.title.text = this.shelf.title;
    this.list.collection = new Collection<unknown>(this.shelf.all());
    this.open();
  }

  private give({ itemId }: Thing): void {
    // Read before the question opens, so a later `show` with another shelf does not change what
    // the answer gives.
    const { code, many } = this.shelf;
    // Returns a callback, so nothing is sent until the question is answered. For item 101, OK
    // sends `addItem|[item:101:100]` and cancelling sends `addItem|[item:101:1]`.
    const give = (count: number) => () => dispatch(new ConsoleEvent(`addItem|[${code}:${itemId}:${count}]`));
    ask(`是否加${many}个,取消加1个`, { ok: give(many), cancel: give(1) });
  }
}
