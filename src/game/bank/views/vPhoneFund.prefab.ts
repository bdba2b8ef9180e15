import { Node } from '@/engine/node';
import { list } from '@/kit/list';
import { keeper } from '@/kit/people';
import { phonePage } from '@/kit/phoneApp';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { color } from '@/kit/style';
import { area, blueButton, bubble, closeButton, group, mainButton, picture, plainButton, row, say, spot, text, touchable } from '@/kit/words';

const size = { width: 288, height: 388 } as const;
const page = <const N extends string, const P extends Pieces>(name: N, children: P) =>
  group(name, area(size, children), { x: 0, y: 0, hidden: true });

/** A choice of two options side by side. An option is a button, or a mark if it is chosen. */
const choice = <const B extends string, const M extends string>(button: B, mark: M, says: string, x: number, y: number) => {
  const [place, look] = [
    { width: 138, height: 36, x, y },
    { width: 138, height: 36, x: 0, y: 0 },
  ] as const;
  return area(place, [
    touchable(button, area(look, [bubble('tab', [say(says, 'label')], { ...look, padding: 11 })]), { x: 0, y: 0 }),
    group(mark, bubble('tabOn', [say(says, 'label', { color: color.white })], { ...look, padding: 11 }), { x: 0, y: 0 }),
  ]);
};
/** A number with its caption above. */
const figure = <const N extends string>(says: string, name: N, x: number, y: number, kind: 'number' | 'bigNumber' = 'number') =>
  area({ width: 124, height: 48, x, y }, [
    say(says, 'note', { width: 124, x: 0, y: 13 }),
    text(name, kind, { width: 124, overflow: 'shrink', x: 0, y: -11 }),
  ]);

const main = page('nodePageFundMain', [
  bubble('inset', [], { width: 288, height: 138, x: 0, y: 125 }),
  figure('账户余额', 'labelFundBalance', -68, 160),
  figure('持有 (元)', 'labelFundTotalValue', 72, 160),
  figure('昨日收益', 'labelFundYestodayProfit', -68, 112),
  figure('累计收益', 'labelFundTotalProfit', 72, 112),
  row([say('(可投入:', 'note'), text('labelFundQuota', 'note'), say(')', 'note')], { gap: 0, x: 0, y: 74 }),
  plainButton('buttonFundRank', '基金排行', { width: 92, height: 44, size: 16, x: -98, y: 28 }),
  plainButton('buttonFundTransactions', '交易记录', { width: 92, height: 44, size: 16, x: 0, y: 28 }),
  plainButton('buttonFundProfit', '收益明细', { width: 92, height: 44, size: 16, x: 98, y: 28 }),
  list('reuseListBuyed', { width: 288, height: 192, cell: [280, 62], gap: 5, x: 0, y: -96 }),
  group(
    'nodeNoFunds',
    row(
      [
        picture('portrait/BankClerk/face', { width: 72, height: 72 }),
        bubble('speech', [say('一只都没买？先看看排行。看，不要钱。', 'label', { width: 164 })], { speaker: 'left', padding: 12 }),
      ],
      { gap: 8 },
    ),
    { x: 0, y: -70 },
  ),
]);

const detail = page('nodePageFundDetail', [
  figure('持有 (元)', 'labelFundDetailValue', -76, 164, 'bigNumber'),
  say('近一周', 'note', { x: 36, y: 176 }),
  text('labelFundDetailWeek', 'number', { x: 102, y: 176 }),
  say('昨天', 'note', { x: 36, y: 152 }),
  text('labelFundDetailDay', 'number', { x: 102, y: 152 }),
  choice('buttonFundWeekPic', 'nodeFundWeekSelect', '7天', -70, 118),
  choice('buttonFundMonthPic', 'nodeFundMonthSelect', '30天', 70, 118),
  spot('nodeFundPic', { width: 222, height: 112, x: 24, y: -32 }),
  plainButton('buttonFundDetailBuy', '买入', { width: 136, height: 52, x: -72, y: -166 }),
  blueButton('buttonFundDetailSale', '卖出', { width: 136, height: 52, x: 72, y: -166 }),
]);

