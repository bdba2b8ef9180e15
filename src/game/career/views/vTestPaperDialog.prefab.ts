import { testPaper } from '@/kit/testPaper';
import { paper } from '../paper';

export default testPaper('求职登记卷', paper);
