import { lang } from '../../core/text/lang';
import type { Label, Picture } from '../../engine';
import { fillBar } from '../../ui/anim/fillBar';
import { JiBanData } from '../JiBanData';
import { JiBanLvDefinition } from '../JiBanLvDefinition';

const GARDEN = 1008200;

/** Shows the level and experience of the garden, once the server has sent them. `full` is the width of the full bar. */
export function showGardenLevel(name: Label, progress: Label, bar: Picture, full: number): void {
  const { level, lvExp } = JiBanData.instance;
  const levels = JiBanLvDefinition.instance;
  const need = levels.need(level);
  const exp = levels.row(level).max_level ? need : lvExp;
  name.text = level ? `${lang(GARDEN)} Lv.${level}` : lang(GARDEN);
  progress.text = level ? `${exp}/${need}` : '';
  fillBar(bar, need ? Math.min(full, (full * exp) / need) : 0);
}
