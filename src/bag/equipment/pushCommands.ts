import type { ICommand } from '../../core/mvc/ICommand';
import { initObject } from '../../core/tables/record';
import { EquipData } from './EquipData';
import { EquipDefinition, type EquipVo } from './EquipDefinition';
import type { EquipEntry, EquipInfoEvent } from './EquipEvents';

/** Makes a record of a piece from the server's entry and the row of the table. */
export function pieceOf(entry: EquipEntry): EquipVo {
  const piece = EquipDefinition.instance.getVo(entry.itemId);
  initObject(piece, { ...entry, id: Number(entry.id), belongPid: Number(entry.belongPid ?? 0) });
  return piece;
}

/** Stores the new and changed pieces that the server has sent. */
export class EquipInfoCommand implements ICommand<EquipInfoEvent> {
  execute({ data }: EquipInfoEvent): void {
    if (Array.isArray(data)) EquipData.instance.takeIn(data.map(pieceOf));
  }
}
