/*
 * Shows the guild's level with its experience bar, and below it a list of levels with their
 * rewards. Opening the panel requests the current state, and the reply reaches the screen through
 * the watched fields, not through a callback. A tap on a cell's button only sends the claim; the
 * cell changes once the answer has raised lingQupdate and the list is shown again.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { fillBar } from '../../ui/anim/fillBar';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { CountryData } from '../CountryData';
import { CountryDefinition, type CountryMainVo } from './CountryDefinition';
import { CountryJxData } from './CountryJxData';
import { CountryLvEvent, CountryLvLqEvent } from './CountryJxEvents';
import { CountryLvPanelSkin, CountryLvRenderSkin, LEVEL } from './skins';

const guild = () => CountryData.instance;

export interface CountryLvPanel extends Parts<typeof CountryLvPanelSkin> {}

/** The guild's level, and what each level brings to every member. */
export class CountryLvPanel extends UIComponent {
  static override readonly skin = CountryLvPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CountryLvRender;
    watch(this, guild(), ['exp', 'countrylv'], this.showLevel);
    watch(this, CountryJxData.instance, 'lingQupdate', this.showRewards);
    // Another member's gift may bring the next level.
    hear(this, guild(), 'countrylv', this.showRewards);
  }

  override create(): void {
    this.bar.scrollV = 0;
    dispatch(new CountryLvEvent());
  }

  private showLevel(): void {
    const { countrylv, exp } = guild();
    const { have, need } = levelProgress(countrylv, exp);
    this.lv.text = countrylv;
    this.tit.text = `${lang(1006455)} Lv.${countrylv}`;
    this.lb.text = `${have}/${need}`;
    // The width is cut to whole pixels and to the bar's length: 900 of 3600 gives 450 * 0.25 =
    // 112.5, so 112. The test of need keeps a zero amount from being a divisor.
    fillBar(this.hp, need > 0 ? Math.floor(LEVEL * Math.min(1, have / need)) : 0);
  }

  private showRewards(): void {
    showRecords(this.list, CountryJxData.instance.getList());
  }
}

/** The experience towards the next level. The last level shows a full bar, with the amount of the level before. */
export function levelProgress(level: number, exp: number): { have: number; need: number } {
  const levels = CountryDefinition.instance;
  const need = levels.row(level).contry_exp;
  // With 3600 needed at level 6, 900 experience gives 900/3600. A level without an amount falls
  // through to the row before it: level 10 shows level 9's 5400/5400, whatever exp is.
  if (need) return { have: exp, need };
  // A player who has just left the guild sees level 0.
  const last = levels.row(Math.max(0, level - 1)).contry_exp;
  return { have: last, need: last };
}

export interface CountryLvRender extends Parts<typeof CountryLvRenderSkin> {}

/** A level of the guild with its rewards. */
export class CountryLvRender extends ListRenderer<CountryMainVo> {
  static override readonly skin = CountryLvRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // The record is read at the tap, not when the handler is added, so the claim is for the level
    // that the cell holds then.
    this.btn0.on('tap', () => dispatch(new CountryLvLqEvent({ lv: this.vo!.id })));
  }

  /**
   * Exactly one of lb0, btn0 and done is visible, and they overlap in the skin, so a further state
   * must keep them exclusive.
   */
  protected override draw({ id, contry_reward, munber, show_munber }: CountryMainVo): void {
    const isReached = id <= guild().countrylv;
    const isTaken = CountryJxData.instance.getrewardBol(id);
    this.nameLb.text = lang(1006450, id);
    showRewards(this.list, contry_reward);
    this.lb.text = show_munber ? lang(1008448, munber) : '';
    this.lb0.visible = !isReached;
    this.btn0.visible = isReached && !isTaken;
    this.done.visible = isReached && isTaken;
  }
}
