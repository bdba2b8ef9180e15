/*
 * Turns short tuples of task, speaker with face, and words into the rows that show a person's
 * thanks. `thankBy` looks the speaker up in the table it is given, so other features can use it
 * with speakers of their own. `thanks` runs it over the list here, with the shared `people` and
 * the few in `others`.
 */
import type { PortraitFace } from '#art/people/portraits';
import type { PlotThanksRow } from '@/game/story/rows';
import { people, type Speakers, type Who } from './talk';

/** Speakers who belong to one feature. */
const others = {
  director: ['方主任', 'Director'],
  han: ['小韩', 'p9'],
} as const;
/**
 * Limits the list below to keys that exist in one of the two tables, so a misspelled speaker
 * doesn't compile. The `!` on `thanks` depends on this.
 */
type Speaker = Who | keyof typeof others;

/** Thanks of the person for whom the player has done a task, at most 40 characters. */
export type Thank<W extends string = string> = readonly [taskId: number, who: `${W}/${PortraitFace}`, says: string];

/**
 * Thanks by the last step of a task: for favours from the board, and for the small stories of both lives. Storylines have theirs in `thanks` of their
 * own file.
 */
const words: readonly Thank<Speaker>[] = [
  // Favours from the board
  [206_003_190, 'lei/happy', '三十块，一块不少！门从今天起是直的！'],
  [206_003_200, 'chai/smile', '六样，分量都在。它们躺够了，你也歇会儿。'],
  [206_003_210, 'chaishen/happy', '秤动了，他也不称猫了。零头我给你进上去。'],
  [206_003_220, 'song/smile', '插上了。客人问是什么花，我说是会掉叶子的那种。'],
  [206_003_230, 'tang/happy', '吃饱了？转一圈我看看。……行，坐着消消食。'],
  [206_003_240, 'lu/smile', '躺了一整夜？好。这味药明天接着用，不用来找我开。'],
  [206_003_250, 'nuan/smile', '手伸出来。……热了。往后再凉，就照这个方子。'],
  [206_003_260, 'yuan/happy', '正好垫三笼！有一张带字，我多看了两行，包子差点过了火。'],
  [206_003_430, 'lei/happy', '四十块！街从这头数到那头，我数完了！不缺！'],
  [206_003_440, 'chaishen/happy', '车过去了！一百二十斤的砖，压得桥都坐直了！'],
  [206_003_450, 'nuan/smile', '我捎话过去了，说这边也有人陪着冷。他们锤子都轻快了。'],
  // Small stories in the son's life
  [206_107_060, 'father/smile', '弯腰用腿了。……我就是路过，看见的。'],
  [206_107_120, 'nuan/smile', '叫醒了。第三棵今早掉了片叶子，算是跟你说早。'],
  [206_107_180, 'sister/happy', '撑过第四步了！橡皮是我的！……借给同桌的，也是我的！'],
  [206_107_220, 'song/smile', '听说你今天见人就问好。到我这儿，我先问你：吃了没？'],
  [206_107_270, 'sister/happy', '钟敲四下，它站起来了！……是来找你要骨头的。'],
  [206_107_290, 'mother/happy', '上楼不喘了，账对上了。再盛半碗。'],
  [206_107_320, 'xiaoyu/happy', '球、球找着了！它躲在瓶子后头，装瓶子呢！'],
  [206_107_440, 'han/shy', '我就问问……明天还一起搬吗？手套我戴对了。'],
  [206_107_480, 'lubo/happy', '这鱼懒，少说四斤！……两斤。另外两斤是懒。'],
  [206_107_520, 'miao/smile', '今天没来找我要活？好。闲一天，我也给你画一笔。'],
  [206_107_560, 'ge/happy', '镜子里那老头说你打得好！我说，他要不起！'],
  [206_107_600, 'mother/happy', '灶台是热的，谁做的？……咸了点。锅底给我留着。'],
  [206_107_640, 'jia/happy', '太阳底下印的，热乎吧？中没中都热！下回再来啊，贵客！'],
  [206_107_680, 'laoqi/smile', '钱收了，那句话是：凉快的地方先让别人坐，你就有两处凉快。'],
  [206_107_720, 'song/happy', '从家走到钟楼，停了几回？我这儿也算一回，坐会儿。'],
  [206_107_750, 'nuan/happy', '三棵都应你了。旁边那棵没摇，也跟着歪了一下。'],
  [206_107_840, 'director/smile', '二号的大叔看见那扇红门了。他说“红的”，说了三遍。'],
  [206_107_910, 'director/smile', '五个，都打上勾了。……六个，你也说话了。'],
  [206_107_940, 'nuan/smile', '泥抖下来，底下是绿的。它咳嗽了两声，好了。'],
  [206_109_040, 'lubo/smile', '坐过了？河也不好意思了，让你拉了一条上来。'],
  [206_109_070, 'director/smile', '半块瓦，一个把手，都有人认。认的人比东西多，我让他们轮着用。'],
  [206_109_110, 'ping/smile', '这盘没记输赢。……您第五步，下得真好。'],
  [206_109_150, 'zhai/happy', '谁家修到哪儿，你全知道了？完了，我的生意让你抢了。'],
  [206_109_200, 'director/happy', '树，三棵，都在家。勾打得有点高，我踮了脚。'],
  // Small stories in the sister's life
  [206_207_030, 'brother/smile', '今天的账：零减零。姐，等于高兴。'],
  [206_207_070, 'brother/happy', '第二棵说的是“沙”。我写了三个“沙”，它真的说了三遍。'],
  [206_207_080, 'driver/smile', '还有这碗面。那天你们站了半天，没舍得要的那碗。'],
  [206_207_130, 'xiaobao/happy', '我就说第二吧！小枰说他不知道有第二！现在他知道了！'],
  [206_207_170, 'brother/smile', '五个人，四个说“好”，一个说“你呢”。姐，你答了没有？'],
  [206_207_200, 'brother/happy', '它今天三点四十九就坐下了。早了一分钟，是急着吃骨头。'],
  [206_207_240, 'brother/shy', '……是鱼。姐，它就是鱼。'],
  [206_207_270, 'brother/happy', '懒觉一个，饱饭一顿。你那页，今天打了两个勾。'],
  [206_207_290, 'brother/smile', '等到了！作文最后一句有了：鱼来了，我们就回家了。'],
  [206_207_310, 'brother/happy', '瓶子又是瓶子了。我的手不痒了……就一点点。'],
  [206_207_330, 'ge/happy', '这孩子的牌是谁教的？……噢，你！要不起！要不起！'],
  [206_207_370, 'lei/happy', '最后一块！左边一点！……好！这栋楼认得你了！'],
  [206_207_400, 'brother/smile', '那条街的树都认得我们了。第二棵还问我几年级。'],
  [206_207_420, 'brother/happy', '本子问我今天记什么。我说不用记，都在这儿。'],
  [206_208_030, 'brother/happy', '三片，都没见过我！……现在见过了。'],
  [206_208_070, 'brother/smile', '右边第三行写好了：姐姐玩了，没看价钱。'],
  [206_208_100, 'brother/happy', '今天写的是：“姐姐说，饱了。”字我写大了一点。'],
  [206_208_130, 'brother/smile', '打了三个电话，一分钱没花，还掉东西。要是都这样就好了。'],
  [206_208_160, 'brother/shy', '……姐，现在几点了？我就问最后一次，真的。'],
  [206_208_190, 'brother/happy', '打过招呼了。最高的那棵说，牙它不要，让我自己长。'],
  [206_208_220, 'brother/smile', '第一件，打勾。还剩四十件，都不用牙。'],
  [206_208_230, 'brother/smile', '我问了。树说别踮脚，站着就行，自己会高的。'],
  [206_208_240, 'brother/happy', '两个“都”字，两个都打勾。这半边是我的。'],
  [206_208_250, 'brother/smile', '省下来的一分钟花完了，没花钱。我们赚了六十秒。'],
];

