import { withPanel } from '../../core/panels';
import { initObject } from '../../core/tables/record';
import { rewardMaker } from '../../core/tables/rewardKinds';
import { only } from '../../core/util/only';
import { HeroVo } from '../../heroes/HeroVo';
import { AutoUtil } from '../AutoUtil';
import { amountOf, type Thing } from '../cells/things';
import { previewHero } from '../window/openHero';
import { ShowRewardPanel1 } from './ShowRewardPanel1';
import { ShowRewardPanlSkin } from './skins';
import { ThingPopup } from './ThingPopup';

interface DetailPanel {
  show(thing: Thing): void;
}

declare module '../../core/panels' {
  interface Panels {
    ShowRewardPanel: ShowRewardPanel;
  }
  interface LazyPanels {
    EquipMessagePanel: DetailPanel;
    JadeMessagePanel: { show(jade: Thing, isForeign?: boolean): void };
    GemMessagePanel: DetailPanel;
    ShenBingXQPanel: DetailPanel;
    LifeStarTip: { show(star: Thing, operate: boolean): void };
  }
}

/**
 * Describes a thing: what it is, how many the player has, where to get more. Kinds with a richer view of their own
 * open that instead.
 */
export class ShowRewardPanel extends ThingPopup {
  static override readonly skin = ShowRewardPanlSkin;

  static get instance(): ShowRewardPanel {
    return only(ShowRewardPanel);
  }

  constructor() {
    super();
    this.btn1.on('tap', this.close, this);
  }

  /** Without `route` this popup shows every kind itself. */
  show(thing: Thing | undefined, route = true): void {
    if (!thing) return;
    if (route && showElsewhere(thing)) {
      AutoUtil.remove(this);
      return;
    }
    this.describe(thing);
    this.open();
  }
}

/**
 * Opens the richer view of a thing, and returns false if its kind has none. If the feature of that view is not in the
 * game, nothing opens.
 */
function showElsewhere(thing: Thing): boolean {
  if (thing instanceof HeroVo) previewHero(thing.heroId);
  else if (thing.kind === 'equip') withPanel('EquipMessagePanel', (panel) => panel.show(complete(thing)));
  else if (thing.kind === 'jade') withPanel('JadeMessagePanel', (panel) => panel.show(complete(thing)));
  else if (thing.kind === 'gem') withPanel('GemMessagePanel', (panel) => panel.show(thing));
  else if (thing.kind === 'star') withPanel('LifeStarTip', (panel) => panel.show(thing, false));
  else if (thing.kind === 'weapon') withPanel('ShenBingXQPanel', (panel) => panel.show(thing));
  else if (thing.kind === 'pet' || thing.kind === 'treasure') ShowRewardPanel1.instance.show(thing);
  else return false;
  return true;
}

/** Fills in what a thing lacks from its table, because some lists hold only part of a record. */
function complete(thing: Thing & { kind: string }): Thing {
  const id = thing.itemId ?? 0;
  const whole = rewardMaker(thing.kind)?.({ id, num: amountOf(thing), badge: 0, attributes: {} });
  if (!whole) return thing;
  initObject(whole, thing);
  return whole;
}
