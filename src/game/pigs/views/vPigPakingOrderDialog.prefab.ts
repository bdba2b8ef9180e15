/*
 * Lays out the order window: a scrolling list, a hidden message in the same place for when there
 * are no orders, and a row with a hint and the loading button.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, color, column, group, icon, mainButton, row, text } from '@/kit/words';

/**
 * A cell of 92 and a gap of 8 take 100, so about three orders fit into the height of 300.
 */
export default windowDialog({ title: '卖猪订单', keeper: { who: 'VillageHead', says: '都是我喊来的客人！' }, width: 740, gap: 12 }, [
  area({ width: 690, height: 300 }, [
    list('nodeList', { width: 690, height: 300, cell: [684, 92], gap: 8, x: 0, y: 0 }),
    group(
      'nodeNone',
      column([icon('delivery-truck', 84), text('labelNone', 'label', { width: 420, textAlign: 'center', color: color.ink2 })], { gap: 14 }),
      { x: 0, y: 0, hidden: true },
    ),
  ]),
  row([text('labelTip', 'note'), mainButton('buttonLoad', '去装车', { width: 210, height: 58, icon: 'delivery-truck' })], {
    width: 680,
    spread: true,
  }),
]);
