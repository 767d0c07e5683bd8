import type { ICommand } from '../../core/mvc/ICommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { JadeData } from './JadeData';
import type { BagJadeInfoEvent } from './JadeEvents';

/** Takes in jades that came, went or have changed. */
export class BagJadeInfoCommand implements ICommand<BagJadeInfoEvent> {
  execute({ data }: BagJadeInfoEvent): void {
    // One of them is the number of the push.
    JadeData.instance.updateJadeInfos(Object.values(data ?? {}).filter((entry) => typeof entry === 'object'));
    JadeData.instance.Chaangeupdate++;
    HongDianData.instance.update++;
  }
}
