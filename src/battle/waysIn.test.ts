/*
 * Checks, in a game that runs against the sandbox server, that a line-up survives another one
 * opened above it. Each case of the first test gets a button, taps it, makes a detour through a
 * second line-up, and compares the kind of battle and its preview with those from before. The
 * second test does the same for the team editor, and the last one checks which chooser a plan
 * leads to. They all share one game and the `FormationData` singleton, so each sets its own plan
 * and closes what it opened.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { command } from '../../sandbox/server/console';
import { players } from '../../sandbox/server/Player';
import { TestGame } from '../../sandbox/server/testGame';
import { useTables } from '../../sandbox/tables/useTables';
import { tap } from '../../test/tap';
import { JiBanRender6 } from '../bonds/battles/JiBanRender6';
import { JiBanMingqEvent } from '../bonds/JiBanEvents';
import { BondPage } from '../bonds/pages';
import { prepareStage } from '../campaign/fightStage';
import { BossWordPanle } from '../campaign/worldboss/BossWordPanle';
import { YqdxRender } from '../challenge/duels/YqdxRender';
import { TowerData } from '../challenge/tower/TowerData';
import { TowerRender } from '../challenge/tower/TowerRender';
import { TowerTab } from '../challenge/tower/towerBattles';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { Container, type DisplayObject } from '../engine';
import type { CountryTrialModule } from '../guild/trial/CountryTrialModule';
import { battleKind } from './BattleKindVo';
import { FormationData } from './FormationData';
import { chooseHeroes } from './lineup/choose';
import { FormationSetPanel } from './lineup/FormationSetPanel';
import { TowerRolePanel } from './lineup/TowerRolePanel';
import { TowerSetPanel } from './lineup/TowerSetPanel';
import { editTeam } from './startBattle';
import { WarType } from './WarType';

let game: TestGame;

// One game serves all tests. The player who enters here is the one that the world boss case looks
// up by name.
beforeAll(async () => {
  useTables();
  game = await TestGame.start();
  await game.enter('veteran');
});
afterAll(() => game.stop());

/** All parts of a class in a container, at any depth. */
const partsIn = <T extends DisplayObject>(whole: Container, kind: new () => T): T[] =>
  whole.children.flatMap((part) => [
    ...(part instanceof kind ? [part] : []),
    ...(part instanceof Container ? partsIn(part, kind) : []),
  ]);

/** Opens a window, and waits until it shows a part of this class for which `isMeant` is true. */
async function partOn<T extends DisplayObject>(
  kind: new () => T,
  window: string,
  tab = 0,
  isMeant = (_part: T) => true,
): Promise<T> {
  // Opened once, outside the retries, which only search the window again.
  const whole = await game.open(window, tab);
  return vi.waitFor(async () => {
    await game.settle();
    // The tree is searched anew on each try, so parts that are added after a late reply are found
    // too.
    const part = partsIn(whole, kind).find(isMeant);
    // The failing check is what makes `waitFor` try again. Without it, the first search would
    // return undefined as if it were a part.
    expect(part).toBeTruthy();
    return part!;
  });
}

const trial = () => game.open<CountryTrialModule>(Constants.UI_ID_COUNTRY_TRIAL);

/** Opens another window, lines up for the next stage from there, and comes back. */
async function lineUpAbove(): Promise<void> {
  await game.open(Constants.UI_ID_BACKPACK);
  prepareStage();
  // Waits until the second line-up has replaced the plan. Otherwise the type might never have
  // changed, and the tests would prove nothing.
  await vi.waitFor(() => expect(FormationData.instance.type).toBe(WarType.TYPE1));
  Common.ui.hideUI(Constants.UI_ID_FORMATION);
  Common.ui.hideUI(Constants.UI_ID_BACKPACK);
  await game.settle();
}

// A row has the words for the title, the type expected after the tap, and a way to the button.
// That is a function because the game does not exist yet when the rows are built.
test.each<[string, WarType, () => Promise<DisplayObject>]>([
  [
    'the world boss',
    WarType.TYPE4,
    async () => {
      command(players.of('veteran')[0]!, 'boss');
      return (await partOn(BossWordPanle, Constants.UI_ID_BOSS, 2)).btn;
    },
  ],
  ['a boss of the trial', WarType.TYPE114, async () => (await trial()).boss2.btn],
  ['the boss of the guild', WarType.TYPE115, async () => (await trial()).btn],
  ['a duel', WarType.TYPE12, () => partOn(YqdxRender, Constants.UI_ID_YQDX, 0, ({ vo }) => vo?.gk === 5)],
  [
    'the next floor of a tower',
    WarType.TYPE102,
    () => {
      TowerData.instance.anNiu = 2;
      // Asks for the next floor on every try, so it still matches if the floor becomes known only
      // after the window has opened.
      const isNext = ({ vo }: TowerRender) => vo?.level === TowerData.instance.nextFloor(2).level;
      return partOn(TowerRender, Constants.UI_ID_TONGQUETAI, TowerTab.floors, isNext);
    },
  ],
  [
    'a hero of a bond',
    WarType.TYPE27,
    async () => {
      await game.open(Constants.UI_ID_JIBAN, BondPage.battles);
      // Loads the battles of bond 1 first. The renderer is then put on the layer by hand, and gets
      // its data after it was added.
      await game.tell(new JiBanMingqEvent({ yokeMainId: 1 }));
      return Object.assign(Common.popLayer.addChild(new JiBanRender6()), { data: { bond: 1, heroId: 101 } })
        .lb1;
    },
  ],
])('the line-up for %s is still there after another one was opened above it', async (_what, type, button) => {
  // No row expects TYPE0, so the wait after the tap can pass only when the tap itself has set the
  // plan.
  FormationData.instance.plan = { type: WarType.TYPE0, num: 0, curTeamIdx: 1 };
  const part = await button();
  await game.settle();
  tap(part);
  await vi.waitFor(() => expect(FormationData.instance.type).toBe(type), 2000);
  // Read before and after the detour, because a preview can depend on more than the type, such as
  // a chosen rival. A kind without a preview gives undefined both times.
  const preview = () => battleKind(FormationData.instance.type).preview?.();
  const before = preview();

  await lineUpAbove();
  expect(Common.ui.shows(Constants.UI_ID_FORMATION)).toBe(true);
  // The detour left TYPE1 in the plan, so the old type can be back only if the plan was set again
  // on return.
  expect([FormationData.instance.type, preview()]).toEqual([type, before]);
  Common.ui.hideAll();
});

test('the editor keeps its defence after another line-up was opened above it', async () => {
  await game.open(Constants.UI_ID_ARENA);
  editTeam(WarType.TYPE30);
  await game.settle();
  await lineUpAbove();
  // The detour changed the type to TYPE1, so this needs the editor to set its plan again, not just
  // to stay open.
  expect([FormationData.instance.type, TowerRolePanel.instance.isOpen]).toEqual([WarType.TYPE30, true]);
  Common.ui.hideAll();
});

test.each([
  [WarType.TYPE1, FormationSetPanel],
  [WarType.TYPE102, TowerSetPanel],
])('a tap on a place in the line-up for %i opens the chooser of that battle', (type, chooser) => {
  FormationData.instance.plan = { type, num: 0, curTeamIdx: 1 };
  chooseHeroes();
  // The list has the class of each open panel and false for a closed one. If only the first is
  // open, it is `[FormationSetPanel, false]`.
  expect([FormationSetPanel, TowerSetPanel].map((one) => one.instance.isOpen && one)).toContain(chooser);
  chooser.instance.close();
});
