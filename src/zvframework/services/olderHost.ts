/*
 * Translates between the commands of the current SDK and those of older hosts. Requests are
 * matched by command, reports also by the name in the first place of their list, and answers by
 * the older command. Whatever has no entry in the tables passes through as the same object.
 * Missing details of ads and purchases are filled in from the configuration tables.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { readUserData } from '@/zvsdk/adUserData';
import { CMD } from '@/zvsdk/ZVConsts';

type Fields = Record<string, unknown>;
interface Command {
  cmd: string;
  data?: object;
}

/** Commands that older hosts know, with their names there. */
const requests: Record<string, string> = {
  [CMD.CMD_SET_VERSION]: CMD.CMD_SET_VERSION,
  [CMD.CMD_OPEN_PAY]: CMD.CMD_OPEN_PAY,
  [CMD.CMD_VASTLOG_SERVER]: CMD.CMD_VASTLOG_SERVER,
  [CMD.CMD_OPEN_ADV]: '/adv/openAdv',
};
/** Names of ad slots at older hosts. */
const slotNames: Record<string, string> = { '1': 'interstitial', '2': 'banner', '3': 'embedded', '4': 'video', '5': 'h5' };

/**
 * Finds own entries only. Without this check a name such as `toString` would yield a function
 * inherited from the object's prototype.
 */
const lookUp =
  <Value>(table: Record<string, Value>) =>
  (name: string): Value | undefined =>
    Object.hasOwn(table, name) ? table[name] : undefined;
export const getZvsdk5CmdByZvsdk6CmdForRequest = lookUp(requests);
export const getZvsdk5TypeStrByZvsdk6AdvId = lookUp(slotNames);

const text = (value: unknown): string => String(value ?? '');
/**
 * Gives whole numbers, and 0 for anything that isn't a number: `'2.9'` becomes 2, `'abc'` becomes
 * 0.
 */
const number = (value: unknown): number => Math.trunc(Number(value)) || 0;
/**
 * Builds the translation for a gain or a loss, which differ only in the field that holds the
 * amount. With `gainNum`, `['gameCoinAdd', 'gold', '5', 'quest']` becomes reason `quest`, coin
 * name `gold`, `gainNum` 5 and `totalNum` 0.
 */
const coins = (amount: string) => (record: unknown[]) => ({
  reason: text(record[3]),
  coinName: text(record[1]),
  [amount]: Number(record[2]) || 0,
  totalNum: 0,
});
const commonEvent = (record: unknown[]) => ({ eventName: record[1] || '' });

/** Reports that have their own command at older hosts. All others are sent unchanged. */
const reports: Record<string, [cmd: string, fields: (record: unknown[]) => Fields]> = {
  gameLevelStart: ['/d/gameLevelStart', (record) => ({ levelName: record[1] || '' })],
  gameLevelComplete: ['/d/gameLevelComplete', (record) => ({ levelName: record[1] || '', isPass: record[2] || '', reason: record[3] || '' })],
  gameCoinLost: ['/d/gameCoinLost', coins('lostNum')],
  gameCoinAdd: ['/d/gameCoinAdd', coins('gainNum')],
  itemBuy: ['/d/itemBuy', bought],
  commonEvent: ['/d/commonEvent', commonEvent],
  commonEventMultiField: ['/d/commonEvent', commonEvent],
};
/**
 * A declaration rather than an arrow function, because the table above uses it before this point.
 * The skipped first element is the report's name.
 */
function bought([, shopId, count, place]: unknown[]): Fields {
  const row = cfg.get_shop_template_db(number(shopId));
  const buyAmount = number(count);
  // The cost is price times count: a price of 3 and a count of `'4'` give 12. Without a shop row
  // the names are empty and the cost is 0.
  return {
    goodsName: row?.name ?? '',
    goodsType: text(row?.category),
    buyAmount,
    lostCoinNum: (row?.price ?? 0) * buyAmount,
    coinName: (row && cfg.get_item_template_db(row.priceUnit)?.name) ?? '',
    buyLocation: place || '',
  };
}

