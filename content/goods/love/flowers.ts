/*
 * Holds the scenes of a walk with flowers from door to door, and turns them into story rows.
 * `around` frames the walk with two talks between 婷儿 and the player, and `round` has one scene for
 * each neighbour. Both are keyed by story id and meet in `flowerStories`; the closing narration is
 * exported separately as plain text.
 */
import type { StoryRow } from '@/game/story/rows';
import { type Heroine, type Line, throughHerEyes, told } from './tell';

/**
 * Speaker of all lines without a name, in both records. Her number is the same as in the tables of
 * answers and dinners.
 */
const tinger: Heroine = { who: 'tinger', npcId: 11 };

/** 婷儿, a heroine, brings flowers to fourteen neighbours. She speaks to the part of the body that hurts, and its owner may listen. */
const round: Readonly<Record<number, readonly Line[]>> = {
  19025820: [
    'song：/smile 向日葵？放最上面一格，我自己抬头看。',
    '/smile 脖子在跟我打招呼。它先到的，你后到的。',
    '~ 咔。',
    'song：/happy 今天第一声！比昨天脆！',
    '/happy 它说，明天想看看房顶。',
  ],
  19025840: [
    'lei：/angry 又来放刺猬？！……咳，咳咳！',
    '别骂。让嗓子自己说。……它想请一天假。',
    'lei：/angry 我不喊，砖能自己上楼？',
    '/smile 金银花，泡水喝。明天你用手指，砖看得懂。',
    'lei：/shy （小声）……谢谢。',
    '/wow 嗓子说话了！它原来这么客气！',
  ],
  19025830: [
    'zhang：/smile 茉莉呀。拿近一点，我弯不下去。',
    '放地上。膝盖说，它想试试。',
    '~ 张奶奶扶着拐杖，弯一点，再弯一点。鼻子碰到了花。',
    'zhang：/happy 香！……哎哟，我是怎么下来的？',
    '/happy 不是你。是膝盖自己想闻。',
  ],
  19025870: [
    'third：/tired 我没订花。',
    '仙人掌。你心里有根刺，给它找个伴。',
    'third：/angry 没有的事。',
    '/smile 嗯。刺都这么说。不用浇水，一个月看它一眼就行。',
    '~ 门关上了。过了一会儿，开了一条缝。仙人掌被挪到了太阳底下。',
  ],
  19025950: [
    'gao：/sad 看见那片云没有？……嘘，我老婆在楼上。',
    '左边的耳朵红的。昨天晚饭的时候红的。',
    'gao：/wow 这你也看得出来？',
    '/smile 玫瑰。不是给你的，你拿上去。',
    '~ 楼上有人喊：“哪儿来的？……插那个好看的瓶子里！”',
    'gao：/happy 耳朵不疼了！她还让我带伞！',
  ],
  19025940: [
    'yuan：/happy 破了皮的，给你留……咦，这个白的不是我蒸的。',
    '栀子花。跟包子一样白，可是拿着它，手腕不用使劲。',
    'yuan：/shy 一天捏八百个，它早忘了什么叫轻。',
    '/smile 没忘。你看，它正在偷懒呢。',
    'yuan：/smile ……让它多偷一会儿。包子们，自己排队。',
  ],
  19025880: [
    'hua：/talk 什么？玉米？还有！',
    '/smile 喇叭花！放在耳朵边上！',
    '~ 花爷把喇叭花举到耳边，听得很认真。',
    'hua：/wow 嘿！里头有人说，今天风小！',
    '/happy 我就是这么说的！',
    'hua：/happy 什么？要几锅？',
  ],
  19025910: [
    'laoqi：/smile 我连门都没有，也算一户？',
    '你坐下的地方，就是门。右手冷，红手套在左手上。',
    'laoqi：/talk 另一只押给别人了。他没来赎，我也没去要。',
    '/smile 蒲公英。冷了就吹一口，手得抬起来。',
    'laoqi：/talk 吹走了，不就没了？',
    '没有没。明年春天，满街都是你的分店。',
    'laoqi：/cry ……我开店那会儿，要是有人这么说就好了。',
  ],
  19025890: [
    'lu：/tired 你哪儿不舒服？……哦，今天是你来看我。',
    '薰衣草。先别说话，眼皮在说。',
    'lu：/tired 它说……什么……',
    '/smile 它说：大夫，您开的那张方子，您自己……',
    '~ 陆医生站着睡着了，手里还握着听诊器。',
    '/shy ……晚安。下一户，我走轻一点。',
  ],
  19025850: [
    'ge：/happy 菊花！我叫三分！……这是菊花吧？',
    '眼睛酸的。昨晚打牌，打到几点？',
    'ge：/shy 没打！……看别人打的。看到十二点。',
    '/smile 泡一杯，先熏眼睛，再喝。',
    'ge：/wow 嚯！……我这把牌，一直拿倒了！',
    '/happy 难怪你要不起。',
  ],
  19025860: [
    'long：/shy 给我的？……不扎手吧？',
    '/smile 含羞草。你怕疼，它怕人，你们聊聊。',
    '~ 龙哥伸出一根手指，碰了碰。叶子合上了。龙哥的眼圈红了。',
    'long：/cry 我弄疼它了！',
    '没有。它在数数。你陪它，数到它开。',
    'long：/happy 一，二，三，四……五！六！七！开了！后面还有八！',
  ],
  19025900: [
    'xiaoyu：/happy 花！扔过来！快快快，我接着！',
    '脚踝托我带句话：它想站一会儿。',
    'xiaoyu：/talk 不行，一停，球就落地了！',
    '/smile 蝴蝶兰。你一动，它就飞走了。拿好。',
    '~ 小羽站住了。一秒，两秒，三秒。影子头一回追上了他。',
    'xiaoyu：/wow ……原来这儿有棵树。',
  ],
  19025930: [
    'zhai：/happy 听说没有？三楼那位，把仙人掌搬到太阳底下了！',
    '下巴酸的。今天刚开门，说了四百句。',
    'zhai：/shy 憋着更酸，我试过。',
    '/happy 金鱼草。捏一下，它替你张嘴。',
    '~ 翟姨捏了捏花。花张开嘴，又合上，什么也没说。',
    'zhai：/wow 它比我能保密！',
  ],
  19025960: [
    'chai：/talk 我称称。……满天星，二两。',
    '腰先放下，秤再放下。',
    'chai：/smile 扛了三十年了，放哪儿？',
    '/smile 放门口，坐着。花轻，你看着它，看到腰也轻了。',
    'chaishen：/happy 坐下了！我喊了三十年，不如一把草！',
    'chai：/shy 人情不上秤。……可是压得住我。',
  ],
};
/** What 婷儿 says to the player before they bring the first flower, and after the last. */
const around: Readonly<Record<number, readonly Line[]>> = {
  19025800: ['十四户，十四朵。我的脚想让你看看，它每天都去哪儿。', '我：/smile 那我提篮子。', '/smile 你提着，别出声。疼的地方，说话都小声。'],
  19025810: ['/smile 你的脚走了十四户。它说，它想坐下。', '我：/wow 它怎么不跟我说？', '/shy 说了，你没听见。……坐这儿。这儿是第十五户。'],
};
/**
 * The two framing talks contain lines of `我：` and go through `told`; the visits have none and go
 * through `throughHerEyes`. Both framing talks come before the visits in this list, even 19025810,
 * which is told after the last flower. So the place in the list says nothing about the order of
 * the scenes.
 */
export const flowerStories: readonly StoryRow[] = [...told(tinger, around), ...throughHerEyes(tinger, round)];
/**
 * The number of neighbours is written into the words here and in both talks of `around`, where the
 * player's seat is the fifteenth door. Whoever adds a scene to `round` or removes one must change
 * these texts as well.
 */
export const flowerNarration = '十四朵，送完了。\n篮子底下还有一颗种子，没有写是哪一户的。';
