import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas } from '@napi-rs/canvas';
import { Constants } from '../../src/core/Constants';
import type {
  FrameClipFile,
  ResourceConfig,
  ResourceEntry,
  SheetFile,
  SkeletonFile,
} from '../../src/engine/resources/formats';
import { files, type Named, skinPictures, sourceKeys } from './catalogue';
import { filmNames, filmOf } from './clips/films';
import type { Pen } from './draw/pen';
import { puppetNames, puppetOf, wardrobeOf } from './figures/puppets';
import { fontNames, fontOf } from './fonts';
import { ruleFor, rules } from './rules';
import { byUse } from './rules/byUse';
import { kit } from './rules/kit';
import type { Use } from './rules/rule';
import { type Packed, pack, packAt } from './sheets';
import { soundNames, soundOf } from './sounds';
import { records } from './world';

/** One file that can be drawn. When its `inputs` change, a stored drawing of it is out of date. */
export interface Work {
  type: string;
  inputs: string;
  draw(): Promise<Uint8Array>;
}

/** A picture on a sheet. */
export interface Frame {
  name: string;
  w: number;
  h: number;
  draw(g: Pen): void;
}

/**
 * Frames of `ui_json` that lie on sheets of their own. The shared sheet is loaded before the login, so it holds only
 * what every screen needs. Frames for items and heroes come later.
 */
const APART: [RegExp, string][] = [
  [/^ui_json\.(ui_(rolebg|q|ty|guo|box)|zdlts|substitute)/, 'heroes'],
  [/^ui_json\.ui_/, 'things'],
];
const PARTS = new Set(APART.map(([, sheet]) => sheet));

/**
 * Quality of the WebP files. The eye sees no loss, at less than a sixth of the size of a lossless file. Large
 * pictures are landscapes without hard edges, and bear the lower one.
 */
const QUALITY = 85;
const SOFT = 72;
/** Pixels per point of `ui_json`, which every player waits for before the login. */
const FIRST_LOAD = 1.5;
/**
 * Area in points from which a picture is a land or a room. These are soft and many are needed at once, so they get
 * fewer pixels per point.
 */
const LARGE = 640 * 780;
const GIGANTIC = 1600 * 1600;
/** Backgrounds that are mostly covered or show only for a moment. One pixel per point is enough. */
const BENEATH = /^(uibg13|bg2)_jpg$/;

/** Rounds numbers to thousandths of a point. Nobody sees more, and the files get smaller. */
const rounded = (_key: string, value: unknown) =>
  typeof value === 'number' ? Math.round(value * 1000) / 1000 : value;

const json = (value: () => unknown, inputs = ''): Work => ({
  type: 'application/json',
  inputs,
  draw: async () => new TextEncoder().encode(JSON.stringify(value(), rounded)),
});

/** Files that other parts of the sandbox make: settings and data tables. */
const data: ResourceEntry[] = [
  { name: 'config_json', type: 'json', url: 'data/config.json' },
  ...['data1', 'data2', 'data3', 'data'].map(
    (name): ResourceEntry => ({ name: `${name}_zip`, type: 'binary', url: `data/${name}.zip` }),
  ),
  { name: 'UserAgreement_json', type: 'json', url: 'data/UserAgreement.json' },
  { name: 'UserAgreement1_json', type: 'json', url: 'data/UserAgreement1.json' },
];

/** Every picture, clip, font and sound of the client. Draws each of them on request. */
export class Gallery {
  /** Names of the frames on each sheet. */
  private readonly sheets = new Map<string, Set<string>>();
  private readonly pictures = new Set<string>();
  private readonly films: ReadonlySet<string>;
  private readonly puppets: ReadonlySet<string>;
  private readonly sounds: ReadonlySet<string>;
  private readonly packed = new Map<string, Packed>();
  /** Keys of pictures that skins show, grouped by what stands before the number at their end. */
  private readonly families = new Map<string, string[]>();

