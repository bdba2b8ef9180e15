import { list } from '@/kit/list';
import { meeting } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { card, column, inset, pill, text } from '@/kit/words';

export default fullScreenDialog({ title: '永兴夜校', money: true, ground: 'game/school/room' }, [
  inset([list('nodeList', { width: 766, height: 458, cell: [760, 140], gap: 10 })], { width: 784, height: 476, padding: 9 }),
  column(
    [
      meeting('teacher', { who: 'NPCTeacher', at: 'classroom', says: '' }, { width: 184, height: 296 }, []),
      card(
        [
          pill('labelTime', 'alarm-clock', { width: 120 }),
          text('labelWeekDay', 'title'),
          text('labelSkill', 'label'),
          text('labelLearnSpeed', 'label'),
        ],
        {
          width: 184,
          height: 168,
          gap: 9,
          justify: 'center',
        },
      ),
    ],
    { gap: 12 },
  ),
]);
