import { area, bubble, text } from '@/kit/words';

/** A bubble at the upper left of the question mark that it explains. */
export default area({ width: 2, height: 2 }, [
  bubble('speech', [text('labelDesc', 'label', { width: 230 })], {
    speaker: 'below',
    aside: 100,
    x: -130,
    y: 62,
    padding: { left: 16, right: 16, top: 10, bottom: 14 },
  }),
]);
