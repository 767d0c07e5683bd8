import { lineBreaks } from '../../core/text/LanguageManager';
import { green, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { pointBelow } from '../moreBelow';
import { Popup } from './Popup';
import { RulePanelSkin } from './skins';

/** A rule text has at most this many places for other texts. */
const PLACES = 18;

/** Longer texts scroll, so that the panel stays on the screen. */
const MOST_IN_VIEW = 790;
/** The least y of the panel, so that its ribbon stays on the screen. */
const TOP = 44;
/** An empty line between two rules, lower than a line of text. */
const GAP = "\n<font size='6'> </font>\n";

export interface RulePanel extends Parts<typeof RulePanelSkin> {}

/** Shows the rules of a screen. */
export class RulePanel extends Popup {
  static override readonly skin = RulePanelSkin;

  static get instance(): RulePanel {
    return only(RulePanel);
  }

  constructor() {
    super();
    pointBelow(this.bar);
    this.btn1.on('tap', this.close, this);
  }

  /**
   * Shows the text `id`. The `count` texts that follow it in the table fill its places. `content` is a text of the
   * caller's own, to show instead.
   */
  show(id: number, count = 0, title?: string, content?: string): void {
    if (content) this.txt.text = lineBreaks(content);
    else this.txt.html = ruleText(id, count).replaceAll('\n\n', GAP);
    this.title.text = title || lang(1005000);
    this.fit();
    this.open();
  }

  /** Makes the panel as high as its text, and places it a little above the middle. */
  private fit(): void {
    this.bar.height = Math.min(this.txt.textHeight + 4, MOST_IN_VIEW);
    this.bar.scrollV = 0;
    this.txtbg.height = this.bar.height + 54;
    this.btn1.y = this.txtbg.height + 92;
    this.bg.height = this.btn1.y + 92;
    this.group.y = Math.max(TOP, this.height / 2 - (this.bg.height * 7) / 12);
  }
}

export function ruleText(id: number, count: number): string {
  const inside = Array.from({ length: PLACES }, (_, i) => (i < count ? green(lang(id + i + 1)) : ''));
  return lang(id, ...inside);
}
