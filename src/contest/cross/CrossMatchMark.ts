import { Component, type Parts } from '../../engine';
import type { Mark } from './CrossServiceData';
import { CrossMatchMarkSkin } from './markSkins';

export interface CrossMatchMark extends Parts<typeof CrossMatchMarkSkin> {}

/** What the player can do with a match: bet on it, watch it, or see it again. */
export class CrossMatchMark extends Component {
  static override readonly skin = CrossMatchMarkSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  show(mark: Mark | undefined): void {
    this.visible = !!mark;
    this.pic.source = `240_json.${mark ?? 'view'}`;
    this.call.visible = mark === 'bet';
    this.live.visible = mark === 'fight';
  }
}
