import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { PlayerRow } from '../../social/friends/PlayerRow';
import { type PlayerInfos1, Post } from '../CountryData';
import type { CountryXqRenderSkin } from './skins';

/** The names of the posts are the texts after this one. */
const POSTS = 1008451;
const GAP = 4;
const RANK = { high: 0xa9281b, low: 0x006684 };

export interface MemberRow extends Parts<typeof CountryXqRenderSkin> {}

/** A member of a guild, with the post before the name. The row's skin begins with `...memberParts()`. */
export abstract class MemberRow extends PlayerRow<PlayerInfos1> {
  protected override draw(member: PlayerInfos1): void {
    super.draw(member);
    const { pid, level, pictureId, title, type } = member;
    this.head.showFace({ pid, level, pictureId, titleId: title, show: true });
    this.post.text = type ? `【${lang(POSTS + type)}】` : '';
    this.post.color = type >= Post.deputy ? RANK.high : RANK.low;
    this.nameLb.x = this.post.x + (type ? this.post.textWidth + GAP : 0);
  }
}
