import { everySecond, hear } from '../../core/mvc/life';
import { tuning } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { checkText, readsOpenTexts, readsTexts } from '../../core/text/checkText';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { Component, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { PHRASE, PHRASES, PICTURE, phraseText, TEXT } from './ChatLine';
import { ChatInputSkin, PhraseRenderSkin, PICTURES, PictureRenderSkin } from './inputSkins';
import { LiaoTianData } from './LiaoTianData';

const [MOST_LETTERS, LEVEL] = [100, 347];
const [EMPTY, TOO_YOUNG] = [100299, 1003627];
const FIRST_PICTURE = 12;
/** Gap between the input field and the buttons. */
const GAP = 6;

/** The texture of a chat picture. */
export const pictureOf = (n: number) => `225_json.225_${FIRST_PICTURE + n}`;

export interface Writing {
  /** Sends a text, or the number of a phrase or a picture. */
  send(type: number, id: number, message: string): void;
  /** Whether the channel is public. There the player needs a minimum level, and waits after each line. */
  open?: boolean;
  phrases?: boolean;
}

export interface ChatInput extends Parts<typeof ChatInputSkin> {}

/** The input of the chat: text, ready phrases and pictures. `writing` says where they go. */
export class ChatInput extends Component {
  static override readonly skin = ChatInputSkin;

  private options: Writing | undefined;

  constructor() {
    super();
    this.lb0.maxLength = tuning(MOST_LETTERS);
    this.phraseList.cellClass = PhraseRender;
    this.pictureList.cellClass = PictureRender;
    onRecordTap(this.phraseList, (id: number) => this.choose(PHRASE, id));
    onRecordTap(this.pictureList, ({ id }: { id: number }) => this.choose(PICTURE, id));
    this.up.on('tap', () => this.toggle(this.phrases));
    this.btn0.on('tap', () => this.toggle(this.pictures));
    this.btn.on('tap', this.sendText, this);
    // A tap on the field empties it.
    this.lb0.on('tap', this.reset, this);
    hear(this, LiaoTianData.instance, ['cdChange', 'wordUpdate', 'ghupdate'], this.showPause);
    everySecond(this, this.showPause);
  }

  set writing(options: Writing) {
    this.options = options;
    this.up.visible = !!options.phrases;
    // `writing` is set anew for each talk, so the width is computed from the buttons, not from the last width.
    this.field.width = (options.phrases ? this.up : this.btn0).x - GAP;
    this.lb0.width = this.field.width - 2 * this.lb0.x;
    showRecords(
      this.phraseList,
      Array.from({ length: PHRASES }, (_, i) => i + 1),
    );
    showRecords(
      this.pictureList,
      Array.from({ length: PICTURES }, (_, id) => ({ id })),
    );
  }

  /** Empties the field and closes the choices. */
  reset(): void {
    this.lb0.text = '';
    this.toggle();
  }

  private get pause(): number {
    return this.options?.open ? Math.ceil((LiaoTianData.instance.cdEnd - serverNow()) / 1000) : 0;
  }

  private showPause(): void {
    const { pause } = this;
    this.cdLb.visible = pause > 0;
    this.btn.enabled = pause <= 0;
    this.btn.label = pause > 0 ? '' : lang(1003604);
    this.cdLb.text = `${pause}s`;
  }

  /** Opens one of the two choices, or closes the one that is open. */
  private toggle(wanted?: typeof this.phrases | typeof this.pictures): void {
    for (const choice of [this.phrases, this.pictures])
      choice.visible = choice === wanted && !choice.visible && this.pause <= 0;
  }

  /** Whether the player may write here. If not, a message says why. */
  private mayWrite(): boolean {
    if (!FunVo.checkCondition(Fun.chat)) return false;
    if (!this.options?.open || Number(RoleData.instance.level) >= tuning(LEVEL)) return true;
    ErrorCode.addLanguage(TOO_YOUNG, tuning(LEVEL));
    return false;
  }

  private choose(type: number, id: number): void {
    this.toggle();
    if (this.pause <= 0 && this.mayWrite()) this.options?.send(type, id, '');
  }

  private sendText(): void {
    this.toggle();
    const text = this.lb0.text.trim();
    if (!text) {
      ErrorCode.addCode(EMPTY);
      return;
    }
    if (this.pause > 0 || !this.mayWrite()) return;
    const { options } = this;
    const send = (checked: string) => {
      options?.send(TEXT, 0, checked);
      // The player may have written something else while the text was checked.
      if (this.lb0.text.trim() === text) this.lb0.text = '';
    };
    checkText(text, send, options?.open ? readsOpenTexts() : readsTexts());
  }
}

export interface PhraseRender extends Parts<typeof PhraseRenderSkin> {}

/** A ready phrase. */
export class PhraseRender extends ListRenderer<number> {
  static override readonly skin = PhraseRenderSkin;

  protected override draw(phrase: number): void {
    this.lb.text = phraseText(phrase);
  }
}

export interface PictureRender extends Parts<typeof PictureRenderSkin> {}

/** A picture that can be sent. */
export class PictureRender extends ListRenderer<{ id: number }> {
  static override readonly skin = PictureRenderSkin;

  protected override draw({ id }: { id: number }): void {
    this.pic.source = pictureOf(id);
  }
}
