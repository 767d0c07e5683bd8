import { DAY } from '../../../src/core/time/units';
import { now } from '../clock';
import { commands } from '../console';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { playerState } from '../Player';

const CLAIMED = 109010;
const REWARD = '[gold:0:50]';

/** The announcement that players read on the login screen. */
export const announcement = () => ({
  id: 1,
  title: '《沙盘点将》新服开启',
  content: [
    '各位主公：',
    '{2}将于{1}开启，诚邀天下英雄共襄盛举！',
    '',
    '一、七日登录，好礼不断',
    '连续登录七日，可获元宝、求贤令与名将。',
    '',
    '二、首领来袭',
    '每日12:00与20:00，全服主公共讨强敌。',
    '',
    '三、修缮与调整',
    '1. 战役地图焕然一新，城寨可以建造。',
    '2. 锻造坊开放四座熔炉。',
    '3. 好友之间可以互赠礼物。',
  ].join('<br>'),
  time: '今日九时',
  zone: '第18区“群英荟萃”',
  endMsec: now() + 2 * DAY,
});

const claimed = playerState(() => ({ id: 0 }));

/**
 * "notice" shows the announcement in the game. It would cover the player's screen, so it only comes by this command.
 */
commands.notice = (player) => player.push(6018, { ...announcement(), rewardedId: claimed(player).id });

export const feature: Feature = {
  replies: {
    SHARE_GONGGAO(player, { id }: { id: number }) {
      if (id === claimed(player).id || id !== announcement().id) refuse(CLAIMED);
      claimed(player).id = id;
      gain(player, REWARD);
      return {};
    },
  },
};
