import { RoleData } from '../../heroes/RoleData';
import type { BillVo } from '../../social/rankings/PaiHangData';

/** The player's own line below a ranking, where the server tells no more of him than his place. */
export function ownPlace(value: number, rank = 0): BillVo {
  const { pid = '', nickName: name, level, pictureId, titleId } = RoleData.instance;
  return { rank, pid, name, level, pictureId, titleId, value };
}
