import { BindUtil } from '../../core/mvc/BindUtil';
import type { ChangeWatcher } from '../../core/mvc/ChangeWatcher';
import { panel } from '../../core/panels';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { AutoUtil } from '../../core/util/AutoUtil';
import type { Button, DisplayObject, Label, Picture } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideManager } from '../managers/GuideManager';

/** The parts that show the player's gold and copper, on bars and dialogs alike. */
export interface CurrencyParts {
  gold: Label;
  gold0: Picture;
  gold1: Picture;
  copper: Label;
  copper0: Picture;
  copper1: Picture;
  addBtn: Button;
  addBtn0: Button;
}

/** Characters that fit between icon and plus; more are written smaller. */
const ROOM = 7;

/** Writes both balances, now and whenever they change. */
export function watchCurrencies(parts: Pick<CurrencyParts, 'gold' | 'copper'>): ChangeWatcher[] {
  const write = (label: Label) => {
    const { size } = label;
    return (amount: unknown) => {
      label.text = AutoUtil.getNumberStr(Number(amount) || 0);
      label.size = size - 2 * Math.max(0, label.text.length - ROOM);
    };
  };
  const role = RoleData.instance;
  return [
    BindUtil.bindSetter(write(parts.gold), role, 'gold', undefined, true),
    BindUtil.bindSetter(write(parts.copper), role, 'copper', undefined, true),
  ];
}

/** A currency was tapped: its plus leads to where more can be had, the rest tells what it is. */
export function tapOnCurrency(parts: CurrencyParts, tapped: DisplayObject): void {
  if (tapped === parts.addBtn) showWayToGet('gold');
  else if (tapped === parts.addBtn0) showWayToGet('copper');
  else showTappedCurrency(parts, tapped);
}

function showWayToGet(code: 'gold' | 'copper'): void {
  const goods = GoodsDefinition.instance.getVo(code);
  if (!goods) return;
  if (isLink(goods.guide)) GuideManager.show(goods.guide);
  else if (isLink(goods.guide_2)) panel('GetFromPanel')?.show(goods.guide_2, goods.name);
}

const isLink = (text: string | undefined): text is string => !!text && text !== '0';

/** Opens the details of the currency that was tapped; false when it was none. */
export function showTappedCurrency(parts: Partial<CurrencyParts>, tapped: DisplayObject): boolean {
  const gold: unknown[] = [parts.gold, parts.gold0, parts.gold1];
  const copper: unknown[] = [parts.copper, parts.copper0, parts.copper1];
  const code = gold.includes(tapped) ? 'gold' : copper.includes(tapped) ? 'copper' : undefined;
  const goods = code && GoodsDefinition.instance.getVo(code);
  if (!goods) return false;
  panel('ShowRewardPanel')?.show(goods);
  return true;
}
