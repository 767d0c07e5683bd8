/*
 * Ties the corner prompt to the offer of island news, with its own skin and fallback texts.
 * Queueing, placing and closing are inherited.
 */
import { only } from '../../core/util/only';
import { CornerPrompt } from './CornerPrompt';
import { GetGameTishiPanel2Skin } from './skins';

/** News from the islands of the sea expedition. */
export class GetGameTishiPanel2 extends CornerPrompt {
  static override readonly skin = GetGameTishiPanel2Skin;

  static get instance(): GetGameTishiPanel2 {
    return only(GetGameTishiPanel2);
  }

  constructor() {
    super('islandNews', { title: 1008148, button: 1008150 });
  }
}
