/*
 * Offers the pieces for one place of one hero and acts on the player's choice. `show` stores the
 * place, the hero and the purpose, and the `options` getter builds the rows from these fields and
 * `EquipData`. Each row carries its own callbacks, which send events or open the details. Changes
 * in the store come back through two counters: `suoChange` refreshes the rows, `update` builds
 * them anew.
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
import { EquipData } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { EquipOffEvent, EquipOnEvent, EquipSuoEvent } from './EquipEvents';

/**
 * Adds this panel to the known names, so that `withPanel('EquipChoosePanel', …)` knows the type it
 * passes on.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    EquipChoosePanel: EquipChoosePanel;
  }
}

/** What happens to the chosen piece. */
export enum Choice {
  wear = 0,
  /** It is stored in `EquipData.consumeVo`. */
  material = 1,
}

/** Lists the pieces that a hero can wear in one place, to put one on. */
export class EquipChoosePanel extends WearPopup {
  static get instance(): EquipChoosePanel {
    return only(EquipChoosePanel);
  }

  private hero = 0;
  private slot = 1;
  /**
   * Set as a side effect each time `options` is read; `takeOff` uses it.
   */
  private worn: EquipVo | undefined;
  private choice = Choice.wear;

  override childrenCreated(): void {
    super.childrenCreated();
    this.title.text = lang(1001712);
    this.lb.text = lang(1001736);
    hear(this, EquipData.instance, 'suoChange', this.refresh);
    hear(this, EquipData.instance, 'update', this.changed);
  }

  /** `_quality` is not used. */
  show(_quality: number, slot: number, hero: number, choice = Choice.wear): void {
    // Must come before `options`, which reads these fields. If there is nothing to list, a message
    // appears instead of the popup.
    Object.assign(this, { slot, hero, choice });
    const [current, others] = this.options;
    if (current || others.length > 0) this.present(current, others);
    else ErrorCode.addLanguage(1002718);
  }

  private changed(): void {
    // A closed popup can skip this, because `show` reads the options afresh.
    if (this.isOpen) this.showAll(...this.options);
  }

  /** The piece that the hero wears in this place, and the others to choose from. */
  private get options(): [current: WearOption | undefined, others: WearOption[]] {
    const pieces = EquipData.instance.getOnEquips(this.slot, this.hero);
    // Only the first piece is checked, so a worn one has to lead the list from `getOnEquips`.
    const [first] = pieces;
    this.worn = first?.belongPid === this.hero ? first : undefined;
    const options = pieces.map((piece) => this.optionOf(piece));
    // `shift` takes the worn piece out of the others. If none is worn, it does not run and the
    // list stays whole.
    const current = this.worn && options.shift();
    return [current, options];
  }

  private optionOf(piece: EquipVo): WearOption {
    const attributes = attributesIn(piece.rdmAttr);
    // Looks the piece up at each call, so the row follows later changes. A piece no longer in the
    // store counts as unlocked.
    const isLocked = () => EquipData.instance.getEquip(piece.id)?.lockState === 1;
    return {
      thing: piece,
      power: piece.getZdl(),
      attributes,
      wearer:
        piece.isWorn && piece.belongPid !== this.hero ? RoleData.instance.getHero(piece.belongPid) : null,
      // Only pieces with random attributes can be locked.
      ...(attributes.length > 0 && { isLocked }),
      lock: () => dispatch(new EquipSuoEvent({ id: piece.id, lockState: isLocked() ? 0 : 1 })),
      explain: () => withPanel('EquipMessagePanel', (panel) => panel.show(piece)),
      wear: () => this.wear(piece),
    };
  }

  private wear(piece: EquipVo): void {
    // As material the piece is just remembered and no request is sent.
    if (this.choice === Choice.material) EquipData.instance.consumeVo = piece;
    else dispatch(new EquipOnEvent({ equiptPid: piece.id, heroPid: this.hero }));
    this.close();
  }

  protected takeOff(): void {
    const { worn } = this;
    if (worn) dispatch(new EquipOffEvent({ equiptPid: worn.id, heroPid: worn.belongPid }));
  }
}
