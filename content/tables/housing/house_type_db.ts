import { rows } from '@/cfg';
import { house_type } from '@/zvframework/Const';

/** Factor for all prices once the new district has opened. */
const PRICE_RISE = 1.5;
/** Share of the price before the rise for which a house can be sold after it. The rest goes to the notary, so that nobody earns money by waiting. */
const RESALE = 0.95;
const house = (id: number, propertyName: string, size: number, totalPrice: number, downPayments: number, periodPrice: number, sellPrice: number) => {
  const totalPeriod = periodPrice ? 24 : 0;
  return {
    id,
    propertyName,
    size,
    ...{ totalPrice, downPayments, periodPrice, totalPeriod, sellPrice },
    totalPrice2: PRICE_RISE * totalPrice,
    downPayments2: PRICE_RISE * downPayments,
    periodPrice2: PRICE_RISE * periodPrice,
    totalPeriod2: totalPeriod,
    sellPrice2: RESALE * totalPrice,
  };
};

export default rows('house_type_db', 'common', [
  house(house_type.small, '永兴小区', 52, 60_000, 18_000, 2000, 45_000),
  house(house_type.medium, '清水园', 96, 180_000, 54_000, 6000, 140_000),
  house(house_type.villa, '文友山庄', 260, 680_000, 680_000, 0, 520_000),
]);
