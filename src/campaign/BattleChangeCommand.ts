/*
 * Replaces the whole output with the event's data, or keeps the old output if the event has none.
 */
import type { ICommand } from '../core/mvc/ICommand';
import { BattleData } from './BattleData';
import type { BattleChangeEvent } from './BattleEvents';

/** Updates the output of all strongholds. */
export class BattleChangeCommand implements ICommand<BattleChangeEvent> {
  execute({ data }: BattleChangeEvent): void {
    if (data) BattleData.instance.allOutput = data;
  }
}
