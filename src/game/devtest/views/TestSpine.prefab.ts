/*
 * Lays out the page for figures: the figures on the left, their animations on the right, the stage
 * between them, and below it rows for the position, the speed and the noted times.
 */
import { slider } from '@/kit/fields';
import { color } from '@/kit/style';
import { area, column, flat, plainButton, row, say, spot, text } from '@/kit/words';

const white = { color: color.white } as const;
/**
 * These numbers change while the page runs; the fixed width keeps their rows from shifting.
 */
const reading = { ...white, width: 90 } as const;

export default area({ width: 1024, height: 576 }, [
  flat(color.ink, { width: 1248, height: 576 }),
  spot('layoutList', { x: -356, y: 0, width: 300, height: 560 }),
  spot('layoutListAnim', { x: 356, y: 0, width: 300, height: 560 }),
  spot('nodeStage', { x: 0, y: 0 }),
  text('labelTitle', 'title', { ...white, x: 0, y: 262 }),
  column(
    [
      row([say('播放', 'note', white), slider('sliderPlay', { width: 200 }), text('labelProgressPlay', 'note', reading)]),
      row([say('速度', 'note', white), slider('sliderTimeScale', { width: 200 }), text('labelProgressTimeScale', 'note', reading)]),
      row([text('labelTime', 'note', reading), plainButton('buttonRecord', '记时'), text('labelArrRecordTime', 'note', { ...white, width: 180 })]),
    ],
    { x: 0, y: -206, gap: 2 },
  ),
]);
