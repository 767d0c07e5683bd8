import { mvcEvent } from '../../core/mvc/MvcEvent';
import { RmList } from '../../core/net/RmList';
import { PageQuery, ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { type Story, StoryData, type StoryQuality } from './StoryData';

const REROLLED = 100007;

/** Requests the number of stories left today, and the quality of all. */
export class JiBanJuqEvent extends mvcEvent('war.JiBanJuqEvent') {}

/** Requests the stories of a bond. */
export class JiBanJuqEvent1 extends mvcEvent<{ yokeMainId: number }>('war.JiBanJuqEvent1') {}

/** Rerolls the quality of a bond's stories, for gold. */
export class JiBanShuaxEvent extends mvcEvent<{ yokeMainId: number }>('war.JiBanShuaxEvent') {}

/** Claims the reward of a story that was won before. */
export class JiBanJuqZhdEvent extends mvcEvent<{ heroId: number }>('war.JiBanJuqZhdEvent') {}

export interface StoriesReply {
  heroQualityMap?: Record<number, StoryQuality>;
  heroStatusMap?: Record<number, Story>;
  ppMap?: Record<number, StoryQuality>;
  award?: string;
}

function takeIn({ heroQualityMap = {}, heroStatusMap = {}, ppMap }: StoriesReply): void {
  const stories = StoryData.instance;
  // Keeps the stories of other bonds, because the player may have opened one of them by now.
  stories.qualityList = { ...stories.qualityList, ...heroQualityMap };
  stories.rewardList = { ...stories.rewardList, ...heroStatusMap };
  if (ppMap) stories.qualityAllList = ppMap;
  stories.update++;
}

interface AllStories {
  num?: number;
  pp?: Record<number, StoryQuality>;
}

export class JiBanJuqCommand extends ServerQuery<JiBanJuqEvent, AllStories | undefined> {
  command = RmList.WAR_JIBANJUQ;

  done(reply: AllStories | undefined): void {
    if (!reply) return;
    const stories = StoryData.instance;
    stories.num = Number(reply.num ?? 0);
    stories.qualityAllList = reply.pp ?? {};
    stories.update++;
  }
}

export class JiBanJuqCommand1 extends PageQuery<JiBanJuqEvent1, StoriesReply | undefined> {
  command = RmList.WAR_JIBANJUQCHAX;

  done(reply: StoriesReply | undefined): void {
    if (reply) takeIn(reply);
  }
}

export class JiBanShuaxCommand extends ServerCommand<JiBanShuaxEvent, StoriesReply | undefined> {
  command = RmList.WAR_JIBANJUQSHUAX;

  done(reply: StoriesReply | undefined): void {
    if (!reply) return;
    ErrorCode.addCode(REROLLED);
    takeIn(reply);
  }
}

export class JiBanJuqZhdCommand extends ServerCommand<JiBanJuqZhdEvent, StoriesReply | undefined> {
  command = RmList.WAR_JIBANJUQZHD;

  done(reply: StoriesReply | undefined): void {
    if (!reply) return;
    StoryData.instance.num--;
    takeIn(reply);
    ShowRwPanel.instance.show(reply.award);
  }
}
