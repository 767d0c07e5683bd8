/*
 * Turns the chat events that the client dispatches into server requests and stores what comes back
 * in LiaoTianData. A line to the world or the guild starts the writing pause, a private line is
 * added to the open talk, and the two queries each replace a whole list. The lists and cdEnd are
 * not watched themselves, so a counter has to go up after they are written, or the panels would
 * not learn of the change.
 */
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { type CommandNumber, RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { tuning } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { CountryEvent } from '../../guild/CountryEvents';
import { RoleData } from '../../heroes/RoleData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FriendEvent } from '../friends/FriendEvents';
import { type ChartInfo, INVITATION, PHRASE, phraseText, TEXT } from './ChatLine';
import { LiaoTianData } from './LiaoTianData';
import {
  LiaoTianEvent,
  LiaoTianEvent1,
  LiaoTianEvent2,
  LiaoTianGhEvent1,
  LiaoTianWordEvent,
} from './LiaoTianEvents';

const PAUSE = 349;
const INVITED = 100352;

/**
 * The table value counts seconds and cdEnd ms: a value of 10 ends the pause 10,000 ms after the
 * server's present time. cdChange goes up last, so that its listeners read the new end.
 */
function beginPause(): void {
  const chat = LiaoTianData.instance;
  chat.cdEnd = serverNow() + 1000 * tuning(PAUSE);
  chat.cdChange++;
}

interface Checked {
  /** The line as the server accepted it. */
  msg?: string;
  sign?: string;
  ip?: string;
}

/** Tells the phone app what the player has written. Only one channel wants that. */
function report(type: 1 | 3, { sign, ip }: Checked, msg: string, to?: { pid: number; name: string }): void {
  if (!Channel.VERSION(Channel.PF_PORTAL)) return;
  const { sid: serverid, openid: uid } = Channel.loginVars;
  Channel.startFun('chatMonitor', {
    type,
    serverid,
    uid,
    nick: RoleData.instance.nickName,
    sign,
    ip,
    msg,
    fromch: 'Dacenet',
    toch: to ? 'Dacenet' : null,
    touid: to?.pid ?? null,
    tonick: to?.name ?? null,
  });
}

class LiaoTianWordCommand extends ServerCommand<LiaoTianWordEvent, Checked | undefined> {
  command: CommandNumber = RmList.WAR_WORDCHAT;

  done(reply: Checked | undefined, { data, invites }: LiaoTianWordEvent): void {
    const { type, id, message } = data;
    if (invites) ErrorCode.addCode(INVITED);
    // A picture has no text of its own, so id 7 is reported as pic7.
    const said = type === PHRASE ? phraseText(id) : type === TEXT ? message : `pic${id}`;
    report(3, reply ?? {}, said);
    beginPause();
  }
}

class LiaoTianGhCommand1 extends ServerCommand<LiaoTianGhEvent1> {
  command = RmList.WAR_CHATGONGHUI;
  /** A refusal may mean that the guild has removed the player. */
  override recheck = () => new CountryEvent();

  done(): void {
    beginPause();
  }
}

class LiaoTianCommand extends ServerCommand<LiaoTianEvent, Checked | undefined> {
  command = RmList.WAR_CHAT;
  /** A refusal may mean that the other player has gone offline, or ended the friendship. */
  override recheck = () => new FriendEvent();
  override readonly goesOut = 'each';

  done(reply: Checked | undefined, { data, toName }: LiaoTianEvent): void {
    // The report comes before the check of pid, because the line has gone out whichever talk is
    // open now. A private picture carries its number in message, so picture 7 becomes pic7 here
    // too.
    const { type, recvPid, message } = data;
    const isText = type === TEXT || type === INVITATION;
    report(1, reply ?? {}, isText ? message : `pic${message}`, { pid: recvPid, name: toName });
    const chat = LiaoTianData.instance;
    // By now the player may have opened another talk.
    if (chat.pid !== recvPid) return;
    // The player's own line is built here, with the server's wording if it sent one. It has no
    // strTime, so ChatRow shows no time above it.
    const { pid = 0, nickName, level } = RoleData.instance;
    const own = { sendPid: pid, nickName, level, type, message: reply?.msg ?? message };
    chat.singleList = [...chat.singleList, own];
    chat.singleUpdate++;
  }
}

class LiaoTianCommand1 extends ServerQuery<LiaoTianEvent1, { message?: ChartInfo[] }> {
  command = RmList.WAR_CHATCHAXUN;
  override payload = () => ({});

  done({ message }: { message?: ChartInfo[] } = {}): void {
    const chat = LiaoTianData.instance;
    // A missing reply, or one without an array, counts as no talks.
    chat.singleList2 = Array.isArray(message) ? message : [];
    chat.singleUpdate1++;
  }
}

class LiaoTianCommand2 extends ServerQuery<LiaoTianEvent2, ChartInfo[] | object> {
  command = RmList.WAR_CHATCHAXUNFIVE;

  done(lines: ChartInfo[] | object, { data }: LiaoTianEvent2): void {
    const chat = LiaoTianData.instance;
    // A slow answer about player 5 is dropped once the talk with player 8 is open, or once pid is
    // 0 because the talk was closed.
    if (chat.pid !== data.chatUid) return;
    // This replaces the whole talk, with any own lines that LiaoTianCommand has added.
    chat.singleList = Array.isArray(lines) ? lines : [];
    chat.singleUpdate++;
  }
}

/** Sends what the player writes, and loads private talks. */
export class LiaoTianController extends FrontController {
  constructor() {
    super(Constants.UI_ID_CHAT);
    this.addCommand(LiaoTianWordEvent, LiaoTianWordCommand);
    this.addCommand(LiaoTianGhEvent1, LiaoTianGhCommand1);
    this.addCommand(LiaoTianEvent, LiaoTianCommand);
    this.addCommand(LiaoTianEvent1, LiaoTianCommand1);
    this.addCommand(LiaoTianEvent2, LiaoTianCommand2);
  }
}
