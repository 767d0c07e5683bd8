/*
 * Fetches the announcement with a plain HTTP post and claims its reward with a server command.
 * Both store their result in `GongGaoData` and then raise a counter: `update` after a success,
 * `missing` when there is nothing to show.
 */
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { post, readJson } from '../../login/http';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { GongGaoData, type GongGaoInfo } from './GongGaoData';
import { GongGaoEvent, GongGaoReqEvent } from './GongGaoEvents';

const NO_NEWS = 100192;
/**
 * What the popup shows after a claim. It is fixed here and not taken from the reply.
 */
const GOLD = { icon: 'gold_png', amount: 50, kind: 2 };

class GongGaoCommand extends ServerCommand<GongGaoEvent> {
  command = RmList.SHARE_GONGGAO;

  /**
   * The reply is ignored, so the id of the claimed announcement comes from the event that asked
   * for it.
   */
  done(_reply: unknown, { data }: GongGaoEvent): void {
    GongGaoData.instance.rewardedId = data.id;
    GongGaoData.instance.update++;
    HongDianData.instance.update++;
    panel('ShopBuyShowPanel')?.show1(GOLD.icon, GOLD.amount, GOLD.kind);
  }
}

class GongGaoReqCommand implements ICommand<GongGaoReqEvent> {
  execute(): void {
    // A failed request and a reply without an announcement both reach `arrived` with undefined, so
    // they end in the same message.
    post(newsAddress(), '').then(
      (text) => arrived(readJson<{ latestGameProclamation: GongGaoInfo }>(text)?.latestGameProclamation),
      () => arrived(undefined),
    );
  }
}

function newsAddress(): string {
  const secure = Number(Channel.loginVars.httpProtocol) === 1;
  // The https address needs both the login setting and one of these three channels; otherwise
  // `mainServer` is used.
  const https = secure && Channel.VERSION(Channel.PF_TARN, Channel.PF_YARROW, Channel.PF_COBB);
  const base = Common.config.getConfig(https ? 'mainServerHttps' : 'mainServer') ?? '';
  // The path is joined without a slash, so the configured address has to end in one.
  return `${base}openapi/proclamation/1/`;
}

function arrived(news: GongGaoInfo | undefined): void {
  // A title or a text alone is enough. Only when both are absent or empty does it count as no
  // news, and then the announcement loaded before stays in place.
  if (!news?.title && !news?.content) {
    ErrorCode.addCode(NO_NEWS);
    GongGaoData.instance.missing++;
    return;
  }
  GongGaoData.instance.myVo = news;
  GongGaoData.instance.update++;
}

/** Loads the announcement and claims its reward. */
export class GongGaoController extends FrontController {
  constructor() {
    super(Constants.UI_ID_GONGGAO);
    this.addCommand(GongGaoEvent, GongGaoCommand);
    this.addCommand(GongGaoReqEvent, GongGaoReqCommand);
  }
}
