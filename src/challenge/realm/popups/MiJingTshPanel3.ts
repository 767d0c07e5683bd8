/*
 * Offers buffs as cards, marks the one that is tapped and sends it when the player confirms.
 * `show` makes the offers, `choose` moves the mark and `take` reads it. The popup closes after a
 * choice or when the run ends.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { Popup } from '../../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { MiJingData } from '../MiJingData';
import { MiJingEffDefinition, type MiJingEffVo } from '../MiJingEffDefinition';
import { MiJingXzEvent } from '../MiJingEvents';
import type { MiJingWfVo } from '../MiJingWfDefinition';
import { endsWithRun } from './endsWithRun';
import { MiJingTshPanel3Skin, MiJingTshRenderSkin } from './skins';

const NOTHING_CHOSEN = 100256;
/** The colours of a card's name and grade, by quality. */
const COLORS = [0x886640, 0x205c85, 0x771c9c, 0x9c2a1c, 0xa8600c];

/**
 * Keeps the mark beside the buff, because the buff is a read-only row of the table.
 */
interface Offer {
  buff: Readonly<MiJingEffVo>;
  isChosen: boolean;
}

export interface MiJingTshRender extends Parts<typeof MiJingTshRenderSkin> {}

/** The card of a buff. */
export class MiJingTshRender extends ListRenderer<Offer> {
  static override readonly skin = MiJingTshRenderSkin;

  /**
   * Quality picks both the frame and the colour: 2 gives the frame ending in `_2` and the third
   * colour. A quality outside 0 to 4 takes the first colour.
   */
  protected override draw({ buff, isChosen }: Offer): void {
    const { name, intro, quality, quality_name, pic } = buff;
    this.bg1.visible = isChosen;
    this.bg.source = `263_json.263_1_${quality}`;
    this.nameLb.text = name;
    this.type.text = quality_name;
    this.nameLb.color = this.type.color = COLORS[quality] ?? COLORS[0]!;
    this.intro.text = intro;
    this.pic.source = `${pic}_png`;
  }
}

export interface MiJingTshPanel3 extends Parts<typeof MiJingTshPanel3Skin> {}

/** Lets the player take one of several buffs. It cannot be closed without a choice. */
export class MiJingTshPanel3 extends Popup {
  static override readonly skin = MiJingTshPanel3Skin;

  static get instance(): MiJingTshPanel3 {
    return only(MiJingTshPanel3);
  }

  private offers: Offer[] = [];

  constructor() {
    super();
    endsWithRun(this);
    this.list.cellClass = MiJingTshRender;
    onRecordTap(this.list, this.choose, this);
    this.btn.on('tap', this.take, this);
  }

  /**
   * Each opening makes new offers, so no old choice remains. A point without ids gives an empty
   * list.
   */
  show({ raIds = [] }: MiJingWfVo): void {
    this.offers = raIds.map((id) => ({ buff: MiJingEffDefinition.instance.row(id), isChosen: false }));
    showRecords(this.list, this.offers);
    // The list is centred after it is filled: a list 400 wide in a popup 640 wide starts at 120.
    this.list.x = (this.width - this.list.width) / 2;
    this.open();
  }

  private choose(chosen: Offer): void {
    // Offers are compared as objects, so exactly the tapped one is marked and the others lose
    // their mark.
    for (const offer of this.offers) offer.isChosen = offer === chosen;
    // The offers were changed in place, so the list has to be told to draw them again.
    this.list.refresh();
  }

  /**
   * Without a choice the player sees a message and the popup stays open.
   */
  private take(): void {
    const chosen = this.offers.find(({ isChosen }) => isChosen);
    if (!chosen) {
      ErrorCode.addCode(NOTHING_CHOSEN);
      return;
    }
    this.close();
    // The choice is sent for the place where the player stands at this moment.
    dispatch(new MiJingXzEvent({ endPoint: MiJingData.instance.posID, id: chosen.buff.id }));
  }

  /**
   * Leaving by `back` does nothing here; `take` and the end of the run call `close` instead.
   */
  override back(): void {}
}
