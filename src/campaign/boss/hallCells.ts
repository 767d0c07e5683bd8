/*
 * Draws the two rows of choices in the hall: the kinds of boss, and the levels of the chosen kind.
 * A kind arrives with its state worked out by the caller, while a level compares itself with
 * `BossData` each time it is drawn, so it has to be drawn again when the choice or `maxLv`
 * changes.
 */
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { BossData } from '../BossData';
import { PeopleBossDefinition, type PeopleBossVo } from './PeopleBossDefinition';
import { BossNumRender2Skin, BossNumRenderSkin } from './skins';

export interface Kind {
  kind: number;
  name: string;
  isOpen: boolean;
  isChosen: boolean;
}

export interface BossNumRender extends Parts<typeof BossNumRenderSkin> {}

/** A kind of boss in the hall. */
export class BossNumRender extends ListRenderer<Kind> {
  static override readonly skin = BossNumRenderSkin;

  protected override draw({ kind, name, isOpen, isChosen }: Kind): void {
    // The bosses are sorted by level, so the first is the lowest, and its leader gives the picture
    // for the whole kind. A kind without bosses gets no picture.
    const [boss] = PeopleBossDefinition.instance.getVo1(kind);
    this.img.source = boss ? `${leaderOf(boss.monster_group).pic}_png` : '';
    this.nameLb.text = name;
    this.glow.visible = isChosen;
    this.dim.visible = this.lock.visible = !isOpen;
  }
}

export interface BossNumRender2 extends Parts<typeof BossNumRender2Skin> {}

const LOOKS = {
  chosen: ['btn_json.red', tint.cream],
  open: ['btn_json.bronze', tint.cream],
  closed: ['btn_json.ink', 0x9c8c7c],
} as const;

/** A level of the chosen kind of boss. */
export class BossNumRender2 extends ListRenderer<PeopleBossVo> {
  static override readonly skin = BossNumRender2Skin;

  protected override draw(boss: PeopleBossVo): void {
    const { chosen, maxLv, istrue } = BossData.instance;
    const isClosed = boss.open_level > maxLv;
    // Being chosen goes before being closed. With `maxLv` 30, a chosen boss of `open_level` 40 is
    // red, yet still shows its lock.
    const [source, color] = LOOKS[boss.id === chosen?.id ? 'chosen' : isClosed ? 'closed' : 'open'];
    this.img.source = source;
    Object.assign(this.num, { text: boss.boss_level, color });
    this.lock.visible = isClosed;
    // Marks just the level that `maxLv` has reached exactly, not the ones below it.
    this.pic.visible = istrue && boss.open_level === maxLv;
  }
}
