import { Common } from '../../core/Common';
import type { ICommand } from '../../core/mvc/ICommand';
import { LoginData } from '../../core/net/LoginData';
import { RmList } from '../../core/net/RmList';
import { SocketService } from '../../core/net/SocketService';
import { panel } from '../../core/panels';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';

/** A field that the server leaves out has not changed. */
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

/** Takes up the player's old session after a reconnect. */
export class LoginChlianCommand implements ICommand {
  execute(): void {
    const { reconntionToken } = LoginData.instance;
    Common.service.send(RmList.CHONGXING_LOGIN, { reconntionToken }, this.result);
  }

  result(ok: boolean, reply?: ReconnectReply): void {
    // Only here the count goes back to 0, so that the next loss begins with a new login. After a login it stays at 1,
    // and the next loss takes up the session.
    LoginData.instance.duanxianNum = 0;
    SocketService.arrived();
    if (!ok) panel('Alert2')?.show();
    if (!ok || !reply) return;

    const { pid, roleid, dungeonId, level, exp, msid } = reply;
    Object.assign(RoleData.instance, told({ pid, roleid, dungeonId, level, exp }));
    Object.assign(GuideData.instance, told({ dungeonId, level }));
    Object.assign(CountryData.instance, told({ msid }));
    // Questions that were open at the loss get no answer, and the pushes since then are missing. So all data is asked
    // for anew.
    LoginData.instance.updateInfo++;
    // Offers the tutorial step again that the loss has ended.
    GuideData.instance.update1++;
  }
}
