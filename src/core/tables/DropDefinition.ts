import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** A random reward, and what the client shows for it. */
export class DropVo extends record(
  {
    id: num(),
    pro: num(),
    random_reward: text(),
    base_reward: text(),
    client_reward: text(),
  },
  RewardVo,
) {}

/** All random rewards by id. */
export class DropDefinition extends table('drop_list', DropVo, 'id') {}
