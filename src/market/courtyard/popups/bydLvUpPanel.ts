/*
 * Announces a building's new level in two stages: the effect plays alone at first, then the level
 * and the text below it fade in. The panel is a shared instance, so `show` clears what an earlier
 * call left running before it starts again.
 */
import { later } from '../../../core/mvc/life';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import { cancel, type Parts, stopTweens, tween } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { BackyardDefinition } from '../BackyardDefinition';
import { BackyardLvUpPanelSkin } from './skins';

const OPENS = 1009033;
const EFFECT = 1000;
const FADE = 360;

export interface bydLvUpPanel extends Parts<typeof BackyardLvUpPanelSkin> {}

/** Celebrates the new level of a building, and shows what it brings. */
export class bydLvUpPanel extends Popup {
  static override readonly skin = BackyardLvUpPanelSkin;

  static get instance(): bydLvUpPanel {
    return only(bydLvUpPanel);
  }

  private coming = 0;

  constructor() {
    super();
    this.btn1.on('tap', this.back, this);
  }

  show(level: number, group: number): void {
    const rows = BackyardDefinition.instance;
    const row = rows.getBuffInfo2(group, level);
    this.lb1.text = `${rows.getNameByGroup(group)}Lv.${level - 1}`;
    this.lb2.text = `Lv.${level}`;
    // Even levels announce a service by name, odd ones show the level's own intro: 4 gives
    // `type_name`, 5 gives `client_intro`.
    const isNewService = level % 2 === 0;
    this.infoLb.text = isNewService ? `${lang(OPENS)}${row?.type_name ?? ''}` : row?.client_intro;
    this.open();
    for (const part of [this.lvUpGrp, this.infoLb]) {
      // A fade still running from an earlier `show` would raise alpha again after the reset below.
      stopTweens(part);
      part.alpha = 0;
    }
    this.eft.play('daiji');
    cancel(this.coming);
    this.coming = later(this, EFFECT, () => {
      tween(this.lvUpGrp).to({ alpha: 1 }, FADE);
      // Waits out the first fade: the text starts at 1360 ms and is full at 1720 ms.
      tween(this.infoLb).wait(FADE).to({ alpha: 1 }, FADE);
    });
  }
}
