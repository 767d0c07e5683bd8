import { Component, type Parts } from '../../engine';
import { fitText } from '../placing';
import { LordPortraitSkin } from './lordSkins';
import type { Face } from './RoleHead1';

/** Colours of the towers. */
const COLOURS = [0x69daff, 0xffa766, 0x73ffd6, 0xff93bd];

export interface Lord extends Face {
  name: string;
  /** The seat that the lord holds, and its tower, from 1. The seat has the tower's colour. */
  seat?: string;
  tower?: number;
}

export interface LordPortrait extends Parts<typeof LordPortraitSkin> {}

/** A player who holds a seat: the head with the name, and the seat below it. */
export class LordPortrait extends Component {
  static override readonly skin = LordPortraitSkin;

  show({ name, seat = '', tower = 1, ...face }: Lord): void {
    this.head.showFace(face);
    this.nameLb.text = name;
    fitText(this.nameLb, 18, 12);
    this.nameMr.text = seat;
    this.nameMr.color = COLOURS[tower - 1] ?? COLOURS[0]!;
    this.nameMr.visible = this.nameBg.visible = !!seat;
  }
}
