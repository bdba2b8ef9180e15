import { grid, group, row, text } from '@/kit/words';
import { planWindow } from '../planWindow';
import { hireRow } from '../steppers';

/** The hiring list: programmers, painters, designers, each from beginner to legend. */
export default planWindow(
  { title: '招聘准备', says: '挑人！最多八个。', height: 402 },
  [
    group(
      'nodeItems',
      grid(
        [
          hireRow('person1'),
          hireRow('person2'),
          hireRow('person3'),
          hireRow('person4'),
          hireRow('person5'),
          hireRow('person6'),
          hireRow('person7'),
          hireRow('person8'),
          hireRow('person9'),
        ],
        { columns: 3, gap: 8 },
      ),
    ),
  ],
  [row([text('labelAll', 'bigNumber'), text('labelAllMax', 'title')], { gap: 2 })],
);
