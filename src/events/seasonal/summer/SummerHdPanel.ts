/*
 * Fills a popup with one row for each monster of the summer table, boxes left out. `show` hands
 * the table's rows to the list, each row looks up its unit by `monster_model`, and the reward text
 * goes on to `showRewards`, which draws it with `SummerRWRender`. Nothing here reads the current
 * beach, so the popup shows the same monsters whichever of them are running.
 */
import { UnitDefinition } from '../../../core/tables/UnitDefinition';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { AutoUtil } from '../../../ui/AutoUtil';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { amountOf, frameOf, iconOf, type Thing } from '../../../ui/cells/things';
import { Popup } from '../../../ui/popups/Popup';
import { showRecords } from '../../../ui/records';
import { showRewards } from '../../../ui/rewards';
import { SummerHdDefinition, type SummerHdVo } from './SummerHdDefinition';
import { SummerHdPanelSkin, SummerHdRender1Skin } from './skins';

/** A reward with its amount. Without this cell, event items would show how many the player has. */
export class SummerRWRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    // Equipment keeps what the base cell has drawn. Other kinds get their own amount, and an
    // amount of 0 is hidden.
    if (thing.kind === 'equip') return;
    this.count.text = `x${AutoUtil.getNumberStr(amountOf(thing))}`;
    this.count.visible = amountOf(thing) > 0;
  }
}

export interface SummerHdRender1 extends Parts<typeof SummerHdRender1Skin> {}

/** A monster of the beach with its rewards. */
export class SummerHdRender1 extends ListRenderer<SummerHdVo> {
  static override readonly skin = SummerHdRender1Skin;

  protected override draw({ monster_model, reward_client }: SummerHdVo): void {
    const monster = UnitDefinition.instance.getMonsterModel(monster_model);
    // A model without a unit gives quality 0, no picture and an empty name, but its rewards are
    // still listed.
    this.frame.source = frameOf(monster?.quality ?? 0);
    this.pic.source = monster ? iconOf(monster) : '';
    this.nameLb.text = monster?.name ?? '';
    showRewards(this.list, reward_client, SummerRWRender);
  }
}

export interface SummerHdPanel extends Parts<typeof SummerHdPanelSkin> {}

/** All monsters of the beach with their rewards. */
export class SummerHdPanel extends Popup {
  static override readonly skin = SummerHdPanelSkin;

  static get instance(): SummerHdPanel {
    return only(SummerHdPanel);
  }

  constructor() {
    super();
    this.list.cellClass = SummerHdRender1;
  }

  show(): void {
    showRecords(this.list, SummerHdDefinition.instance.monsters);
    // Puts the list back to its top, wherever it was scrolled before.
    this.bar.scrollV = 0;
    this.open();
  }
}
