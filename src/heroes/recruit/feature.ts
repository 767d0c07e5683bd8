import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { RecruitController } from './RecruitController';
import { RecruitData } from './RecruitData';
import { RecruitEvent } from './RecruitEvents';

export const feature: Feature = {
  controllers: [RecruitController],
  queries: { RecruitEvent },
  dots: [['city.hero', () => FunVo.isOpen(Fun.recruiting) && RecruitData.instance.hongdian()]],
  panels: {
    RecruitGetPanel: () => import('./RecruitGetPanel').then((m) => m.RecruitGetPanel),
  },
};
