/*
 * Draws one guild in a list of guilds: its leader's figure, level, name, member count, level limit
 * and server, and whether the player has applied. `draw` fills the parts from the record, while
 * `btn` hands the row's record to `CountryXqPanel`, which shows the members.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { fitText } from '../../ui/placing';
import type { CountryGhInfos } from '../CountryData';
import { CountryXqPanel } from './CountryXqPanel';
import { CountryMainRenderSkin } from './skins';

export interface CountryMainRender extends Parts<typeof CountryMainRenderSkin> {}

/** A guild to join, with its leader. */
export class CountryMainRender extends ListRenderer<CountryGhInfos> {
  static override readonly skin = CountryMainRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', (touch) => {
      touch.handled = true;
      CountryXqPanel.instance.show(this.vo!);
    });
  }

  protected override draw(guild: CountryGhInfos): void {
    const { lv, name, member, memberMax, limitLelve, sid, presidentProfile, statusType } = guild;
    this.leader.show(AutoUtil.getMovieClipStr(presidentProfile));
    this.lv.text = lv;
    this.nameLb.text = name;
    fitText(this.nameLb, 23);
    this.num.text = `${lang(1008403)}${member}/${memberMax}`;
    // A guild with 29/30 keeps `tint.ink`, and one with 30/30 gets `tint.bad`.
    this.num.color = member < memberMax ? tint.ink : tint.bad;
    this.limit.text = `${lang(1008404)}${lang(1008441, limitLelve)}`;
    this.server.text = `${lang(1008419)}s${sid}`;
    // Only 1 counts as applied. Other values give the label 1008405 and an unselected button.
    const hasApplied = statusType === 1;
    this.applyBtn.label = lang(hasApplied ? 1008406 : 1008405);
    this.applyBtn.selected = hasApplied;
  }
}
