import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '卖旧家具',
  { who: 'FurnitureSeller', says: '搬不进门的，看腻了的，四折我收。' },
  { says: '我连把椅子都没有，卖什么？', missing: 'chair', at: 'store', leads: '去挑一件', to: 'BuildingFurnitureShop' },
);
