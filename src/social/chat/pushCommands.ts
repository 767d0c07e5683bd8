import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData } from '../../mainscreen/HongDianData';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { SingleRoleData } from '../profile/SingleRoleData';
import { type ChartInfo, INVITATION } from './ChatLine';
import { LiaoTianData } from './LiaoTianData';
import {
  type LiaoTianAnyEvent,
  LiaoTianEvent2,
  type LiaoTianGhEvent,
  type LiaoTianShchEvent,
  type LiaoTianSingleEvent,
  type LiaoTianWordXXEvent,
  type LiaoTianXTEvent,
} from './LiaoTianEvents';

const listOf = <T>(data: T | T[] | undefined): T[] => [data ?? []].flat().filter(Boolean) as T[];
/** The lines in a push. An empty push has none. */
const linesOf = (data: ChartInfo | ChartInfo[] | undefined) => listOf(data).filter(({ sendPid }) => sendPid);

const [WRITES, INVITES] = [9, 12];

/** Takes in private lines. Those of the open talk count as read, unless another window covers it. */
export class LiaoTianSingleCommand implements ICommand<LiaoTianSingleEvent> {
  execute({ data }: LiaoTianSingleEvent): void {
    const chat = LiaoTianData.instance;
    const lines = linesOf(data);
    chat.singleList = [...chat.singleList, ...lines.filter(({ sendPid }) => Number(sendPid) === chat.pid)];
    const reads = Common.ui.shows(Constants.UI_ID_CHAT) ? chat.pid : 0;
    for (const line of lines) {
      const writer = Number(line.sendPid);
      if (writer !== reads) chat.unread.add(writer);
      if (line.type === INVITATION) chat.bossLiaotianVoList.set(writer, line);
    }
    chat.singleUpdate++;
    // Loading the talk marks its lines as read on the server. Otherwise the next login would report them again.
    if (lines.some(({ sendPid }) => Number(sendPid) === reads))
      dispatch(new LiaoTianEvent2({ chatUid: reads }));
    HongDianData.instance.update++;
    if (!Array.isArray(data) && lines[0]) tell(lines[0]);
  }
}

/** Remembers who has written. The notice shows the writer's head, and the client may know nothing else about them. */
function meetWriter({ sendPid, nickName, level, countryName, pictureId = 0, titleId = 0 }: ChartInfo): void {
  const players = SingleRoleData.instance;
  const pid = Number(sendPid);
  if (!players.singlist[pid]) players.addPaly({ pid, nickName, level, countryName, pictureId, titleId });
}

/** Shows a notice for a private line. Lines other than invitations get one only until the chat has been opened. */
function tell(line: ChartInfo): void {
  const { type, sendPid, nickName } = line;
  if (!FunVo.isOpen(Fun.chat)) return;
  const kind = type === INVITATION ? INVITES : WRITES;
  if (kind === WRITES && LiaoTianData.instance.bol) return;
  meetWriter(line);
  GetGameTishiPanel.instance.show(0, kind, Number(sendPid), nickName);
}

export class LiaoTianWordXXCommand implements ICommand<LiaoTianWordXXEvent> {
  execute({ data }: LiaoTianWordXXEvent): void {
    // The next line in the channel ends the player's pause.
    LiaoTianData.instance.cdEnd = 0;
    LiaoTianData.instance.heard(linesOf(data));
  }
}

/** Each push brings all lines of the guild's channel. */
export class LiaoTianGhCommand implements ICommand<LiaoTianGhEvent> {
  execute({ data }: LiaoTianGhEvent): void {
    const chat = LiaoTianData.instance;
    if (Array.isArray(data)) chat.ghList = linesOf(data);
    chat.cdEnd = 0;
    chat.ghupdate++;
  }
}

export class LiaoTianShchCommand implements ICommand<LiaoTianShchEvent> {
  execute({ data }: LiaoTianShchEvent): void {
    const chat = LiaoTianData.instance;
    chat.shchList = [...chat.shchList, ...linesOf(data)].slice(-100);
    chat.shchupdate++;
  }
}

export class LiaoTianAnyCommand implements ICommand<LiaoTianAnyEvent> {
  execute({ data }: LiaoTianAnyEvent): void {
    LiaoTianData.instance.told(...listOf(data).flatMap((text) => (typeof text === 'string' ? { text } : [])));
  }
}

const [CHANNEL, MARQUEE, BOTH] = [1, 2, 3];

export class LiaoTianXTCommand implements ICommand<LiaoTianXTEvent> {
  execute({ data: broadcast }: LiaoTianXTEvent): void {
    if (!broadcast) return;
    const { type } = broadcast;
    if (type === CHANNEL || type === BOTH) LiaoTianData.instance.told({ broadcast });
    if (type === MARQUEE || type === BOTH) LiaoTianData.instance.announce({ broadcast });
  }
}
