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

/** Characters that fit between icon and plus; more are written smaller. */
const ROOM = 7;

/** The codes of currencies, as the player's state keeps them. */
type Code = Extract<keyof RoleData, string>;

/** The pictures on the stage beside balances other than gold and copper. */
const balances = new Set<Picture>();

/** Where the player sees a balance that has this picture: what he gains of it flies there. */
export function balanceOf(icon: string): Point | undefined {
  return [...balances].find(({ source }) => source === icon)?.toStage();
}

/**
 * The player's gold and copper on a bar or a dialog, as they are just now, or two other currencies: those that take the
 * places of `gold` and `copper`. A tap on one tells what it is, its plus leads to where more can be had.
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

/** Leads to where more of a currency can be had. */
export function showWayToGet(code: string): void {
  const goods = GoodsDefinition.instance.getVo(code);
  if (!goods) return;
  if (GuideManager.leads(goods.guide)) GuideManager.show(goods.guide);
  else panel('GetFromPanel')?.show(goods.guide_2, goods.name);
}