  private constructor(
    private readonly uses: ReadonlyMap<string, Use[]>,
    named: Named,
  ) {
    for (const key of uses.keys()) {
      const stem = key.match(/^(.*?)\d+$/)?.[1];
      if (stem) this.families.set(stem, [...(this.families.get(stem) ?? []), key]);
    }
    const ruled = rules.flatMap((rule) => rule.keys?.() ?? []);
    for (const key of [...uses.keys(), ...named.keys, ...kit.keys(), ...ruled]) {
      this.add(key);
      const known = ruleFor(key);
      if (known?.rule.pressed && !known.found.at(-1)) this.add(key + known.rule.pressed);
    }
    for (const stem of named.stems) this.addStem(stem);
    this.films = new Set([...filmNames(), ...named.frameClips]);
    const figures = [...named.figures].filter((name) => !this.films.has(name));
    this.puppets = new Set([...puppetNames(), ...figures]);
    this.sounds = new Set([
      ...soundNames(),
      ...[...named.keys].filter((key) => key.endsWith('_mp3')).map((key) => key.slice(0, -4)),
    ]);
  }

  static async open(): Promise<Gallery> {
    return new Gallery(await skinPictures(), sourceKeys());
  }

  config(): ResourceConfig {
    const resources: ResourceEntry[] = [];
    for (const [sheet, frames] of this.sheets)
      resources.push({
        name: `${sheet}_json`,
        type: 'sheet',
        url: `sheets/${sheet}.json`,
        frames: [...frames],
        ...(PARTS.has(sheet) && { partOf: 'ui_json' }),
      });
    for (const key of this.pictures) {
      const { scale } = this.canvasOf(key);
      resources.push({
        name: key,
        type: 'image',
        url: `pictures/${key}.webp`,
        ...(scale !== 1 && { scale }),
      });
    }
    for (const name of this.films) {
      resources.push({ name: `${name}_json`, type: 'json', url: `clips/${name}.json` });
      if (!this.pictures.has(`${name}_png`))
        resources.push({
          name: `${name}_png`,
          type: 'image',
          url: `clips/${name}.webp`,
          scale: filmOf(name).scale,
        });
    }
    for (const name of this.puppets)
      resources.push(
        { name: `${name}_ske_json`, type: 'json', url: `figures/${name}_ske.json` },
        { name: `${name}_tex_json`, type: 'json', url: `figures/${wardrobeOf(name)}_tex.json` },
        {
          name: `${name}_tex_png`,
          type: 'image',
          url: `figures/${wardrobeOf(name)}_tex.webp`,
          scale: puppetOf(name).scale,
        },
      );
    for (const name of fontNames)
      resources.push({ name: `${name}_fnt`, type: 'font', url: `fonts/${name}.json` });
    for (const name of this.sounds)
      resources.push({ name: `${name}_mp3`, type: 'sound', url: `sounds/${name}.mp3` });
    const drawn = resources.map((entry) => ({ ...entry, url: `assets/${entry.url}` }));
    return { groups: groupsOf([...data, ...drawn]), resources: [...data, ...drawn] };
  }

  /** All pictures and frames whose keys fit the pattern, for `sheet.ts`. */
  matching(pattern: RegExp): Frame[] {
    const keys = [...this.sheets.keys()].flatMap((sheet) => this.keysOf(sheet));
    return [...keys, ...this.pictures]
      .filter((key) => pattern.test(key))
      .map((key) => ({ ...this.frame(key), name: key }));
  }

  /** The file at a URL below the resource folder. Unknown names are drawn as well, because they may be new. */
  find(url: string): Work | undefined {
    const [, folder, name = '', ending] =
      url.match(/^(\w+)\/([\w-]+(?:\.[\w\p{Script=Han}]+)?)\.(\w+)$/u) ?? [];
    switch (folder) {
      case 'sheets':
        return ending === 'json'
          ? json(() => this.sheetFile(name), this.inputsOf(name))
          : this.sheetPicture(name);
      case 'pictures':
        return this.picture(ending === 'webp' ? name : `${name}_${ending}`);
      case 'clips':
        return ending === 'json'
          ? json(() => this.filmFile(name), name)
          : atlas(filmOf(name).frames, filmOf(name).scale, name);
      case 'figures': {
        const [, figure = name, part] = name.match(/^(.*)_(ske|tex)$/) ?? [];
        const puppet = puppetOf(figure);
        if (part === 'ske') return json(() => lean(puppet.skeleton), figure);
        if (ending === 'json') return json(() => sheetOf(packAt(puppet.pictures, puppet.scale)), figure);
        return atlas(puppet.pictures, puppet.scale, figure);
      }
      case 'fonts':
        return ending === 'json'
          ? json(() => fontOf(name).file)
          : atlas(fontOf(name).frames, fontOf(name).scale, name);
      case 'sounds':
        return { type: 'audio/wav', inputs: name, draw: async () => soundOf(name) };
    }
    // `index.html` asks for a few pictures by their plain names.
    const plain = url.match(/^(?:0img\/\w+\/)?(\w+)\.jpg$/)?.[1];
    return plain ? this.picture(`${plain === 'bg1' ? 'loading' : plain}_jpg`) : undefined;
  }

