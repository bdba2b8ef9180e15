import { bar } from '@/kit/controls';
import { standing } from '@/kit/people';
import { area, bubble, picture, text } from '@/kit/words';

/** The gate of a workshop, with the loading bar. */
export default area({ width: 1024, height: 576 }, [
  picture('scene/warehouse', { x: 0, y: 0 }),
  standing('chief', { who: 'FactoryHead', says: '帽子戴好！' }, { width: 200, widest: 300, x: 0, y: 6 }),
  bubble('plate', [text('labelName', 'heading')], { padding: { left: 40, right: 40, top: 10, bottom: 14 }, x: 0, y: -142 }),
  bar('progressBar', { width: 340, height: 17, x: 0, y: -202 }),
]);
