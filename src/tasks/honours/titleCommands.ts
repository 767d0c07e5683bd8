/*
 * Asks the server about the player's titles and carries each reply into the client's state. The
 * worn title is kept in `RoleData`, where 0 means none, and the owned ones in `TitleData`; putting
 * a title on reads both to work out the power gained.
 */
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { RoleData } from '../../heroes/RoleData';
import { PowerChange1 } from '../../ui/prompts/PowerChange';
import { TargetTitleEvent, type TargetTitleOffEvent, type TargetTitleOnEvent } from '../TargetEvents';
import { TitleData } from './TitleData';

interface Titles {
  curTitleId?: number;
  titles?: number[];
}

export class TargetTitleCommand extends ServerQuery<TargetTitleEvent, Titles | undefined> {
  command = RmList.TITLE_INFO;

  done(reply: Titles | undefined): void {
    if (!reply) return;
    const { curTitleId = 0, titles = [] } = reply;
    RoleData.instance.titleId = curTitleId;
    TitleData.instance.take(titles, curTitleId);
  }
}

export class TargetTitleOnCommand extends ServerCommand<TargetTitleOnEvent> {
  command = RmList.TITLE_ON;
  /** The player may have lost the title since the page was opened. */
  override recheck = () => new TargetTitleEvent();

  done(_reply: unknown, { data }: TargetTitleOnEvent): void {
    const { titleId } = data;
    const titles = TitleData.instance;
    // Both powers are read while `RoleData` still holds the old title; after the assignment below,
    // the difference would be zero. Going from a power of 300 to 200 gives -100, so no prompt
    // appears.
    const gain = titles.getZdl(titleId) - titles.getZdl(RoleData.instance.titleId);
    if (gain > 0) PowerChange1.instance.powerChange(gain);
    RoleData.instance.titleId = titleId;
  }
}

export class TargetTitleOffCommand extends ServerCommand<TargetTitleOffEvent> {
  command = RmList.TITLE_OFF;

  done(): void {
    RoleData.instance.titleId = 0;
  }
}
