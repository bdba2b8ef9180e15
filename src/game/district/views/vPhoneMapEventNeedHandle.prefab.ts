/*
 * Lays out the card of a listed event: title and tags, a face with a speech bubble, the effect of
 * missing it, and the buttons. Both endings of the card are built here, one with the remaining
 * time and one for a missed event; the view shows one of them at a time. The names given to the
 * parts are those by which the view reaches them.
 */
import { color } from '@/kit/style';
import { bubble, group, image, mainButton, okButton, plainButton, richText, row, say, text } from '@/kit/words';
import { eventTag } from './eventTag';

const WIDTH = 280;
/**
 * The 24 is the card's padding of 12 on both sides, which leaves 256 for the rows; change them
 * together.
 */
const INNER = WIDTH - 24;

/** An event in the list, with a face: waiting for an answer, or missed. */
export default bubble(
  'card',
  [
    row(
      [
        row([image('spriteIcon', 24), text('labelTitle', 'title')], { gap: 6 }),
        row([eventTag('nodeTag1', '好事', color.leaf), eventTag('nodeTag2', '麻烦', color.food), eventTag('nodeTagOverTime', '错过', color.tomato)], {
          gap: 4,
        }),
      ],
      { width: INNER, spread: true },
    ),
    row(
      [
        image('spriteFace', { width: 70, height: 80 }),
        bubble('speech', [text('labelDesc', 'label', { width: 160 })], { speaker: 'left', padding: { left: 10, right: 10, top: 7, bottom: 9 } }),
      ],
      {
        gap: 2,
        width: INNER,
      },
    ),
    richText('richTextOverTime', 'note', { width: INNER }),
    group(
      'nodeWaitHandle',
      row(
        [
          row([say('剩余时间：', 'note'), text('labelTime', 'number', { size: 15 })], { gap: 0 }),
          mainButton('buttonHandle', '去处理', { width: 96, height: 46, size: 18 }),
        ],
        {
          width: INNER,
          spread: true,
        },
      ),
    ),
    group(
      'nodeOverTime',
      row(
        [
          plainButton('buttonSure', '知道了', { width: 110, height: 46, size: 18 }),
          okButton('buttonAd', '消除影响', { width: 130, height: 46, size: 18, icon: 'video' }),
        ],
        {
          gap: 10,
        },
      ),
    ),
  ],
  { width: WIDTH, gap: 7, padding: 12 },
);
