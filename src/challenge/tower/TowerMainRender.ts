/*
 * Draws the card of one tower from the overview in `TowerData`. The record is just a number, so a
 * card has to be drawn again whenever the data behind it changes.
 */
import { lang } from '../../core/text/lang';
import { answerFinger, type Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { TowerMainRenderSkin } from './cellSkins';
import { TowerData } from './TowerData';
import { TowerDefinition } from './TowerDefinition';
import { towerName } from './towerBattles';

const FLOOR = 1003315;
const LORD = 1003312;
const BEGIN = 1003377;

export interface TowerMainRender extends Parts<typeof TowerMainRenderSkin> {}

/**
 * A tower in the overview, with its highest lord and the player's next floor. The cell's record is the tower's
 * number.
 */
export class TowerMainRender extends ListRenderer<number> {
  static override readonly skin = TowerMainRenderSkin;

  constructor() {
    super();
    this.on('begin', () => answerFinger(this));
  }

  protected override draw(tower: number): void {
    const { baozhuList, lvList } = TowerData.instance;
    const { occupyName: name, occupyLevel, grade, ...lord } = baozhuList[tower] ?? {};
    // The floor after the last cleared one, but never above the top: with 7 cleared it is 8, and
    // in a tower of 50 floors with all 50 cleared it stays 50.
    const floor = Math.min((lvList[tower] ?? 0) + 1, TowerDefinition.instance.heightOf(tower));
    this.bg.source = `226_json.card${tower}`;
    this.title.text = towerName(tower);
    this.btn.label = lvList[tower] ? `${floor} ${lang(FLOOR)}` : lang(BEGIN);
    this.lord.visible = !!name;
    // Without a name there is no lord. The portrait is already hidden, so its old contents can
    // stay.
    if (!name) return;
    this.lord.show({
      name,
      pid: 0,
      pictureId: lord.pictureId,
      titleId: lord.title,
      level: grade,
      seat: `${occupyLevel}${lang(LORD)}`,
      tower,
    });
  }
}
