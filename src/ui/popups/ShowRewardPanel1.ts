/*
 * Fills one shared popup with a pet or a treasure and then opens it. A treasure brings its own
 * attributes, while a pet gets those that `ShenChongData` holds for its quality. Both go through
 * `drawAttributes`, which also derives the power from them.
 */
import { Common } from '../../core/Common';
import { powerOf } from '../../core/tables/AttributeDefinition';
import { type Attribute, getAttributesList } from '../../core/tables/attributes';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ShenChongData } from '../../gear/pets/ShenChongData';
import { AutoUtil } from '../AutoUtil';
import { showAttributes } from '../attributes';
import type { OtherThing, TreasureThing } from '../cells/things';
import { centreRow } from '../placing';
import { Popup } from './Popup';
import { ShowRewardPanel1Skin } from './skins';

/** Treasures below this quality have no skill. */
const SKILLED = 4;
/** Pets stand in the middle, treasures lie under their glow. */
const PET = { x: 320, y: 352, scale: 0.44 };
const TREASURE = { x: 331, y: 423, scale: 0.65 };

export interface ShowRewardPanel1 extends Parts<typeof ShowRewardPanel1Skin> {}

/** Previews a pet at its best, or a treasure as it is found: its figure, attributes and power. */
export class ShowRewardPanel1 extends Popup {
  static override readonly skin = ShowRewardPanel1Skin;

  static get instance(): ShowRewardPanel1 {
    return only(ShowRewardPanel1);
  }

  constructor() {
    super();
    this.btn.on('tap', this.close, this);
  }

  show(thing: OtherThing | TreasureThing | undefined): void {
    if (!thing) return;
    const color = Common.config.getColor(thing.quality);
    this.lb.text = thing.name;
    this.lb.color = color;
    const treasure = thing.kind === 'treasure';
    // The instance is reused, so x, y and scale are all set again; otherwise a pet would stand
    // where the last treasure lay.
    Object.assign(this.figure, treasure ? TREASURE : PET);
    this.figure.show(thing.pic);
    this.glow.show(treasure && thing.client_effect === 1 ? 'bwguangxiao01' : '');
    if (treasure) {
      this.tetle.text = lang(1005108);
      this.tetle1.text = lang(1001125);
      this.drawAttributes(Object.entries(getAttributesList(thing.effect)));
    } else {
      this.tetle.text = lang(1005736);
      this.tetle1.text = lang(1001548);
      this.drawAttributes(ShenChongData.instance.getBest(thing.quality));
    }
    // Quality 4 with a `skill_type` of 1 shows the line; quality 3, or a `skill_type` of 0, hides
    // it, as does a pet.
    const skilled = treasure && thing.quality >= SKILLED && thing.skill_type > 0;
    this.lb11.visible = skilled;
    if (skilled) {
      this.lb11.text = thing.effectText;
      this.lb11.color = color;
    }
    this.open();
  }

  private drawAttributes(lines: Attribute[]): void {
    showAttributes([this.lb7, this.lb8, this.lb9, this.lb10], lines);
    // Lines with a value of zero or less are still passed on for display, but add nothing to the
    // power.
    this.zdl.text = AutoUtil.getNumberStr(powerOf(lines.filter(([, value]) => value > 0)), true);
    // Comes after the number is written, because the row is centred by the widths: 60 and 100 with
    // gap 8 start at 236 and 304.
    centreRow([this.power, this.zdl], 8);
  }
}
