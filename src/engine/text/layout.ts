import { type FontStyle, isWide, widthOf } from './measure';

/** How a stretch of text looks. */
export interface TextStyle extends FontStyle {
  color: number;
  /** Width of the outline around the letters. */
  stroke: number;
  strokeColor: number;
  underline: boolean;
}

export interface StyledText {
  text: string;
  style: TextStyle;
  link?: string;
}

/** A stretch of one line in one style. x counts from the start of the line. */
export interface Piece extends StyledText {
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  width: number;
  /** Upper edge, height and baseline, counted from the top of the text. */
  y: number;
  height: number;
  baseline: number;
}

export interface Layout {
  lines: Line[];
  width: number;
  height: number;
}

/** Height of a line, and how far its middle lies above the baseline, as multiples of the letter size. */
export const LINE_HEIGHT = 1.2;
const MIDDLE = 0.37;
/** Measured widths add up with tiny errors. With this allowance a text as wide as its label still fits. */
const SLACK = 0.01;

/** Punctuation that stays on a line with the character before it; `OPENING`: with the one after it. */
const CLOSING = /[、。，．！？：；）》」』】”’]/;
const OPENING = /[（《「『【“‘]/;

/** Breaks a text into lines: at line breaks and, if there is a limit, where a line gets too wide. */
export function layoutText(parts: StyledText[], limit: number | undefined, lineSpacing: number): Layout {
  const lines: Line[] = [];
  let y = 0;
  let width = 0;
  const finish = (pieces: Piece[], blank: TextStyle) => {
    const size = pieces.reduce((most, p) => Math.max(most, p.style.size), 0) || blank.size;
    const end = pieces[pieces.length - 1];
    const line = { pieces, width: end ? end.x + end.width : 0, y, height: size * LINE_HEIGHT, baseline: 0 };
    line.baseline = y + line.height / 2 + size * MIDDLE;
    lines.push(line);
    width = Math.max(width, line.width);
    y += line.height + lineSpacing;
  };
  for (const paragraph of paragraphsOf(parts)) {
    const blank = paragraph[0]!.style;
    const whole = piecesOf(paragraph.filter((part) => part.text));
    const end = whole[whole.length - 1];
    if (limit === undefined || !end || end.x + end.width <= limit + SLACK) finish(whole, blank);
    else for (const line of wrap(paragraph, limit)) finish(piecesOf(line), blank);
  }
  return {
    lines,
    width: Math.max(0, Math.ceil(width - SLACK)),
    height: lines.length > 0 ? y - lineSpacing : 0,
  };
}

/** Splits a text at line breaks. Each paragraph has at least one part, which may be empty. */
function paragraphsOf(parts: StyledText[]): StyledText[][] {
  if (!parts.some((part) => part.text)) return [];
  const paragraphs: StyledText[][] = [[]];
  for (const part of parts) {
    part.text.split(/\r?\n/).forEach((text, i) => {
      if (i > 0) paragraphs.push([]);
      paragraphs[paragraphs.length - 1]!.push({ ...part, text });
    });
  }
  return paragraphs;
}

function piecesOf(parts: StyledText[]): Piece[] {
  let x = 0;
  return parts.map((part) => {
    const piece = { ...part, x, width: widthOf(part.text, part.style) };
    x += piece.width;
    return piece;
  });
}

/**
 * Breaks a paragraph into lines: between any two Chinese characters, at the blanks between other words, and anywhere
 * in a word that is wider than a line.
 */
function wrap(paragraph: StyledText[], limit: number): StyledText[][] {
  const lines: StyledText[][] = [];
  let line: StyledText[] = [];
  let width = 0;
  const put = (unit: StyledText[], unitWidth: number) => {
    for (const part of unit) {
      const last = line[line.length - 1];
      if (last && last.style === part.style && last.link === part.link) last.text += part.text;
      else line.push({ ...part });
    }
    width += unitWidth;
  };
  const wrapLine = () => {
    const last = line[line.length - 1];
    if (last) last.text = last.text.trimEnd();
    lines.push(line);
    line = [];
    width = 0;
  };
  for (const unit of unitsOf(paragraph)) {
    const unitWidth = widthOfAll(unit);
    if (width + unitWidth <= limit + SLACK) {
      put(unit, unitWidth);
      continue;
    }
    // A blank at the end of a full line takes no room, neither there nor on the next line.
    if (unit[0]!.text.trim() === '') {
      if (width > 0) wrapLine();
      continue;
    }
    if (width > 0) wrapLine();
    if (unitWidth <= limit + SLACK) {
      put(unit, unitWidth);
      continue;
    }
    for (const part of unit) {
      for (const text of part.text) {
        const characterWidth = widthOf(text, part.style);
        if (width > 0 && width + characterWidth > limit + SLACK) wrapLine();
        put([{ ...part, text }], characterWidth);
      }
    }
  }
  if (line.length > 0) lines.push(line);
  return lines;
}

function widthOfAll(parts: StyledText[]): number {
  return parts.reduce((sum, part) => sum + widthOf(part.text, part.style), 0);
}

/**
 * Splits a paragraph into units that stay together on a line. A word that changes its style inside has several parts.
 */
function unitsOf(paragraph: StyledText[]): StyledText[][] {
  const units: StyledText[][] = [];
  let before = '';
  for (const part of paragraph) {
    for (const text of part.text) {
      const unit = units[units.length - 1];
      if (!unit || breaksBetween(before, text)) units.push([{ ...part, text }]);
      else {
        const last = unit[unit.length - 1]!;
        if (last.style === part.style && last.link === part.link) last.text += text;
        else unit.push({ ...part, text });
      }
      before = text;
    }
  }
  return units;
}

function breaksBetween(before: string, after: string): boolean {
  if (CLOSING.test(after) || OPENING.test(before)) return false;
  return isWide(before) || isWide(after) || (before === ' ') !== (after === ' ');
}
