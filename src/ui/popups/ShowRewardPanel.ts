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
 * Tells about a thing: what it is, how many the player has, where to get more. Kinds that have a richer view
 * of their own open that instead.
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

  /** Without `route` every kind is shown here. */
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

/** Opens the thing's own view. One whose feature is not part of the game yet opens nothing. */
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

/** Some lists know only a part of a record; its table knows the rest. */
function complete(thing: Thing & { kind: string }): Thing {
  const id = thing.itemId ?? 0;
  const whole = rewardMaker(thing.kind)?.({ id, num: amountOf(thing), badge: 0, attributes: {} });
  if (!whole) return thing;
  initObject(whole, thing);
  return whole;
}
