/*
 * Lists the rewards that the tables give for one service, under a title built from the service's
 * name. `giftsTitle` is exported so that other views can word the same title.
 */
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { showCentredRewards } from '../../../ui/rewards';
import { BackyardDefinition } from '../BackyardDefinition';
import { BackyardPopPanel3Skin } from './skins';

const GIFTS = 1001045;
/**
 * Equals the width of the scroller `bar` in the skin, the room in which the gifts are centred.
 */
const ROOM = 440;

/** The title above the gifts of a service's guests. */
export const giftsTitle = (type: number): string =>
  `${BackyardDefinition.instance.getNameByType(type)}${lang(GIFTS)}`;

export interface bydPopPanel3 extends Parts<typeof BackyardPopPanel3Skin> {}

/** The gifts that guests of a service can leave. */
export class bydPopPanel3 extends Popup {
  static override readonly skin = BackyardPopPanel3Skin;

  static get instance(): bydPopPanel3 {
    return only(bydPopPanel3);
  }

  show(type: number): void {
    this.title.text = giftsTitle(type);
    showCentredRewards(this.list, BackyardDefinition.instance.getRewardByType(type), ROOM);
    this.open();
  }
}
