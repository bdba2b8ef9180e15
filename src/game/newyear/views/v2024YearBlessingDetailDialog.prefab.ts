/*
 * Lays out the window that lists what a wish can bring: three hidden titles share one spot above a
 * scrolling grid, and the view reveals the title that fits the pool.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, group, say } from '@/kit/words';

/**
 * N keeps the exact field name in the type, so the view can reach each title by name.
 */
const title = <const N extends string>(field: N, says: string) => group(field, say(says, 'title'), { x: 0, y: 0, hidden: true });

export default windowDialog({ title: '灯里有什么', width: 480, red: true, gap: 8 }, [
  area({ width: 430, height: 30 }, [
    title('nodeTitle2', '衣裳：有了的，就不会再来'),
    title('nodeTitle3', '东西：捞着什么是什么'),
    title('nodeTitle4', '轮子：有了的，就不会再来'),
  ]),
  list('nodeRewardList', { width: 440, height: 220, cell: [100, 100], columns: 4, gap: 8 }),
]);
