/*
 * Switches one popup between a grouped list of the player's gems and a view that merges one of
 * them. `turnTo` makes the switch, and the visibility of `overview` then serves as the state that
 * `refresh` reads to pick the half to redraw. A tapped gem comes back through `choose`, and the
 * merging view returns to the list through its `leave` callback. The sort order is kept in
 * `GemData` and saved on closing.
 */
import { hear, whileOnStage } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Setting, saveSetting } from '../../gear/jades/savedSettings';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { centreRow } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import { GemController } from './GemController';
import { GemData, GemOrder } from './GemData';
import { type GemGroup, GemListRender } from './GemListRender';
import { GemUnityPanel } from './GemUnityPanel';
import { GemPanelSkin } from './skins';

declare module '../../core/panels' {
  interface LazyPanels {
    GemPanel: GemPanel;
  }
}

export interface GemPanel extends Parts<typeof GemPanelSkin> {}

/** Lists the player's gems by level or type. A tap on one opens the view for merging it. */
export class GemPanel extends Popup {
  static override readonly skin = GemPanelSkin;

  static get instance(): GemPanel {
    return only(GemPanel);
  }

  constructor() {
    super();
    GemController.listen();
    this.list.cellClass = GemListRender;
    this.sort.on('tap', this.turnOrder, this);
    this.helpBtn.on('tap', () => RulePanel.instance.show(1009700, 4));
    this.linkBtn.on('tap', () => GemUnityPanel.instance.showAll());
    this.btn.on('tap', () => this.merging.merge());
    // The callback does nothing by default, so without this line the player would stay in the
    // merging view after the last possible merge.
    this.merging.leave = () => this.turnTo(undefined);
    hear(this, GemData.instance, 'Chaangeupdate', this.refresh);
    // Builds a handler for each case; the flag changes only when the handler runs.
    const tell = (isOpen: boolean) => () => {
      GemData.instance.flag1 = isOpen;
    };
    whileOnStage(this, tell(true), tell(false));
  }

  /** With the `id` of a gem it opens the view for merging. If the `hero` wears it, the hero gets the new gem. */
  show(hero = 0, id = 0): void {
    if (GemData.instance.dataLt0.length === 0) {
      ErrorCode.addLanguage(1009735);
      return;
    }
    this.bar.scrollV = 0;
    // Without a row for `id`, this leads to the list.
    this.turnTo(EquipjewelDefinition.instance.rowById(id), hero);
    this.open();
    tutorial.did('gems.open');
  }

  override close(): void {
    // A call while the panel is closed must not save the setting or report the tutorial step
    // again.
    if (!this.isOpen) return;
    super.close();
    saveSetting(Setting.gemOrder, GemData.instance.sortIdx);
    tutorial.did('gems.close');
  }

  /** Shows the view for merging a gem, or the list if there is none. */
  private turnTo(gem: EquipjewelVo | undefined, hero = 0): void {
    // Without a gem this drops the merging state, so a late reply from the server finds nothing to
    // continue.
    this.merging.begin(gem, hero);
    this.merging.visible = this.btn.visible = !!gem;
    // Must be set before `refresh`, which reads it.
    this.overview.visible = !gem;
    centreRow([this.linkBtn, this.btn]);
    this.refresh();
  }

  private refresh(): void {
    this.linkBtn.note.visible = GemData.instance.setNote2();
    if (this.overview.visible) this.showAll();
    else this.merging.refresh();
  }

  private showAll(): void {
    const { sortIdx, dataLt0, dataLt1 } = GemData.instance;
    const table = EquipjewelDefinition.instance;
    const isByLevel = sortIdx === GemOrder.level;
    this.sortLb.text = lang(isByLevel ? 1009736 : 1009737);
    // Keeps only gems that the player has: a level with four table rows, two of them owned, gives
    // a group of two.
    const group = (title: string, gems: readonly EquipjewelVo[]): GemGroup => ({
      title,
      gems: gems.filter(({ id }) => GemData.instance.getGemNum(id) > 0),
      open: this.choose,
    });
    const groups = isByLevel
      ? dataLt0.map((level) => group(lang(1009726, level), table.by('level', level)))
      : dataLt1.map((type) => group(table.getGemNameByType(type), table.by('type', type)));
    showRecords(this.list, groups);
  }

  /**
   * An arrow function, because it is passed on as `open` and called on the group, where a method
   * would lose the panel as `this`. A gem with no next level gets a message instead of the merging
   * view.
   */
  private readonly choose = (gem: EquipjewelVo): void => {
    if (EquipjewelDefinition.instance.nextOf(gem)) this.turnTo(gem);
    else ErrorCode.addLanguage(1009717);
  };

  private turnOrder(): void {
    const gems = GemData.instance;
    gems.sortIdx = gems.sortIdx === GemOrder.level ? GemOrder.type : GemOrder.level;
    this.bar.scrollV = 0;
    this.showAll();
  }
}
