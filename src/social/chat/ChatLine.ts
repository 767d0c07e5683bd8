import { offered } from '../../core/features';
import { RecordDefinition } from '../../core/tables/RecordDefinition';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { coloured, lang } from '../../core/text/lang';
import { escapeMarkup } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { openStall } from '../../market/openStall';

/** A line that a player has written, in any channel. */
export interface ChartInfo {
  sendPid: number | string;
  /** The owner of the island to which an invitation leads. */
  pid?: number;
  nickName: string;
  level?: number;
  /** The sender's portrait and title. */
  pictureId?: number;
  titleId?: number;
  /** The name of the sender's guild. */
  countryName?: string;
  /** When the line was written. Set only where time has passed since the line before. */
  strTime?: string;
  type: number;
  message?: string;
  /** The number of the phrase or picture. */
  templateId?: number;
  /** The sender's post in the guild. */
  memberType?: number;
  [field: string]: unknown;
}

/** A broadcast to all players: the id of a text in the logs, and the values for its gaps. */
export interface BroadcastInfo {
  id: number;
  /** The values, separated by "#". */
  params: string;
  /** 1 for the system channel, 2 for the marquee, 3 for both. */
  type: 1 | 2 | 3;
}

/** A line of the chat: from a player, a broadcast, or a plain text from the system. */
export type ChatLine = { player: ChartInfo } | { broadcast: BroadcastInfo } | { text: string };

/** What a line shows. `contentOf` reads it from a line of a channel, `privateContentOf` from a private one. */
export type Content = { html: string; link?: () => void } | { picture: number };

/** What happens when the player follows an invitation in the chat. */
export interface ChatLinks {
  /** An invitation to an island at sea, in the world's or the guild's channel. */
  island?: { level(island: number): number; join(line: ChartInfo): void };
  /** An invitation into the secret realm, in a private line. */
  realm?: { join(line: ChartInfo): void };
}

declare module '../../core/features' {
  interface Feature {
    chatLinks?: ChatLinks;
  }
}

/** The values of a line's `type`. Private lines have no phrases: there, 1 is a picture. */
export const [TEXT, PHRASE, PICTURE, INVITATION] = [0, 1, 2, 3];
export const PRIVATE_PICTURE = 1;

const FIRST_PHRASE = 1003611;
export const PHRASES = 7;

/**
 * The text of a ready phrase, counted from 1. The number comes from another player, so one out of range gives no text
 * instead of some other text of the game.
 */
export const phraseText = (phrase: number) =>
  phrase >= 1 && phrase <= PHRASES ? lang(FIRST_PHRASE - 1 + Number(phrase)) : '';

const link = (text: number) => `<a href='event:go'><u>${coloured('#1c7d3e', lang(text))}</u></a>`;

/** The island of an invitation and the place on it, from a text like "12;5". Another client may have sent anything. */
export function islandOf({ message }: ChartInfo): [island: number, point: number] {
  const [island, point] = String(message).split(';').map(Number);
  return [island || 0, point || 0];
}

function islandInvitation(line: ChartInfo): Content {
  const { island } = offered('chatLinks');
  const text = lang(1008153, escapeMarkup(line.nickName), island?.level(islandOf(line)[0]));
  return { html: `${text}${link(1008154)}`, link: () => island?.join(line) };
}

function realmInvitation(line: ChartInfo): Content {
  const html = `${lang(1007759, escapeMarkup(line.message ?? ''))} ${link(1003624)}`;
  return { html, link: () => offered('chatLinks').realm?.join(line) };
}

/** What a line of the world's or the guild's channel shows. */
export function contentOf(line: ChartInfo): Content {
  const { type, message = '', templateId = 0 } = line;
  if (type === PHRASE) return { html: phraseText(templateId) };
  if (type === PICTURE) return { picture: templateId };
  return type === INVITATION ? islandInvitation(line) : { html: escapeMarkup(message) };
}

/** What a private line shows. */
export function privateContentOf(line: ChartInfo): Content {
  const { type, message = '' } = line;
  if (type === PRIVATE_PICTURE) return { picture: Number(message) };
  return type === INVITATION ? realmInvitation(line) : { html: escapeMarkup(message) };
}

/** What a line of the market shows: whose goods have become dearer or cheaper. */
export function marketContentOf({ sendPid, message, goodsPrice }: ChartInfo): Content {
  const change = Number(goodsPrice ?? 0) / 100;
  const stall = coloured('#147688', ShopHallDefinition.instance.row(Number(message)).name);
  const price = coloured('#ab4242', `${change > 0 ? '+' : '-'}${lang(1008966, Math.abs(change))}`);
  const isOwn = Number(sendPid) === Number(RoleData.instance.pid);
  return {
    html: `${lang(1008965, stall, price)}${link(1008967)}`,
    link: () => openStall(Number(message), isOwn ? 0 : Number(sendPid)),
  };
}

const GREEN = '#148711';
const YELLOW = '#ffe13c';

/** The styled text of a broadcast or a system line. */
export function systemText(line: Exclude<ChatLine, { player: ChartInfo }>, bright = false): string {
  if ('text' in line) return line.text;
  const { id, params } = line.broadcast;
  return RecordDefinition.instance.getRecordVo(id)?.broadcast(params, bright ? YELLOW : GREEN) ?? '';
}
