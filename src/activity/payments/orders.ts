/*
 * Turns a purchase that the game server has answered into the order object that the running
 * channel expects. `orderOf` picks the first entry of `FORMS` that fits the channel and hands it
 * the goods, the reply, the login values and the role. Most forms just rename and combine these
 * values, but some first have to renew a login or check a session, and then may return no order.
 * Such forms act on the side: they store the goods in `ShopData`, call the phone app or fill the
 * error panel.
 */
import { Channel } from '../../core/boot/Channel';
import { Main } from '../../core/boot/Main';
import { page } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { panel } from '../../core/panels';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import type { ShopVo } from '../../shop/ShopDefinition';
import { ShopPlatformDefinition } from './ShopPlatformDefinition';

/** The game server's reply to a purchase. */
export interface PayReply {
  /** The order number. */
  ext?: string;
  /** The channel's signature. Some channels get a flag or a JSON text instead. */
  sign?: string | number;
  /**
   * Passed on unchanged by the channels whose order carries a time.
   */
  timestamp?: number;
}

/**
 * Everything a form may draw on, gathered by `orderOf` at the moment of the order.
 */
interface Purchase {
  goods: ShopVo;
  reply: PayReply;
  /**
   * The login values themselves, not a copy, so they include what a renewed login has merged into
   * them.
   */
  vars: typeof Channel.loginVars;
  role: RoleData;
}

/** Builds the order in the form that a channel expects. Returns undefined when nothing is to be ordered. */
type Form = (purchase: Purchase) => unknown;

/**
 * Shown in the error panel when a signature is neither 0 nor -1 on the channels of
 * `orderAfterLogin`.
 */
const NO_PAYMENT = 100155;
/** The platform under which products are looked up when the client runs in a browser. */
const WEB = 20002;
/** How much in-game gold one unit of money buys. */
const RATE = 10;

/**
 * The forms append their path directly, without adding a slash in between. If nothing is
 * configured, only that path remains.
 */
const purl = () => Common.config.getConfig('purl') ?? '';
/**
 * Looks under the platform of the login unless another one is given. The result is undefined if
 * the table has no row for the goods there, and the order is then built without a product id.
 */
const productOf = ({ goods, vars }: Purchase, platform = vars.pf) =>
  ShopPlatformDefinition.instance.getPlatFormID(goods.id, platform);
/**
 * Puts the order number and the server into one field: order `A7` on server 12 becomes `A7_12`.
 */
const withServer = ({ reply, vars }: Purchase) => `${reply.ext}_${vars.sid}`;
/**
 * For channels whose signature is a JSON text with several values. A reply without a signature
 * throws here, because the text `undefined` is not JSON.
 */
const signed = ({ reply }: Purchase): Record<string, unknown> => JSON.parse(String(reply.sign));

/** Remembers the goods, which are ordered again once the phone app has logged the player in again. */
function wait({ goods }: Purchase): void {
  // There is room for one purchase only, so a later call replaces the goods of an earlier one.
  Object.assign(ShopData.instance, { buyId: goods.id, buyType: goods.shopId });
}

/** For two phone apps whose login may have expired. In that case the signature is 0 or -1. */
function orderAfterLogin(purchase: Purchase): object | undefined {
  // The signature can be a number or a text, and both are compared as numbers. A missing one
  // becomes NaN, matches neither case below and ends in the error panel.
  const sign = Number(purchase.reply.sign);
  // The only case that returns an order. The amount is in gold, not in money: goods for 30 are
  // sent as 300.
  if (sign === -1) {
    wait(purchase);
    return { money: purchase.goods.rmb * RATE };
  }
  // The app is asked for a new key first. Its answer has to be merged into the login values before
  // `reLogin` runs, so that the new login finds them. An answer without data changes nothing.
  if (sign === 0) {
    wait(purchase);
    Channel.startFun('getOpenKey', (answer?: { data?: object }) => {
      Object.assign(Channel.loginVars, answer?.data);
      Main.reLogin();
    });
  } else panel('ErrorCode')?.addCode(NO_PAYMENT);
  // Reached after a login was started and after an error was reported. In both cases there is
  // nothing to send yet.
  return undefined;
}

