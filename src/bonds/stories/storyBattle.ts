/*
 * Connects hero stories to the shared battle code. `playStory` starts a fight or claims a reward,
 * and `storyBattle` supplies the request, preview, team and way back for the fight. Both ways send
 * the same server command with the hero's id.
 */
import type { BattleKind } from '../../battle/BattleKindVo';
import { enemiesOf } from '../../battle/lineup/enemies';
import { startWar } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { thingsOf } from '../../ui/cells/things';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { bondTeam } from '../battles/bondBattle';
import type { BondBattle } from '../JiBanData';
import { JiBanGqDefinition } from '../JiBanGqDefinition';
import { BondPage } from '../pages';
import { Story, StoryData } from './StoryData';
import { JiBanJuqZhdEvent } from './storyCommands';

const NONE_LEFT = 100125;

/** The battle of a hero's story. The hero is stored as the battle's mode, the bond as the line-up's `num`. */
export const storyBattle: BattleKind = {
  start: () => [RmList.WAR_JIBANJUQZHD, { heroId: WarData.instance.warMode }],

  preview() {
    const hero = WarData.instance.warMode;
    const row = JiBanGqDefinition.instance.getVo(hero);
    // The same hero has different enemies and rewards for each quality, so the preview depends on
    // the quality stored at this moment.
    const { title, groups, reward, everybody } = row.storyOf(StoryData.instance.qualityOf(hero));
    // Waves are separated by semicolons: "a;b;c" gives 3.
    return {
      title,
      waves: groups.split(';').length,
      enemy: enemiesOf(groups, everybody),
      rewards: thingsOf(reward),
    };
  },

  team: bondTeam,

  back: () => openWindow(Constants.UI_ID_JIBAN, BondPage.bonds),
};

/** Fights a story, or claims its reward if it was won before. */
export function playStory({ bond, heroId }: BondBattle): void {
  // The limit is checked first because a claim also uses up one of today's stories. Finished
  // stories would reach the last branch too, but their row hides the button.
  const stories = StoryData.instance;
  if (stories.num <= 0) ErrorCode.addCode(NONE_LEFT);
  else if (stories.stateOf(heroId) === Story.ahead) startWar(WarType.TYPE26, bond, heroId);
  else dispatch(new JiBanJuqZhdEvent({ heroId }));
}
