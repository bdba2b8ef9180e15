import { color } from '@/kit/style';
import { bubble, icon, text } from '@/kit/words';

/** A line with a talent. */
export default bubble('insetLight', [icon('sparkles', 20), text('labelDesc', 'note', { color: color.ink, width: 210, overflow: 'shrink' })], {
  row: true,
  width: 252,
  height: 30,
  gap: 6,
  padding: { left: 8, right: 8 },
});
