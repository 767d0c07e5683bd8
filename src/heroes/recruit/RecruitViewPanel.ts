import { withPanel } from '../../core/panels';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import { closest, type Parts, type TouchInput } from '../../engine';
import { RolePic2 } from '../../ui/cells/RolePic1';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { TabRender3, type TabVo } from '../../ui/window/TabRender';
import type { HeroVo } from '../HeroVo';
import { RecruitViewPanelSkin } from './olderSkins';

const TABS: readonly TabVo[] = [1002920, 1002921, 1002922].map((txt, idx) => ({ idx, txt, fun: 0 }));

export interface RecruitViewPanel extends Parts<typeof RecruitViewPanelSkin> {}

/** Lists the heroes that each kind of recruiting can bring. Dormant. */
export class RecruitViewPanel extends Popup {
  static override readonly skin = RecruitViewPanelSkin;

  static get instance(): RecruitViewPanel {
    return only(RecruitViewPanel);
  }

  private tab = -1;

  constructor() {
    super();
    this.list.cellClass = RolePic2;
    this.tabs.cellClass = TabRender3;
    showRecords(this.tabs, TABS);
    this.tabs.on('tap', this.onTab, this);
    onRecordTap(this.list, (hero: HeroVo) => withPanel('RoleTip', (tip) => tip.show(hero)));
  }

  show(tab = 0): void {
    this.open();
    this.turnTo(tab);
  }

  private onTab({ target }: TouchInput): void {
    this.turnTo(closest(target, TabRender3)?.idx ?? this.tab);
  }

  private turnTo(tab: number): void {
    for (const cell of this.tabs.cellsOf(TabRender3)) cell.select(cell.idx === tab);
    if (tab === this.tab) return;
    this.tab = tab;
    const { recruitHeros0, recruitHeros1, recruitHeros2 } = UnitDefinition.instance;
    showRecords(this.list, [recruitHeros0, recruitHeros1, recruitHeros2][tab] ?? [], this.none);
    this.bar.scrollV = 0;
  }
}
