import { thingsOf } from '../../src/ui/cells/things';

/** Reward strings with a bit of everything. */
export const goods = '[gold:0:1880];[copper:0:350000];[hero_exp:0:99999];[dragon_coin:0:50]';
export const items =
  '[item:101:5];[item:113:200],gl;[item:601:1];[item:602:1];[chip:20101:60];[chip:20110:3],zd';
export const heroes = '[hero:101:1];[hero:204:1]';

/** Things whose icons have marks of their own. */
export const things = () =>
  thingsOf(
    '[equip:1111:1];[equip:1411:1];[gem:5002:3];[jade:6103:1];[jade:6011:1];[pet:3001:1];[treasure:4001:1]',
  );

export const all = () => [...thingsOf([goods, items, heroes].join(';')), ...things()];
