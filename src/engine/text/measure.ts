/** The part of a style that decides how wide a text is. */
export interface FontStyle {
  font: string;
  size: number;
  bold: boolean;
  italic: boolean;
}

/** Fonts for devices that lack the one asked for. */
const FALLBACKS =
  '"PingFang SC", "Noto Sans SC", "Noto Sans CJK SC", "Source Han Sans SC", "WenQuanYi Micro Hei", sans-serif';

/** Characters as wide as they are high, between which a line may break. */
const WIDE =
  /[\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe4f\uff01-\uff60\uffe0-\uffe6\u{20000}-\u{3ffff}]/u;

let pen: CanvasRenderingContext2D | null | undefined;
let penFont = '';

export function cssFont({ font, size, bold, italic }: FontStyle): string {
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size}px "${font.replace(/"/g, '')}", ${FALLBACKS}`;
}

export function isWide(character: string): boolean {
  return WIDE.test(character);
}

/**
 * Width of a text. Without a canvas, as in tests, a Chinese character is as wide as the size, any other half as wide.
 */
export function widthOf(text: string, style: FontStyle): number {
  if (pen === undefined)
    pen = typeof document === 'undefined' ? null : document.createElement('canvas').getContext('2d');
  if (!pen) {
    let halves = 0;
    for (const character of text) halves += isWide(character) ? 2 : 1;
    return (halves * style.size) / 2;
  }
  const font = cssFont(style);
  if (font !== penFont) {
    pen.font = font;
    penFont = font;
  }
  return pen.measureText(text).width;
}
