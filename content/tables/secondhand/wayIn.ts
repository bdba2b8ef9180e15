import { opens } from '#content/goods/opens';
import { sellers } from '#content/goods/secondhand';
import { asked, story } from '#content/goods/talk';
import feedback from '#content/tables/town/fix_NPC_feedback_db';
import { wayIn } from '#content/wayIn';
import type { FixNpcFeedbackRow } from '@/game/town/rows';

/** Ids of 谢师傅, who runs the repair shop: in front of his shop, and inside. */
const [XIE, SHOP] = [72, 160];
const TRICYCLE = 300;
/** The houses of shopkeepers who sell old things. The player can ask them there too, because they go inside when it rains. */
const answering = feedback.rows as readonly FixNpcFeedbackRow[];
const kept = answering.filter(({ id }) => sellers.some((one) => one.id === id)).map(({ keeps }) => keeps);
const TAKE_CART = 528_001_060;

export default wayIn({
  offers: {
    tricycle: {
      id: 528_001_010,
      name: '买三轮车',
      Condition: 'DAY>14&&TRICYCLE==0',
      needCoin: TRICYCLE,
      deal: `${TRICYCLE}块，三轮车归你，铃铛是送的。骑着它问街坊收旧货，拿回来修，修好了卖。`,
      effects: [{ do: 'act', verb: 'secondHand.getCart' }],
    },
    collectOld: {
      id: 528_001_020,
      name: '收旧货',
      Condition: 'TRICYCLE==1&&COLLECTING==0',
      does: ['MSG_SECOND_HAND_RECYCLE'],
      work: { from: 7, to: 20, hour: 0 },
      effects: [{ do: 'act', verb: 'secondHand.collect' }],
    },
    parkCart: { id: 528_001_030, name: '把车停下', Condition: 'COLLECTING==1', effects: [{ do: 'act', verb: 'secondHand.collect' }] },
    sellOld: { id: 528_001_040, name: '卖旧货', Condition: 'TRICYCLE==1||OLDGOODS>0', effects: [opens('vSecondHandSellDialog')] },
    askOld: { id: 528_001_050, name: '有旧东西吗', Condition: 'COLLECTING==1', effects: [{ do: 'act', verb: 'secondHand.ask' }] },
  },
  talk: [
    ...[XIE, SHOP].map((id) => [id, '', [], ['sellOld', 'tricycle', 'collectOld', 'parkCart']] as const),
    ...[...sellers, ...answering.filter(({ npcTag }) => kept.includes(npcTag))].map(({ id }) => [id, '', [], ['askOld']] as const),
  ],
  moments: [
    [XIE, 'COLLECTING==1', '（咚咚）车没问题。问题在街坊家里，去问。'],
    ...[XIE, SHOP].map((id) => [id, 'OLDGOODS>0', '（咚咚咚）你包里有东西在响。拿出来，我修，你卖。'] as const),
    [13, 'COLLECTING==1&&WEEKDAY!=0', '收旧货的？等等，我去看看今天是不是礼拜天。'],
    [47, 'COLLECTING==1', '三轮车？三带一嘛！'],
    [33, 'COLLECTING==1', '你收旧的，我收更旧的。咱们不抢。'],
    [50, 'COLLECTING==1', '车轮转三圈，旧货换新钱……押上了。'],
  ],
  options: [
    {
      id: TAKE_CART,
      name: '买下',
      Condition: `GOLD>=${TRICYCLE}`,
      needCoin: TRICYCLE,
      effects: [{ do: 'act', verb: 'secondHand.getCart' }],
    },
  ],
  stories: story(328_001_010, [
    ['xie/talk', '（咚咚咚）……里头有人。'],
    ['role/wow', '谢师傅，您敲的是我。'],
    ['xie/smile', '听听。行，有力气，没地方使。'],
    [null, '他身后停着一辆绿三轮，铃铛比车新。'],
    ['xie/talk', '谁家都有坏了舍不得扔的。你去收，拿回来我修，修好了在我这儿卖。看着哪儿不对劲，就问哪儿，问对了便宜。'],
    [
      'xie/talk',
      `车，${TRICYCLE}块。`,
      [['买下', '（你按了一下铃铛。整条街都抬头看了看自己家的电视。）', undefined, TAKE_CART], asked('再想想', '想好了来我店里。车不走，它没有脚。')],
    ],
  ]),
});
