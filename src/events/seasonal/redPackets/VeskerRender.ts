/*
 * Draws one name of a winners list inside a translated sentence, in a colour of its own.
 */
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { tint } from '../../../ui/kit';
import { VeskerRenderSkin } from './skins';

export interface VeskerRender extends Parts<typeof VeskerRenderSkin> {}

/** A line about a player who has taken a red packet. */
export class VeskerRender extends ListRenderer<string> {
  static override readonly skin = VeskerRenderSkin;

  protected override draw(name: string): void {
    // The line break takes the place of the name, so splitting there gives the words before and
    // after it.
    const [before = '', after = ''] = lang(1007616, '\n').split('\n');
    this.lb.runs = [{ text: before }, { text: `${name} `, color: tint.gain }, { text: after }];
  }
}
