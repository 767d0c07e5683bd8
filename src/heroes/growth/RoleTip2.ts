/*
 * Edits two settings, a level and a set of qualities, that are held in `RoleAllData`. `show`
 * copies them into the toggles and `level`, and `confirm` sends them as one event. Closing without
 * confirming sends nothing, and the next `show` reads the stored settings again.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { stepWhileHeld } from '../../ui/hold';
import { Popup } from '../../ui/popups/Popup';
import { HeroInfoEvent3 } from '../HeroEvents';
import { RoleAllData } from '../RoleAllData';
import { RoleData } from '../RoleData';
import { UpDefinition } from '../UpDefinition';
import { RoleTip2Skin } from './tipSkins';

/**
 * The index ties each quality to its toggle: `btn0` stands for 2, `btn1` for 3 and `btn2` for 4.
 */
const QUALITIES = [2, 3, 4];
const LOWEST = 1;

export interface RoleTip2 extends Parts<typeof RoleTip2Skin> {}

/** Lets the player choose which heroes get red dots. Changes count once they are confirmed. */
export class RoleTip2 extends Popup {
  static override readonly skin = RoleTip2Skin;

  static get instance(): RoleTip2 {
    return only(RoleTip2);
  }

  private level = LOWEST;

  constructor() {
    super();
    stepWhileHeld(this.btn3, () => this.setLevel(this.level + 1));
    stepWhileHeld(this.btn4, () => this.setLevel(this.level - 1));
    this.btn.on('tap', this.confirm, this);
  }

  show(): void {
    const { qualityList, heroLv } = RoleAllData.instance;
    this.toggles.forEach((toggle, i) => {
      toggle.selected = qualityList.includes(QUALITIES[i]!);
    });
    this.setLevel(heroLv);
    this.open();
  }

  private get toggles() {
    return [this.btn0, this.btn1, this.btn2];
  }

  private setLevel(level: number): void {
    const [hero] = RoleData.instance.heroList;
    // The first hero in the list sets the upper limit. Without heroes the limit is 1, so the level
    // stays at 1. With a limit of 100, 101 becomes 100 and 0 becomes 1.
    const highest = (hero && UpDefinition.instance.getMaxLevel(hero.quality)) ?? LOWEST;
    this.level = Math.max(LOWEST, Math.min(level, highest));
    this.count.text = this.level;
  }

  private confirm(): void {
    // Keeps the qualities that this popup does not offer.
    const others = RoleAllData.instance.qualityList.filter((quality) => !QUALITIES.includes(quality));
    const chosen = QUALITIES.filter((_, i) => this.toggles[i]?.selected);
    dispatch(new HeroInfoEvent3({ level: this.level, quality: [...others, ...chosen] }));
    this.close();
  }
}
