import { smallOffer } from '../smallOffer';

export default smallOffer('共享雨伞', 'umbrella-with-rain-drops', '借一把，雨里也能快走。', '天晴了放回原处就行。', '淋着走', '借伞', {
  says: '头发已经先淋了。',
  face: 'sad',
});
