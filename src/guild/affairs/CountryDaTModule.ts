/*
 * Sets up a window with four tabs, two of which have a check for their dot. The title picture
 * stays the same, while a label in the top bar names the open tab in full. Each `page` is a
 * function, so the class is looked up when it is called and not while the tabs are being listed.
 */
import { lang } from '../../core/text/lang';
import { type Parts, skin } from '../../engine';
import { heading } from '../../ui/kit';
import { Module } from '../../ui/window/Module';
import { CountryGhPanel } from '../members/CountryGhPanel';
import { CountryGXPanel } from './CountryGXPanel';
import { CountryJxData } from './CountryJxData';
import { CountryLvPanel } from './CountryLvPanel';
import { CountryPhPanel } from './CountryPhPanel';

/** The full names of the tabs. */
const NAMES = [1006459, 1006460, 1008428, 1006461];

const CountryDaTModuleSkin = skin(640, 1136, {
  nameLb: heading({ x: 300, y: 12, width: 320 }),
});
export interface CountryDaTModule extends Parts<typeof CountryDaTModuleSkin> {}

/** The window with the guild's affairs: gifts for its halls, its levels, its members, and the ranking by honour. */
export class CountryDaTModule extends Module {
  static override readonly skin = CountryDaTModuleSkin;

  protected override background = 'room_guild_jpg';

  constructor() {
    super();
    this.dataList = [
      { idx: 0, txt: 1008436, page: () => CountryGXPanel, dot: () => CountryJxData.instance.setNote3() },
      { idx: 1, txt: 1008437, page: () => CountryLvPanel, dot: () => CountryJxData.instance.setNote1() },
      { idx: 2, txt: 1008438, page: () => CountryGhPanel },
      { idx: 3, txt: 1008439, page: () => CountryPhPanel },
    ];
    this.topUi.title.source = 'wz_json.50';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    // The label comes from this module's skin but is moved into the top bar, so its position
    // counts from there.
    this.topUi.addChild(this.nameLb);
  }

  override showPanel(): void {
    // `NAMES` is read by tab number, so its order has to match `idx`: tab 2 shows 1008428. A new
    // tab needs an entry here too, because the `!` keeps the compiler from noticing a gap.
    this.nameLb.text = lang(NAMES[this.tab]!);
  }
}
