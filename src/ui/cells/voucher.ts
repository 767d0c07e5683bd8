import { ItemType, ItemVo } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import type { Label, Picture } from '../../engine';
import type { Thing } from './things';

const LASTING = { source: '216_json.216_15', text: 1002726, edge: 0x580fbc };
const FOR_A_TIME = { source: '216_json.216_16', text: 1002727, edge: 0x084d0d };

/**
 * Marks a voucher for a hero's skin: it gets a frame of its own, and a tag that says whether the skin lasts. Returns
 * whether the thing is such a voucher.
 */
export function showVoucher(cell: { bg: Picture; time: Picture; time0: Label }, thing: Thing): boolean {
  const isVoucher = thing instanceof ItemVo && thing.lbtype === ItemType.heroSkin;
  cell.time.visible = cell.time0.visible = isVoucher;
  if (!isVoucher) return false;
  const { source, text, edge } = thing.skin_time ? FOR_A_TIME : LASTING;
  cell.time.source = source;
  cell.time0.text = lang(text);
  cell.time0.strokeColor = edge;
  cell.bg.source = '203_json.203_r2';
  return true;
}
