/*
 * Lays out the developers' page: a heading, a back button on the left, and a list with four
 * columns of buttons.
 */
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, flat, group, plainButton, say } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group('layoutBg', flat(color.paper, { width: 1248, height: 576 })),
  say('开发工具', 'heading', { x: 0, y: 250, color: color.ink }),
  plainButton('buttonBack', '返回', { x: -440, y: 250, anchor: 'LLT' }),
  list('scrollViewList', { x: 0, y: -30, width: 980, height: 480, cell: [230, 52], columns: 4, gap: 10 }),
]);
