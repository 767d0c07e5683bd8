import { type Thing, thingsOf } from '../../src/ui/cells/things';

/** Reward strings with a bit of everything. */
export const goods = '[gold:0:1880];[copper:0:350000];[hero_exp:0:99999];[dragon_coin:0:50]';
export const items =
  '[item:101:5];[item:113:200],gl;[item:601:1];[item:602:1];[chip:20101:60];[chip:20110:3],zd';
export const heroes = '[hero:101:1];[hero:204:1]';

const equip = { kind: 'equip', itemId: 1011, stage: 1, suit_id: 0, enhanceLv: 0, num: 1 } as const;

/** Things whose own features are not there yet, as their records will look. */
export const things: Thing[] = [
  { ...equip, name: '铁剑', quality: 1, pic: 'equip11' },
  { ...equip, name: '青釭剑', quality: 4, pic: 'equip41', stage: 4, suit_id: 1, enhanceLv: 25 },
  { kind: 'gem', name: '2级红宝石', quality: 1, pic: 'gem1', level: 2, num: 3 },
  { kind: 'jade', name: '龙胆玉佩', quality: 4, pic: 'jade2', jadeVo: { hero_id: 204 }, num: 1 },
  { kind: 'jade', name: '素面玉佩', quality: 2, pic: 'jade1', jadeVo: { hero_id: 0 }, num: 1 },
  { kind: 'pet', name: '白虎', quality: 4, pic: 'baihu', num: 1, intro: '镇守西方的神兽。' },
  {
    kind: 'treasure',
    name: '传国玉玺',
    quality: 4,
    pic: 'yuxi',
    num: 1,
    effect: '[att:1200];[hp:8000]',
    skill_type: 1,
    client_effect: 1,
    effectText: '每日首次登录可额外获得元宝x100',
  },
];

export const all = () => [...thingsOf([goods, items, heroes].join(';')), ...things];
