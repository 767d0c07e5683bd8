/*
 * Opens the game's dialogs with sample texts and amounts, one for each button. The entries are
 * functions, so nothing is looked up or shown before the tap. Where a dialog takes an answer here,
 * the answer only puts up a short message, which shows which callback ran.
 */
import { ItemDefinition } from '../../../src/core/tables/ItemDefinition';
import type { Question } from '../../../src/ui/dialogs/Alert';
import { Alert1 } from '../../../src/ui/dialogs/Alert1';
import { Alert2 } from '../../../src/ui/dialogs/Alert2';
import { Alert3 } from '../../../src/ui/dialogs/Alert3';
import { AlertNotePanel } from '../../../src/ui/dialogs/AlertNotePanel';
import { ask } from '../../../src/ui/dialogs/ask';
import { GoldAlertPanel } from '../../../src/ui/dialogs/GoldAlertPanel';
import { ReConnectPanel } from '../../../src/ui/dialogs/ReConnectPanel';
import { BuyTimesPanel } from '../../../src/ui/popups/BuyTimesPanel';
import { ErrorCode } from '../../../src/ui/text/ErrorCode';
import { buyTries } from '../../../src/ui/tries/tries';
import { VipData } from '../../../src/ui/tries/VipData';
import { WanjNumDefinition } from '../../../src/ui/tries/WanjNumDefinition';
import { Flow } from '../flow';

/**
 * Returns a handler instead of showing the text at once, so it can serve as ok, as cancel or as a
 * button's own action.
 */
const say = (text: string) => () => ErrorCode.addLanguage(text);
/**
 * `more` is spread last, so it can replace ok and cancel as well as add options.
 */
const question = (more: Question) => () =>
  ask('确定花费<font color="#d0302a">元宝x50</font>立即完成吗？', {
    ok: say('确定'),
    cancel: say('取消'),
    ...more,
  });

export default () =>
  new Flow().buttons({
    确认: question({}),
    每日一次: question({ oncePerDay: true }),
    带余额: question({ balances: true }),
    长问题: () => ask('这次重铸会清除现有的三条属性，且无法恢复。'.repeat(5), { ok: say('确定') }),
    消耗道具: () => Alert1.instance.show([ItemDefinition.instance.getVo(101), 20, 160], { ok: say('确定') }),
    购买体力: () => {
      // Written on every tap, before the dialog opens, so entry 22 starts from the same numbers
      // each time.
      VipData.instance.timesList[22] = [0, 1];
      buyTries({ vip: 22 }, { title: 1006473, line: 1006474 });
    },
    购买次数: () => BuyTimesPanel.instance.show(WanjNumDefinition.instance.row(100)),
    消耗元宝: () => GoldAlertPanel.instance.show(100, say('确定')),
    招募士兵: () => Alert3.instance.show('长枪兵的兵力不足，是否招募？', 1),
    断线: () => Alert2.instance.show(),
    重连: () => ReConnectPanel.show(),
    说明: () => AlertNotePanel.instance.show('活动说明', '活动期间每日登录即可领取奖励。'),
    飘字: say('道具不足'),
  });
