import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('老物件', { who: 'NPCantiquerian', says: '这个嘛……放着，我看看。' });
