/*
 * Draws the card of a daily dungeon: its step, the first thing in its reward, the attempts left
 * and what the next step needs. That last text follows the next step to its campaign stage.
 * `isOpen` is shared with the panel, so the card and the check before a fight agree on when a step
 * opens.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, firstOf, iconOf } from '../../ui/cells/things';
import { BattleDefinition } from '../BattleDefinition';
import type { Copy } from './CopyData';
import { CopyDefinition } from './CopyDefinition';
import { CopyRenderSkin } from './skins';

const NAME = 1002001;
const TRIES_LEFT = 1002004;
const NEXT = { open: 1002003, closed: 1002002, none: 1002013 };

/** Whether the player has come far enough in the campaign for this step. */
export const isOpen = ({ open_level }: { open_level: number }) => open_level < RoleData.instance.dungeonId;

export interface CopyRender extends Parts<typeof CopyRenderSkin> {}

/** A daily dungeon with the player's present step, and what opens the next one. */
export class CopyRender extends ListRenderer<Copy> {
  static override readonly skin = CopyRenderSkin;

  protected override draw(copy: Copy): void {
    const { type, stage, reward, atkTimes, times } = copy;
    // Only the first thing is shown. Without a reward, icon and amount are emptied, so nothing
    // stays from the record drawn before.
    const prize = firstOf(reward);
    this.bg.source = `210_json.210_${type}`;
    this.nameLb.text = lang(NAME, stage);
    this.item.source = prize ? iconOf(prize) : '';
    this.bgCount.text = prize ? `x${AutoUtil.getNumberStr(amountOf(prize))}` : '';
    this.count.text = lang(TRIES_LEFT, atkTimes, times);
    this.note.text = nextText(copy);
    this.btn.note.visible = atkTimes > 0;
  }
}

/**
 * There are three texts: no further step, open, or closed. The comparison in `isOpen` is strict,
 * so a step with `open_level` 40 is closed at `dungeonId` 40 and open at 41.
 */
function nextText({ type, stage }: Copy): string {
  const next = CopyDefinition.instance.getNextVo(type, stage);
  if (!next) return lang(NEXT.none);
  // If the row has no id, the bare number of the stage stands in for its names.
  const { id, chapter_name, level_name } = BattleDefinition.instance.row(next.open_level);
  return lang(isOpen(next) ? NEXT.open : NEXT.closed, id ? `${chapter_name} ${level_name}` : next.open_level);
}