const rank = page('nodePageFundRank', [
  choice('buttonRiskLow1', 'nodeRiskLow2', '睡得着', -70, 170),
  choice('buttonRiskHigh1', 'nodeRiskHigh2', '心跳快', 70, 170),
  choice('buttonBlend1', 'nodeBlend2', '混着买', -70, 121),
  choice('buttonStock1', 'nodeStock2', '全是股票', 70, 121),
  list('reuseListRank', { width: 288, height: 284, cell: [280, 74], x: 0, y: -51 }),
]);
const transactions = page('nodePageFundTransactions', [
  list('reuseListTransactions', { width: 288, height: 384, cell: [280, 74], x: 0, y: 0 }),
  group('nodeNoTransactions', say('还没下过单。纸是新的。', 'note'), { x: 0, y: 60 }),
]);
const profit = page('nodePageFundProfit', [
  list('reuseListProfit', { width: 288, height: 384, cell: [280, 56], x: 0, y: 0 }),
  group('nodeNoProfit', say('没买过，也就没亏过。', 'note'), { x: 0, y: 60 }),
]);

// ——— order form beside the phone, with a clerk

const CARD = { width: 300, height: 404 } as const;
const inside = { width: 268, height: 372 } as const;
const form = <const N extends string, const P extends Pieces>(name: N, children: P) =>
  group(name, area(inside, children), { x: 0, y: -6, hidden: true });
const pair = <const N extends string>(says: string, name: N, y: number) =>
  [say(says, 'label', { width: 120, x: -72, y }), text(name, 'number', { width: 150, textAlign: 'right', overflow: 'shrink', x: 58, y })] as const;
const amount = <const B extends string, const L extends string>(button: B, label: L, y: number) =>
  touchable(
    button,
    bubble('input', [text(label, 'bigNumber', { first: '0', width: 230, textAlign: 'center', overflow: 'shrink' })], {
      width: 264,
      height: 52,
      padding: 10,
    }),
    { x: 0, y },
  );

const buy = form('nodePageFundBuy', [
  text('labelFundBuyName', 'name', { width: 264, textAlign: 'center', x: 0, y: 150 }),
  ...pair('持有 (元)', 'labelFundBuyValue', 112),
  ...pair('今天的净值', 'labelFundBuyNet', 82),
  ...pair('近一周', 'labelFundBuyWeek', 52),
  say('买多少元', 'title', { width: 264, x: 0, y: 14 }),
  amount('buttonFundBuyInput', 'labelFundBuyInput', -26),
  text('labelFundBuyRoom', 'note', { width: 264, x: 0, y: -66 }),
  mainButton('buttonFundBuySure', '确定买入', { width: 264, height: 58, x: 0, y: -142 }),
]);
const sale = form('nodePageFundSale', [
  text('labelFundSaleName', 'name', { width: 264, textAlign: 'center', x: 0, y: 156 }),
  text('labelFundSaleValue', 'note', { width: 264, textAlign: 'center', x: 0, y: 130 }),
  amount('buttonFundSaleInput', 'labelFundSaleInput', 90),
  plainButton('buttonFundSaleQuarter', '四分之一', { width: 84, height: 44, size: 16, x: -90, y: 38 }),
  plainButton('buttonFundSaleHalf', '一半', { width: 84, height: 44, size: 16, x: 0, y: 38 }),
  plainButton('buttonFundSaleAllIn', '全部', { width: 84, height: 44, size: 16, x: 90, y: 38 }),
  text('labelFundSaleRate', 'note', { width: 160, x: -52, y: 0 }),
  say('预计到账', 'title', { width: 120, x: -72, y: -28 }),
  text('labelFundSaleEstimate', 'bigNumber', { width: 150, textAlign: 'right', overflow: 'shrink', x: 58, y: -28 }),
  ...pair('昨日收益', 'labelFundSaleYestoday', -62),
  ...pair('持有收益', 'labelFundSaleProfit', -88),
  mainButton('buttonFundSaleSure', '确定卖出', { width: 264, height: 56, x: 0, y: -144 }),
]);

const clerk = { who: 'BankClerk', face: 'talk', says: '' } as const;
/** A panel with the clerk behind its upper edge. */
const counter = <const P extends Pieces>(children: P): Piece<All<P> & { keeper: SpeakingPortrait }> =>
  piece(() => {
    const root = new Node().setContentSize(CARD.width, CARD.height);
    const { behind, before, stand } = keeper(clerk, 150);
    root.addChild(behind);
    root.addChild(bubble('panel', [], CARD).build());
    for (const child of children) root.addChild(child.build());
    for (const part of before) root.addChild(part);
    stand(-84, CARD.height / 2);
    return root;
  });

export default phonePage({ title: '攒攒', tint: 0x8fd0f2 }, [
  area(size, [
    main,
    detail,
    rank,
    transactions,
    profit,
    group('nodeFundCard', counter([buy, sale, closeButton('buttonFundCardClose', { x: 146, y: 196 })]), { x: 338, y: -36, hidden: true }),
  ]),
]);
