import { say } from '@/kit/words';
import { auctionNotice, bill } from '../auction/notice';

export default auctionNotice('流拍了', '没人举手。连苍蝇也没有。', [say('东西还是你的。', 'title'), bill('场地费', 'labelCost')]);
