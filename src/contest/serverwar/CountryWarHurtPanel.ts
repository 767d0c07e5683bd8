/*
 * Lists the fighters with bars that are scaled to the highest damage, under a header with the two
 * servers. `show` takes that highest damage from the list and copies it into each row as `most`,
 * because a cell sees only its own record. The header is filled by `showSides`, which needs
 * nothing from the popup but the five parts in `Sides`.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Label, Parts, Picture } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { type CountryRankVo, CountryWarData, type Id } from './CountryWarData';
import { nameInk } from './nameInk';
import { CountryWarHurtPanelSkin, CountryWarHurtRenderSkin } from './popupSkins';

/**
 * Width of a full bar in pixels. It must stay equal to the width of `hp` in the skin.
 */
const BAR = 242;

interface Hurt extends CountryRankVo {
  /** The highest damage of all players. */
  most: number;
}

export interface CountryWarHurtRender extends Parts<typeof CountryWarHurtRenderSkin> {}

/** What a player has done in a match-up, compared with the best one. */
export class CountryWarHurtRender extends ListRenderer<Hurt> {
  static override readonly skin = CountryWarHurtRenderSkin;

  protected override draw({ pid, name, level, picture, dmg = 0, kill = 0, most }: Hurt): void {
    this.head.showFace({ pid, level, pictureId: picture });
    this.nameLb.text = name;
    this.nameLb.color = nameInk(CountryWarData.instance.isOwn(pid));
    // With `most` at 2000, a damage of 500 gives 242 * 0.25 = 60.5 pixels. The test for 0 avoids a
    // division by zero, and the cap keeps the bar inside its frame.
    this.hp.width = most ? BAR * Math.min(1, dmg / most) : 0;
    this.hp.visible = dmg > 0;
    this.hurt.text = lang(1006569) + AutoUtil.getNumberStr(dmg);
    this.kill.text = lang(1006568) + kill;
    this.best.visible = dmg >= most;
  }
}

interface Sides {
  name0: Label;
  name1: Label;
  win0: Picture;
  win1: Picture;
  mvp: Label;
}

/** Shows the two servers of a match-up, the winner, and the best player. */
export function showSides(parts: Sides, teamId: Id): void {
  const war = CountryWarData.instance;
  const team = war.getTeam(teamId);
  const isOver = war.isDecided;
  for (const [name, win, id] of [
    [parts.name0, parts.win0, team?.atkCountryId],
    [parts.name1, parts.win1, team?.defCountryId],
  ] as const) {
    const server = war.getCountryById(id);
    name.text = server ? lang(1006504, server.id, server.name) : '';
    fitText(name, 22);
    // Without the test of `id`, a missing server would equal a missing winner, and the mark would
    // show for nobody.
    win.visible = isOver && !!id && id === team?.winCountryId;
  }
  // The best player is named only once the war data says the result is decided. Before that, or if
  // the role is not found, a fixed text takes the place of the name.
  const best = isOver ? war.getRole(team?.mvpPid)?.name : undefined;
  parts.mvp.text = team ? lang(1006527, best ?? lang(1006509)) : '';
}

export interface CountryWarHurtPanel extends Parts<typeof CountryWarHurtPanelSkin> {}

/** All players who fought in a match-up, by their damage. */
export class CountryWarHurtPanel extends Popup {
  static override readonly skin = CountryWarHurtPanelSkin;

  static get instance(): CountryWarHurtPanel {
    return only(CountryWarHurtPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CountryWarHurtRender;
  }

  show(teamId: Id): void {
    const fighters = CountryWarData.instance.getHurtList();
    // Relies on `getHurtList` putting the highest damage first. An empty list gives 0.
    const most = fighters[0]?.dmg ?? 0;
    this.open();
    showSides(this, teamId);
    showRecords(
      this.list,
      fighters.map((fighter): Hurt => ({ ...fighter, most })),
      this.none,
    );
  }
}
