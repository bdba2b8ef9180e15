import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const CLUB = 147;

/** The offers of the chess club 聚贤棋社: three opponents a day, a ladder after the first prize, and boards made by players. */
export default wayIn({
  offers: {
    chessToday: { id: 517_020_010, name: '今日挑战', Condition: 'DAY>19', effects: [opens('vChineseChessChallebgeDailyDialog')] },
    chessLadder: {
      id: 517_020_020,
      name: '擂台',
      Condition: 'PLOTTASK(59020)>1',
      effects: [opens('vChineseChessChallengeStageDialog')],
    },
    chessOwn: { id: 517_020_030, name: '自制残局', Condition: 'DAY>19', effects: [opens('vChineseChessSelfMadeSelectDialog')] },
  },
  talk: [[CLUB, '', [], ['chessToday', 'chessLadder', 'chessOwn']]],
  moments: [
    [CLUB, 'DAY<20', '门开着一条缝。三个人，三壶茶，没有一个抬头。'],
    [CLUB, 'DAY>19', '三张桌子，各空着一个位子。三个人同时清了清嗓子。'],
    [CLUB, 'DAY>19', '靠墙有张木工台，上面摆着没人下过的残局。'],
    [CLUB, 'PLOTTASK(59020)>1', '黑板上写着名字。粉笔头用一根线拴着，怕人拿去改。'],
    [CLUB, 'PLOTTASK(59027)>2', '黑板擦干净了，正中间留着一个名字。是你的。'],
  ],
});
