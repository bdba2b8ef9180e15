import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('批发市场', '爱淘买多了，盲盒拆歪了，\n这里半价收。');
