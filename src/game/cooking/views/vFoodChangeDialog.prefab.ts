/*
 * Fills the shared selling grid with the texts for trading vegetables.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '换面粉',
  { who: 'NPCNoodles', says: '菜给我，面给你。加不加辣？' },
  { says: '包里没有菜，只有菜的心情。', missing: 'carrot', at: 'fields', leads: '去地里看看', to: 'farmField' },
  'sheaf-of-rice',
);
