/*
 * Shows the stars selected for melting, the stardust they would give and the button that melts
 * them. The selection lives in `LifeStarData` and is shared with the popup for choosing stars,
 * which reports its changes through `selectChange`. Melting only dispatches an event with the ids;
 * the page draws again when the star data updates.
 */
import { LianLuController } from '../../bag/forge/LianLuController';
import { LianLuEvent } from '../../bag/forge/LianLuEvents';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { closest, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { LifeStarBreakPanelSkin } from './itemSkins';
import { LifeStarBagPanel } from './LifeStarBagPanel';
import { LifeStarChoosePanel } from './LifeStarChoosePanel';
import { LifeStarData, MOST_MELTED } from './LifeStarData';
import { LifeStarRender } from './LifeStarRender';

export interface LifeStarBreakPanel extends Parts<typeof LifeStarBreakPanelSkin> {}

/**
 * The page where stars are melted into stardust. A tap on a star removes it from the selection, a tap on an empty
 * place opens the list of stars.
 */
export class LifeStarBreakPanel extends UIComponent {
  static override readonly skin = LifeStarBreakPanelSkin;

  constructor() {
    super();
    LianLuController.listen();
    this.touchThrough = true;
    this.note.text = lang(1003410, '\n');
    this.places.cellClass = LifeStarRender;
    this.places.on('tap', ({ target }) => {
      // The target may be a part inside a cell, so the cell is looked up from there. Taps between
      // the cells find none and do nothing.
      const cell = closest(target, LifeStarRender);
      if (cell) this.tap(cell);
    });
    this.bagBtn.on('tap', () => LifeStarBagPanel.instance.show());
    this.btn.on('tap', this.melt, this);
  }

  override childrenCreated(): void {
    super.childrenCreated();
    watch(this, RoleData.instance, 'stardust', () => {
      this.dust.text = AutoUtil.getNumberStr(RoleData.instance.stardust);
    });
    hear(this, LifeStarData.instance, 'selectChange', this.draw);
    // An update of the stars makes a fresh selection instead of only redrawing, so what the player
    // had picked by hand is replaced.
    hear(this, LifeStarData.instance, 'update', this.create);
  }

  /** Starts with a selection of ordinary stars. */
  override create(): void {
    LifeStarData.instance.setBreakStars();
    this.draw();
  }

  /**
   * Fills the row of places with `null` up to `MOST_MELTED`, so that empty places exist as cells
   * and can be tapped. With three stars selected, the records from index 3 on are `null`.
   */
  private draw(): void {
    const stars = LifeStarData.instance;
    showRecords(
      this.places,
      Array.from({ length: MOST_MELTED }, (_, i) => stars.breakList[i] ?? null),
    );
    this.gain.text = `+${stars.getDustCount()}`;
    this.btn.enabled = stars.getBreakIds().length > 0;
  }

  private tap({ vo }: LifeStarRender): void {
    if (!vo) {
      LifeStarChoosePanel.instance.show();
      return;
    }
    // `delBreakList` is followed by a direct redraw, since this page does not raise `selectChange`
    // itself.
    LifeStarData.instance.delBreakList(vo);
    this.draw();
  }

  private melt(): void {
    const resolvePids = LifeStarData.instance.getBreakIds();
    if (resolvePids.length === 0) return;
    // Plays the effect before the event goes out, while the cells still hold the selected stars;
    // empty places are skipped.
    for (const cell of this.places.cellsOf(LifeStarRender))
      if (cell.vo) EffectUtil.showOver(cell, 'equipup_mc', 50, 43);
    dispatch(new LianLuEvent({ type: 'star', resolvePids }));
  }
}
