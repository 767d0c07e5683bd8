import { Channel } from '../core/boot/Channel';
import type { ICommand } from '../core/mvc/ICommand';
import { RmList } from '../core/net/RmList';
import { ServerCommand } from '../core/net/ServerCommand';
import { panel, withPanel } from '../core/panels';
import { initObject } from '../core/tables/record';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import { HongDianData } from '../mainscreen/HongDianData';
import type { DotFilter, HeroInfoEvent, HeroInfoEvent1, HeroInfoEvent2, HeroInfoEvent3 } from './HeroEvents';
import { RoleAllData } from './RoleAllData';
import { RoleData } from './RoleData';
import { RecruitData } from './recruit/RecruitData';

const SAVED = 100305;

declare module '../core/panels' {
  interface LazyPanels {
    /** `pool`: the recruiting pool that the heroes come from. It lets the player draw ten more there. */
    RecruitGetPanel: { show(heroIds: number[], pool?: number): void };
  }
}

/** Stores the new and changed heroes that the server has sent. */
export class HeroInfoCommand implements ICommand<HeroInfoEvent> {
  /** Whether the phone app was told that the player has entered the game. */
  private static hasInit = false;

  execute({ data }: HeroInfoEvent): void {
    if (!data) return;
    if (Array.isArray(data.newAdd)) RecruitData.instance.addNew(data.newAdd);
    if (Array.isArray(data.heroIdList)) {
      for (const entry of data.heroIdList) {
        const hero = UnitDefinition.instance.getHero(entry.heroId);
        initObject(hero, { ...entry, id: Number(entry.id) });
        RoleData.instance.addHero(hero);
      }
      RoleData.instance.update++;
      if (!HeroInfoCommand.hasInit) Channel.startFun('enterGameLog');
      HeroInfoCommand.hasInit = true;
    }
    HongDianData.instance.update++;
  }
}

/** Opens the reveal of heroes that the player has won. */
export class HeroInfoCommand1 implements ICommand<HeroInfoEvent1> {
  execute({ data }: HeroInfoEvent1): void {
    const won = data?.heroId;
    if (won) withPanel('RecruitGetPanel', (panel) => panel.show(won));
  }
}

function filterDots({ level, quality }: DotFilter): void {
  const heroes = RoleAllData.instance;
  heroes.heroLv = Number(level) || 1;
  heroes.qualityList = Array.isArray(quality) ? quality.map(Number) : [];
  HongDianData.instance.update++;
}

export class HeroInfoCommand2 implements ICommand<HeroInfoEvent2> {
  execute({ data }: HeroInfoEvent2): void {
    if (data) filterDots(data);
  }
}

/** Saves the player's choice of heroes that get red dots. */
export class HeroInfoCommand3 extends ServerCommand<HeroInfoEvent3, DotFilter | undefined> {
  command = RmList.ROLE_HONGDIAN;

  done(reply: DotFilter | undefined, { data }: HeroInfoEvent3): void {
    panel('ErrorCode')?.addCode(SAVED);
    filterDots({ ...data, ...reply });
  }
}
