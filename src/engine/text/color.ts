/** A colour as callers, skins and tables give it: 0x72df37, "#72df37" or "0x72df37". */
export type Color = number | string;

/** The colour as a number. Undefined when the text is no colour. */
export function toColor(value: Color | null | undefined): number | undefined {
  if (typeof value === 'number') return Number.isFinite(value) ? value & 0xffffff : undefined;
  const hex = /^\s*(?:#|0x)([0-9a-f]{6}|[0-9a-f]{3})\s*$/i.exec(value ?? '')?.[1];
  if (!hex) return undefined;
  return Number.parseInt(hex.length === 3 ? hex.replace(/./g, '$&$&') : hex, 16);
}

export function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}
