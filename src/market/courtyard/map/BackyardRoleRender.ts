import { everyFrame, whileOnStage } from '../../../core/mvc/life';
import { tuningList } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { type Container, Picture, resources, Shape, stopTweens, tween } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { Figure } from '../../../ui/anim/Figure';
import { SpeechBubble } from '../../../ui/anim/SpeechBubble';
import { tint } from '../../../ui/kit';
import { Stage } from '../bydRoleVo';

/** Scale of a guest. Heroes are larger elsewhere, but the courtyard is wide. */
const SIZE = 0.62;
/** How far below its position a guest's feet are. */
export const FEET = 45 * SIZE;
const FADE = 500;

/** Above the guest's head: the building to go to, or a ring while the desk looks for one. */
const SIGN = { x: -17, y: -104, size: 34 };
const RING = { radius: 17, ms: 1500, color: tint.gain, ground: tint.shadow };

/** Tuning value: how many guests in a hundred say nothing, on their way in and on their way out. */
const SILENT = 442;
const [COMING, GOING] = [1008273, 1008278];
const LINES = 5;
const TALK = 3000;
const MOUTH = { x: 12, y: -46 };

/** A guest on the way through the courtyard. */
export class BackyardRoleRender extends Figure {
  private readonly sign = this.addChild(new Picture());
  private readonly ring = this.addChild(new Shape());
  /** How much of the ring is filled, from 0 to 1. */
  private filled = 0;

  private readonly words = new SpeechBubble();

  /** The guest's speech bubble shows in `air`, above the names of the buildings. */
  constructor(
    readonly pid: number,
    air: Container,
  ) {
    super();
    this.scale = SIZE;
    const look = RoleData.instance.getHero(pid)?.pic;
    this.show(look);
    // Loaded ahead: the portrait shows for only a second when the guest goes into a building.
    if (look) resources.load(`${look}_5_png`, () => {});
    Object.assign(this.sign, { ...SIGN, width: SIGN.size, height: SIGN.size, visible: false });
    this.ring.x = SIGN.x + SIGN.size / 2;
    this.ring.y = SIGN.y + SIGN.size / 2;
    whileOnStage(
      this,
      () => air.addChild(this.words),
      () => this.words.detach(),
    );
    everyFrame(this, this.carryWords);
  }

  private carryWords(): void {
    this.words.keepInView();
    this.words.x = this.x + (this.words.side === 'left' ? -MOUTH.x : MOUTH.x);
    this.words.y = this.y + MOUTH.y;
  }

  /** Shows the building that the guest goes to; none for 0. */
  showTypeImg(group: number): void {
    this.sign.visible = group > 0;
    if (group > 0) this.sign.source = `271_json.271_grp${group}`;
  }

  /** Fills a ring while the desk looks for a service. */
  showLoadingEff(): void {
    this.loaded = 0;
    tween<BackyardRoleRender>(this)
      .to({ loaded: 1 }, RING.ms)
      .call(() => this.ring.clear());
  }

  get loaded(): number {
    return this.filled;
  }
  set loaded(share: number) {
    const { radius, color, ground } = RING;
    this.filled = share;
    this.ring
      .clear()
      .circle(0, 0, radius, ground, 0.7)
      .sector(0, 0, radius - 3, -90, -90 + 360 * share, color);
  }

  /** Makes the guest say something now and then. */
  showDialogue(stage: Stage): void {
    const isComing = stage < Stage.served;
    const silent = tuningList(SILENT)[isComing ? 0 : 1] ?? 0;
    if (Math.floor(Math.random() * 100) < silent) return;
    this.words.say(lang((isComing ? COMING : GOING) + Math.floor(Math.random() * LINES)), TALK);
  }

  /** Fades out, then leaves the map. */
  vanish(): void {
    this.showTypeImg(0);
    stopTweens(this);
    tween<BackyardRoleRender>(this)
      .to({ alpha: 0 }, FADE)
      .call(() => this.detach());
  }
}
