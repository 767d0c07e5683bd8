import type { ICommand } from '../../core/mvc/ICommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { JadeData } from './JadeData';
import type { BagJadeInfoEvent } from './JadeEvents';

/** Stores the new, changed and lost jades that the server has sent. */
export class BagJadeInfoCommand implements ICommand<BagJadeInfoEvent> {
  execute({ data }: BagJadeInfoEvent): void {
    // One of the values is the number of the push, not a jade.
    JadeData.instance.updateJadeInfos(Object.values(data ?? {}).filter((entry) => typeof entry === 'object'));
    JadeData.instance.Chaangeupdate++;
    HongDianData.instance.update++;
  }
}
