/*
 * Builds the test plan window as one row of steppers, which share `ProducerChangeTest` and differ
 * in their `TEST` value. The view class reaches them by the names given here.
 */
import { group, row } from '@/kit/words';
import { planWindow } from '../planWindow';
import { ProducerChangeTest, stepper, TEST } from '../steppers';

/**
 * Four cards of 170 and three gaps of 8 take 704 units in the row.
 */
const card = { width: 170 } as const;

export default planWindow({ title: '测试准备', says: '谁来挑毛病？不是我。', height: 372 }, [
  group(
    'nodeItems',
    row(
      [
        stepper('testMusic', ProducerChangeTest, TEST.music, { icon: 'musical-notes', says: '音乐', helps: '多半是点子', ...card }),
        stepper('testWanfa', ProducerChangeTest, TEST.wanfa, { icon: 'video-game', says: '玩法', helps: '多半是点子', ...card }),
        stepper('testFunc', ProducerChangeTest, TEST.func, { icon: 'gear', says: '功能', helps: '多半是流畅', ...card }),
        stepper('testPaint', ProducerChangeTest, TEST.paint, { icon: 'artist-palette', says: '美术', helps: '多半是画面', ...card }),
      ],
      { gap: 8 },
    ),
  ),
]);
