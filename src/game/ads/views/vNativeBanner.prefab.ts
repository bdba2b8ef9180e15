/*
 * Lays out the banner as a bar of 780 by 88: picture, texts, button and cross in one row. Title
 * and description shrink to fit 420, so that long advertising texts don't push the buttons out.
 */
import { card, closeButton, column, group, image, mainButton, row, say, text } from '@/kit/words';

/** The word 广告 and the name of the advertiser. */
const source = row([say('广告', 'note'), text('labelAdSource', 'note')], { gap: 6 });

export default group(
  'nodeBar',
  card(
    [
      image('spriteIcon', 68),
      column(
        [text('labelTitle', 'title', { width: 420, overflow: 'shrink' }), text('labelDesc', 'note', { width: 420, overflow: 'shrink' }), source],
        {
          gap: 0,
          items: 'start',
        },
      ),
      mainButton('buttonGo', '查看广告', { width: 160, label: 'labelTargetTitle' }),
      closeButton('buttonClose'),
    ],
    { row: true, width: 780, height: 88, gap: 16, padding: 10, justify: 'center' },
  ),
);
