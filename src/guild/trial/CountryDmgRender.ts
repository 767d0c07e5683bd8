/*
 * Draws a row of the damage ranking as its base class does, and then marks the player's own row.
 */
import { BossdmgRender } from '../../campaign/worldboss/BossdmgRender';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import type { DamageRow } from './CountryTrialData';
import { CountryDmgRenderSkin } from './cellSkins';

export interface CountryDmgRender extends Parts<typeof CountryDmgRenderSkin> {}

/** How much damage a member has done to the guild's boss. */
export class CountryDmgRender extends BossdmgRender {
  static override readonly skin = CountryDmgRenderSkin;

  protected override draw(row: DamageRow): void {
    super.draw(row);
    // `Number` on both sides lets an id that comes as text match one that comes as a number.
    this.own.visible = Number(row.pid) === Number(RoleData.instance.pid);
  }
}
