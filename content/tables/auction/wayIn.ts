/*
 * Offers two auctions in the hall, raw stones from day 15 and treasures without a condition, and
 * gives the hall and four characters lines that send the player there.
 */
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

/**
 * Map ids: first the hall, then the four characters who talk about it.
 */
const [HALL, QIYUE, GE, BAI, HONG] = [151, 4, 47, 23, 36];

export default wayIn({
  offers: {
    stoneAuction: { id: 527_090_010, name: '礼拜六拍原石', Condition: 'DAY>14', effects: [{ do: 'act', verb: 'stones.auction' }] },
    treasureAuction: { id: 527_090_020, name: '拍卖宝物', effects: [opens('vTreasureAuctionSelectDialog')] },
  },
  talk: [[HALL, '', [], ['stoneAuction', 'treasureAuction']]],
  moments: [
    [HALL, 'DAY>14&&WEEKDAY==6', '今天拍石头。别挠头，一次。'],
    [HALL, 'WEEKDAY!=6', '石头礼拜六才到。你那包里，有老物件吗？'],
    [HALL, '', '那只苍蝇？老主顾了，买得比谁都多。'],
    [QIYUE, 'DAY>12', '舍不得卖给我，就去拍卖行。坐着别动，那儿有苍蝇。'],
    [GE, 'DAY>14&&WEEKDAY==6', '今天拍石头！我就去看看……管上！'],
    [BAI, 'DAY>14&&WEEKDAY==5', '明天礼拜六，拍卖行那边……'],
    [HONG, 'WEEKDAY==6', '拍卖行今天人多，说明什么？升值！'],
  ],
});
