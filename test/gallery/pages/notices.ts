/*
 * Builds a page of buttons that raise notices, new-feature panels, a log, a console and floating
 * texts, followed by four icons with tips attached. The button actions stay inside functions and
 * run later, while the feature registration and the tips are set up as soon as the page is built.
 * The panels are shared instances, and some of them read their content from shared data that has
 * to be filled before they open.
 */
import { allFeatures, setFeatures } from '../../../src/core/features';
import { FunDefinition } from '../../../src/core/tables/FunVo';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { Picture } from '../../../src/engine';
import { GuideData } from '../../../src/mainscreen/guide/GuideData';
import { Consoles } from '../../../src/ui/log/Consoles';
import { RecordPanel } from '../../../src/ui/log/RecordPanel';
import { TipManager } from '../../../src/ui/popups/TipManager';
import { HeroSkill, TipManager1 } from '../../../src/ui/popups/TipManager1';
import { FunOpenPanel } from '../../../src/ui/prompts/FunOpenPanel';
import { FunOpenPanel1, OpenNotice } from '../../../src/ui/prompts/FunOpenPanel1';
import { GetGameTishiPanel } from '../../../src/ui/prompts/GetGameTishiPanel';
import { GetGameTishiPanel1 } from '../../../src/ui/prompts/GetGameTishiPanel1';
import type { NoticeKind } from '../../../src/ui/prompts/notices';
import { PowerChange1 } from '../../../src/ui/prompts/PowerChange';
import { ErrorCode } from '../../../src/ui/text/ErrorCode';
import { Flow } from '../flow';

/**
 * Whole seconds, taken once when the module loads, so the ages of the log lines are fixed relative
 * to that moment.
 */
const NOW = Math.floor(Date.now() / 1000);
const line = (state: number, params: string, minutes: number) => ({
  type: 25,
  state,
  params,
  timeSec: NOW - minutes * 60,
});

function showLog(): void {
  const panel = RecordPanel.instance;
  panel.show(25, 1002316);
  // States alternate between 1 and 2, and the ages climb in steps of seven minutes from 0 to 91.
  panel.setData({
    allLog: Array.from({ length: 14 }, (_, i) => line((i % 2) + 1, `吕布#${i + 3}`, i * 7)),
    selfLog: [line(1, '张辽#12', 2), line(2, '赵云', 30)],
  });
}

/**
 * The panel is told only which mode to show, so the functions to list are put into GuideData
 * first.
 */
const opened = (...ids: number[]) => {
  GuideData.instance.funList1 = ids.map((id) => FunDefinition.instance.getVo(id));
  FunOpenPanel1.instance.show(OpenNotice.list);
};

const invitation: NoticeKind = {
  icon: 'caocao_png',
  level: () => 35,
  text: ({ name }) => `【${name}】邀请你一同讨伐首领`,
};

export default () => {
  // Each known feature is copied with its invitations emptied, then one entry is added that
  // answers for key 0. That leaves the invitation below as the one under that key, and the feature
  // objects themselves stay unchanged.
  setFeatures([
    ...allFeatures().map((feature) => ({ ...feature, invitations: {} })),
    { invitations: { 0: invitation } },
  ]);
  const flow = new Flow();
  flow.buttons({
    角落提醒: () => GetGameTishiPanel.instance.show(0, 0),
    组队邀请: () => GetGameTishiPanel1.instance.show(0, 0, 1, '云中鹤'),
    一个新功能: () => opened(5),
    许多新功能: () => opened(5, 6, 8, 71, 4, 63, 64),
    旧版新功能: () => FunOpenPanel.instance.show(5),
    战力提升: () => PowerChange1.instance.powerChange(12_345),
    记录: showLog,
    控制台: () => Consoles.instance.show(),
    一条飘字: () => ErrorCode.addLanguage('道具不足'),
    长飘字: () => ErrorCode.addLanguage('主公请继续努力征战，早日一统天下！'.repeat(3)),
  });

  flow.heading('点击图标查看提示');
  const icon = (name: string) => flow.add(Object.assign(new Picture(name), { width: 72, height: 72 }));
  TipManager.instance.addTip(icon('skill1_png'), '劈砍', '普通攻击', 'Lv.3', '近身攻击单个敌人。');
  // The star and the skill level are written onto the hero that getHero returned, and the three
  // tips below share this one object.
  const hero = Object.assign(UnitDefinition.instance.getHero(101), { star: 2, fetterSkillLevel: 10 });
  for (const kind of [HeroSkill.own, HeroSkill.weapon, HeroSkill.bond])
    TipManager1.instance.addTip(icon('skill101_png'), hero, kind);
};
