import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('出售木材', { who: 'NPCWoodSeller', says: '敲一下。……嗯，它同意了。' });
