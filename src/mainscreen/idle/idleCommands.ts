/*
 * Carries messages about idling between the server and the game's data. Pushes and replies about
 * the chest go through `fillChest`, which stores the content together with the time of its
 * arrival. News of an absence is stored at once, but its popup waits for a quiet moment and reads
 * the data only then. Claims and purchases show what they brought and then bring the chest or the
 * counter of tries up to date.
 */
import { BattleData } from '../../campaign/BattleData';
import type { ICommand } from '../../core/mvc/ICommand';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { atLeisure } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { triesUsed } from '../../ui/tries/counters';
import { tutorial } from '../guide/tutorial';
import { GuajiRwPanel } from './GuajiRwPanel';
import { QUICK_FIGHTS } from './hour';
import type {
  Absence,
  CardFactors,
  Chest,
  GuajZhdEvent1,
  OffLineExpEvent,
  OffLineRewardEvent,
  OffLineRewardEvent2,
  QuickFightEvent,
} from './IdleEvents';
import { OfflineExpPanel } from './OfflineExpPanel';
import { QuickFightPanel } from './QuickFightPanel';

/**
 * A reply may be missing altogether or come without an award, so it is read with `reply?.award`.
 */
type Winnings = { award?: string } | undefined;

/** The bonus in a factor: 0.125 for 1.125. Rounding removes the small error of the subtraction. */
const bonusOf = (factor: number | undefined) => Number(((factor ?? 1) - 1).toFixed(6)) || 0;

/**
 * Replaces the whole content; a field that is left out becomes empty or 0. The arrival time is
 * kept because `idleSeconds` adds what has passed since. The change counter goes up last, after
 * the values that it announces.
 */
function fillChest({ award = '', timeNum = 0 }: Chest): void {
  const role = RoleData.instance;
  role.offlineReward = award;
  role.offlineTime = timeNum;
  role.offlineTold = serverNow();
  role.rewardChange1++;
}

/** Stores what the idle chest holds. */
export class OffLineRewardCommand implements ICommand<OffLineRewardEvent> {
  execute({ data }: OffLineRewardEvent): void {
    this.result(true, data);
  }

  result(ok: boolean, chest?: Chest & CardFactors): void {
    // While the feature is closed to the player, the message is dropped and the old data stays.
    if (!ok || !chest || !FunVo.isOpen(Fun.idleRewards)) return;
    // The rates are set before `fillChest` raises the change counter, so that whoever reacts to it
    // finds both up to date.
    QuickFightPanel.rate0 = bonusOf(chest.mcardAdd);
    QuickFightPanel.rate1 = bonusOf(chest.lcardAdd);
    fillChest(chest);
  }
}

/** Tells the player what a long absence has brought. */
export class OffLineExpCommand implements ICommand<OffLineExpEvent> {
  execute({ data }: OffLineExpEvent): void {
    this.result(true, data);
  }

  result(ok: boolean, absence?: Absence): void {
    if (!ok || !absence || !FunVo.isOpen(Fun.idleRewards)) return;
    // These are kept apart from `rate0` and `rate1`, because they belong to this absence and not
    // to the chest as it fills now.
    QuickFightPanel.mRate = bonusOf(absence.mcardAdd);
    QuickFightPanel.lRate = bonusOf(absence.lcardAdd);
    RoleData.instance.offlineReward1 = absence.award ?? '';
    // Seconds become milliseconds, the unit that `OfflineExpPanel` formats. A missing time becomes
    // 0, which leaves its line empty.
    RoleData.instance.offlineTime1 = 1000 * (absence.offlineTime ?? 0);
    // If a second absence arrives while the first waits, it overwrites the stored data. The first
    // `show` then tells of the newer one and clears it, and the next finds nothing to tell.
    atLeisure(() => OfflineExpPanel.instance.show());
  }
}

/** Asks what lies in the chest. */
export class OffLineRewardCommand2 extends ServerQuery<OffLineRewardEvent2, Chest | undefined> {
  command = RmList.QUICK_REWARDALL;

  /**
   * A missing reply counts as an empty chest. Only the quiet question, with `bol` false, also sets
   * `note` to whether there is something to claim.
   */
  done(chest: Chest = {}, { bol }: OffLineRewardEvent2): void {
    fillChest(chest);
    if (bol) return;
    BattleData.instance.note = !!chest.award;
    BattleData.instance.noteChange++;
  }

  override opens(_: unknown, { bol }: OffLineRewardEvent2): void {
    if (bol) GuajiRwPanel.instance.show();
  }
}

/** Claims everything that lies in the chest. */
export class OffLineRewardCommand1 extends ServerCommand<MvcEvent, Winnings> {
  command = RmList.QUICK_REWARDLQU;

  /**
   * The reward popup closes only if something was won. Filling with nothing also sets the seconds
   * to 0 and the arrival time to now, so the idle time counts from the start again. `noteChange`
   * goes up after `note` has its new value.
   */
  done(reply: Winnings): void {
    BattleData.instance.note = false;
    tutorial.did('idle.claim');
    ShowRwPanel.instance.show(reply?.award);
    if (reply?.award) GuajiRwPanel.instance.close();
    fillChest({});
    BattleData.instance.noteChange++;
  }
}

/** Buys hours of idling at once. */
export class QuickFightCommand extends ServerCommand<QuickFightEvent, Winnings> {
  command = RmList.QUICK_FIGHT;

  override payload({ hours }: QuickFightEvent) {
    // The server takes the hours under the name `time`.
    return { time: hours };
  }

  done(reply: Winnings): void {
    ShowRwPanel.instance.show(reply?.award);
    // This is the counter from which `nextQuickFight` works out how many are left and what the
    // next one costs.
    triesUsed({ vip: QUICK_FIGHTS });
  }

  /**
   * A refused purchase takes the popup with the offer off the screen.
   */
  override refused(): void {
    AutoUtil.remove(QuickFightPanel.instance);
  }
}

/** News of idle battles. Nothing shows them. */
export class GuajZhdCommand implements ICommand {
  /**
   * The feature's table pairs each event with a command. This one leaves all data as it is.
   */
  execute(): void {}
}

/** Claims the reward of one idle battle. */
export class GuajZhdCommand1 extends ServerCommand<GuajZhdEvent1, Winnings> {
  command = RmList.ZHANDOU_REWARD;

  override payload({ id }: GuajZhdEvent1) {
    return { id };
  }

  /**
   * Unlike a claim of the whole chest, this leaves the chest's content and its idle time alone.
   */
  done(reply: Winnings): void {
    ShowRwPanel.instance.show(reply?.award);
  }
}
