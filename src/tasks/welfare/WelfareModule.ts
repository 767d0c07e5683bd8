import { ActivityData } from '../../activity/ActivityData';
import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { EventHub, type EventTab } from '../../ui/window/EventHub';
import { FREE_DRAWS, WELFARE_SHOP } from '../WelfareData';

const NAMES = 1004701;
const FORTUNE_CAT = 5;

const tab = (id: number, listed: () => boolean): EventTab => ({
  id,
  label: () => lang(id === FORTUNE_CAT ? '招财进宝' : NAMES + id),
  icon: () => `233_json.233_${id + 1}`,
  listed,
});

const TABS: readonly EventTab[] = [
  tab(0, () => {
    const { signGiftReward, gifts } = ActivityData.instance;
    return FunVo.isOpen(Fun.sevenDays) && signGiftReward.length < gifts.length;
  }),
  tab(1, () => FunVo.isOpen(Fun.signIn)),
  tab(2, () => FunVo.isOpen(Fun.welfareShop) && !!ActivityData.instance.actList[WELFARE_SHOP]),
  tab(FORTUNE_CAT, () => FunVo.isOpen(Fun.fortuneCat)),
  tab(4, () => FunVo.isOpen(Fun.giftCodes)),
];

/** The welfare hall: what the player gets for coming back. */
export class WelfareModule extends EventHub {
  protected override background = 'room_feast_jpg';
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_WELFARE, TABS);
    this.topUi.title.source = 'wz_json.11';
    this.topUi.img.width = 240;
  }

  override create(): void {
    super.create();
    BossData.instance.reqNum([FREE_DRAWS]);
    tutorial.did('welfare.open');
  }
}
