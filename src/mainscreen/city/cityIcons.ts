/*
 * Decides which event icons the home city shows and which of them carry a red dot. `refreshIcons`
 * reads the present state from the data singletons and hands each result through `set` to
 * `TopIconData`, which holds the list. Nothing is remembered here, so a change in the data has no
 * effect on the icons until `refreshIcons` runs again.
 */
import { TimeHdData } from '../../activity/TimeHdData';
import { PaiHangData } from '../../arena/PaiHangData';
import { SeatData, SeatPhase } from '../../contest/seats/SeatData';
import { Main } from '../../core/boot/Main';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { HDZaiXianData } from '../../events/opening/online/HDZaiXianData';
import { HDZaiXianDefinition } from '../../events/opening/online/HDZaiXianDefinition';
import { RoleData } from '../../heroes/RoleData';
import { ShenMiShopData } from '../../shop/ShenMiShopData';
import { IconStatus, TopIconData } from '../bars/TopIconData';
import { waitsAt } from '../dots';

enum Icon {
  onlineRewards = 0,
  rankings = 1,
  seatBattle = 3,
  peakContest = 4,
  realmCampaign = 5,
  specialShops = 10,
}

/** Groups of timed activities. */
const PEAK_CONTEST = 83;
const REALM_CAMPAIGN = 282;

const HERO_PRICE = 50;

const isOpen = (id: number) => FunVo.checkCondition(id, false);

/** Shows the icons of what runs at present, each with its red dot. */
export function refreshIcons(): void {
  const runs = (kind: number, gate: number) => TimeHdData.instance.isOn({ kind, gate });
  const online = HDZaiXianData.instance;
  // False as well when the table has no rows, since 0 < 0 fails; then the icon stays away.
  const hasGifts = online.lingQuList.length < HDZaiXianDefinition.instance.rows.length;
  set(Icon.onlineRewards, hasGifts, () => !!online.next);
  // The next two stay once they are there.
  if (isOpen(Fun.rankings))
    set(Icon.rankings, true, () => [1, 2, 3].some((kind) => PaiHangData.instance.waits(kind)));
  if (isOpen(Fun.specialShop)) set(Icon.specialShops, true, specialShopsWait);
  set(Icon.peakContest, runs(PEAK_CONTEST, Fun.peakContest), () => waitsAt('city.peakContest'));
  set(Icon.realmCampaign, runs(REALM_CAMPAIGN, Fun.realm), () => waitsAt('city.realm'));

  const { endTime, allType, status } = SeatData.instance;
  // The end itself no longer counts: once `endTime` equals the server's time, the icon goes.
  const isWaiting = endTime > serverNow() && allType === SeatPhase.waiting && status === 1;
  // Without a third argument the icon never gets a dot.
  set(Icon.seatBattle, isWaiting && isOpen(Fun.seatBattle));
}

function set(icon: Icon, shown: boolean, waits: () => boolean = () => false): void {
  // `waits` is called only for an icon that shows, and its answer becomes the status: 1 with a
  // dot, 0 without.
  TopIconData.instance.addIcon(icon, shown ? Number(waits()) : IconStatus.gone);
}

/** Elsewhere the shops always call; in the Japanese edition only with something new. */
function specialShopsWait(): boolean {
  const shops = ShenMiShopData.instance;
  const { isTrue17, isTrue21, hero_point } = RoleData.instance;
  if (!Main.is_jp) return true;
  // Each shop needs its own news and a means to use it. With news from `getBol1` alone and
  // `isTrue21` unset, 50 points light the dot and 49 do not.
  return (shops.getBol() && isTrue17) || (shops.getBol1() && (isTrue21 || hero_point >= HERO_PRICE));
}
