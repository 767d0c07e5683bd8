/*
 * Describes the rankings that have a tab, in the order of the tabs. The window builds its pages
 * from this list, and the feature uses it to request the milestones.
 */
import { BattleDefinition } from '../../campaign/BattleDefinition';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../ui/AutoUtil';
import { type BillVo, Ranking } from './PaiHangData';

/** A ranking with a tab in the window. */
export interface Board {
  /** The tab's label. */
  txt: number;
  /**
   * The feature also uses it as the gate for the milestone request.
   */
  fun: number;
  /**
   * Sent with the request, and the key under which the answer is stored.
   */
  type: Ranking;
  /** The ranking's number for its milestones. */
  rankType: number;
  /**
   * `PaiHangPanel` calls this just for rows with a name, so a vacant place never reaches the
   * lookup of a stage.
   */
  value(row: BillVo): string;
  /** Shown before each value. */
  icon?: string;
}

const LEVEL = 1003523;

export const boards: readonly Board[] = [
  {
    txt: 1003501,
    fun: Fun.rankings,
    type: Ranking.campaign,
    rankType: 3,
    // `value` is the key of a stage here. The line break suits the list, and the podium turns it
    // into a space.
    value({ value }) {
      const { chapter_name, level_name } = BattleDefinition.instance.row(value);
      return `${chapter_name}\n${level_name}`;
    },
  },
  {
    txt: 1003502,
    fun: Fun.powerRanking,
    type: Ranking.power,
    rankType: 1,
    value: ({ value }) => AutoUtil.getNumberStr(value),
    icon: 'ui_json.power',
  },
  {
    txt: 1003503,
    fun: Fun.levelRanking,
    type: Ranking.level,
    rankType: 2,
    value: ({ value }) => `${lang(LEVEL)} ${value}`,
  },
];
