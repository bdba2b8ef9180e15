/*
 * Lays out the offer of three hours' faster delivery for a video.
 */
import { smallOffer } from '../smallOffer';

export default smallOffer('骑手加速', 'motor-scooter', '三个小时里，送餐更快。', '汤还是热的，客人也是。', '稳着来', '加速', {
  says: '汤不急，我急。',
});
