import { cardOf, farmhands, fragmentOf } from '#content/goods/farmhands';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Fragments of workers, which bring them more stars. */
export default rows('item_template_db', 'common', [
  ...goods(
    'paper',
    '助农中心：猎头新员工',
    farmhands.map((hand) => [fragmentOf(hand), `${hand.name}的人情`, `piece-${hand.emblem}`, 0, `攒够了，${hand.name}就升星。人情不卖。`]),
  ),
  // Items that stand for workers in a draw. They are never in the bag, because the worker joins at once.
  ...goods(
    'paper',
    '助农中心：猎头新员工',
    farmhands.map((hand) => [cardOf(hand), hand.name, `card-${hand.emblem}`, 0, hand.about, { flag: Item.ITEM_FLAG_NO_SHOW }]),
  ),
]);
