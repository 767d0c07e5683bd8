import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { CornerPrompt, type NoticeKind } from './CornerPrompt';
import type { GetGameTishiPanel2Skin } from './skins';

export interface GetGameTishiPanel2 extends Parts<typeof GetGameTishiPanel2Skin> {}

/** News from the islands of the sea expedition. */
export class GetGameTishiPanel2 extends CornerPrompt {
  static get instance(): GetGameTishiPanel2 {
    return only(GetGameTishiPanel2);
  }

  protected override readonly usual = { title: 1008148, button: 1008150 };
  protected override readonly face = this;
  /** The sea expedition adds its invitations and rewards. */
  override readonly kinds: Partial<Record<number, NoticeKind>> = {};

  constructor() {
    super('GetGameTishiPanel2Skin');
  }
}