  private add(key: string) {
    const [, sheet, frame] = key.match(/^(\w+)_json\.([\w\p{Script=Han}]+)$/u) ?? [];
    const alone = /_(png|jpg)$/.test(key) || (ruleFor(key)?.rule.apart && !this.uses.has(key));
    if (alone) this.pictures.add(key);
    else if (sheet && frame) {
      const file = APART.find(([part]) => part.test(key))?.[1] ?? sheet;
      this.sheets.set(file, (this.sheets.get(file) ?? new Set()).add(frame));
    }
  }

  /**
   * Adds the keys that the client makes from a beginning and a number. If a rule knows some of them, it has listed
   * them all.
   */
  private addStem(stem: string) {
    const sheet = stem.slice(0, stem.indexOf('_json.'));
    const known = [sheet, ...PARTS]
      .flatMap((name) => this.keysOf(name))
      .some((key) => key.startsWith(stem) && ruleFor(key));
    if (!known) for (let i = 0; i <= 16; i++) this.add(`${stem}${i}`);
  }

  private sizeOf(key: string): [number, number] {
    const known = ruleFor(key);
    if (known?.rule.fixed) return known.rule.size;
    const own = kit.get(key);
    if (own?.slice || own?.soft) return own.size;
    const use = this.useOf(key);
    if (use?.width && use.height)
      return use.sliced
        ? [Math.min(use.width, 320), Math.min(use.height, 320)]
        : [use.height * this.ratioOf(key, use.width / use.height), use.height];
    if (known) {
      const [w, h] = known.rule.size;
      if (use?.width) return [use.width, (use.width * h) / w];
      return use?.height ? [(use.height * w) / h, use.height] : [w, h];
    }
    if (key.endsWith('_jpg')) return [use?.width ?? 640, use?.height ?? 1136];
    const usual = own?.size ?? (key.startsWith('btn') ? [130, 50] : [64, 64]);
    return [use?.width ?? usual[0] ?? 64, use?.height ?? usual[1] ?? 64];
  }

  /**
   * The ratio of width to height between the broadest and the narrowest part that show the picture, so that neither
   * stretches it much.
   */
  private ratioOf(key: string, usual: number): number {
    const ratios = (this.uses.get(key) ?? [])
      .filter(({ sliced }) => !sliced)
      .flatMap(({ width, height }) => (width && height ? [width / height] : []));
    return ratios.length > 1 ? Math.sqrt(Math.min(...ratios) * Math.max(...ratios)) : usual;
  }

  /**
   * The largest part that shows the picture. A picture that no skin names takes the part of the neighbour with the
   * nearest number: mostly it is the same row or button in another state.
   */
  private useOf(key: string): Use | undefined {
    const uses = this.uses.get(key);
    // A part that stretches only the middle can show any size, so it hardly counts.
    const area = ({ sliced, width = 0, height = 0 }: Use) => width * height * (sliced ? 1e-6 : 1);
    if (uses) return uses.reduce((a, b) => (area(b) > area(a) ? b : a));
    const near = this.neighbourOf(key);
    const use = near ? this.useOf(near) : undefined;
    if (!use || use.kind === 'image') return use;
    return use.state === 'up' ? { ...use, state: 'selected' } : use;
  }

