/*
 * Stores who drove the beast away before raising `xingxupdate`, so that the panel reads the new
 * name; data that is no array is ignored.
 */
import type { ICommand } from '../../../core/mvc/ICommand';
import { YearShouData } from './YearShouData';
import type { YearShouChangeEvent1 } from './YearShouEvents';

export class YearShouChangeCommand1 implements ICommand<YearShouChangeEvent1> {
  execute({ data }: YearShouChangeEvent1): void {
    if (!Array.isArray(data)) return;
    YearShouData.instance.anyXX = data;
    YearShouData.instance.xingxupdate++;
  }
}
