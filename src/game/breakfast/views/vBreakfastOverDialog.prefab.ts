import { windowDialog } from '@/kit/screens';
import { column, group, inset, mainButton, row, say, text } from '@/kit/words';

const line = <const F extends string>(says: string, field: F) => row([say(says, 'label'), text(field, 'number')], { width: 300, spread: true });

export default windowDialog({ title: '收摊了', width: 480, closable: false, keeper: { who: 'SoyMilkShop', says: '数数，今天挣了多少。' }, gap: 14 }, [
  inset([line('服务的顾客', 'labelServiceNum'), line('材料成本', 'labelBidPriceNum'), line('营业额', 'labelTotalPriceNum')], {
    width: 340,
    gap: 9,
    padding: 16,
  }),
  text('labelIncome', 'bigNumber'),
  column([group('nodeLeftovers', text('labelLeftovers', 'note'), { hidden: true })]),
  mainButton('buttonOk', '收工', { width: 190, height: 58 }),
]);
