/*
 * Draws one captive as a cell of the prison's list and passes taps on its buttons along. One
 * button opens the persuasion popup with the cell's record, the other asks for confirmation before
 * it sends the exile. The cell changes no data itself.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { nameArt } from '../../heroes/cards/heroCard';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, firstOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { CELL_BAR, YqdxRoomRenderSkin } from './skins';
import { LOYAL, YqdxData, type YqdxSurrenderVo } from './YqdxData';
import { YqdxExileEvent } from './YqdxEvents';
import { YqdxSurrenderPanel } from './YqdxSurrenderPanel';

const EXILE = 1006127;

export interface YqdxRoomRender extends Parts<typeof YqdxRoomRenderSkin> {}

/** A captive behind bars, with their loyalty, and buttons to talk to them or exile them. */
export class YqdxRoomRender extends ListRenderer<YqdxSurrenderVo> {
  static override readonly skin = YqdxRoomRenderSkin;

  constructor() {
    super();
    // The record is read at the tap, because the cell has none yet while it is being built.
    this.btn.on('tap', () => this.vo && YqdxSurrenderPanel.instance.show(this.vo));
    this.btn1.on('tap', () => this.vo && exile(this.vo));
  }

  protected override draw({ capturerId, heroId, zxVal }: YqdxSurrenderVo): void {
    const hero = UnitDefinition.instance.getHero(heroId);
    this.mc.show(`${hero.pic}_l`);
    this.title.source = nameArt(hero);
    this.quality.source = `ui_json.ui_q${hero.quality}`;
    this.fx.text = `${Math.floor(zxVal)}%`;
    // Capped at the full width: half of LOYAL gives 120 of the 240 units, and more than LOYAL
    // still gives 240.
    this.loyalty.width = (CELL_BAR * Math.min(zxVal, LOYAL)) / LOYAL;
    this.newpic.visible = YqdxData.instance.newList.has(capturerId);
  }
}

function exile(captive: YqdxSurrenderVo): void {
  const gain = firstOf(YqdxData.instance.exileReward(captive));
  // The captive is fixed when the question opens, so a cell that is given another record meanwhile
  // cannot change who is exiled.
  const ok = () => dispatch(new YqdxExileEvent({ capturerId: captive.capturerId }));
  ask(lang(EXILE, gain ? amountOf(gain) : 0), { ok });
}