/** Returns the row for these thanks; undefined for an unknown speaker. */
export function thankBy(known: Speakers, [id, speaker, says]: Thank): PlotThanksRow | undefined {
  // `lei/happy` becomes the key `lei` and the face `happy`. The cast is needed because `split`
  // returns plain strings; the type of `Thank` already demands the slash and a known face.
  const [key, face] = speaker.split('/') as [string, PortraitFace];
  // Any string may be the key here, since `Thank` has `string` as its default, so the lookup can
  // fail; the empty array then leaves both names undefined. A third entry, `calls`, is ignored:
  // `motherCalls` would give the same row as `mother`.
  const [name, who] = known[key] ?? [];
  // In the row, `who` is the portrait's name and not the key: `lei/happy` gives name 雷叔, who
  // `NPCGongtou` and face `happy`. Unlike `named` in `talk.ts`, which throws for an unknown
  // speaker, this returns undefined, so callers with their own table have to deal with that.
  return name && who ? { id, name, who, face, says } : undefined;
}
/**
 * Keeps the order of `words`, one row for each tuple, without looking for a task id that occurs
 * twice. `others` is spread last, so a key that is also in `people` would replace the shared
 * speaker for these thanks. The `!` checks nothing at run time: if the types were bypassed, an
 * unknown speaker would leave undefined in the list.
 */
export const thanks: readonly PlotThanksRow[] = words.map((word) => thankBy({ ...people, ...others }, word)!);
