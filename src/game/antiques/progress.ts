import { bar } from '@/kit/controls';
import { column, row, say, text } from '@/kit/words';

/** How often a thing can still be mended, and how whole it is; `showProgress` fills it. */
export const progress = (width: number) =>
  column(
    [
      row([say('还能修', 'note'), text('labelLeft', 'number'), say('处', 'note')], { gap: 6 }),
      row([bar('progressBar', { width: width - 56 }), text('labelPercent', 'number')], { gap: 8 }),
    ],
    { gap: 4, items: 'start', width },
  );
