/*
 * Lists the bonuses of the restored treasures in two blocks, one below the other. Opening the
 * popup sends a request, and the event that follows fills both texts and then lays out the blocks
 * from top to bottom, since the place of the second depends on the height of the first.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { greenOnDark, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Label, Parts, Picture, Scroller } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { BaoWuData, type TreasureBonus } from './BaoWuData';
import { effectText } from './BaoWuDefinition';
import { BaoWuShxEvent } from './BaoWuEvents';
import { BaoWuShxPanelSkin } from './skins';

const NOTHING_YET = 1001055;

/** The least and the greatest height of a block of lines, and the spaces around it. */
const [LEAST, MOST] = [60, 300];
const INSET = 14;
const HEAD = 36;
const GAP = 18;
const FOOT = 32;

/**
 * Without lines the joined text is empty, and `||` puts the notice in its place.
 */
const textOf = (lines: readonly TreasureBonus[]) =>
  lines
    .map(({ id, country_effect, country, skill_vaule1, skill_vaule2 }) =>
      effectText(
        id,
        { effect: country_effect, country, skill: skill_vaule1, reward: skill_vaule2 },
        greenOnDark,
      ),
    )
    .join('<br>') || lang(NOTHING_YET);

export interface BaoWuShxPanel extends Parts<typeof BaoWuShxPanelSkin> {}

/** The bonuses of all restored treasures: first attributes of heroes, then the others. */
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
    // A line with a skill value belongs to the second block even if it also has an effect.
    const isAttribute = ({ country_effect, skill_vaule1 }: TreasureBonus) =>
      !!country_effect && !skill_vaule1;
    this.txt.html = textOf(shuxlist.filter(isAttribute));
    this.txt0.html = textOf(shuxlist.filter((line) => !isAttribute(line)));
    // The popup is as high as its lines need. Long blocks scroll.
    this.fit(this.ground, this.bar, this.txt);
    this.title1.y = this.ground.y + this.ground.height + GAP;
    this.ground0.y = this.title1.y + HEAD;
    this.fit(this.ground0, this.bar0, this.txt0);
    this.box.height = this.ground0.y + this.ground0.height + FOOT - this.box.y;
  }

  private fit(ground: Picture, bar: Scroller, lines: Label): void {
    // The height stays between 60 and 300. A text 400 high gives a bar of 300 and a ground of 328,
    // so with the first ground at y 308 the second title moves to 654 and its ground to 690.
    bar.height = Math.min(MOST, Math.max(LEAST, lines.textHeight));
    // The ground must already be in its final place, because the bar is set relative to it.
    bar.y = ground.y + INSET;
    ground.height = bar.height + 2 * INSET;
  }
}
