/*
 * Lays out the account of a finished morning: four figures, the income, and notes on stock and
 * unsold food, which the view fills in by field name.
 */
import { windowDialog } from '@/kit/screens';
import { column, group, inset, mainButton, noteLine, text } from '@/kit/words';

/**
 * The view shows `nodeLeftovers` only for a count above 0, so it starts hidden.
 */
export default windowDialog({ title: '收摊了', width: 480, closable: false, keeper: { who: 'SoyMilkShop', says: '数数，今天挣了多少。' }, gap: 14 }, [
  inset(
    [
      noteLine('服务的顾客', 'labelServiceNum'),
      noteLine('材料成本', 'labelBidPriceNum'),
      noteLine('营业额', 'labelTotalPriceNum'),
      group('nodeBonus', noteLine('其中加成', 'labelBonus')),
    ],
    { width: 340, gap: 9, padding: 16 },
  ),
  text('labelIncome', 'bigNumber'),
  text('labelStock', 'note'),
  column([group('nodeLeftovers', text('labelLeftovers', 'note'), { hidden: true })]),
  mainButton('buttonOk', '收工', { width: 190, height: 58 }),
]);
