/*
 * Builds the rows of one talk, in which the player can put three questions to an older self and
 * the scene then goes on to its end.
 */
import type { StoryRow } from '@/game/story/rows';
import { asked, tellWith } from './talk';

/**
 * The lines name this speaker before the slash, as in `later/smile`, so the key must stay the same
 * in both places.
 */
const tell = tellWith({ later: ['后来的你', 'role'] });

/** Scene in both lives: the player talks to themselves from the future. */
export const futureTalk: StoryRow[] = tell(19_019_200, [
  [null, '那个人转过身来。是你。袖子上全是颜料，鞋比你的旧。'],
  ['later/smile', '来啦。比我记得的，早了一点。'],
  ['role/wow', '你是……我？'],
  ['later/smile', '往后一点的那个。别问几岁，问了要长皱纹。'],
  [
    'later/talk',
    '路我替你看过了。有一段下雨，有一段笑得走不动。你想问什么？',
    [
      asked('钱还完了吗？', '（那个人数了数手指，又把手指收起来。）你每还掉一笔，我就轻一点。'),
      asked('我有自己的家吗？', '有门。钥匙你会找三回，每回都在另一个口袋里。'),
      asked('我还吃得饱吗？', '袁嫂还在送破了皮的。手艺越好，破得越多。'),
    ],
  ],
  ['role/talk', '那前面那段，怎么还是白的？'],
  ['later/happy', '还没画呢。我走到这儿，颜料刚好用完，剩下的在你那儿。'],
  [null, '你低头一看，手上不知什么时候，也沾了一点黄。'],
  ['role/smile', '……那我现在该做什么？'],
  ['later/smile', '翻个身，接着睡。明天七点，还有一整天。'],
  ['later/talk', '下回见面，我要问你一句话。你先别急着想，先过着。'],
]);
