/*
 * Gives the river sale grid its title, buyer's greeting and second line with a way to the river.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '河里捞的',
  { who: 'NPCRecycle', says: '铁的按斤，不是铁的按交情。', face: 'smile' },
  { says: '包里没有河里的东西。河里有。', missing: 'magnet', at: 'river', leads: '去江滨', to: 'SalvagePos' },
);
