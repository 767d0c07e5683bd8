/*
 * Offers the jades that fit one place on one hero and turns the player's choice into events.
 * `show` stores the place and the hero, and `options` reads the matching jades from the store each
 * time it is used. JadeController applies the server's replies and raises counters there, which
 * this panel hears to redraw itself.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { attributesIn } from '../../core/tables/attributes';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { WearPopup } from '../../ui/popups/WearPopup';
import type { WearOption } from '../../ui/popups/WearRow';
import { ErrorCode } from '../../ui/text/ErrorCode';
import type { JadeInfo } from './HeroJadeDefinition';
import { JadeController } from './JadeController';
import { JadeData } from './JadeData';
import { Gem1231Event, Gem1232Event } from './JadeEvents';
import { sendLock } from './JadeMessagePanel';

const NOTHING_FITS = 1009179;

/** Lists the jades that a hero can wear in one place, to put one on. */
export class JadeChoosePanel extends WearPopup {
  static get instance(): JadeChoosePanel {
    return only(JadeChoosePanel);
  }

  private hero = 0;
  private slot = 1;
  private worn: JadeInfo | undefined;

  override childrenCreated(): void {
    super.childrenCreated();
    JadeController.listen();
    this.title.text = lang(1009163);
    this.lb.text = lang(1001736);
    // A lock changes no order or power, so a refresh is enough: `isLocked` looks the state up
    // again.
    hear(this, JadeData.instance, 'suoChange', this.refresh);
    hear(this, JadeData.instance, ['noteUpdate', 'Chaangeupdate'], () => {
      // `wear` closes the panel without waiting for the reply, so a change can arrive when nothing
      // is shown.
      if (this.isOpen) this.showAll(...this.options);
    });
  }

  /** `slot` counts from 1. */
  show(slot: number, hero: number): void {
    Object.assign(this, { slot, hero });
    const [current, others] = this.options;
    if (current || others.length > 0) this.present(current, others);
    else ErrorCode.addLanguage(NOTHING_FITS);
  }

  /** The jade that the hero wears in this place, and the others to choose from. */
  private get options(): [current: WearOption | undefined, others: WearOption[]] {
    // Reading this also sets `worn`, which `takeOff` needs. The worn jade is recognised only at
    // the front of the list, and `shift` removes it there so that it is not offered twice.
    const jades = JadeData.instance.getOnJades(this.slot, this.hero);
    this.worn = jades[0]?.belongPid === this.hero ? jades.shift() : undefined;
    const others = jades.sort(JadeData.instance.sort1).map((jade) => this.optionOf(jade));
    return [this.worn && this.optionOf(this.worn), others];
  }

  private optionOf(jade: JadeInfo): WearOption {
    const { id, belongPid, rdmAttr } = jade;
    return {
      thing: jade,
      power: jade.getZdl(),
      attributes: attributesIn(rdmAttr),
      wearer: belongPid > 0 && belongPid !== this.hero ? RoleData.instance.getHero(belongPid) : null,
      // Looks the jade up by id, because the state may have changed since the option was made. A
      // jade that is gone counts as unlocked.
      isLocked: () => !!JadeData.instance.getJade(id)?.lockState,
      lock: () => sendLock(JadeData.instance.getJade(id) ?? jade),
      explain: () => withPanel('JadeMessagePanel', (panel) => panel.show(jade)),
      wear: () => {
        dispatch(new Gem1231Event({ heroPid: this.hero, jadePids: [id] }));
        this.close();
      },
    };
  }

  protected takeOff(): void {
    const { worn } = this;
    // With an empty place there is nothing to take off, and no request is sent.
    if (worn) dispatch(new Gem1232Event({ heroPid: this.hero, jadePids: [worn.id] }));
  }
}
