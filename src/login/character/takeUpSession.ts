import { Common } from '../../core/Common';
import type { ICommand } from '../../core/mvc/ICommand';
import { LoginData } from '../../core/net/LoginData';
import { RmList } from '../../core/net/RmList';
import { SocketService } from '../../core/net/SocketService';
import { panel } from '../../core/panels';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';

/** What the server leaves out is as it was. */
interface ReconnectReply {
  pid?: string;
  roleid?: number;
  dungeonId?: number;
  level?: number;
  exp?: number;
  msid?: number;
}

const told = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

/** After a reconnect: takes up the player's old session. */
export class LoginChlianCommand implements ICommand {
  execute(): void {
    const { reconntionToken } = LoginData.instance;
    Common.service.send(RmList.CHONGXING_LOGIN, { reconntionToken }, this.result);
  }

  result(ok: boolean, reply?: ReconnectReply): void {
    // Only now losses count anew: after a login the next one is made good by taking up the session.
    LoginData.instance.duanxianNum = 0;
    SocketService.arrived();
    if (!ok) panel('Alert2')?.show();
    if (!ok || !reply) return;

    const { pid, roleid, dungeonId, level, exp, msid } = reply;
    Object.assign(RoleData.instance, told({ pid, roleid, dungeonId, level, exp }));
    Object.assign(GuideData.instance, told({ dungeonId, level }));
    Object.assign(CountryData.instance, told({ msid }));
    // What was asked when the line broke has no answer, and what was told since has not been heard.
    LoginData.instance.updateInfo++;
    // The lesson that the loss has ended begins again.
    GuideData.instance.update1++;
  }
}
