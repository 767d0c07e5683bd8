/*
 * Offers a locked box with its key, or takes the box at once if it needs none. `show` keeps the
 * drop of the current box for the tap handlers, which are set up only once. Opening a box goes out
 * as `DestinyResultEvent`, which names no box and so always concerns the player's place.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { DropDefinition } from '../../core/tables/DropDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { iconOf, thingsOf } from '../../ui/cells/things';
import { haveAndNeed } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { DestinyBoxPanelSkin } from './boardSkins';
import { DestinyResultEvent } from './DestinyEvents';
import type { YewaiDestinyVo } from './YewaiDestinyDefinition';

/** The key to silver boxes. All other keys open golden ones. */
const SILVER = 12001;
const MAY_HOLD = 1007312;

export interface DestinyBoxPanel extends Parts<typeof DestinyBoxPanelSkin> {}

/** A locked box on the board, with the key that it needs. A box without a lock opens at once. */
export class DestinyBoxPanel extends Popup {
  static override readonly skin = DestinyBoxPanelSkin;

  static get instance(): DestinyBoxPanel {
    return only(DestinyBoxPanel);
  }

  /**
   * The drop row of the box on view, read only when `bg` is tapped. It has to be set before the
   * popup opens.
   */
  private drop = 0;

  constructor() {
    super();
    this.bg.on('tap', () => {
      const { client_reward } = DropDefinition.instance.row(this.drop);
      ShowRwPanel1.instance.show(client_reward, undefined, lang(MAY_HOLD));
    });
    this.btn1.on('tap', () => {
      dispatch(new DestinyResultEvent());
      this.close();
    });
  }

  show({ consume, drop_id }: Readonly<YewaiDestinyVo>): void {
    const [key] = thingsOf(consume);
    // Without a key there is nothing to confirm, so the popup stays closed and `drop` keeps its
    // old value.
    if (!key) {
      dispatch(new DestinyResultEvent());
      return;
    }
    const isSilver = key.itemId === SILVER;
    this.drop = drop_id;
    this.bg.source = isSilver ? '217_json.217_261bg5' : '217_json.217_261bg6';
    this.pic.source = iconOf(key);
    this.nameLb.text = lang(isSilver ? 1007307 : 1007308);
    this.count.runs = haveAndNeed(key, 1);
    this.open();
  }
}
