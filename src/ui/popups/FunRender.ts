import type { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import { FunRenderSkin } from './skins';

const SHOP = 19;

/** A function, and the tab of its window to open. */
export type FunctionTab = FunVo & { idx?: number };

export interface FunRender extends Parts<typeof FunRenderSkin> {}

/** A button with the picture and the name of a function. */
export class FunRender extends ListRenderer<FunctionTab> {
  static override readonly skin = FunRenderSkin;

  protected override draw({ id, name, idx }: FunctionTab): void {
    this.btn.icon = `tipBtn_json.fun_${id}`;
    this.btn.setStatePicture('down', `tipBtn_json.fun_${id}s`);
    this.btn.label = id === SHOP && idx === 1 ? lang(1002702) : name;
  }
}
