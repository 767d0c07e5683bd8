/*
 * Shows a knockout bracket and keeps it up to date. `refresh` only sends a request. The answer
 * reaches the panel through `finalUpdate` on the shared contest data, and `showFinals` then
 * redraws heads, marks, lines and the stage from there. A new request goes out when the panel is
 * created, when `openState` changes, when a stage's countdown ends, and repeatedly while the
 * server is late.
 */
import { hear, watch, whileSeen } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { bandsOf } from '../../core/tables/HDRankRewardDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { LiaoTianWordPanel } from '../../social/chat/LiaoTianWordPanel';
import { Channel, openChat } from '../../social/chat/openChat';
import { countdown } from '../../ui/countdown';
import { tint } from '../../ui/kit';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { BandPopup } from '../../ui/rankings/BandPopup';
import { placeOf, type Spot } from './bracket';
import { CrossFinalEvent, CrossWatchEvent } from './CrossEvents';
import { CrossMatchMark } from './CrossMatchMark';
import { CrossServiceData, FINAL, Stage } from './CrossServiceData';
import { CrossZonePanel } from './CrossZonePanel';
import { HeadPic } from './HeadPic';
import { CrossFinalPanelSkin } from './skins';
import { zoneRuns } from './zones';

const PLAYERS = 16;
/** Scale and middle of the players' heads at both sides. */
const HEAD = { scale: 0.56, x: 34, y: 38 };
/**
 * Rounds until one player is left: 16, 8, 4, 2, 1. This must fit `PLAYERS`, because the number of
 * marks and the length of the ways are computed from both.
 */
const LEVELS = 4;
const REWARDS = 201;
const RULES = 1005247;
/** Texts. The names of the rounds come after `CHAMPION`, and those of a round's stages start at `STAGES`. */
const [CHAMPION, STAGES] = [1005229, 1005212];
/** ms between two requests while the server is late with the next stage. */
const LATE = 2000;
const LINE = { plain: 0x8a6a52, won: 0xffd76a };

/**
 * Merges with the class below, so that the parts of the skin, such as `bracket` and `zoneLb`, are
 * typed as its fields.
 */
export interface CrossFinalPanel extends Parts<typeof CrossFinalPanelSkin> {}

/** The finals of a zone, with sixteen players and one winner. */
export class CrossFinalPanel extends UIComponent {
  static override readonly skin = CrossFinalPanelSkin;

