import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '出售木材',
  { who: 'NPCWoodSeller', says: '敲一下。……嗯，它同意了。' },
  { says: '两手空空，只有一根牙签。', missing: 'wood', at: 'woods', leads: '去松树林', to: 'BuildingFelling' },
  'coin',
  '批量出售',
);
