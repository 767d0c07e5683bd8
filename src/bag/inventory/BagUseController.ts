import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { DebrisDefinition } from '../../core/tables/DebrisDefinition';
import { HeroPfVo } from '../../core/tables/HeroPfDefinition';
import { ItemDefinition, ItemVo } from '../../core/tables/ItemDefinition';
import { getRewardNum } from '../../core/tables/rewards';
import { lang } from '../../core/text/lang';
import { HeroVo } from '../../heroes/HeroVo';
import { ShopBuyShowPanel } from '../../ui/anim/ShopBuyShowPanel';
import { thingsOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { triesBought } from '../../ui/tries/counters';
import { VipData } from '../../ui/tries/VipData';
import { BagData } from './BagData';
import { BagUseAllEvent, BagUseInfoEvent } from './BagEvents';
import { BagUseData } from './BagUseData';

const DONE = 100191;
const SKIN_WON = 100300;
/** The item that gives reception points. A floating message shows how many. */
const RECEPTION = 139;
/** Items of the secret realm. Their effect shows in the realm itself. */
const REALM_ITEMS = [21006, 21007];

class BagUseInfoCommand extends ServerCommand<BagUseInfoEvent, string | undefined> {
  command = RmList.WAR_BAGUSE;
  override readonly shows = 'RecruitGetPanel';
  /** The item in this request. The player may be using another one when the reply arrives. */
  private readonly id = BagUseData.instance.heChenId;

  override payload({ pid, num, bagType }: BagUseInfoEvent) {
    return { pid, cnt: num, type: bagType };
  }

  done(reward: string | undefined, { num }: BagUseInfoEvent): void {
    const { id } = this;
    countAttempt(ItemDefinition.instance.getVo(id));
    if (REALM_ITEMS.includes(id)) tellUse(id, num);
    else if (!reward?.length) showFromTables(id, num);
    else if (id === RECEPTION) ErrorCode.addLanguage(`接待点数 +${getRewardNum(reward)}`);
    else ShowRwPanel.instance.show(reward);
    BagUseData.instance.heChenId = 0;
    BagUseData.instance.update++;
  }

  /** Stops composing all: after one refusal, the others would be refused as well. */
  override refused(): void {
    BagData.instance.chipBol = false;
  }
}

class BagUseAllCommand extends ServerCommand<BagUseAllEvent> {
  command = RmList.WAR_BAGUSEALL;

  override payload({ useMap, bagType }: BagUseAllEvent) {
    return { useMap, type: bagType };
  }

  done(): void {
    ErrorCode.addCode(DONE);
    BagUseData.instance.update++;
  }
}

/** Counts another daily attempt, for items that give one. */
function countAttempt({ remind }: ItemVo): void {
  if (!remind) return;
  const [kind, counter = 0] = remind.split(';').map(Number);
  const vip = VipData.instance.timesList[counter];
  const boss = BossData.instance.timesList[counter];
  if (kind === 1 && vip) {
    vip[1]++;
    triesBought({ vip: counter });
  } else if (kind !== 1 && boss) {
    boss[0]++;
    triesBought(counter);
  }
}

/** If the reply contains no reward, shows the one from the tables. */
function showFromTables(id: number, count: number): void {
  const made = thingsOf(DebrisDefinition.instance.list[id]?.reward);
  const inside = thingsOf(ItemDefinition.instance.list[id]?.reward);
  const [first] = made;
  if (first instanceof HeroVo) withPanel('RecruitGetPanel', (panel) => panel.show([first.heroId]));
  else if (first?.kind === 'equip' || first?.kind === 'pet' || first?.kind === 'treasure')
    ShopBuyShowPanel.show(first, count);
  else if (first instanceof ItemVo) BagUseData.instance.getRewardFromBack(made);
  else if (inside[0] instanceof ItemVo) BagUseData.instance.getRewardFromBack(inside);
  else if (inside[0] instanceof HeroPfVo) ErrorCode.addCode(SKIN_WON);
  else tellUse(id, count);
}

function tellUse(id: number, count: number): void {
  const { name = '' } = ItemDefinition.instance.list[id] ?? DebrisDefinition.instance.list[id] ?? {};
  ErrorCode.addCode(0, lang(1007750, `${name}x${count} `), false, tint.gain, 24);
}

/** Sends the requests that use items and compose fragments. Screens that send them call `listen`. */
export class BagUseController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BACKPACK);
    this.addCommand(BagUseInfoEvent, BagUseInfoCommand);
    this.addCommand(BagUseAllEvent, BagUseAllCommand);
  }
}
