/*
 * Draws a building's sign from what BackyardData holds at that moment. The count of waiting guests
 * is the exception: it comes from the `waiting` field, which has to be set before a draw for the
 * sign to show it.
 */
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { BackyardData } from '../BackyardData';
import { BackyardDefinition } from '../BackyardDefinition';
import { SHOWN_WAITING } from './GuestFlow';
import { YardSignSkin } from './skins';

const CLOSED = 1009004;

export interface YardSign extends Parts<typeof YardSignSkin> {}

/** The sign above a building on the map. Its record is the building's number. */
export class YardSign extends ListRenderer<number> {
  static override readonly skin = YardSignSkin;

  /** How many guests wait for a place. */
  waiting = 0;

  protected override draw(group: number): void {
    const yard = BackyardData.instance;
    const level = yard.levelOf(group);
    const name = BackyardDefinition.instance.getNameByGroup(group);
    const served = yard.servedIn(group);
    this.lock.visible = level === 0;
    this.nameLb.text = level > 0 ? `${name} Lv.${level}` : `${name} ${lang(CLOSED)}`;
    this.gNote.visible = yard.showRP1(group) || yard.showRP2(group);
    this.numGrp.visible = served > 0;
    this.num.text = served;
    // Up to SHOWN_WAITING guests stand visibly beside the building, so 2 waiting keep this hidden.
    // A third turns it on, and it reads 3, the full number.
    this.gNumGrp.visible = this.waiting > SHOWN_WAITING;
    this.gNum.text = this.waiting;
  }
}
