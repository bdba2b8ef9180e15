import { text } from '@/kit/words';
import { wageSplit } from '../wageSplit';

export default wageSplit('加班成本：', text('labelOverTimeCost', 'number'));
