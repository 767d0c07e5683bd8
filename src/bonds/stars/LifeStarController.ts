/*
 * Connects each star event with the command that sends its request and writes the reply into
 * `LifeStarData`. The commands for wearing and removing stars first change positions and then
 * raise `update` once, which makes the open views redraw from the finished state. A reading
 * instead hands its stars over through `unseen` and `astrologystars`.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { LifeStarData } from './LifeStarData';
import { LifeStarDefinition } from './LifeStarDefinition';
import {
  LifeStarAstrilogyEvent,
  LifeStarLevelEvent,
  LifeStarOffAllEvent,
  LifeStarOffEvent,
  LifeStarOnAllEvent,
  LifeStarOnEvent,
} from './LifeStarEvents';
import { tellStars } from './starCommands';

class LifeStarAstrilogyCommand extends ServerCommand<LifeStarAstrilogyEvent, number[] | undefined> {
  command = RmList.LIFESTAR_ASTROLOGY;
  override readonly goesOut = 'alone';

  done(found: number[] | undefined, { data }: LifeStarAstrilogyEvent): void {
    if (!Array.isArray(found)) return;
    const stars = LifeStarData.instance;
    // `unseen` must be filled before `astrologystars` is assigned, because that assignment makes
    // an open sky page take the stars. Ids without an entry in the definition are dropped.
    stars.unseen.push(...found.flatMap((id) => LifeStarDefinition.instance.getVo(id) ?? []));
    stars.astrologyType = data.type;
    stars.astrologystars = found;
    // If the sky's page is open, it has already taken the stars to show them. Otherwise they are announced here.
    tellStars(stars.unseen.splice(0));
  }
}

class LifeStarOnCommand extends ServerCommand<LifeStarOnEvent> {
  command = RmList.LIFESTAR_ON;

  done(_: unknown, { data: { starPid, heroPid, pose } }: LifeStarOnEvent): void {
    // The reply itself is ignored: hero and place come from the event that was sent.
    LifeStarData.instance.changePos(starPid, heroPid, pose);
    LifeStarData.instance.update++;
  }
}

class LifeStarOffCommand extends ServerCommand<LifeStarOffEvent> {
  command = RmList.LIFESTAR_OFF;

  done(_: unknown, { data: { starPid } }: LifeStarOffEvent): void {
    // Hero 0 and place 0 mean that nobody wears the star.
    LifeStarData.instance.changePos(starPid, 0, 0);
    LifeStarData.instance.update++;
  }
}

class LifeStarOnAllCommand extends ServerCommand<LifeStarOnAllEvent, number[] | undefined> {
  command = RmList.LIFESTAR_ON_ALL;

  /** The reply lists one star for each place, starting with the first. */
  done(worn: number[] | undefined, { data: { heroPid } }: LifeStarOnAllEvent): void {
    // Places count from 1, so the star at index 2 goes to place 3. A reply without a list moves
    // nothing, yet the views are still notified.
    worn?.forEach((star, i) => {
      LifeStarData.instance.changePos(Number(star), heroPid, i + 1);
    });
    LifeStarData.instance.update++;
  }
}

class LifeStarOffAllCommand extends ServerCommand<LifeStarOffAllEvent> {
  command = RmList.LIFESTAR_OFF_ALL;

  done(_: unknown, { data: { starPids } }: LifeStarOffAllEvent): void {
    // All positions change before the single update, so the views redraw once and never show a
    // half-emptied hero.
    for (const star of starPids) LifeStarData.instance.changePos(star, 0, 0);
    LifeStarData.instance.update++;
  }
}

class LifeStarLevelCommand extends ServerCommand<LifeStarLevelEvent, { level: number } | undefined> {
  command = RmList.LIFESTAR_UPGRADE;

  done(star: { level: number } | undefined, { data }: LifeStarLevelEvent): void {
    // Takes the new level from the reply instead of adding one locally, and leaves the star alone
    // when the reply is empty.
    if (star) LifeStarData.instance.changeLv(data.starPid, Number(star.level));
  }
}

/** Sends the requests for the stars that the player owns as items. */
export class LifeStarController extends FrontController {
  /**
   * An event reaches its command only if the pair is registered here.
   */
  constructor() {
    super(Constants.UI_ID_LIFESTAR);
    this.addCommand(LifeStarAstrilogyEvent, LifeStarAstrilogyCommand);
    this.addCommand(LifeStarOnEvent, LifeStarOnCommand);
    this.addCommand(LifeStarOffEvent, LifeStarOffCommand);
    this.addCommand(LifeStarOnAllEvent, LifeStarOnAllCommand);
    this.addCommand(LifeStarOffAllEvent, LifeStarOffAllCommand);
    this.addCommand(LifeStarLevelEvent, LifeStarLevelCommand);
  }
}
