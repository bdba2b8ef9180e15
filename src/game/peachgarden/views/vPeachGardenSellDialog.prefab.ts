import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('稀罕物', { who: 'NPCRecycleWife', says: '这个我不称，我猜。', face: 'smile' });
