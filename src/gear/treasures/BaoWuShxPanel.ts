import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { BaoWuData, type TreasureBonus } from './BaoWuData';
import { effectText } from './BaoWuDefinition';
import { BaoWuShxEvent } from './BaoWuEvents';
import { BaoWuShxPanelSkin } from './skins';

const marked = (value: string) => `<font color='#72df37'>${value}</font>`;
const NOTHING_YET = 1001055;
const textOf = (lines: readonly TreasureBonus[]) =>
  lines
    .map(({ id, country_effect, country, skill_vaule1, skill_vaule2 }) =>
      effectText(id, { effect: country_effect, country, skill: skill_vaule1, reward: skill_vaule2 }, marked),
    )
    .join('<br>') || lang(NOTHING_YET);

export interface BaoWuShxPanel extends Parts<typeof BaoWuShxPanelSkin> {}

/** What all restored treasures bring: to the heroes, and else. */
export class BaoWuShxPanel extends Popup {
  static override readonly skin = BaoWuShxPanelSkin;

  static get instance(): BaoWuShxPanel {
    return only(BaoWuShxPanel);
  }

  constructor() {
    super();
    watch(this, BaoWuData.instance, 'shxupdate', this.showLines);
  }

  show(): void {
    this.open();
    dispatch(new BaoWuShxEvent());
  }

  private showLines(): void {
    const { shuxlist } = BaoWuData.instance;
    const isAttribute = ({ country_effect, skill_vaule1 }: TreasureBonus) =>
      !!country_effect && !skill_vaule1;
    this.txt.html = textOf(shuxlist.filter(isAttribute));
    this.txt0.html = textOf(shuxlist.filter((line) => !isAttribute(line)));
  }
}
