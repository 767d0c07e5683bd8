/*
 * Draws one post of a city as a list cell, with its holder, income, flag and protection time.
 * `draw` runs for a post and hands the parts to helpers, while `showTime` also runs again by
 * itself when its countdown ends. The posts popup uses the exported `isProtected` to refuse a tap,
 * so the shield and the refusal follow one rule.
 */
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { fitText } from '../../ui/placing';
import { badgeOf } from './badges';
import { YtTianxiaGzhRenderSkin } from './seatSkin';
import { isDefended, isOwn, type Officer, type Post, YtTianxiaData } from './YtTianxiaData';

const [VACANT, POWER] = [1009338, 1003351];
const GUILD = 0x20d8ff;

/**
 * A free post has no officer, so its end time counts as 0 and it is not protected.
 */
export const isProtected = ({ officer }: Post): boolean => (officer?.defendEndTime ?? 0) > serverNow();

export interface YtTianxiaGzhRender extends Parts<typeof YtTianxiaGzhRenderSkin> {}

/** A post of a city, with its holder, its income and its defence. */
export class YtTianxiaGzhRender extends ListRenderer<Post> {
  static override readonly skin = YtTianxiaGzhRenderSkin;

  protected override draw(post: Post): void {
    const { row, officer } = post;
    const isHis = isOwn(post);
    this.postLb.text = row.official_name;
    this.chair.visible = !officer;
    this.holder.show(officer && AutoUtil.getMovieClipStr(officer.rolePic ?? 0));
    this.flag.source = isHis ? badgeOf(post) : '';
    this.alarm.visible = isHis && !isDefended(post);
    this.drawHolder(officer);
    this.drawIncome(post);
    this.showTime();
  }

  private drawHolder(officer: Officer | undefined): void {
    // The empty object stands in for a missing holder, so `fighting` becomes 0 and the power label
    // is blank.
    const { roleName, roleLevel, countryId, countryName, fighting = 0 } = officer ?? {};
    this.nameLb.runs = officer
      ? [
          { text: `Lv.${roleLevel ?? 1} ${roleName}` },
          ...(Number(countryId) && countryName ? [{ text: `(${countryName})`, color: GUILD }] : []),
        ]
      : [{ text: lang(VACANT) }];
    fitText(this.nameLb, 17, 11);
    this.zdl.text = fighting > 0 ? `${lang(POWER)} ${AutoUtil.getNumberStr(fighting)}` : '';
  }

  private drawIncome(post: Post): void {
    const { first, amount, bonus, second } = YtTianxiaData.instance.income(post);
    this.first.show(first, `+${amount}`, bonus);
    this.second.show(second, `+${second?.num}`);
  }

  private showTime(): void {
    const { vo } = this;
    const isSafe = !!vo && isProtected(vo);
    this.shield.visible = this.timeBg.visible = isSafe;
    countdown(this.timeLb, isSafe ? (vo.officer?.defendEndTime ?? 0) : 0, {
      ended: '',
      // Reads the protection again at the end, so the shield can disappear without a new message
      // about the post.
      onEnd: () => this.showTime(),
    });
  }
}
