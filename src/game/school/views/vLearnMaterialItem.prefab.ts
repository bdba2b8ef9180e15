import { numberCell } from '@/kit/questions';

// The number is larger than its place in the row, so that a thumb can hit it.
export default numberCell(44);
