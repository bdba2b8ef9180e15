/*
 * Lays out the hotel window, with an empty `nodeRooms` that the dialog fills.
 */
import { windowDialog } from '@/kit/screens';
import { spot } from '@/kit/words';

const keeper = { who: 'NPCHotel', says: '住不住？不住也坐。' };

export default windowDialog({ title: '好再来宾馆', keeper, money: true, width: 820 }, [spot('nodeRooms', { width: 780, height: 400 })]);
