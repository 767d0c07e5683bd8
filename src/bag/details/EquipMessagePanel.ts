/*
 * Fills one popup from a piece of equipment and lets the player act on it. `show` keeps the piece
 * in `vo`, and the tap handlers and `suoChange` work from that field. `suoChange` runs from `show`
 * and again when the counter of the same name in `EquipData` changes, so the lock can change while
 * the popup is open. The order in `show` matters: texts, visibility and heights are settled first,
 * then `arrange` stacks the blocks, then the popup opens.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { attributesIn } from '../../core/tables/attributes';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { DisplayObject, Parts } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroView } from '../../heroes/RoleData';
import { attributeSign } from '../../ui/cells/AttributeTile';
import { fitText } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { EquipAttDefinition } from '../equipment/EquipAttDefinition';
import { EquipController } from '../equipment/EquipController';
import { EquipData } from '../equipment/EquipData';
import { EquipDefinition, type EquipVo } from '../equipment/EquipDefinition';
import { EquipOffEvent, EquipSuoEvent } from '../equipment/EquipEvents';
import { EquipSuitDefinition, suitPower } from '../equipment/EquipSuitDefinition';
import { EquipPzhPanl } from './EquipPzhPanl';
import { EquipRender2 } from './EquipRender2';
import { EquipMessagePanelSkin } from './skins';

/**
 * Key of the tuning text that `starsOf` reads.
 */
const STARS = 407;
/** The `mold` of equipment that all kinds of heroes can wear. */
const ANY_MOLD = 4;
/** How many pieces of a set unlock its two bonuses. */
const SUIT_SIZES = [2, 4] as const;
/**
 * Colours of a bonus line: `AWAKE` once enough pieces of the set are worn, `ASLEEP` below that.
 */
const AWAKE = 0xa8440c;
const ASLEEP = 0x886640;
const GREEN = '#148711';
/**
 * Height of one row of random attributes. The skin places those rows 30 apart, so both must change
 * together.
 */
const LINE = 30;
const FOOT = 34;
/** Distance from the heading of the attributes to the text of `EquipPzhPanl`. */
const BELOW_SIGN = 52;

export interface EquipMessagePanel extends Parts<typeof EquipMessagePanelSkin> {}

/** Shows the details of a piece of equipment. The player can lock their own pieces, so that they are not used up. */
export class EquipMessagePanel extends Popup {
  static override readonly skin = EquipMessagePanelSkin;

  static get instance(): EquipMessagePanel {
    return only(EquipMessagePanel);
  }

  /**
   * Undefined until the first `show`; the handlers check for that.
   */
  private vo: EquipVo | undefined;

  constructor() {
    super();
    EquipController.listen();
    this.equip.EquipIntro.visible = false;
    this.list.cellClass = EquipRender2;
    this.suo.on('tap', this.lock, this);
    // The text lies outside `body`, so the offsets of the box and the block are added up. They are
    // read at the tap because `arrange` moves both: with `body.y` 300 and `basic.y` 228 the text
    // starts at 580.
    this.intro.on('tap', () => EquipPzhPanl.instance.show(this.body.y + this.basic.y + BELOW_SIGN));
    this.btn0.on('tap', this.takeOff, this);
    this.btn1.on('tap', this.replace, this);
    hear(this, EquipData.instance, 'suoChange', this.suoChange);
  }

  /** With `worn` there are buttons to take the piece off or replace it. */
  show(piece: EquipVo, worn = false): void {
    // Must be set before `suoChange`, which returns early without a piece.
    this.vo = piece;
    this.suoChange();
    this.showSuit(piece);
    const { enhanceLv, level_max, jewels, gem_max, mold, title } = piece;
    // `mold` 2 gives text 1001732, while 4 has its own text 1001735. The filter drops an empty
    // title, so no dot is left in front.
    const kind = [title, lang(mold === ANY_MOLD ? 1001735 : 1001730 + mold)].filter(Boolean).join('·');
    this.lb0.html = `${piece.name} <font color='${GREEN}' size='19'>(${kind})</font>`;
    fitText(this.lb0, 25);
    this.equip.data = piece;
    this.zdl.text = RoleAllData.instance.getZdl(piece.getZdl());
    this.lb1.text = `${lang(1001522)}${enhanceLv}/${level_max}`;
    // An empty entry counts as 0: "3;;2" gives 5.
    const gems = jewels.split(';').reduce((sum, level) => sum + Number(level), 0);
    this.lb2.text = `${lang(1001525)}${gems}/${3 * gem_max}`;
    const attributes = piece.bareAttributes();
    // There are two rows; a piece with fewer attributes fills the rest with an empty code and 0.
    [this.lb3, this.lb4].forEach((line, i) => {
      const [code = '', value = 0] = attributes[i] ?? [];
      line.text = AttributeDefinition.instance.getNameAtt3(code, value, ' +');
    });
    this.lb5.text = piece.intro;
    this.story.visible = !!piece.intro;
    // Measured after the text is set, because the height depends on how many lines it takes.
    // `arrange` below relies on it.
    this.story.height = this.lb5.y + this.lb5.textHeight + 6;
    this.buttons.visible = worn;
    // The array order is the order on screen. Blocks hidden above take no room.
    this.arrange([this.head, this.growth, this.basic, this.random, this.suit, this.story, this.buttons]);
    this.open();
  }

