/*
 * Brings both task lists into `JieRiHdData`, whether they come from a push or a query, and records
 * claims there. List 61 arrives by push, list 87 by push or on request. The counter in
 * `HongDianData` goes up after the data has changed, so that a reader sees the new state.
 */
import type { ICommand } from '../../core/mvc/ICommand';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { type CommandNumber, RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { HongDianData } from '../../mainscreen/HongDianData';
import { thingsOf } from '../../ui/cells/things';
import { JieRiHdData, type TaskList, type Tasks } from './JieRiHdData';
import type { JieRiHdChangeEvent, JieRiHdChangeEvent1, JieRiHdEvent1 } from './JieRiHdEvents';
import { JieRitaskDefinition } from './JieRitaskDefinition';

function take(list: TaskList, tasks: Tasks | undefined): void {
  // Without data the known list stays. An empty object does get through and clears it.
  if (!tasks) return;
  JieRiHdData.instance.take(list, tasks);
  HongDianData.instance.update++;
}

export class JieRiHdCommand1 extends ServerQuery<JieRiHdEvent1, Tasks | undefined> {
  command = RmList.WAR_JIERITASKTWO;
  override payload = () => ({});

  done(tasks: Tasks | undefined): void {
    take(87, tasks);
  }
}

type Claim = MvcEvent<{ id: number }>;

export class JieRiHdRwCommand extends ServerCommand<Claim> {
  command: CommandNumber = RmList.WAR_JIERITASKREWARD;
  /**
   * Typed as `TaskList` and not as the literal 61, so that the subclass can set 87 and reuse
   * `done`.
   */
  protected readonly list: TaskList = 61;

  done(_: unknown, { data }: Claim): void {
    // If there is no such panel, only this call is skipped and the claim is still recorded.
    panel('BagUseData')?.getRewardFromBack(thingsOf(JieRitaskDefinition.instance.row(data.id).reward));
    JieRiHdData.instance.claimed(this.list, data.id);
    HongDianData.instance.update++;
  }
}

export class JieRiHdRwCommand1 extends JieRiHdRwCommand {
  override command = RmList.WAR_JIERITASKRWTWO;
  protected override readonly list = 87;
}

export class JieRiHdChangeCommand implements ICommand<JieRiHdChangeEvent> {
  execute({ data }: JieRiHdChangeEvent): void {
    take(61, data);
  }
}

export class JieRiHdChangeCommand1 implements ICommand<JieRiHdChangeEvent1> {
  execute({ data }: JieRiHdChangeEvent1): void {
    take(87, data);
  }
}
