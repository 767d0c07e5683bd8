/*
 * Lets the player pick one hero from a stage and send an attempt to catch that hero. The panel
 * itself keeps only the stage number; the heroes, the chosen position and the attempts live in
 * YqdxData, whose `catchInfoChange` leads back here after a reply. Choosing another hero needs no
 * request: it changes the shared choice and redraws at once.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { YqdxCatchPanelSkin } from './skins';
import { YqdxCatchRender } from './YqdxCatchRender';
import { Capture, type YqdxCatchVo, YqdxData } from './YqdxData';
import { YqdxCatchEvent, YqdxCatchInfoEvent } from './YqdxEvents';

const LEFT = 1006121;

export interface YqdxCatchPanel extends Parts<typeof YqdxCatchPanelSkin> {}

/** The heroes who were beaten on a stage. The player can try to catch some of them. */
export class YqdxCatchPanel extends Popup {
  static override readonly skin = YqdxCatchPanelSkin;

  static get instance(): YqdxCatchPanel {
    return only(YqdxCatchPanel);
  }

  private gk = 0;

  constructor() {
    super();
    this.list.cellClass = YqdxCatchRender;
    onRecordTap(this.list, this.choose, this);
    this.btn.on('tap', () => {
      dispatch(new YqdxCatchEvent({ pos: YqdxData.instance.selectCatchId, gk: this.gk }));
    });
    this.intro.on('tap', () => {
      this.intro0.visible = !this.intro0.visible;
    });
    hear(this, YqdxData.instance, 'catchInfoChange', this.arrive);
  }

  /**
   * Draws without waiting for the reply, so the list starts out empty unless YqdxData still holds
   * this very stage. `gk` is set first because `arrive` and `draw` compare the data with it.
   */
  show(gk: number): void {
    this.gk = gk;
    this.intro0.visible = false;
    dispatch(new YqdxCatchInfoEvent({ gk }));
    this.open();
    this.draw();
  }

  /** A new day ends the duels of the last one, and nobody is left to catch. */
  private arrive(): void {
    const { gk, catchList } = YqdxData.instance;
    if (gk === this.gk && catchList.length === 0) this.close();
    else this.draw();
  }

  private choose({ pos }: YqdxCatchVo): void {
    YqdxData.instance.selectCatchId = pos;
    this.draw();
  }

  private draw(): void {
    const data = YqdxData.instance;
    // YqdxData holds the heroes of one stage at a time. Until that stage is this one, the list and
    // the count stay empty and the button stays off.
    const isKnown = data.gk === this.gk;
    const chosen = isKnown && data.catchList.find(({ pos }) => pos === data.selectCatchId);
    showRecords(this.list, isKnown ? data.catchList : []);
    // A hero can be tried once: after a success or a failure the button stays off for that hero.
    AutoUtil.setBtnEabled(this.btn, !!chosen && chosen.captureState === Capture.untried);
    this.count.text = isKnown ? lang(LEFT, data.attemptsLeft, data.attempts) : '';
    this.intro.visible = data.lacksCard;
    this.heading.visible = !!chosen;
    if (!chosen) {
      this.mc.show();
      return;
    }
    const hero = UnitDefinition.instance.getHero(chosen.heroId);
    this.heading.show(hero);
    this.mc.show(`${hero.pic}_l`);
  }
}
