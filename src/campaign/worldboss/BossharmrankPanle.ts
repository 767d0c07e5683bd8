import { Common } from '../../core/Common';
import { hear } from '../../core/mvc/life';
import { only } from '../../core/util/only';
import { Component, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { showRecords } from '../../ui/records';
import { BossData } from '../BossData';
import { BossHarmrankRender } from './BossdmgRender';
import { BossharmrankPanleSkin, RANKING } from './skins';

/** The quality whose colour marks the player's own row. */
const OWN_COLOUR = 2;

export interface BossharmrankPanle extends Parts<typeof BossharmrankPanleSkin> {}

/**
 * The world boss's ranking at the edge of the battle. When folded, it has room for the best player and the player's
 * own row.
 */
export class BossharmrankPanle extends Component {
  static override readonly skin = BossharmrankPanleSkin;

  static get instance(): BossharmrankPanle {
    return only(BossharmrankPanle);
  }

  private readonly own = Object.assign(new BossHarmrankRender(), { x: 4, y: 3 });

  constructor() {
    super();
    this.groupmy.addChild(this.own);
    this.list.cellClass = BossHarmrankRender;
    this.upbtn.on('tap', () => this.fold(true));
    this.downbtn.on('tap', () => this.fold(false));
    hear(this, BossData.instance, 'harmrank', this.showRanking);
  }

  /** Runs at the start of a fight. */
  show(): void {
    this.fold(true);
    this.showRanking();
  }

  private fold(folded: boolean): void {
    const { height, list } = folded ? RANKING.folded : RANKING.open;
    this.bg.height = height;
    this.bar.height = list;
    this.bar.scrollV = 0;
    this.groupmy.y = height - 35;
    this.upbtn.visible = !folded;
    this.downbtn.visible = folded;
  }

  private showRanking(): void {
    const { bossList } = BossData.instance;
    const own = bossList.find(({ pid }) => pid === Number(RoleData.instance.pid));
    showRecords(this.list, bossList);
    this.groupmy.visible = !!own;
    if (!own) return;
    this.own.data = own;
    for (const label of [this.own.lb, this.own.namelb, this.own.dmg])
      label.color = Common.config.getColor(OWN_COLOUR);
  }
}