/** Translates a command for an older host. */
export function parseRequestToZvsdk5(request: Command): Command {
  const { cmd, data = {} } = request;
  // Reports are recognised by their list form. Data in another form falls through to the end and
  // is sent unchanged.
  if (cmd === CMD.CMD_VASTLOG_SERVER && Array.isArray(data)) {
    const report = lookUp(reports)(text(data[0]));
    return report ? { cmd: report[0], data: report[1](data) } : request;
  }
  const fields = data as Fields;
  if (cmd === CMD.CMD_OPEN_PAY) {
    const { payId, userData } = fields;
    // Older hosts get the payment nested in `payInfo` and the user data as `userInfo`; the
    // original fields stay beside them.
    return { cmd, data: { ...fields, payInfo: { payId, shopId: game.mgrShop.getShopIdByPayId(text(payId)) }, userInfo: userData } };
  }
  if (cmd !== CMD.CMD_OPEN_ADV) return request;
  // `userData` must be JSON text. A missing or empty one counts as an empty object, which then
  // finds its event under an empty id.
  const userData: Fields = JSON.parse(text(fields.userData) || '{}') as Fields;
  const event = cfg.get_ad_event_db(text(userData.adEventId));
  // The older form carries display details from the event's row. Without a row they are null, as
  // is a display time that isn't above 0. The fields after the spread replace the request's own,
  // so `userData` goes out as JSON text even if it was missing.
  return {
    cmd: requests[cmd]!,
    data: {
      ...fields,
      type: getZvsdk5TypeStrByZvsdk6AdvId(text(fields.advId)),
      displayTime: (event?.displayTime ?? 0) > 0 ? event!.displayTime : null,
      gravity: event?.gravity || null,
      userData: JSON.stringify(userData),
      advId: fields.advId ?? '',
      nativeType: event?.nativeType ?? null,
      code: event?.code ?? null,
    },
  };
}

/** Answers of older hosts that have another name or form. */
const answers: Record<string, [cmd: string, fields: (data: Fields) => Fields]> = {
  '/c/channelInfoResult': [CMD.CMD_CHANNEL_INFO_RESULT, ({ configInfo, payCode }) => ({ copInfo: configInfo, payInfo: { ...(payCode as object) } })],
  '/c/payResult': [CMD.CMD_PAY_RESULT, paid],
  '/c/prePayResult': [CMD.CMD_PRE_PAY_RESULT, paid],
  '/c/openAdvResult': [CMD.CMD_OPEN_ADV_RESULT, advertised],
  '/adv/openAdvResult': [CMD.CMD_OPEN_ADV_RESULT, advertised],
};
function advertised({ code, userData }: Fields): Fields {
  // Any code but 1 becomes 0, so 3 counts as not successful. The slot comes from the event named
  // in the user data, not from the answer; an unknown event gives 0.
  return { code: Number(code) === 1 ? 1 : 0, advId: cfg.get_ad_event_db(readUserData(userData).adEventId)?.advId ?? 0 };
}
function paid({ payData }: Fields): Fields {
  // The defaults let an answer without `payData` through; its `payId` is then undefined.
  const { payInfo, userInfo } = (payData ?? {}) as { payInfo?: { payId?: string }; userInfo?: unknown };
  return { payId: payInfo?.payId, userData: userInfo };
}

export const getZvsdk6CmdByZvsdk5CmdForResponse = (cmd: string): string | undefined => lookUp(answers)(cmd)?.[0];

export function parseResponseToZvsdk6<T extends { cmd?: string; data?: Fields | null }>(answer: T): T {
  const known = lookUp(answers)(answer.cmd ?? '');
  // Translated fields come last and win over the host's own, while the others, such as a payment's
  // `code`, are kept. The given answer isn't changed.
  return known ? { ...answer, cmd: known[0], data: { ...answer.data, ...known[1](answer.data ?? {}) } } : answer;
}
