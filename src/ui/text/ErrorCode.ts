import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { errorText, NO_GOLD } from '../../core/text/errorTexts';
import type { Argument } from '../../core/text/LanguageManager';
import { coloured, lang } from '../../core/text/lang';
import { escapeMarkup, type Point, type Words } from '../../engine';
import { ask } from '../dialogs/ask';
import { openVipShop } from '../dialogs/Dialog';
import { ErrorCodeUnit } from './ErrorCodeUnit';

declare module '../../core/panels' {
  interface Panels {
    ErrorCode: typeof ErrorCode;
  }
}

/** Shows error texts and other short messages, which float over the screen. */
export class ErrorCode {
  static get instance(): typeof ErrorCode {
    return ErrorCode;
  }

  /** Shows the text of an error code, or `text` if the code is 0. */
  static addCode(
    code: number | string,
    text = '',
    red = false,
    colour = 0xffffff,
    size = 22,
    background = 'ts',
    position?: Partial<Point>,
    strokeColour = 0,
    stroke = 0,
  ): void {
    if (Number(code) === NO_GOLD && Channel.showGold) {
      ask(lang(1004830), { ok: () => openVipShop(0) });
      return;
    }
    const shown = Number(code) === 0 ? text : (errorText(code) ?? String(code));
    if (!shown) return;
    const unit = ErrorCodeUnit.idle.pop() ?? new ErrorCodeUnit();
    unit.show(shown, { colour, red, size, background, position, stroke, strokeColour });
  }

  /**
   * Shows a text of the game, by its id or as words: `addLanguage(1008291, player.nickname)`. The values show exactly
   * as written: markup that a player has put into a name has no effect.
   */
  static addLanguage(text: Words, ...values: Argument[]): void {
    ErrorCode.addCode(0, lang(text, ...values.map(escapeMarkup)), false, 0xffffff, 24);
  }

  /** Shows what the player has gained, in the colour of its quality. */
  static addGain({ name, quality }: { name: string; quality: number }, count: number): void {
    ErrorCode.addCode(0, `${lang(1002010)} ${coloured(Common.config.getColor1(quality), name)} x${count}`);
  }

  static getCode(code: number | string): string | undefined {
    return errorText(code);
  }
}
