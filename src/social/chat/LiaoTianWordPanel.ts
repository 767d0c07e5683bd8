import { hear, later } from '../../core/mvc/life';
import { coloured, lang } from '../../core/text/lang';
import { Component, cancel, escapeMarkup, type Parts, stopTweens, tween } from '../../engine';
import { pictureOf } from './ChatInput';
import { type ChatLine, contentOf, systemText } from './ChatLine';
import { LiaoTianData } from './LiaoTianData';
import { openChat } from './openChat';
import { LiaoTianWordPanelSkin } from './skins';

const [WORLD, SYSTEM] = [1003619, 1003601];
const SHOWN = 10_000;
/** Space on the left and right of the text. */
const EDGE = 12;
const SCROLL = { after: 1000, ms: 8000 };
const plain = (html: string) => html.replace(/<[^>]*>/g, '');

export interface LiaoTianWordPanel extends Parts<typeof LiaoTianWordPanelSkin> {}

/**
 * The ticker: shows the newest line of the chat for ten seconds. A tap opens the chat, or follows the invitation in
 * the line. Each screen has a ticker of its own.
 */
export class LiaoTianWordPanel extends Component {
  static override readonly skin = LiaoTianWordPanelSkin;

  static get instance(): LiaoTianWordPanel {
    return new LiaoTianWordPanel();
  }

  private end = 0;
  private link: (() => void) | undefined;

  constructor() {
    super();
    this.on('tap', () => (this.link ?? openChat)());
    hear(this, LiaoTianData.instance, ['wordUpdate', 'xitongUpdate'], this.showWord);
    this.visible = false;
  }

  show(): void {
    this.visible = false;
  }

  /** Makes the ticker narrower, for screens with less room. Texts that are too long scroll. */
  narrow(width: number): void {
    this.width = this.bg.width = width;
    this.words.width = width - 2 * EDGE;
  }

  private showWord(): void {
    const [line] = LiaoTianData.instance.anyList.slice(-1);
    if (!line) return;
    cancel(this.end);
    stopTweens(this.wordLb);
    this.visible = true;
    this.wordLb.x = 0;
    this.pic.visible = false;
    this.link = undefined;
    // The ticker is one line high: of a text with line breaks, only a middle line would show, without its sender.
    this.wordLb.html = this.textOf(line).replace(/\s*\n\s*/g, ' ');
    const { textWidth } = this.wordLb;
    this.pic.x = this.words.x + textWidth + 6;
    const room = this.words.width - EDGE / 2;
    if (textWidth > room)
      tween(this.wordLb)
        .wait(SCROLL.after)
        .to({ x: room - textWidth }, SCROLL.ms);
    this.end = later(this, SHOWN, this.show);
  }

  private textOf(line: ChatLine): string {
    if (!('player' in line)) return `${coloured('#ffcc00', `${lang(SYSTEM)}：`)}${plain(systemText(line))}`;
    const { player } = line;
    const who = `${coloured('#72df37', lang(WORLD))}${coloured('#ff865f', `${escapeMarkup(player.nickName)} : `)}`;
    const content = contentOf(player);
    if ('html' in content) {
      this.link = content.link;
      return content.link ? content.html : `${who}${content.html}`;
    }
    this.pic.visible = true;
    this.pic.source = pictureOf(content.picture);
    return who;
  }
}
