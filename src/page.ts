/**
 * The page's own script. It loads the client's scripts, starts the game, and talks with the phone app around the
 * page. It is separate from the client and imports nothing of it.
 */

type Value = string | number | undefined;
type Fields = Partial<Record<string, Value>>;

/** What the page uses of the client's `Main`. */
interface Client {
  loginVars: Record<string, Value>;
  start(player: HTMLElement): void;
  login(): void;
  ondraLoginPanel(id: number): void;
}

interface Manifest {
  /** Scripts of the engine. */
  initial: string[];
  /** Scripts of the client. */
  game: string[];
}

/** How apps offer functions to their page: an object on Android, message handlers on iOS. */
interface HostPage extends Window {
  nativeHost?: Record<string, ((message: string) => void) | undefined>;
  webkit?: {
    messageHandlers?: Record<string, { postMessage(message: string): void } | undefined>;
  };
  pf?: string | number;
  device?: string;
  isCalderTest?: boolean;
  Main?: Client;
}

const CHANNEL = 20002;
const TRY_AGAIN = 3000;
const page = window as HostPage;
/** The address of the scripts and of `version.js`; empty if they lie beside the page. */
const contentHost = document.documentElement.dataset.content ?? '';

const ROLE_FIELDS = [
  'infoType',
  'roleName',
  'roleId',
  'roleLevel',
  'serverName',
  'serverId',
  'createRoleTime',
  'roleUpLevelTime',
  'partyName',
  'vip',
  'balance',
  'fightPower',
];
const ORDER_FIELDS = [
  'cpOrderId',
  'roleId',
  'roleName',
  'callBackStr',
  'productId',
  'money',
  'payType',
  'moreCharge',
  'productName',
  'rate',
  'gameGold',
];
/** Fields that players choose. A "=" in them would shift all fields behind it. */
const NAMES = ['roleName', 'partyName'];

function joined(names: string[], record: Fields = {}): string {
  return names
    .map((name) => {
      const text = String(record[name]);
      return NAMES.includes(name) ? text.replaceAll('=', '＝') : text;
    })
    .join('=');
}

function getNativeFun(message: string): void {
  // An order contains the signature of its payment, which must not be logged.
  console.log('通知平台', message.startsWith('pay=') ? 'pay' : message);
  const name = 'getNativeFun';
  if (page.nativeHost?.[name]) page.nativeHost[name](message);
  else page.webkit?.messageHandlers?.[name]?.postMessage(message);
}

function setToken(token: string | undefined): void {
  if (page.Main) page.Main.loginVars.token = token;
}

const fetchManifest = () => fetch(`${contentHost}manifest.json?v=${Math.random()}`);

/**
 * Reloads the page as soon as the server answers. Without a network, an immediate reload would show the browser's
 * error page in place of the game. A phone with a signal need not have a network.
 */
function loadAnew(): void {
  fetchManifest().then(
    ({ ok }) => ok && location.reload(),
    () => {},
  );
  setTimeout(loadAnew, TRY_AGAIN);
}

/** Functions that the client calls by name. The phone app calls them through `javaNativeFun`. */
const functions: Record<string, (...args: never[]) => void> = {
  getNativeFun,
  startGame: () => getNativeFun('startGame'),
  onBackPressed1: () => getNativeFun('onBackPressed1'),
  loginWithServerId: (role?: Fields) => getNativeFun(`loginWithServerId=${joined(ROLE_FIELDS, role)}`),
  pay: (order?: Fields) => getNativeFun(`pay=${joined(ORDER_FIELDS, order)}`),
  /** 1: the service agreement, 2: the privacy agreement. */
  toWanjYsiXX: (id: Value) => getNativeFun(`toWanjYsiXX=${id}`),
  toGameICPXT: () => getNativeFun('toGameICPXT=https://beian.miit.gov.cn/'),
  startGamePanel(id: Value) {
    page.Main?.ondraLoginPanel(Number(id));
    console.log('保存id：', id);
  },
  startGame1(token: string) {
    setToken(token);
    page.Main?.login();
  },
  sendTokens(token: string) {
    if (!page.Main || page.Main.loginVars.token) return;
    setToken(token);
    page.Main.ondraLoginPanel(1);
    console.log('渠道', page.pf);
  },
  tologout() {
    page.Main?.ondraLoginPanel(3);
    setToken(undefined);
    loadAnew();
  },
  torefresh() {
    page.Main?.ondraLoginPanel(3);
    getNativeFun('loginPf1');
    loadAnew();
  },
  /** 1: logs out, 2: changes the account. */
  toPellLogOut(id: Value) {
    page.Main?.ondraLoginPanel(3);
    setToken(undefined);
    getNativeFun(`loginPf=${id}`);
    loadAnew();
  },
};

const TOKENS = 'sendTokens_';

/** Takes a message from the phone app: the name of one of these functions and up to six values, separated by "_". */
function javaNativeFun(message: string): void {
  if (message.startsWith(TOKENS)) {
    console.log('平台消息', 'sendTokens');
    functions.sendTokens!(message.slice(TOKENS.length) as never);
    return;
  }
  const [name = '', ...values] = message.split('_');
  console.log('平台消息', name === 'startGame1' ? name : message);
  if (Object.keys(functions).includes(name)) functions[name]!(...(values.slice(0, 6) as never[]));
}

function loadScript(src: string, module: boolean): Promise<void> {
  return new Promise((done, failed) => {
    const script = document.createElement('script');
    if (module) script.type = 'module';
    script.async = false;
    script.src = src;
    script.onload = () => {
      script.remove();
      done();
    };
    script.onerror = () => failed(new Error(`${src} 加载失败`));
    document.body.append(script);
  });
}

/** Fetches a script before its turn comes to run. */
function preload(src: string): void {
  const link = document.createElement('link');
  link.rel = 'modulepreload';
  link.href = src;
  document.head.append(link);
}

async function loadClient(): Promise<void> {
  // Sets the version of the resources. Without it each start fetches all of them again.
  const version = loadScript(`${contentHost}version.js?vers=${Math.random()}`, false).catch(() => {});
  const reply = await fetchManifest();
  const manifest = (await reply.json()) as Manifest;
  const scripts = [...manifest.initial, ...manifest.game].map((path) => contentHost + path);
  scripts.forEach(preload);
  await version;
  for (const src of scripts) await loadScript(src, true);
}

function start(): void {
  const player = document.getElementById('player')!;
  page.Main!.start(player);
  page.Main!.loginVars.pf = CHANNEL;
  console.log('测试服', page.isCalderTest);
  // Must be there before the message below, because the app may answer at once.
  Object.assign(page, { javaNativeFun });
  getNativeFun(`login=${page.isCalderTest}`);
}

page.pf = String(CHANNEL);
page.device = 'android';
Object.assign(page, functions);
loadClient().then(start, (error) => {
  console.error(error);
  setTimeout(loadAnew, TRY_AGAIN);
});

export {};
