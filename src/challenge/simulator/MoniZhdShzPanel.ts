/*
 * Edits the extras of one side on tabs whose fields, saving and clearing are defined by
 * `extrasTabs`. Turning to a tab loads its fields and the ticked pets from the side's info; edits
 * stay in the popup until `save` passes them to the tab. After saving or clearing, `changed` loads
 * the tab again and raises `update2` so that the main window follows.
 */
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ShenChongDefinition } from '../../gear/pets/ShenChongDefinition';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { extrasTabs, PETS } from './extras';
import { MoniZhdData, Side } from './MoniZhdData';
import { Tabs } from './MoniZhdRender';
import { NumberRow, numbersOf } from './NumberRow';
import { MoniZhdShzPanelSkin, PetGroupRowSkin } from './skins';

interface PetGroup {
  id: number;
  name: string;
  isOn: boolean;
}

export interface PetGroupRow extends Parts<typeof PetGroupRowSkin> {}

/** A group of pets that can be ticked. */
export class PetGroupRow extends ListRenderer<PetGroup> {
  static override readonly skin = PetGroupRowSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw({ name, isOn }: PetGroup): void {
    this.btn.selected = isOn;
    this.nameLb.text = name;
  }
}

export interface MoniZhdShzPanel extends Parts<typeof MoniZhdShzPanelSkin> {}

/** Sets what the heroes of a side have besides their levels. Each tab is saved separately. */
export class MoniZhdShzPanel extends Popup {
  static override readonly skin = MoniZhdShzPanelSkin;

  static get instance(): MoniZhdShzPanel {
    return only(MoniZhdShzPanel);
  }

  private side = Side.own;
  private tab = 0;
  private chosen: readonly number[] = [];
  /**
   * A tab's index is also its index in `extrasTabs`.
   */
  private readonly tabs = new Tabs(this.list1, ['武将', '装备', '神宠', '模板'], (tab) => this.turnTo(tab));

  constructor() {
    super();
    this.fields.cellClass = NumberRow;
    this.pets.cellClass = PetGroupRow;
    onRecordTap(this.pets, ({ id, isOn }: PetGroup) => {
      this.chosen = isOn ? this.chosen.filter((other) => other !== id) : [...this.chosen, id];
      // Redraws the pets alone. Going through turnTo would load the stored values over the numbers
      // just typed.
      this.showPets();
    });
    this.btn.on('tap', this.save, this);
    this.btn8.on('tap', this.clear, this);
  }

  show(side: Side): void {
    this.side = side;
    this.turnTo(0);
    this.open();
  }

  private get info() {
    return MoniZhdData.instance.infoOf(this.side);
  }

  /** Shows a tab. Unsaved changes on the last one are lost. */
  private turnTo(tab: number): void {
    this.tab = tab;
    // The server has no templates.
    this.tabs.show(tab, (one) => one in extrasTabs);
    showRecords(this.fields, extrasTabs[tab]!.fields(this.info));
    // The stored text ends with a separator: "3;7;" splits into "3", "7" and an empty part, which
    // would turn into 0 if it were kept.
    this.chosen = (this.info.ext.pet ?? '').split(';').filter(Boolean).map(Number);
    this.showPets();
  }

  private showPets(): void {
    // On the other tabs the list is emptied.
    const groups = this.tab === PETS ? ShenChongDefinition.instance.getGroup() : [];
    showRecords(
      this.pets,
      groups.map(([id, name]): PetGroup => ({ id, name, isOn: this.chosen.includes(id) })),
    );
  }

  private save(): void {
    const numbers = numbersOf(this.fields);
    if (!numbers) return;
    // Each tab checks for what is missing before it stores anything, so a message means that the
    // info is unchanged.
    const missing = extrasTabs[this.tab]!.save(this.info, numbers, this.chosen);
    if (missing) ErrorCode.addLanguage(missing);
    else this.changed('保存完成');
  }

  private clear(): void {
    extrasTabs[this.tab]!.clear(this.info);
    this.changed('清空完成');
  }

  private changed(message: string): void {
    ErrorCode.addLanguage(message);
    this.turnTo(this.tab);
    // The levels on the first tab are the same fields that the main window shows.
    MoniZhdData.instance.update2++;
  }
}
