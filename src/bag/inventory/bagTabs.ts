/*
 * Describes the bag as data: each page couples a function that fetches its records with the cell
 * class that draws one and the handler for a tap. `bagTabs` arranges the pages under their tabs,
 * and `items` and `chipPage` build the two recurring kinds. Building the tabs fetches no records;
 * lists and red dots are read from the data singletons when a page's functions are called.
 */
import { withPanel } from '../../core/panels';
import type { JadeInfo } from '../../gear/jades/HeroJadeDefinition';
import { JadeData } from '../../gear/jades/JadeData';
import { JadeRender2 } from '../../gear/jades/JadeRender2';
import { ShenChongData } from '../../gear/pets/ShenChongData';
import type { ShenChongVo } from '../../gear/pets/ShenChongDefinition';
import type { ListRenderer } from '../../ui/cells/ListRenderer';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { EquipData } from '../equipment/EquipData';
import type { EquipVo } from '../equipment/EquipDefinition';
import { EquipRender1 } from '../equipment/EquipRender1';
import type { EquipjewelVo } from '../gems/EquipjewelDefinition';
import { GemData } from '../gems/GemData';
import { GemItemRender } from '../gems/GemItemRender';
import { BagData, ChipKind, type HeldChip, type HeldItem, ItemFilter, ItemPage, isNew } from './BagData';
import { BagFjPanel } from './BagFjPanel';
import type { ChipPanel } from './ChipPanel';
import { ChipRender1 } from './ChipRender1';
import { composeAll } from './composeAll';
import { ItemRender1 } from './ItemRender1';
import { showGear, showItem } from './useItem';

/** A page of the bag, under one sub-tab. */
export interface BagPage<T = unknown> {
  /** Text id of the sub-tab's label. */
  txt: number;
  records(): T[];
  cell: new () => ListRenderer<T>;
  /** Runs when a cell was tapped. */
  open(record: T): void;
  /** Whether the sub-tab has a red dot. */
  waits?(): boolean;
  /** A button for the whole page. */
  button?: { txt: number; tap(): void };
}

export interface BagTab {
  txt: number;
  /**
   * Pages with different record types share this array. That type-checks because `open` is
   * declared as a method, whose parameters TypeScript compares loosely; a function-typed property
   * would be rejected under strict function checks.
   */
  pages: BagPage[];
}

const items = (txt: number, records: () => HeldItem[], open = showItem): BagPage<HeldItem> => ({
  txt,
  records,
  cell: ItemRender1,
  open,
  // Fetches the page's whole list again for each check, so `records` has to be cheap and free of
  // side effects.
  waits: () => records().some(isNew),
});

/** A page of fragments. "Compose all" runs while `window` is open, by default the bag. */
export const chipPage = (
  txt: number,
  kind: ChipKind,
  chipPanel: ChipPanel,
  window?: string,
): BagPage<HeldChip> => ({
  txt,
  records: () => BagData.instance.getdebris(kind),
  cell: ChipRender1,
  open: (chip) => chipPanel.show(chip),
  waits: () => BagData.instance.canCompose(kind),
  button: { txt: 1005747, tap: () => composeAll(kind, window) },
});

/** The player's pets in the bag. */
export const petPage: BagPage = {
  txt: 1001535,
  // `petPage` is built while the module loads, so the pet data is looked up inside the function,
  // when the page is read.
  records: () => ShenChongData.instance.shenChBagList,
  cell: EquipRender1,
  open: (pet: ShenChongVo) => ShowRewardPanel.instance.show(pet, false),
};

/** Items for famed weapons. */
export const weaponPage = items(1003100, () => BagData.instance.getitem(ItemFilter.weapons));

/** The tabs of the bag and their pages. A feature that keeps things in the bag adds a page here. */
export function bagTabs(chipPanel: ChipPanel): BagTab[] {
  const bag = BagData.instance;
  const chips = (txt: number, kind: ChipKind) => chipPage(txt, kind, chipPanel);
  const decompose = { txt: 1001540, tap: () => BagFjPanel.instance.show() };

  return [
    { txt: 1001502, pages: [items(1001530, () => bag.getitem3())] },
    {
      txt: 1001504,
      pages: [
        {
          txt: 1001532,
          records: () => [
            ...bag.getitem1(ItemPage.boxes),
            ...EquipData.instance.bagEquipList,
            ...bag.getitem1(ItemPage.gear),
          ],
          cell: EquipRender1,
          // The list mixes two record types, told apart by the `enhanceLv` field alone. A held
          // item with a field of that name would bypass `showGear`, which marks new items as seen
          // and opens choice boxes for use.
          open: (thing: HeldItem | EquipVo) =>
            'enhanceLv' in thing ? ShowRewardPanel.instance.show(thing) : showGear(thing),
          // An entry from `getitem2` lights the dot even if nothing is new. The pieces from
          // `EquipData` have no influence on it.
          waits: () =>
            bag.getitem2(ItemPage.boxes).length > 0 ||
            [ItemPage.boxes, ItemPage.gear].some((page) => bag.getitem1(page).some(isNew)),
        },
        {
          txt: 1001743,
          records: () => GemData.instance.bagJewelList,
          cell: GemItemRender,
          open: (gem: EquipjewelVo) => ShowRewardPanel.instance.show(gem),
          waits: () => GemData.instance.setNote2(),
          button: { txt: 1009711, tap: () => withPanel('GemPanel', (panel) => panel.show()) },
        } satisfies BagPage<EquipjewelVo>,
        {
          txt: 1001533,
          // `sort` reorders the very array that `getBagJadeList` returns. `sort1` is handed over
          // without its object, so it must not depend on the call to set `this`.
          records: () => JadeData.instance.getBagJadeList().sort(JadeData.instance.sort1),
          cell: JadeRender2,
          open: (jade: JadeInfo) => ShowRewardPanel.instance.show(jade),
        },
        items(1001534, () => bag.getitem1(ItemPage.materials), showGear),
        petPage,
      ],
    },
    { txt: 1001505, pages: [chips(1001537, ChipKind.pet), chips(1001543, ChipKind.treasure)] },
    {
      txt: 1001503,
      pages: [{ ...items(1001541, () => bag.getitem1(ItemPage.others)), button: decompose }],
    },
  ];
}
