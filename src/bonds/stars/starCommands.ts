/*
 * Applies the server's answers about stars to the shared data. The two hero commands store the new
 * hero and the event's data first and raise a counter last, so that listeners to the counter find
 * both in place. Pushed star records go into `LifeStarData` and may be announced.
 */
import { Common } from '../../core/Common';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { LifeStarData } from './LifeStarData';
import type { LifeStarVo } from './LifeStarDefinition';
import type { LifeStarChangeEvent, LifeStarUpEvent, LifeStarUpEvent1 } from './LifeStarEvents';

/** The hero's full record after the change. */
type Changed = Partial<HeroVo> & { id: number };

export class LifeStarUpCommand extends ServerCommand<LifeStarUpEvent, Changed | undefined> {
  command = RmList.ROLE_MINGXINGUP;

  done(hero: Changed | undefined, { data }: LifeStarUpEvent): void {
    // A reply without a hero is treated like a refusal, so listeners to `refused` hear of it.
    if (!hero) {
      this.refused();
      return;
    }
    RoleData.instance.updateHero(hero);
    LifeStarData.instance.changed = data;
    LifeStarData.instance.effChange++;
  }

  override refused(): void {
    LifeStarData.instance.refused++;
  }
}

/**
 * Without a hero this command changes nothing and, unlike the one above, raises no counter.
 */
export class LifeStarUpCommand1 extends ServerCommand<LifeStarUpEvent1, Changed | undefined> {
  command = RmList.ROLE_MINGXINGSHJIE;

  done(hero: Changed | undefined, { data }: LifeStarUpEvent1): void {
    if (!hero) return;
    RoleData.instance.updateHero(hero);
    LifeStarData.instance.changed = data;
    LifeStarData.instance.effChange1++;
  }
}

/** Stores stars that are new or have changed. */
export class LifeStarChangeCommand implements ICommand<LifeStarChangeEvent> {
  execute({ data }: LifeStarChangeEvent): void {
    const stars = LifeStarData.instance;
    if (Array.isArray(data)) {
      // An entry for which `take` gives nothing is dropped here, so it is neither counted nor
      // announced.
      const taken = data.flatMap((entry) => stars.take(entry) ?? []);
      // Stars found by reading the sky are shown on that page instead.
      if (stars.isInit && !Common.service.isWaiting(RmList.LIFESTAR_ASTROLOGY)) tellStars(taken);
      stars.update++;
      HongDianData.instance.update++;
    }
    // Set last, so that the push that finds it unset is stored without messages.
    stars.isInit = true;
  }
}

/** Announces gained stars in floating messages, one for each kind. */
export function tellStars(stars: readonly LifeStarVo[]): void {
  // The map gives one star for each item id, and the number comes from the full list. Items 101,
  // 201, 101 give 101 with 2 and 201 with 1.
  for (const kind of new Map(stars.map((star) => [star.itemId, star])).values())
    ErrorCode.addGain(kind, stars.filter(({ itemId }) => itemId === kind.itemId).length);
}
