import { lang } from '../../core/text/lang';
import type { Color, Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { fitText } from '../../ui/placing';
import { badgeOf, HELD } from './badges';
import { YtTianxiaRenderSkin } from './mapSkins';
import { isVillage, YtTianxiaData } from './YtTianxiaData';
import { CityKind, type YtTianxiaMainVo } from './YtTianxiaDefinition';

const [VILLAGE, NO_LORD, UNDEFEATED] = [1009320, 1009308, 1009309];

/** The colours of a city's name and its outline, by `CityKind`. */
const COLORS: Readonly<Record<number, readonly [Color, Color]>> = {
  1: [tint.gain, 0x0f2b00],
  2: [0x73dfef, 0x032b38],
  3: [0xfa7ea4, 0x490d0d],
  4: [tint.gold, 0x2f1300],
};

export const cityPicture = ({ city_type }: Pick<YtTianxiaMainVo, 'city_type'>) =>
  `215_json.215_1${city_type - 1}`;

export interface YtTianxiaRender extends Parts<typeof YtTianxiaRenderSkin> {}

/** A city on the map, with its lord, and marks if the player can attack it or holds a post there. */
export class YtTianxiaRender extends ListRenderer<YtTianxiaMainVo> {
  static override readonly skin = YtTianxiaRenderSkin;

  protected override draw(city: YtTianxiaMainVo): void {
    const realm = YtTianxiaData.instance;
    const isNear = realm.isAreaOpen(city.area_id);
    const isOpen = realm.isOpenCity(city.id);
    const [lord] = realm.postsOf(city.id);
    this.pic.source = cityPicture(city);
    // A village belongs to every player who has won it.
    this.flag.source = isOpen && isVillage(city) ? HELD : badgeOf(realm.getOffice1(city.id));
    this.attack.visible = isNear && !isOpen;
    this.plate.visible = this.nameLb.visible = this.lordLb.visible = isNear;
    const [color = 0xffffff, strokeColor = 0] = COLORS[city.city_type] ?? [];
    Object.assign(this.nameLb, { text: city.title, color, strokeColor });
    fitText(this.nameLb, 18, 13);
    this.lordLb.text = isVillage(city)
      ? lang(VILLAGE)
      : isOpen
        ? realm.lordOf(city.id) || lang(NO_LORD)
        : lang(UNDEFEATED);
    // A capital's lord has a second income.
    const isRich = city.city_type === CityKind.capital && !!lord && !!realm.income(lord).second;
    this.gift.visible = isNear && isRich;
    this.hint.visible = isNear && !isOpen && isVillage(city);
  }
}
