/*
 * Fills the shared small offer with the umbrella's picture and words.
 */
import { smallOffer } from '../smallOffer';

export default smallOffer('共享雨伞', 'umbrella-with-rain-drops', '借一把，雨里也能快走。', '用完放回原处就行。', '先不借', '借伞', {
  says: '头发已经先淋了。',
  face: 'sad',
});
