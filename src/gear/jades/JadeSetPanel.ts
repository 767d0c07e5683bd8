/*
 * Edits a copy of the saved qualities and writes it back only when the button is tapped, so
 * closing the popup in another way drops the edits. The same three boxes serve jades and
 * equipment, and `kind` picks the store and the labels. A quality is kept as the index of its box
 * in a string, "0" to "2".
 */
import { EquipData } from '../../bag/equipment/EquipData';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { type Parts, skin } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { goodButton, popupFrame, tickBox } from '../../ui/kit';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { JadeData } from './JadeData';
import { Setting, saveSetting } from './savedSettings';

const LAST_ONE = 1009144;

const quality = (i: number) =>
  tickBox({ x: 200, y: 452 + 62 * i, width: 44, labelStyle: { x: 60, width: 200, size: 22 } });

const JadeSetPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 110, y: 376, width: 420, height: 370 }, { lang: 1009139 }),
  tBtn0: quality(0),
  tBtn1: quality(1),
  tBtn2: quality(2),
  btn1: goodButton({ lang: 1003134, x: 240, y: 656 }),
});

export interface JadeSetPanel extends Parts<typeof JadeSetPanelSkin> {}

/** Lets the player set which qualities of jades (`kind` 0) or equipment (1) may be chosen automatically as fodder. */
export class JadeSetPanel extends Popup {
  static override readonly skin = JadeSetPanelSkin;

  static get instance(): JadeSetPanel {
    return only(JadeSetPanel);
  }

  private kind: Setting.jadeFodder | Setting.equipmentFodder = Setting.jadeFodder;
  private chosen: string[] = [];

  constructor() {
    super();
    this.ticks.forEach((tick, i) => {
      tick.on('tap', () => this.choose(String(i)));
    });
    this.btn1.on('tap', this.save, this);
  }

  private get ticks() {
    return [this.tBtn0, this.tBtn1, this.tBtn2];
  }

  private get store(): { saveValue: string[] } {
    return this.kind === Setting.jadeFodder ? JadeData.instance : EquipData.instance;
  }

  show(kind: number): void {
    this.kind = kind;
    this.chosen = [...this.store.saveValue];
    // The three labels have consecutive ids in the language table, so jades use 1009141 to
    // 1009143.
    const first = kind === Setting.jadeFodder ? 1009141 : 1001767;
    this.ticks.forEach((tick, i) => {
      tick.label = lang(first + i);
      tick.selected = this.chosen.includes(String(i));
    });
    this.open();
  }

  /**
   * The box has already switched when this runs, so `selected` is the new state. That is why a
   * refused change has to set the tick again.
   */
  private choose(value: string): void {
    const tick = this.ticks[Number(value)]!;
    const others = this.chosen.filter((one) => one !== value);
    if (tick.selected) this.chosen = [...others, value];
    else if (others.length > 0) this.chosen = others;
    else {
      ErrorCode.addLanguage(LAST_ONE);
      tick.selected = true;
    }
  }

  private save(): void {
    this.store.saveValue = this.chosen;
    // JadeData does not watch `saveValue`, although its `pile` depends on it, so this counter is
    // raised by hand.
    HongDianData.instance.update++;
    // The choices "0" and "2" are saved as "0;2". The loader in `feature.ts` splits at the same
    // sign.
    saveSetting(this.kind, this.chosen.join(';'));
    this.close();
  }
}
