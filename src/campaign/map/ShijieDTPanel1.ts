/*
 * Congratulates the player by name on the chapter just won, while a seal drops onto the popup. The
 * button and the phone's back button both end in `back`, which passes on to `ShijieDTPanel2` for
 * the next chapter's name.
 */
import { coloured, greenOnDark, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { ease, escapeMarkup, type Parts, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Popup } from '../../ui/popups/Popup';
import { BattleDefinition } from '../BattleDefinition';
import { ShijieDTPanel2 } from './ShijieDTPanel2';
import { ShijieDTPanel1Skin } from './skins';

const WON = 1002528;
/** The city comes down like a seal. */
const FALL = { from: 1.8, after: 250, ms: 260 };

export interface ShijieDTPanel1 extends Parts<typeof ShijieDTPanel1Skin> {}

/** Praises the player for winning a chapter. The name of the next one follows. */
export class ShijieDTPanel1 extends Popup {
  static override readonly skin = ShijieDTPanel1Skin;

  static get instance(): ShijieDTPanel1 {
    return only(ShijieDTPanel1);
  }

  constructor() {
    super();
    this.btn.on('tap', this.back, this);
  }

  show(): void {
    const role = RoleData.instance;
    // The player already stands on the next stage, so the won chapter is that of the stage before
    // it.
    const won = BattleDefinition.instance.row(role.dungeonId - 1).chapter_name;
    // The name goes into markup, so it is escaped before the colour is added around it.
    const name = coloured('#ffdf8e', escapeMarkup(role.nickName));
    this.lb.html = lang(WON, name, greenOnDark(won));
    this.open();
    // A fall still running from an earlier show would pull against the new start values.
    stopTweens(this.seal);
    Object.assign(this.seal, { alpha: 0, scaleX: FALL.from, scaleY: FALL.from });
    tween(this.seal).wait(FALL.after).to({ alpha: 1, scaleX: 1, scaleY: 1 }, FALL.ms, ease.quadIn);
  }

  override back(): void {
    super.back();
    ShijieDTPanel2.instance.show();
  }
}
