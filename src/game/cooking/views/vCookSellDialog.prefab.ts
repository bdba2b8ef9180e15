/*
 * Fills the shared selling grid with the waiter's texts for cooked dishes.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '一锅永兴',
  { who: 'waiter', says: '自己做的？端上来，后厨都想尝。' },
  { says: '盘子是干净的。太干净了。', missing: 'pot-of-food', at: 'kitchen', leads: '去借个灶', to: 'BuildingHotel' },
);
