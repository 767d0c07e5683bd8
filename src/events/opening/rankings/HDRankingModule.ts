/*
 * Runs the window of the day rankings: a strip to choose from, a podium, the reward bands and a
 * popup with the standings. Opening it sorts the rankings by phase and selects the first. A
 * selection requests the standings and draws at once with what is known; an update of
 * `PaiHangData` then redraws the bands with their holders. `chosen` links these steps, since both
 * the redraw and the popup read it.
 */
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { panel } from '../../../core/panels';
import { bandOf, bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { PaiHangData } from '../../../social/rankings/PaiHangData';
import { countdown, eventTime } from '../../../ui/countdown';
import { tint } from '../../../ui/kit';
import { ownPlace } from '../../../ui/rankings/ownPlace';
import { RankingPopup } from '../../../ui/rankings/RankingPopup';
import { onRecordTap, showRecords } from '../../../ui/records';
import { HubStrip } from '../../../ui/window/HubModule';
import { Module } from '../../../ui/window/Module';
import { HDRankingController } from './HDRankingController';
import { dayRankings, type HDRankingVo, Phase } from './HDRankingDefinition';
import { HDRankingEvent } from './HDRankingEvents';
import { HDRankingRender } from './HDRankingRender';
import { HDRankMainRender } from './HDRankMainRender';
import { dayText, titleOf, valueText } from './texts';
import { HDRankingModuleSkin } from './windowSkin';

const ENDS = 1004311;
const TAKES = 1004309;
const NOT_YET = 1004328;
const POPUP = { title: 1004307, heads: [1008815, 1008816, 1008806] } as const;

export interface HDRankingModule extends Parts<typeof HDRankingModuleSkin> {}

/** The rankings in the server's first days, with their rewards and leaders. Each runs on different days. */
export class HDRankingModule extends Module {
  static override readonly skin = HDRankingModuleSkin;
  protected override readonly hasTabs = false;
  protected override readonly background = 'room_court_jpg';

  private readonly strip = new HubStrip();
  private chosen: HDRankingVo | undefined;

  constructor() {
    super();
    // Registers the command before a selection can dispatch the first request.
    HDRankingController.listen();
    this.topUi.title.source = 'wz_json.12';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.addChild(this.strip);
    this.strip.y = this.tabList.y - 14;
    this.strip.list.cellClass = HDRankMainRender;
    this.list.cellClass = HDRankingRender;
    onRecordTap(this.strip.list, this.choose, this);
    onRecordTap(this.list, this.showRanking, this);
    watch(this, PaiHangData.instance, 'update', this.showBands);
  }

  /** Opens the first ranking in the list, which is one that runs if there is any. */
  override showPanel(): void {
    const rankings = dayRankings();
    this.strip.show(rankings);
    this.strip.bringIntoView(0);
    if (rankings[0]) this.select(rankings[0]);
  }

  private choose(ranking: HDRankingVo): void {
    // A ranking still to come cannot be selected; the tap only tells on which day it starts. A tap
    // on the chosen one does nothing, which saves a request.
    if (ranking.phase === Phase.coming) panel('ErrorCode')?.addLanguage(NOT_YET, dayText(ranking.first));
    else if (ranking !== this.chosen) this.select(ranking);
  }

  private select(ranking: HDRankingVo): void {
    this.chosen = ranking;
    dispatch(new HDRankingEvent({ rankId: ranking.id }));
    // Compares by identity. This works because `dayRankings` copies the array but not the rankings
    // in it.
    for (const cell of this.strip.list.cellsOf(HDRankMainRender)) cell.mark(cell.vo === ranking);
    const { id, intro, endTime } = ranking;
    this.lb.text = titleOf(id);
    this.lb2.text = intro;
    countdown(this.lb1, endTime, {
      ...eventTime,
      before: ENDS,
      color: tint.gold,
      endedAlone: true,
      // By then the phases have changed, so the strip is sorted anew and the first ranking
      // selected.
      onEnd: () => this.showPanel(),
    });
    // The podium takes the first three bands by position, so the table needs one band for each of
    // the first three ranks.
    const [first, second, third] = bandsOf(id);
    this.step1.data = first;
    this.step2.data = second;
    this.step3.data = third;
    this.tetle.text = lang(TAKES, valueText(id, first?.value ?? 0));
    this.bar.scrollV = 0;
    this.showBands();
  }

  /**
   * An update can arrive before anything is selected, hence the check.
   */
  private showBands(): void {
    if (this.chosen) showRecords(this.list, bandsOf(this.chosen.id), this.none);
  }

  private showRanking(): void {
    const { chosen } = this;
    if (!chosen) return;
    // The standings are looked up at each call, so the popup can pick up a reply that arrives
    // later. It stays with the ranking held in the local `chosen`, even if the selection changes.
    const ranking = () => PaiHangData.instance.of(chosen.id);
    RankingPopup.instance.show({
      ...POPUP,
      title: lang(POPUP.title, titleOf(chosen.id)),
      rows: () => ranking()?.list ?? [],
      // Undefined until standings are known. After that, a player without an entry gets
      // `ownPlace(0)`.
      own: () => ranking() && (ranking()?.myPaiMing ?? ownPlace(0)),
      value: ({ value }) => (value ? valueText(chosen.id, value) : ''),
      reward: (rank) => bandOf(chosen.id, rank)?.reward,
    });
  }
}
