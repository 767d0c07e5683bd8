/*
 * Fills a popup with the miner, the ore and the reward text that show receives. The button runs
 * back, which asks for the yield before it closes the popup.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { YewaiDrawPanelSkin } from './popupSkins';
import { YewaiData } from './YewaiData';
import { oreOf, type YewaiVo } from './YewaiDefinition';
import { YewaiLingquEvent } from './YewaiEvents';

export interface YewaiDrawPanel extends Parts<typeof YewaiDrawPanelSkin> {}

/** The yield of the player's finished mine. Closing the popup in any way collects it. */
export class YewaiDrawPanel extends Popup {
  static override readonly skin = YewaiDrawPanelSkin;

  static get instance(): YewaiDrawPanel {
    return only(YewaiDrawPanel);
  }

  constructor() {
    super();
    this.btn.on('tap', this.back, this);
    // Once the data holds no reward, there is nothing left to collect. The popup then goes through
    // close and not back, so no further request is sent.
    hear(this, YewaiData.instance, 'update', () => {
      if (!YewaiData.instance.reward) this.close();
    });
  }

  show({ place }: Readonly<YewaiVo>, reward: string): void {
    this.role.show(`kuanggong${place}`);
    this.ore.source = oreOf(place);
    showCentredRewards(this.list, reward, this.bar.width);
    this.open();
  }

  override back(): void {
    dispatch(new YewaiLingquEvent());
    this.close();
  }
}
