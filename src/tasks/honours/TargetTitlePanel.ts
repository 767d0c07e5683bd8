/*
 * Lists the titles in the order kept by `TitleData`, with the worn one marked. Opening the page
 * requests the player's titles; once they arrive, `titleUpdata` rises and the list is filled. A
 * tap on the button of a cell goes to `wearTitle`, and the cells are drawn again when
 * `RoleData.titleId` changes.
 */
import { ConfigManager } from '../../core/boot/ConfigManager';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { TitleVo } from '../../core/tables/TitleDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { TargetTitleEvent } from '../TargetEvents';
import { TargetTitlePanelSkin, TargetTitleRenderSkin } from './skins';
import { TitleData } from './TitleData';
import { titleButton, wearTitle } from './wearTitle';

export interface TargetTitlePanel extends Parts<typeof TargetTitlePanelSkin> {}

/** The page with all titles and their attributes. */
export class TargetTitlePanel extends UIComponent {
  static override readonly skin = TargetTitlePanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = TargetTitleRender;
    watch(this, TitleData.instance, 'titleUpdata', this.showTitles);
    // Another worn title changes marks and buttons, so the cells are refreshed with the records
    // they have. The order of the titles changes with the next answer of the server.
    hear(this, RoleData.instance, 'titleId', () => this.list.refresh());
  }

  override create(): void {
    this.bar.scrollV = 0;
    dispatch(new TargetTitleEvent());
  }

  private showTitles(): void {
    showRecords(this.list, TitleData.instance.titles);
  }
}

export interface TargetTitleRender extends Parts<typeof TargetTitleRenderSkin> {}

/** A title with its attributes, and a button to wear it or to go where it is earned. */
export class TargetTitleRender extends ListRenderer<Readonly<TitleVo>> {
  static override readonly skin = TargetTitleRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // Reads `vo` at the time of the tap, so the button acts on the title that the cell shows then.
    this.btn.on('tap', () => wearTitle(this.vo!));
  }

  protected override draw(title: Readonly<TitleVo>): void {
    const effects = ConfigManager.getAttributesStringArray(title.effect);
    // Runs over all four labels, so that a title with two attributes clears the other two. Further
    // attributes are not shown.
    for (const [i, label] of [this.lb0, this.lb1, this.lb2, this.lb3].entries())
      label.text = effects[i] ?? '';
    // Shows the title on the player's own portrait.
    Object.assign(this.head, { sex: RoleData.instance.pictureId, titleId: title.id, lv: '' });
    this.txt.text = title.getintro;
    this.lasting.visible = title.type === 1;
    this.worn.visible = title.id === RoleData.instance.titleId;
    this.btn.label = lang(titleButton(title));
  }
}
