import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const BOY = ['gobang', 'gobangFight', 'gobangFun'];
/** `PING`, `PING_IN_PARK`: ids of the boy who plays gomoku, in the street and in the park. `CLUB`: id of the chess club. */
const [PING, PING_IN_PARK, CLUB] = [48, 1048, 147];

/** No task leads to these games: the boy asks a player who stops beside him. */
export default wayIn({
  offers: {
    gobang: { id: 517_014_010, name: '下一盘', Condition: 'DAY>4', once: 'day', effects: [opens('vChessDialog')] },
    gobangFight: {
      id: 517_014_020,
      name: '五子棋大赛',
      Condition: 'GOBANGFIGHT==1',
      needCoin: 10,
      effects: [opens('vChessFightDialog')],
    },
    gobangFun: { id: 517_014_030, name: '随便下下', Condition: 'DAY>4', effects: [opens('vGoBangDialog')] },
    bossWang: {
      id: 517_014_040,
      name: '找王老板下五子棋',
      Condition: 'DAY>78',
      once: 'day',
      effects: [opens('vChessDialog', { bChallenge: true, depth: 4 })],
    },
  },
  talk: [
    [PING, '', [], BOY],
    [PING_IN_PARK, '', [], BOY],
    [CLUB, '', [], ['bossWang']],
  ],
  moments: [
    [PING, 'GOBANGFIGHT==1&&GOBANGROUNDS==0', '/shy 社区办五子棋大赛，三天三盘。伞我给您留了一把黑的。'],
    [PING, 'GOBANGFIGHT==1&&GOBANGROUNDS==1', '昨天那盘我背下来了。今天第二盘，您先请。'],
    [PING, 'GOBANGFIGHT==1&&GOBANGROUNDS==2', '/shy 最后一盘。我妈说赢了输了都要吃晚饭。'],
    [PING, 'GOBANGLEFT>0', '/smile 大赛七天一回。伞还晾着呢，没干。'],
    [CLUB, 'DAY>78', '门缝里有人说：“我就下一盘。”那是王老板，昨天也是这一盘。'],
  ],
});
