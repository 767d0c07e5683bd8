/*
 * Draws one row of the player's city list from a post: picture, badge, names, income and defence.
 * The state of the row follows from two questions, whether the city is a village and whether a
 * team defends the post.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { badgeOf } from './badges';
import { YtTianxiaCityRenderSkin } from './citySkins';
import { incomeText } from './incomeText';
import { cityRow, isDefended, isVillage, type Post, YtTianxiaData } from './YtTianxiaData';
import { cityPicture } from './YtTianxiaRender';

const [POST, SAFE, POWER] = [1009317, 1009318, 1003351];

export interface YtTianxiaCityRender extends Parts<typeof YtTianxiaCityRenderSkin> {}

/** A city where the player holds a post, with its income and its defence. */
export class YtTianxiaCityRender extends ListRenderer<Post> {
  static override readonly skin = YtTianxiaCityRenderSkin;

  protected override draw(post: Post): void {
    const city = cityRow(post.row.city_id);
    // Village posts cannot be lost here, so such a row shows `typeLb` in place of both buttons and
    // has no alarm, even without a team.
    const canLose = !isVillage(city);
    this.pic.source = cityPicture(city);
    this.flag.source = badgeOf(post);
    this.nameLb.text = city.title;
    this.postLb.text = `${lang(POST)}：${post.row.official_name}`;
    this.drawIncome(post);
    this.typeLb.visible = !canLose;
    this.zhfbtn.visible = this.fqibtn.visible = canLose;
    this.alarm.visible = canLose && !isDefended(post);
    this.zdl.text =
      canLose && isDefended(post)
        ? `${lang(POWER)} ${AutoUtil.getNumberStr(post.officer?.fighting ?? 0)}`
        : '';
    // A village or a missing end time passes 0, which stands for no protection.
    countdown(this.timeLb, canLose ? (post.officer?.defendEndTime ?? 0) : 0, {
      before: `${lang(SAFE)} `,
      ended: '',
      endedAlone: true,
    });
  }

  private drawIncome(post: Post): void {
    const { first, amount, bonus, second } = YtTianxiaData.instance.income(post);
    // An income line is 32 high, so the ground grows from 36 to 70 to hold a second one.
    this.ground.height = second ? 70 : 36;
    // The guild bonus is already inside this number: 100 with a bonus of 20 is written as 120. The
    // second thing gets none.
    this.first.show(first, incomeText(amount + bonus));
    this.second.show(second, incomeText(second?.num ?? 0));
  }
}
