/*
 * Ties the boss rooms to the rest of the program through one object: the window, the controller,
 * the commands that answer the server's messages, and the kinds of invitation and battle. The
 * window's module is imported only when it is loaded, while the controller, the commands and the
 * battle come with this object. What these parts share lives in `BossData`.
 */
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { BossData } from '../BossData';
import {
  BossChaxEvent,
  BossFjChangeEvent,
  BossFjChangeEvent1,
  BossFriendChangeEvent,
  BossZhdChangeEvent,
} from '../BossEvents';
import {
  BossController,
  BossFjChangeCommand,
  BossFjChangeCommand1,
  BossFriendChangeCommand,
  BossZhdChangeCommand,
} from './BossController';
import { PeopleBossDefinition } from './PeopleBossDefinition';
import { roomBattle } from './roomBattle';
import { roomInvitation } from './roomInvitation';

/** Bosses that the player fights in rooms, alone or with a partner. */
export const feature: Feature = {
  tries: [
    {
      of: 100,
      changed: () => BossData.instance.numChange1++,
    },
  ],
  windows: { [Constants.UI_ID_BOSS]: { load: () => import('./BossModule').then((m) => m.BossModule) } },
  links: {
    [Constants.UI_ID_BOSS]() {
      const bosses = BossData.instance;
      // A link opens the hall at the first entry of `typeList`. While that list is empty, the
      // earlier choice stays.
      bosses.anNiu = bosses.typeList[0] ?? bosses.anNiu;
      return undefined;
    },
  },
  controllers: [BossController],
  arrivals: [
    () => {
      // Asks about the rooms on arrival, but only if the function is open to the player. Without
      // an earlier choice it asks for kind 1.
      if (FunVo.isOpen(Fun.soloBoss)) dispatch(new BossChaxEvent(BossData.instance.anNiu ?? 1));
    },
  ],
  commands: [
    [BossFjChangeEvent, BossFjChangeCommand],
    [BossFjChangeEvent1, BossFjChangeCommand1],
    [BossFriendChangeEvent, BossFriendChangeCommand],
    [BossZhdChangeEvent, BossZhdChangeCommand],
  ],
  invitations: { 0: roomInvitation },
  battles: { [WarType.TYPE28]: roomBattle },
  // Shows the id of a boss in the log as the name of its monster.
  logParameters: {
    // The key is the number of the log parameter. The name is found in steps: boss, monster group,
    // monster, unit.
    13(boss) {
      const { monster_group } = PeopleBossDefinition.instance.row(boss);
      const monster = BossData.instance.getBossID1(MonsterGroupDefinition.instance.getVo(monster_group));
      return UnitDefinition.instance.getMonster(monster).name;
    },
  },
};
