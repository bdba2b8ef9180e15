/*
 * Wraps one white label in a toast, padded more at the sides.
 */
import { color } from '@/kit/style';
import { bubble, text } from '@/kit/words';

export default bubble('toast', [text('labelText', 'title', { color: color.white })], { padding: { left: 26, right: 26, top: 12, bottom: 12 } });
