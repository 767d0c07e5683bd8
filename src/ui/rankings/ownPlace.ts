import type { BillVo } from '../../arena/PaiHangData';
import { RoleData } from '../../heroes/RoleData';

/** The player's own line below a ranking, where the server tells no more of him than his place. */
export function ownPlace(value: number, rank = 0): BillVo {
  const { pid = '', nickName: name, level, pictureId, titleId } = RoleData.instance;
  return { rank, pid, name, level, pictureId, titleId, value };
}
