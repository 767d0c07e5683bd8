/*
 * Shows one round of the war as up to four cities joined by lines, with one main button whose text
 * and action follow the stage. `create` asks for the war, and changes in `CountryWarData` lead to
 * `showWar`, which goes on to `showNumber` and `showRound`. The arrows only change `war.showRound`
 * and draw again, without a new request. `war.round` is the present round and `war.showRound` the
 * one on screen, so much of the drawing depends on whether the two are equal.
 */
import { everySecond, hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { countdown } from '../../ui/countdown';
import { tint } from '../../ui/kit';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CountryWarCountryPanel } from './CountryWarCountryPanel';
import { CountryWarData, PAIRS, WarStage } from './CountryWarData';
import { CountryWarEvent, CountryWarSignEvent } from './CountryWarEvents';
import { CountryWarGamePanel } from './CountryWarGamePanel';
import { CountryWarRewardPanel } from './CountryWarRewardPanel';
import { CountryWarRollPanel } from './CountryWarRollPanel';
import { CountryWarPanelSkin } from './skins';

/** Tuning value: the player level from which a player can sign up. */
const LEVEL = 145;
const RULES = { id: 1005262, words: 10 };
/**
 * Countdown texts by the value of `war.stage`. A stage without an entry has no countdown.
 */
const UNTIL: Record<number, number> = { 1: 1006502, 2: 1006559, 3: 1006560 };
/** Text of the main button in each stage. */
const ACTIONS = { none: 1006509, signUp: 1006508, number: 1006513, watch: 1006512, over: 1006561 };
/**
 * Offset from the position of a city to the point where its lines end. `showPair` also derives its
 * limit for diagonals from `x`.
 */
const CITY = { x: 75, y: 70 };

export interface CountryWarPanel extends Parts<typeof CountryWarPanelSkin> {}

/** The map with the servers and the match-ups of a round. The player signs up here. */
export class CountryWarPanel extends UIComponent {
  static override readonly skin = CountryWarPanelSkin;