  /** Draws the random attributes and the lock. Pieces that cannot be locked show stars instead. */
  private suoChange(): void {
    if (!this.vo) return;
    // The record in `EquipData` wins over the one given to `show`, so a new lock state is picked
    // up. Without such a record the piece can still be shown, but not locked.
    const held = EquipData.instance.getEquip(this.vo.id);
    const piece = held ?? this.vo;
    this.vo = piece;
    const attributes = attributesIn(piece.rdmAttr);
    const table = AttributeDefinition.instance;
    const caps = [this.most0, this.most1, this.most2, this.most3];
    const signs = [this.sign0, this.sign1, this.sign2, this.sign3];
    [this.rlb0, this.rlb1, this.rlb2, this.rlb3].forEach((line, i) => {
      // Rows beyond the last attribute get the code '', and `code && …` then empties their icon
      // and limit as well.
      const [code = '', value = 0] = attributes[i] ?? [];
      line.text = table.getNameAtt1(code, value);
      signs[i]!.source = code && attributeSign(code);
      const cap = EquipAttDefinition.instance.row(piece.stage, code).value2;
      caps[i]!.text = code && lang(1001752, table.getNameAtt1(code, cap, true));
    });
    this.random.visible = attributes.length > 0;
    // Two attributes give 64. More than four count as four, because the skin has four rows.
    this.random.height = LINE * Math.min(attributes.length, caps.length) + 4;

    // The piece must be in `EquipData`, have random attributes and be seen in the player's own
    // view. When another player's heroes are shown, the lock gives way to the stars.
    const canLock = !!held && attributes.length > 0 && RoleAllData.instance.displayType === HeroView.own;
    this.suo.visible = canLock;
    this.suo.source = piece.lockState ? '203_json.203_2_14' : '203_json.203_2_15';
    const stars = canLock ? 0 : starsOf(piece);
    [this.starPic0, this.starPic1, this.starPic2, this.starPic3].forEach((star, i) => {
      star.visible = i < stars;
    });
  }

  /** Draws the set: its pieces, darkened where the hero does not wear them, and its two bonuses. */
  private showSuit(piece: EquipVo): void {
    const { instance } = EquipSuitDefinition;
    // The list of pieces is read from the row of the smaller bonus. If it is empty, the whole
    // block stays hidden.
    const ids = instance.row(piece.suit_id, SUIT_SIZES[0]).suit_equip;
    this.suit.visible = piece.getIsuit() && !!ids;
    if (!this.suit.visible) return;
    const worn = EquipData.instance.getSuitCount(piece);
    const { suitPos } = EquipData.instance;
    // `suitPos` counts from 1: with 1 and 3 in it, the second and fourth pieces stay dark.
    [this.dim1, this.dim2, this.dim3, this.dim4].forEach((cover, i) => {
      cover.visible = !suitPos.includes(i + 1);
    });
    showRecords(
      this.list,
      ids.split(';').map((id) => EquipDefinition.instance.getVo(Number(id))),
    );
    // Each line is compared with its own size, so three worn pieces wake the first bonus and not
    // the second.
    [this.suitLb0, this.suitLb1].forEach((line, i) => {
      const size = SUIT_SIZES[i] ?? 0;
      line.text = suitPower(piece.suit_id, size);
      line.color = worn >= size ? AWAKE : ASLEEP;
    });
  }

  /** Puts the visible blocks below one another, and centres the box around them. */
  private arrange(blocks: readonly DisplayObject[]): void {
    // `y` is the top of the next visible block. Blocks of 152, 76 and 74 end at 302, so the box
    // becomes 336 high and starts at 400 on a screen of 1136.
    let y = 0;
    for (const block of blocks) {
      if (!block.visible) continue;
      block.y = y;
      y += block.height;
    }
    this.body.height = y + FOOT;
    this.body.y = (this.height - this.body.height) / 2;
  }

  /**
   * Only asks for the opposite state. The icon changes later, when `EquipSuoCommand` has updated
   * the store and raised `suoChange`.
   */
  private lock(): void {
    const { vo } = this;
    if (vo) dispatch(new EquipSuoEvent({ id: vo.id, lockState: vo.lockState ? 0 : 1 }));
  }

  private takeOff(): void {
    const { vo } = this;
    if (vo) dispatch(new EquipOffEvent({ equiptPid: vo.id, heroPid: vo.belongPid }));
    this.close();
  }

  private replace(): void {
    const { vo } = this;
    this.close();
    // The 0 fills the quality parameter, which `EquipChoosePanel.show` ignores.
    if (vo) withPanel('EquipChoosePanel', (panel) => panel.show(0, vo.type, vo.belongPid));
  }
}

/** The number of stars of a piece. The tuning value lists "quality,stars" pairs: "1,1;2,2". */
function starsOf({ quality }: EquipVo): number {
  const pairs = tuningText(STARS)
    .split(';')
    .map((pair) => pair.split(',').map(Number));
  // The last matching pair wins, and a quality that is not listed gets one star. With "2,2;3,4"
  // quality 3 gives 4.
  return pairs.filter(([of]) => of === quality).pop()?.[1] ?? 1;
}
