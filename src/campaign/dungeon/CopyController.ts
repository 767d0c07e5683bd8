/*
 * Ties the four dungeon events to their server commands and stores the replies in `CopyData`. A
 * screen dispatches an event, the command's `done` writes the reply, and a watched counter then
 * tells the screens to redraw. The data has to be in place before its counter rises, since
 * watchers read it from there.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { type Copy, CopyData, type CopyGloryRankVo, type CopyState } from './CopyData';
import { CopyDefinition } from './CopyDefinition';
import { CopyEvent, CopyGloryEvent, CopyGloryReqEvent, CopySweepEvent } from './CopyEvents';

class CopyCommand extends ServerQuery<CopyEvent, CopyState[] | undefined> {
  command = RmList.COPY_INFO;

  /**
   * Without an array the old list stays and no screen redraws.
   */
  done(steps: CopyState[] | undefined): void {
    if (Array.isArray(steps)) CopyData.instance.setList(steps);
  }
}

class CopySweepCommand extends ServerCommand<CopySweepEvent> {
  command = RmList.COPY_SWEEP;

  /**
   * The reply itself is not read. Reward and attempts come from the step that the client already
   * holds, found by the id in the request.
   */
  done(_reply: unknown, { data }: CopySweepEvent): void {
    const copies = CopyData.instance;
    const step = copies.list.find(({ id }) => id === data?.id);
    if (!step) return;
    // Must run before the attempts are set to 0, or the panel would be given 0 of them.
    ShowRwPanel.instance.show(sweepReward(step), step.atkTimes);
    step.atkTimes = 0;
    copies.update++;
  }
}

/** The reward for sweeping. A step that is not cleared yet has the reward of the step before. */
function sweepReward({ id, pass, reward }: Copy): string {
  // The step before is looked up as `id - 1`, so the steps of a dungeon need consecutive ids. If
  // it has no reward, the step's own is used.
  return (!pass && CopyDefinition.instance.list[id - 1]?.reward) || reward;
}

interface GloryReply {
  stageId: number;
  ranks?: CopyGloryRankVo[];
}

class CopyGloryCommand extends ServerQuery<CopyGloryEvent, GloryReply> {
  command = RmList.COPY_GLORY_INFO;

  /**
   * Missing ranks become an empty list, so those of an earlier chapter do not linger.
   */
  done({ stageId, ranks = [] }: GloryReply): void {
    Object.assign(CopyData.instance, { stageId, gloryRanks: ranks });
    CopyData.instance.update1++;
  }
}

class CopyGloryReqCommand extends ServerQuery<CopyGloryReqEvent, Pick<GloryReply, 'ranks'>> {
  command = RmList.COPY_GLORY_SELECT;

  /**
   * `stageId` stays as it is. The separate counter lets the screen replace the best players
   * without leaving the chosen chapter.
   */
  done({ ranks = [] }: Pick<GloryReply, 'ranks'>): void {
    CopyData.instance.gloryRanks = ranks;
    CopyData.instance.gloryRankChange++;
  }
}

/** Sends the requests of the dungeons. */
export class CopyController extends FrontController {
  constructor() {
    super(Constants.UI_ID_COPY);
    this.addCommand(CopyEvent, CopyCommand);
    this.addCommand(CopySweepEvent, CopySweepCommand);
    this.addCommand(CopyGloryEvent, CopyGloryCommand);
    this.addCommand(CopyGloryReqEvent, CopyGloryReqCommand);
  }
}