  private neighbourOf(key: string): string | undefined {
    const marked = key.replace(/(_1|[abs])$/, '');
    if (marked !== key && this.uses.has(marked)) return marked;
    const [, stem, number] = key.match(/^(.*?)(\d+)$/) ?? [];
    const distance = (other: string) => Math.abs(Number(other.slice(stem?.length)) - Number(number));
    return this.families.get(stem ?? '')?.reduce((a, b) => (distance(b) < distance(a) ? b : a));
  }

  private frame(key: string): Frame {
    const [w, h] = this.sizeOf(key);
    const use = this.useOf(key);
    const known = ruleFor(key);
    return {
      name: key.slice(key.indexOf('.') + 1),
      w,
      h,
      draw(g) {
        if (known) known.rule.draw(g, w, h, known.found, use);
        else
          byUse(
            g,
            w,
            h,
            key.replace(/_(json\..*|png|jpg)$/, ''),
            key.replace(/^.*\./, '').replace(/_(png|jpg)$/, ''),
            use,
          );
      },
    };
  }

  private keysOf(sheet: string): string[] {
    const name = PARTS.has(sheet) ? 'ui' : sheet;
    return [...(this.sheets.get(sheet) ?? [])].map((frame) => `${name}_json.${frame}`);
  }

  private framesOf(sheet: string): Frame[] {
    return this.keysOf(sheet).map((key) => this.frame(key));
  }

  private packedOf(sheet: string): Packed {
    const known =
      this.packed.get(sheet) ?? pack(this.framesOf(sheet), sheet === 'ui' ? FIRST_LOAD : undefined);
    this.packed.set(sheet, known);
    return known;
  }

  private inputsOf(sheet: string): string {
    return JSON.stringify(this.keysOf(sheet).map((key) => [key, this.sizeOf(key), this.useOf(key)]));
  }

  /** The frames of a clip. If an item's picture has the same name, the clip shows that picture floating up and down. */
  private filmFile(name: string): FrameClipFile {
    if (!this.pictures.has(`${name}_png`)) return filmOf(name).file;
    const { w, h, scale } = this.canvasOf(`${name}_png`);
    const frames = Array.from({ length: 16 }, (_, i) => {
      const lift = Math.round(Math.sin((i / 8) * Math.PI) * 4 * scale);
      return [0, 0, w * scale, h * scale, (-w / 2) * scale, (-h / 2) * scale + lift];
    });
    return { frameRate: 12, scale, frames };
  }

  private sheetFile(sheet: string): SheetFile {
    const slices = [...(this.sheets.get(sheet) ?? [])].flatMap((frame) => {
      const slice = kit.get(`${sheet}_json.${frame}`)?.slice;
      return slice ? [[frame, slice] as const] : [];
    });
    return {
      image: `${sheet}.webp`,
      ...sheetOf(this.packedOf(sheet)),
      ...(slices.length > 0 && { slices: Object.fromEntries(slices) }),
    };
  }

  private sheetPicture(sheet: string): Work {
    return {
      type: 'image/webp',
      inputs: this.inputsOf(sheet),
      draw: () => paint(this.framesOf(sheet), this.packedOf(sheet)),
    };
  }

  /** The size of a picture with its pixels per point. The broadest phones show two, most phones 1.25 to 1.67. */
  private canvasOf(key: string): { w: number; h: number; scale: number } {
    const [w, h] = this.sizeOf(key);
    const scale = BENEATH.test(key) ? 1 : w * h > GIGANTIC ? 1.28 : w * h > LARGE ? 1.6 : 2;
    return { w, h, scale };
  }

  private picture(key: string): Work {
    const { w, h, scale } = this.canvasOf(key);
    const { rule, found } = ruleFor(key) ?? {};
    return {
      type: 'image/webp',
      inputs: JSON.stringify([
        w,
        h,
        this.useOf(key),
        records().get(key.slice(0, -4)),
        found && rule?.from?.(found),
      ]),
      draw: async () => {
        const canvas = createCanvas(Math.round(w * scale), Math.round(h * scale));
        const g = canvas.getContext('2d');
        // Fills the canvas to the last pixel. Half an empty pixel would show as a light line where the picture
        // continues.
        g.scale(canvas.width / w, canvas.height / h);
        this.frame(key).draw(g);
        return canvas.encode('webp', w * h > 420 * 420 ? SOFT : QUALITY);
      },
    };
  }
}

