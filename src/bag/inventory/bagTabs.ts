import { ItemType, type ItemVo } from '../../core/tables/ItemVo';
import type { ListRenderer } from '../../ui/cells/ListRenderer';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { BagData, ChipKind, type HeldChip, type HeldItem, ItemPage } from './BagData';
import type { ChipPanel } from './ChipPanel';
import { ChipRender1 } from './ChipRender1';
import { composeAll } from './composeAll';
import { ItemRender1 } from './ItemRender1';
import { showItem } from './useItem';

/** What the bag shows under one sub-tab. */
export interface BagPage<T = unknown> {
  /** Text id of the sub-tab. */
  txt: number;
  records(): T[];
  cell: new () => ListRenderer<T>;
  /** A cell was tapped. */
  open(record: T): void;
  /** Whether something there waits for the player. */
  waits?(): boolean;
  /** What can be done with the whole page. */
  button?: { txt: number; tap(): void };
}

export interface BagTab {
  txt: number;
  pages: BagPage[];
}

/** All that the bag shows. A feature that keeps things in the bag adds its page here, or fills the one it has. */
export function bagTabs(chipPanel: ChipPanel): BagTab[] {
  const bag = BagData.instance;
  const items = { cell: ItemRender1, open: showItem };
  const gear = { cell: ItemRender1, open: showGear };
  const chips = (txt: number, kind: ChipKind): BagPage<HeldChip> => ({
    txt,
    records: () => bag.getdebris(kind),
    cell: ChipRender1,
    open: (chip) => chipPanel.show(chip),
    waits: () => bag.canCompose(kind),
    button: { txt: 1005747, tap: () => composeAll(kind) },
  });

  return [
    {
      txt: 1001502,
      pages: [{ ...items, txt: 1001530, records: () => bag.getitem3(), waits: () => bag.getNote() }],
    },
    {
      txt: 1001504,
      pages: [
        {
          ...gear,
          txt: 1001532,
          records: () => [...bag.getitem1(ItemPage.boxes), ...bag.getitem1(ItemPage.gear)],
          waits: () => bag.getitem2(ItemPage.boxes).length > 0,
        },
        { ...gear, txt: 1001743, records: () => [] },
        { ...gear, txt: 1001533, records: () => [] },
        { ...gear, txt: 1001534, records: () => bag.getitem1(ItemPage.materials) },
        { ...gear, txt: 1001535, records: () => [] },
      ],
    },
    { txt: 1001505, pages: [chips(1001537, ChipKind.pet), chips(1001543, ChipKind.treasure)] },
    { txt: 1001503, pages: [{ ...items, txt: 1001541, records: () => bag.getitem1(ItemPage.others) }] },
  ];
}

/** Boxes can be opened; the rest is used where equipment is improved. */
function showGear(item: HeldItem): void {
  if (isBox(item)) showItem(item);
  else ShowRewardPanel.instance.show(item);
}

const isBox = ({ page, lbtype }: ItemVo) => page === ItemPage.boxes && lbtype === ItemType.choiceBox;
