import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import type { scg1TreeListVo } from '../ShiChangGameData';
import { ShiChangGame1Render1Skin } from './pieceSkin';

const BRANCHES = ['273g1_json.branch1', '273g1_json.branch2'];

export interface ShiChangGame1Render1 extends Parts<typeof ShiChangGame1Render1Skin> {}

/** A piece of the trunk with its branch, and with what hangs there. Its x and y are those of its middle. */
export class ShiChangGame1Render1 extends ListRenderer<scg1TreeListVo> {
  static override readonly skin = ShiChangGame1Render1Skin;

  constructor() {
    super();
    Object.assign(this, {
      pivotX: this.width / 2,
      pivotY: this.height / 2,
      touchEnabled: false,
      touchChildren: false,
    });
  }

  protected override draw({ node, hasDrop }: scg1TreeListVo): void {
    this.img.visible = true;
    this.lgrp.visible = node < 0;
    this.rgrp.visible = node > 0;
    this.img0.source = this.img1.source = BRANCHES[Math.random() < 0.45 ? 0 : 1];
    this.cone.visible = hasDrop;
    // Hangs on the branch, or on the bark if there is none.
    this.cone.x = 255 + node * 130;
  }

  /** Above the last tree there is only sky. */
  protected override clear(): void {
    this.img.visible = this.lgrp.visible = this.rgrp.visible = this.cone.visible = false;
  }
}
