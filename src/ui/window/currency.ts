import { watch, whileOnStage } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import type { Button, DisplayObject, Label, Picture, Point } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../AutoUtil';
import { GuideManager } from '../managers/GuideManager';

/** The parts that show two currencies, on bars and dialogs alike. */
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

/** Number of characters that fit between icon and plus. Longer amounts are written smaller. */
const ROOM = 7;

/** Codes of currencies. `RoleData` has a field of the same name for each. */
type Code = Extract<keyof RoleData, string>;

/** Icons of the balances on the stage, but for gold and copper. */
const balances = new Set<Picture>();

/**
 * Position on the stage of the balance with this icon, if one shows. What the player gains of that currency flies
 * there.
 */
export function balanceOf(icon: string): Point | undefined {
  return [...balances].find(({ source }) => source === icon)?.toStage();
}

/**
 * Keeps the player's gold and copper up to date on a bar or a dialog. `gold` and `copper` put two other currencies in
 * their places. A tap on a currency describes it. Its plus calls `showMore`, which by default leads to where to get
 * more.
 */
export function showCurrencies(
  view: DisplayObject & CurrencyParts,
  showMore = showWayToGet,
  { gold = 'gold', copper = 'copper' }: { gold?: Code; copper?: Code } = {},
): void {
  const places = { gold, copper };
  for (const place of ['gold', 'copper'] as const) {
    const [code, label] = [places[place], view[place]];
    if (code !== place) {
      const icon = view[`${place}0`];
      icon.source = `${GoodsDefinition.instance.getVo(code)?.pic}_png`;
      whileOnStage(
        icon,
        () => balances.add(icon),
        () => balances.delete(icon),
      );
    }
    const { size } = label;
    watch(view, RoleData.instance, code, (amount) => {
      label.text = AutoUtil.getNumberStr(Number(amount) || 0);
      label.size = size - 2 * Math.max(0, label.text.length - ROOM);
    });
    const tell = () => panel('ShowRewardPanel')?.show(GoodsDefinition.instance.getVo(code));
    for (const part of [label, view[`${place}0`], view[`${place}1`]]) part.on('tap', tell);
  }
  view.addBtn.on('tap', () => showMore(gold));
  view.addBtn0.on('tap', () => showMore(copper));
}

/** Leads the player to where they can get more of a currency. */
export function showWayToGet(code: string): void {
  const goods = GoodsDefinition.instance.getVo(code);
  if (!goods) return;
  if (GuideManager.leads(goods.guide)) GuideManager.show(goods.guide);
  else panel('GetFromPanel')?.show(goods.guide_2, goods.name);
}
