import { testPaper } from '@/kit/testPaper';
import { delivery } from '../papers';

export default testPaper('外卖骑手招聘考试', delivery);
