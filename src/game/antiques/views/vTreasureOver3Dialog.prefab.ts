import { image, say, text } from '@/kit/words';
import { auctionNotice, bill } from '../auction/notice';

export default auctionNotice('被请走了', '它来路说不清。我们鞠了一躬。', [
  image('spriteIcon', 76),
  text('labelName', 'title'),
  say('已经没收。', 'label'),
  bill('罚款', 'labelCost'),
]);
