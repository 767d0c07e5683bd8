import { SECOND } from '../../../core/time/units';
import { Container, Label, Picture, tween } from '../../../engine';
import { Figure } from '../../../ui/anim/Figure';
import { centred } from '../../../ui/kit';
import { Animal, WF_LoopDefinition, type wf_loopVo } from './WF_LoopDefinition';

const FIGURES: Record<number, () => Figure> = {
  [Animal.ox]: () => new Figure('niudongzuo'),
  [Animal.sheep]: () => new Figure('yangdongzuo'),
  [Animal.horse]: () => new Figure('madongzuo'),
};
/** The badges for the fewest points, for the next, and for the most. */
const BADGES = ['273g1_json.db1', '273g1_json.db2', '273g1_json.db3'];
/** The x where an animal starts, and the x where it is gone. Both are out of sight. */
const [FROM, TO] = [750, -110];
const BADGE = { size: 62, y: -172, overHorse: -222 };

/** An animal that runs past from right to left, with its points above it. Its y is that of the ground. */
export class Runner extends Container {
  private readonly figure: Figure;
  private readonly badge = this.addChild(new Container());

  constructor(readonly vo: Readonly<wf_loopVo>) {
    super();
    this.x = FROM;
    this.figure = this.addChild(FIGURES[vo.animal]?.() ?? new Figure());
    Object.assign(this.figure, { mirrored: true, y: -45 });
    this.figure.repeat('paobu');
    const { size } = BADGE;
    const y = vo.animal === Animal.horse ? BADGE.overHorse : BADGE.y;
    const source = BADGES[WF_LoopDefinition.instance.rankOf(vo.score) - 1];
    const place = { x: -size / 2, y, width: size, height: size };
    this.badge.addChild(Object.assign(new Picture(), { source, ...place }));
    const text = { text: vo.score, size: 32, color: 0xffffff, bold: true, stroke: 4, strokeColor: 0x3a1a0c };
    this.badge.addChild(Object.assign(new Label(), { ...text, ...place, ...centred }));
  }

  run(): void {
    tween<Runner>(this)
      .to({ x: TO }, ((FROM - TO) / this.vo.move) * SECOND)
      .call(() => this.detach());
  }

  /** The x where the animal will be after this time. */
  placeIn(ms: number): number {
    return this.x - (this.vo.move * ms) / SECOND;
  }

  /** Makes it stand, because the rope holds it. */
  hold(): void {
    this.badge.visible = false;
    this.figure.repeat('daiji');
  }
}
