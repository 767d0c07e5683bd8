import type { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { typeArt } from '../cards/heroCard';
import { HeroKindRowSkin, RoleTip1Skin } from './tipSkins';

/** The values of `act_type`, in the order of their texts. */
const WAYS = [1, 2];
const JOBS = [4, 1, 2, 3, 5];
const FIRST_WAY = 1001143;
const FIRST_JOB = 1001138;

const ON_SILK = 0xfff4c5;
const ON_PAPER = tint.ink;

interface HeroKind {
  act_type: number;
  job: number;
  text: string;
  isHis: boolean;
}

export interface HeroKindRow extends Parts<typeof HeroKindRowSkin> {}

/** A kind of heroes and its strengths. The kind of the current hero is marked. */
export class HeroKindRow extends ListRenderer<HeroKind> {
  static override readonly skin = HeroKindRowSkin;

  protected override draw(kind: HeroKind): void {
    this.pic.source = typeArt(kind);
    this.lb.text = kind.text;
    this.lb.color = kind.isHis ? ON_SILK : ON_PAPER;
    this.his.visible = kind.isHis;
    this.bg.visible = !kind.isHis;
  }
}

export interface RoleTip1 extends Parts<typeof RoleTip1Skin> {}

/** Lists the kinds of heroes and marks the kind of this hero. */
export class RoleTip1 extends Popup {
  static override readonly skin = RoleTip1Skin;

  static get instance(): RoleTip1 {
    return only(RoleTip1);
  }

  constructor() {
    super();
    this.list.cellClass = HeroKindRow;
    this.btn1.on('tap', this.close, this);
  }

  show(hero: UnitVo): void {
    // Two columns: physical fighters on the left, magical ones on the right.
    const kinds = JOBS.flatMap((job, i) =>
      WAYS.map(
        (act_type, way): HeroKind => ({
          act_type,
          job,
          text: lang(FIRST_WAY + way) + lang(FIRST_JOB + i),
          isHis: hero.act_type === act_type && hero.job === job,
        }),
      ),
    );
    showRecords(this.list, kinds);
    this.open();
  }
}
