import { checks } from '#content/checks';

export default checks({
  house_type_db: {
    rule: ({ totalPrice, downPayments, periodPrice, totalPeriod }) =>
      downPayments + periodPrice * totalPeriod < totalPrice && 'costs less in instalments than at once',
  },
  house_buy_lottery_batch_db: { rule: ({ numRange: [low, high] }) => low > high && 'has no number in the drum' },
});
