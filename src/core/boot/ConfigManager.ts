import { resources } from '../../engine';
import { AttributeDefinition } from '../tables/AttributeDefinition';
import { getAttributesArray, getAttributesList, getOneAttributes } from '../tables/attributes';
import {
  addAllRewards,
  getDrop,
  getDrop1,
  getRewardNum,
  getRewards,
  getRewardsString,
} from '../tables/rewards';
import type { UnitVo } from '../tables/UnitVo';
import { coloured, lang } from '../text/lang';
import { only } from '../util/only';
import { Channel } from './Channel';
import { page } from './page';

/** The client configuration. Numbers may also come as text. */
export interface ClientConfig {
  /** 1: account mode, in which players log in by a typed account name. */
  login?: number;
  /** Account mode: socket addresses separated by ",", and whether the player may choose one. */
  serviceList?: string;
  showServerList?: boolean;
  /** Base address of the account service, and the same over a secure connection. */
  mainServer?: string;
  mainServerHttps?: string;
  /** Base of the address to which payments are reported. */
  purl?: string;
  /** 1: nothing can be bought. */
  notPay?: number;
  versionId?: string;
  /** 0 or absent: no tutorial. */
  guide?: number;
  showLog?: boolean;
  lan5?: string;
  lan8?: string;
  lan9?: string;
  lan10?: string;
  lan11?: string;
  lan12?: string;
  setEnv?: number;
  httpws?: string;
  tw_client?: number;
  resVersion?: string;
}

/** Account services of editions that have their own. They override the configuration. */
const SERVICES = {
  vietnam: 'https://account.vn.example.com/',
  japanStore: { M: 'https://account-m.jp.example.com/', G: 'https://account-g.jp.example.com/' },
  japan: 'https://account.jp.example.com/',
  japanTest: 'https://account-test.jp.example.com/',
  sorrel: 'https://account.sorrel.example.com/',
  sorrelOwn: 'https://account-own.sorrel.example.com/',
  sorrel6: 'https://account6.sorrel.example.com/',
  hobbet: 'https://account.hobbet.example.com/',
};
/** Packages of the store edition that log in at a service of their own. */
const OWN_SERVICE_PACKAGES = ['1203', '1207'];

/** The jobs in the order in which the language table names them, and the names of the attack ranges. */
const JOBS = [4, 1, 2, 3, 5];
const RANGES = ['近战', '远程'];

const COLORS = [0xffffff, 0x5cbcff, 0xf773ff, 0xff3939, 0xffcc00];

/** The client configuration, the colours and names of qualities, and helpers for reward and attribute strings. */
export class ConfigManager {
  static get instance() {
    return only(ConfigManager);
  }

  static readonly getRewards = getRewards;
  static readonly getRewardNum = getRewardNum;
  static readonly addAllRewards = addAllRewards;
  static readonly getDrop = getDrop;
  static readonly getDrop1 = getDrop1;
  static readonly getRewardsString = getRewardsString;
  static readonly getAttributesList = getAttributesList;
  static readonly getAttributesArray = getAttributesArray;
  static readonly getOneAttributes = getOneAttributes;

  /** One line for each attribute: "攻击：+100". */
  static getAttributesStringArray(attributes: string | undefined): string[] {
    return getAttributesArray(attributes).map(([code, value]) =>
      AttributeDefinition.instance.getNameAttStr2(`[${code}:${value}]`),
    );
  }

  /** "猛将、物理、近战" */
  static getHeroJobTypeRange({ job, act_type, act_range }: UnitVo): string {
    const names = [lang(1001138 + JOBS.indexOf(job)), lang(1001142 + act_type), RANGES[act_range - 1]];
    return names.filter(Boolean).join('、');
  }

  private _config?: ClientConfig;

  /** Undefined until the configuration has been read. */
  get config(): ClientConfig | undefined {
    return this._config;
  }

  /** Takes the configuration from the loaded resources. */
  initConfig(): void {
    this._config = resources.get<ClientConfig>('config_json');
  }

  getConfig<K extends keyof ClientConfig>(key: K): ClientConfig[K] {
    return (this.fixed(key) as ClientConfig[K]) ?? this._config?.[key];
  }

  /** Values that some editions have, whatever is configured. */
  private fixed(key: keyof ClientConfig): string | number | undefined {
    if (key === 'tw_client') return Channel.VERSION(Channel.PF_CALDER) && page.isH5 ? 2 : undefined;
    if (key !== 'mainServer') return undefined;
    if (Channel.is_YN && page.isH5) return SERVICES.vietnam;
    if (page.JPpf === 'M' || page.JPpf === 'G') return SERVICES.japanStore[page.JPpf];
    if (Channel.is_jp && !page.isH5) return page.isCalderTest ? SERVICES.japanTest : SERVICES.japan;
    if (Channel.VERSION(Channel.PF_SORREL1, Channel.PF_SORREL4)) {
      const own = OWN_SERVICE_PACKAGES.includes(String(Channel.loginVars.pkg));
      return own ? SERVICES.sorrelOwn : SERVICES.sorrel;
    }
    if (Channel.VERSION(Channel.PF_SORREL6)) return SERVICES.sorrel6;
    return Channel.isHobbet() ? SERVICES.hobbet : undefined;
  }

  getColor(quality: number): number {
    return COLORS[quality] ?? 0xffffff;
  }

  /** Like `getColor`, but as text: "#ff3939". */
  getColor1(quality: number): string {
    return `#${this.getColor(quality).toString(16).padStart(6, '0')}`;
  }

  /** The name of a quality. */
  getColorWord(quality: number): string {
    return lang(1000140 + Number(quality));
  }

  /** The name of a quality in its colour, as styled text. */
  getColorXMLWord(quality: number): string {
    return coloured(this.getColor1(quality), this.getColorWord(quality));
  }
}
