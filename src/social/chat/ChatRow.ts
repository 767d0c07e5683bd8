import { coloured, lang } from '../../core/text/lang';
import { escapeMarkup, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FriendData } from '../friends/FriendData';
import { pictureOf } from './ChatInput';
import {
  type ChartInfo,
  type ChatLine,
  type Content,
  contentOf,
  marketContentOf,
  privateContentOf,
  systemText,
} from './ChatLine';
import { LiaoTianData } from './LiaoTianData';
import { ChatRowSkin } from './skins';

const WIDTH = 604;
const HEAD = 112;
const NAME = 26;
/** Space between the edge of a bubble and its text: at the side, at the side with the tail, and above. */
const [INSIDE, TAIL, ABOVE] = [16, 26, 12];
const MOST = 370;
const PICTURE = 96;
const TIME = 36;
const SYSTEM = 1003601;
const POSTS = 1008451;
const [ONLINE, AWAY] = [1003622, 1003623];
const NOT_THERE = 100142;

export interface ChatRow extends Parts<typeof ChatRowSkin> {}

/** A line of the chat, as high as its content. The player's own lines stand on the right, all others on the left. */
export class ChatRow extends ListRenderer<ChatLine> {
  static override readonly skin = ChatRowSkin;

  private link: (() => void) | undefined;

  constructor() {
    super();
    this.txt.on('link', () => this.link?.());
    // A tap on a line with a link only follows the link.
    this.txt.on('tap', (touch) => {
      touch.handled ||= !!this.link;
    });
  }

  protected override draw(line: ChatLine): void {
    if ('player' in line) {
      const { player } = line;
      const own = this.hasSides && Number(player.sendPid) === Number(RoleData.instance.pid);
      const { sendPid: pid, level, pictureId, titleId } = player;
      // These are the sender's looks as they came with the line. Those that the client remembers may be older.
      this.head.showFace({ pid, level, pictureId, titleId, show: !own });
      this.layOut(this.nameOf(player, own), this.contentOf(player), own, player.strTime);
      if (own && !this.ownLinks) this.link = undefined;
    } else this.layOut(lang(SYSTEM), { html: systemText(line) }, false);
    this.system.visible = !('player' in line);
    this.head.visible = !this.system.visible;
  }

  protected readonly hasSides: boolean = true;
  /** How far the line stays off the edge of its slip. */
  protected readonly inset: number = 0;
  protected readonly guildColor: string = '#d69050';
  /** Whether links work in the player's own lines. */
  protected readonly ownLinks: boolean = false;

  protected contentOf(line: ChartInfo): Content {
    return contentOf(line);
  }

  protected nameOf({ nickName, countryName }: ChartInfo, _own: boolean): string {
    const guild = countryName ? coloured(this.guildColor, `(${escapeMarkup(countryName)})`) : '';
    return `${escapeMarkup(nickName)}${guild}`;
  }

  private layOut(name: string, content: Content, own: boolean, time = ''): void {
    const top = this.inset + (time ? TIME : 0);
    this.time.text = time;
    this.timeBg.visible = !!time;
    this.system.y = this.head.y = top + 6;
    this.head.x = own ? WIDTH - HEAD + 10 : 4 + this.inset;
    this.nameLb.html = name;
    this.nameLb.y = top + 4;
    this.nameLb.x = own ? WIDTH - HEAD - 4 - this.nameLb.textWidth : HEAD + 4 + this.inset;

    const isText = 'html' in content;
    this.pic.visible = !isText;
    this.bubble.visible = this.txt.visible = isText;
    this.link = isText ? content.link : undefined;
    const y = top + NAME + 6;
    if (isText) this.speak(content.html, y, own);
    else {
      this.pic.source = pictureOf(content.picture);
      Object.assign(this.pic, { y, x: own ? WIDTH - HEAD - 4 - PICTURE : HEAD + 4 + this.inset });
    }
    const height = isText ? this.bubble.height : PICTURE;
    this.height = Math.max(y + height, top + HEAD) + 10 + this.inset / 2;
  }

  private speak(html: string, y: number, own: boolean): void {
    const { bubble, txt } = this;
    txt.width = MOST;
    txt.html = html;
    // A wider text would cover the player's own head, and take its taps.
    txt.width = Math.ceil(txt.textWidth) + 1;
    const width = txt.textWidth + INSIDE + TAIL;
    const x = own ? WIDTH - HEAD - 2 - width : HEAD + 2 + this.inset;
    Object.assign(bubble, { x, y, width, height: txt.textHeight + 2 * ABOVE });
    bubble.source = own ? '225_json.own' : '225_json.other';
    Object.assign(txt, { x: x + (own ? INSIDE : TAIL), y: y + ABOVE });
  }
}

/** A line of the guild's channel, with the sender's post. */
export class LiaoTianGhRender extends ChatRow {
  protected override nameOf({ nickName, memberType = 0 }: ChartInfo, own: boolean): string {
    const post = `【${lang(POSTS + memberType)}】`;
    return own ? `${escapeMarkup(nickName)}${post}` : `${post}${escapeMarkup(nickName)}`;
  }
}

/** A line of a private talk. */
export class LiaoTianRender2 extends ChatRow {
  protected override contentOf(line: ChartInfo): Content {
    return privateContentOf(line);
  }
}

/** A talk in the list of talks: its last line, and whether the other player is online. */
export class LiaoTianRender1 extends LiaoTianRender2 {
  protected override readonly hasSides = false;
  protected override readonly inset = 12;
  /** The line lies on parchment. */
  protected override readonly guildColor = '#a2581c';

  /** A link works only while its sender is online. */
  protected override contentOf(line: ChartInfo): Content {
    const content = super.contentOf(line);
    if (!('html' in content) || !content.link) return content;
    const { html, link } = content;
    const follow = () =>
      LiaoTianData.instance.getFriends(line.sendPid) ? link() : ErrorCode.addCode(NOT_THERE);
    return { html, link: follow };
  }

  protected override draw(line: ChatLine): void {
    super.draw(line);
    this.slip.visible = this.more.visible = true;
    this.slip.height = this.height;
    this.more.y = (this.height - this.more.height) / 2;
    Object.assign(this.nameLb, { color: tint.ink, stroke: 0 });
  }

  protected override nameOf(line: ChartInfo, own: boolean): string {
    const name = super.nameOf(line, own);
    // Only the state of friends is known.
    const friend = FriendData.instance.find(line.sendPid);
    if (!friend) return name;
    const state = friend.isOnline ? coloured('#148711', lang(ONLINE)) : coloured('#886640', lang(AWAY));
    return `${name}　${state}`;
  }
}

/** A line of the market: somebody's goods have become dearer or cheaper. */
export class LiaoTianRender4 extends ChatRow {
  protected override readonly ownLinks = true;

  protected override contentOf(line: ChartInfo): Content {
    return marketContentOf(line);
  }
}
