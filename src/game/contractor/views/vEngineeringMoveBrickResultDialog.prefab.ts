import { text } from '@/kit/words';
import { wageSplit } from '../wageSplit';

export default wageSplit('工具成本：', text('labelItemCost', 'number'));
