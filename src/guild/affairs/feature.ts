import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CountryJxController } from './CountryJxController';
import { CountryJxData } from './CountryJxData';

/** What the members do for their guild's halls and levels, and what that brings: only state so far. */
export const feature: Feature = {
  controllers: [CountryJxController],
  dots: [
    [
      'city.siege',
      () =>
        FunVo.isOpen(Fun.guild) && (CountryJxData.instance.setNote1() || CountryJxData.instance.setNote3()),
    ],
  ],
};
