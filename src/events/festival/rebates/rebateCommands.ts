/*
 * Sends the requests of the rebate shops and records the answers in `JieRiRBHdData`. A query
 * replaces a shop's whole state, while a purchase or a claim changes just one pack locally.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { HongDianData } from '../../../mainscreen/HongDianData';
import { ShopDefinition } from '../../../shop/ShopDefinition';
import { ShowRwPanel } from '../../../ui/popups/ShowRwPanel';
import { JieRiRBHdData, type Rebates, shopOf } from './JieRiRBHdData';
import { JieRiRBHdEvent, type JieRiRBHdGmEvent, type JieRiRBHdRwEvent } from './JieRiRBHdEvents';

export class JieRiRBHdCommand extends ServerQuery<JieRiRBHdEvent, Rebates | undefined> {
  command = RmList.WAR_RBFANLICHAX;

  done(reply: Rebates | undefined, { data }: JieRiRBHdEvent): void {
    if (reply) JieRiRBHdData.instance.take(data.id, reply);
  }
}

export class JieRiRBHdGmCommand extends ServerCommand<JieRiRBHdGmEvent> {
  command = RmList.WAR_RBFANLIGOUM;

  done(_: unknown, { data }: JieRiRBHdGmEvent): void {
    // Moves the pack to `waits` at once, without another query, unless its claims have reached the
    // limit.
    JieRiRBHdData.instance.bought(data.goodsId);
    HongDianData.instance.update++;
  }
}

export class JieRiRBHdRwCommand extends ServerCommand<JieRiRBHdRwEvent> {
  command = RmList.WAR_RBREWARDLQ;

  /**
   * With a `weight` of 3, the first claim makes the count 1 and the state `claimed`. Only the
   * reply to the query at the end can take the pack off the bought list.
   */
  done(_: unknown, { data }: JieRiRBHdRwEvent): void {
    ShowRwPanel.instance.show(ShopDefinition.instance.getVo(data.goodsId).reward);
    JieRiRBHdData.instance.claimed(data.goodsId);
    HongDianData.instance.update++;
    // After the claim, the pack may be for sale again.
    dispatch(new JieRiRBHdEvent({ id: shopOf(data.goodsId) }));
  }
}
