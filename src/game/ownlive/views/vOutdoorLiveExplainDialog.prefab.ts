import { BarrageLine, type BarrageWords, TITLE_COLOR } from '@/kit/barrage';
import { type AnyPiece, piece } from '@/kit/piece';
import { icon, picture } from '@/kit/words';
import { PAGE, page } from '@/world/work/explained';
import { workPages } from '@/world/work/workPages';
import { game } from '@/zvframework/game';

/** A viewer's line with its middle at `x`, `y`. */
const line = (x: number, y: number, words: BarrageWords): AnyPiece =>
  piece(() => {
    const node = new BarrageLine(words);
    node.setPosition(x - node.width / 2, y);
    return node;
  });
const { red, orange, bule, purple, grey } = TITLE_COLOR;
const host = piece(() => picture(`portrait/${game.mgrGameRole.figure}/happy`, { x: 0, y: -10, width: 150, height: 173 }).build());

export default workPages(
  {
    title: '怎么播',
    keeper: { who: 'Streamer', says: '七件事，我倒着数：七！' },
    padding: { left: 20, right: 20, top: 40, bottom: 20 },
  },
  PAGE,
  [
    page(
      [host, line(0, 72, { name: '刚来的', title: grey, says: '主播在干嘛？' })],
      '举着走',
      '开播以后，该走走，该干活干活。',
      '你干什么，大家就看什么，也就聊什么。',
    ),
    page(
      [line(-6, 60, { name: '六楼的猫', title: bule, says: '动了动了！' }), icon('fishing-pole', 84, { x: 0, y: -20 })],
      '有事做，才有人看',
      '钓鱼、搬砖、种地、进山、逛新区，各有各的观众。',
      '站着不动，人家就去刷碗了。',
    ),
    page(
      [line(0, 40, { name: '夜班小夏', title: red, says: '今天吃什么？', kind: 'ask' }), icon('backhand-index-pointing-up', 60, { x: 30, y: -20 })],
      '黄色的能回',
      '点一下，它就停住等你。三句里挑一句。',
      '挑得好，人家笑；挑得不好，人家也记着。',
    ),
    page(
      [icon('wrapped-gift', 96, { x: 0, y: 10 }), icon('coin', 40, { x: 62, y: -50 })],
      '礼物直接进口袋',
      '送来的都折成钱，当场就到。',
      '大家也有钱包，一天送不了太多。',
    ),
    page(
      [icon('clipboard', 96, { x: 0, y: 8 }), icon('check-mark-button', 44, { x: 44, y: -44 })],
      '今天的三件事',
      '做完一件，礼物就来一波。不合适可以换。',
      '攒够三件，能领一份箱子里的东西。',
    ),
    page(
      [icon('gold-loudspeaker', 64, { x: -66, y: 20 }), icon('sparkles', 64, { x: 0, y: -20 }), icon('rainbow', 64, { x: 66, y: 20 })],
      '特效要趁热',
      '喇叭涨粉丝，闪光涨热度，彩虹两样都涨。',
      '热度到了一定的数，有一笔奖励，一次比一次大。',
    ),
    page(
      [
        line(-10, 50, { name: '楼上的', title: purple, says: '后面！后面！' }),
        line(14, 4, { name: '萧师傅', title: orange, says: '主播你回头！' }),
        icon('eyes', 60, { x: 0, y: -56 }),
      ],
      '九点下播',
      '天黑了，或者饿得走不动了，就到这儿。随时也能自己点“下播”。',
      '他们要是喊“后面”，不用急。一回头，就没了。',
    ),
  ],
  '三、二、一！',
);
