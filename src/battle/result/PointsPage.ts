import { FristZhdData } from '../../contest/peak/FristZhdData';
import { FristZhdDefinition } from '../../contest/peak/FristZhdDefinition';
import { later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { WarData } from '../WarData';
import { ResultPage, showLord } from './ResultPage';
import { BAR, PointsPageSkin } from './skins';

const signed = (n: number) => (n < 0 ? `${n}` : `+${n}`);

/** How far somebody is in his rank of the peak contest: in words, and from 0 to 1. */
export function standingOf(before: number, now: number): { text: string; part: number } {
  const rank = FristZhdDefinition.instance.rankOf(now);
  const change = now === before ? '' : `(${signed(now - before)})`;
  if (!rank || rank.max_segment) return { text: `${now}${change}`, part: 1 };
  const { score_min, score_max } = rank;
  const first = score_min === 0 ? 0 : score_min - 1;
  const part = Math.min(1, Math.max(0, (now - first) / (score_max - first)));
  return { text: `${now}${change}/${score_max}`, part };
}

/** The result of a duel of the peak contest: who has won points has won. */
export interface PointsPage extends Parts<typeof PointsPageSkin> {}
export class PointsPage extends ResultPage {
  static override readonly skin = PointsPageSkin;

  protected override childrenCreated(): void {
    this.nextBtn1.on('tap', () => this.leave());
  }

  show(): void {
    const war = WarData.instance;
    const { code, code2, lianshNum } = FristZhdData.instance;
    war.warResult = code2 > code;
    showLord(this.pic0, this.nameLb, war.atkInfo);
    showLord(this.pic1, this.nameLb0, war.defInfo);
    this.fristLb.html = `(${lang(1007949)}<font color='#00ff36'>${signed(code2 - code)}</font>)`;

    const rank = FristZhdDefinition.instance.rankOf(code2);
    const { text, part } = standingOf(code, code2);
    this.img4.source = rank ? `265_json.${rank.picture}` : '';
    this.note4.text = rank?.segment_name ?? '';
    this.lb0.text = text;
    this.hp0.visible = part > 0;
    this.hp0.width = BAR.points * part;
    this.note5.visible = this.img5.visible = lianshNum > 0;
    this.note5.text = lang(1007953, lianshNum);
    this.eft.show(war.warResult ? 'jindutiao' : '');
    later(this, 1000, () => this.eft.show());
  }
}
