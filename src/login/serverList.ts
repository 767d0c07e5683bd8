import { Channel } from '../core/boot/Channel';
import { LoadingComponent } from '../core/boot/LoadingComponent';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import type { ICommand } from '../core/mvc/ICommand';
import { LoginData, type ServerVo } from '../core/net/LoginData';
import { lang } from '../core/text/lang';
import { ask } from '../ui/dialogs/ask';
import { showBackdrop } from './backdrop';
import { type FormValue, post, readJson } from './http';
import { LoginPanel } from './LoginPanel';
import { ServiceDefinition } from './ServiceDefinition';

const CONNECTION_LOST = 1000004;

interface ServersReply {
  server_list: (ServerVo | null)[];
  /** Ids of the servers where the account has played: separated by ";", in a list, or a single number. */
  last_server_list: string | number | (string | number)[];
}

/**
 * Asks the account service for the game servers. A player who has never played goes straight to the newest one.
 * Everybody else chooses on the login screen.
 */
export class GetMainServiceCommand implements ICommand {
  execute(): void {
    const form = zonesForm();
    // The phone app has no player yet. It calls `Main.login` as soon as it has one.
    if (!form) return;
    console.log('请求服务器列表.');
    post(zonesAddress(), form).then(
      (text) => this.answered(text),
      (error) => {
        console.log('GetMainServiceCommand : ', error);
        this.failed();
      },
    );
  }

  private answered(text: string): void {
    const login = LoginData.instance;
    login.hasConnect = true;
    const reply = readJson<ServersReply>(text);
    const listed = reply?.server_list;
    const known = Array.isArray(listed) ? listed.filter((server) => !!server) : [];
    if (Common.config.getConfig('showLog')) console.log(reply);
    if (known.length === 0) {
      this.failed();
      return;
    }
    const servers = known.map((server) => ({
      ...server,
      name: ServiceDefinition.instance.getService(server.id),
    }));
    login.setServers(servers, [reply?.last_server_list ?? []].flat().join(';'));
    LoginPanel.setUrl();
    if (login.goesStraightIn) LoginPanel.enter();
    else Common.scene.showScene(Constants.SCENE_ID_LOGIN);
    login.update++;
  }

  /** Tells the player that there are no servers. They can only start again. */
  private failed(): void {
    if (!Common.scene.nowSceneId) showBackdrop();
    LoadingComponent.instance.hide();
    const again = () => Common.refresh();
    ask(lang(CONNECTION_LOST), { ok: again, cancel: again });
  }
}

function zonesAddress(): string {
  const { PF_DREL, PF_TARN, PF_COBB, PF_YARROW, PF_HOBBET } = Channel;
  const vars = Channel.loginVars;
  const secure = Number(vars.httpProtocol) === 1;
  const address = (channel: FormValue, https = false) =>
    `${Common.config.getConfig(https ? 'mainServerHttps' : 'mainServer') ?? ''}openapi/zones/1/${channel}`;
  if (Number(vars.platformid) === PF_DREL) return address(vars.platformid);
  if (Channel.VERSION(PF_TARN, PF_COBB) && secure) return address(vars.pf, true);
  if (Channel.VERSION(PF_YARROW, PF_HOBBET)) return address(vars.sdkindx, !!vars.httpProtocol);
  return address(vars.pf);
}

/**
 * The account that was last copied from `open_id` to `openid`. If the page was kept, the next player has another one,
 * so it is copied again.
 */
let lastOpenId: FormValue;

/** The form that names the account whose servers are asked for; undefined while no account is known. */
function zonesForm(): Record<string, FormValue> | undefined {
  const { PF_COBB, PF_TARN, PF_PLUME, PF_TARN_PLUME, PF_DREL, PF_FENN, PF_MOTT, PF_LUSK, PF_BRAE } = Channel;
  const vars = Channel.loginVars;
  if (!vars.openid || vars.openid === lastOpenId) vars.openid = lastOpenId = vars.open_id;
  if (Channel.VERSION(PF_COBB)) vars.openid = vars.username;
  else if (Channel.VERSION(PF_TARN, Channel.PF_PORTAL, PF_PLUME, PF_TARN_PLUME))
    return { openid: vars.open_id };
  else if (Number(vars.platformid) === PF_DREL) return { openid: vars.openid, platform: vars.platform };
  else if (Channel.VERSION(PF_FENN)) Channel.gameSettingData.is_share = 1;
  else if (Channel.VERSION(PF_MOTT)) vars.openid = vars.open_id;
  else if (Channel.VERSION(PF_LUSK)) vars.openid = vars.open_id = vars.veskesuid;
  else if (Channel.VERSION(PF_BRAE)) vars.openid = vars.open_id = vars.uid;
  // If the phone app gives only a token, the service finds the account by that.
  if (vars.token && !vars.openid) return { openid: '', token: vars.token };
  return vars.openid === undefined ? undefined : { openid: vars.openid };
}
