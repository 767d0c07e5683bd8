import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import { storage } from '../../../core/util/storage';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { ShiChangGame3P2Skin } from './skins';

interface Choice {
  /** Text ids of the question, and of the button that agrees to it. */
  text: number;
  ok: number;
  /** Key in the local storage: "1" once the player does not want to be asked any more. */
  memo?: string;
  act(): void;
}

/** Height of the text, with a tick box below it and without. */
const [BESIDE_TICK, ALONE] = [134, 190];

export interface ShiChangGame3P2 extends Parts<typeof ShiChangGame3P2Skin> {}

/** Asks before the player gives something up in the mine. */
export class ShiChangGame3P2 extends Popup {
  static override readonly skin = ShiChangGame3P2Skin;

  static get instance(): ShiChangGame3P2 {
    return only(ShiChangGame3P2);
  }

  private choice: Choice | undefined;

  constructor() {
    super();
    this.cancelBtn.on('tap', this.close, this);
    this.sureBtn.on('tap', () => {
      const { memo, act } = this.choice ?? {};
      if (memo) storage.set(memo, this.btn.selected ? '1' : '0');
      this.close();
      act?.();
    });
  }

  /** Asks the player. Acts at once if they do not want to be asked any more. */
  show(choice: Choice): void {
    if (choice.memo && storage.get(choice.memo) === '1') {
      choice.act();
      return;
    }
    this.choice = choice;
    this.txt.text = lang(choice.text);
    this.sureBtn.label = lang(choice.ok);
    this.btn.visible = !!choice.memo;
    this.btn.selected = false;
    this.txt.height = choice.memo ? BESIDE_TICK : ALONE;
    this.open();
  }
}
