import { everySecond, watch } from '../../core/mvc/life';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { answerFinger, Component, type Parts } from '../../engine';
import { ShiChangData } from '../ShiChangData';
import { doorOf } from './doors';
import { TownPlaceSkin } from './placeSkins';
import type { Place } from './places';

/** Height above the foot of a building at which somebody in its door speaks, in points. */
const MOUTH = 96;
/**
 * The bubble opens to the left, away from the customers. Buildings nearer to the left edge of the land than this have
 * no room for that.
 */
const TO_THE_LEFT = 250;

export interface TownPlace extends Parts<typeof TownPlaceSkin> {}

/** A building of the town with its sign, and with the hints that call the player to it. */
export class TownPlace extends Component {
  static override readonly skin = TownPlaceSkin;

  private readonly door = doorOf(this.site);
  private said = '';

  constructor(readonly site: Place) {
    super();
    const { x, y, width, height, pic, call } = site;
    Object.assign(this, { x, y, touchThrough: true });
    Object.assign(this.pic, { source: `273_json.${pic}`, x: -width / 2, y: -height, width, height });
    this.nameLb.text = lang(site.name);
    this.call.y = 12 - call;
    this.works.y = -height / 2;
    this.bubble.y = -MOUTH;
    this.on('begin', () => answerFinger(this.pic));
    this.on('tap', this.enter, this);
    everySecond(this, this.update);
    watch(this, ShiChangData.instance, ['update', 'machupdate', 'raised'], this.update);
  }

  /** Does what a tap does: opens the building, or tells why it is closed. */
  enter(): void {
    if (!FunVo.checkCondition(this.site.fun ?? 0)) return;
    this.say('');
    this.door.open();
  }

  /** Shows a padlock on a closed building, the level on an open workshop, and the hints. */
  private update(): void {
    const { door } = this;
    const isOpen = FunVo.isOpen(this.site.fun ?? 0);
    const level = isOpen ? (door.level?.() ?? 0) : 0;
    this.suo.visible = !isOpen;
    this.lvBg.visible = this.lv.visible = level > 0;
    this.lv.text = String(level);
    this.call.show(isOpen ? door.calls?.() : '');
    this.better.show(isOpen && door.canRaise?.() ? 'shengjitb' : '');
    this.pic1.visible = isOpen && !!door.dot?.();
    if (door.says) this.say(isOpen && door.says() ? lang(door.says()) : '');
  }

  /** Shows builders at work for a moment. */
  build(then: () => void): void {
    this.works.flash('jianzhaotishi', { onEnd: then });
  }

  /** Somebody in the door says the text until another one is set. An empty text ends it. */
  say(text: string): void {
    if (text === this.said) return;
    this.said = text;
    const side = this.site.x > TO_THE_LEFT ? 'left' : 'right';
    if (text) this.bubble.say(text, Number.POSITIVE_INFINITY, side);
    else this.bubble.hush();
  }
}
