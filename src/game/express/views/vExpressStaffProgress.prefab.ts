import { bar } from '@/kit/controls';
import { bubble, text } from '@/kit/words';

export default bubble('pill', [text('labelService', 'note', { width: 82 }), bar('progressBarService', { width: 82, height: 9 })], {
  gap: 1,
  padding: { left: 12, right: 12, top: 3, bottom: 6 },
});
