/*
 * Shows one jade from the record that the caller passes to `show`. For the player's own jade it
 * looks up the current record in JadeData by id at each draw, so a level, star or lock that
 * changes while the popup is open can be shown. Other jades, such as those in a reward or on
 * another player's hero, are drawn from the passed record and have no lock. A tap on the lock only
 * sends a request; the picture follows once JadeData announces the change.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { bitmapLabel, image, type Parts, part, skin } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { showAttributes } from '../../ui/attributes';
import { popupFrame, text, tint } from '../../ui/kit';
import { Popup } from '../../ui/popups/Popup';
import type { JadeInfo } from './HeroJadeDefinition';
import { JadeController } from './JadeController';
import { JadeData } from './JadeData';
import { Gem1235Event } from './JadeEvents';
import { JadeRender2 } from './JadeRender2';

const attribute = (y: number) => text({ x: 120, y, width: 400, height: 34, valign: 'middle' });

/**
 * The icon is the same cell that serves for feeding. Touch is off here, so it is only a picture,
 * and `suo` is the part that reacts to a tap.
 */
const JadeMessagePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 340, width: 520, height: 370 }, { shade: 'bg1', lang: 1009125 }),
  icon: part(JadeRender2, { x: 104, y: 412, touchEnabled: false }),
  nameLb: text({ x: 220, y: 412, width: 280, size: 26, bold: true }),
  lv: text({ x: 220, y: 456, width: 130, size: 20, color: tint.inkSoft }),
  star: text({ x: 350, y: 456, width: 150, size: 20, color: tint.inkSoft }),
  img: image('ui_json.power', { x: 218, y: 486, width: 62, height: 24 }),
  zdl: bitmapLabel({ x: 288, y: 482, width: 240, height: 32, font: 'font1_fnt', valign: 'middle' }),
  suo: image('203_json.203_2_15', { x: 496, y: 424, width: 50, height: 50, touchEnabled: true }),
  line: image('ui_json.line', { x: 100, y: 532, width: 440, height: 6 }),
  lb: text({ lang: 1001751, x: 104, y: 556, size: 22, bold: true }),
  lb0: attribute(594),
  lb1: attribute(630),
});

/**
 * Merges with the class below, so that the parts of the skin are typed as its fields without being
 * declared again.
 */
export interface JadeMessagePanel extends Parts<typeof JadeMessagePanelSkin> {}

/** Shows the details of a jade. The player can lock their own jades, so that they are not used up. */
export class JadeMessagePanel extends Popup {
  static override readonly skin = JadeMessagePanelSkin;

  static get instance(): JadeMessagePanel {
    return only(JadeMessagePanel);
  }

  private vo: JadeInfo | undefined;
  /**
   * Stops the search by id in JadeData. Without it, another player's jade would pass for one of
   * the player's own if the ids were equal.
   */
  private isForeign = false;

  constructor() {
    super();
    JadeController.listen();
    this.suo.on('tap', this.lock, this);
    // A changed lock redraws only the lock. The full `draw` ends with the same method, so the lock
    // is also right after the other changes.
    hear(this, JadeData.instance, 'suoChange', this.suoChange);
    hear(this, JadeData.instance, ['noteUpdate', 'Chaangeupdate'], this.draw);
  }

  /**
   * Both fields are set on each call, so a foreign jade shown earlier leaves no flag behind.
   */
  show(jade: JadeInfo, isForeign = false): void {
    Object.assign(this, { vo: jade, isForeign });
    this.draw();
    this.open();
  }

  /** The current record of the player's own jade. Undefined for other jades, and once it is used up. */
  private get own(): JadeInfo | undefined {
    return this.isForeign ? undefined : JadeData.instance.getJade(this.vo?.id ?? 0);
  }

  private draw(): void {
    // Once the player's jade is used up, the passed record keeps the popup filled, while the lock
    // disappears.
    const jade = this.own ?? this.vo;
    if (!jade) return;
    const { itemId, level, starLv, jadeVo, id } = jade;
    // A jade in a reward shows its attributes at level 1.
    if (id < 0 && Object.keys(jade.rdmAttr).length === 0)
      jade.rdmAttr = JadeData.instance.getRdmAttr(itemId, 1);
    this.icon.data = jade;
    this.nameLb.text = jadeVo.name;
    this.lv.text = `${lang(1009126)}${level}`;
    this.star.text = `${lang(1009127)}${jadeVo.hero_id ? starLv : lang(1009128)}`;
    // This must come after `rdmAttr` is filled in above, because a record without attributes has a
    // `getZdl` of 0.
    this.zdl.text = RoleAllData.instance.getZdl(jade.getZdl());
    showAttributes([this.lb0, this.lb1], Object.entries(jade.rdmAttr));
    this.suoChange();
  }

  private suoChange(): void {
    const { own } = this;
    this.suo.visible = !!own;
    this.suo.source = own?.lockState ? '203_json.203_2_14' : '203_json.203_2_15';
  }

  private lock(): void {
    if (this.own) sendLock(this.own);
  }
}

/** Asks the server to lock or unlock a jade. */
export function sendLock({ id, lockState }: JadeInfo): void {
  // The request names the wanted state: a jade with `lockState` 0 sends 1, a locked one sends 0.
  // The record itself is not changed here.
  const event = new Gem1235Event({ jadePid: id, lockState: lockState ? 0 : 1 });
  dispatch(event);
}
