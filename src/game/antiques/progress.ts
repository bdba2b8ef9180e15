import { bar } from '@/kit/controls';
import { column, row, say, text } from '@/kit/words';

/** Shows how many repairs a thing still allows, and how many percent are done; filled by `showProgress`. */
export const progress = (width: number) =>
  column(
    [
      row([say('还能修', 'note'), text('labelLeft', 'number'), say('处', 'note')], { gap: 6 }),
      row([bar('progressBar', { width: width - 56 }), text('labelPercent', 'number')], { gap: 8 }),
    ],
    { gap: 4, items: 'start', width },
  );
