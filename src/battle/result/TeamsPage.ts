import { greenOnDark, lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import { showRecords } from '../../ui/records';
import type { FighterVo } from '../report/WarReportVo';
import { WarData } from '../WarData';
import { ResultPage, showLord } from './ResultPage';
import { SmallHeroSkin, TeamsPageSkin } from './skins';

export interface SmallHero extends Parts<typeof SmallHeroSkin> {}

/** A fighter of one of the teams, grey if fallen. */
export class SmallHero extends ListRenderer<FighterVo> {
  static override readonly skin = SmallHeroSkin;

  protected override draw({ quality, pic, curHp }: FighterVo): void {
    this.grey = curHp <= 0;
    this.frame.source = frameOf(quality);
    this.pic.source = `${pic}_png`;
  }
}

/** x of the seal and the word for a won fight, on the side of the player or of the opponent. */
const SEAL = { own: 255, other: 355 };
const WORD = { own: 237, other: 337 };
const TEAM = 5;

/** Reads `End.extData`: the points from the battle, and which of the three fights the player's teams have won. */
export function scoreOf(extData: string): { points: number; won: boolean[] } {
  const [points, ...fights] = extData.split(';');
  return { points: Number(points) || 0, won: [0, 1, 2].map((i) => fights[i] === '0') };
}

export interface TeamsPage extends Parts<typeof TeamsPageSkin> {}

/** The result of a battle of three teams against three. */
export class TeamsPage extends ResultPage {
  static override readonly skin = TeamsPageSkin;
  override readonly waits = false;
  override readonly end = 820;

  show(): void {
    const { atkInfo, defInfo, fighters, resultData } = WarData.instance;
    showLord(this.head0, this.name0, atkInfo);
    showLord(this.head1, this.name1, defInfo);
    const { points, won } = scoreOf(resultData?.extData ?? '');
    this.jfLb.visible = points > 1;
    this.jfLb.html = lang(1005281, greenOnDark(points));
    this.bf.visible = !!resultData?.extData;
    const wins = won.filter(Boolean).length;
    this.bf.text = `${wins} : ${won.length - wins}`;

    const own = [this.team0, this.team1, this.team2];
    const others = [this.team3, this.team4, this.team5];
    const seals = [this.teamWin0, this.teamWin1, this.teamWin2];
    const words = [this.teamLb0, this.teamLb1, this.teamLb2];
    won.forEach((isWon, i) => {
      const team = (camp: number) => fighters.filter((one) => one.camp === camp && one.round === i + 1);
      for (const list of [own[i]!, others[i]!]) list.cellClass = SmallHero;
      showRecords(own[i]!, team(0));
      showRecords(others[i]!, team(1));
      // Small teams of the player move right, so that they stand close to the middle.
      own[i]!.x = 51.5 * Math.max(0, TEAM - team(0).length) + 22;
      const side = isWon ? 'own' : 'other';
      seals[i]!.x = SEAL[side];
      words[i]!.x = WORD[side];
      seals[i]!.visible = words[i]!.visible = this.bf.visible;
    });
  }
}
