import { withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { RecordDefinition } from '../../core/tables/RecordDefinition';
import { systemText } from '../../social/chat/ChatLine';
import { LiaoTianData, SECONDS_APART } from '../../social/chat/LiaoTianData';

declare module '../../core/panels' {
  interface LazyPanels {
    /** The marquee at the top of the screen. */
    LiaoTianXTPanel: { show(text: string): void };
  }
}

const FIRST_LINE = 200;
const LINES = 271;

/** Posts the next of the system's own lines. Then the wait for the one after it begins. */
export function postSystemLine(): void {
  const chat = LiaoTianData.instance;
  const text = RecordDefinition.instance.getRecordVo(FIRST_LINE + chat.tiaonum)?.txt;
  if (text === undefined) return;
  chat.told({ text });
  chat.announce({ text });
  chat.tiaonum = (chat.tiaonum + 1) % (tuning(LINES) || 1);
  chat.endSec = SECONDS_APART;
  chat.hdzaiXianupdate();
}

/** Lets the newest broadcast run through the marquee. */
export function showBroadcast(): void {
  const chat = LiaoTianData.instance;
  const [line] = chat.chuanwenList.slice(-1);
  if (line && !('player' in line))
    withPanel('LiaoTianXTPanel', (panel) => panel.show(systemText(line, true)));
}
