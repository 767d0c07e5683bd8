/*
 * Shows or removes a spinning clip with a line of text, added straight to the stage rather than
 * through a dialog. Both are built on the first call and kept for later ones.
 */
import { Common } from '../../core/Common';
import { lang } from '../../core/text/lang';
import type { Label } from '../../engine';
import { AutoUtil } from '../AutoUtil';
import { MovieClip } from '../anim/MovieClip';

let clip: MovieClip | undefined;
let label: Label | undefined;

/** Says in the middle of the screen that the client is reconnecting. Dormant: `Alert2` says so. */
export class ReConnectPanel {
  static show(on = true): void {
    if (!on) {
      AutoUtil.remove(clip);
      AutoUtil.remove(label);
      return;
    }
    // A repeated call while the clip is on the stage changes nothing, so the animation does not
    // start over.
    if (clip?.parent) return;
    clip ??= new MovieClip('6_round');
    label ??= AutoUtil.getLabel(22, 0x2376ae, 640, 'center', 2, 0xffffff);
    clip.touchEnabled = false;
    clip.touchChildren = false;
    label.touchEnabled = false;
    label.text = lang(1001033);
    AutoUtil.add(clip, Common.stage, Common.stageWidth / 2, 400);
    // The label is centred text 640 wide, so its left edge lies 320 left of the middle.
    AutoUtil.add(label, Common.stage, Common.stageWidth / 2 - 320, 438);
    clip.gotoAndPlay('daiji');
  }
}
