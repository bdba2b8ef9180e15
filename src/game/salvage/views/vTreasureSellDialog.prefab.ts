/*
 * Gives the antiques grid its title, greeting and second line.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '老物件',
  { who: 'NPCantiquerian', says: '这个嘛……放着，我看看。' },
  { says: '我身上最老的，是这双鞋。', missing: 'amphora', leads: '去江滨捞捞', to: 'SalvagePos' },
);
