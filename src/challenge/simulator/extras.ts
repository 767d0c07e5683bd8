import { capOf } from './levels';
import type { Extras, MoniZhdInfoVo } from './MoniZhdData';
import type { NumberEntry } from './NumberRow';

/** A jade of this quality belongs to one hero and has stars. */
const OWN_JADE = 5;

/** Indexes of two fields on the first tab: the level and the quality of the jade. Other fields depend on them. */
const JADE = 10;
const QUALITY = 11;

/** A field for a number. `cap` is the index of its highest value in `levels.ts`. */
function field(
  cap: number,
  name: string,
  value: NumberEntry['value'],
  more: Partial<NumberEntry> = {},
): NumberEntry {
  const most = capOf(cap);
  return { name, value, cap: most, hint: `（${more.required ? '必填' : '选填'}，1~${most}）`, ...more };
}

/** A tab with things that the heroes of a side can have. */
export interface ExtrasTab {
  fields(info: MoniZhdInfoVo): NumberEntry[];
  /** Stores the numbers of the fields. Returns a message if something is missing. */
  save(info: MoniZhdInfoVo, numbers: readonly number[], pets: readonly number[]): string | undefined;
  clear(info: MoniZhdInfoVo): void;
}

const partsOf = (list = '') => list.split(';').map(Number);

function set(ext: Extras, key: keyof Extras, value: number | string | undefined): void {
  if (value) ext[key] = String(value);
  else delete ext[key];
}

const heroes: ExtrasTab = {
  fields({ level = 1, starLv = 1, jbLv = 1, qmLv = 1, ext }) {
    const [a, b, c] = partsOf(ext.mq_xl_lv);
    const [jade, quality, star] = partsOf(ext.jade);
    const must = { required: true };
    const hasJade = (above: readonly number[]) => !!above[JADE];
    return [
      field(0, '武将等级', level || 1, must),
      field(1, '武将星级', starLv || 1, must),
      field(2, '羁绊等级', jbLv || 1, must),
      field(3, '羁绊球', ext.jbq),
      field(4, '名器等级', qmLv || 1, must),
      field(5, '洗练孔A', a),
      field(6, '洗练孔B', b),
      field(7, '洗练孔C', c),
      field(8, '命星等级', ext.star),
      field(9, '武将觉醒', ext.hero_awaken_type),
      field(16, '玉石等级', jade),
      field(17, '玉石品质', quality, {
        hint: `（选填，1~${capOf(17)}，5=专属玉石）`,
        counts: hasJade,
      }),
      field(18, '玉石星级', star, {
        hint: `（选填，0~${capOf(18)}，玉石品质=5必填）`,
        counts: (above) => hasJade(above) && above[QUALITY] === OWN_JADE,
      }),
    ];
  },

  save(info, [level, starLv, jbLv, jbq, qmLv, a = 0, b = 0, c = 0, star, awaken, jade, quality, jadeStar]) {
    if (jade && !quality) return '请填写玉石品质';
    Object.assign(info, { level, starLv, jbLv, qmLv });
    const { ext } = info;
    set(ext, 'jbq', jbq);
    set(ext, 'mq_xl_lv', a || b || c ? `${a};${b};${c}` : '');
    set(ext, 'star', star);
    set(ext, 'hero_awaken_type', awaken);
    const stars = quality === OWN_JADE ? `;${jadeStar}` : '';
    ext.jade = jade ? `${jade};${quality}${stars}` : '';
    return undefined;
  },

  /** Clears all fields but those of the jade. */
  clear(info) {
    Object.assign(info, { level: 1, starLv: 1, jbLv: 1, qmLv: 1 });
    for (const key of ['jbq', 'mq_xl_lv', 'star', 'hero_awaken_type'] as const) delete info.ext[key];
  },
};

const equipment: ExtrasTab = {
  fields({ ext }) {
    const names = ['装备阶数', '装备品质', '装备等级', '装备宝石'];
    return names.map((name, i) => field(10 + i, name, partsOf(ext.equip)[i]));
  },
  save({ ext }, numbers) {
    if (!numbers[0]) return '请先填写装备阶数';
    ext.equip = numbers.join(';');
    return undefined;
  },
  clear({ ext }) {
    delete ext.equip;
  },
};

const pets: ExtrasTab = {
  fields: ({ ext }) => [field(14, '培育等级', ext.pet_lv1), field(15, '进化等级', ext.pet_lv2)],
  save({ ext }, [level, stage], groups) {
    if (groups.length === 0) return '请先选中一套神宠';
    set(ext, 'pet_lv1', level);
    set(ext, 'pet_lv2', stage);
    ext.pet = groups.map((id) => `${id};`).join('');
    return undefined;
  },
  clear({ ext }) {
    for (const key of ['pet_lv1', 'pet_lv2', 'pet'] as const) delete ext[key];
  },
};

export const PETS = 2;
export const extrasTabs: readonly ExtrasTab[] = [heroes, equipment, pets];
