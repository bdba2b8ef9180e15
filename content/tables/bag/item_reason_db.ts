/*
 * Builds one row for each reason for which something is gained or spent. Two lists decide the
 * limit of a reason, and two books of names decide under which heading its earnings count and
 * whether they are work. All ids are then gathered in a set, and each picks up whatever limit and
 * heading it has.
 */
import { rows } from '@/cfg';
import { type ItemReason, PAID_FOR as PAID, ITEM_REASON_DB_ID as REASON } from '@/cfgIds';

const LAST = 350;
/** Reasons for gains that can be large without cheating: withdrawals, houses, investments, treasures. Tickets have a lower limit. */
const large: readonly string[] = [
  ...[REASON.withdrawal, REASON.houseAuctioned, REASON.houseSold, REASON.houseIncome],
  ...[REASON.investmentProfit, REASON.investmentReturned, REASON.ownShop, REASON.riverGoods, REASON.treasureAuctioned],
];
/**
 * Also serves as the heading 刮奖 below, so a new kind of ticket gets both its limit and its name
 * from here.
 */
const tickets: readonly string[] = [REASON.scratchedCards, REASON.scratchedBalls, REASON.scratchedCells];
/**
 * Reasons in neither list get undefined, and so a row without a `limit`. `large` is asked first
 * and would win if an id stood in both.
 */
const limitOf = (id: string): number | undefined => (large.includes(id) ? 1_500_000 : tickets.includes(id) ? 300_000 : undefined);

/**
 * From a heading to the reasons counted under it.
 */
type Names = Readonly<Record<string, readonly ItemReason[]>>;
/**
 * Headings that count as work. A reason belongs under one heading only, as a later entry for the
 * same id replaces the earlier one in `book`.
 */
const work: Names = {
  捡废品: [REASON.garbageSold],
  搬砖: [REASON.bricks],
  看网吧: [REASON.netManager],
  看澡堂: [REASON.bathReception],
  发传单: [REASON.disFlyer],
  做菜卖菜: [PAID.cooking],
  餐厅跑堂: [PAID.waiter],
  早餐摊: [REASON.breakfast],
  物流分拣: [REASON.sorting],
  摆地摊: [REASON.stallTakings],
  外卖骑手: [REASON.delivery],
  种地: [PAID.farm],
  钓鱼和赶海: [REASON.catchPaid],
  河边打捞: [REASON.riverGoods],
  保安: [
    ...[REASON.patrol, REASON.guardPost, REASON.carPark],
    ...[REASON.guardInsideRight, REASON.guardOutsideRight, REASON.guardWarning, REASON.guardDog],
  ],
  夜市烧烤: [PAID.barbecue],
  帮人搬家: [REASON.moving],
  清扫路线: [PAID.cleaning],
  地铁安检: [REASON.subwayGuard, REASON.subwayScan],
  快递驿站: [PAID.express, REASON.expressFinesBack],
  小滴司机: [REASON.didi],
  二手买卖: [REASON.oldThingSold],
  带队搬砖: [REASON.project, REASON.longProject],
  伐木: [PAID.felling],
  钢材车间: [REASON.steelMould, REASON.steelEnvelope],
  木材车间: [REASON.wood],
  瓷砖车间: [REASON.tile],
  古玩生意: [REASON.treasureAuctioned, REASON.antiqueSettled],
  桃源挖矿: [PAID.ore],
  牧场: [PAID.ranch],
  户外直播: [PAID.live],
  火车货运: [PAID.train],
  养猪: [PAID.pigs],
  游戏制作人: [PAID.producer],
  重建: [PAID.rebuilding],
};
/**
 * Income that is not work: these rows get `earns` but no `bWork`.
 */
const others: Names = {
  办事的谢礼: [REASON.goalReward],
  家里添的: [REASON.familyIncome],
  老屋的房租: [PAID.rent],
  自己的店: [REASON.districtIncome, REASON.ownShop, PAID.onlineShop],
  卖翡翠: [PAID.jade],
  卖珍珠: [REASON.pearlSoldPaid, REASON.pearlsSoldPaid],
  下棋打牌: [REASON.chessWon, REASON.chessJob, REASON.parkChessWon, REASON.gomokuWon, REASON.cardsWon],
  投资: [REASON.investmentProfit],
  卖房子: [REASON.houseSold, REASON.houseIncome, REASON.houseAuctioned],
  刮奖: tickets as readonly ItemReason[],
};
/**
 * Turns the headings inside out, into one pair per reason: 保安 with its seven reasons gives seven
 * pairs, each with `earns: '保安'` and `bWork: true`.
 */
const called = (names: Names, more: { bWork?: true } = {}) =>
  Object.entries(names).flatMap(([earns, reasons]) => reasons.map((id) => [id as string, { earns, ...more }] as const));
/**
 * `others` comes last, so it would win over `work` for an id in both, and the row would lose
 * `bWork`.
 */
const book = new Map([...called(work, { bWork: true }), ...called(others)]);

/** The ids 1 to 350, also unused ones, and all other ids of `REASON` and `PAID`. */
const ids = new Set([...Array.from({ length: LAST }, (_, i) => String(i + 1)), ...Object.values(REASON), ...Object.values(PAID)]);

export default rows(
  'item_reason_db',
  'common',
  [...ids].map((id) => {
    const limit = limitOf(id);
    // Spreading undefined adds nothing, so an id without limit and heading becomes just `{ id }`.
    // `REASON.riverGoods` has everything: limit 1,500,000, `earns` 河边打捞 and `bWork`.
    return { id, ...(limit && { limit }), ...book.get(id) };
  }),
);
