import { watch } from '../../../core/mvc/life';
import { GoodsDefinition } from '../../../core/tables/GoodsDefinition';
import type { DisplayObject, Label, Picture } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { POINTS } from './skins';

/** Keeps a view's points display up to date. A tap on it shows what the points are for. */
export function showPoints(view: DisplayObject & { pts: Label; icon: Picture; plate: Picture }): void {
  watch(view, RoleData.instance, POINTS, (points) => {
    view.pts.text = AutoUtil.getNumberStr(Number(points) || 0);
  });
  for (const part of [view.icon, view.plate])
    part.on('tap', () => ShowRewardPanel.instance.show(GoodsDefinition.instance.getVo(POINTS)));
}
