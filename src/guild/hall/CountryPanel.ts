/*
 * Runs the guild's home. A table of buildings ties each picture and sign to its gate, its red dot
 * and the window behind it, and one loop serves the taps, one the padlocks and one the dots.
 * Watchers on `CountryData` redraw the parts that a change touches, while taps open windows or
 * send events. The list of guilds to join lies in the same panel, and `showGuild` switches between
 * the two.
 */
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel, withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { lang } from '../../core/text/lang';
import { type Button, Component, type Parts, type Picture } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { AutoUtil } from '../../ui/AutoUtil';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { CountryJxData } from '../affairs/CountryJxData';
import { CountryData, Post } from '../CountryData';
import { CountryQiandRwEvent } from '../CountryEvents';
import { CountryRhPanel } from '../members/CountryRhPanel';
import { CountryTrialData } from '../trial/CountryTrialData';
import { enterTrial } from '../trial/enterTrial';
import { CountryWorkData } from '../work/CountryWorkData';
import { sellEnergy } from '../work/jobs';
import { CountryGgaoPanel } from './CountryGgaoPanel';
import { CountryPanelSkin } from './skins';

/** Tuning value: the energy for guild work on a new day. */
const ENERGY = 147;
const RULES = { text: 1005055, places: 7 };
const [ALREADY_TAKEN, NO_WAR] = [100251, 100225];

const guild = () => CountryData.instance;

/**
 * One row of the table. The picture and the sign are two places to tap for the same building.
 */
interface Building {
  picture: Picture;
  sign: Button & { bg1: Picture; note: Picture };
  /** The function that has to be open. */
  gate: number;
  /**
   * Whether something waits inside. It is asked after the gate, so a closed building has no dot.
   */
  calls(): boolean;
  enter(): void;
}

export interface CountryPanel extends Parts<typeof CountryPanelSkin> {}

/** The guild's home with its buildings. A player without a guild sees the guilds to join instead. */
export class CountryPanel extends Component {
  static override readonly skin = CountryPanelSkin;

  /**
   * Field initialisers run right after `super()`, so the skin's parts have to exist by then.
   * `childrenCreated` reads this table and so must not run before the constructor has got this
   * far.
   */
  private readonly buildings: readonly Building[] = [
    {
      picture: this.countryGZhBtn1,
      sign: this.countryGZhBtn,
      gate: Fun.guild,
      calls: () => CountryJxData.instance.setNote1() || CountryJxData.instance.setNote3(),
      enter: () => openWindow(Constants.UI_ID_COUNTRY_DATING),
    },
    {
      picture: this.shopBtn1,
      sign: this.shopBtn,
      gate: Fun.guildShop,
      calls: () => guild().shopCalls,
      enter: () => openWindow(Constants.UI_ID_COUNTRY_SHOP),
    },
    {
      picture: this.countryTestBtn1,
      sign: this.countryTestBtn,
      gate: Fun.guildTrial,
      calls: () => CountryTrialData.instance.setNoteTrialBtn(),
      enter: enterTrial,
    },
    {
      picture: this.workBtn1,
      sign: this.workBtn,
      gate: Fun.guild,
      calls: () => CountryWorkData.instance.setNote2(),
      enter: () => withPanel('CountryWorkPanel', (jobs) => jobs.show()),
    },
  ];

  protected override childrenCreated(): void {
    // Both parts of a building do the same, and `enter` runs only if `checkCondition` lets the
    // player through.
    for (const { picture, sign, gate, enter } of this.buildings)
      for (const part of [picture, sign]) part.on('tap', () => FunVo.checkCondition(gate) && enter());
    // The war has no row in the table: its two parts answer a tap with a message, and it gets no
    // gate, padlock or dot here.
    for (const part of [this.countryPVPBtn1, this.countryPVPBtn])
      part.on('tap', () => ErrorCode.addCode(NO_WAR));
    this.gonggBtn.on('tap', () => CountryGgaoPanel.instance.show());
    this.mc.on('tap', this.signIn, this);
    this.gmPic.on('tap', () => CountryRhPanel.instance.show());
    this.img.on('tap', () => panel('ShowRewardPanel')?.show(GoodsDefinition.instance.getVo('devote')));
    this.img0.on('tap', () => panel('ShowRewardPanel')?.show(GoodsDefinition.instance.getVo('work')));
    sellEnergy(this.addBtn);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.places));
    this.backBtn.on('tap', () => Common.scene.showScene(Constants.SCENE_ID_HOME));
    this.mainBtn.on('tap', toMainScreen);
    watch(this, guild(), 'update', this.showGuild);
    watch(this, guild(), ['work', 'devote'], this.showCounters);
    // The dots depend on more than the guild's data, for example on jobs and the trial, so the
    // redraw goes through `whenDotsMayChange`. The returned function also serves the watcher
    // below.
    const dotsMayChange = whenDotsMayChange(this, this.showDots);
    watch(this, guild(), ['update', 'devote', 'work'], dotsMayChange);
    watch(this, guild(), 'ghggupdate', this.showNews);
  }

  /** Runs at each visit. */
  show(): void {
    // This matters to members too. `refresh` sends a `CountryEvent`, and its answer brings the
    // guild's data up to date. It also ends a search left from the last visit.
    this.groupAll.refresh();
  }

  private showGuild(): void {
    const { addGhBol, countryInfo, countrylv, post } = guild();
    // Before the first answer, the client does not know whether the player has a guild.
    this.group.visible = !addGhBol && !!countryInfo;
    // While `addGhBol` is false and `countryInfo` is missing, neither the home nor the list is
    // shown.
    this.groupAll.visible = addGhBol;
    // `countryInfo` is missing for a player without a guild, so the labels fall back to empty
    // text.
    const { name = '', prefixNameSid = '' } = countryInfo ?? {};
    this.lb.text = `${lang(1008417)}${name}`;
    this.lb0.text = `${lang(1008418)}${countrylv}`;
    this.lb1.text = `${lang(1008419)}s${prefixNameSid}`;
    // Posts are ordered numbers, so this covers the deputies and the leader.
    this.gmPic.visible = post >= Post.deputy;
    for (const { sign, gate } of this.buildings) sign.bg1.visible = !FunVo.isOpen(gate);
    // An update can also change who leads, and the mark for news depends on that.
    this.showNews();
  }

  private showNews(): void {
    // The leader writes the notice and needs no call to read it.
    this.mc5.visible = guild().ghggStrBol && !guild().isLeader;
  }

  private showCounters(): void {
    this.work.text = `${AutoUtil.getNumberStr(guild().work)}/${tuning(ENERGY)}`;
    this.devote.text = AutoUtil.getNumberStr(guild().devote);
  }

  private showDots(): void {
    for (const { sign, gate, calls } of this.buildings) sign.note.visible = FunVo.isOpen(gate) && calls();
    this.gmPic.note.visible = guild().jrghList.length > 0;
    // The figure to tap for the daily sign-in disappears together with its dot once the player has
    // signed in.
    this.mc.visible = this.note.visible = !guild().qiandaoRW;
  }

  private signIn(): void {
    // A tap can still arrive after the sign-in was recorded. It gets a message and no second
    // request.
    if (guild().qiandaoRW) ErrorCode.addCode(ALREADY_TAKEN);
    else dispatch(new CountryQiandRwEvent());
  }
}
