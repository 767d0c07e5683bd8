/*
 * Shows the stars in the bag as a scrolling list with a count, redrawn whenever the star data
 * reports an update. A tap on a star opens its tip. The text of the count is exported, because
 * other pages show the same numbers next to their bag buttons.
 */
import { watch } from '../../core/mvc/life';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { pointBelow } from '../../ui/moreBelow';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { LifeStarBagPanelSkin } from './itemSkins';
import { LifeStarData } from './LifeStarData';
import type { LifeStarVo } from './LifeStarDefinition';
import { LifeStarRender } from './LifeStarRender';
import { LifeStarTip } from './LifeStarTip';

/**
 * Id of the tuning value that holds the capacity, not the capacity itself.
 */
const CAPACITY = 94;

/** The number of stars in the bag and its capacity, such as "数量：80/200". */
export const bagCount = (): string =>
  lang(1003423, `${LifeStarData.instance.bagList.length}/${tuning(CAPACITY)}`);

export interface LifeStarBagPanel extends Parts<typeof LifeStarBagPanelSkin> {}

/** The bag with the stars that no hero wears. */
export class LifeStarBagPanel extends Popup {
  static override readonly skin = LifeStarBagPanelSkin;

  static get instance(): LifeStarBagPanel {
    return only(LifeStarBagPanel);
  }

  constructor() {
    super();
    this.list.cellClass = LifeStarRender;
    pointBelow(this.bar);
    onRecordTap(this.list, (star: LifeStarVo) => LifeStarTip.instance.show(star));
  }

  override childrenCreated(): void {
    super.childrenCreated();
    watch(this, LifeStarData.instance, 'update', this.draw);
  }

  show(): void {
    // The same popup is reused for each opening, so the list would otherwise stay where the player
    // last left it.
    this.bar.scrollV = 0;
    this.open();
  }

  /**
   * List and count are drawn together from `bagList`, so the number always matches the stars
   * shown.
   */
  private draw(): void {
    showRecords(this.list, LifeStarData.instance.bagList, this.none);
    this.count.text = bagCount();
  }
}
