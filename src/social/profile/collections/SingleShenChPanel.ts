/*
 * Shows the pets of one group at a time, with those that the other player owns filled in, and sums
 * up the effects of all owned pets. `create` writes the counts and effects once, then opens the
 * first group. Tabs and taps change only `group` and `chosen`, from which `showPets` builds the
 * list again.
 */
import { AttributeDefinition } from '../../../core/tables/AttributeDefinition';
import { type Attribute, addAttribute } from '../../../core/tables/attributes';
import { initObject } from '../../../core/tables/record';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ShenChongData } from '../../../gear/pets/ShenChongData';
import { ShenChongDefinition, type ShenChongVo } from '../../../gear/pets/ShenChongDefinition';
import { type PetPlace, ShenChongRender } from '../../../gear/pets/ShenChongRender';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../../ui/records';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { SingleRoleData } from '../SingleRoleData';
import { AttributeLine } from './cells';
import { SingleShenChPanelSkin } from './skins';

const [GROUPS, PETS] = [1005716, 1005717];

export interface SingleShenChPanel extends Parts<typeof SingleShenChPanelSkin> {}

/** Another player's pets by group, and their common effects. */
export class SingleShenChPanel extends UIComponent {
  static override readonly skin = SingleShenChPanelSkin;

  /**
   * Pairs that start with a group's id and its label. Their order is the order of the tabs.
   */
  private readonly groups = ShenChongDefinition.instance.getGroup();
  private group = 0;
  private chosen = 0;

  constructor() {
    super();
    this.list.cellClass = ShenChongRender;
    this.lines.cellClass = AttributeLine;
    // The tab reports its place, which is turned into the group's id here. The two needn't be the
    // same number.
    onSubTab(this.tabs, (place) => this.turnTo(this.groups[place]![0]));
    onRecordTap(this.list, ({ pet }: PetPlace) => {
      this.chosen = pet.itemId;
      this.showPets();
    });
  }

  override create(): void {
    const profiles = SingleRoleData.instance;
    const table = ShenChongDefinition.instance;
    this.lb.text = lang(GROUPS, profiles.getNum(), this.groups.length);
    this.lb1.text = lang(PETS, this.pets.length, table.rows.length);
    showRecords(this.lines, this.attributes());
    // Without groups this turns to group 0, for which `turnTo` finds no tab and passes -1 as the
    // place.
    this.turnTo(this.groups[0]?.[0] ?? 0);
  }

  /** The player's pets, each as a new record. */
  private get pets(): ShenChongVo[] {
    // The whole list is built anew at each read, so a caller that needs it more than once should
    // keep it, as `showPets` does. Pets must be compared by `itemId`, not as objects.
    return (SingleRoleData.instance.fristVo?.petInfos ?? []).map(({ petId, ...known }) => {
      const pet = ShenChongDefinition.instance.getVo(petId);
      initObject(pet, known);
      return pet;
    });
  }

  private attributes(): string[] {
    // The two parts of each pet's result are added up separately. An attribute that occurs in both
    // therefore gives two lines, with all the main ones first.
    const [main, others]: [Attribute[], Attribute[]] = [[], []];
    for (const pet of this.pets) {
      const [base, more] = ShenChongData.instance.getZdl(pet);
      for (const attribute of base) addAttribute(main, attribute);
      for (const attribute of more) addAttribute(others, attribute);
    }
    return [...main, ...others]
      .filter(([, value]) => value > 0)
      .map(([code, value]) => AttributeDefinition.instance.getNameAtt1(code, value));
  }

  private turnTo(group: number): void {
    this.group = group;
    // A choice doesn't carry over to another group.
    this.chosen = 0;
    this.bar.scrollH = 0;
    const labels = this.groups.map(([, txt]) => txt);
    const place = this.groups.findIndex(([id]) => id === group);
    showSubTabs(this.tabs, labels, place);
    this.showPets();
  }

  private showPets(): void {
    const own = this.pets;
    // The table decides which pets appear and in what order. An owned pet replaces its row with
    // the record that holds the player's values; for the others the plain row is shown with
    // `isOwn` false.
    const places = ShenChongDefinition.instance.getType(this.group).map((row): PetPlace => {
      const pet = own.find(({ itemId }) => itemId === row.itemId);
      return { pet: pet ?? row, isOwn: !!pet, chosen: row.itemId === this.chosen, waits: false };
    });
    showRecords(this.list, places);
  }
}
