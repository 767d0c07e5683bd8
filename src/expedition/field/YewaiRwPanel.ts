import { DropVo } from '../../core/tables/DropDefinition';
import { green } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { YewaiRwPanelSkin } from './popupSkins';

/** The badge that says "perhaps". */
const CHANCE = 1;

/** Shows a random reward as the first thing that it may bring. */
function shown(thing: Thing): Thing {
  const [first] = thing instanceof DropVo ? thingsOf(thing.random_reward.split(',')[0]) : [];
  return first ? Object.assign(first, { rwbg: CHANCE }) : thing;
}

export interface YewaiRwPanel extends Parts<typeof YewaiRwPanelSkin> {}

/** A list of rewards, with a line of text that begins in green. Dormant. */
export class YewaiRwPanel extends Popup {
  static override readonly skin = YewaiRwPanelSkin;

  static get instance(): YewaiRwPanel {
    return only(YewaiRwPanel);
  }

  constructor() {
    super();
    this.btn.on('tap', this.close, this);
  }

  show(rewards: string, strong = '', text = '', multiplier = 1): void {
    if (!rewards) return;
    this.lb.html = green(strong) + text;
    showCentredRewards(this.list, thingsOf(rewards, multiplier).map(shown), this.bar.width);
    this.open();
  }
}
