/*
 * Stores a battle result pushed by the server in MoniZhdData and signals it through `told`.
 */
import type { ICommand } from '../../core/mvc/ICommand';
import { MoniZhdData } from './MoniZhdData';
import type { MoniZhdChangeEvent } from './MoniZhdEvents';

/** Takes in what each fighter did in the battle. */
export class MoniZhdChangeCommand implements ICommand<MoniZhdChangeEvent> {
  execute({ data }: MoniZhdChangeEvent): void {
    const { totalTime = 0, atkResInfo, defResInfo } = data ?? {};
    const simulator = MoniZhdData.instance;
    simulator.zhdTime = totalTime;
    simulator.zhdList = Array.isArray(atkResInfo) ? atkResInfo : [];
    simulator.zhdList1 = Array.isArray(defResInfo) ? defResInfo : [];
    // Must come last: those who react to `told` read the time and lists set above.
    simulator.told++;
  }
}
