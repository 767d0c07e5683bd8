import { offered } from '../../core/features';
import { RecordDefinition } from '../../core/tables/RecordDefinition';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { coloured, lang } from '../../core/text/lang';
import { escapeMarkup } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { openStall } from '../../market/openStall';

/** What a player writes, in any channel. */
export interface ChartInfo {
  sendPid: number | string;
  /** Whose island an invitation leads to. */
  pid?: number;
  nickName: string;
  level?: number;
  /** His portrait and his title. */
  pictureId?: number;
  titleId?: number;
  /** The name of his guild. */
  countryName?: string;
  /** When it was written, where time has passed since the line before. */
  strTime?: string;
  type: number;
  message?: string;
  /** The number of a phrase or a picture. */
  templateId?: number;
  /** The sender's post in his guild. */
  memberType?: number;
  [field: string]: unknown;
}

/** What the server tells everybody: a text of the logs, and what stands in its places. */
export interface BroadcastInfo {
  id: number;
  /** Separated by "#". */
  params: string;
  /** For the system channel, for the marquee, or for both. */
  type: 1 | 2 | 3;
}

/** A line of the chat: a player's, a broadcast, or a text of the system. */
export type ChatLine = { player: ChartInfo } | { broadcast: BroadcastInfo } | { text: string };

/** What a line carries. The world's and the guild's lines count in another way than private ones. */
export type Content = { html: string; link?: () => void } | { picture: number };

/** Where invitations lead that players send each other in the chat. */
export interface ChatLinks {
  /** Onto an island at sea, in a line of the world or the guild. */
  island?: { level(island: number): number; join(line: ChartInfo): void };
  /** Into the secret realm, in a private line. */
  realm?: { join(line: ChartInfo): void };
}

declare module '../../core/features' {
  interface Feature {
    chatLinks?: ChatLinks;
  }
}

/** What a line is, by its `type`. Private lines have no phrases: a picture takes their number. */
export const [TEXT, PHRASE, PICTURE, INVITATION] = [0, 1, 2, 3];
export const PRIVATE_PICTURE = 1;

const FIRST_PHRASE = 1003611;
export const PHRASES = 7;

/** One of the ready phrases, from 1. Other players send their numbers, and no other text of the game is theirs to say. */
export const phraseText = (phrase: number) =>
  phrase >= 1 && phrase <= PHRASES ? lang(FIRST_PHRASE - 1 + Number(phrase)) : '';

const link = (text: number) => `<a href='event:go'><u>${coloured('#1c7d3e', lang(text))}</u></a>`;

/** The island to which an invitation leads, and its place: "12;5". Whoever writes it can write anything. */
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

/** What a line of the world or the guild says. */
export function contentOf(line: ChartInfo): Content {
  const { type, message = '', templateId = 0 } = line;
  if (type === PHRASE) return { html: phraseText(templateId) };
  if (type === PICTURE) return { picture: templateId };
  return type === INVITATION ? islandInvitation(line) : { html: escapeMarkup(message) };
}

/** What a private line says. */
export function privateContentOf(line: ChartInfo): Content {
  const { type, message = '' } = line;
  if (type === PRIVATE_PICTURE) return { picture: Number(message) };
  return type === INVITATION ? realmInvitation(line) : { html: escapeMarkup(message) };
}

/** A line of the market: whose goods became dearer or cheaper. */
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

/** What the system tells, as styled text. */
export function systemText(line: Exclude<ChatLine, { player: ChartInfo }>, bright = false): string {
  if ('text' in line) return line.text;
  const { id, params } = line.broadcast;
  return RecordDefinition.instance.getRecordVo(id)?.broadcast(params, bright ? YELLOW : GREEN) ?? '';
}