/** For phone apps that must check their session first. */
const checkSession = () => Channel.startFun('czcheckSession');

/** The form of the order for each channel. The first entry that fits the running channel is used. */
const FORMS: readonly (readonly [channels: readonly number[], form: Form])[] = [
  [
    [Channel.PF_COBB],
    ({ goods, reply, vars, role }) => ({
      userId: vars.openid,
      gid: vars.gid,
      serverId: vars.sid,
      roleName: role.nickName,
      roleId: role.pid,
      goodsId: goods.id,
      goodsName: goods.name,
      money: goods.rmb,
      ext: `${reply.ext}_${vars.sid}`,
      sign: reply.sign,
    }),
  ],
  [
    [Channel.PF_TARN, Channel.PF_TARN_PLUME],
    ({ goods, reply, vars }) => {
      // The channel wants a title and a description, and gets the same text for both, such as
      // `充值30元` for goods that cost 30.
      const name = `充值${goods.rmb}元`;
      return {
        app_id: vars.app_id,
        game_id: vars.game_id,
        game_key: vars.game_key,
        open_id: vars.open_id,
        payment_amount: goods.rmb,
        game_payorder: reply.ext,
        signature: reply.sign,
        object_name: name,
        desc: name,
        timestamp: reply.timestamp,
        nonce: vars.nonce,
        game_area: vars.game_area,
        game_server: vars.sid,
        role_id: vars.role_id,
        role_level: vars.role_level,
        callback_url: `${purl()}${vars.pf}/${vars.sid}/`,
        vip_level: vars.vip_level,
        nickname: vars.nickname,
      };
    },
  ],
  [
    [Channel.PF_FENN],
    ({ goods, reply, vars, role }) => ({
      description: goods.name,
      extends_data: '1',
      game_area: vars.sid,
      game_group: vars.sid,
      game_key: vars.game_key,
      game_level: role.level,
      game_orderid: reply.ext,
      game_price: `${goods.rmb}.00`,
      game_role_id: role.pid,
      notify_id: -1,
      stime: reply.timestamp,
      subject: `${goods.name}_${goods.rmb}`,
      user_id: vars.openid,
      pay_sign: reply.sign,
      game_role_name: role.nickName,
    }),
  ],
  [
    [Channel.PF_MOTT],
    (purchase) => ({
      app_id: purchase.vars.app_id,
      open_id: purchase.vars.openid,
      pay_type: 'plume',
      out_order_no: withServer(purchase),
      price: purchase.goods.rmb,
    }),
  ],
  [
    [Channel.PF_LUSK],
    (purchase) => {
      // Two different values are called `ext` here. The order number from the reply goes into
      // `order`, while the field `ext` carries the one from the login.
      const { goods, reply, vars } = purchase;
      return {
        order: withServer(purchase),
        cpgameid: vars.cpgameid,
        veskesuid: vars.veskesuid,
        channelid: vars.channelid,
        channeluid: vars.channeluid,
        cpguid: vars.cpguid,
        goodsname: goods.name,
        fee: goods.rmb,
        ext: vars.ext,
        timestamp: reply.timestamp,
        sign: reply.sign,
      };
    },
  ],
  [
    [Channel.PF_BRAE],
    ({ goods, reply, vars, role }) => ({
      cost: goods.rmb * 100,
      product_id: goods.id,
      productName: goods.name,
      game_uid: role.pid,
      game_orderno: reply.ext,
      app_ext1: vars.sid,
    }),
  ],
  [
    [Channel.PF_PORTAL],
    (purchase) => ({
      pid: productOf(purchase),
      userdata: purchase.vars.sid,
      txid: purchase.reply.ext,
    }),
  ],
  [[Channel.PF_DREL, Channel.PF_PLUME], orderAfterLogin],
  [
    [Channel.PF_YARROW],
    (purchase) => {
      const { goods, reply, vars, role } = purchase;
      // The goods are remembered although the order goes out at once, unlike in `orderAfterLogin`,
      // where this happens only for 0 and -1.
      wait(purchase);
      // The ids of role and server are sent as text. The fee is in hundredths, so a price of 30
      // becomes 3000. Other channels take the plain price, so check the unit before copying a
      // form.
      return {
        roleid: String(role.pid),
        rolename: role.nickName,
        feeid: goods.id,
        feename: goods.name,
        fee: goods.rmb * 100,
        serverid: String(vars.sid),
        servername: vars.game_area,
        extradata: withServer(purchase),
        check: reply.sign,
      };
    },
  ],
  [
    [Channel.PF_ORRIN],
    ({ goods, reply, vars }) => ({
      money: goods.rmb,
      server: vars.sid,
      mark: reply.ext,
      extra: `${purl()}${vars.pf}`,
    }),
  ],
  [
    [Channel.PF_VESK],
    ({ goods, reply }) =>
      Number(reply.sign) === -1 ? checkSession() : { prepayId: reply.sign, starCurrency: goods.rmb * RATE },
  ],
  [
    [Channel.PF_HOBBET],
    ({ goods, reply, vars, role }) => ({
      productCode: '19283746501928374650192837465019',
      uid: vars.uid,
      username: vars.username,
      userRoleId: role.pid,
      userRoleName: role.nickName,
      serverId: vars.sid,
      userServer: vars.game_area,
      userLevel: role.level,
      cpOrderNo: reply.ext,
      amount: goods.rmb,
      count: 1,
      quantifier: '个',
      subject: goods.name,
      desc: goods.name,
      goodsId: goods.id,
      callbackUrl: `${purl()}${vars.sdkindx}/`,
      extrasParams: vars.sid,
    }),
  ],
  [
    [Channel.PF_QUILL],
    ({ goods, reply, vars }) => ({
      uid: vars.uid,
      sid: vars.sid,
      sign: reply.sign,
      ext: reply.ext,
      amount: goods.rmb,
    }),
  ],
  [
    [Channel.PF_CALDER],
    (purchase) => ({
      serverId: purchase.vars.sid,
      productId: page.isH5 ? productOf(purchase, WEB) : productOf(purchase),
      orderId: purchase.reply.ext,
    }),
  ],
  // The server has already taken the price from the player's balance.
  [[Channel.PF_YN], () => undefined],
  [
    [Channel.PF_WEND],
    (purchase) => ({
      out_trade_no: withServer(purchase),
      billing_point_id: productOf(purchase),
      total_fee: purchase.goods.rmb,
      // The order holds a function here, so it has to be handed over as an object. Turning it into
      // JSON would drop this field.
      cb_fun: (answer: unknown) => console.log('充值回调:', answer),
      body: purchase.goods.name,
      attach: purchase.goods.name,
    }),
  ],
  [
    [Channel.PF_JP],
    ({ goods, reply, vars }) => ({
      serverid: vars.sid,
      itemid: goods.id,
      chargecoin: goods.rmb,
      ext: reply.ext,
    }),
  ],
  [
    [Channel.PF_SORREL],
    ({ goods, reply, vars }) => ({
      goods: { goods_name: goods.name, rate: '10' },
      game: { gkey: 'tqeh5', gname: 'Morvast' },
      order: { amount: goods.rmb, timestamp: reply.timestamp },
      checkin: { qid: vars.qid, exts: reply.sign },
    }),
  ],
  [
    [Channel.PF_SORREL1],
    (purchase) => {
      // The whole signature is parsed to get at its two values. `extension` is then turned back
      // into text, because the order carries it as a string.
      const { orderID, extension } = signed(purchase);
      return {
        productId: purchase.goods.id,
        productName: purchase.goods.name,
        productDesc: purchase.goods.name,
        price: purchase.goods.rmb,
        ratio: RATE,
        orderID,
        extension: JSON.stringify(extension),
      };
    },
  ],
  [[Channel.PF_SORREL2], signed],
  [
    [Channel.PF_SORREL3],
    (purchase) => {
      // Has to come before the parsing: -1 is valid JSON too, and would give an order whose fields
      // are all undefined. The caller gets whatever `startFun` returns.
      if (Number(purchase.reply.sign) === -1) return checkSession();
      // Without a signature nothing is ordered. This check keeps `signed` from throwing on a reply
      // that has none.
      if (!purchase.reply.sign) return undefined;
      // All fields of this order come from the signature and are only renamed. Neither the goods
      // nor the role are read, so the price is the one the server has set.
      const sign = signed(purchase);
      return {
        customerId: sign.customer_id,
        merchantCode: sign.merchant_code,
        coinType: sign.coin_type,
        customerUserType: sign.customer_user_type,
        customerUserId: sign.customer_user_id,
        platformType: sign.platform_type,
        transAmount: sign.trans_amount,
        customerSeq: sign.customer_seq,
        smallGameName: sign.small_game_name,
        sign: sign.sign,
      };
    },
  ],
  [
    [Channel.PF_SORREL4],
    ({ goods, reply }) => ({
      productId: goods.id,
      productName: goods.name,
      productDesc: goods.name,
      price: goods.rmb * 100,
      coinNum: 1,
      ratio: RATE,
      ext: reply.ext,
    }),
  ],
  [[Channel.PF_SORREL5], ({ reply }) => ({ tid: reply.sign })],
  [
    [Channel.PF_SORREL6],
    (purchase) => {
      // The signature is passed on as `notiUrl`, and the order number and server travel in two
      // separate fields instead of being joined. The amount is in hundredths, so 30 becomes 3000.
      const { goods, reply, vars, role } = purchase;
      return {
        userId: role.pid,
        userName: role.nickName,
        productId: goods.id,
        productName: goods.name,
        productAmount: goods.rmb * 100,
        notiUrl: reply.sign,
        appExt1: reply.ext,
        appExt2: vars.sid,
        identify: productOf(purchase),
      };
    },
  ],
  [
    [Channel.PF_SORREL7],
    ({ goods, reply, vars }) => ({
      appId: '5093917246068435901',
      appAccountId: vars.openid,
      session: vars.session,
      cpOrderId: reply.ext,
      cpUserInfo: String(vars.sid),
      displayName: goods.name,
      feeValue: goods.rmb * 100,
      sign: reply.sign,
    }),
  ],
  [
    [Channel.PF_SORREL8],
    (purchase) => {
      // Four values come from the signature, and only the token is taken from the login.
      const { appId, orderNo, timestamp, paySign } = signed(purchase);
      return { appId, token: purchase.vars.token, orderNo, timestamp, paySign };
    },
  ],
  [[Channel.PF_SORREL9], ({ reply }) => reply.sign],
  // The phone app around this client's own page, see `src/page.ts`.
  [
    [WEB],
    ({ goods, reply, role }) => ({
      cpOrderId: reply.ext,
      roleId: role.pid,
      roleName: role.nickName,
      callBackStr: reply.sign,
      productId: goods.id,
      money: goods.rmb,
      payType: goods.shopId,
      moreCharge: 0,
      productName: goods.name,
      rate: RATE,
      gameGold: goods.rmb * RATE,
    }),
  ],
];

/** Whether the client runs on one of these channels. */
function isOn(channels: readonly number[]): boolean {
  // This phone app runs under several channel ids. Only `platformid` from the login identifies it.
  if (channels.includes(Channel.PF_DREL) && Number(Channel.loginVars.platformid) === Channel.PF_DREL)
    return true;
  // `PF_DREL` is left out because it was decided above by `platformid`. For the entry with
  // `PF_DREL` and `PF_PLUME`, a client with another `platformid` is thus tested for `PF_PLUME`
  // alone.
  return Channel.VERSION(...channels.filter((channel) => channel !== Channel.PF_DREL));
}

/** Builds the order for the running channel. Throws if the signature cannot be read. */
export function orderOf(goods: ShopVo, reply: PayReply): unknown {
  // The order of the entries matters, since the search stops at the first one that fits. A channel
  // without an entry leaves `form` undefined.
  const form = FORMS.find(([channels]) => isOn(channels))?.[1];
  // Undefined can mean that the channel has no form or that its form has nothing to order, and the
  // caller cannot tell which.
  return form?.({ goods, reply, vars: Channel.loginVars, role: RoleData.instance });
}
