/*
 * Connects the events of the garden, the bonds and the banquet with the commands that send them to
 * the server. The commands defined here write the replies into the `JiBanData` singleton, and some
 * also update the player's heroes or show a reward. They raise a watched counter of `JiBanData`
 * only after its fields are written, so that a watcher finds the whole reply. `takeIn` and
 * `takeInBond` hold what several replies have in common. Where the red dots depend on the new
 * data, the counter of `HongDianData` rises too.
 */
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import { RmList } from '../core/net/RmList';
import { PageQuery, ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { panel } from '../core/panels';
import { ItemDefinition } from '../core/tables/ItemDefinition';
import type { Point } from '../engine';
import type { HeroVo } from '../heroes/HeroVo';
import { RoleAllData } from '../heroes/RoleAllData';
import { RoleData } from '../heroes/RoleData';
import { HongDianData } from '../mainscreen/HongDianData';
import { firstOf } from '../ui/cells/things';
import { showWaysTo } from '../ui/holdings';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import {
  JiBanYhEvent,
  JiBanYhEvent1,
  JiBanYhEvent2,
  JiBanYhEvent3,
  JiBanYhEvent4,
  JiBanYhEvent5,
  JiBanYhEvent6,
  JiBanYhEvent7,
} from './banquet/BanquetEvents';
import {
  JiBanYhCommand,
  JiBanYhCommand1,
  JiBanYhCommand2,
  JiBanYhCommand3,
  JiBanYhCommand4,
  JiBanYhCommand5,
  JiBanYhCommand6,
  JiBanYhCommand7,
} from './banquet/banquetCommands';
import { JiBanData, type Progress, priceOf } from './JiBanData';
import { JiBanDefinition, type SkillType } from './JiBanDefinition';
import {
  JiBanBolEvent,
  type JiBanchargeEvent,
  JiBanEvent,
  JiBanLvEvent,
  JiBanLvEvent1,
  JiBanLvEvent2,
  JiBanMainEvent,
  JiBanMainRwEvent,
  JiBanMainRwEvent1,
  JiBanMingqEvent,
} from './JiBanEvents';
import type { Grade } from './JiBanGqDefinition';
import {
  JiBanJuqCommand,
  JiBanJuqCommand1,
  JiBanJuqEvent,
  JiBanJuqEvent1,
  JiBanJuqZhdCommand,
  JiBanJuqZhdEvent,
  JiBanShuaxCommand,
  JiBanShuaxEvent,
} from './stories/storyCommands';

// The garden

export interface GardenReply {
  level: number;
  exp: number;
  /** Levels whose gift was claimed. */
  award?: number[];
  heroInfo?: Record<number, Point>;
}

/**
 * Stores the level together with the claimed gifts, because `hasGift` compares the two. With level
 * 3 and an `award` of [1, 2], it is true for 3 and false for 1, 2 and 4. Missing numbers become 0,
 * and an `award` that is not an array becomes an empty list, as `hasGift` calls `includes` on it.
 */
function takeIn({ level = 0, exp = 0, award }: Partial<GardenReply>): void {
  Object.assign(JiBanData.instance, { level, lvExp: exp, arrRw: Array.isArray(award) ? award : [] });
  HongDianData.instance.update++;
}

class JiBanMainCommand extends ServerQuery<JiBanMainEvent, GardenReply | undefined> {
  command = RmList.WAR_JIBANMAINCHAX;

  done(reply: GardenReply | undefined): void {
    if (!reply) return;
    takeIn(reply);
    // Replaces all places at once, so a reply without `heroInfo` empties the garden.
    // `JiBanChangeCommand` later compares moves with this list.
    JiBanData.instance.roleList = reply.heroInfo ?? {};
    JiBanData.instance.update++;
  }
}

class JiBanMainRwCommand extends ServerCommand<
  JiBanMainRwEvent,
  (GardenReply & { curAward?: string }) | undefined
> {
  command = RmList.WAR_JIBANMAINREWARD;

  done(reply: (GardenReply & { curAward?: string }) | undefined): void {
    if (!reply) return;
    // Claiming changes the list of claimed gifts, so the level, experience and list are taken from
    // this reply as well. The places of the heroes stay as they are.
    takeIn(reply);
    ShowRwPanel.instance.show(reply.curAward);
    JiBanData.instance.update++;
  }
}

class JiBanMainRwCommand1 extends ServerCommand<
  JiBanMainRwEvent1,
  { heroInfo?: Record<number, Point>; curAward?: string } | undefined
> {
  command = RmList.WAR_JIBANHEROREWARD;

  done(reply: { heroInfo?: Record<number, Point>; curAward?: string } | undefined): void {
    if (!reply) return;
    // This reward changes only the heroes in the garden, so level and claimed gifts are left
    // alone. `takeIn` would reset them to 0 and an empty list, because this reply does not have
    // them.
    JiBanData.instance.roleList = reply.heroInfo ?? {};
    ShowRwPanel.instance.show(reply.curAward);
    JiBanData.instance.update++;
  }
}

class JiBanBolCommand extends ServerCommand<JiBanBolEvent> {
  command = RmList.WAR_JIBANHEROYDBOL;
  /** If the player leaves and returns quickly, every message must go out, because the last one counts. */
  override readonly goesOut = 'always';

  /**
   * Nothing from the reply is kept.
   */
  done(): void {}
}

/** Moves heroes in the garden. Heroes who have just arrived appear only when the garden is requested again. */
export class JiBanChangeCommand implements ICommand<JiBanchargeEvent> {
  execute({ data }: JiBanchargeEvent): void {
    const garden = JiBanData.instance;
    const told = data?.heroInfo ?? {};
    // Lists a hero only if the place was known and is now different. A hero known at 10, 20 and
    // told at 10, 30 is listed with the new place. One who stands still or was unknown is not. The
    // keys of the record are strings, hence `Number`.
    garden.rolePosList = Object.entries(told).flatMap(([id, { x, y }]) => {
      const was = garden.roleList[Number(id)];
      return was && (was.x !== x || was.y !== y) ? [{ heroId: Number(id), x, y }] : [];
    });
    // Must come after the comparison, which needs the old places. Heroes who are not in the
    // message are gone from the list afterwards.
    garden.roleList = told;
    garden.mainupdate++;
  }
}

// The bonds

interface BondsReply {
  /** Ids of the bonds at the highest level, and of those with a red dot. */
  ids?: number[];
  redids?: number[];
  /**
   * Experience and level of each bond, by the id of the bond.
   */
  skillSumExpMap?: Record<number, number>;
  fetterSkillLevelMap?: Record<number, number>;
}

class JiBanCommand extends ServerQuery<JiBanEvent, BondsReply | undefined> {
  command = RmList.WAR_JIBANCHAX;

  done(reply: BondsReply | undefined): void {
    if (!reply) return;
    const bonds = JiBanData.instance;
    bonds.jibanArr = reply.ids ?? [];
    bonds.noteArr = reply.redids ?? [];
    bonds.herojbanList = reply.skillSumExpMap ?? {};
    bonds.herojbanList1 = reply.fetterSkillLevelMap ?? {};
    bonds.update1++;
    // `setNote2` works from the two lists of ids stored above, so the red dots must be worked out
    // again.
    HongDianData.instance.update++;
  }
}

export interface BondReply {
  /** Level and experience of the five skills. */
  tt: Partial<Record<SkillType, Progress>>;
  /**
   * Level and experience of the bond as a whole, unlike those of the single skills in `tt`.
   */
  fetterSkillLevel: number;
  skillSumExp: number;
}

/**
 * Spreads the news of one bond to the three places that keep it: the fields of the bond being
 * looked at, the records of all bonds, and the player's own heroes. Parts missing from the reply
 * count as level 0, experience 0 and no skills.
 */
function takeInBond(id: number, reply: Partial<BondReply>): void {
  const { tt = {}, fetterSkillLevel = 0, skillSumExp = 0 } = reply;
  const bonds = JiBanData.instance;
  // The player may be looking at another bond by now.
  if (id === bonds.jibanId)
    Object.assign(bonds, { jibanSkill: tt, jibanLv: fetterSkillLevel, jibanExp: skillSumExp });
  // Makes a new record in which only this bond differs, because the records are read-only.
  bonds.herojbanList = { ...bonds.herojbanList, [id]: skillSumExp };
  bonds.herojbanList1 = { ...bonds.herojbanList1, [id]: fetterSkillLevel };
  // The attributes that the heroes gain arrive with their own records.
  for (const heroId of JiBanDefinition.instance.getVo(id).couple) {
    // The player may lack a hero of the couple. The result is then null, and there is nothing to
    // update.
    const hero = RoleData.instance.getHeroByHeroId(heroId);
    if (hero) hero.fetterSkillLevel = fetterSkillLevel;
  }
}

class JiBanLvCommand extends PageQuery<JiBanLvEvent, BondReply | undefined> {
  command = RmList.WAR_JIBANLVCHAX;

  done(reply: BondReply | undefined, { data: { yokeMainId } }: JiBanLvEvent): void {
    if (!reply) return;
    // Must come before `takeInBond`, which fills in the skills only for the bond whose id is in
    // `jibanId`. In the other order, the skills of a newly opened bond would be dropped.
    JiBanData.instance.jibanId = yokeMainId;
    takeInBond(yokeMainId, reply);
    JiBanData.instance.update2++;
  }
}

class JiBanLvCommand1 extends ServerCommand<JiBanLvEvent1, (BondReply & { ss?: boolean }) | undefined> {
  command = RmList.WAR_JIBANLEVEL;
  override readonly goesOut = 'repeatedly';

  done(reply: (BondReply & { ss?: boolean }) | undefined, { data }: JiBanLvEvent1): void {
    const bonds = JiBanData.instance;
    // Set before either counter rises, so that watchers can tell which skill the result belongs
    // to, whether it was raised or not.
    bonds.raised = data;
    // A missing reply counts as a refusal, and the stored levels stay as they were.
    if (!reply) {
      bonds.effrefused++;
      return;
    }
    // Read before `takeInBond` overwrites it. If the level was 2 and the reply says 3, `jibanLvUp`
    // becomes true. A bond that was never raised counts as 0.
    const before = bonds.herojbanList1[data.yokeMainId] ?? 0;
    takeInBond(data.yokeMainId, reply);
    bonds.baojiBool = !!reply.ss;
    bonds.jibanLvUp = bonds.herojbanList1[data.yokeMainId] !== before;
    bonds.effupdate++;
  }

  override refused({ data }: JiBanLvEvent1): void {
    JiBanData.instance.raised = data;
    JiBanData.instance.effrefused++;
  }

  override helps({ data }: JiBanLvEvent1): void {
    // The gift is the first thing in the price, before the copper. If the price is empty, nothing
    // is shown.
    const [gift] = priceOf(JiBanDefinition.instance.getVo(data.yokeMainId), data.type);
    if (gift) showWaysTo(gift);
  }
}

class JiBanLvCommand2 extends ServerCommand<JiBanLvEvent2, (Partial<HeroVo> & { id: number }) | undefined> {
  command = RmList.WAR_JIBANLEVELALL;

  /**
   * Sends only these two ids. The event's `itemId` stays here, where `done` needs it to look up
   * the item.
   */
  override payload({ data: { heroPid, itemPid } }: JiBanLvEvent2) {
    return { heroPid, itemPid };
  }

  /** If the reply contains no hero, the hero has gained experience but no level. */
  done(hero: (Partial<HeroVo> & { id: number }) | undefined, { data }: JiBanLvEvent2): void {
    const role = RoleData.instance;
    role.raised = data.heroPid;
    if (hero) {
      role.updateHero(hero);
      role.effupdate++;
      panel('SoundManager')?.play('lv_mp3');
    } else {
      // Without a hero in the reply, the gain is read from the item's own table row, as the amount
      // of its first reward. A first reward of 500 passes on 500, and an item without one passes
      // on 0.
      role.updateHero1(data.heroPid, firstOf(ItemDefinition.instance.row(data.itemId).reward)?.num ?? 0);
      RoleAllData.instance.upChange++;
    }
  }
}

// The battles

export interface BattlesReply {
  heroMqtBattleGrade?: Record<number, Grade>;
  numMap?: Record<number, number>;
}

class JiBanMingqCommand extends PageQuery<JiBanMingqEvent, BattlesReply | undefined> {
  command = RmList.WAR_JIBANMQICHAX;

  done(reply: BattlesReply | undefined): void {
    if (!reply) return;
    const bonds = JiBanData.instance;
    // Copied, because this record also holds the difficulty selected for the next battle and may
    // change, while the one below is read-only. Spreading a missing record gives an empty one.
    bonds.mqlvList = { ...reply.heroMqtBattleGrade };
    bonds.mqZhdNum = reply.numMap ?? {};
    bonds.update3++;
  }
}

/** Sends the requests of the garden, the bonds and the banquet. */
export class JiBanController extends FrontController {
  /**
   * Pairs each event with the command that handles it. `JiBanChangeCommand` is not among them,
   * since it handles moves pushed by the server and sends no request.
   */
  constructor() {
    super(Constants.UI_ID_JIBAN);
    this.addCommand(JiBanMainEvent, JiBanMainCommand);
    this.addCommand(JiBanMainRwEvent, JiBanMainRwCommand);
    this.addCommand(JiBanMainRwEvent1, JiBanMainRwCommand1);
    this.addCommand(JiBanBolEvent, JiBanBolCommand);
    this.addCommand(JiBanEvent, JiBanCommand);
    this.addCommand(JiBanLvEvent, JiBanLvCommand);
    this.addCommand(JiBanLvEvent1, JiBanLvCommand1);
    this.addCommand(JiBanLvEvent2, JiBanLvCommand2);
    this.addCommand(JiBanMingqEvent, JiBanMingqCommand);
    this.addCommand(JiBanJuqEvent, JiBanJuqCommand);
    this.addCommand(JiBanJuqEvent1, JiBanJuqCommand1);
    this.addCommand(JiBanShuaxEvent, JiBanShuaxCommand);
    this.addCommand(JiBanJuqZhdEvent, JiBanJuqZhdCommand);
    this.addCommand(JiBanYhEvent, JiBanYhCommand);
    this.addCommand(JiBanYhEvent1, JiBanYhCommand1);
    this.addCommand(JiBanYhEvent2, JiBanYhCommand2);
    this.addCommand(JiBanYhEvent3, JiBanYhCommand3);
    this.addCommand(JiBanYhEvent4, JiBanYhCommand4);
    this.addCommand(JiBanYhEvent5, JiBanYhCommand5);
    this.addCommand(JiBanYhEvent6, JiBanYhCommand6);
    this.addCommand(JiBanYhEvent7, JiBanYhCommand7);
  }
}
