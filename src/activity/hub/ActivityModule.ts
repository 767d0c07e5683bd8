import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { EventHub, type EventTab } from '../../ui/window/EventHub';
import { ActivityData, TOTAL_TOP_UP } from '../ActivityData';

const NAMES = 1004601;
const EXCHANGE_SHOP = 14;

const isOn = (id: number) => HuoDongData.instance.getTime(id) > 0;

const tab = (id: number, background: string, listed: () => boolean): EventTab => ({
  id,
  label: () => lang(NAMES + id),
  icon: () => `232_json.232_${id + 2}`,
  listed,
  background,
});

const packsRun = () =>
  (isOn(18) && FunVo.isOpen(Fun.claimPacks)) || (isOn(60) && FunVo.isOpen(Fun.editionHeroPacks));
const topUpRuns = () =>
  isOn(TOTAL_TOP_UP) && !!ActivityData.instance.actList[TOTAL_TOP_UP] && FunVo.isOpen(Fun.totalTopUp);

const TABS: readonly EventTab[] = [
  // The advert of the monthly event leads to its page; it is not in the strip.
  tab(0, 'activityBg2_jpg', () => false),
  { ...tab(1, 'activityBg1_jpg', packsRun), flag: 'isTrue1' },
  tab(3, 'activityBg1_jpg', topUpRuns),
  {
    ...tab(4, 'activityBg_jpg', () => isOn(EXCHANGE_SHOP) && FunVo.isOpen(Fun.exchangeShop)),
    flag: 'isTrue4',
  },
];

/** The hub of the activities: where adverts and lists of where to get something lead. */
export class ActivityModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_ACTIVITY, TABS);
    this.topUi.title.source = 'wz_json.14';
    this.topUi.img.width = 240;
  }
}
