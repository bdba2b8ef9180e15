/*
 * Lays out the four rules as paragraphs in a scrolling page, so longer text needs no larger
 * window. Paragraphs of 560 leave 30 of the page's 590 free.
 */
import { scroll } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { say } from '@/kit/words';

const paragraph = { width: 560 } as const;

export default windowDialog(
  { title: '怎么参加', keeper: { who: 'NPCChessCommunicationPart', says: '……我说了不算？', face: 'wow', at: 'classroom' }, width: 640 },
  [
    scroll('nodePage', { width: 590, height: 300, gap: 14 }, [
      say('一、想一件永兴还没有的东西：一个街坊，一家店，一道菜，或者一场雨。', 'body', paragraph),
      say('二、写下来。字多字少都行，画在包装纸上也算。写得像不像样，段老师说了不算，街坊说了算。', 'body', paragraph),
      say('三、活动开始的时候，公告里会写往哪儿寄。寄来的每一份都有人看，看完都有一份谢礼。', 'body', paragraph),
      say('四、被永兴留下来的主意，另送限量礼物。东西上会刻你的名字，刻得有点歪，是邱师傅刻的。', 'body', paragraph),
    ]),
  ],
);
