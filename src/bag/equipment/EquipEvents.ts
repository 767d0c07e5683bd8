import { pushEvent } from '../../core/net/pushes';
import type { EquipVo } from './EquipDefinition';

/** Pieces that are new or have changed. */
export class EquipInfoEvent extends pushEvent<EquipEntry[]>('core.EquipInfoEvent') {}
export type EquipEntry = Pick<EquipVo, 'id' | 'itemId'> & Partial<EquipVo>;
