import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { RoleData } from '../../heroes/RoleData';
import { onTop } from '../../ui/managers/onTop';
import { Popup } from '../../ui/popups/Popup';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { GetGameTishiPanel2 } from '../../ui/prompts/GetGameTishiPanel2';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { announce } from './HaiYuController';
import { HaiYuData } from './HaiYuData';
import {
  HaiYuEvent,
  type HaiYuEventTuiSEvent,
  type HaiYuFriendChangeEvent,
  type HaiYuFriendChangeEvent1,
  type HaiYuRwChangeEvent,
} from './HaiYuEvents';
import { Island } from './IslandVo';

/** The number of the notice about an event at sea. */
const HAPPENS = 5;
export enum IslandNews {
  invitation = 0,
  reward = 1,
}
const LEFT = 1008181;
const TEAM_ENDED = 100356;

const sea = () => HaiYuData.instance;

/** Takes in the events at sea. Each place gets a notice only once. */
export class HaiYuEventTuiSCommand implements ICommand<HaiYuEventTuiSEvent> {
  execute({ data }: HaiYuEventTuiSEvent): void {
    const known = sea().eventInfoDtoListId;
    sea().takeEvents(Array.isArray(data) ? data : []);
    const fresh = sea().eventInfoDtoList.find(({ pos, end }) => !known.includes(pos) && end > serverNow());
    if (fresh) GetGameTishiPanel.instance.show(fresh.eventId, HAPPENS);
  }
}

export class HaiYuFriendChangeCommand implements ICommand<HaiYuFriendChangeEvent> {
  execute({ data }: HaiYuFriendChangeEvent): void {
    if (!data) return;
    const { islandId, inPid, name, pointId } = data;
    GetGameTishiPanel2.instance.show(islandId, IslandNews.invitation, inPid, name, pointId);
  }
}

export class HaiYuRwChangeCommand implements ICommand<HaiYuRwChangeEvent> {
  execute({ data }: HaiYuRwChangeEvent): void {
    sea().effUpdate2++;
    // The popup of this island has closed by now. If another one is open, only the notice tells the player.
    if (!(onTop() instanceof Popup)) announce('tansuowancheng');
    GetGameTishiPanel2.instance.show(Number(data), IslandNews.reward);
    // Loads the sea again. This island may have been the player's own, and only the answer says whether they still
    // help on another one.
    if (Common.ui.hasModule(Constants.UI_ID_YUANZHHAIYU)) dispatch(new HaiYuEvent());
  }
}

export class HaiYuFriendChangeCommand1 implements ICommand<HaiYuFriendChangeEvent1> {
  execute({ data }: HaiYuFriendChangeEvent1): void {
    if (!data) return;
    const { name, islandVo, islandPoint, inPid } = data;
    const isOwn = inPid === Number(RoleData.instance.pid);
    // A change on the player's own island must not replace the other player's island on which they help.
    if (!isOwn) sea().takeTeam(data);
    for (const one of (name ?? '').split(';').filter(Boolean)) ErrorCode.addLanguage(`{1}${lang(LEFT)}`, one);
    if (!islandPoint || !islandVo) {
      sea().changed();
      return;
    }
    const island = Island.of(islandVo, islandPoint);
    if (isOwn) sea().put(island);
    else sea().visit(island);
  }
}

export class HaiYuFriendChangeCommand2 implements ICommand {
  execute(): void {
    ErrorCode.addCode(TEAM_ENDED);
    sea().leaveTeam();
  }
}
