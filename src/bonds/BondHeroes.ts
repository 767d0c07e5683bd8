import { UnitDefinition } from '../core/tables/UnitDefinition';
import { Component, image, type Parts, type Picture, part, skin } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { still } from '../ui/kit';
import type { JiBanVo } from './JiBanDefinition';

export const FACE = 108;
/** Distance between two portraits. The knot between them overlaps both. */
export const STEP = 128;

const face = (i: number) => image('', { x: i * STEP, width: FACE, height: FACE, touchEnabled: false });
const name = (i: number) =>
  image('', { x: i * STEP + 2, y: 102, width: FACE - 4, height: 35, touchEnabled: false });
const knot = (i: number) =>
  image('268_json.knot', { x: i * STEP + FACE - 20, y: 24, width: 60, height: 60, touchEnabled: false });

const BondHeroesSkin = skin(2 * STEP + FACE, 138, {
  pic0: face(0),
  pic1: face(1),
  pic2: face(2),
  knot0: knot(0),
  knot1: knot(1),
  nameLb0: name(0),
  nameLb1: name(1),
  nameLb2: name(2),
});

export interface BondHeroes extends Parts<typeof BondHeroesSkin> {}

/** The two or three heroes of a bond, tied together. Heroes that the player does not have are grey. */
export class BondHeroes extends Component {
  static override readonly skin = BondHeroesSkin;

  /** Total width of the portraits shown. */
  extent = 0;

  show({ heroIds }: JiBanVo): void {
    const parts = [
      [this.pic0, this.nameLb0, undefined],
      [this.pic1, this.nameLb1, this.knot0],
      [this.pic2, this.nameLb2, this.knot1],
    ] as const;
    this.extent = (heroIds.length - 1) * STEP + FACE;
    for (const [i, [pic, name, tie]] of parts.entries()) this.drawHero(heroIds[i], pic, name, tie);
  }

  private drawHero(heroId: number | undefined, pic: Picture, name: Picture, tie: Picture | undefined): void {
    pic.visible = name.visible = heroId !== undefined;
    if (tie) tie.visible = pic.visible;
    if (heroId === undefined) return;
    const key = UnitDefinition.instance.getHero(heroId).pic;
    const isOwned = RoleData.instance.getHeroByHeroId(heroId) !== null;
    pic.source = `${key}_268${isOwned ? '' : 's'}_png`;
    name.source = `herowz_json.${key}_268`;
    name.grey = !isOwned;
  }
}

/** The picture of a grove behind the heroes of a row. */
export const grove = () => image('268_json.bower', { x: 10, y: 10, width: 588, height: 146, ...still });

export const bondHeroes = (options: Partial<Pick<BondHeroes, 'x' | 'y' | 'scaleX' | 'scaleY'>>) =>
  part(BondHeroes, { ...options, touchEnabled: false });
