import { slotCell } from '../slotCell';

export default slotCell([]);
