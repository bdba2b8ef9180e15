/*
 * Tells what happens at home after the call about the first debt, in four short stories: for him
 * and for her, each once for a debt that is paid and once for one that waits. Every story has one
 * choice, and both of its buttons carry the same option, so the choice changes the answer that is
 * heard but not what the player gains from it.
 */
import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/** Stories that follow the call about the first debt of a life: it is paid, or waits a week. */
export const FIRST_DEBT = {
  his: { paid: 306_101_170, waits: 306_101_190 },
  hers: { paid: 306_201_170, waits: 306_201_190 },
} as const;
/**
 * The stories below start at the exported ids, so whoever starts a story through `FIRST_DEBT` and
 * the story itself can't come apart.
 */
const { his, hers } = FIRST_DEBT;
/**
 * Options shared by his and her stories: the first for a paid debt, the second for one that waits.
 */
const [RELIEVED, CONSOLED] = [506_301_020, 506_301_021];

/**
 * The options have no effects besides `feelNum`, 15 for a paid debt and 5 for a waiting one. The
 * stories speak of seven days, seven boxes and seven mornings, so a different delay would need new
 * words in both `waits` stories and in the name of the second option.
 */
export default wayIn({
  options: [
    { id: RELIEVED, name: '还清了', feelNum: 15, effects: [] },
    { id: CONSOLED, name: '还有七天', feelNum: 5, effects: [] },
  ],
  stories: [
    ...story(his.paid, [
      ['motherCalls/smile>smile', '先别挂。你爸伸手了，他要电话。'],
      [null, '那头换了只手。听得见喘气，听不见话。你爸打电话，一向是这样的。'],
      [
        'fatherCalls/talk>wow',
        '……你那儿，有什么坏了的没有？',
        [
          ['都好着呢', '没有，都好着呢。', undefined, RELIEVED, { words: '嗯。坏了别扔。等我腿好了，去给你修。' }],
          ['宾馆的招牌', '宾馆那个“再”字，不亮。', undefined, RELIEVED, { words: '灯管。……等我腿好了，去给你修。' }],
        ],
      ],
      ['motherCalls/smile>smile', '钱的事他一个字没提。可他把老乡送到了门口，拄着拐，谁扶都不让。'],
      ['@', '/>happy 电话挂了。口袋轻了，肩膀更轻。头一笔，还清了。'],
    ]),
    ...story(his.waits, [
      ['sisterCalls/talk', '哥，是我，小禾。妈去给老乡续水了，我小声说。'],
      [
        'sisterCalls/smile',
        '我把茶沏得可淡了。淡的，能喝七天。',
        [
          ['还是你聪明', '还是你聪明。', undefined, CONSOLED, { words: '妈也这么说。她说的时候，在找茶叶。' }],
          ['给人家沏浓点', '给人家沏浓点。', undefined, CONSOLED, { words: '那第一杯浓的。后面六天，看你的。' }],
        ],
      ],
      ['sisterCalls/shy>smile', '爸说，没凑齐不怪你，是日子太短。……他说完，让我别告诉你。'],
    ]),
    ...story(hers.paid, [
      [null, '小满把本子翻到第一页。上头写着“车票，两张”，后面空着一个格，空了好些天。'],
      [
        'brother/talk',
        '姐，还清了，是打勾，还是划掉？',
        [
          ['划掉', '划掉。往后不用看见它了。', undefined, RELIEVED, { words: '（他划了两遍。婶婶也数两遍。）' }],
          ['打勾', '打勾。这是我们办成的。', undefined, RELIEVED, { words: '那我打大点，让婶婶在村里也看得见。' }],
        ],
      ],
      ['brother/shy', '那两张车票，现在算我们自己买的了？'],
      ['role/smile', '算。一分不少。'],
      ['brother/happy>cry', '那我们就不是跑出来的。我们是买了票来的。'],
      ['>smile', '他合上本子，压了压，又打开看了一眼。头一笔，还清了。'],
    ]),
    ...story(hers.waits, [
      [null, '电话挂了。小满在本子上画格子，一个一个，画得很慢。画到第七个，停了。'],
      [
        'brother/talk',
        '姐，七天，有七个早上。我数过了，够。',
        [
          ['要是还不够呢？', '要是还不够呢？', undefined, CONSOLED, { words: '那我帮你数。两个人数，总会多一点。' }],
          ['那先睡第一个', '那我们先睡第一个晚上。', undefined, CONSOLED, { words: '好。这个我会，不用人教。' }],
        ],
      ],
      ['brother/shy>smile', '婶婶要是真来门口数，我给她搬个凳子。站着数，容易数错。'],
    ]),
  ],
});
