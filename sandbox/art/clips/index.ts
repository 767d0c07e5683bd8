/*
 * Turns the name of a clip into a puppet. stageClip asks the tables of exact names first, then the
 * list of patterns, then the records of the world, and at last tries to find a picture from the
 * name alone. The tables hold builders or plain data, so a puppet is made when its name is asked
 * for and not when the module loads. Order carries meaning here: an exact name beats a pattern,
 * and an early pattern beats a later one. sceneNames puts the keys of the tables together with
 * names that are served in other ways.
 */
import { flag } from '../draw/houses';
import { drawMotif, motifFor } from '../draw/motifs';
import { brushStroke, glint, halo } from '../draw/ornaments';
import { emptySlot, padlock } from '../draw/panels';
import {
  at,
  blue,
  bronze,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  grey,
  hash,
  ink,
  jade,
  oval,
  purple,
  scarlet,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { tent } from '../draw/scenes';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { things } from '../things';
import { wholeArms } from '../things/arms';
import { records } from '../world';
import { arenaClips } from './arena';
import { battleClips } from './battle';
import { campaignClips } from './campaign';
import { cityClips } from './city';
import { both, clip, pulse, sparks } from './clip';
import { contestClips } from './contests';
import { courtyardClips } from './courtyard';
import { duelClips } from './duels';
import { eggClips } from './eggs';
import { eventClips } from './events';
import { fieldClips } from './field';
import { forgeClips } from './forge';
import { gardenClips } from './garden';
import { growthClips } from './growth';
import { guildClips } from './guild';
import { chestOpens, scrollOpens } from './idle';
import { islandClips } from './islands';
import {
  arrow,
  banner,
  blossom,
  building,
  cellGlow,
  chestClip,
  clouds,
  count,
  doors,
  flame,
  flare,
  floating,
  flock,
  groundRing,
  hint,
  hovering,
  letters,
  orb,
  petals,
  pointer,
  rays,
  row,
  spinner,
  standing,
  titleFrame,
  versus,
} from './looks';
import { marketTownClips } from './marketTown';
import { ornamentClips } from './ornaments';
import { realmClips } from './realm';
import { starClips } from './stars';
import { towerClips } from './tower';
import { treasureClips } from './treasures';
import { trialClips } from './trial';
import { valleyClips } from './valley';
import { welfareClips } from './welfare';
import { woodClips } from './woods';

/** The text of clips that announce something, with its colour and its height on the screen. */
const announcements: Record<string, [string, Tone?, number?]> = {
  gongxihuod: ['恭喜获得'],
  dengjitishi: ['等级提升'],
  jinjietishi: ['突破成功'],
  xingongneng: ['新功能开启', jade],
  zhanling: ['占领成功'],
  juexingcg: ['觉醒成功', purple],
  shengxing01: ['升星成功'],
  shengxing03: ['羁绊提升'],
  shengxing04: ['升星成功'],
  zhandou: ['战斗开始', scarlet],
  // These stand above the middle, because the panel with the result begins there.
  shengli: ['大获全胜', gold, -350],
  shibai: ['战败', grey, -350],
  arenaResult: ['比武结束'],
  jianzhaowch: ['建造完成', jade],
  equipLv: ['强化成功'],
  tansuo: ['开始探索', jade],
  tansuowancheng: ['探索完成', jade],
  tiaozhanqd01: ['挑战强敌', scarlet],
  tiaozhan: ['开始挑战', scarlet],
  buzhuocg: ['捕捉成功'],
  buzhuosb: ['捕捉失败', grey],
  xinzhangjie: ['新的篇章'],
  youxijieshu: ['游戏结束'],
  mijingjieshu: ['秘境结束', purple],
  chaofan: ['超凡', purple],
  jinsheng: ['晋升成功'],
  boss_comming: ['首领来袭', scarlet],
  kaishiyabiao: ['开始押镖'],
  shijianwancheng: ['委托完成', jade],
  jinyongtishi: ['开始禁用', scarlet],
  jinyongbiaoti: ['禁用结果', scarlet],
  kaishijianzhao: ['开始建造'],
};

/**
 * Short words that stand on the screen as letters without a banner. Unlike an announcement, an
 * entry here must name its tone. The keys are exact names, so gengduotishi is found here before
 * the pattern for tishi can turn it into a hint.
 */
const labels: Record<string, [string, Tone]> = {
  tiaoguo: ['跳过', blue],
  chixutiaozhan: ['持续挑战', scarlet],
  zhandouzhong: ['战斗中', scarlet],
  '240_fighting': ['激战中', scarlet],
  kongxianwenzi: ['空闲', jade],
  weizhufang: ['未布防', scarlet],
  tuijian1: ['推荐', jade],
  jinnang: ['锦囊', purple],
  jiasutixing: ['加速', gold],
  gengduotishi: ['更多', gold],
};

/** Designs for clips that only screens name. The first pattern that fits wins. */
const designs: [RegExp, (name: string) => Puppet][] = [
  [/^(yindaoshou|shoutishi|taoniuyindao)/, pointer],
  [/^(xaiyibu|copyrecord)/, () => arrow('down')],
  // The flag on a stage of a chapter. It is red once the stage is won. The last stage has a larger one.
  [
    /^qizi\d/,
    (name) =>
      standing((g) =>
        flag(
          g,
          0,
          44,
          Number(name.slice(4)) > 3 ? 104 : 78,
          name === 'qizi2' || name === 'qizi4' ? '#c8322a' : '#7d7468',
          '战',
        ),
      ),
  ],
  [/^youfanye/, () => arrow('right')],
  [/^shangfanye/, () => arrow('up')],
  // The words on the button that starts the game.
  [
    /^dianjikaishi/,
    () =>
      clip(1800, [
        { w: 260, h: 80, draw: (g) => write(g, '点击开始', 0, 0, { size: 46 }), moves: both([1, 1.06, 1]) },
        { w: 60, h: 60, x: 96, y: -18, draw: (g) => glint(g, 0, 0, 26), alpha: [0, 1, 0] },
      ]),
  ],
  [/^(loadMc|pipei|ppwangjia|congliang|6_round)/, spinner],
  [/^zhuanqiu/, orb],
  [
    /hourglass|shalou/,
    () =>
      clip(2600, [
        {
          w: 100,
          h: 100,
          // The glass stands still for 1800, turns over within 700 and rests upside down for the
          // last 100.
          draw: (g) => drawMotif(g, 'hourglass', 0, 0, 90, scarlet),
          moves: { rotation: keyed([0, 0], [1800, 0, 'inOut'], [2500, 180]) },
        },
      ]),
  ],
  [/^hongpizhi/, () => cellGlow(false, scarlet, 86)],
  [/^jinpizhi/, () => cellGlow(false, gold, 86)],
  // Growing light over a card that shakes.
  [
    /^jindoudong/,
    () =>
      clip(
        2400,
        [
          {
            w: 260,
            h: 260,
            // The light grows slowly at first: its alpha is only 0.35 at 1500, reaches 1 at 2300
            // and drops to 0 in the last 100, while the halo is still spreading.
            draw: (g) => halo(g, 0, 0, 128, gold.light, 14),
            alpha: keyed([0, 0], [1500, 0.35], [2300, 1], [2400, 0]),
            moves: { ...both(keyed([0, 0.3], [1500, 0.6], [2400, 1.5])), rotation: [0, 70] },
          },
          ...sparks(12, 140, 190, gold, 'jindoudong'),
        ],
        1,
      ),
  ],
  // Light round a whole card.
  [/^hongka/, () => cellGlow(false, scarlet, 146, 206)],
  [/^jinka/, () => cellGlow(false, gold, 146, 206)],
  [/^xiweiguang/, () => cellGlow(false, gold, 148, 244)],
  [/yuanxing/, () => cellGlow(true, gold)],
  [/^(kelingfangxing|lqtx|xuanzhong|caikuangxuanzhong|suipian)/, () => cellGlow(false, gold)],
  [/^kuaisuzhandou/, chestOpens],
  [/^guajidiban/, scrollOpens],
  [/^guajimacha_kong/, () => chestClip(0)],
  [/^guajimacha_wei/, () => chestClip(1)],
  // Plain chests, next to those with gold.
  [/^bboxmc[12]$/, () => chestClip(1, blue)],
  [/^(guajimacha_man|b?boxmc|diaoluo|lingqubaodian|baoxiang)/, () => chestClip(2)],
  [/^(bossbg|shenmi)/, () => groundRing(scarlet)],
  [/^(wujiangbg|wuhundiban|roleguangquan|guanquan)/, () => groundRing(gold)],
  [/^vsmc/, versus],
  [/^countDown/, count],
  [/^kaimen/, doors],
  [/^hua_l/, petals],
  [/^huaban/, blossom],
  [/^niao/, flock],
  [/^yun\d|^yanwu/, clouds],
  [
    /^heidi|diban$/,
    () =>
      clip(
        1000,
        [
          {
            w: 680,
            h: 200,
            // The strip spreads sideways from a tenth of its width. The pattern also takes names
            // that end in diban, but guajidiban and wuhundiban fit earlier patterns and never get
            // here.
            draw: (g) => brushStroke(g, -340, -96, 680, 192, ink.black, 'heidi', 0.6),
            moves: { scaleX: keyed([0, 0.1, 'out'], [220, 1]) },
            alpha: keyed([0, 0], [120, 1]),
          },
        ],
        1,
      ),
  ],
  [/^(dihuo|ranshao|huo)/, () => flame(scarlet)],
  [/^dici/, () => standing((g) => row(g, 'spear', [-34, 0, 34], 66, grey))],
  [/^juma/, () => standing((g) => row(g, 'swords', [-24, 24], 84, bronzeTone))],
  [/^jianta/, () => standing((g) => drawMotif(g, 'tower', 0, 0, 126, scarlet))],
  [
    /^nupaoche/,
    () =>
      standing((g) => {
        // The bow comes second and lies over the cart, as if mounted on it.
        drawMotif(g, 'cart', 0, 22, 96, bronzeTone);
        drawMotif(g, 'bow', 10, -20, 84, scarlet);
      }),
  ],
  [/^luoshi/, () => standing((g) => drawMotif(g, 'stone', 0, 10, 112, grey))],
  [
    /^liangcang/,
    () =>
      standing((g) => {
        // The tent goes first, so that the two sacks stand in front of it.
        tent(g, 0, 46, 62, '#d3b47c');
        drawMotif(g, 'rice', -34, 30, 52);
        drawMotif(g, 'rice', 34, 34, 46);
      }),
  ],
  [
    /^junxiang/,
    () =>
      standing((g) => {
        // The swords are drawn after the chest and higher up, so they stick out above it and are
        // not hidden by the lid.
        drawMotif(g, 'chest', 0, 20, 96, bronzeTone);
        drawMotif(g, 'swords', 0, -30, 60);
      }),
  ],
  // The bubble around a player who is protected from attacks.
  [
    /^baohuzhao/,
    () =>
      clip(1800, [
        {
          w: 150,
          h: 150,
          draw(g) {
            // The colours run from almost clear in the middle, .04, to .62 at the rim. A figure
            // under the bubble stays visible, and the shell still looks round.
            fill(
              g,
              disc(0, 0, 70),
              glowing(g, 0, 0, 70, 'rgba(160,230,255,.04)', 'rgba(120,210,255,.16)', 'rgba(120,220,255,.62)'),
            );
            stroke(g, disc(0, 0, 69), 'rgba(225,250,255,.85)', 2.4);
            // A pale oval at the upper left works as a reflection. It has to come after the fill,
            // or the blue would dull it.
            fill(g, oval(-24, -34, 20, 11), 'rgba(255,255,255,.5)');
          },
          alpha: pulse,
        },
      ]),
  ],
  // Light on the ground under whatever belongs to the player.
  [
    /^quanfuguanquan/,
    () =>
      clip(1800, [
        {
          w: 190,
          h: 80,
          draw(g) {
            // The radius of the light is the half width of the oval, 88, so it fades to nothing
            // exactly at the left and right ends.
            fill(
              g,
              oval(0, 0, 88, 32),
              glowing(g, 0, 0, 88, 'rgba(255,236,150,.7)', 'rgba(255,200,80,.35)', 'rgba(255,190,60,0)'),
            );
            stroke(g, oval(0, 0, 78, 27), 'rgba(255,240,170,.9)', 3);
          },
          alpha: pulse,
        },
      ]),
  ],
  [/^(homemc|jishimen|shopmc|qiantai|changjing|shicheng|fengche)/, (name) => building(name)],
  [
    /suo\d*$/,
    () =>
      clip(1500, [
        {
          w: 70,
          h: 80,
          // The lock hangs still until 700, then rattles with swings of 12, 12, 9 and 6 and is
          // quiet again from 1160. The pattern wants suo at the end, with or without digits, as in
          // suo02. tansuo ends like that too, but it is an announcement and is found sooner.
          draw: (g) => padlock(g, 0, 0, 58),
          moves: {
            rotation: keyed([0, 0], [700, 0], [780, -12], [880, 12], [980, -9], [1080, 6], [1160, 0]),
          },
        },
      ]),
  ],
  // The sign in an empty place for which the player could make a gem.
  [
    /^hechengts/,
    () =>
      clip(1500, [
        { w: 90, h: 90, draw: (g) => at(g, -45, -45, 1, () => emptySlot(g, 90, 90)) },
        { w: 110, h: 110, draw: (g) => halo(g, 0, 0, 42, gold.light, 10), alpha: pulse },
        { w: 60, h: 60, draw: (g) => drawMotif(g, 'gem', 0, 0, 50, gold), moves: both([1, 1.12, 1]) },
      ]),
  ],
  [
    /tishi|tb$|tixing$|ts$/,
    (name) => {
      // The pattern looks at endings only, so it is broad and stands near the end of the list. A
      // name such as hechengts has a design of its own further up, which would be lost if this
      // entry came first. The hash gives motifFor a number that depends on the name.
      const { name: motif, tone } = motifFor(hintWords(name), hash(name));
      return hint(motif, tone);
    },
  ],
  [/^equipLvGuang/, () => rays(gold, 480)],
  [/^guangxiao/, () => rays(gold, 260)],
  [
    /^(lizi|pingtu|xing|shan|guang|fanpai|leiji|qiangguang)/,
    (name) =>
      clip(
        1400,
        [
          {
            w: 200,
            h: 200,
            // A general burst of light for many prefixes. A name that begins with guangxiao fits
            // the prefix guang as well, but the entry above takes it. The name also goes to
            // sparks, as the text that sets one clip's sparks apart from another's.
            draw: (g) => halo(g, 0, 0, 96, gold.light, 12),
            alpha: keyed([0, 0], [240, 1], [1100, 0]),
            moves: both(keyed([0, 0.3, 'out'], [400, 1], [1400, 1.25])),
          },
          ...sparks(10, 220, 200, gold, name),
        ],
        1,
      ),
  ],
  // A short flash over somebody who appears.
  [/^sanguang/, () => flare(gold)],
  [/beijing|guangxiao|texiao|gx$/, (name) => rays(name.startsWith('hong') ? scarlet : gold)],
];

/**
 * The designs above use this constant although it is declared after them. That works because they
 * read it inside functions that run later; used directly in the table, it would throw while the
 * module loads.
 */
const bronzeTone: Tone = { light: bronze.light, plain: bronze.plain, dark: bronze.dark, deep: bronze.deep };

/** The word that chooses the picture of a hint. The names of hints are in pinyin. */
function hintWords(name: string): string {
  // The first fit wins here as well. renwutishi gives 任务 and shengjitb gives 打造, and motifFor then
  // looks for a picture that suits this word.
  const about: [RegExp, string][] = [
    [/renwu|gonggao/, '任务'],
    [/lingqu|hecheng/, '礼包'],
    [/shuaxin|shijian/, '时间'],
    [/jianzhao|shengji/, '打造'],
    [/duihuan/, '商店'],
    [/famu/, '木'],
    [/taoniu/, '坐骑'],
    [/wakuang/, '挖矿'],
    [/shengxing|hongdian/, '星'],
    [/yuanbao/, '元宝'],
    [/paiwei/, '排行'],
    [/zhandou|tiaozhan/, '战斗'],
    [/wancheng/, '签到'],
  ];
  // Without a fit the name itself goes on to motifFor, so the result is never undefined.
  return about.find(([word]) => word.test(name))?.[1] ?? name;
}

/** Clips with a drawing of their own. */
const own: Record<string, (() => Puppet) | undefined> = {
  ...arenaClips,
  ...islandClips,
  ...marketTownClips,
  ...towerClips,
  ...battleClips,
  ...realmClips,
  ...ornamentClips,
  ...eggClips,
  ...eventClips,
  ...duelClips,
  ...contestClips,
  ...valleyClips,
  ...cityClips,
  ...starClips,
  ...treasureClips,
  ...trialClips,
  ...guildClips,
  ...gardenClips,
  ...courtyardClips,
  ...growthClips,
  ...forgeClips,
  ...fieldClips,
  ...welfareClips,
  ...campaignClips,
  ...woodClips,
};

/** Makes a clip that is neither a person nor an animal. */
export function stageClip(name: string): Puppet {
  // Exact names come first, since many would fit a pattern too: xingongneng begins with xing, yet
  // it has to be a banner and not a burst of light. In own the tables are spread one after
  // another, so if two of them share a key, the later one counts.
  const known = own[name];
  if (known) return known();
  const announced = announcements[name];
  // The entry is spread into the arguments. Where tone or height is left out, banner gets no value
  // for it and has to use its own.
  if (announced) return banner(...announced);
  const labelled = labels[name];
  if (labelled) return letters(...labelled);
  // The record may be undefined, as many names belong to screens and not to a table. Two later
  // steps need it, so it is looked up once.
  const record = records().get(name);
  // This name gets the frame without words. The test stands before the one for titles, so a record
  // cannot change the result.
  if (name === 'ch_jcxk') return titleFrame('', bronzeTone);
  // The remainder lies between 0 and 4, so the grade lies between 1 and 5: a hash of 12 gives
  // grade 3. It depends on the name alone, so a title keeps its colour.
  if (record?.table === 'title') return titleFrame(record.row.name ?? '', gradeTone(1 + (hash(name) % 5)));
  // Both tests together let through only fight with a digit behind it. For fight3, slice(5) is 3
  // and the sign at index 3 is 三, which makes 第三场. The signs reach from 0 to 10; beyond that, or
  // when the rest is not a number, the numeral is left out.
  if (/^(\d|fight\d)/.test(name) && name.startsWith('fight'))
    return banner(`第${'零一二三四五六七八九十'[Number(name.slice(5))] ?? ''}场`, scarlet);
  // Patterns are tried before the general use of the record, so a design wins over a picture from
  // a table. The patterns have no g flag, so test keeps no position between calls and they can be
  // used again and again.
  const design = designs.find(([word]) => word.test(name));
  if (design) return design[1](name);
  if (record) {
    // The name from the table and the name of the clip are searched together, so either can lead
    // to a motif.
    const { name: motif, tone } = motifFor(`${record.row.name} ${name}`, hash(name));
    // A drawing made for exactly this name is better than a motif, and one from wholeArms goes
    // before one from things.
    const picture = wholeArms[name] ?? things[name];
    if (picture) {
      // A record without a quality counts as 2. The ?? steps in only for null and undefined, so a
      // quality of 0 stays 0.
      const light = gradeTone(Number(record.row.quality ?? 2));
      // The factor is about 1.85: what is 92 wide in the drawing becomes 170. The last argument
      // states the same 170, so change both together.
      return hovering((g) => at(g, 0, 0, 170 / 92, () => picture(g)), name, light, 170);
    }
    // A tone that comes with the motif goes first, and the quality decides only when there is
    // none.
    return floating(motif, tone ?? gradeTone(Number(record.row.quality ?? 2)));
  }
  // The last resort for a name that is in no table and fits no pattern. With a motif it becomes a
  // floating picture, in scarlet if no tone is given; without one it becomes plain rays, so even
  // an unknown name yields a puppet.
  const { name: motif, tone } = motifFor(name, hash(name));
  return motif ? floating(motif, tone ?? scarlet, 100) : rays(gold, 300);
}

/** The clips that screens name. Tables name further ones. */
export const sceneNames: readonly string[] = [
  ...Object.keys(announcements),
  ...Object.keys(labels),
  ...Object.keys(own),
  ...['shangren', 'yinshi', 'muchangren', 'linchangren', 'kuangchangren'],
  ...'nianshou1 nianshou2 nianshou3 qizi2 qizi3 qizi4 qizi5 ch_jcxk kuaisuzhandou yindaoshou shoutishi taoniuyindao xaiyibu gengduotishi youfanye shangfanye loadMc congliang 6_round zhuanqiu hourglass hourglass2 hongpizhi jinpizhi hongka jinka kelingfangxing kelingyuanxing lqtx xuanzhong caikuangxuanzhong guajimacha_kong guajimacha_wei guajimacha_man bboxmc bboxmc0 bboxmc1 bboxmc2 bboxmc3 boxmc5 diaoluobx01 lingqubaodian bossbg wujiangbg wuhundiban guajidiban roleguangquan vsmc countDown kaimen01 hua_l niao_l heidi heidi2 dihuo dici juma jianta nupaoche luoshi liangcang junxiang homemc_1 fengche jishimentong suo02 huangdongsuo shengjitb shengxingtishi lingqutishi hechengts renwutishi hongdiantishi jianzhaotishi duihuantishi famutishi taoniutishi wakuangtishi pingtu01 pingtu02 pingtu03 lizi01 lizi02 lizi04 lizi05 xingxing02 sanguang01 fanpai nuxiao01 nuxiao02 nuxiao03 equipLvGuang leijitexiao beijing01 libaobeijing wujianggx zhuangbeigx jindoudong lv shichangduihua shichangbanhuo recruit_drink denglong1 denglong2 bianpao_a bianpao_b bianpao_c 5_17 5_19 juese0 juese1 juese2 juese3 juese4 kuanggong1 kuanggong2 kuanggong3 kuanggong4 liwu01 liwu02 liwu03 liwu04 liwu05 fight1 fight2 fight3 fight4 fight5 yun1 shopmc1 shopmc2 shopmc3'.split(
    ' ',
  ),
];
