/*
 * Shows the run's buffs as a list of pictures and coloured texts. Opening the popup asks for the
 * buffs, and `kzhUpdate` on the realm's data redraws the list.
 */
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { tint } from '../../../ui/kit';
import { Popup } from '../../../ui/popups/Popup';
import { showRecords } from '../../../ui/records';
import { MiJingData } from '../MiJingData';
import type { MiJingEffVo } from '../MiJingEffDefinition';
import { MiJingKzhEvent } from '../MiJingEvents';
import { MiJingRzhPanelSkin, MiJingRzhRenderSkin } from './skins';

/** The colours of the text and its outline, by the buff's type. */
const COLORS = [
  { color: 0xfdf5e5, strokeColor: 0x291111 },
  { color: 0x00ccff, strokeColor: 0x0f1d25 },
  { color: 0xffc000, strokeColor: 0x441605 },
  { color: tint.gain, strokeColor: 0x1a390b },
];

export interface MiJingRzhRender extends Parts<typeof MiJingRzhRenderSkin> {}

/** One of the player's buffs. */
export class MiJingRzhRender extends ListRenderer<MiJingEffVo> {
  static override readonly skin = MiJingRzhRenderSkin;

  /**
   * Type 1 takes the second pair of colours, and a type outside 0 to 3 falls back to the first.
   * Text and both colours are set at every draw, so a cell that is drawn again for another buff
   * keeps nothing of the old one.
   */
  protected override draw({ intro, pic, type }: MiJingEffVo): void {
    this.pic.source = `${pic}_png`;
    Object.assign(this.lb, { text: intro }, COLORS[type] ?? COLORS[0]);
  }
}

export interface MiJingRzhPanel extends Parts<typeof MiJingRzhPanelSkin> {}

/** The buffs that the player has collected in this run. */
export class MiJingRzhPanel extends Popup {
  static override readonly skin = MiJingRzhPanelSkin;

  static get instance(): MiJingRzhPanel {
    return only(MiJingRzhPanel);
  }

  constructor() {
    super();
    this.list.cellClass = MiJingRzhRender;
    // The list is read anew at each update, so it does not matter whether the data replaces its
    // array or changes it.
    watch(this, MiJingData.instance, 'kzhUpdate', () =>
      showRecords(this.list, MiJingData.instance.kzhList, this.none),
    );
  }

  show(): void {
    dispatch(new MiJingKzhEvent());
    this.open();
  }
}
