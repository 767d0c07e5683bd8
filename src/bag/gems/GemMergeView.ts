import { Common } from '../../core/Common';
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { lang } from '../../core/text/lang';
import { Component, ease, type Parts, stopTweens, type TextRun, tween } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ask } from '../../ui/dialogs/ask';
import { tint } from '../../ui/kit';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import { GemData, isWearable, MERGED } from './GemData';
import { Gem1950Event } from './GemEvents';
import { GemCandidate, GemItemRender2 } from './GemItemRender';
import { GemUnityPanel } from './GemUnityPanel';
import { Merging } from './Merging';
import { GemMergeViewSkin } from './mergeSkins';

const MOVE = 500;

export interface GemMergeView extends Parts<typeof GemMergeViewSkin> {}

/** Merges three equal gems: the places for them, the result, and the gems that can be added. */
export class GemMergeView extends Component {
  static override readonly skin = GemMergeViewSkin;

  /** Runs when there is nothing more to merge here. */
  leave: () => void = () => {};
  private merging: Merging | undefined;

  constructor() {
    super();
    this.touchThrough = true;
    this.slots.cellClass = GemItemRender2;
    this.list.cellClass = GemCandidate;
    onRecordTap(this.slots, (_gem, cell) => this.tapSlot(cell as GemItemRender2));
    onRecordTap(this.list, (gem: EquipjewelVo, cell) => this.add(gem, cell));
    this.result.on('tap', () => ShowRewardPanel.instance.show(this.merging?.next));
    const gems = GemData.instance;
    hear(this, gems, 'update', this.merged);
    hear(this, gems, 'effupdate1', this.worn);
  }

  /** With a `hero`, the gem that the hero wears is the first of the three. */
  begin(gem: EquipjewelVo | undefined, hero = 0): void {
    this.merging = gem && new Merging(gem, hero);
    this.draw();
  }

  /** Updates the view after the player's gems have changed. */
  refresh(): void {
    this.merging?.fill();
    this.draw();
  }

  private draw(): void {
    const { merging } = this;
    const next = merging?.next;
    if (!merging || !next) return;
    const { gem, materials, canMakeMore } = merging;
    const kind = EquipjewelDefinition.instance;
    const places = Array.from({ length: MERGED }, (_, i) => {
      const holder = materials[i];
      return holder === undefined ? null : Object.assign(kind.getVoById(gem.id), { s_heroId: holder });
    });
    showRecords(this.slots, places);
    this.slots.cellsOf(GemItemRender2)[materials.length]?.offer(canMakeMore);
    this.result.data = next;
    this.gain.text = gainOf(gem, next);
    showRecords(this.list, merging.candidates, this.none);
  }

  /** Adds a gem, which flies to its place. The place counts as taken at once. */
  private add(gem: EquipjewelVo, from: Component): void {
    const { merging } = this;
    if (!merging || merging.isFull) return;
    const start = from.toStage(0, 0);
    merging.materials.push(gem.s_heroId);
    this.draw();
    const place = this.slots.cellsOf(GemItemRender2)[merging.materials.length - 1];
    const corner = place?.toStage(0, 0);
    const end = corner && this.fromStage(corner.x, corner.y);
    if (!place || !end) return;
    const copy = new GemCandidate();
    copy.data = gem;
    copy.count.visible = copy.touchEnabled = copy.touchChildren = false;
    Object.assign(copy, this.fromStage(start.x, start.y));
    this.addChild(copy);
    place.gem.alpha = 0;
    tween(copy)
      .to(end, MOVE, ease.quartOut)
      .call(() => {
        this.removeChild(copy);
        place.gem.alpha = 1;
      });
  }

  private tapSlot(place: GemItemRender2): void {
    const { merging } = this;
    if (!merging) return;
    if (place.tipLb.visible) GemUnityPanel.instance.showOne(merging.gem);
    else if (place.gem.visible) this.takeBack(merging, place);
  }

  private takeBack(merging: Merging, place: GemItemRender2): void {
    merging.materials.pop();
    stopTweens(place.gem);
    tween(place.gem).to({ alpha: 0 }, MOVE, ease.quartOut);
    later(this, MOVE, () => {
      if (this.merging !== merging) return;
      if (merging.materials.length === 0) this.leave();
      else this.draw();
    });
  }

  merge(): void {
    const { merging } = this;
    // The hero is still putting on the gem that was made last.
    if (!merging?.next || Common.service.isWaiting(RmList.GEM_1951)) return;
    if (!merging.isFull) {
      ErrorCode.addLanguage(1009734);
      return;
    }
    tutorial.did('gems.merge');
    const { gem, next, hero, hole, wearers } = merging;
    const jewelPid = GemData.instance.getGemIdx(gem.id) ?? 0;
    const home = hole ? { heroPid: hero, hole } : undefined;
    const event = new Gem1950Event({ jewelPid, heroPids: wearers }, gem.id, next.id, home);
    const send = () => dispatch(event);
    if (merging.robsOthers) ask(lang(1009733), { ok: send });
    else send();
  }

  /** Continues with the new gem. If the first gem came from a hero, that hero puts on the new one first, see `worn`. */
  private merged(): void {
    const merging = this.answered;
    if (!merging) return;
    if (!merging.hole) this.goOn(merging.next);
    else if (merging.next && !isWearable(merging.next)) this.leave();
  }

  private worn(): void {
    const merging = this.answered;
    if (merging?.hole) this.goOn(merging.next, merging.hero);
  }

  /** The merging that the reply is about. Undefined if the player has turned to another gem meanwhile. */
  private get answered(): Merging | undefined {
    return this.merging?.next?.id === GemData.instance.afterIdx ? this.merging : undefined;
  }

  private goOn(gem: EquipjewelVo | undefined, hero = 0): void {
    if (gem && EquipjewelDefinition.instance.nextOf(gem)) this.begin(gem, hero);
    else this.leave();
  }
}

/** The attribute of the next gem, and how much more that is: "攻击：60 (+40)". */
function gainOf(gem: EquipjewelVo, next: EquipjewelVo): TextRun[] {
  const [code = '', value = 0] = Object.entries(next.rdmAttr)[0] ?? [];
  const attributes = AttributeDefinition.instance;
  const more = attributes.getNameAtt(code, value - (gem.rdmAttr[code] ?? 0), true);
  return [{ text: `${attributes.getNameAtt1(code, value)} ` }, { text: `(+${more})`, color: tint.good }];
}
