/*
 * Lets the player pick a target for the chosen blueprint and sends the exchange. The target is
 * kept as `XuanHuanId` in `LianLuData`, where the cells read it to draw their mark. `restart`
 * clears it whenever a blueprint is chosen or an exchange succeeded, while a plain redraw through
 * `show` keeps it. Nothing is taken from the bag here; the page only dispatches the event and
 * redraws when the data changes.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { ItemDefinition, type ItemVo } from '../../core/tables/ItemDefinition';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, firstOf, iconOf } from '../../ui/cells/things';
import { canPay, showWaysTo } from '../../ui/holdings';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import type { HeldItem } from '../inventory/BagData';
import { BlueprintPage } from './BlueprintPage';
import { LianLuData } from './LianLuData';
import { LianLuDzaoRender2 } from './LianLuDzaoRender2';
import { LianLuDzaoEvent1 } from './LianLuEvents';
import { LianLuPanel2Skin } from './skins';

/** Tuning value: how many copies an exchange takes. */
const COPIES = 259;
/**
 * The number of places for targets, filled or not.
 */
const CHOICES = 3;

const TOO_FEW = 100197;
const TOO_LITTLE_MONEY = 100124;
const NONE_WANTED = 100240;

export interface LianLuPanel2 extends Parts<typeof LianLuPanel2Skin> {}

/** Exchanges copies of a blueprint for one of the same stage, but for another type of equipment. */
export class LianLuPanel2 extends BlueprintPage {
  static override readonly skin = LianLuPanel2Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.targets.cellClass = LianLuDzaoRender2;
    onRecordTap(this.targets, this.want, this);
    this.btn.on('tap', this.exchange, this);
    hear(this, LianLuData.instance, 'dhuanupdate', this.restart);
  }

  protected override restart(): void {
    // The old target was offered for the previous choice and may not fit the new one. It is
    // cleared before the page is drawn, or its cell could still be marked.
    LianLuData.instance.XuanHuanId = 0;
    super.restart();
  }

  protected override showChosen(blueprint: HeldItem | undefined): void {
    for (const part of [this.plan, this.countLb, this.arrow, this.group]) part.visible = !!blueprint;
    const wanted = blueprint
      ? ItemDefinition.instance.getVo2(blueprint.lbtype, blueprint.e_stage, blueprint.e_type)
      : [];
    // Fills the row up to `CHOICES`: two blueprints give [a, b, null], none give three empty
    // places, and a fourth would be left out.
    showRecords(
      this.targets,
      Array.from({ length: CHOICES }, (_, i) => wanted[i] ?? null),
    );
    if (!blueprint) return;
    this.plan.data = blueprint;
    this.countLb.runs = AutoUtil.getCountStr1(blueprint.num, tuning(COPIES));
    const fee = firstOf(blueprint.e_exchange);
    // A blueprint without a fee has `fee` undefined, which also empties the picture and the number
    // left from the last one.
    this.pic.source = fee && iconOf(fee);
    this.num.text = fee && AutoUtil.getNumberStr(amountOf(fee));
  }

  private want(blueprint: ItemVo | null): void {
    if (!blueprint) return;
    const forge = LianLuData.instance;
    // A second tap on the same blueprint takes the choice back, since 0 stands for no target.
    forge.XuanHuanId = forge.XuanHuanId === blueprint.itemId ? 0 : blueprint.itemId;
    // The records are the same as before; only the marks have to be drawn again.
    this.targets.refresh();
  }

  /**
   * Checks the copies, then the fee, then the target, and reports just the first that fails. A
   * player with too few copies is shown ways to get more, even if no target is chosen yet.
   */
  private exchange(): void {
    const { dZaoXuanVo: blueprint, XuanHuanId: wanted } = LianLuData.instance;
    if (!blueprint) return;
    if (blueprint.num < tuning(COPIES)) {
      ErrorCode.addCode(TOO_FEW);
      showWaysTo(blueprint);
    } else if (!canPay(blueprint.e_exchange, TOO_LITTLE_MONEY)) return;
    else if (!wanted) ErrorCode.addCode(NONE_WANTED);
    else dispatch(new LianLuDzaoEvent1({ id1: blueprint.itemId, id2: wanted }));
  }
}
