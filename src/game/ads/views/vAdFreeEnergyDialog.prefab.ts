/*
 * Lays out the offer of full energy to a tired player.
 */
import { smallOffer } from '../smallOffer';

export default smallOffer('体力不够了', 'high-voltage', '歇一会儿，体力就满了。', '歇着的时候，可以看点东西。', '慢慢等', '补满', {
  says: '……腿先下班了。',
  face: 'tired',
});
