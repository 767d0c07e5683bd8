import { Constants } from '../../../core/Constants';
import { everyFrame, everySecond, hear, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { serverNow } from '../../../core/time/serverNow';
import { type DisplayObject, type Parts, Picture } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { whenDotsMayChange } from '../../../mainscreen/dots';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { Figure } from '../../../ui/anim/Figure';
import { countdown } from '../../../ui/countdown';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { RulePanel } from '../../../ui/popups/RulePanel';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { needTry, sellTries, watchTries } from '../../../ui/tries/tries';
import { openWindow } from '../../../ui/window/openWindow';
import { BackyardData, GROUPS, GUESTS } from '../BackyardData';
import {
  Backyard6500Event,
  Backyard6502Event,
  Backyard6505Event,
  Backyard6512Event,
  Backyard6513Event,
  Backyard6515Event,
} from '../BackyardEvents';
import { groupOf } from '../bydRoleVo';
import { YardPage } from '../pages';
import { bydPopPanel1 } from '../popups/bydPopPanel1';
import { BuildingPage, bydPopPanel2 } from '../popups/bydPopPanel2';
import { bydPopPanel4 } from '../popups/bydPopPanel4';
import { FEET } from './BackyardRoleRender';
import { DOORS, getRewPos, LAND, SPOTS } from './bydMapUtil';
import { CollectSign } from './CollectSign';
import { GuestFlow } from './GuestFlow';
import { BackyardPanelSkin } from './skins';
import { YardSign } from './YardSign';

const [RULES, RULE_LINES] = [1008267, 5];
const ALL_ARE_GUESTS = 100339;
const BETWEEN_GUESTS = 2000;
const OUTSIDE = '门外等候：{1}位';

/** Where the map opens, with the gate and the desk in view. */
const START = { x: 222, y: 284 + LAND.top - 212 };

/**
 * The hall at the desk; `HOUSE`: the size of the other buildings. A building's x and y are the middle of its lower
 * edge.
 */
const HALL = { x: 430, y: 1128, width: 260, height: 230 };
const HOUSE = { width: 220, height: 200 };
/** Height from a door up to the name on the roof. */
const BOARD = 112;
/** Where the task hangs on the hall. */
const TASK = { x: 430, y: 890 };
const CLERK = { x: 436, y: 1122 };
const WATERFALLS: Record<string, [x: number, y: number]> = {
  pubu01: [786, 680],
  pubu02: [84, 652],
  pubu03: [780, 1170],
};
/** Half the size of the sign above a service, and how high above it the sign hangs. */
const SIGN = { half: 45, above: 62 };
/** Distance from the middle of a service down to the ground in front of it. */
const GROUND = 44;

export interface BackyardPanel extends Parts<typeof BackyardPanelSkin> {}

/** The map of the courtyard. Guests come through the gate, are received, go to a building and leave again. */
export class BackyardPanel extends UIComponent {
  static override readonly skin = BackyardPanelSkin;

  private readonly yard = BackyardData.instance;
  private readonly clerk = new Figure('qiantai');
  private readonly task = new Figure();
  private readonly flow = new GuestFlow(this.roleGrp, this.air, this.clerk, {
    changed: () => this.showSigns(),
    goesIn: (pid) => this.addChild(new bydPopPanel4()).show(pid),
  });
  /** The y of the ground below objects that do not move. `sort` needs it. */
  private readonly feet = new Map<DisplayObject, number>();
  private readonly houses = GROUPS.map((group) => ({
    house: new Picture(`271_json.house${group}`),
    sign: Object.assign(new YardSign(), { vo: group }),
  }));
  private readonly services = Object.entries(SPOTS).map(([type, spot]) => ({
    ...spot,
    type: Number(type),
    scene: new Figure(),
    sign: Object.assign(new CollectSign(), { vo: Number(type) }),
  }));
  /** The things that lie on the ground, by service and number. */
  private readonly drops = new Map<string, Figure>();
  private welcomed = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    this.build();
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, RULE_LINES));
    this.overviewBtn.on('tap', () => openWindow(Constants.UI_ID_BACKYARD, YardPage.overview));
    this.serveBtn.on('tap', this.welcome, this);
    sellTries(this.buyBtn, GUESTS);

    const { yard, flow } = this;
    watch(this, yard, 'updateMain', this.showAll);
    hear(this, yard, 'update2', () => {
      flow.admit();
      this.showNext();
    });
    hear(this, yard, 'update3', () => flow.answered());
    hear(this, yard, 'update4', () => flow.letIn());
    watch(this, yard, 'update5', () => flow.seeOff());
    watch(this, yard, 'update12', this.showTask);
    watch(this, yard, 'update15', this.showDrops);
    watchTries(this, GUESTS, this.showNext);
    everySecond(this, this.showServices);
    whenDotsMayChange(this, this.showSigns);
    everyFrame(this, this.sort);
    this.on('removed', () => flow.stop());
  }

  override create(): void {
    if (this.yard.resetViewBol) {
      this.sceneBar.scrollH = START.x;
      this.sceneBar.scrollV = START.y;
      this.yard.resetViewBol = false;
    }
    dispatch(new Backyard6500Event());
    dispatch(new Backyard6512Event());
  }

  // What stands there

  private build(): void {
    for (const [name, [x, y]] of Object.entries(WATERFALLS))
      this.bgMcGrp.addChild(Object.assign(new Figure(name), { x, y }));

    const hall = this.stand(new Picture('271_json.house0'), HALL);
    hall.on('tap', () => openWindow(Constants.UI_ID_BACKYARD, YardPage.overview));
    this.roleGrp.addChild(Object.assign(this.clerk, { x: CLERK.x, y: CLERK.y + FEET }));
    this.feet.set(this.clerk, HALL.y + 1);
    this.signs.addChild(Object.assign(this.task, TASK, { touchEnabled: true }));
    this.task.on('tap', this.openTask, this);

    GROUPS.forEach((group, i) => {
      const { house, sign } = this.houses[i]!;
      const { x, y } = DOORS[group]!;
      this.stand(house, { x, y, ...HOUSE }).on('tap', () => this.enter(group));
      this.signs.addChild(Object.assign(sign, { x: x - sign.width / 2, y: y - BOARD }));
      sign.on('tap', () => this.enter(group));
    });

    for (const { type, busy, scene, sign } of this.services) {
      this.roleGrp.addChild(scene);
      this.feet.set(scene, busy.y + GROUND);
      const place = { x: busy.x - SIGN.half, y: busy.y - SIGN.above - SIGN.half };
      this.signs.addChild(Object.assign(sign, place));
      sign.on('tap', () => dispatch(new Backyard6505Event({ group: groupOf(type), type })));
    }
  }

  private stand(
    picture: Picture,
    { x, y, width, height }: { x: number; y: number; width: number; height: number },
  ): Picture {
    Object.assign(picture, { x: x - width / 2, y: y - height + FEET, width, height });
    this.feet.set(picture, y);
    return this.roleGrp.addChild(picture);
  }

  /** Draws objects that stand lower on the land in front of the others. */
  private sort(): void {
    const footOf = (part: DisplayObject) => this.feet.get(part) ?? part.y;
    this.roleGrp.sortChildren((a, b) => footOf(a) - footOf(b));
  }

  // What shows

  private showAll(): void {
    this.flow.settle();
    this.showNext();
    this.showSigns();
  }

  /** Shows how many guests the player may welcome, and when there will be one more. */
  private showNext(): void {
    const { left, most } = this.yard.chances;
    this.serveNum.text = `${left}/${most}`;
    countdown(this.timeCount, this.yard.countTime, {
      before: '下一位：',
      ended: left < most ? '' : '次数已满',
      endedAlone: true,
      onEnd: () => dispatch(new Backyard6500Event()),
    });
  }

  private showSigns(): void {
    GROUPS.forEach((group, i) => {
      const { house, sign } = this.houses[i]!;
      house.grey = this.yard.levelOf(group) === 0;
      sign.waiting = this.flow.waitingAt(group);
      sign.data = group;
    });
    const { outside } = this.flow;
    this.waitNumTip.visible = outside > 0;
    this.waitNum.text = lang(OUTSIDE, outside);
    this.showServices();
  }

  /** Shows what goes on at the services, and where guests are done. */
  private showServices(): void {
    for (const { type, clip, busy, idle, scene, sign } of this.services) {
      const isBusy = this.yard.slotsOf(type).some(({ heroPid }) => heroPid > 0);
      const place = isBusy ? busy : idle;
      if (place) Object.assign(scene, { x: place.x, y: place.y + FEET });
      scene.show(place && `${clip}0${isBusy ? 1 : 0}`);
      sign.data = type;
    }
  }

  private showTask(): void {
    const { hasTask, isTaskDone } = this.yard;
    this.task.visible = hasTask;
    this.task.show(isTaskDone ? 'lingqutishi' : 'renwutishi');
  }

  private showDrops(): void {
    const lying = new Map(
      [...this.yard.rewPosInfos.values()].map((drop) => [`${drop.id}.${drop.index}`, drop]),
    );
    for (const [key, drop] of this.drops) {
      if (lying.has(key)) continue;
      this.signs.removeChild(drop);
      this.drops.delete(key);
    }
    // Things that lie there already keep their figure, because a new one takes no taps for a moment.
    for (const [key, { index, id }] of lying) {
      if (this.drops.has(key)) continue;
      const place = getRewPos(groupOf(id), index);
      const drop = Object.assign(new Figure('jinnang'), place, { touchEnabled: true });
      drop.on('tap', () => dispatch(new Backyard6515Event({ index })));
      this.drops.set(key, this.signs.addChildAt(drop, 0));
    }
  }

  // What the player does

  private welcome(): void {
    if (serverNow() - this.welcomed < BETWEEN_GUESTS) return;
    this.welcomed = serverNow();
    if (!needTry(GUESTS)) return;
    if (this.yard.getCurrentRoleNum >= RoleData.instance.heroList.length) {
      ErrorCode.addCode(ALL_ARE_GUESTS);
      return;
    }
    tutorial.did('courtyard.guest');
    dispatch(new Backyard6502Event());
  }

  private enter(group: number): void {
    this.yard.grpCurrentId = group;
    this.yard.bol1 = false;
    if (this.yard.levelOf(group) === 0) bydPopPanel2.instance.show(BuildingPage.raise);
    else openWindow(Constants.UI_ID_BACKYARD, YardPage.building);
  }

  private openTask(): void {
    const [task] = this.yard.taskInfos;
    if (task && this.yard.isTaskDone) dispatch(new Backyard6513Event({ id: task.id }));
    else bydPopPanel1.instance.show();
  }
}
