import { Channel } from '../core/boot/Channel';
import { Common } from '../core/Common';
import type { ICommand } from '../core/mvc/ICommand';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { GetMainServiceEvent, type GetSignEvent, type SendRequestEvent } from '../core/net/LoginEvents';
import { lang } from '../core/text/lang';
import { RoleData } from '../heroes/RoleData';
import { ask } from '../ui/dialogs/ask';
import { copyData } from './copyData';
import { encode, type FormValue, get, post, readJson } from './http';

const CONNECTION_LOST = 1000004;

/** Services that belong to a channel and not to the game. */
const HOSTS = {
  ticket: '//ticket.tarn.example.com/user/getticketuserinfo',
  portal: 'https://login.portal.example.com/login',
  topUp: 'https://pay.vn.example.com/',
};

interface CheckReply extends Record<string, FormValue> {
  openid?: string;
  open_id?: string;
}

const mainServer = () => Common.config.getConfig('mainServer') ?? '';

/** Fields that prove who the player is. A check needs one of them. */
const PROOFS = ['ticket', 'userToken', 'code', 'access_token', 'userId', 'token'];
/** The number of the last check. Answers to earlier ones are ignored. */
let checks = 0;

/** Asks the account service to verify what the phone app knows about the player, then asks for the list of servers. */
export class CheckLoginCommand implements ICommand {
  execute(): void {
    const [url, form] = question();
    // The phone app has no player yet. It calls `Main.login` as soon as it has one.
    if (!PROOFS.some((name) => form[name])) return;
    const check = ++checks;
    const ifLast = (act: () => void) => check === checks && act();
    post(url, form).then(
      (text) => ifLast(() => this.answered(text)),
      (error) => {
        console.log('CheckLoginCommand error : ', error);
        ifLast(() => askAgain(true));
      },
    );
  }

  private answered(text: string): void {
    const answer = readJson<CheckReply & { data?: CheckReply }>(text);
    const reply: CheckReply | undefined = Channel.VERSION(Channel.PF_TARN) ? answer?.data : answer;
    if (!reply || Object.keys(reply).length === 0) {
      askAgain(false);
      return;
    }
    copyData(reply, Channel.loginVars);
    const { PF_PLUME, PF_TARN } = Channel;
    nameAccount(reply.openid || reply.open_id || 0);
    if (Channel.VERSION(Channel.PF_PORTAL) && reply.uid) {
      nameAccount(reply.uid);
      offerShares(Number(reply.usertype) === 1);
    } else if (Channel.is_jp) {
      RoleData.instance.bind = String(reply.bind) !== '0';
      Channel.startFun('registRole');
    }
    if (Channel.VERSION(PF_PLUME)) nameAccount(reply.open_id);
    dispatch(new GetMainServiceEvent());
    if (!Channel.VERSION(PF_TARN)) return;
    Channel.startFun('arriveEntranceLog');
    Channel.startFun('getGameSetting');
  }
}

function askAgain(canCancel: boolean): void {
  const text = lang(CONNECTION_LOST);
  const again = () => Common.refresh();
  ask(text, { ok: again, cancel: again, onlyOk: !canCancel });
}

function nameAccount(id: FormValue): void {
  Object.assign(Channel.loginVars, { openid: id, open_id: id });
}

/** Notes what the portal offers its own players. 0: no, 1: yes, 2: already done. */
function offerShares(offered: boolean): void {
  const { focus, verify } = Channel.loginVars;
  const state = (done: FormValue) => (offered ? (String(done) === '1' ? 2 : 1) : 0);
  Object.assign(Channel.gameSettingData, {
    is_focus: state(focus),
    is_share: offered ? 1 : 0,
    is_realverify: state(verify),
  });
}

/** The address of the channel's check, and the form that it expects. */
function question(): [url: string, form: Record<string, FormValue>] {
  const vars = Channel.loginVars;
  const take = (...names: string[]) => Object.fromEntries(names.map((name) => [name, vars[name]]));
  const { PF_TARN, PF_PLUME, PF_FENN, PF_SORREL1, PF_SORREL4 } = Channel;
  if (Channel.VERSION(PF_TARN)) {
    const names = 'game_id app_id game_key timestamp nonce ticket signature login_type'.split(' ');
    return [`${Number(vars.httpProtocol) === 1 ? 'https' : 'http'}:${HOSTS.ticket}`, take(...names)];
  }
  if (Channel.VERSION(Channel.PF_PORTAL))
    return [HOSTS.portal, { cmd: 'checkUserToken', userToken: vars.token, gameid: vars.gameid }];
  if (Channel.VERSION(PF_PLUME)) return [`${mainServer()}openapi/auth/1`, take('code')];
  const url = `${mainServer()}openapi/user_info/${vars.pf}/`;
  if (Channel.VERSION(PF_FENN)) return [url, take('stime', 'game_key', 'ticket', 'sign')];
  if (Channel.isVeskType()) return [url, take('code')];
  if (Channel.is_YN) return [url, take('appkey', 'access_token')];
  if (Channel.VERSION(PF_SORREL1)) return [url, { token: vars.token, userID: vars.openid }];
  if (Channel.VERSION(PF_SORREL4))
    return [url, { userId: vars.userId, sid: vars.srid, ...take('channel', 'version', 'ext') }];
  return [url, take('token')];
}

/** Asks the account service to sign a report about the character, and passes it on to the phone app. */
export class GetSignCommand implements ICommand<GetSignEvent> {
  execute({ data = {} }: GetSignEvent): void {
    const { new: created, ...report } = data;
    const url = `${mainServer()}openapi/get_sign/${Channel.loginVars.pf}/?${encode(report)}`;
    post(url, '').then(
      (text) => {
        const reply = readJson<{ sign: string; timestamp: number }>(text);
        if (!reply) return;
        const signed = { ...report, sign: reply.sign, timestamp: reply.timestamp };
        if (Channel.is_YN) Channel.startFun('ynPay', topUpPage(reply.sign));
        else Channel.startFun(created ? 'createRoleLog' : 'loginRole', signed);
      },
      (error) => console.log('error : ', error),
    );
  }
}

function topUpPage(signature: FormValue): string {
  const { appkey, access_token, sid, game_area } = Channel.loginVars;
  const { pid, nickName } = RoleData.instance;
  const keys = {
    app_key: appkey,
    access_token,
    server_id: sid,
    character_id: pid,
    server_name: game_area,
    character_name: nickName,
    signature,
  };
  return `${HOSTS.topUp}?${encode(keys)}`;
}

/** Sends a text for the phone app, and writes the answer to the console. */
export class SendRequestCommand implements ICommand<SendRequestEvent> {
  execute({ url, data = '' }: SendRequestEvent): void {
    const asked = Channel.VERSION(Channel.PF_DREL) ? get(url) : post(url, data);
    asked.then(
      (text) => {
        for (const [key, value] of Object.entries(readJson(text) ?? {}))
          console.log('SendRequestCommand:', key, ' = ', value);
      },
      (error) => console.log('error : ', error),
    );
  }
}
