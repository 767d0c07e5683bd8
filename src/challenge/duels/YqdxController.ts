/*
 * Sends the requests of the duels to the server and stores the outcome in YqdxData, whose counters
 * tell the windows to redraw. Where a reply does not say what it belongs to, `done` takes the
 * stage, chapter or captive from the event that caused the request. The commands touch panels
 * directly only to show rewards and to let a captive who is won over leave.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { PageQuery, ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import { ask } from '../../ui/dialogs/ask';
import { afterBattle } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import {
  type Capture,
  type ChapterReply,
  LOYAL,
  type YqdxCatchVo,
  YqdxData,
  type YqdxSurrenderVo,
} from './YqdxData';
import { YqdxChapterDefinition } from './YqdxDefinition';
import {
  YqdxCatchEvent,
  YqdxCatchInfoEvent,
  YqdxDrawEvent,
  YqdxEvent,
  YqdxExileEvent,
  YqdxRoomInfoEvent,
  YqdxStartEvent,
  YqdxSurrenderEvent,
} from './YqdxEvents';
import { YqdxSurrenderPanel } from './YqdxSurrenderPanel';

const SURRENDERS = 1006129;

class YqdxCommand extends PageQuery<YqdxEvent, ChapterReply | undefined> {
  command = RmList.YQDX_INFO;

  done(reply: ChapterReply | undefined): void {
    // Without a reply the last known chapter stays in place, and `update` does not rise.
    if (reply) YqdxData.instance.setChapter(reply);
  }
}

class YqdxStartCommand extends ServerCommand<YqdxStartEvent> {
  command = RmList.YQDX_SELECT;

  done(_: unknown, { data: { chapterId } }: YqdxStartEvent): void {
    // The choice is stored before `start` rises, so that whoever hears the counter already finds
    // today's chapter.
    YqdxData.instance.selectChapter = chapterId;
    YqdxData.instance.start++;
  }
}

class YqdxDrawCommand extends ServerCommand<YqdxDrawEvent> {
  command = RmList.YQDX_DRAW;

  done(_: unknown, { data: { index, chapterId } }: YqdxDrawEvent): void {
    // The chapter's rewards stand in the order of the chests, so index 1 of "a;b;c;d" shows "b".
    ShowRwPanel.instance.show(YqdxChapterDefinition.instance.row(chapterId).reward.split(';')[index]);
    YqdxData.instance.openChest(index, chapterId);
  }
}

class YqdxCatchInfoCommand extends ServerQuery<YqdxCatchInfoEvent, YqdxCatchVo[] | undefined> {
  command = RmList.YQDX_CATHC_INFO;

  done(targets: YqdxCatchVo[] | undefined, { data: { gk } }: YqdxCatchInfoEvent): void {
    // Anything but an array counts as an empty list, which closes the catch panel if it shows this
    // stage.
    YqdxData.instance.setTargets(gk, Array.isArray(targets) ? targets : []);
  }
}

class YqdxCatchCommand extends ServerCommand<YqdxCatchEvent, { captureState: Capture; capturerId?: number }> {
  command = RmList.YQDX_CATHC;

  /**
   * A reply without `capturerId` gives 0. `caught` uses the id only after a success, when it marks
   * the captive as new.
   */
  done(
    { captureState, capturerId = 0 }: { captureState: Capture; capturerId?: number },
    event: YqdxCatchEvent,
  ) {
    YqdxData.instance.caught(event.data, captureState, capturerId);
  }
}

class YqdxRoomInfoCommand extends ServerQuery<YqdxRoomInfoEvent, YqdxSurrenderVo[] | undefined> {
  command = RmList.YQDX_ROOM_INFO;

  done(captives: YqdxSurrenderVo[] | undefined): void {
    YqdxData.instance.setCaptives(Array.isArray(captives) ? captives : []);
  }
}

class YqdxSurrenderCommand extends ServerCommand<YqdxSurrenderEvent, YqdxSurrenderVo> {
  command = RmList.YQDX_SURRENDER;
  override readonly goesOut = 'repeatedly';

  done({ capturerId, zxVal }: YqdxSurrenderVo): void {
    // This must come before `persuaded`, which removes the captive from the list once the loyalty
    // reaches LOYAL. After that the hero could no longer be looked up.
    const captive = YqdxData.instance.captive(capturerId);
    YqdxData.instance.persuaded(capturerId, zxVal);
    // At a loyalty of 99 the talk ends here; from 100 on the captive surrenders.
    if (!captive || zxVal < LOYAL) return;
    const hero = UnitDefinition.instance.getHero(captive.heroId);
    const times = YqdxData.instance.fragmentsOf(hero);
    // Serves as the answer to both `ok` and `cancel`, so the captive leaves and the fragments are
    // shown whichever way the dialog ends. For a quality without fragments, `times` is 0 and this
    // runs at once, without a dialog or a reward.
    const ok = () => {
      YqdxSurrenderPanel.instance.leave(capturerId);
      if (times) ShowRwPanel.instance.show(hero.chip, times);
    };
    if (times) afterBattle(() => ask(lang(SURRENDERS), { onlyOk: true, ok, cancel: ok }));
    else ok();
  }
}

class YqdxExileCommand extends ServerCommand<YqdxExileEvent> {
  command = RmList.YQDX_EXILE;

  done(_: unknown, { data: { capturerId } }: YqdxExileEvent): void {
    // The reward depends on the captive's quality, so it is worked out before `release` drops the
    // captive from the list.
    const captive = YqdxData.instance.captive(capturerId);
    if (captive) ShowRwPanel.instance.show(YqdxData.instance.exileReward(captive));
    YqdxData.instance.release(capturerId);
  }
}

/** The commands of the duels. They are ready when the window of the duels opens. */
export class YqdxController extends FrontController {
  constructor() {
    super(Constants.UI_ID_YQDX);
    this.addCommand(YqdxEvent, YqdxCommand);
    this.addCommand(YqdxStartEvent, YqdxStartCommand);
    this.addCommand(YqdxDrawEvent, YqdxDrawCommand);
    this.addCommand(YqdxCatchInfoEvent, YqdxCatchInfoCommand);
    this.addCommand(YqdxCatchEvent, YqdxCatchCommand);
    this.addCommand(YqdxRoomInfoEvent, YqdxRoomInfoCommand);
    this.addCommand(YqdxSurrenderEvent, YqdxSurrenderCommand);
    this.addCommand(YqdxExileEvent, YqdxExileCommand);
  }
}
