import { WarType } from '../battle/WarType';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { RoleData } from '../heroes/RoleData';
import { hasTries } from '../mainscreen/dots';
import { RedDot } from '../mainscreen/HongDianData';
import { noticeOf } from '../ui/prompts/notices';
import { BattleChangeCommand } from './BattleChangeCommand';
import { BattleData } from './BattleData';
import { BattleChangeEvent } from './BattleEvents';
import { ROOM_FIGHTS } from './BossData';
import { stageBattle } from './stageBattle';

/**
 * The campaign: stages in strongholds, strongholds in chapters, on the map of the realm (`map/`). The player builds
 * on the strongholds that are taken, and they bring materials (`stronghold/`). Bosses and dungeons have folders of
 * their own.
 */
export const feature: Feature = {
  // The notice that a world boss has come.
  notices: { 0: noticeOf('topBtn_2', 1001830, Constants.UI_ID_BOSS, 2) },
  links: {
    [Constants.UI_ID_BATTLE]() {
      BattleData.instance.toId = RoleData.instance.nowChapterId;
      return undefined;
    },
  },
  windows: {
    [Constants.UI_ID_BATTLE]: { load: () => import('./map/BattleModule').then((m) => m.BattleModule) },
  },
  panels: {
    BattleGksPanel: () => import('./map/BattleGksPanel').then((m) => m.BattleGksPanel),
    BattleZhdPanel: () => import('./map/BattleZhdPanel').then((m) => m.BattleZhdPanel),
    TotalRewardPanel: () => import('./map/TotalRewardPanel').then((m) => m.TotalRewardPanel),
  },
  battles: { [WarType.TYPE1]: stageBattle },
  commands: [[BattleChangeEvent, BattleChangeCommand]],
  dots: [['hub.boss', hasTries(Fun.soloBoss, ROOM_FIGHTS)]],
  onRedDot: {
    [RedDot.idleCampaign]() {
      BattleData.instance.note = true;
      BattleData.instance.noteChange++;
    },
  },
};
