import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { bandsOf } from '../../core/tables/HDRankRewardDefinition';
import { lang } from '../../core/text/lang';
import { serverTime } from '../../core/time/serverDay';
import { cancel, type Parts, resources } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { clipFiles } from '../../ui/anim/loadAll';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { BandPopup } from '../../ui/rankings/BandPopup';
import { sellTries } from '../../ui/tries/tries';
import { CrossDrawBoxEvent, CrossMatchEvent, CrossServiceEvent } from './CrossEvents';
import { CrossRankPanel } from './CrossRankPanel';
import { CrossServiceData } from './CrossServiceData';
import { FIGHTS, lineUpTeams } from './fights';
import { CrossSelectPanelSkin } from './skins';
import { zoneRuns } from './zones';

const LORD = 'zhugong_l';
const REWARDS = 200;
const RULES = 1005241;
const SEARCHING = 1005205;
const MONDAY = 1;
/** The search for an opponent: several shapes pass, then the opponent shows for a moment. Times are in ms. */
const SEARCH = { shapes: 12, each: 120, until: 1700, seen: 1500 };
const SHAPES = Array.from({ length: 5 }, (_, i) => `juese${i}_png`);

export interface CrossSelectPanel extends Parts<typeof CrossSelectPanelSkin> {}

/** The selection: fights against players of other servers, for points and a place in the ranking. */
export class CrossSelectPanel extends UIComponent {
  static override readonly skin = CrossSelectPanelSkin;

  private readonly contest = CrossServiceData.instance;
  private steps: number[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { contest } = this;
    this.btn.on('tap', () => dispatch(new CrossMatchEvent()));
    sellTries(this.addBtn, FIGHTS);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 5));
    this.rankBtn.on('tap', () => CrossRankPanel.instance.show());
    this.rewardBtn.on('tap', this.showRewards, this);
    this.box.on('tap', this.openBox, this);
    watch(this, contest, 'update', this.showStanding);
    watch(this, contest, ['update', 'buyupdate'], this.showFights);
    watch(this, contest, ['update', 'drawUpdate'], this.showBox);
    hear(this, contest, 'matchChange', this.search);
    // The next selection begins together with the finals.
    hear(this, contest, 'openState', () => dispatch(new CrossServiceEvent()));
  }

  override create(): void {
    super.create();
    this.rest();
    // Loads the shapes now. During the search they pass too quickly to wait for them.
    for (const shape of SHAPES) resources.load(shape);
    dispatch(new CrossServiceEvent());
  }

  /** Shows only the player's lord, and ends a search. */
  private rest(): void {
    for (const step of this.steps.splice(0)) cancel(step);
    this.touchChildren = true;
    this.rival.visible = this.shape.visible = false;
    this.role.show(LORD);
    this.showNote();
  }

  private showNote(): void {
    this.note.visible = true;
    this.note.text = lang(this.contest.isPrimary > 0 ? 1005204 : 1005225);
  }

  private showStanding(): void {
    const { zone, zoneRange, score, rank } = this.contest;
    this.zoneLb.text = zoneRuns(zone, zoneRange);
    this.scoreLb.text = [{ text: lang(1005203), bold: true }, { text: String(score) }];
    const place = rank > 0 ? String(rank) : lang(1003525);
    this.placeLb.text = [{ text: `${lang(1005222)}：`, bold: true }, { text: place }];
    if (this.steps.length === 0) this.showNote();
  }

  private showFights(): void {
    const { challengeNum, isPrimary } = this.contest;
    const takesPart = isPrimary > 0;
    this.btn.enabled = takesPart && challengeNum > 0;
    this.btn.label = lang(takesPart ? 1002308 : 1005285);
    this.closedLb.visible = !takesPart;
    this.closedLb.text = lang(serverTime().weekday === MONDAY ? 1005284 : 1005286);
    this.count.text = lang(1002309, challengeNum);
  }

  private showBox(): void {
    const { nextBox, isBoxReached, useChallengeNum } = this.contest;
    this.opening.visible = isBoxReached;
    this.chest.visible = !isBoxReached;
    this.chest.source = nextBox ? 'ui_json.ui_box3' : 'ui_json.ui_box3s';
    this.boxLb.text = nextBox ? lang(1005226, useChallengeNum, nextBox.value) : lang(1004202);
  }

  private openBox(): void {
    const { nextBox, isBoxReached } = this.contest;
    if (!nextBox) return;
    if (isBoxReached) dispatch(new CrossDrawBoxEvent({ idx: nextBox.level }));
    else ShowRwPanel1.instance.show(nextBox.reward);
  }

  private showRewards(): void {
    BandPopup.instance.show({
      title: 1006407,
      note: 1005221,
      bands: bandsOf(REWARDS),
      own: () => ({ rank: this.contest.rank }),
    });
  }

  /** Lets shapes of heroes pass until one of them becomes the opponent. Then the player lines up the teams. */
  private search(): void {
    this.rest();
    this.touchChildren = false;
    this.note.text = lang(SEARCHING);
    this.role.show('');
    this.shape.visible = true;
    // Loads the opponent's figure meanwhile.
    const rival = AutoUtil.getMovieClipLH(this.contest.energyInfo?.pictureId ?? 0);
    for (const file of clipFiles(rival)) resources.load(file);
    let last = 0;
    for (let n = 0; n < SEARCH.shapes; n++)
      this.step(n * SEARCH.each, () => {
        // Never the same shape twice in a row.
        last = (last + 1 + Math.floor(Math.random() * (SHAPES.length - 1))) % SHAPES.length;
        this.shape.source = SHAPES[last]!;
      });
    this.step((SEARCH.shapes - 1) * SEARCH.each, () => EffectUtil.playMc('recruit_light', 320, 600, this));
    this.step(SEARCH.until, () => {
      this.showRival();
      // The time counts from here, so that a player who was elsewhere still sees the opponent first.
      this.step(SEARCH.seen, () => {
        lineUpTeams();
        // A player who comes back without a fight sees only their lord again.
        later(this, 0, this.rest);
      });
    });
  }

  private step(ms: number, act: () => void): void {
    this.steps.push(later(this, ms, act));
  }

  private showRival(): void {
    const { energyInfo: rival } = this.contest;
    if (!rival) return;
    this.shape.visible = this.note.visible = false;
    this.rival.visible = true;
    this.role.show(AutoUtil.getMovieClipLH(rival.pictureId));
    this.head.noNameData = rival;
    this.nameLb.text = rival.name;
    this.zdl.text = AutoUtil.getNumberStr(rival.fighting ?? 0);
  }
}
