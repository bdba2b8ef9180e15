/*
 * Sets the title and the keeper's first words for a run's end.
 */
import { runEnd } from '@/kit/RunEnd';

export default runEnd('落进床单里', { who: 'NPCHotel', says: '我刚晾的床单！', face: 'wow' });
