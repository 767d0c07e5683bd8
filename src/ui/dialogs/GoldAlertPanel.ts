import { Common } from '../../core/Common';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import { Component, type Parts, type TouchInput } from '../../engine';
import type { GoldAlertPanelSkin } from './skins';

interface Question {
  gold: number;
  onOk: (() => void) | undefined;
  self: unknown;
  note: string;
  note2: string;
}

export interface GoldAlertPanel extends Parts<typeof GoldAlertPanelSkin> {}

/** Asks whether to spend gold. */
export class GoldAlertPanel extends Component {
  static get instance(): GoldAlertPanel {
    return only(GoldAlertPanel);
  }

  private question: Question | undefined;

  constructor() {
    super();
    this.skinName = 'GoldAlertPanelSkin';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.tetle.text = Common.language.getLanguage(1007731);
    this.btn1.label = Common.language.getLanguage(1000002);
    this.btn2.label = Common.language.getLanguage(1000003);
    this.on('tap', this.onTap, this);
  }

  /** Without a callback the last question is asked again. */
  show(gold: number, onOk?: () => void, self?: unknown, note = '', note2 = ''): void {
    if (onOk) this.question = { gold, onOk, self, note, note2 };
    const q = this.question;
    if (!q) return;
    const name = GoodsDefinition.instance.getVo('gold')?.name ?? '';
    const price = `<font color='#ff0700'>${name}x${q.gold}</font>`;
    this.lb1.html = `${Common.language.getLanguage(1002239)}${price}${q.note}`;
    this.lb2.text = q.note2;
    this.lb2.visible = q.note2 !== '';
    AutoUtil.showTip(this);
    Common.stage.addChild(this);
  }

  private onTap({ target }: TouchInput): void {
    if (target === this.img || target === this.btn || target === this.btn2) AutoUtil.desTip(this);
    else if (target === this.btn1) {
      AutoUtil.desTip(this);
      const onOk = this.question?.onOk;
      if (this.question) this.question.onOk = undefined;
      onOk?.call(this.question?.self);
    }
  }
}
