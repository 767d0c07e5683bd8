/*
 * Announces a chapter in a popup: show fills in the text, opens the popup and then starts its
 * animation, and a tap goes back.
 */
import { greenOnDark, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { YqdxNotePanelSkin } from './skins';

const OPEN = 1006107;
const CHAPTER = 1006109;

export interface YqdxNotePanel extends Parts<typeof YqdxNotePanelSkin> {}

/** Tells the player that a new chapter is open. */
export class YqdxNotePanel extends Popup {
  static override readonly skin = YqdxNotePanelSkin;

  static get instance(): YqdxNotePanel {
    return only(YqdxNotePanel);
  }

  show(chapter: number): void {
    // The inner text is coloured with markup, so the sentence goes into html rather than text.
    this.lb3.html = lang(OPEN, greenOnDark(lang(CHAPTER, chapter)));
    this.open();
    this.effect.show('xinzhangjie');
    this.effect.play('daiji');
  }

  protected override onTap(): void {
    this.back();
  }
}
