/*
 * Gives the event icons of TopIconData one status number each, worked out from the features' own
 * data whenever it is called. refreshEvents finds out whether an event runs and hands the red-dot
 * check on as a function, which set calls only for an event that does.
 */
import { Main } from '../../core/boot/Main';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { KaifuHdData } from '../../events/opening/KaifuHdData';
import { FristRechargeData } from '../../shop/FristRechargeData';
import { TimelimitHdData } from '../../shop/TimelimitHdData';
import { WelfareData } from '../../tasks/WelfareData';
import { IconStatus, TopIconData } from '../bars/TopIconData';
import { HongDianData, RedDot } from '../HongDianData';

enum Icon {
  firstTopUp = 1,
  openingEvents = 2,
  limitedEvents = 3,
  welfare = 4,
}

/** Shows the icons of what runs at present, each with its red dot. */
export function refreshEvents(): void {
  set(Icon.welfare, [Fun.signIn, Fun.sevenDays, Fun.welfareShop].every(FunVo.isOpen), () =>
    WelfareData.instance.setNote(),
  );
  // If this does not hold, set is not called and the icon keeps its former status.
  if (FunVo.isOpen(Fun.firstTopUp) && Main.showGold && !Main.is_sh) {
    const topUp = FristRechargeData.instance;
    set(
      Icon.firstTopUp,
      topUp.canNote,
      () =>
        topUp.canNote1 ||
        HongDianData.instance.getState(RedDot.firstTopUp) ||
        topUp.canNote2 ||
        topUp.canNote3,
    );
  }
  const limited = TimelimitHdData.instance;
  set(Icon.limitedEvents, limited.getBolAll(), () => limited.setNoteAll());
  const opening = KaifuHdData.instance;
  set(Icon.openingEvents, opening.getBolAll(), () => opening.setNoteAll());
}

/**
 * A waiting red dot becomes 1, none becomes 0.
 */
function set(icon: Icon, runs: boolean, waits: () => boolean): void {
  TopIconData.instance.addIcon3(icon, runs ? Number(waits()) : IconStatus.gone);
}
