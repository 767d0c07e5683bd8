import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { CreateRoleEvent } from '../../core/net/LoginEvents';
import { checkText } from '../../core/text/checkText';
import { Component, type Parts, resources, stopTweens, tween } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { MovieClip } from '../../ui/anim/MovieClip';
import { Scene } from '../../ui/managers/Scene';
import { NameDefinition } from './NameDefinition';
import { CreateRoleSkin } from './skins';

const GROUND = 430;
const MIDDLE = 320;
const MOVE = 200;
const ASIDE = 0.4;
/** The scale of the chosen figure, and of the other one, which waits behind a pillar. */
const [NEAR, FAR] = [1.12, 0.86];
/** Distance from a portrait's corner to its middle. */
const GLOW = 54;

/** The screen on which a new player creates their character. */
export class CreateRoleScene extends Scene {
  override create(): void {
    super.create();
    this.fit();
    this.addChild(new CreateRole());
    resources.loadAhead('guide');
    if (Channel.VERSION(Channel.PF_TARN)) Channel.startFun('arriveCreateRoleLog');
  }

  override reset(): void {
    AutoUtil.removeAll(this);
  }
}

export interface CreateRole extends Parts<typeof CreateRoleSkin> {}

/** Two figures to choose from, and a name that the player can type or have drawn at random. */
export class CreateRole extends Component {
  static override readonly skin = CreateRoleSkin;

  /** 0 is the man, 1 the woman. */
  roleid = 0;
  private readonly figures = [new MovieClip('juese0'), new MovieClip('juese1')] as const;
  private readonly glow = new FrameMovieClip('hero_refine_mc', undefined, -1);

  protected override childrenCreated(): void {
    Object.assign(this.glow, { scaleX: 1.5, scaleY: 1.5 });
    for (const child of [this.glow, ...this.figures]) this.addChildAt(child, this.indexOf(this.halo) + 1);
    for (const figure of this.figures) Object.assign(figure, { y: GROUND, touchEnabled: false });
    this.choose(0, 0);
    this.role0.on('tap', () => this.choose(0));
    this.role1.on('tap', () => this.choose(1));
    this.randomBtn.on('tap', this.throwName, this);
    this.startBtn.on('tap', this.start, this);
  }

  private throwName(): void {
    this.account.text = NameDefinition.instance.getRandomName(this.roleid);
  }

  /** Moves the chosen figure into the middle, and the other one aside. */
  private choose(roleid: number, ms = MOVE): void {
    this.roleid = roleid;
    this.throwName();
    const edge = roleid === 0 ? Common.stageWidth : 0;
    this.figures.forEach((figure, i) => {
      const chosen = i === roleid;
      if (chosen) figure.gotoAndPlay('daiji', 0, 0);
      else figure.stop();
      stopTweens(figure);
      const size = chosen ? NEAR : FAR;
      const place = { x: chosen ? MIDDLE : edge, alpha: chosen ? 1 : ASIDE, scaleX: size, scaleY: size };
      if (ms) tween(figure).to(place, ms);
      else Object.assign(figure, place);
    });
    const portrait = roleid === 0 ? this.role0 : this.role1;
    Object.assign(this.glow, { x: portrait.x + GLOW, y: portrait.y + GLOW });
  }

  private start(): void {
    const name = this.account.text.trim().replace(' ', '');
    this.account.text = name;
    if (name) checkText(name, (checked) => dispatch(new CreateRoleEvent(checked, this.roleid)));
  }
}
