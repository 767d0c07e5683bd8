import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { EventHub } from '../../ui/window/EventHub';
import { FREE_DRAWS } from './WelfareData';

/** The window of the welfare hall, with rewards for playing each day. */
export class WelfareModule extends EventHub {
  protected override background = 'room_feast_jpg';

  constructor() {
    super(Constants.UI_ID_WELFARE, 'wz_json.11', [0, 1, 2, 5, 4]);
  }

  override create(): void {
    super.create();
    BossData.instance.reqNum([FREE_DRAWS]);
    tutorial.did('welfare.open');
  }
}
