/*
 * Lays out a text field between a minus and a plus button, 4 units apart.
 */
import { input } from '@/kit/fields';
import { plainButton, row } from '@/kit/words';

export default row(
  [
    plainButton('buttonLess', '-', { width: 44, height: 44 }),
    input('editbox', { width: 88, most: 12 }),
    plainButton('buttonMore', '+', { width: 44, height: 44 }),
  ],
  {
    gap: 4,
  },
);
