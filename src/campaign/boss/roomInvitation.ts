/*
 * Describes an invitation to a boss room for the list of notices: its picture, level and text come
 * from the row of the boss, and accepting it leads to the hall and asks to join.
 */
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { lang } from '../../core/text/lang';
import type { NoticeKind } from '../../ui/prompts/notices';
import { openWindow } from '../../ui/window/openWindow';
import { BossData } from '../BossData';
import { BossFjJrEvent } from '../BossEvents';
import { PeopleBossDefinition } from './PeopleBossDefinition';

const INVITED = 1001872;
const NONE_LEFT = 100271;
const HALL = 1;

const bossOf = (id: number) => PeopleBossDefinition.instance.row(id);

/** A friend invites the player into a room. `id` is the boss, `pid` the room. */
export const roomInvitation: NoticeKind = {
  icon: ({ id }) => `${leaderOf(bossOf(id).monster_group).pic}_png`,
  level: ({ id }) => bossOf(id).boss_level,
  text: ({ name }) => lang(INVITED, `【${name}】`),
  go({ pid }) {
    openWindow(Constants.UI_ID_BOSS, HALL);
    // The hall opens in either case. The request to join goes out only if `mayFight` agrees.
    if (BossData.instance.mayFight(false, NONE_LEFT)) dispatch(new BossFjJrEvent({ roomId: pid }));
    return undefined;
  },
};
