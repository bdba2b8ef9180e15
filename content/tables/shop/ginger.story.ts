import { story } from '#content/goods/talk';
import { type Offers, wayIn } from '#content/wayIn';

/** The buff of ginger soup: a faster walk for some hours. */
const GINGER = 704_002_002;
const [HIS, HERS] = [303_025_010, 303_025_110];
/** The first cold days. */
const FIRST_DAYS = 'DAY<4&&TEMP<15';

const firstBowl = (id: number, life: 1 | 2, storyId: number): Offers[string] => ({
  id,
  name: '喝碗现熬的姜汤',
  Condition: `LIFE==${life}&&${FIRST_DAYS}`,
  once: 'save',
  needCoin: 5,
  needMins: 5,
  feelNum: 1,
  fullNum: 3,
  healthNum: 3,
  effects: [
    { do: 'buff', id: GINGER },
    { do: 'story', id: storyId },
  ],
});

/** Something small to buy from the first pay. Nobody needs it, but the player notices that they walk faster. */
export default wayIn({
  offers: { hisGinger: firstBowl(503_025_010, 1, HIS), herGinger: firstBowl(503_025_020, 2, HERS) },
  moments: [[16, FIRST_DAYS, '/shy 破了皮的不卖。……现熬的姜汤卖，五块。我喝了一碗，脚到现在还不肯停。', 'first']],
  stories: [
    ...story(HIS, [
      ['yuan/smile', '捧着喝，别洒。洒了我心疼姜。'],
      [null, '一口下去，从嗓子眼热到脚后跟。脚后跟愣了一下，动了。'],
      ['role/happy', '……它们自己在走。'],
      ['yuan/happy', '跟上！凉了它们就不认路了。'],
    ]),
    ...story(HERS, [
      ['brother/wow', '姐，碗在冒烟！'],
      ['role/smile', '一人一半，你先。'],
      [null, '小满喝了一口，打了个嗝。嗝也是热的。'],
      ['brother/happy', '脚指头说谢谢！一共谢了十次。'],
      ['yuan/smile', '趁热走，今天这条街短。'],
    ]),
  ],
});
