import { group, image, skin } from '../../engine';
import { heroCardParts } from '../../heroes/cards/parts';
import { laneRowParts } from '../../tasks/laneSkins';
import { centred, outlined, still } from '../../ui/kit';

const CARD = { width: 140, height: 196 };

/** A card that lies face down, or shows a hero. */
export const FristZhdPicSkin = skin(CARD.width, CARD.height, {
  back: image('265_json.265_39', { ...CARD, touchEnabled: true }),
  content: group({ touchEnabled: false, touchChildren: false }, heroCardParts()),
  bg3: image('ui_json.select', { x: -8, y: -8, width: 156, height: 212, visible: false, ...still }),
});

/** A hero in the chooser, with a mark for those who are chosen. */
export const FristZhdPic1Skin = skin(CARD.width, CARD.height, {
  ...heroCardParts(),
  dim: image('ui_json.shade', { ...CARD, alpha: 0.4 }),
  fight: image('265_json.chosen', { x: 40, y: 68, width: 60, height: 60 }),
});

/** One of the opponent's heroes, with a mark for those who are banned. */
export const FristZhdPic2Skin = skin(CARD.width, CARD.height, {
  ...heroCardParts(),
  bg3: image('265_json.banned', { x: 16, y: 50, width: 108, height: 108 }),
});

/** A row of the rewards for points. The badge of a rank takes the place of a medal. */
export const FristZhdRenderSkin = skin(604, 141, {
  ...laneRowParts(),
  mark: image('265_json.duan1', { x: 2, y: 22, width: 66, height: 66 }),
  value: outlined({ x: 0, y: 88, width: 70, height: 26, size: 18, ...centred }),
});
