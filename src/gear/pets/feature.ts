/*
 * Connects pets with the rest of the game: the building, the window, item counts, rewards, log
 * texts, dots and links. The entries are mostly functions, so the store and the tables are read
 * when an entry is used and not when this object is built. The window and the details popup come
 * through `import()`, which loads their code on demand.
 */
import { BagData, ChipKind } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { counted } from '../../core/tables/rewardKinds';
import { ShenChongBagCommand } from './pushCommands';
import { ShenChongController } from './ShenChongController';
import { ShenChongData } from './ShenChongData';
import { ShenChongDefinition } from './ShenChongDefinition';
import { ShenChongBagEvent, ShenChongEvent } from './ShenChongEvents';
import { ShenChongSkillDefinition } from './ShenChongSkillDefinition';

/** Pets: creatures that the player collects and raises. */
export const feature: Feature = {
  buildings: {
    pet: {
      gate: Fun.pets,
      window: Constants.UI_ID_SHENCHONG,
      // The building and the link below both call this before the window appears. The window
      // itself does so only if the chosen group has no pets.
      before: () => ShenChongData.instance.chooseFirst(),
    },
  },
  windows: {
    [Constants.UI_ID_SHENCHONG]: {
      fun: [Fun.pets, Fun.petRaising],
      load: () => import('./ShenChongModule').then((m) => m.ShenChongModule),
    },
  },
  panels: {
    ShenChongPanel3: () => import('./ShenChongPanel3').then((m) => m.ShenChongPanel3),
  },
  controllers: [ShenChongController],
  queries: [
    {
      gate: Fun.petRaising,
      // Sends the same event as `showPanel` of the window and under the same condition, so the
      // dots need not wait until the window is opened.
      ask: () => dispatch(new ShenChongEvent()),
    },
  ],
  commands: [[ShenChongBagEvent, ShenChongBagCommand]],
  keepers: {
    pet: {
      // Counts are read from and changed in the same store, so the two entries belong together.
      count: (id) => ShenChongData.instance.getCount(id),
      change: (change) => ShenChongData.instance.changeCount(change),
    },
  },
  rewardKinds: {
    pet: (entry) => counted(ShenChongDefinition.instance.getVo(entry.id), entry),
  },
  logParameters: {
    // Each function turns the id in a log entry into words. For a skill of level 3 that gives 100
    // attack, entry 21 returns "Lv3 攻击 +100".
    21(id) {
      const { level, gain } = ShenChongSkillDefinition.instance.row(id);
      return `Lv${level} ${gain}`;
    },
    24: (id) => ShenChongDefinition.instance.row(id).name,
  },
  dots: [
    ['bar.bag', () => BagData.instance.canCompose(ChipKind.pet)],
    ['city.pet', () => FunVo.isOpen(Fun.pets) && ShenChongData.instance.setNote()],
  ],
  links: {
    [Constants.UI_ID_SHENCHONG]() {
      ShenChongData.instance.chooseFirst();
      return undefined;
    },
  },
};
