/*
 * Shows two tabs, titles and portraits, under one preview of the player's head. The titles are
 * requested by an event and drawn when `TitleData` reports an update, while the portraits are
 * built on the spot. Tapping a title only previews it, and the button wears it; tapping a portrait
 * sends the choice at once. Changes to the worn title or picture come back through `RoleData`,
 * whose listeners redraw the preview and the marks.
 */
import { ConfigManager } from '../../core/boot/ConfigManager';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { TitleVo } from '../../core/tables/TitleDefinition';
import { lang } from '../../core/text/lang';
import { closest, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { TitleData } from '../../tasks/honours/TitleData';
import { titleButton, wearTitle } from '../../tasks/honours/wearTitle';
import { TargetTitleEvent } from '../../tasks/TargetEvents';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import { UIComponent } from '../../ui/managers/UIComponent';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { type Portrait, portraits } from './portraits';
import { SingleTouxEvent } from './SingleRoleEvents';
import { SingleRoleRender1Skin, SingleTitlePanelSkin, SingleTitleRenderSkin } from './skins';

const TABS = [1003919, 1003920];
const LORD_NAME = 1003939;
const FOR_EVER = 1;

type Title = Readonly<TitleVo>;

export interface SingleTitlePanel extends Parts<typeof SingleTitlePanelSkin> {}

/** The titles that the player has earned, and the portraits of the player's heroes. */
export class SingleTitlePanel extends UIComponent {
  static override readonly skin = SingleTitlePanelSkin;

  /**
   * The title in the details and the preview. It stays set while the portraits are shown, so the
   * head keeps it.
   */
  private chosen: Title | undefined;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = SingleTitleRender;
    this.list1.cellClass = SingleRoleRender1;
    // The head's level would cover the title's name.
    this.role.img1.visible = this.role.lvLb.visible = false;
    onSubTab(this.list0, (place) => this.turnTo(place));
    onRecordTap(this.list, this.showTitle, this);
    onRecordTap(this.list1, wearPortrait);
    this.wearBtn.on('tap', this.wear, this);
    hear(this, TitleData.instance, 'titleUpdata', this.showTitles);
    // Showing the same title again brings the button's label and the marks in the list up to date.
    // Before a title has been chosen there is nothing to redraw.
    hear(this, RoleData.instance, 'titleId', () => this.chosen && this.showTitle(this.chosen));
    hear(this, RoleData.instance, 'pictureId', this.showPictures);
  }

  override create(): void {
    this.turnTo(0);
  }

  private turnTo(tab: number): void {
    showSubTabs(this.list0, TABS, tab);
    this.titleGroup.visible = tab === 0;
    this.pictures.visible = tab === 1;
    this.bar.scrollV = this.bar1.scrollV = 0;
    // The list is not filled here: that happens in `showTitles` when the update arrives. The
    // portraits are sorted anew with each turn to their tab.
    if (tab === 0) dispatch(new TargetTitleEvent());
    else showRecords(this.list1, portraits(lang(LORD_NAME)));
  }

  private showTitles(): void {
    const { titles } = TitleData.instance;
    showRecords(this.list, titles);
    // Each update moves the choice back to the first title. With an empty list the earlier details
    // stay.
    if (titles[0]) this.showTitle(titles[0]);
  }

  private showTitle(title: Title): void {
    // This has to come before `showHead`, which reads the title from the field.
    this.chosen = title;
    this.showHead();
    this.titleLb.text = title.titleTxt;
    this.nameLb.text = title.getintro;
    const effects = ConfigManager.getAttributesStringArray(title.effect);
    // There are three labels. Two effects leave the third one blank, and a fourth effect would not
    // be shown.
    for (const [i, label] of [this.lb0, this.lb1, this.lb2].entries()) label.text = effects[i] ?? '';
    this.lb3.visible = title.type === FOR_EVER;
    this.wearBtn.label = lang(titleButton(title));
    // A title that is not owned keeps the button only if it has a guide.
    this.wearBtn.visible = TitleData.instance.hasTitle(title.id) || !!title.guide;
    this.list.refresh();
    // The cell's own `draw` doesn't touch `click`, so the mark is set here, after the refresh. It
    // compares the objects themselves, so `chosen` must be the same object as the one in the list.
    for (const cell of this.list.cellsOf(SingleTitleRender)) cell.click.visible = cell.vo === title;
  }

  private showHead(): void {
    // The preview takes the picture's id in its `sex` property. The title's id is 0 while none is
    // chosen.
    Object.assign(this.role, { sex: RoleData.instance.pictureId, titleId: this.chosen?.id ?? 0 });
  }

  private showPictures(): void {
    this.showHead();
    // A refresh moves the mark to the new picture but keeps the order, so the portraits don't jump
    // under the player's finger.
    this.list1.refresh();
  }

  private wear(): void {
    // `wearTitle` receives the closing of the nearest enclosing popup as a callback. Outside a
    // popup the callback does nothing.
    if (this.chosen) wearTitle(this.chosen, () => closest(this, Popup)?.back());
  }
}

function wearPortrait({ heroId, pictureId, owned }: Portrait): void {
  // Taps on a portrait that isn't owned, or is already worn, are ignored. The event names the hero
  // and not the picture, and for the player's own figure that id is 0.
  if (!owned || pictureId === RoleData.instance.pictureId) return;
  dispatch(new SingleTouxEvent({ id: heroId }));
}

export interface SingleTitleRender extends Parts<typeof SingleTitleRenderSkin> {}

/** A title: owned, worn, or still to be earned. */
export class SingleTitleRender extends ListRenderer<Title> {
  static override readonly skin = SingleTitleRenderSkin;

  /**
   * Titles that aren't owned are drawn with a grey ground, a fainter picture and a lock. The mark
   * for the worn title depends on `RoleData`, so the cell needs a refresh when `titleId` changes.
   */
  protected override draw({ id, pic }: Title): void {
    const owned = TitleData.instance.hasTitle(id);
    this.mc.show(pic);
    this.bg.grey = !owned;
    this.mc.alpha = owned ? 1 : 0.6;
    this.lock.visible = !owned;
    this.inUse.visible = id === RoleData.instance.titleId;
  }
}

export interface SingleRoleRender1 extends Parts<typeof SingleRoleRender1Skin> {}

/** A portrait. The player can choose it after winning its hero. */
export class SingleRoleRender1 extends ListRenderer<Portrait> {
  static override readonly skin = SingleRoleRender1Skin;

  protected override draw({ pictureId, quality, name, owned }: Portrait): void {
    this.bg.source = frameOf(quality);
    AutoUtil.setHero1(this.pic, pictureId);
    this.bg.grey = this.pic.grey = !owned;
    this.nameLb.text = name;
    // The mark compares pictures and not heroes, because `pictureId` is what `RoleData` keeps.
    this.selectPic.visible = pictureId === RoleData.instance.pictureId;
  }
}
