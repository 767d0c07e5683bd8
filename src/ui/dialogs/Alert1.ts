/*
 * Asks whether to spend a number of one item, with gold making up a shortfall. `show` stores the
 * caller's callbacks, fills in the picture, the count and the text, and opens the shared dialog.
 * An OK runs through `confirm`, the other ways out through the base class, which closes the dialog
 * before it calls back. Nothing is spent here; that is left to the `ok` callback.
 */
import { BagData } from '../../bag/inventory/BagData';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { coloured, green, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../AutoUtil';
import type { Thing } from '../cells/things';
import { fitText } from '../placing';
import { showCurrencies } from '../window/currency';
import { Dialog, type DialogAnswers, helpToConfirm } from './Dialog';
import { Alert1Skin } from './skins';

/** What a speed-up costs: the item, how many are needed, and the gold for those that are missing. */
export type ItemCost = [item: Thing, needed: number, gold: number];

const ENOUGH = 0x886640;
const TOO_FEW = 0xfc0000;

export interface Alert1 extends Parts<typeof Alert1Skin> {}

/** Asks whether to spend items. If there are too few, gold pays for the rest. */
export class Alert1 extends Dialog {
  static override readonly skin = Alert1Skin;

  static get instance(): Alert1 {
    return only(Alert1);
  }

  constructor() {
    super();
    this.sureBtn.on('tap', this.confirm, this);
    this.cancelBtn.on('tap', this.back, this);
    showCurrencies(this, () => this.toShop());
    const answers = [this.sureBtn, this.cancelBtn, this.cancelBtn1, this.bg1];
    helpToConfirm(this, answers, () => this.confirm());
  }

  show([item, needed, gold]: ItemCost, answers: DialogAnswers, showBalances = true): void {
    // There is no queue as in `Alert`: a second call while the dialog is open replaces these
    // callbacks, and the first caller gets no answer.
    this.answers = answers;
    this.img.source = `${item.pic}_png`;
    const held = BagData.instance.getCount(item.itemId ?? 0);
    // With 1 held and 3 needed this reads "1/3", and the held number takes the colour `TOO_FEW`.
    this.num.runs = AutoUtil.getCountStr(held, needed, TOO_FEW, ENOUGH);
    this.txt.html = question(item.name, needed, gold);
    fitText(this.txt);
    if (gold) this.goldGroup.visible = showBalances;
    this.open();
    tutorial.did('alert1.open');
  }

  private confirm(): void {
    tutorial.did('alert1.ok');
    this.answer('ok');
  }
}

function question(name: string, needed: number, gold: number): string {
  const items = lang(1008747, green(` ${name}x${needed}`));
  // Without gold to add, the question stays one line. Otherwise the price follows on a second.
  if (!gold) return items;
  const price = ` ${GoodsDefinition.instance.row('gold').name ?? ''}x${gold}`;
  return `${items}\n${lang(1008748, coloured('#b9231f', price))}`;
}
