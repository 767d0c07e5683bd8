import { RoleData } from '../../heroes/RoleData';
import type { BillVo } from '../../social/rankings/PaiHangData';

/** The player's own line below a ranking, if the server sends only their rank and value. */
export function ownPlace(value: number, rank = 0): BillVo {
  const { pid = '', nickName: name, level, pictureId, titleId } = RoleData.instance;
  return { rank, pid, name, level, pictureId, titleId, value };
}
