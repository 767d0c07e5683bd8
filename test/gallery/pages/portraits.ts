/*
 * Builds a page with lord portraits for a range of titles and towers, two currency bars and a card
 * that turns when tapped. Everything is created and filled at once, and only the card waits for
 * input.
 */
import { Component, type Parts, Picture, skin } from '../../../src/engine';
import { turnCard } from '../../../src/ui/anim/turnCard';
import { LordPortrait } from '../../../src/ui/cells/LordPortrait';
import { RoleHead1 } from '../../../src/ui/cells/RoleHead1';
import { currencyBar } from '../../../src/ui/kit';
import { showCurrencies } from '../../../src/ui/window/currency';
import { Flow, LACQUER } from '../flow';

const PurseSkin = skin(400, 48, { purse: currencyBar(0, 0) });
/**
 * Merges with the class of the same name, so the parts declared in the skin are typed as members
 * of Purse.
 */
export interface Purse extends Parts<typeof PurseSkin> {}
export class Purse extends Component {
  static override readonly skin = PurseSkin;
}

export default () => {
  const flow = new Flow(LACQUER);
  flow.heading('头像与称号');
  for (const titleId of [0, 1, 2, 3, 4]) {
    const head = flow.add(new RoleHead1(), 0);
    // The level follows the title, from 40 to 44, and the picture alternates between 0 and 1.
    head.showFace({ pid: 8, level: 40 + titleId, pictureId: titleId % 2, titleId });
  }
  flow.heading('守将');
  for (const tower of [1, 2, 3, 4]) {
    const lord = flow.add(new LordPortrait(), 30);
    // Titles run against the towers: tower 1 gets title 4 and tower 4 gets title 1.
    lord.show({
      pid: 8,
      level: 60,
      pictureId: 0,
      titleId: 5 - tower,
      name: '云中鹤',
      seat: `${tower}0层`,
      tower,
    });
  }
  flow.heading('货币');
  // This purse replaces the names for gold and copper, while the next one keeps the defaults for
  // comparison.
  showCurrencies(flow.add(new Purse()), undefined, { gold: 'dragon_coin', copper: 'friendly' });
  showCurrencies(flow.add(new Purse()));
  flow.heading('翻牌');
  const card = flow.add(Object.assign(new Picture('218_json.218_back'), { width: 140, height: 196 }));
  card.touchEnabled = true;
  card.on('tap', () => turnCard(card, () => console.log('turned')));
};