  private readonly contest = CrossServiceData.instance;
  private readonly heads = Array.from({ length: PLAYERS }, () => new HeadPic());
  /**
   * The keys are level and slot with a space between them, and `showFinals` splits them again.
   */
  private readonly marks = new Map<string, CrossMatchMark>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [i, head] of this.heads.entries()) {
      const { x, y } = placeOf(0, i);
      Object.assign(head, { x: x - HEAD.x, y: y - HEAD.y, scaleX: HEAD.scale, scaleY: HEAD.scale });
      this.bracket.addChild(head);
    }
    // Each level has half as many matches as the one before: 8 + 4 + 2 + 1 makes 15 marks.
    for (let level = 1; level <= LEVELS; level++)
      for (let slot = 0; slot < PLAYERS / 2 ** level; slot++) this.addMark(level, slot);
    const ticker = LiaoTianWordPanel.instance;
    this.chat.addChild(ticker);
    this.chatBtn.on('tap', () => openChat(Channel.world));
    this.zoneBtn.on('tap', () => CrossZonePanel.instance.show());
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 5));
    this.rewardBtn.on('tap', () =>
      BandPopup.instance.show({ title: 1006407, note: 1005261, bands: bandsOf(REWARDS) }),
    );
    watch(this, this.contest, 'finalUpdate', this.showFinals);
    hear(this, this.contest, 'openState', this.refresh);
    whileSeen(this, LATE, () => {
      if (this.contest.isLate) this.refresh();
    });
  }

  override create(): void {
    super.create();
    this.refresh();
  }

  private refresh(): void {
    dispatch(new CrossFinalEvent({ zone: this.contest.finalZone }));
  }

  private addMark(level: number, slot: number): void {
    const mark = new CrossMatchMark();
    const { x, y } = placeOf(level, slot);
    Object.assign(mark, { x: x - 25, y: y - 25 });
    mark.on('tap', () => {
      // The match is looked up at the tap, not when the mark is made, since the pairing can change
      // with every answer. Without a match the tap does nothing. `getPids` takes the slot first,
      // while `placeOf` takes the level first.
      const match = this.contest.getPids(slot, level);
      if (match) dispatch(new CrossWatchEvent(match));
    });
    this.marks.set(`${level} ${slot}`, mark);
    this.bracket.addChild(mark);
  }

  private showFinals(): void {
    const { contest } = this;
    const { finalZone, finalRange, champion } = contest;
    this.zoneLb.text = zoneRuns(finalZone, finalRange);
    this.timeLb.text = [{ text: lang(1005206), bold: true }, { text: lang(1005227) }];
    this.zoneBtn.visible = finalZone > 0;
    this.zoneBtn.label = lang(1005277, finalZone);
    this.campionLb.text = champion?.name ?? lang(1005209);
    this.head.noNameData = champion;
    // Positions in the contest count from 1, the heads from 0.
    for (const [i, head] of this.heads.entries()) head.data = contest.getVoByPos(i + 1);
    for (const [key, mark] of this.marks) {
      const [level = 0, slot = 0] = key.split(' ').map(Number);
      const match = contest.getPids(slot, level);
      mark.show(match && contest.markOf(match));
    }
    this.drawWays();
    // Zone 0 has neither a stage text nor a zone button.
    if (finalZone > 0) this.showStage();
  }

  /** Draws the way of each player to the final, and over it how far they have come. */
  private drawWays(): void {
    const { contest, lines } = this;
    lines.clear();
    // Two passes, so that the won ways lie on top. In a single pass, the plain way of a later
    // player would cover the parts that he shares with a winner. An empty position still gets its
    // plain way, but no won one.
    for (const isWon of [false, true])
      for (let pos = 1; pos <= PLAYERS; pos++) {
        const player = contest.getVoByPos(pos);
        const steps = isWon ? (player ? contest.wayOf(player) : 0) : LEVELS;
        for (let level = 0; level < steps; level++) {
          // Halving the position finds the slot on each level. Position 6 starts in slot 5, then
          // goes through slots 2, 1, 0 and 0.
          const from = placeOf(level, Math.floor((pos - 1) / 2 ** level));
          const to = placeOf(level + 1, Math.floor((pos - 1) / 2 ** (level + 1)));
          lines.line(corner(from, to), isWon ? 5 : 3, isWon ? LINE.won : LINE.plain);
        }
      }
  }

  private showStage(): void {
    const { round, state, stageEnd, champion } = this.contest;
    // Round 0 has its own text. Round 2, for example, takes 1005231, and once there is a champion
    // the text is `CHAMPION` itself.
    const name = lang(round === 0 ? 1005228 : champion ? CHAMPION : CHAMPION + round);
    const before = lang(1005207) + name;
    // In these cases there is no next stage to wait for, so the label gets a fixed text and no
    // countdown.
    if (round === 0 || champion || (round === FINAL && state === Stage.settled)) {
      countdown(this.roundLb, 0);
      this.roundLb.text = before;
      return;
    }
    countdown(this.roundLb, stageEnd, {
      before: `${before}　${lang(STAGES - 1 + state)} `,
      color: tint.gain,
      // The end of a stage is only known by the clock here, so the server is asked for the next
      // one. If it has none yet, the repeated request in `childrenCreated` takes over while
      // `isLate` holds.
      onEnd: () => this.refresh(),
    });
  }
}

/** A line that runs sideways first, then up or down. */
const corner = (from: Spot, to: Spot) => [from.x, from.y, to.x, from.y, to.x, to.y];
