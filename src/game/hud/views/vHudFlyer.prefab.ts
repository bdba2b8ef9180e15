import { area, bubble, group, icon, roundButton, say, text } from '@/kit/words';

/** Buttons at the lower right, in place of the phone. */
export default area({ width: 1024, height: 576 }, [
  roundButton('buttonLoveHandOutFlyer', 'page-facing-up', '发传单', { kind: 'main', x: 332, y: -232, anchor: 'LRB' }),
  group('nodeLoveHandOutFlyerGray', roundButton('buttonNobody', 'page-facing-up', '发传单', { kind: 'off' }), { x: 332, y: -232, anchor: 'LRB' }),
  roundButton('buttonLoveDiscardFlyer', 'wastebasket', '扔掉', { size: 60, x: 256, y: -240, anchor: 'LRB' }),
  group(
    'nodeFlyerAmount',
    bubble('chip', [icon('page-facing-up', 18), say('传单剩余:', 'note', { size: 14 }), text('labelFlyerAmount', 'number', { size: 15 })], {
      row: true,
      height: 30,
      gap: 4,
      padding: { left: 9, right: 11, top: 0, bottom: 0 },
    }),
    { x: 238, y: -186, anchor: 'LRB' },
  ),
]);
