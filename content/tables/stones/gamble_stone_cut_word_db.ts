/*
 * Builds the table of what the two commentators say around the cutting of a stone. `both` turns
 * two lists of words into rows for speaker 1 and speaker 2, and `mark` and `jade` use it for lines
 * that belong to a certain mark on the skin or a certain find inside. All of them are spread into
 * `lines`, and the export numbers that list from 1.
 */
import { COTTON, colourIdOf, jadeCrack, type Mark, markIds } from '#content/goods/stones';
import { rows } from '@/cfg';
import type { GambleStoneCutWordRow } from '@/game/stones/rows';

// Lines of two men who comment on the cutting of a stone like sports reporters. 葛老爷子 shouts, and compares the stone with cards and football. 白先生
// never lies, and never finishes a sentence. What they say about a mark on the skin is true, so that the player learns to read it.

type Line = Omit<GambleStoneCutWordRow, 'id'>;
/** Lines of both men about the same thing. */
const both = (type: Line['type'], ge: readonly string[], bai: readonly string[], about: Partial<Line> = {}): Line[] =>
  [ge, bai].flatMap((lines, i) =>
    lines.map((content) => ({ type, speaker: i === 0 ? 1 : 2, content, stoneEffectId: [], jadeEffectId: [], ...about }) satisfies Line),
  );
/**
 * Lines of type 2 for one mark. `about` is spread last in `both`, so these ids replace the empty
 * `stoneEffectId`. The general lines of type 2 keep both lists empty and so name no mark.
 */
const mark = (which: Mark | 'crack', ge: readonly string[], bai: readonly string[]): Line[] => both(2, ge, bai, { stoneEffectId: markIds(which) });
/**
 * Lines of type 4 for one effect of the jade, be it a colour, a degree of crack or cotton. The
 * single id is wrapped, because the column holds a list.
 */
const jade = (id: number, ge: readonly string[], bai: readonly string[]): Line[] => both(4, ge, bai, { jadeEffectId: [id] });

/**
 * The order here decides the ids: the first call gives nine lines of speaker 1 and eight of
 * speaker 2, which get 1 to 9 and 10 to 17, so the first line of type 2 is 18.
 */
