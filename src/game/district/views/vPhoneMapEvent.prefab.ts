/*
 * Lays out the app's page. The list of events and the opened event are two scroll areas of the
 * same size in the same place, so the view has to show one and hide the other. The notice for an
 * empty list lies over them and starts hidden, until the view knows that there are no events.
 */
import { scroll } from '@/kit/fields';
import { phonePage } from '@/kit/phoneApp';
import { area, bubble, column, group, picture, row, say } from '@/kit/words';

const size = { width: 288, height: 388 } as const;

/** The phone app 新区助手, with the events of the new district. */
export default phonePage({ title: '新区助手', tint: 0xffc9a0 }, [
  area(size, [
    scroll('scrollViewNeedHandle', { ...size, x: 0, y: 0, gap: 8, padding: 2, items: 'center' }, []),
    scroll('scrollViewHandle', { ...size, x: 0, y: 0, gap: 8, padding: 2, items: 'center' }, []),
    group(
      'nodeNoEvent',
      column(
        [
          picture('icon/teapot', { width: 60, height: 60 }),
          say('暂无处理事项', 'name'),
          row(
            [
              picture('portrait/xiaosheng/happy', { width: 70, height: 80 }),
              bubble('speech', [say('街上一切都好。好得我有点不放心。', 'label', { width: 150 })], { speaker: 'left' }),
            ],
            {
              gap: 6,
            },
          ),
        ],
        { gap: 10 },
      ),
      { x: 0, y: 20, hidden: true },
    ),
  ]),
]);
