/*
 * Runs the garden page, with buildings that open other pages, a level bar, and heroes who walk and
 * talk. JiBanData drives the heroes: 'update' adds, removes and places them through showGarden,
 * and 'mainupdate' sends some of them walking through showMoves. Talking is a loop on a single
 * timer: create calls hush, which waits and calls speak, and speak leads back to hush. Walking and
 * talking both use the walkers that showGarden has made.
 */
import { Constants } from '../../core/Constants';
import { hear, later, watch, whileOnStage } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { MathUtil } from '../../core/util/MathUtil';
import { cancel, type Parts } from '../../engine';
import { waitsAt, whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { Backyard6500Event } from '../../market/courtyard/BackyardEvents';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { openWindow } from '../../ui/window/openWindow';
import { BanquetData } from '../banquet/BanquetData';
import { JiBanData } from '../JiBanData';
import { JiBanBolEvent, JiBanMainEvent } from '../JiBanEvents';
import { BondPage } from '../pages';
import { showGardenLevel } from './gardenLevel';
import { JiBanGiftPanel } from './JiBanGiftPanel';
import { JiBanRender } from './JiBanRender';
import { JiBanMainPanelSkin } from './skins';

const RULES = 1008258;
const RULE_LINES = 4;
/**
 * Equals the width of the hp bar in the skin, so a full bar covers its background exactly.
 */
const BAR = 286;

const SILENCE = 10_000;
const TALK = 5000;
const SHOWN = 4000;
/** Position of a hero's mouth, relative to the hero. */
const MOUTH = { x: 19, y: -78 };
const MIDDLE = 320;
/** The most heroes that walk at the same time. */
const LIVELY = 3;
/** The chances of each hero to speak, by the number of heroes. Only the three with the lowest ids speak. */
const TALKATIVE = [[], [100], [47, 53], [33, 33, 34]];
/** Heroes closer than this face each other. */
const COMPANY = { x: 120, y: 40 };

export interface JiBanMainPanel extends Parts<typeof JiBanMainPanelSkin> {}

/**
 * The page of the garden. Some of the player's heroes spend their day there, and its buildings lead to the other
 * pages.
 */
export class JiBanMainPanel extends UIComponent {
  static override readonly skin = JiBanMainPanelSkin;

  /**
   * Keyed by hero id. A hero who stays in the garden keeps the same figure from one update to the
   * next.
   */
  private walkers = new Map<number, JiBanRender>();
  /**
   * Handle of the one pending timer, which leads either to speak or to hush.
   */
  private talk = 0;
  private speaker: JiBanRender | undefined;

  /**
   * The initializer reads the buttons while the panel is constructed, so the parts must exist by
   * then. The dots are functions because their answers change and are needed afresh at each
   * refresh.
   */
  private readonly buildings = [
    {
      button: this.panelBtn1,
      gate: Fun.bondBattles,
      page: BondPage.battles,
      dot: () => JiBanData.instance.getNote(),
    },
    {
      button: this.panelBtn2,
      gate: Fun.bonds,
      page: BondPage.bonds,
      dot: () => JiBanData.instance.setNote2(),
    },
    {
      button: this.panelBtn3,
      gate: Fun.banquet,
      page: BondPage.banquet,
      dot: () => BanquetData.instance.setNote(),
    },
  ];

  override childrenCreated(): void {
    super.childrenCreated();
    for (const { button, gate, page } of this.buildings)
      button.on('tap', () => {
        if (FunVo.checkCondition(gate)) openWindow(Constants.UI_ID_JIBAN, page);
      });
    this.panelBtn4.on('tap', () => openWindow(Constants.UI_ID_BACKYARD));
    this.giftBtn.on('tap', () => JiBanGiftPanel.instance.show());
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, RULE_LINES));
    const data = JiBanData.instance;
    watch(this, data, 'update', this.showGarden);
    hear(this, data, 'mainupdate', this.showMoves);
    whenDotsMayChange(this, this.showBuildings);
    const watching = (isOpen: boolean) => dispatch(new JiBanBolEvent({ isOpen }));
    whileOnStage(
      this,
      () => watching(true),
      () => watching(false),
    );
  }

  override create(): void {
    tutorial.did('garden.open');
    dispatch(new JiBanMainEvent());
    // Requests the state of the courtyard, for the red dot on its door.
    dispatch(new Backyard6500Event());
    this.hush();
  }

  private showBuildings(): void {
    for (const { button, gate, dot } of this.buildings) {
      const isOpen = FunVo.isOpen(gate);
      button.lock.visible = !isOpen;
      // The dot of a locked building is not even computed.
      button.note.visible = isOpen && dot();
    }
    this.panelBtn4.lock.visible = !FunVo.isOpen(Fun.courtyard);
    this.panelBtn4.note.visible = waitsAt('garden.courtyard');
    this.giftBtn.giftNote.visible = JiBanData.instance.setNote3();
  }

  private showGarden(): void {
    showGardenLevel(this.giftLv, this.giftExp, this.hp, BAR);
    const { roleList } = JiBanData.instance;
    for (const [id, walker] of this.walkers) {
      // A hero who is no longer in roleList leaves the garden. Deleting the current entry during
      // the loop makes a Map skip none of the others.
      if (roleList[id]) continue;
      walker.detach();
      this.walkers.delete(id);
    }
    for (const [id, place] of Object.entries(roleList)) {
      const heroId = Number(id);
      const walker = this.walkers.get(heroId) ?? new JiBanRender(heroId);
      this.walkers.set(heroId, walker);
      this.heroes.addChild(walker);
      walker.stay(place);
    }
    this.sort();
  }

  /** Heroes lower on the screen are drawn in front. */
  private sort(): void {
    // Relies on addChild moving a child that is already there to the front: a hero at y 500 is
    // added before one at y 620, who then covers them.
    for (const walker of [...this.walkers.values()].sort((a, b) => a.y - b.y)) this.heroes.addChild(walker);
  }

  private showMoves(): void {
    for (const { heroId, x, y } of JiBanData.instance.rolePosList.slice(0, LIVELY)) {
      const walker = this.walkers.get(heroId);
      // The bubble does not follow a walking hero, so it is hidden as soon as its speaker sets
      // off. The timer keeps running, and the next silence starts when it ends.
      if (walker === this.speaker) this.bubble.hush();
      walker?.go({ x, y }, () => {
        this.sort();
        this.meet(walker);
      });
    }
  }

  /** Makes a hero and the one beside them face each other. */
  private meet(walker: JiBanRender): void {
    for (const other of this.walkers.values()) {
      const isNear = Math.abs(other.x - walker.x) < COMPANY.x && Math.abs(other.y - walker.y) < COMPANY.y;
      // The walker is in the map too and would otherwise meet themselves. The search stops at the
      // first neighbour found, even if another is closer.
      if (other === walker || !isNear) continue;
      walker.face(other);
      other.face(walker);
      return;
    }
  }

  private hush(): void {
    this.bubble.hush();
    this.speaker = undefined;
    // create can run while an earlier timer is pending. Without this, two loops of talking would
    // run side by side.
    cancel(this.talk);
    this.talk = later(this, SILENCE, this.speak);
  }

  private speak(): void {
    // The order by id ties each hero to a fixed chance. With five heroes the index is min(5, 3) =
    // 3, so the first three ids share 33, 33 and 34, and the other two stay silent.
    const ids = [...this.walkers.keys()].sort((a, b) => a - b);
    const chances = TALKATIVE[Math.min(ids.length, TALKATIVE.length - 1)]!;
    const speaker = this.walkers.get(MathUtil.draw(ids, chances) ?? 0);
    const line = speaker?.thought();
    if (speaker && line) {
      this.speaker = speaker;
      this.meet(speaker);
      // The bubble opens towards the middle of the screen. A speaker at x 400 gets it on the left,
      // at 400 - 19 = 381, and one at x 200 on the right, at 219.
      const side = speaker.x > MIDDLE ? 'left' : 'right';
      this.bubble.x = speaker.x + (side === 'left' ? -MOUTH.x : MOUTH.x);
      this.bubble.y = speaker.y + MOUTH.y;
      this.bubble.say(line, SHOWN, side);
      // The line is shown for 4 seconds, hush follows after 5, and the silence adds 10, so lines
      // start about 15 seconds apart. Without a speaker or a line, only the silence is repeated.
      this.talk = later(this, TALK, this.hush);
    } else this.hush();
  }
}