const lines: Line[] = [
  ...both(
    1,
    [
      '观众朋友们，球还没上场！',
      '石头呢？三缺一啊！',
      '热身够久了，选手请就位！',
      '选石头，又不是选女婿！',
      '今天我解说，谁都别拦！',
      '话筒开着没？喂！喂！',
      '先说好，输赢都鼓掌！',
      '这台机器，比我还急！',
      '礼拜六有大家伙！拍卖行见！',
    ],
    [
      '老夫先不多说……',
      '这一堆里头，有一块……',
      '我年轻的时候，也切过……',
      '看石头，先看皮，再……',
      '茶还热着，不急……',
      '上回坐这儿的人，后来……',
      '大的未必好，小的也……',
      '礼拜六，拍卖行有一块……',
    ],
  ),

  ...both(
    2,
    ['上场了上场了！', '这体型，像个门将！', '压多少？我压一壶茶！', '别犹豫，犹豫就输牌！', '这手牌，看着有戏！'],
    ['这块嘛……', '老夫有个想法，不过……', '掂着沉，里头说不定……', '这个皮相，我见过，那次……'],
  ),
  ...mark('band', ['蟒带！种好的招牌动作！', '有蟒带，这是王牌前锋！'], ['有蟒带的，种往往……', '这条带子底下，水头……']),
  ...mark('moss', ['松花！绿色看台沸腾了！', '松花开了，绿就不远了！'], ['皮上有松花，里头常有绿……', '花开在外面，色就在……']),
  ...mark('silk', ['沙细！底子稳，不爱裂！', '皮这么细，防守滴水不漏！'], ['沙细的，少裂，种也……', '摸着像绸子，里面多半……']),
  ...mark('ringworm', ['黑癣！带绿，也带裂！赌！', '癣是双面牌，翻哪面？'], ['癣吃绿。绿是有的，裂也……', '这块癣，可惜旁边会……']),
  ...mark('rust', ['铁锈！多半是黄的，小牌！', '生锈的前锋，跑不快！'], ['锈底下，不是黄就是白……', '这个锈色，阳绿怕是……']),
  ...mark('pores', ['皮粗！种也粗，悠着点！', '这皮糙的，底牌好不了！'], ['粗皮出粗种，老话说得……', '毛孔这么大，种就……']),
  ...mark('pit', ['有坑！裂就从坑里来！', '坑！踢进自家球门那种！'], ['坑底下，常接着一道裂……', '这个坑，再往里走就……']),
  ...mark('mist', ['起雾了！雾大出白棉！', '大雾，看台看不见球！'], ['雾重的，里头多有棉……', '白雾之下，颜色往往也……']),
  ...mark('crack', ['皮上有裂！黄牌警告！', '裂了！希望别裂到里头！'], ['外头裂了，里头只怕也……', '这道裂，会不会进去，要看……']),

  ...both(
    3,
    [
      '下刀了下刀了！',
      '别眨眼！眨眼不退票！',
      '进了没？进了没？',
      '这水花，十分！',
      '全场起立！椅子还我！',
      '补时！一定要补时！',
      '我的茶！茶里有石头！',
      '稳住！稳住！我说我自己！',
    ],
    ['听这声音，里头……', '刀慢了，说明……', '老夫不敢看，你们……', '再往左一点，就……', '水的颜色变了，莫非……', '四十年了，每次都……'],
  ),

  ...both(
    4,
    [
      '一片空白！好球！……没球！',
      '里头还是石头！表里如一！',
      '没进！姿势是对的！',
      '要不起！这回是真不要！',
      '砌墙！这面墙就缺它！',
      '鼓掌！输球不输人！',
      '我家门口也有一块，一样！',
    ],
    ['嗯……很扎实……', '老夫早就觉得，它……', '不怪你。这种皮，连我也……', '垫桌脚，倒是正……', '年轻人，石头还多，下次……', '当年我那块，也是这么……'],
  ),
  ...jade(colourIdOf('white'), ['白的！干干净净，小胜！', '白牌也是牌！'], ['白得清净，可惜价钱……', '这个白，炖汤倒像……']),
  ...jade(colourIdOf('oil'), ['油青！不红不黑，平局！', '青的！再绿一点就绝杀了！'], ['油青耐看，就是卖起来……', '远看是绿，近看……']),
  ...jade(colourIdOf('yellow'), ['黄翡！黄牌……不，是好牌！', '黄的！像我家的老酒！'], ['黄翡暖手，冬天来问的人……', '这个黄，有些年头的人才……']),
  ...jade(colourIdOf('violet'), ['紫的！少见！镜头给过去！', '春紫！这球踢得有文化！'], ['春色……老夫上次见，还是……', '紫气东来，东边是……']),
  ...jade(
    colourIdOf('green'),
    ['绿了！绿了！球进了！', '阳绿！要不起！', '世界波！茶钱我出！'],
    ['我早就说，这一块……', '这个绿，像那年春天……', '好绿。当年要是我也……'],
  ),
  ...jade(
    colourIdOf('emperor'),
    ['帝王绿！！要！不！起！', '冠军！冠军！我腿软了！', '王炸！全场都站着！'],
    ['……………………', '老夫这辈子，总算……', '别动。让我再看一眼，然后……'],
  ),
  ...jade(jadeCrack(0), ['一道裂都没有！零失误！'], ['通体无裂，做镯子都……']),
  ...jade(jadeCrack(1), ['小裂！擦柱而过！'], ['有道小裂，绕着走还能……']),
  ...jade(jadeCrack(2), ['大裂！门框踢断了！'], ['裂成这样，只好做……']),
  ...jade(jadeCrack(3), ['碎了！拼图比赛！'], ['这裂，像我们老街的……']),
  ...jade(COTTON, ['有棉！里头在晒被子！'], ['棉多了些，对着灯看倒……']),
];

/**
 * Ids follow from the position, so a line put in the middle moves the id of every line after it.
 * Add at the end if an id must stay the same.
 */
export default rows(
  'gamble_stone_cut_word_db',
  'screens',
  lines.map((line, i) => ({ id: i + 1, ...line })),
);
