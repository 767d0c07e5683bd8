/*
 * Opens the panels about idle rewards and quick fights with sample data, and shows the main
 * screen's reward panel on the page itself. The role and battle data are set first, because that
 * panel is made at once while the others wait for a tap.
 */
import { BattleData } from '../../../src/campaign/BattleData';
import { only } from '../../../src/core/util/only';
import { RoleData } from '../../../src/heroes/RoleData';
import { GuajiPanel1 } from '../../../src/mainscreen/idle/GuajiPanel1';
import { GuajiRwPanel } from '../../../src/mainscreen/idle/GuajiRwPanel';
import { QUICK_FIGHTS } from '../../../src/mainscreen/idle/hour';
import { MainGetRewardPanel } from '../../../src/mainscreen/idle/MainGetRewardPanel';
import { OfflineExpPanel } from '../../../src/mainscreen/idle/OfflineExpPanel';
import { QuickFightPanel } from '../../../src/mainscreen/idle/QuickFightPanel';
import { VipData } from '../../../src/ui/tries/VipData';
import { Flow } from '../flow';

const quickFights = (used: number) => () => {
  // Written on the tap and not beforehand: two buttons use this same entry, and the later one
  // would otherwise win for both.
  VipData.instance.timesList[QUICK_FIGHTS] = [used, 0];
  QuickFightPanel.instance.show();
};

const open: Record<string, () => void> = {
  挂机收益: () => GuajiRwPanel.instance.show(),
  快速战斗: quickFights(1),
  次数用完: quickFights(3),
  欢迎回来() {
    // Set on each tap, so the panel finds a reward however often it is opened.
    RoleData.instance.offlineReward1 = '[lord_exp:0:16720]';
    OfflineExpPanel.instance.show();
  },
  收益提升: () => GuajiPanel1.instance.show(42, 12),
};

export default () => {
  const role = RoleData.instance;
  // The offlineTime below comes to 11,554, which in seconds is 3 hours, 12 minutes and 34 seconds.
  Object.assign(role, {
    exp: 30_000,
    dungeonId: 20,
    offlineTime: 3 * 3600 + 754,
    offlineReward: '[lord_exp:0:16720];[copper:0:9870];[hero_exp:0:1180];[item:101:2];[item:112:12]',
    offlineTime1: 90_000_000,
  });
  BattleData.instance.allOutput = { 60: '[copper:0:3000];[hero_exp:0:360]' };
  const flow = new Flow();
  flow.buttons(open);
  flow.line();
  // This panel never stops listening to the game. So there is only one of it, as on the main screen.
  flow.add(only(MainGetRewardPanel));
};
