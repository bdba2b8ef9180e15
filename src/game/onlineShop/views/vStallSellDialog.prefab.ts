import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('批发市场', { who: 'p10', face: 'talk', says: '爱淘买多了，盲盒拆歪了，我半价收。' });
