import { testPaper } from '@/kit/testPaper';
import { sorting } from '../papers';

export default testPaper('快递分拣员招聘考试', sorting);