/** Writes an animation down once when it has several names. The other names point to the first one. */
function lean({ animations, ...skeleton }: SkeletonFile): SkeletonFile {
  const all = Object.entries(animations);
  const named = all.map(([name, animation]) => {
    const first = all.find(([, other]) => other === animation)?.[0];
    return [name, first === name ? animation : first];
  });
  return { ...skeleton, animations: Object.fromEntries(named) };
}

function sheetOf({ scale, frames }: Packed): Omit<SheetFile, 'image'> {
  return { scale, frames: Object.fromEntries(frames.map(({ name, x, y, w, h }) => [name, [x, y, w, h]])) };
}

function atlas(frames: readonly Frame[], scale: number, inputs: string): Work {
  return { type: 'image/webp', inputs, draw: () => paint(frames, packAt(frames, scale)) };
}

/** Draws each frame into its place on the sheet. Whatever reaches beyond the frame is cut off. */
async function paint(frames: readonly Frame[], packed: Packed): Promise<Uint8Array> {
  const canvas = createCanvas(packed.width, packed.height);
  const g = canvas.getContext('2d');
  const drawn = new Map(frames.map((frame) => [frame.name, frame]));
  for (const { name, x, y, w, h } of packed.frames) {
    const frame = drawn.get(name);
    if (!frame) continue;
    g.save();
    g.beginPath();
    g.rect(x, y, w, h);
    g.clip();
    g.translate(x, y);
    g.scale(w / frame.w, h / frame.h);
    frame.draw(g);
    g.restore();
  }
  return canvas.encode('webp', QUALITY);
}

/** Windows that show heroes: roster, hero, line-up, recruiting, compendium, bonds and the server's first days. */
const HERO_WINDOWS = ['203', '204', '218', '238', '266', '268', '272'];

