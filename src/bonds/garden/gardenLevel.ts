import { lang } from '../../core/text/lang';
import type { Label, Picture } from '../../engine';
import { fillBar } from '../../ui/anim/fillBar';
import { JiBanData } from '../JiBanData';
import { JiBanLvDefinition } from '../JiBanLvDefinition';

const GARDEN = 1008200;

/** Shows how far the garden is, once the server has told; `full` is the bar's width when it is. */
export function showGardenLevel(name: Label, progress: Label, bar: Picture, full: number): void {
  const { level, lvExp } = JiBanData.instance;
  const levels = JiBanLvDefinition.instance;
  const need = levels.need(level);
  const exp = levels.row(level).max_level ? need : lvExp;
  name.text = level ? `${lang(GARDEN)} Lv.${level}` : lang(GARDEN);
  progress.text = level ? `${exp}/${need}` : '';
  fillBar(bar, need ? Math.min(full, (full * exp) / need) : 0);
}
