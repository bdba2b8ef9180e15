import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('卖奶卖毛', { who: 'RanchOwner', says: '放这儿。……嗯，是花花它表妹的奶。' });
