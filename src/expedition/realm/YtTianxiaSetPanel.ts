/*
 * Lets the player choose heroes and hired troops for a realm battle. All choices live in
 * `FormationData`, which the cells read for their marks and the popup changes on a tap. The
 * line-up's type decides the rules: `TYPE9` makes heroes rest, while `TYPE10` is a defence that is
 * saved elsewhere. The city comes from `cityOfPost`, and it sets the troops on offer and their
 * level.
 */
import { FormationData } from '../../battle/FormationData';
import { FormationChooseRender, FormationSetPanel } from '../../battle/lineup/FormationSetPanel';
import { WarType } from '../../battle/WarType';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { closest, type Parts } from '../../engine';
import { drawHeroCard, typeArt } from '../../heroes/cards/heroCard';
import type { HeroVo } from '../../heroes/HeroVo';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { Alert3 } from '../../ui/dialogs/Alert3';
import { ask } from '../../ui/dialogs/ask';
import { tint } from '../../ui/kit';
import { fitText } from '../../ui/placing';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { cityOfPost } from './realmBattles';
import { YtTianxiaSetPanelSkin, YtTianxiaSetRender1Skin, YtTianxiaSetRenderSkin } from './setSkins';
import { cityRow } from './YtTianxiaData';

const TIRED = 100360;
const [STANDS_AT, RESTS, HEROES, TROOPS, HIRE, CALL] = [1009334, 1009335, 1009336, 1009337, 1009346, 1009358];

const team = () => FormationData.instance;

/** The other city that a hero defends, or 0. */
function postedAt({ heroId }: HeroVo): number {
  // A hero posted in the city of this line-up counts as 0, so the hero isn't marked as away and
  // can be chosen without a question.
  const city = Number(team().useHeroIds1[heroId] ?? 0);
  return city === cityOfPost().id ? 0 : city;
}

/** When the hero has rested enough for another attack, or 0. Defenders don't need to rest. */
function restsUntil({ heroId }: HeroVo): number {
  // A missing entry counts as 0, and a time that has passed becomes 0 too, so callers can test the
  // result as a yes or no.
  const until = team().type === WarType.TYPE9 ? (team().tiredHeroIds[heroId] ?? 0) : 0;
  return until > serverNow() ? until : 0;
}

export interface YtTianxiaSetRender extends Parts<typeof YtTianxiaSetRenderSkin> {}

/** A hero to choose, marked when the hero is in the team, defends another city or rests. */
export class YtTianxiaSetRender extends FormationChooseRender {
  static override readonly skin = YtTianxiaSetRenderSkin;

  protected override draw(hero: HeroVo): void {
    const [city, rest] = [postedAt(hero), restsUntil(hero)];
    const isPlaced = team().isInTeam(hero.id);
    drawHeroCard(this, hero, !isPlaced && (city > 0 || rest > 0));
    this.used.visible = false;
    this.fight.visible = this.dim.visible = isPlaced;
    // Being in the team hides both other marks. The label still gets its text below, but stays
    // invisible.
    this.stateBg.visible = this.stateLb.visible = !isPlaced && (city > 0 || rest > 0);
    this.stateLb.color = rest ? tint.lack : tint.gain;
    // Rest comes before the other city, because it forbids the choice while the city only asks for
    // consent. At the end the cell is drawn again, and the city's name can take the place of the
    // time.
    if (rest) countdown(this.stateLb, rest, { before: `${lang(RESTS)}\n`, onEnd: () => this.draw(hero) });
    else countdown(this.stateLb, 0);
    // Written after the countdown call above, which works on the same label.
    if (!rest && city) this.stateLb.text = `${lang(STANDS_AT)}\n${cityRow(city).city_name}`;
  }
}

export interface YtTianxiaSetRender1 extends Parts<typeof YtTianxiaSetRender1Skin> {}

/** A kind of troops that the city has for hire. */
export class YtTianxiaSetRender1 extends ListRenderer<number> {
  static override readonly skin = YtTianxiaSetRender1Skin;

  protected override draw(id: number): void {
    const unit = UnitDefinition.instance.getMonster(id);
    // The army lists a unit once for each copy. With 21101, 21101 and 21103 placed and three more
    // 21101 in reserve, the cell of 21101 reads "3/2".
    const placed = team().npcArmy.filter((one) => one === id).length;
    this.frame.source = frameOf(unit.quality);
    this.pic.source = `${unit.pic}_png`;
    this.typePic.source = typeArt(unit);
    this.lv.text = `Lv.${cityOfPost().npc_level}`;
    this.nameLb.text = unit.name;
    fitText(this.nameLb, 16, 12);
    this.count.text = `${team().npcNum[id] ?? 0}/${placed}`;
    this.count.color = placed > 0 ? tint.gain : 0xffffff;
    this.minus.visible = placed > 0;
  }
}

export interface YtTianxiaSetPanel extends Parts<typeof YtTianxiaSetPanelSkin> {}

/** Chooses the team that attacks or defends a post: heroes, and troops hired in the city. */
export class YtTianxiaSetPanel extends FormationSetPanel {
  static override readonly skin = YtTianxiaSetPanelSkin;

  static override get instance(): YtTianxiaSetPanel {
    return only(YtTianxiaSetPanel);
  }

  protected override get cell() {
    return YtTianxiaSetRender;
  }

  constructor() {
    super();
    this.troops.cellClass = YtTianxiaSetRender1;
    // One listener serves the whole list. The minus button lies inside a cell, so it is checked
    // first, or a tap on it would add a unit.
    this.troops.on('tap', ({ target }) => {
      const cell = closest(target, YtTianxiaSetRender1);
      if (!cell?.vo) return;
      if (cell.minus.contains(target)) team().removeTroop(cell.vo);
      else this.addTroop(cell.vo);
    });
  }

  protected override showTeam(): void {
    super.showTeam();
    const { curCnt, curCnt1, size, most } = team();
    this.num.text = '';
    this.heroesLb.text = lang(HEROES, curCnt, size);
    // Troops get the places that heroes can't use: with `most` at 8 and `size` at 5, three remain.
    this.troopsLb.text = lang(TROOPS, curCnt1, most - size);
    showRecords(this.troops, cityOfPost().troops);
  }

  /** Adds a unit from the reserve, or offers to hire one if there is none. */
  private addTroop(id: number): void {
    // Units already in the team don't count here. If the reserve is empty, the dialog gets the
    // unit's id to offer it for hire.
    if ((team().npcNum[id] ?? 0) > 0) team().addTroop(id);
    else Alert3.instance.show(lang(HIRE, UnitDefinition.instance.getMonster(id).name), id);
  }

  protected override choose(hero: HeroVo): void {
    const data = team();
    // A hero in the team goes straight through, so neither rest nor another post gets in the way
    // of a tap on a placed hero.
    if (data.isInTeam(hero.id)) data.addTeam(hero.id);
    else if (restsUntil(hero)) ErrorCode.addCode(TIRED);
    else if (postedAt(hero)) ask(lang(CALL), { ok: () => data.addTeam(hero.id) });
    else data.addTeam(hero.id);
  }

  /** A defence is saved by the editor below, so this only closes the popup. */
  protected override confirm(): void {
    if (team().type === WarType.TYPE10) this.close();
    else super.confirm();
  }
}
