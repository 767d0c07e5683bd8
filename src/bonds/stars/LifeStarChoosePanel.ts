/*
 * Lists the stars of the bag with a tick on those selected for melting. A tap on a row or on the
 * quick button changes the selection in `LifeStarData`, and `changed` then redraws the ticks and
 * notifies the page behind the popup. Each change takes effect at once, so the confirm button
 * merely closes the popup.
 */
import { watch } from '../../core/mvc/life';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { LifeStarChoosePanelSkin, LifeStarChooseRenderSkin } from './itemSkins';
import { LifeStarData } from './LifeStarData';
import type { LifeStarVo } from './LifeStarDefinition';

/**
 * Id of the message shown when the selection is full.
 */
const MOST_CHOSEN = 1003430;

export interface LifeStarChooseRender1 extends Parts<typeof LifeStarChooseRenderSkin> {}

/** A star that can be melted, with a tick when it is selected. */
export class LifeStarChooseRender1 extends ListRenderer<LifeStarVo> {
  static override readonly skin = LifeStarChooseRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(star: LifeStarVo): void {
    // Only the first effect of a star is shown, even if it has several.
    const [code = '', value = 0] = star.getEffetAll()[0] ?? [];
    this.face.data = star;
    // The row writes name and level in its own text, so the name under the picture is cleared.
    this.face.nameLb.text = '';
    this.nameLb.text = `${star.name}  Lv.${star.level}`;
    this.effect.text = code && AttributeDefinition.instance.getNameAtt2(code, value);
    this.tick.source = LifeStarData.instance.isInBreak(star.id) ? 'btn_json.tickOn' : 'btn_json.tick';
  }
}

export interface LifeStarChoosePanel extends Parts<typeof LifeStarChoosePanelSkin> {}

/** The popup where the player selects the stars to melt. */
export class LifeStarChoosePanel extends Popup {
  static override readonly skin = LifeStarChoosePanelSkin;

  static get instance(): LifeStarChoosePanel {
    return only(LifeStarChoosePanel);
  }

  constructor() {
    super();
    this.list.cellClass = LifeStarChooseRender1;
    onRecordTap(this.list, this.pick, this);
    this.quickBtn.on('tap', () => {
      LifeStarData.instance.quickChoose();
      this.changed();
    });
    this.sureBtn.on('tap', this.close, this);
    // Stars may have been melted or given to a hero in the meantime.
    watch(this, LifeStarData.instance, 'update', this.draw);
  }

  show(): void {
    this.bar.scrollV = 0;
    this.open();
  }

  private draw(): void {
    // Copies the array first, because `reverse` works in place and would turn round the bag shared
    // with the other views.
    showRecords(this.list, [...LifeStarData.instance.bagList].reverse(), this.none);
  }

  private pick(star: LifeStarVo): void {
    const stars = LifeStarData.instance;
    // The selected star is tested before the limit, so a full selection can still be reduced by a
    // tap.
    if (stars.isInBreak(star.id)) stars.delBreakList(star);
    else if (stars.breakListFull()) ErrorCode.addLanguage(MOST_CHOSEN);
    else stars.addBreakList(star);
    this.changed();
  }

  private changed(): void {
    // The records stay the same and only their ticks differ, so the cells are refreshed without
    // building the list again.
    this.list.refresh();
    // The counter's value has no meaning here; raising it is what notifies the listeners.
    LifeStarData.instance.selectChange++;
  }
}
