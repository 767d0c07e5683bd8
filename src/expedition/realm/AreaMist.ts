import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { DAY, HOUR } from '../../core/time/units';
import type { Parts, Point } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { AreaMistSkin, YtTianxiaRenderSkin } from './mapSkins';
import { YtTianxiaData } from './YtTianxiaData';
import { YtTianxiaMainDefinition, type YtTianxiaVo } from './YtTianxiaDefinition';

const [OPENS, DAYS, HOURS] = [1009333, 1009349, 1009350];
/** How far the mist reaches beyond the cities. */
const EDGE = 70;

function opensIn(left: number): string {
  return lang(OPENS, left > DAY ? lang(DAYS, Math.ceil(left / DAY)) : lang(HOURS, Math.ceil(left / HOUR)));
}

export interface AreaMist extends Parts<typeof AreaMistSkin> {}

/** Covers the cities of an area until the season opens it. */
export class AreaMist extends ListRenderer<YtTianxiaVo> {
  static override readonly skin = AreaMistSkin;

  /** @param opened runs when the area opens while the player looks on. */
  constructor(private readonly opened: () => void) {
    super();
  }

  /** The text for a tap on the mist. It says when the area opens. */
  get words(): string {
    return this.vo ? opensIn(YtTianxiaData.instance.opensAt(this.vo.id) - serverNow()) : '';
  }

  protected override draw(area: YtTianxiaVo): void {
    const realm = YtTianxiaData.instance;
    const places = YtTianxiaMainDefinition.instance.by('area_id', area.id).map(({ place }) => place);
    this.visible = places.length > 0 && !realm.isAreaOpen(area.id);
    if (this.visible) this.cover(places);
    this.nameLb.text = area.area_name;
    countdown(this.timeLb, this.visible ? realm.opensAt(area.id) : 0, {
      write: opensIn,
      onEnd: this.opened,
    });
  }

  private cover(places: readonly Point[]): void {
    const [xs, ys] = [places.map(({ x }) => x), places.map(({ y }) => y)];
    const [left, top] = [Math.min(...xs) - EDGE, Math.min(...ys) - EDGE];
    const width = Math.max(...xs) + YtTianxiaRenderSkin.width + EDGE - left;
    const height = Math.max(...ys) + YtTianxiaRenderSkin.height + EDGE - top;
    Object.assign(this, { x: left, y: top });
    Object.assign(this.mist, { width, height });
    Object.assign(this.sign, { x: width / 2, y: height / 2 });
  }
}