  private readonly war = CountryWarData.instance;
  private readonly cities = [this.country0, this.country1, this.country2, this.country3];
  private readonly marks = [this.watch0, this.watch1];
  private readonly marches = [this.march0, this.march1];

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { war } = this;
    // The place in `cities` is also the place in `countryList`. A city without a server is hidden,
    // so a tap finds an entry.
    for (const [spot, city] of this.cities.entries())
      city.on('tap', () => CountryWarCountryPanel.instance.show(war.countryList[spot]!.id));
    // The pair is looked up at the tap, because the same two signs serve every round. A sign is
    // visible only if both servers of its pair were found.
    for (const [n, mark] of this.marks.entries())
      mark.on('tap', () => CountryWarGamePanel.instance.show(war.pairsOf(war.showRound)[n]!.teamId));
    this.leftBtn.on('tap', () => this.turn(-1));
    this.rightBtn.on('tap', () => this.turn(1));
    this.btn.on('tap', this.act, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.id, RULES.words));
    this.rewardBtn0.on('tap', () => CountryWarRewardPanel.instance.show(1));
    this.rewardBtn1.on('tap', () => CountryWarRewardPanel.instance.show(2));
    watch(this, war, ['update', 'stageChange'], this.showWar);
    watch(this, war, 'seqNum', this.showNumber);
    // The push of a new stage has neither the winners nor the next match-ups, so the war is loaded again.
    hear(this, war, 'stage', this.ask);
    everySecond(this, this.showLive);
  }

  override create(): void {
    super.create();
    this.ask();
  }

  private ask(): void {
    dispatch(new CountryWarEvent());
  }

  /**
   * False while `update` is 0. Until then the main button and the texts for an absent war stay
   * away, so that waiting does not look like an empty war.
   */
  private get isKnown(): boolean {
    return this.war.update > 0;
  }

  /**
   * Does not check the range itself. The arrows are hidden at the first and at the present round,
   * which keeps `showRound` between them.
   */
  private turn(by: number): void {
    this.war.showRound += by;
    this.showRound();
  }

  private showWar(): void {
    const { war } = this;
    // Each update brings the player back to the present round. This must come before the call of
    // `showRound`, which reads the value.
    war.showRound = war.round;
    const isOn = war.countryList.length > 0;
    this.map.visible = isOn;
    this.none.visible = this.isKnown && !isOn;
    this.title.text = isOn ? lang(1006501, war.season, war.round) : lang(1006558);
    this.showNumber();
    this.showRound();
  }

  private showNumber(): void {
    const { war } = this;
    const { stage, seqNum } = war;
    const isOn = war.countryList.length > 0;
    // A `seqNum` of 0 means that the player has no number yet, so a text stands in its place.
    this.number.text = isOn ? lang(1006506, seqNum || lang(1006507)) : '';
    this.btn.visible = this.isKnown;
    this.btn.enabled = isOn && (stage === WarStage.signUp || stage === WarStage.fighting);
    this.btn.label = lang(this.action());
  }

  private action(): number {
    const { countryList, stage, seqNum } = this.war;
    if (countryList.length === 0) return ACTIONS.none;
    if (stage === WarStage.signUp) return seqNum ? ACTIONS.number : ACTIONS.signUp;
    return stage === WarStage.over ? ACTIONS.over : ACTIONS.watch;
  }

  private act(): void {
    const { stage, seqNum, round, showRound } = this.war;
    if (stage === WarStage.fighting) {
      // During the fights the button leads to the player's own match-up. If there is none, it only
      // turns the map to the present round.
      const own = this.war.getNowTeamId();
      // Goes to the present round first, because the fights of an earlier one would show as decided.
      this.turn(round - showRound);
      if (own) CountryWarGamePanel.instance.show(own);
      return;
    }
    // The button is enabled only while signing up or fighting, so what follows is for signing up.
    // A player with a number sees it, one below the required level gets a message, and anyone else
    // signs up.
    if (seqNum) CountryWarRollPanel.instance.show();
    else if (Number(RoleData.instance.level) < tuning(LEVEL))
      ErrorCode.addLanguage(lang(1006563, tuning(LEVEL)));
    else dispatch(new CountryWarSignEvent());
  }

  /** Shows the round that the player has chosen. */
  private showRound(): void {
    const { war } = this;
    const { showRound, round, countryList } = war;
    // Rounds count from 1 and the array from 0, so round 1 has its time in entry 0.
    const start = countryList.length > 0 ? war.roundTime[showRound - 1] : undefined;
    this.leftBtn.visible = showRound > 1;
    this.rightBtn.visible = showRound < round;
    const between = this.isKnown ? lang(1006572) : '';
    const [month, day] = TimeUtil.getTimeString1(start ?? 0).split('/');
    this.round.text = start ? lang(1006505, Number(month), Number(day), showRound) : between;
    // Only the present round can have a countdown. An earlier round leaves this undefined, which
    // hides the label.
    const until = start && showRound === round ? UNTIL[war.stage] : undefined;
    this.time.visible = until !== undefined;
    if (until) countdown(this.time, war.stageEnd, { before: until });
    for (const [spot, city] of this.cities.entries()) {
      const server = countryList[spot];
      city.visible = !!server;
      if (!server) continue;
      city.label = lang(1006504, server.id, server.name);
      city.touchEnabled = showRound === round;
      city.own.visible = server.id === war.curCountryId;
      // Cleared here and set again by `showPair`, so this loop must run before the pairs are
      // drawn. Otherwise winners of the previous view would stay marked.
      city.won.visible = false;
    }
    this.lines.clear();
    for (let n = 0; n < PAIRS; n++) this.showPair(n);
    this.showLive();
  }

  /** Draws a line between two servers that meet, with the sign that leads to their fights. */
  private showPair(n: number): void {
    const { war } = this;
    const pair = war.pairsOf(war.showRound)[n];
    const mark = this.marks[n]!;
    const march = this.marches[n]!;
    const spotOf = (id?: number) => war.countryList.findIndex((server) => server.id === id);
    // A server that is not in the list gives -1, and `cities[-1]` is undefined. The line is then
    // left out.
    const [from, to] = [spotOf(pair?.atkCountryId), spotOf(pair?.defCountryId)].map((i) => this.cities[i]);
    // Signs show for earlier rounds, and for the present one as soon as its stage is past the
    // preparation. Visibility is set before the early return, so signs from another round do not
    // stay behind.
    mark.visible = !!from && !!to && (war.showRound < war.round || war.stage > WarStage.preparing);
    march.visible = !!from && !!to && !war.isPassRound();
    if (!from || !to) return;
    const [a, b] = [from, to].map(({ x, y }) => ({ x: x + CITY.x, y: y + CITY.y })) as [Point, Point];
    // The wide line lies below the narrow one and shows as an edge of 3 pixels on each side.
    this.lines.line([a.x, a.y, b.x, b.y], 12, tint.lacquer, 0.5);
    this.lines.line([a.x, a.y, b.x, b.y], 6, 0xe0482f, 0.9);
    // Diagonal lines cross in the middle, so their signs are further out.
    const isDiagonal = Math.min(Math.abs(b.x - a.x), Math.abs(b.y - a.y)) > CITY.x * 2;
    const part = isDiagonal ? 0.3 : 0.4;
    const [x, y] = [a.x + (b.x - a.x) * part, a.y + (b.y - a.y) * part];
    // The sign is placed by its corner, so half its size is taken off to centre it on the point.
    Object.assign(mark, { x: x - mark.width / 2, y: y - mark.height / 2 });
    // The angle runs from the attacker to the defender, in degrees. A defender straight below
    // gives 90.
    const rotation = (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
    Object.assign(march, { x, y, rotation });
    const winner = war.isPassRound() ? this.cities[spotOf(pair?.winCountryId)] : undefined;
    if (winner) winner.won.visible = true;
  }

  /**
   * Runs each second as well as after each redraw, so the signs follow the stage even when no
   * signal comes.
   */
  private showLive(): void {
    const { war } = this;
    const isLive = war.showRound === war.round && war.stage === WarStage.fighting;
    for (const mark of this.marks) mark.live.visible = isLive;
  }
}

interface Point {
  x: number;
  y: number;
}