/** The background rooms of each window. Its class or the `pages.ts` beside it names them. */
function roomsOf(): [window: string, key: string][] {
  const read = (file: string) => (existsSync(file) ? readFileSync(file, 'utf8') : '');
  return files('src', /\/feature\.ts$/).flatMap((feature) =>
    [
      ...read(feature).matchAll(
        /\[Constants\.(UI_ID_\w+)\](?:(?!\[Constants)[\s\S])*?import\('\.\/([\w/]+)'\)/g,
      ),
    ].flatMap(([, id, module]) => {
      const file = join(dirname(feature), `${module}.ts`);
      const text = read(file) + read(join(dirname(file), 'pages.ts'));
      const keys = new Set([...text.matchAll(/'(room_\w+_jpg)'/g)].map(([, key]) => key!));
      return [...keys].map((key): [string, string] => [Constants[id as 'UI_ID_EMAIL'], key]);
    }),
  );
}

/** Backgrounds and sheets whose names do not start with the number of their window. */
const LANDS: Record<string, string[]> = {
  '207': ['map13_2_jpg', 'map13_1_png', 'map13_0_png', '207_storm_jpg'],
  '210': ['263_json', '263_bg_jpg'],
  '218': ['218_bg3_jpg'],
  '221': ['lifesky_jpg'],
  '268': ['268_feast_jpg'],
  '269': ['269_map_jpg'],
  '271': ['271_land_jpg'],
  '273': ['273_town_jpg'],
  // All events have the same cards and signs.
  '230': ['247_json'],
  '232': ['247_json'],
  '234': ['247_json'],
  '272': ['247_json'],
};

/**
 * Sheets that do not come with their window. It shows only one of them at a time, or they belong to a screen that
 * opens from it.
 */
const LATER = /^(239_\d|273g\d)_json$/;

const BARS = ['201', '202'];
/** The background of windows that have no land or room of their own. */
const GROUND = 'uibg1_jpg';
/** The sheet with the frames around items. */
const THINGS = 'things_json';
/** The result of a battle shows items although its number is not that of a window. */
const BATTLE_RESULT = '102';

/**
 * The groups that are loaded before a screen opens: the shared sheets at the start, and a window's own pictures with
 * the window.
 */
function groupsOf(resources: readonly ResourceEntry[]): ResourceConfig['groups'] {
  const figures = (...names: string[]) =>
    names.flatMap((name) => [`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`]);
  const cover = [
    'login_jpg',
    'login_json',
    ...figures('dianjikaishi', 'niao_l', 'xiaoqiao_l', 'diaochan_l', 'hua_l'),
  ];
  const cards = resources.flatMap(({ name }) => (/^266bg\d/.test(name) ? name : []));
  const start = ['ui_json', 'btn_json', 'uibg13_jpg', ...figures('loadMc')];
  const groups = new Map([
    // The hero window itself has no cards. They appear only in windows that open from it.
    ...HERO_WINDOWS.map((id): [string, string[]] => [id, ['heroes_json', ...(id === '203' ? [] : cards)]]),
    ['preload1', ['config_json', 'load_json', ...figures('zhuanqiu')]],
    ['init', ['data1_zip', 'data2_zip', 'data3_zip', ...start]],
    ['init1', ['data_zip', ...start, ...cover]],
    // The cover of the login screen. New players skip it.
    ['1', cover],
    // The main screen must appear complete. Its many small files come first, because at the end each of them would
    // hold up the line.
    [
      'ui',
      [
        ...figures('zhugong_l', 'guajimacha_kong', 'guajimacha_wei', 'guajimacha_man', 'shangfanye'),
        ...['huodong_json', 'main_json', '201_json', '202_json', 'font1_fnt'],
        ...['ceiling_jpg', 'bg2_jpg', 'march_jpg', 'march_far_png', 'march_near_png'],
        // The player's currencies and portrait.
        ...['gold_png', 'copper_png', 'nanrole_png', 'nvrole_png'],
        // The spark of the first tap.
        ...['dianji_json', 'dianji_png'],
      ],
    ],
    // The icons of prompts, which appear soon after the main screen.
    ['prompts', ['tipBtn_json']],
    ['guide', ['guide_json', ...figures('yindaoshou', 'xaiyibu', 'xiaoqiao_say')]],
    ['4', ['rolebg_jpg', 'hero_refine_mc_json', 'hero_refine_mc_png', ...figures('juese0', 'juese1')]],
    [
      '5',
      [
        ...['tipBtn_json', 'city_sky_jpg', 'city_hills_png', 'city_json'],
        ...figures('5_17', '5_19', 'jishimentong', 'shichangduihua', 'shichangbanhuo'),
        ...figures('lv', 'fengche', 'homemc_1'),
      ],
    ],
    ['6', ['btn_json', ...figures('chuanjiangli', 'gonggaoshu', 'zhuzi1', 'heliu', 'caocong1', 'shanshen')]],
    ['userAgreement', ['UserAgreement_json', 'UserAgreement1_json']],
    ['marketGames', ['273g1_json', '273g3_json']],
  ]);
  for (const { name, type } of resources) {
    // `2bg_jpg` lies behind the page and not in a scene. `210_json` belongs to dungeons that no window opens.
    const id =
      ['2bg_jpg', '210_json'].includes(name) || LATER.test(name)
        ? undefined
        : name.match(/^([1-8]|10\d|2\d\d)(?!\d)/)?.[1];
    if (id && (type === 'sheet' || /_?bg1?_(jpg|png)$/.test(name)))
      groups.set(id, [...(groups.get(id) ?? []), name]);
  }
  for (const [id, room] of roomsOf()) groups.set(id, [...(groups.get(id) ?? []), room]);
  for (const [id, lands] of Object.entries(LANDS)) groups.set(id, [...(groups.get(id) ?? []), ...lands]);
  for (const [id, keys] of groups)
    if (/^2\d\d$/.test(id) && !BARS.includes(id))
      keys.push(THINGS, ...(keys.some((key) => key.endsWith('_jpg')) ? [] : [GROUND]));
  groups.get(BATTLE_RESULT)?.push(THINGS);
  const listed = new Set(resources.map(({ name }) => name));
  return [...groups].map(([name, keys]) => ({ name, keys: keys.filter((key) => listed.has(key)) }));
}
