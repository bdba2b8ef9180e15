/*
 * Lays out one line of the scrub record: the count, then the result, which shrinks to fit.
 */
import { bubble, text } from '@/kit/words';

export default bubble('inset', [text('labelCount', 'note'), text('labelResult', 'note', { width: 114, textAlign: 'right', overflow: 'shrink' })], {
  row: true,
  gap: 6,
  width: 200,
  height: 38,
  padding: { left: 8, right: 8, top: 4, bottom: 4 },
});
